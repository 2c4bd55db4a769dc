/*
 * Repairs one fixed-area facility, which has an id field apart from UserFacilityId.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FixedAreaFacilityRepairRequest
{
    public string UserFixedAreaFacilityId;
}

[Serializable]
public partial class FixedAreaFacilityRepairResponse : AppResponse;
