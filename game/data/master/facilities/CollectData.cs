namespace Mewkin2.Net;

/// <summary>The finished products of one facility that are to be collected.</summary>
[Serializable]
public partial class CollectData
{
    public string UserFacilityId;
    public string[] UserFacilityCreationIds;
}
