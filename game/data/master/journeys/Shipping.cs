namespace Mewkin2.Net;

/// <summary>A shipping port.</summary>
[Serializable]
public class Shipping : IServerData<int>, IFixedData
{
    public int ShippingId;
    public string Name;
    public int RequiredCharaCount;
    public int CargoCount;

    public int GetKey() => ShippingId;
}

[Serializable]
public partial class ShippingDestination : IServerData<int>, IFixedData
{
    public int ShippingDestinationId;
    public int ShippingId;
    public string Name;
    public int RequiredUserLevel;
    public int RequiredCoin;
    public int UseTime; // seconds of a trip before speed-ups
    public int DepartureInterval; // seconds

    public int GetKey() => ShippingDestinationId;
}

/// <summary>What a destination can bring, and the cargo it asks for.</summary>
[Serializable]
public partial class ShippingReward : IServerData<int>, IFixedData
{
    public int ShippingRewardId;
    public int ShippingDestinationId;
    public ItemAmount[] RequiredItems;
    public Reward Reward;
    public int RequiredUserLevel;

    public int GetKey() => ShippingRewardId;
}
