using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// The fishing bridge, with a spot for each Mewkin that fits on it. Lures are its recipes: whoever sits at a spot gets one,
/// and has something on the hook after a while.
/// </summary>
public sealed partial class FishingControl : FacilityProductionControl, IFixedAreaFacilityTarget, IAreaPart
{
    /// <summary>A piece of the bridge.</summary>
    [Serializable]
    public sealed class BridgeData
    {
        public SceneObject BridgeObject = null!;

        /// <summary>Ends the bridge as long as the piece is missing.</summary>
        public SceneObject? HideBridgeEdge;

        /// <summary>It comes with this many spots.</summary>
        public int OpenSlotCount;
    }

    public int fixedAreaFacilityId = 5, fishingId = 1;

    /// <summary>Holds the spots.</summary>
    public SceneObject productionCellsRoot = null!;
    public Transform? levelUpWorkerPosition;
    public List<BridgeData> bridgeDataList = [];

    FishingProductionCell[] productionCells = [];

    public override FacilityType Type => FacilityType.Fishing;
    public override IReadOnlyList<FacilityProductionCellBase> ProductionCells => productionCells;
    public IReadOnlyList<FishingProductionCell> Spots => productionCells;
    public override Vector3 ViewExtents => Vector3.One;

    public UserFixedAreaFacility? UserAreaFixedFacility
        => ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(fixedAreaFacilityId);
    public FixedAreaFacility? FixedAreaFacilityData => ServerDataManager.I.FixedAreaFacility.Get(fixedAreaFacilityId);
    public Transform? LevelUpWorkerPosition => levelUpWorkerPosition;
    public bool CanTransition => IsRepaired && !IsCreationReserveMax(enableRequestPool: true);

    /// <summary>The player's record of the bridge.</summary>
    public UserFishing? UserFishing => ServerDataManager.I.UserFacility.GetByFacilityId(fishingId) as UserFishing;

    bool IsRepaired => UserAreaFixedFacility is { IsRepaired: true };

    public override bool CanStorage => false;
    protected override bool CanEditStart => false;
    protected override bool IsEnableBalloon => true;
    protected override bool IsVanish => false;
    protected override Vector3 DefaultGridSizeToUnit => Vector3.One;
    protected override void OnBuildEditParam() { }
    public override void OnChangeHideMode(bool isHideMode) { }
    public override void OnChangeFloorMode(bool isFloorMode) => UpdateReach();
    public override void StartEditMode(EditModeParam? data) => TellThatItStays().Forget();

    bool IAreaPart.IsTickedByArea => false;
    IEnumerator? IAreaPart.Preload() => Data is null ? null : Playable?.Preload(this);

    void IAreaPart.OnPrepareArea(AreaControl area)
    {
        Build();
        FacilityManager.GetInstance()?.AddFixedAreaFacilityTarget(this);
    }

    /// <summary>As long as the bridge is broken, the player has no record of it.</summary>
    protected override void OnInit()
    {
        base.OnInit();
        productionCells = [.. productionCellsRoot.FindAll<FishingProductionCell>(inactive: true)];
        for (var i = 0; i < productionCells.Length; i++)
            productionCells[i].Init(i, this);
        Data = IsRepaired ? UserFishing : null;
        UpdateBridge();
    }

    protected override void OnSetUpRendering()
    {
        base.OnSetUpRendering();
        if (!IsRepaired)
            Owner.SetActive(false);
    }

    /// <summary>Shows as much of the bridge as there are spots.</summary>
    public void UpdateBridge()
    {
        var spots = Data?.Slots?.Length ?? 0;
        foreach (var piece in bridgeDataList)
            piece.Show(spots);
        foreach (var cell in productionCells)
        {
            cell.ControlCell.Data = Data;
            cell.Owner.SetActive(cell.GridNo < spots);
        }
    }

    public override void TakeRecord(IUserFacility record)
    {
        base.TakeRecord(record);
        foreach (var cell in productionCells)
            cell.ControlCell.Data = record;
    }

    /// <summary>The new spots are open, and whoever fishes goes on.</summary>
    public void UpdateSpotCount()
    {
        GrowSlots();
        UpdateBridge();
    }

    public void OnRepair()
    {
        StandUp();
        Open().Forget();
    }

    bool IFixedAreaFacilityTarget.ShowMissedRepair() => Explain();

    static bool Explain() => ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.Fishing) == true;

    async Task Open()
    {
        await Preload(DestroyToken);
        FacilityManager.I.ApplyFixedAreaFacilityTargetToFacilityList(this);
        await PrepareWork(isForce: false);
        UpdatePlacementAssignAlertIcon();
        Explain();
    }

    protected override void OnRelease()
    {
        ClosePlacementAssignAlertIcon();
        FacilityManager.GetInstance()?.RemoveFixedAreaFacilityTarget(this);
        base.OnRelease();
    }
}

public static class BridgePieces
{
    /// <param name="piece">Of the bridge.</param>
    /// <param name="spots">How many there are.</param>
    public static void Show(this FishingControl.BridgeData piece, int spots)
    {
        var isThere = spots >= piece.OpenSlotCount;
        piece.BridgeObject.SetActive(isThere);
        piece.HideBridgeEdge.SetActiveCheck(!isThere);
    }
}
