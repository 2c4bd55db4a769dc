using Engine;
using Engine.UI;
using Mewkin2;
using Mewkin2.Net;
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
        GameUI.I.Stacker.Open<UIItemDialog>(UIItemDialog.AssetPath, new UIItemDialog.Param { enableFader = true });
    }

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

    static void OpenSorting(UISortFilterDialog.ViewType view)
    {
        SamplePlayer.Open();
        var manager = GameUI.I.Owner.Add<SortFilterListManager>();
        manager.Setup(new SortFilterListManager.Param { ViewType = view, DataList = [.. SamplePlayer.Data.UserItem.GetAllForInventory()] });
        manager.OnClickSort();
    }

    /// <summary>A thousand kinds of items, gone through as fast as a finger flings them.</summary>
    [Show("bench-thousand-items")]
    static void ThousandItems()
    {
        SamplePlayer.OpenWithItems(1000);
        Measure().Forget();
    }

    /// <summary>What the player waits for is work and the frame's arrival; only the work depends on the list's length.</summary>
    static async Task Measure()
    {
        await SamplePlayer.LoadItemIcons();
        var list = await OpenList();
        await Wait.NextFrame();
        var items = SamplePlayer.Data.UserItem.GetAllForInventory();
        var watch = System.Diagnostics.Stopwatch.StartNew();
        list.listContent.Setup(items);
        Console.WriteLine($"{items.Length} items are sorted and laid out within {watch.Elapsed.TotalMilliseconds:0} ms");
        // Letters and icons are drawn once, when they are first seen.
        for (var place = 1f; place > 0f; place -= 0.015f)
        {
            list.listContent.scrollView.NormalizedPosition = new(0, place);
            await Wait.NextFrame();
        }
        list.listContent.scrollView.NormalizedPosition = ScrollView.DefaultScrollPosition;
        list.listContent.scrollView.Owner.Add<Runner>();
    }

    sealed class Runner : Component
    {
        protected override void OnUpdate() => Get<ScrollView>()!.Content!.AnchoredPosition += new System.Numerics.Vector2(0, 3000 * Clock.Delta);
    }
}
