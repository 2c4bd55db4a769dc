namespace Server;

/// <summary>A package for star rubies.</summary>
public sealed class PremiumGood : PremiumShopPackage
{
    /// <summary>Sold in this week of every four; 0 for always.</summary>
    public int Week;

    /// <summary>In this week of every four it costs less; 0 for never.</summary>
    public int CheapWeek;

    public int CheapAmount;

    public PremiumShopPackageCost CostOn(DateOnly day) => CheapWeek == 0 || !Offer.IsOpen(CheapWeek, day) ? Costs[0]
        : new PremiumShopPackageCost
        {
            ObjectType = Costs[0].ObjectType,
            ObjectId = Costs[0].ObjectId,
            Amount = CheapAmount,
            OriginalAmount = Costs[0].Amount,
        };
}
