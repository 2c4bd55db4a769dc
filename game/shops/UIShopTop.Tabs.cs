using Mewkin2.Net;

namespace Mewkin2;

// Tabs lead the shelf to their goods, and follow it when the player moves it.
public sealed partial class UIShopTop
{
    enum TabChangeState
    {
        Idle = 0,
        OnPushTab = 1,
        Scrolling = 2,
        EndScrolling = 3,
    }

    public UIShopTopTabButton[] tabButtons = [];

    /// <summary>With which the shelf arrives at what a tab leads to.</summary>
    public float scrollToSpeed = 8000f;

    TabChangeState tabChangeState;

    /// <summary>Of the tab that was pressed last: at the end of the shelf there may be too few of its goods to reach the top.</summary>
    ShopItemCategory selectedAutoCategory;

    ShopItemCategory prevSelectedCategory;

    void SetVisibleTabButton(ShopItemCategory category, bool isVisible)
    {
        foreach (var tab in tabButtons)
            if (tab.ShopItemCategory == category)
                tab.Owner.SetActiveCheck(isVisible);
    }

    void ChangeSelectedButton(ShopItemCategory category)
    {
        foreach (var tab in tabButtons)
            tab.SetSelected(tab.ShopItemCategory == category);
        prevSelectedCategory = category;
    }

    void OnPushTabButton(ShopItemCategory category)
    {
        if (uiShopDecoSeriesTop.IsShow)
            uiShopDecoSeriesTop.Hide();
        else if (category == UIShopTopTabButton.Top)
            OnPushTabReturnTop();
        else if (itemIndexDict.TryGetValue(category, out var index))
        {
            scrollView.ScrollTo(index, 0f, scrollToSpeed);
            (selectedAutoCategory, tabChangeState) = (category, TabChangeState.OnPushTab);
        }
    }

    void OnPushTabReturnTop()
    {
        if (Array.Find(tabButtons, static tab => !tab.isReturnButton && tab.Owner.ActiveSelf) is { } first)
            OnPushTabButton(first.ShopItemCategory);
    }

    void OnScroll(System.Numerics.Vector2 position)
    {
        ChangeSelectedButton(GetTopCellCategory());
        if (tabChangeState is TabChangeState.OnPushTab or TabChangeState.EndScrolling)
            tabChangeState = TabChangeState.Scrolling;
    }

    ShopItemCategory GetTopCellCategory()
        => itemPackages.ElementAtOrDefault(scrollView.FirstInView)?.Setting.CategoryId ?? prevSelectedCategory;

    /// <summary>The first frame without a movement belongs to the tab that was pressed.</summary>
    protected override void OnUpdate()
    {
        if (tabChangeState is TabChangeState.OnPushTab or TabChangeState.Scrolling)
            tabChangeState = TabChangeState.EndScrolling;
        else if (tabChangeState == TabChangeState.EndScrolling)
        {
            ChangeSelectedButton(selectedAutoCategory);
            tabChangeState = TabChangeState.Idle;
        }
    }

    /// <summary>The shelf begins there.</summary>
    void SetScrollViewInitialPosition(ShopItemCategory category) => OnPushTabButton(category);
}
