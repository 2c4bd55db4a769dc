using Mewkin2.Net;

namespace Mewkin2;

// Every spot fishes for itself.
public sealed partial class FishingControl
{
    /// <summary>Off while the player chooses lures: nobody leaves then.</summary>
    public bool CanUpdateWork { get; set; } = true;

    protected override bool IsEndWork(long now) => CanUpdateWork && base.IsEndWork(now);

    public override bool IsWorkingBySlot(int slot)
        => FindSpot(slot) is { Owner.ActiveSelf: true } spot && (spot.IsGrowth || spot.IsProductRequested);

    /// <summary>Only those who have a lure begin.</summary>
    protected override void AssignWorker()
    {
        foreach (var cell in productionCells)
            if (cell.IsGrowth)
                AssignWorker(cell.GridNo);
        Hud?.UpdateMewkinAmount();
    }

    protected override void OnStartWork()
    {
        foreach (var creation in Data!.Creation)
            if (FindSpot(creation.GridNo) is not { } cell)
                continue;
            else if (creation.IsCreationEnd)
                cell.StartHarvest(creation);
            else
                StartWork(cell, creation);
    }

    FishingProductionCell? FindSpot(int number) => number >= 0 && number < productionCells.Length ? productionCells[number] : null;

    /// <param name="cell">Where the line is cast.</param>
    /// <param name="creation">None as long as the server hasn't answered.</param>
    public void StartWork(FishingProductionCell cell, IUserFacilityCreation? creation)
    {
        if (cell.StartWork())
            AssignWorker(cell.GridNo);
        if (creation is not null)
            cell.Bind(creation);
    }

    public override void GrowStart(FacilityProductionCellBase cell, Recipe recipe) => StartWork((FishingProductionCell)cell, null);

    public override void AddCreationReserve(
        int recipeId, IReadOnlyList<PlayerMewkin?> deck, Action? onSuccess, int gridNo, string userAreaPositionId)
    {
        isStartSeed = true;
        AddCreationReserve(new CreateData(recipeId, gridNo), deck, onSuccess);
    }

    /// <summary>All lines that were cast within a moment go to the server together.</summary>
    protected override async Task SendOrders(IReadOnlyList<PlayerMewkin?> deck, CreateData[] orders)
    {
        FishingStart[] casts = Array.ConvertAll(orders, order => new FishingStart
        {
            SpotNo = order.AnimalNo ?? 0, LureId = ServerDataManager.I.LureReward.Get(order.RecipeId)!.LureId,
            UserCharaId = FindSpot(order.AnimalNo ?? 0)?.Mewkin?.Data.UserCharaId ?? "",
        });
        await Send(new FishingStartApi { Param = { UserFishingId = Data!.UserFacilityId, FishingStart = casts } }, orders);
    }

    public override void OnSuccessAddCreationRequest()
    {
        foreach (var cell in productionCells)
            if (Data!.GetCreation(cell.GridNo) is { IsCreationEnd: false } creation)
                StartWork(cell, creation);
    }

    /// <summary>The lines that were cast in vain are taken in again.</summary>
    protected override void OnErrorFacilityAddStockApi()
    {
        base.OnErrorFacilityAddStockApi();
        foreach (var cell in productionCells)
            if (cell.IsGrowth && Data!.GetCreation(cell.GridNo) is null)
                cell.Rest();
    }

    protected override void OnExecute()
    {
        base.OnExecute();
        foreach (var cell in productionCells)
            cell.Tick();
    }

    /// <summary>Whoever has a fish goes home; the fish waits.</summary>
    protected override void OnUpdateWork()
    {
        if (!CanUpdateWork)
            return;
        foreach (var cell in productionCells)
            if (cell is { IsHervest: true, IsProductRequested: false }
                && MewkinWorks.ElementAtOrDefault(cell.GridNo) is { Worker: { IsGone: false } angler } work)
            {
                work.CompleteWork();
                RemoveSlot(cell.GridNo, isRemoveFacilitySlot: true);
                EndWorkDirection([angler]).Forget();
            }
    }

    /// <summary>Those who were only looked at while the player chose go home again. Whoever has a fish is praised first.</summary>
    public void ReleaseIdle()
    {
        foreach (var cell in productionCells)
            if (cell is { Owner.Active: true, IsGrowth: false, IsProductRequested: false } && !(IsWorking && cell.IsHervest))
                RemoveSlot(cell.GridNo, isRemoveFacilitySlot: true);
        CanUpdateWork = true;
    }

    public override async Task RequestUpdateAssign(int slot, string? userCharaId, bool isForce, CancellationToken token = default)
    {
        if (Data?.AssignSlots?.ElementAtOrDefault(slot) is not UserCharaAssignment spot || !isForce && spot.UserCharaId == userCharaId)
            return;
        var before = spot.UserCharaId;
        spot.SetUserCharaId(userCharaId);
        spot.ResetMewkinCache();
        try
        {
            await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new FishingAssignApi { Param =
                {
                    UserFishingId = Data.UserFacilityId,
                    FishingAssign = [new FishingAssign { SpotNo = slot, UserCharaId = userCharaId }],
                } }, isSheild: true);
        }
        catch
        {
            spot.SetUserCharaId(before);
            throw;
        }
    }

    /// <summary>The chosen spot is filled first, then those before it, then those beyond.</summary>
    public override bool TryAutoAssign()
    {
        CanUpdateWork = false;
        var free = productionCells.Where(static cell => cell is { Owner.ActiveSelf: true, Mewkin: null }).ToList();
        var start = Math.Max(free.FindIndex(cell => cell == selectCell), 0);
        foreach (var cell in free.Take(start + 1).Reverse().Concat(free.Skip(start + 1)))
            if (!cell.ControlCell.TryAutoAssign())
                break;
        return productionCells.Any(static cell => cell.IsAssigned);
    }
}
