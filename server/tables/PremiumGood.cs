namespace Server;

/// <summary>A package for star rubies.</summary>
public sealed class PremiumGood : PremiumShopPackage
{
    /// <summary>Sold in this week of every four; 0 for always.</summary>
    public int Week;
}
