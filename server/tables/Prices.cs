namespace Server;

/// <summary>What decorations are worth: a rare one costs weeks of work, a piece of fence a loaf.</summary>
public static class Prices
{
    /// <summary>Who sells one gets back so many percent.</summary>
    const int SalePercent = 25;

    public static int InCoins(Deco deco) => (DecoCategory)deco.Category is DecoCategory.Fence or DecoCategory.Floor ? 12 : deco.Rarity switch
    {
        DecoRarity.S => 1600,
        DecoRarity.A => 480,
        DecoRarity.B => 160,
        _ => 40,
    };

    public static Reward[] OnSale(Deco deco) => [new Reward(ItemCategory.Coin, 0, InCoins(deco) * SalePercent / 100)];
}
