/*
 * Holds the player's ports, finds them by ShippingId and copies new values into an existing
 * record, so that references to it stay good.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Keeps each record object.</summary>
public class UserShippingData : ServerDataModel<UserShipping, string>, IValueUpdatable<UserShipping>
{
    /// <summary>
    /// UserShippingId, the key, is not copied; the arrays are shared with the source, not cloned.
    /// </summary>
    public void CopyValue(UserShipping source, UserShipping destination)
    {
        destination.ShippingId = source.ShippingId;
        destination.ShippingDestinationId = source.ShippingDestinationId;
        destination.FinishAt = source.FinishAt;
        destination.UserCharaIds = source.UserCharaIds;
        destination.Rewards = source.Rewards;
        destination.Level = source.Level;
        destination.NextDepartureAt = source.NextDepartureAt;
    }

    /// <summary>
    /// Records are keyed by UserShippingId, so this one has to search; null without a match.
    /// </summary>
    public UserShipping? Get(int shippingId) => Find(shipping => shipping.ShippingId == shippingId);

    /// <summary>When the last trip ends, in Unix seconds; -1 without a port.</summary>
    public int GetAllFinishAt()
        => Count == 0 ? -1 : (int)Math.Max(0, GetAllByList().Max(shipping => ServerTime.ToUnixTime(shipping.FinishAt)));
}
