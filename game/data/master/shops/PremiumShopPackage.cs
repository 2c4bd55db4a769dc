namespace Mewkin2.Net;

/// <summary>A package that the premium shop sells for premium currency.</summary>
[Serializable]
public partial class PremiumShopPackage
{
    public int PremiumShopPackageId;
    public string Name;
    public string Description;
    public string ExtraDescription;
    public PremiumShopPackageCategory Category;
    public PremiumShopPackageStatus Status;
    public PremiumShopPackageCost[] Costs; // the first one counts
    public string CostDescription;
    public ObjectAmount[] Contents;
    public int MaxStock; // 0: unlimited
    public int RemainingStock;
    public string IconAssetName;
    public string WebViewUrl;
    public DateTime? StartAt;
    public DateTime? EndAt;
    public string? ActivatedButtonMessage;
}

[Serializable]
public class PremiumShopPackageCost
{
    public ItemCategory ObjectType;
    public int ObjectId;
    public int Amount;
    public int? OriginalAmount; // before a discount
}

public enum PremiumShopPackageCategory
{
    Pass = 1,
    Bundle = 2,
    PuzzleSkill = 3,
    Token = 4,
    SubscriptionPass = 5,
}

public enum PremiumShopPackageStatus
{
    Unavailable = 0,
    Available = 1,

    // Of passes that the player has: waiting to be used, and in use.
    Activatable = 2,
    Activated = 3,
}
