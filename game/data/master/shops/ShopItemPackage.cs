namespace Mewkin2.Net;

/// <summary>What the item shop sells together, for which price and under which limits.</summary>
[Serializable]
public partial class ShopItemPackage
{
    public int RefreshCost;
    public int ShopItemPackageId;
    public string PackageName;
    public string PackageDescription;
    public ShopItemCategory Category;
    public ObjectAmount[] Costs; // the first one counts
    public int AreaId; // 0: not tied to an area
    public int PurchaseLimitLevel;
    public bool ShowRemainPurchaseCount;
    public int RemainPurchaseCount;
    public int RemainGroupPurchaseCount;
    public bool IsSoldOut;
    public ShopItem[] Content; // the first one is the main content
    public ShopItemDisabled? ShopItemDisabled;
    public string MovieName; // empty: none

    // Of recipe packages: the product, and what it brings.
    public int RecipeItemId;
    public int RecipeItemPrice;
    public int RecipeItemExp;

    public bool BulkBuyEnabled;
    public bool ContinuousBuyEnabled; // edit mode goes on buying while some remain
    public int CharaPersonalityId; // of Mewkin packages
    public int SeriesId;
    public bool IsSetBuy;
    public DateTime? StartAt;
    public DateTime? EndAt;
}

[Serializable]
public class ShopItem
{
    public int ShopItemId;
    public int ItemCategory; // an ItemCategory value
    public int ContentId;
    public int ContentAmount;
}

/// <summary>Why a package can't be bought now.</summary>
[Serializable]
public class ShopItemDisabled
{
    public string DisabledMessage;
    public int ShopItemDisabledType; // a ShopItemDisabledType value
}

public enum ShopItemDisabledType
{
    NoLimit = 0,
    LevelLimit = 1,
    BuyConditionLimit = 2,
    AnimalLimit = 3,
    StorageAnimalLimit = 4,
}

/// <summary>A tab of the shop.</summary>
public enum ShopItemCategory
{
    Material = 1,
    Recipe = 2,
    Deco = 3,
    Facility = 4,
    Event = 5,
    Chara = 6,
    CharaModel = 8,
    PuzzlePass = 9,
}
