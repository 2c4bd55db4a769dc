namespace Server;

/// <summary>Packages for star rubies, which come from play.</summary>
public sealed class PremiumShop(Player player)
{
    readonly Purchases purchases = new(player);

    public PremiumShopPackage[] Shelf() => Shelf(player.Tables, purchases.Of, player.Clock.Now, new Passes(player).Describe);

    /// <param name="tables">Have all packages.</param>
    /// <param name="boughtOf">How many of a package the player has bought so far.</param>
    /// <param name="now">Some are only sold for a while.</param>
    /// <param name="stateOf">Whether the player has the pass, and what the button says then.</param>
    public static PremiumShopPackage[] Shelf(
        GameTables tables, Func<int, int> boughtOf, DateTime now,
        Func<int, (PremiumShopPackageStatus Status, string? Words)> stateOf)
        => [.. tables.PremiumGoods.Where(package => IsSold(package, now)).Select(package => Describe(
            package, boughtOf(package.PremiumShopPackageId), now,
            PassIn(package) is > 0 and var pass ? stateOf(pass) : (package.Status, null)))];

    static PremiumShopPackage Describe(
        PremiumGood package, int bought, DateTime now, (PremiumShopPackageStatus Status, string? Words) state)
    {
        var (startAt, endAt) = Offer.TermOf(package.Week, GameClock.DayOf(now));
        return new PremiumShopPackage
        {
            PremiumShopPackageId = package.PremiumShopPackageId, Category = package.Category, Status = state.Status,
            ActivatedButtonMessage = state.Words, Name = package.Name, Description = package.Description,
            ExtraDescription = package.ExtraDescription, Costs = [package.CostOn(GameClock.DayOf(now))],
            CostDescription = package.CostDescription, Contents = package.Contents, IconAssetName = package.IconAssetName,
            WebViewUrl = package.WebViewUrl,
            MaxStock = package.MaxStock, RemainingStock = Math.Max(0, package.MaxStock - bought),
            StartAt = startAt ?? package.StartAt, EndAt = endAt ?? package.EndAt,
        };
    }

    static bool IsSold(PremiumGood package, DateTime now)
        => Offer.IsOpen(package.Week, GameClock.DayOf(now)) && !(package.StartAt > now) && !(package.EndAt <= now);

    /// <summary>0 for packages of other things.</summary>
    static int PassIn(PremiumShopPackage package)
        => Array.Find(package.Contents, static content => content.ObjectType == ItemCategory.SubscriptionPass)?.ObjectId ?? 0;

    public void Buy(int packageId, int amount)
    {
        var package = Find(packageId);
        if (amount != 1 || !IsSold(package, player.Clock.Now)
            || PassIn(package) is > 0 and var pass && new Passes(player).Describe(pass).Status != PremiumShopPackageStatus.Available)
            throw Refusal.NotPossible();
        if (!package.InfinityPurchase && purchases.Of(packageId) >= package.MaxStock)
            throw new Refusal("うりきれました。");
        var belongings = new Belongings(player);
        if (Array.Find(
            package.Contents,
            content => !belongings.HasRoomFor(content.ObjectType, content.ObjectId, content.Amount)) is { } tooMuch)
            throw new Refusal($"「{player.Tables.NameOf(tooMuch.ObjectType, tooMuch.ObjectId)}」は もう もちきれません。");
        belongings.PayRubies(package.CostOn(GameClock.DayOf(player.Clock.Now)).Amount);
        foreach (var content in package.Contents)
            belongings.Give(content.ObjectType, content.ObjectId, content.Amount);
        purchases.Add(packageId, 1);
    }

    PremiumGood Find(int packageId)
        => Array.Find(player.Tables.PremiumGoods, package => package.PremiumShopPackageId == packageId) ?? throw Refusal.NotFound();

    /// <summary>The player begins the pass that was bought with the package.</summary>
    public void Use(int packageId) => new Passes(player).Begin(PassIn(Find(packageId)));
}
