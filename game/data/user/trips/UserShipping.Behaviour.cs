namespace Mewkin2.Net;

public partial class UserShipping
{
    public Shipping? Shipping => ServerDataManager.I.Shipping.Get(ShippingId);

    /// <summary>That of the last trip; before the first one, the nearest.</summary>
    public ShippingDestination? ShippingDestination => ServerDataManager.I.ShippingDestination.Get(ShippingDestinationId)
        ?? ServerDataManager.I.ShippingDestination.Find(destination => destination.ShippingId == ShippingId);

    public ShippingLevel? ShippingLevel => ServerDataManager.I.ShippingLevel.GetData(ShippingId, Level);
    public ShippingLevel? NextShippingLevel => ServerDataManager.I.ShippingLevel.GetData(ShippingId, Level + 1);

    public int CargoCount => ShippingLevel?.CargoCount ?? Shipping?.CargoCount ?? 0;

    /// <summary>The trip's seconds with the port's speed-up.</summary>
    public int UseTime => ShippingDestination is { } destination ? GetUseTime(destination) : 0;

    public int GetUseTime(ShippingDestination destination)
        => destination.GetCreationTime(ShippingLevel?.GetSkillsByType(ShippingSkillType.SpeedUp)?.Value ?? 0);

    /// <summary>Nothing is left to receive.</summary>
    public bool IsReceivedReward => Rewards is not { Length: > 0 };
}
