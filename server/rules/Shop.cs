namespace Server;

/// <summary>The clerk's goods, as one player finds them, and what is bought.</summary>
public sealed class Shop(Player player)
{
    const int MostAtOnce = 999;

    /// <summary>Shown as left of what never runs out.</summary>
    const int Plenty = 999;

    static int LeftOf(Good good, int bought) => good.Limit == 0 ? Plenty : good.Limit - bought;

    /// <summary>Whoever has an animal needs no second one, wherever it came from.</summary>
    int BoughtOf(Good good) => good.Type == ItemCategory.FacilityAnimal
        ? (new Barn(player).Has(good.ContentId) ? 1 : 0)
        : new Purchases(player).Of(good.GoodId);

    DateOnly Today => player.Clock.Today;

    public ShopItemPackages[] Shelves()
    {
        var shelves = Shelves(player.Tables, BoughtOf, player.User.CurrentAreaId, Today);
        var level = player.Area(player.User.CurrentAreaId).Level;
        foreach (var shelf in shelves)
        {
            // What the next levels bring lies behind what can be had now.
            shelf.ShopItemPackageStructs =
            [
                .. shelf.ShopItemPackageStructs.OrderBy(package => package.PurchaseLimitLevel > level ? package.PurchaseLimitLevel : 0),
            ];
            foreach (var package in shelf.ShopItemPackageStructs)
                package.ShopItemDisabled = ReasonAgainst(package);
        }
        return shelves;
    }

    ShopItemDisabled? ReasonAgainst(ShopItemPackage package)
        => package is { IsSoldOut: false, Content: [{ ItemCategory: (int)ItemCategory.FacilityAnimal, ContentId: var animal }, ..] }
            ? new Barn(player).ReasonAgainst(animal)
            : null;

    /// <param name="tables">Name the goods.</param>
    /// <param name="boughtOf">How many of a good the player has bought so far.</param>
    /// <param name="areaId">Whose coins and level count.</param>
    /// <param name="day">Some things are only sold for a week.</param>
    public static ShopItemPackages[] Shelves(
        GameTables tables, Func<Good, int> boughtOf, int areaId,
        DateOnly day) => [.. tables.Goods.Where(good => good.IsOfferedIn(areaId) && IsSoldOn(tables, good, day))
            .GroupBy(static good => good.Category, (category, goods)
                => new ShopItemPackages
                {
                    ShopItemCategory = (int)category,
                    ShopItemPackageStructs = [.. goods.Select(good => Describe(tables, good, boughtOf(good), areaId, day))],
                })];

    static bool IsSoldOn(GameTables tables, Good good, DateOnly day)
        => Offer.IsOpen(good.Week, day)
            && (good.Type != ItemCategory.FacilityAnimal || tables.Animal(good.ContentId).StartAt <= GameClock.StartOf(day));

    /// <summary>What stands on the island is bought where it can stand. Elsewhere the shelf says where that is.</summary>
    static bool IsSoldIn(GameTables tables, Good good, int areaId) => good.Type switch
    {
        ItemCategory.Facility or ItemCategory.FacilityPlan => tables.Facility(good.ContentId).IsIn(areaId),
        ItemCategory.FacilityAnimal => tables.Facility(tables.Animal(good.ContentId).FacilityId).IsIn(areaId),
        _ => good.IsOfferedIn(areaId),
    };

    /// <param name="goodId">What is bought.</param>
    /// <param name="amount">How much of it.</param>
    /// <param name="coatId">The coat that a Mewkin is to have; 0 for its own.</param>
    /// <param name="name">What it is to be called.</param>
    public ItemShopBuyResponse Buy(int goodId, int amount, int coatId = 0, string? name = null)
    {
        var good = Array.Find(player.Tables.Goods, good => good.GoodId == goodId) ?? throw Refusal.NotFound();
        if (amount < 1 || amount > (good.IsBulk ? MostAtOnce : 1) || !IsSoldIn(player.Tables, good, player.User.CurrentAreaId)
            || !IsSoldOn(player.Tables, good, Today))
            throw Refusal.NotPossible();
        if (amount > LeftOf(good, BoughtOf(good)))
            throw new Refusal("うりきれました。");
        if (player.Area(player.User.CurrentAreaId).Level < good.Level)
            throw new Refusal($"レベル{good.Level}に なると 買えます。");
        if (coatId != 0 && !Array.Exists(player.Tables.Coats, coat => coat.CharaSkinId == coatId && coat.Changeable))
            throw Refusal.NotPossible();
        name = string.IsNullOrEmpty(name) ? null : Arrival.CheckName(name);
        var (belongings, contents) = (new Belongings(player), ContentsOf(player.Tables, good));
        if (good.Type == ItemCategory.FacilityAnimal && new Barn(player).ReasonAgainst(good.ContentId) is { } reason)
            throw new Refusal(reason.DisabledMessage);
        if (Array.Find(
            contents,
            content => !belongings.HasRoomFor(good.Type, content.ContentId, content.ContentAmount * amount)) is { } tooMuch)
            throw new Refusal($"「{player.Tables.NameOf(good.Type, tooMuch.ContentId)}」は もう もちきれません。");
        belongings.Pay(null, good.Coins * amount);
        belongings.PayRubies(good.Rubies * amount);
        if (good.Type == ItemCategory.Chara)
            belongings.Meet(good.ContentId, coatId, name);
        else
            foreach (var content in contents)
                belongings.Give(good.Type, content.ContentId, content.ContentAmount * amount);
        // Only the book shows the player's treasures. Of other things it counts what is made or caught.
        if (good.Type == ItemCategory.Item && player.Tables.Item(good.ContentId).ItemType == (int)ItemType.ExpeditionTreasure)
            new CollectionBook(player).Make(good.ContentId, good.Amount * amount);
        if (good.Limit > 0)
            new Purchases(player).Add(good.GoodId, amount);
        player.MissionBoard.Count(MissionGoal.Buy, good.GoodId);
        // The next animal has waited for this one.
        player.TellsGoods |= good.Type == ItemCategory.FacilityAnimal;
        return new ItemShopBuyResponse { Items = [Describe(player.Tables, good, BoughtOf(good), player.User.CurrentAreaId, Today)] };
    }

    static ShopItemPackage Describe(GameTables tables, Good good, int bought, int areaId, DateOnly day)
    {
        int left = LeftOf(good, bought);
        var house = good.Type switch
        {
            ItemCategory.Facility => good.ContentId,
            ItemCategory.FacilityPlan => tables.PlanOf(good.ContentId).CreateFacilityId,
            _ => 0,
        };
        var product = house != 0
            ? tables.Recipes.Where(recipe => recipe.FacilityId == house).MinBy(static recipe => recipe.OpenUserLevel)
            : null;
        var price = Array.Find(tables.Fixed.StoreItem!, row => row.ItemId == product?.CreateItemId);
        var newcomer = good.Type == ItemCategory.Chara ? tables.Mewkin(good.ContentId) : null;
        var (startAt, endAt) = Offer.TermOf(good.Week, day);
        return new ShopItemPackage
        {
            RecipeItemId = product?.CreateItemId ?? 0,
            RecipeItemPrice = price?.Coin ?? 0,
            RecipeItemExp = price?.Exp ?? 0,
            ShopItemPackageId = good.GoodId, Category = good.Category, PackageName = tables.NameOf(good),
            PackageDescription = newcomer?.Phrase ?? "", MovieName = "",
            Costs = [good.Rubies > 0
                ? new ObjectAmount { ObjectType = ItemCategory.AnyStarRuby, Amount = good.Rubies }
                : new ObjectAmount { ObjectType = ItemCategory.Coin, Amount = good.Coins }],
            Content = ContentsOf(tables, good), SeriesId = good.SeriesId, IsSetBuy = good.IsSet,
            CharaPersonalityId = newcomer?.PersonalityId ?? 0,
            AreaId = areaId, PurchaseLimitLevel = good.Level, BulkBuyEnabled = good.IsBulk,
            ContinuousBuyEnabled = good is { Limit: 0, Coins: <= 60, IsSet: false } or { Category: ShopItemCategory.Facility },
            ShowRemainPurchaseCount = good.Limit > 0, RemainPurchaseCount = left, RemainGroupPurchaseCount = left,
            IsSoldOut = left == 0, StartAt = startAt, EndAt = endAt,
        };
    }

    static ShopItem[] ContentsOf(GameTables tables, Good good) => good.IsSet
        ? [.. Prices.PartsOf(tables.Fixed.Deco!, good.SeriesId).Select(part => new ShopItem
        {
            ShopItemId = part.Deco.DecoId,
            ItemCategory = (int)ItemCategory.Deco,
            ContentId = part.Deco.DecoId,
            ContentAmount = part.Amount,
        })]
        : [ContentOf(good)];

    static ShopItem ContentOf(Good good)
        => new() { ShopItemId = good.GoodId, ItemCategory = (int)good.Type, ContentId = good.ContentId, ContentAmount = good.Amount };

    /// <summary>What a new level brings into the shop. What was sold out on another island is no news.</summary>
    public ShopItem[] OpenedAt(int level, int areaId) => [.. player.Tables.Goods.Where(
        good => good.Level == level && good is { IsSet: false, Week: 0 } && IsSoldIn(player.Tables, good, areaId)
            && LeftOf(good, BoughtOf(good)) > 0).Select(ContentOf)];
}
