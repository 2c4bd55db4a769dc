namespace Mewkin2.Net;

/// <summary>The requests by which level records raise what they belong to.</summary>
static class LevelUpRequests
{
    public static Task<AppResponse> OfFacility(string userFacilityId, int level) => throw new NotSupportedException();

    public static Task<AppResponse> OfPort(string userShippingId, int level) => throw new NotSupportedException();
}
