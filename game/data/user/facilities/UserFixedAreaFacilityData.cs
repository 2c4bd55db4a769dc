/*
 * Stores the player's fixed facilities by their own id and also finds them by FixedAreaFacilityId.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Keeps each record object.</summary>
public class UserFixedAreaFacilityData : ServerDataModel<UserFixedAreaFacility, string>, IValueUpdatable<UserFixedAreaFacility>
{
    public void CopyValue(UserFixedAreaFacility source, UserFixedAreaFacility destination)
    {
        destination.FixedAreaFacilityId = source.FixedAreaFacilityId;
        destination.Status = source.Status;
    }

    /// <summary>
    /// Compares through the linked data, so a record whose id is unknown there isn't found.
    /// </summary>
    public UserFixedAreaFacility? GetByFixedAreaFacilityId(int fixedAreaFacilityId) =>
        Find(record => record.FixedAreaFacility?.FixedAreaFacilityId == fixedAreaFacilityId);
}
