namespace Server;

/// <summary>The clerk's goods, as one player finds them, and what is bought.</summary>
public sealed class Shop(Player player)
{
    const int MostAtOnce = 999;

    /// <summary>Shown as left of what never runs out.</summary>
    const int Plenty = 999;

    static int LeftOf(Good good, int bought) => good.Limit == 0 ? Plenty : good.Limit - bought;

    int BoughtOf(Good good) => new Purchases(player).Of(good.GoodId);

    public ShopItemPackages[] Shelves() => Shelves(player.Tables, BoughtOf, player.User.CurrentAreaId);

    /// <param name="tables">Name the goods.</param>
    /// <param name="boughtOf">How many of a good the player has bought so far.</param>
    /// <param name="areaId">Whose coins and level count.</param>
    public static ShopItemPackages[] Shelves(GameTables tables, Func<Good, int> boughtOf, int areaId) => [.. tables.Goods.Where(good => IsSoldIn(tables, good, areaId)).GroupBy(static good => good.Category, (category, goods)
        => new ShopItemPackages { ShopItemCategory = (int)category, ShopItemPackageStructs = [.. goods.Select(good => Describe(tables, good, boughtOf(good), areaId))] })];

    /// <summary>Houses are sold where they can be built.</summary>
    static bool IsSoldIn(GameTables tables, Good good, int areaId) => good.Type != ItemCategory.Facility || tables.Facility(good.ContentId).IsIn(areaId);

    /// <param name="goodId">What is bought.</param>
    /// <param name="amount">How much of it.</param>
    /// <param name="coatId">The coat that a Mewkin is to have; 0 for its own.</param>
    /// <param name="name">What it is to be called.</param>
    public ItemShopBuyResponse Buy(int goodId, int amount, int coatId = 0, string? name = null)
    {
        var good = Array.Find(player.Tables.Goods, good => good.GoodId == goodId) ?? throw Refusal.NotFound();
        if (amount < 1 || amount > (good.IsBulk ? MostAtOnce : 1) || !IsSoldIn(player.Tables, good, player.User.CurrentAreaId))
            throw Refusal.NotPossible();
        if (amount > LeftOf(good, BoughtOf(good)))
            throw new Refusal("うりきれました。");
        if (player.Area(player.User.CurrentAreaId).Level < good.Level)
            throw new Refusal($"レベル{good.Level}に なると 買えます。");
        if (coatId != 0 && !Array.Exists(player.Tables.Coats, coat => coat.CharaSkinId == coatId && coat.Changeable))
            throw Refusal.NotPossible();
        name = string.IsNullOrEmpty(name) ? null : Arrival.CheckName(name);
        var belongings = new Belongings(player);
        belongings.Pay(null, good.Coins * amount);
        belongings.PayRubies(good.Rubies * amount);
        if (good.Type == ItemCategory.Chara)
            belongings.Meet(good.ContentId, coatId, name);
        else
            foreach (var content in ContentsOf(player.Tables, good))
                belongings.Give(good.Type, content.ContentId, content.ContentAmount * amount);
        if (good.Limit > 0)
            new Purchases(player).Add(good.GoodId, amount);
        player.MissionBoard.Count(MissionGoal.Buy, good.GoodId);
        return new ItemShopBuyResponse { Items = [Describe(player.Tables, good, BoughtOf(good), player.User.CurrentAreaId)] };
    }

    static ShopItemPackage Describe(GameTables tables, Good good, int bought, int areaId)
    {
        int left = LeftOf(good, bought);
        var product = good.Type == ItemCategory.Facility ? tables.Recipes.Where(recipe => recipe.FacilityId == good.ContentId).MinBy(static recipe => recipe.OpenUserLevel) : null;
        return new ShopItemPackage
        {
            RecipeItemId = product?.CreateItemId ?? 0, RecipeItemPrice = Array.Find(tables.Fixed.StoreItem!, price => price.ItemId == product?.CreateItemId)?.Coin ?? 0, RecipeItemExp = product?.Exp ?? 0,
            ShopItemPackageId = good.GoodId, Category = good.Category, PackageName = tables.NameOf(good), PackageDescription = "", MovieName = "",
            Costs = [good.Rubies > 0 ? new ObjectAmount { ObjectType = ItemCategory.AnyStarRuby, Amount = good.Rubies } : new ObjectAmount { ObjectType = ItemCategory.Coin, Amount = good.Coins }],
            Content = ContentsOf(tables, good), SeriesId = good.SeriesId, IsSetBuy = good.IsSet,
            CharaPersonalityId = good.Type == ItemCategory.Chara ? tables.Mewkin(good.ContentId).PersonalityId : 0,
            AreaId = areaId, PurchaseLimitLevel = good.Level, BulkBuyEnabled = good.IsBulk, ContinuousBuyEnabled = good is { Limit: 0, Coins: <= 40, IsSet: false } or { Category: ShopItemCategory.Facility },
            ShowRemainPurchaseCount = good.Limit > 0, RemainPurchaseCount = left, RemainGroupPurchaseCount = left, IsSoldOut = left == 0,
        };
    }

    static ShopItem[] ContentsOf(GameTables tables, Good good) => good.IsSet
        ? [.. Prices.PartsOf(tables.Fixed.Deco!, good.SeriesId).Select(part => new ShopItem { ShopItemId = good.GoodId, ItemCategory = (int)ItemCategory.Deco, ContentId = part.Deco.DecoId, ContentAmount = part.Amount })]
        : [ContentOf(good)];

    static ShopItem ContentOf(Good good) => new() { ShopItemId = good.GoodId, ItemCategory = (int)good.Type, ContentId = good.ContentId, ContentAmount = 1 };

    /// <summary>What a new level brings into the shop.</summary>
    public static ShopItem[] OpenedAt(GameTables tables, int level, int areaId) => [.. tables.Goods.Where(good => good.Level == level && !good.IsSet && IsSoldIn(tables, good, areaId)).Select(ContentOf)];
}
