using Mewkin2.Net;

namespace Mewkin2;

// Into storage.
public sealed partial class FacilityManager
{
    /// <summary>The server has taken them off the field. Whoever works there is free, and the places are forgotten.</summary>
    public void OnSuccessAreaRemoveObjectApi(IEnumerable<FacilityControl> facilities)
    {
        foreach (var facility in facilities)
        {
            facility.RemoveSlotAll(isPlayeSE: true, isRemoveFacilitySlot: false);
            if (facility is not FacilityGrid plot || ForgetPlot(plot))
                ServerDataManager.I.UserFacility.Remove(facility.Data!.UserFacilityId, single: true);
            RemoveFacility(facility);
        }
    }

    /// <summary>Another house takes its place: a building site is finished.</summary>
    public void ApplyFacilityRemove(IUserFacility userFacility, Action? onComplete, bool isImmediate)
    {
        if (GetFacilityById(userFacility.UserFacilityId) is not { } facility)
        {
            onComplete?.Invoke();
            return;
        }
        RemoveFacility(facility);
        facility.Hide(isImmediate, () => facility.Stock(onComplete, isForceOpenPath: false));
    }

    public void RemoveFacility(FacilityControl facility) => FacilityList.Remove(facility);

    /// <summary>Before the player leaves the island.</summary>
    public void RemoveAllFacility()
    {
        IsCompleteCreateFacilities = false;
        while (FacilityList.Count > 0)
        {
            FacilityList[0].RemoveSlotAll(isPlayeSE: false, isRemoveFacilitySlot: false);
            TearDown(FacilityList[0]);
        }
    }

    void TearDown(FacilityControl facility)
    {
        RemoveFacility(facility);
        facility.HideSleepingEffect();
        facility.PlacementPark.OrNull()?.Remove(facility);
        (facility is GridManager ? facility.CachedTransform.Parent!.Owner : facility.Owner).DestroyNow();
    }
}
