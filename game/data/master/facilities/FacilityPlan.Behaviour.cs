/*
 * Offers a plan's build costs as planning data and finds a plan by its FacilityId, not by its
 * CreateFacilityId.
 */
namespace Mewkin2.Net;

public partial class FacilityPlan : IPlanningData
{
    public ItemAmount[] PlanningRequireItems => RequiredItemForBuild;

    public int GetRequireCoin() => RequiredCoinForBuild;

    public static FacilityPlan? GetByFacilityId(int facilityId) =>
        ServerDataManager.I.FacilityPlan.Find(plan => plan.FacilityId == facilityId);
}
