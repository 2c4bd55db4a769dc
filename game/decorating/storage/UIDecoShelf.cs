using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's decorations, by kind.</summary>
public class UIDecoShelf : Component, ISearchableScrollView<int>
{
    const int CellCount = 24;

    public ScrollView scrollView = null!;
    public SceneObject cell = null!;

    /// <summary>One for each <see cref="DecoTab"/>.</summary>
    public UITabRoot tabRoot = null!;

    /// <summary>Over the tabs that hold something new.</summary>
    public SceneObject[] noticeBadge = [];

    public SceneObject empty = null!;

    /// <summary>There are some, but none that the player looks for.</summary>
    public SceneObject noMatch = null!;

    /// <summary>How many kinds are on show, where that is told.</summary>
    public Label? kindCount;

    /// <summary>None where the latest simply come first.</summary>
    public SortFilterListManager? sortFilterListManager;

    DecoTab selectedViewType;
    Func<UserDeco, UIParkDecoMenuItem.Data> makeData = null!;

    /// <summary>What is on show.</summary>
    List<UIParkDecoMenuItem.Data> entries = [];

    /// <summary>Out of sight it shows nothing: whatever is in view counts as seen.</summary>
    bool isBehind;

    public bool IsEmpty { get; private set; }

    public void Setup(Func<UserDeco, UIParkDecoMenuItem.Data> makeData)
    {
        ChangeCells(makeData);
        tabRoot.ChangeTab((int)DecoTab.All);
        tabRoot.OnClick.Add(OnClickTab);
        scrollView.Build(entries, cell, CellCount);
        UpdateShelf();
    }

    /// <summary>From the next list on.</summary>
    public void ChangeCells(Func<UserDeco, UIParkDecoMenuItem.Data> makeData) => this.makeData = makeData;

    /// <summary>The main screen's mark has done its work: whoever has come to the storage knows.</summary>
    protected virtual bool KnowsNews => true;

    void ClearBadges()
    {
        DecoUtil.ClearTempBadgeList();
        if (KnowsNews)
            ServiceLocator<IGameHud>.Instance?.SetDecoBadge(false);
    }

    void OnClickTab(int tab)
    {
        ClearBadges();
        selectedViewType = (DecoTab)tab;
        UpdateShelf();
    }

    /// <summary>Something came into storage, or left it.</summary>
    /// <param name="staysInPlace">The player goes on where the list stood.</param>
    public void UpdateShelf(bool staysInPlace = false)
    {
        var position = staysInPlace ? scrollView.NormalizedPosition : (Vector2?)null;
        var all = GetDataList();
        IsEmpty = all.Count == 0;
        UpdateNoticeBadge();
        sortFilterListManager?.Setup(new SortFilterListManager.Param
        {
            ViewType = UISortFilterDialog.ViewType.Deco,
            DataList = [.. all],
            OnDecideSort = sorted => Show([.. sorted.Cast<UIParkDecoMenuItem.Data>()], position),
        });
        if (IsEmpty || sortFilterListManager is null)
            Show(all, position);
        // Another order begins at the top.
        position = null;
    }

    void UpdateNoticeBadge()
    {
        for (var i = 0; i < noticeBadge.Length; i++)
            noticeBadge[i].SetActiveCheck(DecoUtil.NeedNoticeTabBadge((DecoTab)i));
    }

    void Show(List<UIParkDecoMenuItem.Data> shown, Vector2? position)
    {
        entries = shown;
        isBehind = !Owner.Active;
        if (!isBehind)
            scrollView.Rebuild(entries, position);
        empty.SetActiveCheck(IsEmpty);
        noMatch.SetActiveCheck(!IsEmpty && entries.Count == 0);
        kindCount?.Text = $"{entries.Count}";
    }

    protected override void OnEnable()
    {
        if (!isBehind)
            return;
        isBehind = false;
        scrollView.Rebuild(entries);
    }

    /// <summary>The latest first.</summary>
    List<UIParkDecoMenuItem.Data> GetDataList()
        => [.. ServerDataManager.I.UserDeco.GetAllWithoutInternal()
            .Where(owned => owned is { Amount: > 0, Deco: { } deco } && IsListed(owned) && DecoUtil.IsIn(deco, selectedViewType))
            .OrderByDescending(static owned => owned.LastObtainedAt).ThenByDescending(static owned => owned.DecoId).Select(makeData)];

    int ISearchableScrollView<int>.DataListCount => entries.Count;
    bool ISearchableScrollView<int>.IsInitialized => scrollView.IsInitialized;
    int ISearchableScrollView<int>.GetIndex(int key, int listId) => entries.FindIndex(data => data.UserDeco.DecoId == key);

    RectTransform? ISearchableScrollView<int>.GetElement(int key, int listId)
        => scrollView.Content!.Owner.FindAll<UIParkDecoMenuItem>().Find(
            item => item.CurrentData?.UserDeco.DecoId == key)?.Owner.RectTransform;

    protected virtual bool IsListed(UserDeco owned) => true;

    /// <summary>While the island is rearranged, storage and shelf stay as the player likes them.</summary>
    protected override void OnDestroy()
    {
        ClearBadges();
        if (FieldManager.GetInstance()?.CurrentEditModeType is null or MultipleEditModeUtility.EditModeType.None)
            sortFilterListManager?.DeleteAllSaveData();
    }
}
