using Mewkin2.Net;

namespace Mewkin2;

// A tap takes what was caught, tells how long a line is out, or leads to the lures.
public sealed partial class FishingControl
{
    static UIFishingTop? Screen => GameUI.IsValid ? GameUI.I.Stacker.Get<UIFishingTop>() : null;

    protected override bool IsDisableTapUpWithCell => Screen is null ? base.IsDisableTapUpWithCell : InputManager.IsMultiTouching;

    protected override void OnTapAction()
    {
        UpdateReceivableItemCount();
        if (ReceivableItemCount > 0)
            CollectCreationAll();
        else if (FindSpot(InputManager.GetTouchPosition()) is { } cell)
            OnTapUpWithCell(cell, isPlaySE: true);
        else
            OpenBlankOrShortestCell(isPlaySE: true);
    }

    /// <summary>The one nearest to the finger.</summary>
    public FishingProductionCell? FindSpot(Vector2 position) => FacilityProductionCellBase.FindAt(productionCells, position);

    protected override void OnTapDownWithCell(FacilityProductionCellBase? cell) { }

    protected override void OnTapUpWithCell(FacilityProductionCellBase? cell, bool isPlaySE)
    {
        if (cell is null || TapLog.Refuses(IsTapOpenDisable) || IsDisableTapUpWithCell)
            return;
        if (Screen is not { } screen)
            base.OnTapUpWithCell(cell, isPlaySE);
        else if (screen.Target == this)
            GoOnTo(cell);
    }

    /// <summary>The spot that the player looks at.</summary>
    FishingProductionCell SelectCell => selectCell as FishingProductionCell ?? productionCells[0];
    public Vector3 GetSelectCellPosition() => SelectCell.Transform.Position;

    /// <summary>The screen stays, and the camera goes to the other spot.</summary>
    public override void GoOnTo(FacilityProductionCellBase cell)
    {
        selectCell = cell;
        if (!ShowProgressTime(cell))
            CloseProgressUI();
        CameraManager.I.Control.StartFishingMode(this, cell.Transform);
    }

    /// <summary>The player looks at none of them any more, but at what the bridge shows.</summary>
    public void ReleaseSpot() => selectCell = null;

    public override void StartCameraView(Action onFinish) => CameraManager.I.Control.StartFishingMode(this, SelectCell.Transform, onFinish);

    public override async Task OpenWorkScreen(object? cell, int? openRecipeId)
        => await GameUI.I.Stacker.Open<UIFishingTop>(UIFishingTop.AssetPath, new UIAssignBase.Param
        {
            TargetFacility = this,
            Cell = cell ?? selectCell ?? GetBlankCell(),
            OpenRecipeId = openRecipeId,
        });

    public override bool OpenBlankCell(bool isPlaySE)
    {
        if (productionCells.FirstOrDefault(static cell => cell is { Owner.Active: true, IsWaiting: true }) is not { } blank)
            return false;
        OnTapUpWithCell(blank, isPlaySE);
        return true;
    }

    public void OnTapChara() { }

    public override void EndViewMode()
    {
        base.EndViewMode();
        CloseProgressUI();
        (selectCell, isStartSeed) = (null, false);
    }

    // Every spot has its own fish above it.

    protected override UICollectItemOnFacilityIcon? IconOf(IUserFacilityCreation creation)
        => FindSpot(creation.GridNo)?.ControlCell.CollectIcon.OrNull();
}
