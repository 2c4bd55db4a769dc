namespace Server;

/// <summary>What things are worth by how rare they are: the rarest cost a week's coins, a piece of fence a loaf.</summary>
public static class Prices
{
    /// <summary>Who sells a decoration gets back so many percent.</summary>
    const int SalePercent = 25;

    /// <summary>The rarest are sold for rubies, each player one.</summary>
    const int RubiesOfRarest = 25;

    /// <summary>From this theme on, decorations are made for each other.</summary>
    const int FirstSeries = 4;

    /// <summary>What only feasts bring.</summary>
    const int FeastSeries = 12;

    /// <summary>What one saves for when all else is bought, with the level from which it is sold.</summary>
    static readonly Dictionary<int, int> grandSeries = new() { [13] = 17, [14] = 13 };

    const int GrandTimes = 20, GrandPieceTimes = 5, RubiesOfGrandest = 120;

    /// <summary>Of what its parts cost alone.</summary>
    const int SetPercent = 80;

    /// <summary>A set has enough pieces of fence and path to begin with.</summary>
    const int PiecesInSet = 6;

    static bool IsPiece(Deco deco) => (DecoCategory)deco.Category is DecoCategory.Fence or DecoCategory.Floor;

    public static bool IsSold(Deco deco) => !deco.Internal && deco.ThemeId != FeastSeries;

    static bool IsGrand(Deco deco) => grandSeries.ContainsKey(deco.ThemeId);

    static int InCoins(Deco deco)
        => IsPiece(deco) ? 12 * (IsGrand(deco) ? GrandPieceTimes : 1) : InCoins(deco.Rarity) * (IsGrand(deco) ? GrandTimes : 1);

    static int InCoins(DecoRarity rarity) => rarity switch
    {
        DecoRarity.S => 1600,
        DecoRarity.A => 480,
        DecoRarity.B => 160,
        _ => 40,
    };

    static int LevelFor(DecoRarity rarity) => rarity switch
    {
        DecoRarity.S => 8,
        DecoRarity.A => 4,
        _ => 1,
    };

    public static Reward[] OnSale(Deco deco) => [new Reward(ItemCategory.Coin, 0, InCoins(deco) * SalePercent / 100)];

    public static Good Of(Deco deco)
    {
        var isRarest = deco.Rarity == DecoRarity.S;
        return new Good
        {
            GoodId = deco.DecoId, Category = ShopItemCategory.Deco, Type = ItemCategory.Deco, ContentId = deco.DecoId,
            Level = grandSeries.GetValueOrDefault(deco.ThemeId, LevelFor(deco.Rarity)),
            SeriesId = deco.ThemeId >= FirstSeries ? deco.ThemeId : 0, Coins = isRarest ? 0 : InCoins(deco),
            Rubies = !isRarest ? 0 : IsGrand(deco) ? RubiesOfGrandest : RubiesOfRarest, Limit = isRarest ? 1 : 0,
        };
    }

    /// <summary>All of a theme but its rarest.</summary>
    public static IEnumerable<(Deco Deco, int Amount)> PartsOf(IEnumerable<Deco> decos, int seriesId)
        => decos.Where(deco => deco.ThemeId == seriesId && !deco.Internal && deco.Rarity != DecoRarity.S)
            .Select(static deco => (deco, IsPiece(deco) ? PiecesInSet : 1));

    public static IEnumerable<Good> SetsOf(Deco[] decos) => decos.Where(static deco => IsSold(deco) && deco.ThemeId >= FirstSeries)
        .Select(static deco => deco.ThemeId).Distinct().Select(series => new Good
        {
            GoodId = 800000 + series, Category = ShopItemCategory.Deco, Type = ItemCategory.Deco,
            ContentId = PartsOf(decos, series).First().Deco.DecoId, SeriesId = series, IsSet = true,
            Coins = PartsOf(decos, series).Sum(static part => InCoins(part.Deco) * part.Amount) * SetPercent / 100,
            Level = grandSeries.GetValueOrDefault(series, LevelFor(DecoRarity.A)),
        });

    public static Good Of(CharaModel clothes)
    {
        var rarity = (DecoRarity)clothes.Rarity;
        return new Good
        {
            GoodId = clothes.CharaModelId,
            Category = ShopItemCategory.CharaModel,
            Type = ItemCategory.CharaModel,
            ContentId = clothes.CharaModelId,
            Coins = InCoins(rarity) * 2,
            Level = LevelFor(rarity),
        };
    }
}
