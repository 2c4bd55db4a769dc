/*
 * Raises a shipping facility to a stated target level, not by a number of steps.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class ShippingLevelUpRequest
{
    public string UserShippingId;

    /// <summary>The level to reach.</summary>
    public int Level;
}

[Serializable]
public partial class ShippingLevelUpResponse : AppResponse;
