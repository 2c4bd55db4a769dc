/*
 * Tells whether a dismantling or removal brought rewards; null and empty arrays count as none.
 */
namespace Mewkin2.Net;

public partial class WastelandDismantlingResponse
{
    public bool HasRewards => Reward is { Length: > 0 };
}

public partial class WastelandRemoveResponse
{
    public bool HasRewards => Reward is { Length: > 0 };
}
