namespace Mewkin2.Net;

/// <summary>An amount of one item, as a level, plan, repair or shipment asks for it.</summary>
[Serializable]
public class ItemAmount
{
    public int ItemId;
    public int Amount;
}

/// <summary>An item whose holding limit a reward would pass.</summary>
[Serializable]
public class OverflowItem
{
    public int ItemId;
    public int Count;
}
