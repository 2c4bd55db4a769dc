namespace Mewkin2.Net;

/// <summary>The construction plan of a building site: what it costs and what it turns into.</summary>
[Serializable]
public partial class FacilityPlan : IServerData<int>, IFixedData
{
    public int FacilityPlanId;
    public int FacilityId;
    public int CreateFacilityId;
    public ItemAmount[] RequiredItemForBuild;
    public int RequiredCoinForBuild;
    public int Exp;

    public int GetKey() => FacilityPlanId;
}
