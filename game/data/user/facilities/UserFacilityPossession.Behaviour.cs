/*
 * Links an ownership count to its facility, looked up by FacilityId at first read and then kept,
 * and builds or filters such records.
 */
namespace Mewkin2.Net;

public partial class UserFacilityPossession
{
    public IFacility? Facility
    {
        // A lookup that finds nothing leaves the field null, so the next read tries again.
        get => field ??= ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, FacilityId));
        private set;
    }

    public static List<UserFacilityPossession> GetAllHaving(IEnumerable<UserFacilityPossession> possessions) =>
        [.. possessions.Where(possession => possession.PossessionCount >= 1)];

    /// <summary>A record with nothing in it; null for an unknown facility.</summary>
    public static UserFacilityPossession? Create(int facilityId)
    {
        var facility = ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, facilityId));
        return facility is null ? null : new UserFacilityPossession { FacilityId = facilityId, Facility = facility };
    }
}
