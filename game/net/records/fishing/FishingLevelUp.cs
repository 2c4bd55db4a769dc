/*
 * Raises a fishing place to a stated target level, not by a number of steps.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FishingLevelUpRequest
{
    public string UserFishingId;

    /// <summary>The level to reach.</summary>
    public int Level;
}

[Serializable]
public partial class FishingLevelUpResponse : AppResponse;
