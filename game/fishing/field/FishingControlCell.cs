using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The same place, as something that Mewkins are assigned to and that products float above.</summary>
public sealed class FishingControlCell : FacilityControl, IAreaPart
{
    FishingControl Bridge => (FishingControl)ProductionCell.FacilityOwner;
    public FishingProductionCell ProductionCell => field ??= Get<FishingProductionCell>()!;

    public override int MaxSlot => 0;
    protected override bool IsEditable => false;
    protected override bool CanEditStart => false;
    protected override bool IsTapable => false;
    protected override bool IsVanish => false;
    protected override bool IsNeedMovePathClose => false;
    protected override bool IsUseMewkinWaitPoints => false;
    protected override bool CanShowSleepingEffect => false;
    protected override void OnBuildEditParam() { }
    protected override UICollectItemOnFacilityIcon.OnClickCell OnClickProduct => Bridge.CollectCreation;

    void IAreaPart.OnPrepareArea(AreaControl area) => Build();
    bool IAreaPart.IsTickedByArea => false;

    bool isNewCatch;

    protected override bool IsNewProduct => isNewCatch;

    /// <param name="catches">What hangs on the line.</param>
    /// <param name="isNew">The player has never had such a fish.</param>
    public void ShowCatch(List<IUserFacilityCreation> catches, bool isNew)
    {
        isNewCatch = isNew;
        UpdateCreationIcon(catches);
    }

    /// <summary>Seats whoever has time and likes to come here.</summary>
    /// <returns>Whether somebody sits there now.</returns>
    public override bool TryAutoAssign()
    {
        if (ProductionCell.IsAssigned)
            return true;
        if (Data?.AssignSlots?.ElementAtOrDefault(ProductionCell.GridNo) is not { } spot
            || (FacilityManager.I.GetRecommentAutoAssign(Data.UserFacilityId) ?? Bridge.GetWorkableMewkin()) is not { } mewkin)
            return false;
        spot.SetUserCharaId(mewkin.Data.UserCharaId);
        Bridge.SetMewkinToSlot(
            spot.AssignSlotIndex, mewkin, isStartWork: false, () => Bridge.StartAutoAssignAnimation(mewkin).Forget(),
            isTempAssign: true);
        return true;
    }
}
