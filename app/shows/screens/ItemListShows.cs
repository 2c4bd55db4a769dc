/*
 * Opens the bag, a plain item list and the sorting dialogs for the sample player, and measures the
 * bag when it is very full. SamplePlayer must be open before a list is built, since the params
 * read its inventory right away. OpenBag and OpenList hand back the future of their dialog, which
 * lets Measure wait for the bag and reach into its scroll view.
 */
using Vorneth;
using Vorneth.CanvasUIExtension;

namespace App.Shows;

/// <summary>Lists of the player's things.</summary>
static class ItemListShows
{
    [Show("bag")]
    static void Bag()
    {
        SamplePlayer.Open();
        OpenBag();
    }

    static IFuture<UIItemDialog> OpenBag()
        => GameUI.I.Stacker.Open<UIItemDialog>(UIItemDialog.AssetPath, new UIItemDialog.Param { enableFader = true });

    [Show("item-list")]
    static void ItemList()
    {
        SamplePlayer.Open();
        OpenList();
    }

    static IFuture<UIItemList> OpenList() => GameUI.I.Stacker.Open<UIItemList>(UIItemList.AssetPath, new UIItemList.Param
    {
        title = "アイテムリスト", buttonText = "これにする", itemList = SamplePlayer.Data.UserItem.GetAllForInventory(), enableFader = true,
    });

    [Show("sort-dialog")]
    static void SortDialog() => OpenSorting(UISortFilterDialog.ViewType.Clothes);

    [Show("filter-dialog")]
    static void FilterDialog() => OpenSorting(UISortFilterDialog.ViewType.Deco);

    /// <summary>
    /// Both shows take this same way through OnClickSort, and only the view type decides between
    /// them. Setup has to come before the click, as it brings the view and the data.
    /// </summary>
    static void OpenSorting(UISortFilterDialog.ViewType view)
    {
        SamplePlayer.Open();
        var manager = GameUI.I.Owner.Add<SortFilterListManager>();
        manager.Setup(new SortFilterListManager.Param { ViewType = view, DataList = [.. SamplePlayer.Data.UserItem.GetAllForInventory()] });
        manager.OnClickSort();
    }

    /// <summary>
    /// A bag with a thousand kinds of items: how long the finger waits for it,
    /// and what a frame costs while its list is flung.
    /// </summary>
    [Show("bench-thousand-items")]
    static void ThousandItems()
    {
        SamplePlayer.OpenWithItems(1000);
        // The running task is left with Bench as its preparation; it ends once the list has been
        // set in motion.
        Bench.Preparation = Measure();
    }

    static async Task Measure()
    {
        // Icons are loaded before the clock starts, so that loading them does not count as opening
        // time.
        await SamplePlayer.LoadItemIcons();
        var count = SamplePlayer.Data.UserItem.GetAllForInventory().Length;
        foreach (var time in new[] { "the first time", "again" })
            Console.WriteLine($"a bag of {count} items opens {time} within {await OpeningTimesShow.OpenByTap(static () => OpenBag())}");
        var list = (await OpenBag()).body.scrollView;
        // Letters and icons are drawn once, when they are first seen.
        for (var place = 1f; place > 0f; place -= 0.015f)
        {
            list.NormalizedPosition = new(0, place);
            await Wait.NextFrame();
        }
        list.NormalizedPosition = ScrollView.DefaultScrollPosition;
        list.Owner.Add<Runner>();
    }

    sealed class Runner : Component
    {
        protected override void OnUpdate()
            => Get<ScrollView>()!.Content!.AnchoredPosition += new System.Numerics.Vector2(0, 3000 * Clock.Delta);
    }
}
