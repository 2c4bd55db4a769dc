namespace Mewkin2;

// What belongs to the island itself: broken places, and what they become.
public sealed partial class FacilityManager
{
    readonly List<IFixedAreaFacilityTarget> fixedAreaFacilityTargetList = [];
    readonly List<FixedAreaFacilityPlaningBase> fixedAreaFacilityPlanningList = [];

    /// <summary>The bridge of this island.</summary>
    public FishingControl? CurrentFishingControl => fixedAreaFacilityTargetList.OfType<FishingControl>().FirstOrDefault();

    public void AddFixedAreaFacilityTarget(IFixedAreaFacilityTarget target)
    {
        if (!fixedAreaFacilityTargetList.Contains(target))
            fixedAreaFacilityTargetList.Add(target);
        if (target is FacilityControl { Data: not null })
            ApplyFixedAreaFacilityTargetToFacilityList(target);
    }

    public void RemoveFixedAreaFacilityTarget(IFixedAreaFacilityTarget target)
    {
        fixedAreaFacilityTargetList.Remove(target);
        if (target is FacilityControl facility)
            RemoveFacility(facility);
    }

    /// <summary>Once it works, it is a house like the others.</summary>
    public void ApplyFixedAreaFacilityTargetToFacilityList(IFixedAreaFacilityTarget target)
    {
        if (target is FacilityControl facility
            && target is { UserAreaFixedFacility.IsRepaired: true, FixedAreaFacilityData.IsIncludableFacilityList: true }
            && !FacilityList.Contains(facility))
            FacilityList.Add(facility);
    }

    /// <summary>Of several places whose repair the player has missed, one begins.</summary>
    public bool ShowMissedRepair() => fixedAreaFacilityTargetList.Exists(
        static target => target.UserAreaFixedFacility is { IsRepaired: true } && target.CachedTransform.Owner.Active
            && target.ShowMissedRepair());

    /// <summary>In the order in which they were added.</summary>
    public IFixedAreaFacilityTarget[] GetFixedAreaFacilities(int fixedAreaFacilityId)
        => [.. fixedAreaFacilityTargetList.Where(target => target.FixedAreaFacilityData?.FixedAreaFacilityId == fixedAreaFacilityId)];

    public void AddFixedAreaFacilityPlanning(FixedAreaFacilityPlaningBase planning)
    {
        if (!fixedAreaFacilityPlanningList.Contains(planning))
            fixedAreaFacilityPlanningList.Add(planning);
    }

    public void RemoveFixedAreaFacilityPlanning(FixedAreaFacilityPlaningBase planning) => fixedAreaFacilityPlanningList.Remove(planning);
    public FixedAreaFacilityPlaningBase? GetFixedAreaFacilityPlanning(int fixedAreaFacilityId)
        => fixedAreaFacilityPlanningList.Find(planning => planning.fixedFacilityId == fixedAreaFacilityId);

    /// <summary>Something may have become possible.</summary>
    public void UpdateFixedAreaFacilityPlanningState()
        => fixedAreaFacilityPlanningList.ForEach(static planning => planning.UpdateCheckBuidingMewkin());

    /// <summary>All animals are back where their barns want them.</summary>
    public void ResetAnimalPosition()
    {
        foreach (var barn in FacilityList.OfType<AnimalFarm>())
            barn.ResetAnimalPosition();
    }
}
