namespace Mewkin2;

// A tap on a cell gathers what is ready, shows how far something has grown, or leads to where something can be begun.
public abstract partial class FacilityProductionControl
{
    UICreationGridProgress? creationGridProgress;

    protected static UITrayScreen? GridScreen => GameUI.IsValid ? GameUI.I.Stacker.GetUppermost<UITrayScreen>() : null;

    /// <summary>The player is busy elsewhere.</summary>
    protected virtual bool IsDisableTapUpWithCell
        => TapLog.Refuses(InputManager.IsMultiTouching) || TapLog.Refuses(!GameManager.I.IsInGameScene)
            || TapLog.Refuses(!GameUI.I.Stacker.IsEmpty)
        || TapLog.Refuses(ServiceLocator<ITutorials>.Instance?.IsLockedTapFacility(Data?.FacilityId ?? -1) == true);

    public void CallTapDownWithCell(FacilityProductionCellBase? cell) => OnTapDownWithCell(cell);
    public void CallTapUpWithCell(FacilityProductionCellBase? cell) => OnTapUpWithCell(cell, isPlaySE: true);

    protected virtual void OnTapDownWithCell(FacilityProductionCellBase? cell)
    {
        if (!GameManager.I.IsInGameScene || isLockCollect || cell is not { IsHervest: true })
            return;
        BeginCollecting();
        cell.IsCollectReserve = true;
    }

    protected virtual void BeginCollecting()
    {
        isCollectMode = true;
        CloseProgressUI();
    }

    /// <summary>The player looks in already, and wants what is ready there.</summary>
    public void Gather(FacilityProductionCellBase cell)
    {
        if (!isLockCollect)
            GatherReady(cell);
    }

    /// <summary>What floats above a house is taken all at once.</summary>
    protected virtual void GatherReady(FacilityProductionCellBase cell) => CollectCreationAll();

    protected virtual void OnTapUpWithCell(FacilityProductionCellBase? cell, bool isPlaySE)
    {
        if (cell is null || TapLog.Refuses(IsTapOpenDisable) || IsDisableTapUpWithCell)
            return;
        if (cell is { IsGrowth: true, Creation: not null } || cell.IsWaiting && !isLockPlant)
            OpenCell(cell, isPlaySE).Forget();
    }

    async Task OpenCell(FacilityProductionCellBase cell, bool isPlaySE)
    {
        CloseProgressUI();
        selectCell = cell;
        UpdateSelectCell(cell);
        await LoadTemplates();
        if (!this.IsAlive() || !cell.IsAlive() || !GameManager.I.IsInGameScene)
            return;
        if (isPlaySE)
        {
            SoundEffects.Play(SE_ID.UI_FacilityTap);
            SoundEffects.Play(SE_ID.Field_Facility_IN);
        }
        GameManager.I.StartFacilityView(this, cell);
    }

    protected virtual void UpdateSelectCell(FacilityProductionCellBase cell) { }

    /// <summary>The player looks in already, and goes on to another cell.</summary>
    public virtual void GoOnTo(FacilityProductionCellBase cell) => UpdateSelectCell(cell);

    /// <returns>False when there is no room for anything new.</returns>
    public virtual bool OpenBlankCell(bool isPlaySE)
    {
        if (ProductionCells.FirstOrDefault(static cell => cell.IsWaiting) is not { } blank)
            return false;
        OnTapUpWithCell(blank, isPlaySE);
        return true;
    }

    /// <summary>Where something can be begun, or else what will be ready first.</summary>
    public bool OpenBlankOrShortestCell(bool isPlaySE)
    {
        if (OpenBlankCell(isPlaySE))
            return true;
        var next = Growing.MinBy(static cell => cell.Creation!.RemainTime);
        OnTapUpWithCell(next, isPlaySE);
        return next is not null;
    }

    public override void OpenFacilityTarget(bool isPlaySE) => OpenBlankOrShortestCell(isPlaySE);

    /// <summary>Something is ready: whoever looks in is taken back to where it is gathered.</summary>
    public void TellReady()
    {
        if (GameUI.IsValid && GameUI.I.Stacker.Peek is UITrayScreen screen && screen.Target == this)
            screen.TryAutoClose(null);
    }

    /// <summary>Any touch elsewhere closes it.</summary>
    protected virtual void OnTapDownScreen(Vector2 position, SceneObject? touched)
    {
        if (GridScreen is null)
            CloseProgressUI();
    }

    /// <summary>How long it still takes, above the cell itself.</summary>
    public virtual bool ShowProgressTime(FacilityProductionCellBase? cell)
    {
        if (cell is not { IsGrowth: true, Creation: not null } || ServiceLocator<ITutorials>.Instance is { IsTutorial: true }
            || CommonUI.I.Stacker.Get<UILevelUp>() is not null)
            return false;
        selectCell = cell;
        CloseProgressUI();
        creationGridProgress = GameUI.I.WorldSpaceUI.Open(
            WorldSpaceUIType.CreationGridProgress,
            new UICreationGridProgress.Param(cell, Cancel, cell.Height)) as UICreationGridProgress;
        return true;
    }

    void Cancel(Net.IUserFacilityCreation? creation) => CancelCreation(creation, _ => CloseProgressUI());

    public void CloseProgressUI()
    {
        if (creationGridProgress.OrNull() is { IsClose: false } marker)
            marker.Close();
        creationGridProgress = null;
    }

    public virtual bool ShowLongestHervestProgressTime() => ShowProgressTime(Growing.MaxBy(static cell => cell.Creation!.RemainTime));

    IEnumerable<FacilityProductionCellBase> Growing => ProductionCells.Where(static cell => cell is { IsGrowth: true, Creation: not null });

    protected override void OnCompleteCancelCreation() => CloseProgressUI();

    // Cells are tinted with their facility.

    protected override void OnSetColor(Color color)
    {
        base.OnSetColor(color);
        foreach (var cell in ProductionCells)
            cell.SetColor(color);
    }

    protected override void OnSetDefaultColor()
    {
        base.OnSetDefaultColor();
        foreach (var cell in ProductionCells)
            cell.SetDefaultColor();
    }
}
