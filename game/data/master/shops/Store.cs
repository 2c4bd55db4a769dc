namespace Mewkin2.Net;

/// <summary>A shop that the player runs.</summary>
[Serializable]
public class Store : IServerData<int>
{
    public int StoreId;
    public int AreaId;
    public string Name;
    public string Description;
    public int StoreType;

    public int GetKey() => StoreId;
}

/// <summary>What selling one item brings.</summary>
[Serializable]
public class StoreItem : IServerData<int>, IFixedData
{
    public int StoreItemId;
    public int ItemId;
    public int Exp;
    public int Coin;

    public int GetKey() => ItemId;
}
