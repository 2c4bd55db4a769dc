/*
 * Builds the help window, in which the player leafs through pictures. Make lays out the window,
 * its page objects, the two arrows and the page count, and ties the buttons to UIHelpMenu. The
 * pictures themselves are not set here; the menu gets a list of their ids for each topic from
 * HelpPages.
 */
using Engine.UI;

namespace Authoring.Screens;

sealed class HelpMenu : IContent
{
    /// <summary>
    /// Counts the page objects built, not the pictures of a topic.
    /// </summary>
    const int PageCount = 3;

    public void Declare(ContentList list) => list.Screen<UIHelpMenu>(UIHelpMenu.AssetPath, Make);

    static void Make(SceneObject top, UIHelpMenu menu)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var panel = top.Panel("Window", Place.Center(0, 0, HelpPages.Width + 100, HelpPages.Height + 260), "あそびかた");
        panel.Add<WideWindowScale>();
        menu.transition = panel.PopTransition();
        panel.CloseButton().Calls(menu.OnClickClose);
        // Of the 260 that the panel is higher than a page, 92 lie above and 168 below, enough for
        // the arrows, which end at 32 + 112 = 144.
        var window = panel.Box("Pages", Place.At(0.5f, 1, 0, -92, HelpPages.Width, HelpPages.Height));
        window.Add<TouchArea>();
        // The pages start on one spot and are as large as this window; the clip hides what moves
        // beyond its edges.
        window.Add<RectClip>();
        menu.pageRoot = window.RectTransform;
        menu.pageParams = [.. Enumerable.Range(0, PageCount).Select(i => MakePage(window, i))];
        menu.prevButton = panel.IconButton("Previous", Place.At(0, 0, 56, 32, 124, 112), Style.Calm, Icons.Get("back"))
            .Sounds(ButtonSE.SEType.ArrowClick).Calls(menu.OnClickPrev);
        menu.nextButton = panel.IconButton("Next", Place.At(1, 0, -56, 32, 124, 112), Style.Calm, Icons.Get("next"))
            .Sounds(ButtonSE.SEType.ArrowClick).Calls(menu.OnClickNext);
        menu.pageCountText = panel.Text(
            "Count", Place.Bottom(52, 72, 240), "1/1", Style.Number with { Align = Engine.Text.TextAlign.Center });
        // Runs over the whole enum, so a new HelpType reaches IdsOf without a change here.
        menu.helpMenuParamList = [.. Enum.GetValues<UIHelpMenu.HelpType>().Select(
            static topic => new UIHelpMenu.HelpMenuParam { Type = topic, IdList = HelpPages.IdsOf(topic) })];
    }

    static UIHelpMenu.HelpMenuPageParam MakePage(SceneObject window, int index)
    {
        var page = window.Box($"Page{index}", Place.Center(0, 0, HelpPages.Width, HelpPages.Height));
        return new()
        {
            Root = page.RectTransform, LoadingIcon = page.Loading("Loading", Place.Center(0, 0, 400, 300)),
            PageImage = page.Picture("Picture", Place.Fill(), null),
        };
    }
}
