/*
 * Raises a facility to a stated target level, not by a number of steps.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FacilityLevelUpRequest
{
    public string UserFacilityId;

    /// <summary>The level to reach.</summary>
    public int Level;
}

[Serializable]
public partial class FacilityLevelUpResponse : AppResponse;
