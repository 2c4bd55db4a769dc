/*
 * Lists what can be traded for, in groups by category, with the cost and the remaining stock of
 * each item.
 */
namespace Mewkin2.Net;

[Serializable]
public class TradeShopItem
{
    public int TradeShopItemId;
    public ItemCategory ItemCategory;
    public int ContentId;
    public int RemainCount;
    public int CostAmount;

    public bool IsSoldOut => RemainCount < 1;
}

[Serializable]
public class TradeShopItemGroup
{
    public ItemCategory TradeCategory;
    public TradeShopItem[] TradeShopIitems; // the server spells it so
}
