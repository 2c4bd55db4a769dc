using Mewkin2.Net;

namespace Mewkin2;

// Whoever works here is always where something grows.
public partial class GridManager
{
    /// <summary>A look at what is ripe, before the next one needs water.</summary>
    const float WarpWaitTime = 0.3f;

    FacilityProductionCellBase? workMewkinCell;

    protected override void UpdateSelectCell(FacilityProductionCellBase cell)
    {
        selectCell = cell;
        if (!IsWorking)
            SetMewkinWorkPos(cell);
    }

    void SetMewkinWorkPos(FacilityProductionCellBase cell)
    {
        workMewkinCell = cell;
        (CachedTransform.Position, CachedTransform.Rotation) = (cell.Transform.Position, cell.Transform.Rotation);
    }

    protected override void OnStartWork() => SetMewkinWorkPosByGrowthCell();

    protected override void EndCreationOne(IUserFacilityCreation creation)
    {
        base.EndCreationOne(creation);
        GoOn().Forget();
    }

    async Task GoOn()
    {
        await Wait.Seconds(WarpWaitTime, DestroyToken);
        SetMewkinWorkPosByGrowthCell();
    }

    /// <summary>Praised in the field, and off it then.</summary>
    public override async Task EndWorkMewkinDirection(PlayerMewkin mewkin)
    {
        await Perform(mewkin, FacilityManager.I.WorkEndSequence);
        if (!mewkin.IsFree)
            return;
        StepOut(mewkin);
        await Perform(mewkin, FacilityManager.I.DropSequence);
    }

    /// <summary>Something else needs water now.</summary>
    void SetMewkinWorkPosByGrowthCell()
    {
        if (workMewkinCell is { IsGone: false, IsGrowth: true, IsCreationEnd: false }
            || productionCells.Find(static cell => cell is { IsGrowth: true, IsCreationEnd: false }) is not { } next
            || next == workMewkinCell)
            return;
        SetMewkinWorkPos(next);
        MewkinWarpToWorkCell();
    }

    /// <summary>The player has put a plot elsewhere. Whoever works on it comes along.</summary>
    public void WarpEditSlotWorker(FacilityProductionCell plot)
    {
        if (plot != workMewkinCell)
            return;
        SetMewkinWorkPos(plot);
        MewkinWarpToWorkCell();
    }

    public override void GoOnTo(FacilityProductionCellBase cell)
    {
        base.GoOnTo(cell);
        if (!IsWorking)
            MewkinWarpToWorkCell();
        (CameraManager.I.Control.CurrentState as CameraControlStateFacilityProductionView)?.UpdateTarget(cell.Transform);
    }

    /// <summary>To where the field is now.</summary>
    void MewkinWarpToWorkCell()
    {
        for (var slot = 0; slot < MewkinWorks.Length; slot++)
            if (MewkinWorks[slot]?.Worker is { IsGone: false } worker && Playable?.WorkStartPoint(slot) is { } place)
            {
                ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(EffectId.MewkinWarp, worker.CachedTransform.Position);
                worker.CachedTransform.Position = place.Position;
                SoundManager.GetInstance()?.SE.Play(SE_ID.Scene_Warp, worker.Owner);
            }
    }

    /// <summary>The plot is glad: the field itself can't be seen.</summary>
    public override void PlayAssignedAnimation(Action? onComplete, bool isPlayEffect)
    {
        if (workMewkinCell.OrNull() is FacilityProductionCell { OwnerGrid: var plot })
            plot.PlayAssignedAnimation(onComplete, isPlayEffect);
        else
            onComplete?.Invoke();
    }

    public override void EndViewMode()
    {
        base.EndViewMode();
        TellHowLong();
        isStartSeed = false;
    }

    /// <summary>The screen may close only after the visit has ended: what was told then stays.</summary>
    public override void OnCloseAssignGrid()
    {
        if (IsViewTarget)
            base.OnCloseAssignGrid();
    }

    /// <summary>
    /// Whoever has sown sees how long it takes until everything is ripe. Orders that are on their
    /// way tell it themselves, and whoever came to see what grows knows it.
    /// </summary>
    void TellHowLong()
    {
        if (IsCreationRequesting || !isStartSeed && selectCell is { IsGone: false, IsGrowth: true } || !ShowLongestHervestProgressTime())
            CloseProgressUI();
        selectCell = null;
    }
}
