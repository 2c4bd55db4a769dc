namespace Mewkin2;

// One sweep of the finger brings in everything ripe on its way, and what floats over the houses there.
public partial class GridManager
{
    protected override bool IsDisableTapUpWithCell
        => TapLog.Refuses(InputManager.IsMultiTouching) || TapLog.Refuses(CommonUI.I.Shield.IsFilled, CommonUI.I.Shield)
        || TapLog.Refuses(!GameManager.I.IsInGameScene) || TapLog.Refuses(!GameUI.I.Stacker.IsEmpty);

    protected override void BeginCollecting()
    {
        base.BeginCollecting();
        CameraManager.I.Control.IsEnableDrag = false;
        FacilityManager.I.IsCollectItemMode = true;
    }

    void UpdateTouch()
    {
        if (!isCollectMode)
            return;
        // A finger that rests for long is neither a tap nor a drag, and a screen may take the field away from under it.
        if (!InputManager.IsTouching || InputManager.I.IsBlock)
        {
            OnTouchUpImpl(default);
            return;
        }
        if (!FacilityManager.I.CanTouchCollect)
            return;
        var finger = InputManager.GetTouchPosition();
        var ripe = grids.Select(static grid => grid.ProductionCell).Where(static cell => cell.IsHervest).ToArray();
        var next = Array.Find(ripe, static cell => cell.IsCollectReserve)
            ?? FacilityProductionCellBase.FindAt(ripe, finger);
        if (next is not null)
            CollectCell(next);
    }

    void CollectCell(FacilityProductionCell cell)
    {
        cell.IsCollectReserve = false;
        if (cell.Creation is not { } creation)
            return;
        FacilityManager.I.ItemCollect.ItemCollectParam.TryAdd(creation);
        cell.OnCollect().Forget();
        UpdateSelectCell(cell);
    }

    protected override void GatherReady(FacilityProductionCellBase cell)
    {
        CollectCell((FacilityProductionCell)cell);
        SendCollected();
    }

    /// <summary>New hands bring in what is ripe.</summary>
    protected override void OnUpdateAssign()
    {
        var ripe = grids.FindAll(static grid => grid.ProductionCell.IsHervest);
        ripe.ForEach(grid => CollectCell(grid.ProductionCell));
        if (ripe.Count > 0)
            SendCollected();
    }

    protected override void OnTouchUpImpl(Vector2 position)
    {
        if (!isCollectMode)
            return;
        // A tap may be over before the next frame.
        foreach (var grid in grids)
            if (grid.ProductionCell is { IsCollectReserve: true, IsHervest: true } cell)
                CollectCell(cell);
        isCollectMode = false;
        CameraManager.I.Control.IsEnableDrag = true;
        SendCollected();
    }

    void SendCollected() => GameUI.I.Top.ItemInventory.SendCollectApi(this, OnCollected);

    void OnCollected()
    {
        if (!this.IsAlive())
            return;
        UpdatePlantAll();
        UpdateReceivableItemCount();
        // The harvest can be sown again.
        if (GridScreen is { } screen && screen.Target == this)
            screen.CountCards();
    }
}
