/*
 * Looks up the facility's shared data at each read and reduces the status to repaired or not.
 */
namespace Mewkin2.Net;

public partial class UserFixedAreaFacility
{
    public FixedAreaFacility? FixedAreaFacility => ServerDataManager.I.FixedAreaFacility.Get(FixedAreaFacilityId);
    public bool IsRepaired => Status == FixedAreaFacilityStatus.Repaired;
}
