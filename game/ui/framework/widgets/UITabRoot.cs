using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>A row of tabs, of which one is selected.</summary>
public sealed class UITabRoot : Component
{
    /// <summary>Tells the index of the newly selected tab.</summary>
    public SavedEvent<int> OnClick = new();

    public UITabItem[] tabs = [];

    /// <summary>The selected tab becomes the first child, behind or before the others.</summary>
    public bool canChangeSibling = true;

    public string[] texts = [];
    public Sprite[] icons = [];
    public bool isPlayTapSE = true;

    readonly List<int> disableTabIndexList = [];

    public bool CanChangeSibling => canChangeSibling;

    protected override void OnCreate() => Layout.RebuildNow(Owner.RectTransform);
    protected override void OnDestroy() => OnClick.Clear();

    public void ChangeTab(int index)
    {
        SetOffAll();
        tabs[index].SetTabInteractable(false, canChangeSibling);
        OnClick.Invoke(index);
    }

    /// <summary>What the tabs' buttons call.</summary>
    public void OnClickTab(int index)
    {
        ChangeTab(index);
        if (isPlayTapSE)
            SoundEffects.Play(SE_ID.UI_TabSwitching);
    }

    public void SetOffAll()
    {
        for (var i = 0; i < tabs.Length; i++)
            if (!disableTabIndexList.Contains(i))
                tabs[i].SetTabInteractable(true, canChangeSibling);
    }

    public void SetTabHide(int index) => GetTabItem(index)?.Owner.SetActive(false);

    /// <summary>The player can't choose this tab; code still can.</summary>
    public void AddDisableTab(int index)
    {
        if (GetTabItem(index) is not { } tab || disableTabIndexList.Contains(index))
            return;
        disableTabIndexList.Add(index);
        if (tab.Owner.Find<Button>(inactive: true) is { } button)
            button.Interactable = false;
    }

    public UITabItem? GetTabItem(int index) => (uint)index < (uint)tabs.Length ? tabs[index] : null;

    /// <summary>Tabs without a text of their own here keep theirs.</summary>
    public void SetupText(string[] labels)
    {
        for (var i = 0; i < Math.Min(labels.Length, tabs.Length); i++)
            tabs[i].SetText(labels[i]);
    }
}
