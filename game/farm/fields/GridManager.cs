/*
 * Runs a field of plots: it keeps their list, numbers their cells and makes the crops that are
 * seen match the orders in Data. Most paths, such as a finished load, a new order or a cancelled
 * one, end in UpdatePlantAll, which sows, binds or clears each cell. GrowStart sows ahead of the
 * server, and the order is bound to that crop later. Templates have to be loaded before anything
 * can be sown.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// A field of plots that lie wherever the player has put them. It has no place of its own: it is where the player's hands are,
/// and whoever works there follows.
/// </summary>
public partial class GridManager : FacilityProductionControl
{
    /// <summary>In the names of its crops.</summary>
    public string plantTemplateName = "";

    /// <summary>
    /// Keyed by the number from GetAttributeByInt, not by recipe id, so recipes with the same
    /// number share one template.
    /// </summary>
    readonly Dictionary<int, Template> plantTemplateDic = [];
    /// <summary>
    /// Grows and shrinks together with productionCells; the order here decides the number of each
    /// cell.
    /// </summary>
    readonly List<FacilityGrid> grids = [];
    readonly List<FacilityProductionCellBase> productionCells = [];

    public IReadOnlyList<FacilityGrid> Grids => grids;
    public override IReadOnlyList<FacilityProductionCellBase> ProductionCells => productionCells;

    /// <summary>
    /// The size of the first plot, not of the whole field. The camera takes its distance from it:
    /// without plots, One gives bounds of 2, and the view of the workers stands 2 + 8 = 10 away.
    /// </summary>
    public override Vector3 ViewExtents => grids is [var first, ..] ? first.Extents : Vector3.One;
    protected override bool IsNeedMovePathClose => false;
    protected override bool IsVanish => false;

    /// <summary>Whoever looks at a plot asks it who works there.</summary>
    public override void TakeRecord(IUserFacility record)
    {
        base.TakeRecord(record);
        grids.ForEach(grid => grid.Data = record);
    }

    public override void StartCameraView(Action onFinish)
        => CameraManager.I.Control.StartFarmlandMode(this, selectCell.OrNull()?.Transform, onFinish);

    public void AddGrid(FacilityGrid grid)
    {
        if (grids.Contains(grid))
            return;
        // The plot has to be in the list before its cell is added, because the numbering runs over
        // grids and would miss it otherwise.
        grids.Add(grid);
        AddPlantCell(grid.ProductionCell);
    }

    void AddPlantCell(FacilityProductionCell cell)
    {
        productionCells.Add(cell);
        UpdatePlantCell();
        if (selectCell is null)
            UpdateSelectCell(cell);
    }

    public void RemoveGrid(FacilityGrid grid)
    {
        // A plot that isn't in the list ends here, so only a real removal can take the field from
        // the manager's roots.
        if (!grids.Remove(grid))
            return;
        RemovePlantCell(grid.ProductionCell);
        if (grids.Count == 0)
            FacilityManager.GetInstance()?.RemoveRoot(this);
    }

    void RemovePlantCell(FacilityProductionCell cell)
    {
        productionCells.Remove(cell);
        if (selectCell == cell)
            selectCell = null;
        // Closes the gap: when the second of three plots goes, the third becomes number 2.
        UpdatePlantCell();
    }

    /// <summary>The plots are numbered in their order; each crop knows its ground.</summary>
    public void UpdatePlantCell()
    {
        for (var i = 0; i < grids.Count; i++)
        {
            var cell = grids[i].ProductionCell;
            cell.Init(i + 1, this);
            cell.UpdatePositionId();
        }
    }

    protected override void OnBuildEditParam() { }

    public override async Task LoadTemplates()
    {
        // Id 7 asks for a name that ends in _007. What isn't found gets no entry and is asked for
        // again on the next call.
        foreach (var id in (Data?.Facility.Recipes ?? []).Select(static recipe => recipe.GetAttributeByInt()).Distinct())
            if (!plantTemplateDic.ContainsKey(id)
                && await ServiceLocator<IContentLoader>.Instance
                    .FindAsync<Template>($"facility/{plantTemplateName}_{id:D3}") is { } template)
                plantTemplateDic[id] = template;
    }

    protected override async Task OnPrepareWork()
    {
        await LoadTemplates();
        UpdatePlantAll();
    }

    public override void UpdateCollectableIcon() => UpdatePlantAll();
    protected override void OnSuccessRequestEndCreationAll() => UpdatePlantAll();

    protected override void OnCompleteCancelCreation()
    {
        base.OnCompleteCancelCreation();
        UpdatePlantAll();
    }

    /// <summary>What is seen is what the server knows; orders that are still on their way grow meanwhile.</summary>
    public void UpdatePlantAll()
    {
        // Loading is awaited before this runs, so the field may be gone by then. During
        // collecting, the plots stay as they are.
        if (!this.IsAlive() || isCollectMode || Data is null)
            return;
        foreach (var grid in grids)
        {
            var cell = grid.ProductionCell;
            // Both a missing order and one that is being collected count as nothing to show.
            if (Data.GetCreationByPositionId(cell.UserAreaPositionId) is not { IsCollecting: false } creation)
            {
                // A crop sown ahead has no order in Data yet; it is left standing while a request
                // is running.
                if (!IsCreationRequesting && (cell.IsGrowth || cell.IsHervest))
                    cell.ResetPlant();
                continue;
            }
            if (cell.IsWaiting && creation.Recipe is { } recipe)
                Sow(cell, recipe, creation.UseTime, creation.CreationStartAt);
            // Asked anew and not with an else, because Sow may just have changed it. Without a
            // template the cell still waits and stays unbound.
            if (!cell.IsWaiting)
                cell.Bind(creation);
        }
    }

    void Sow(FacilityProductionCell cell, Recipe recipe, int useTime, long startedAt)
    {
        if (plantTemplateDic.TryGetValue(recipe.GetAttributeByInt(), out var template))
            cell.StartGrowth(recipe.RecipeId, recipe.GetAttributeByInt(), template, useTime, startedAt);
    }

    public override void GrowStart(FacilityProductionCellBase cell, Recipe recipe)
    {
        // Counts from now and one second longer than the recipe takes: 59 seconds become 60.
        Sow((FacilityProductionCell)cell, recipe, recipe.GetCreationTime(Data!) + 1, Now);
        UpdateSelectCell(cell);
    }

    public override void AddCreationReserve(
        int recipeId, IReadOnlyList<PlayerMewkin?> deck, Action? onSuccess, int gridNo, string userAreaPositionId)
    {
        isStartSeed = true;
        AddCreationReserve(new CreateData(recipeId, userAreaPositionId), deck, onSuccess);
    }

    public override void OnSuccessAddCreationRequest()
    {
        UpdatePlantAll();
        if (GameManager.I.IsInGameScene)
            TellHowLong();
    }

    /// <summary>
    /// Takes back only what was sown ahead: a crop that grows without an order id. Those already
    /// bound to an order stay.
    /// </summary>
    protected override void OnErrorFacilityAddStockApi()
    {
        base.OnErrorFacilityAddStockApi();
        foreach (var grid in grids)
            if (grid.ProductionCell is { IsGrowth: true, UserCreationId: "" } cell)
                cell.ResetPlant();
    }

    /// <summary>
    /// The crops that the player has neither in the basket nor in the
    /// ground; without a seed they could never be grown again.
    /// </summary>
    public int[] FindUsedUp()
        => [.. (Data?.UserRecipes ?? [])
            .Where(recipe => recipe.OpenUserLevel <= PlayerArea.Level
                && (ServerDataManager.I.UserItem.Get(recipe.CreateItemId)?.Amount ?? 0) <= 0
                && !productionCells.Exists(cell => cell.RecipeID == recipe.RecipeId))
            .Select(static recipe => recipe.CreateItemId)];

    /// <summary>The first of them, or 0.</summary>
    public int GetDoNotHaveItemID() => FindUsedUp().FirstOrDefault();

    protected override void OnExecute()
    {
        base.OnExecute();
        // Plots come and go within their own frames.
        for (var i = 0; i < grids.Count; i++)
        {
            var grid = grids[i];
            // Set before Execute, so that the plot works with this frame's value.
            grid.IsDisableVanish = IsViewTarget;
            grid.Execute();
        }
        UpdateTouch();
    }

    protected override void OnShow(bool isImmediate) => grids.ForEach(grid => grid.Show(isImmediate));
    protected override void OnHide(bool isImmediate) => grids.ForEach(grid => grid.Hide(isImmediate));
}

public sealed class Farmland : GridManager;

public sealed class FishFarm : GridManager;
