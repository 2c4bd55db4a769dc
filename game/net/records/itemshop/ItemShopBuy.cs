namespace Mewkin2.Net;

[Serializable]
public partial class ItemShopBuyRequest
{
    public int Id;
    public bool IsPackageSet;
    public int Amount;

    /// <summary>The premium currency that the player holds, not the price.</summary>
    public int GoldAmount;

    /// <summary>The coins that the player holds in the current area.</summary>
    public int CoinAmount;

    /// <summary>Of a Mewkin: the coat and the name that the player chose; 0 and none for those it comes with.</summary>
    public int CharaSkinId;

    public string? CharaName;
}

[Serializable]
public partial class ItemShopBuyResponse : AppResponse
{
    public ShopItemPackage[]? Items;
}
