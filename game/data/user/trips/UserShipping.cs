namespace Mewkin2.Net;

/// <summary>The player's port and its current trip.</summary>
[Serializable]
public partial class UserShipping : IServerData<string>
{
    public string UserShippingId;
    public int ShippingId;
    public int ShippingDestinationId;
    public DateTime FinishAt;
    public string[]? UserCharaIds;

    /// <summary>What the last trip brought, until it is received.</summary>
    public Reward[]? Rewards;

    public int Level;
    public DateTime NextDepartureAt;

    public string GetKey() => UserShippingId;
}
