/*
 * Shows pages of kit parts and icons in a ring, one at a time. The entry points differ only in the
 * array of pages and the index they start from. Open builds the island, the common interface and
 * one canvas, and Turn then puts a page on that canvas and calls itself again from the page's
 * button. The canvas outlives the pages.
 */
using Engine.Input;
using Engine.UI;

namespace App.Shows;

/// <summary>The kit and its icons, page by page: a tap on the lower right turns to the next.</summary>
static class KitShow
{
    static readonly string[]
        KitPages = ["kit-shop", "kit-buttons", "kit-controls", "kit-marks"],
        IconPages = ["icons-menus", "icons-items", "icons-facilities", "icons-decorations", "icons-others"];

    [Show("kit")]
    static void Kit() => Open(KitPages, 0);

    [Show("kit-buttons")]
    static void Buttons() => Open(KitPages, 1);

    /// <summary>A finger rests on a button.</summary>
    [Show("kit-press")]
    static void Press()
    {
        Buttons();
        Hold().Forget();
    }

    /// <summary>
    /// Waits half a second for the page to stand, then presses without letting go. Buttons must
    /// have run before, since "WithIcon" is looked up in the scene.
    /// </summary>
    static async Task Hold()
    {
        await Wait.Seconds(0.5f);
        new Hand().Press(Hand.Find("WithIcon"));
    }

    [Show("kit-controls")]
    static void Controls() => Open(KitPages, 2);

    [Show("kit-marks")]
    static void Marks() => Open(KitPages, 3);

    [Show("icons")]
    static void Icons() => Open(IconPages, 0);

    [Show("icons-items")]
    static void Items() => Open(IconPages, 1);

    [Show("icons-facilities")]
    static void Facilities() => Open(IconPages, 2);

    [Show("icons-decorations")]
    static void Decorations() => Open(IconPages, 3);

    [Show("icons-others")]
    static void Others() => Open(IconPages, 4);

    static void Open(string[] pages, int number)
    {
        IslandShow.Build();
        // How buttons give way is its business.
        Assets.Load<Template>("Common/UI/CommonUI").Instantiate();
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        Turn(canvas.Transform, pages, number);
    }

    static void Turn(Transform canvas, string[] pages, int number)
    {
        // The template's name is built from the entry in the array, so a new page needs a template
        // of the same name under "show/".
        var page = Assets.Load<Template>("show/" + pages[number]).Instantiate(canvas);
        page.Find<UITabRoot>()?.ChangeTab(0);
        // The button is a child of the page, so destroying the page takes it away too and no old
        // button is left behind.
        var next = Assets.Load<Template>("show/next-page").Instantiate(page.Transform);
        if (pages[number] != "kit-shop")
            next.RectTransform.AnchoredPosition = new System.Numerics.Vector2(-32, 40);
        next.Find<Button>()!.Click.Add(() =>
        {
            page.Destroy();
            // The rest of the division leads from the last page to the first: with five icon
            // pages, 4 is followed by 5 % 5 = 0.
            Turn(canvas, pages, (number + 1) % pages.Length);
        });
    }
}
