using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's wardrobe, a cell for each costume, in the order that the player likes.</summary>
public sealed class UIMewkinDetailClothesList : Component
{
    public enum TabType
    {
        All = 0,
        Head = 1,
        EyeAccessory = 2,
        Cloth = 3,
    }

    const int CellPool = 20;

    public UITabRoot tabRoot = null!;
    public ScrollView scrollView = null!;
    public Template listCell = null!;
    public SceneObject emptyBg = null!;
    public SortFilterListManager sortFilterListManager = null!;
    public Label countText = null!;

    /// <summary>In the order of the tabs.</summary>
    public SceneObject[] badges = [];

    /// <summary>What the cells show that take something off, in the order of the tabs.</summary>
    public Sprite[] defaultSprites = [];

    readonly Dictionary<CharaModelType, UIMewkinDetailClothesListCell.Param> selectedData = [];
    Func<UserChara>? getMewkin;
    Action<CharaModelType, CostumeCopy?>? onChangeCloth;
    Action<CostumeCopy>? onPushedOverride;
    TabType currentType;

    /// <summary>Another kind or another order begins at the top.</summary>
    bool isScrollPositionHold;

    List<UIMewkinDetailClothesListCell.Param> currentList = [];

    protected override void OnCreate() => tabRoot.OnClick.Add(OnClickTab);
    protected override void OnDestroy() => sortFilterListManager.DeleteAllSaveData();

    public static CharaModelType? ConvertTabTypeToCharaModelType(TabType tab) => tab switch
    {
        TabType.Head => CharaModelType.Head,
        TabType.EyeAccessory => CharaModelType.FaceAccessory,
        TabType.Cloth => CharaModelType.Body,
        _ => null,
    };

    public static TabType ConvertCharaModelTypeToTabType(CharaModelType? type) => type switch
    {
        CharaModelType.Body => TabType.Cloth,
        CharaModelType.FaceAccessory => TabType.EyeAccessory,
        null => TabType.All,
        _ => TabType.Head,
    };

    /// <param name="getMewkin">Whom the list is for.</param>
    /// <param name="onChangeCloth">Told what the player takes out, or nothing where something is to be taken off.</param>
    /// <param name="first">Taken out at once.</param>
    /// <param name="areaId">Where the wished copy of it is worn.</param>
    /// <param name="wearerId">By whom, of those who live here.</param>
    public void Setup(
        Func<UserChara> getMewkin, Action<CharaModelType, CostumeCopy?> onChangeCloth, UserCharaModel? first, int areaId,
        string? wearerId)
    {
        (this.getMewkin, this.onChangeCloth) = (getMewkin, onChangeCloth);
        selectedData.Clear();
        currentType = ConvertCharaModelTypeToTabType(first?.CharaModel?.Type);
        tabRoot.ChangeTab((int)currentType);
        ReloadData();
        if (first is null
            || currentList.FindIndex(cell => cell.UserCharaModel?.CharaModelId == first.CharaModelId
                && (cell.Copy!.WearingAreaId, cell.Copy.WearChara?.UserCharaId) == (areaId, wearerId)) is not (>= 0 and var index))
            return;
        Select(currentList[index]);
        scrollView.ScrollTo(index, 0f);
    }

    /// <summary>Nobody is to be dressed; the player looks through the wardrobe.</summary>
    public void Browse(Action<CostumeCopy> onPushed)
    {
        onPushedOverride = onPushed;
        tabRoot.ChangeTab((int)currentType);
        ReloadData();
    }

    public void OnClickTab(int index)
    {
        if (onChangeCloth is null && onPushedOverride is null || currentType == (TabType)index)
            return;
        currentType = (TabType)index;
        ChangeTab(needReload: false);
    }

    /// <summary>The player has other costumes by now, or others wear them.</summary>
    public void ReloadData() => ChangeTab(needReload: true);

    /// <param name="needReload">It is the same page with other things, and stands where it stood.</param>
    void ChangeTab(bool needReload)
    {
        var type = ConvertTabTypeToCharaModelType(currentType);
        List<UserCharaModel> costumes = type is { } part ? ServerDataManager.I.UserCharaModel.GetByType(part)
            : [.. ServerDataManager.I.UserCharaModel.GetAllByList().Where(static costume => costume.CharaModel is { IsDefault: false })];
        var free = costumes.SelectMany(CostumeCopy.GetFree);
        var worn = costumes.SelectMany(CostumeCopy.GetWornHere).Concat(costumes.SelectMany(CostumeCopy.GetWornElsewhere));
        // Whoever only looks sees first what the Mewkins wear.
        var copies = onPushedOverride is null ? free.Concat(worn) : worn.Concat(free);
        var modelCount = new Dictionary<int, int>();
        List<ISortableData> cells = [.. copies.Select(copy => CreateCellParam(
            copy, modelCount[copy.Costume.CharaModelId] = modelCount.GetValueOrDefault(copy.Costume.CharaModelId) + 1))];
        if (cells.Count == 0)
            Show([]);
        isScrollPositionHold = needReload;
        sortFilterListManager.Setup(new SortFilterListManager.Param
        {
            ViewType = UISortFilterDialog.ViewType.Clothes,
            DataList = cells,
            OnDecideSort = OnDecideSort,
        });
        isScrollPositionHold = false;
        UpdateBadges();
    }

    UIMewkinDetailClothesListCell.Param CreateCellParam(CostumeCopy? copy, int index) => new()
    {
        Index = index, Copy = copy,
        IsWearCurrentChara = copy?.WearChara is { } wearer && wearer.UserCharaId == getMewkin?.Invoke().UserCharaId,
        DefaultSprite = GetDefaultSprite(currentType), OnPushed = OnPushedCell, IsSelected = IsSelected,
    };

    Sprite? GetDefaultSprite(TabType tab) => defaultSprites.ElementAtOrDefault((int)tab);

    void OnDecideSort(List<ISortableData> sorted) => Show([.. sorted.Cast<UIMewkinDetailClothesListCell.Param>()]);

    void Show(List<UIMewkinDetailClothesListCell.Param> cells)
    {
        countText.Text = cells.Count.ToString();
        emptyBg.SetActive(cells.Count == 0);
        scrollView.Owner.SetActive(cells.Count > 0);
        if (cells.Count > 0)
            AddDeafultModel(cells);
        currentList = cells;
        if (cells.Count > 0)
            scrollView.Build(cells, listCell.Root, CellPool, isScrollPositionHold ? null : ScrollView.DefaultScrollPosition);
    }

    /// <summary>Where one kind is shown, its first cell takes off what is worn there.</summary>
    void AddDeafultModel(List<UIMewkinDetailClothesListCell.Param> cells)
    {
        if (currentType != TabType.All && onPushedOverride is null)
            cells.Insert(0, CreateCellParam(null, 0));
    }

    void OnPushedCell(UIMewkinDetailClothesListCell.Param cell)
    {
        if (onPushedOverride is not null)
            onPushedOverride(cell.Copy!);
        else if (cell is { UserCharaModel.HasFreeCostume: false, IsWearOtherChara: true } && !IsSelected(cell))
            ReplaceClothes(cell).Forget();
        else
            Select(cell);
    }

    /// <summary>Nobody is undressed without a word.</summary>
    async Task ReplaceClothes(UIMewkinDetailClothesListCell.Param cell)
    {
        var body = Text(Multilingual.TextIdMewkinDetailUI.MewkinDetailClothesReplaceAlert, cell.Model!.Name);
        if (await CommonUI.I.OpenDialogAsync(
            UIDialog.Type.OKNo, UIMewkinDetail.DialogTitle, body, token: DestroyToken) == UIDialog.Result.YES
            && this.IsAlive())
            Select(cell);
    }

    void Select(UIMewkinDetailClothesListCell.Param cell)
    {
        var type = cell.Model?.Type ?? ConvertTabTypeToCharaModelType(currentType)!.Value;
        selectedData[type] = cell;
        onChangeCloth!(type, cell.Copy);
        ReloadSelected();
        UpdateBadges();
    }

    /// <summary>Cells come and go with the list; a costume stays chosen.</summary>
    bool IsSelected(UIMewkinDetailClothesListCell.Param cell)
        => selectedData.TryGetValue(cell.Model!.Type, out var chosen)
            && (chosen.UserCharaModel?.CharaModelId, chosen.Index) == (cell.UserCharaModel!.CharaModelId, cell.Index);

    public void ClearnSelected()
    {
        selectedData.Clear();
        ReloadSelected();
    }

    void ReloadSelected()
    {
        foreach (var cell in scrollView.Owner.FindAll<UIMewkinDetailClothesListCell>())
            cell.ReloadSelected();
    }

    public void UpdateBadges()
    {
        var costumes = ServerDataManager.I.UserCharaModel;
        for (var i = 0; i < badges.Length; i++)
            badges[i].SetActive(costumes.NeedNoticeBadge(ConvertTabTypeToCharaModelType((TabType)i)));
    }
}
