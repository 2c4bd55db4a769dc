namespace Server;

/// <summary>Packages for star rubies, which come from play.</summary>
public sealed class PremiumShop(Player player)
{
    readonly Purchases purchases = new(player);

    public PremiumShopPackage[] Shelf() => Shelf(player.Tables, purchases.Of);

    /// <param name="tables">Have all packages.</param>
    /// <param name="boughtOf">How many of a package the player has bought so far.</param>
    public static PremiumShopPackage[] Shelf(GameTables tables, Func<int, int> boughtOf) => [.. tables.PremiumGoods.Select(package => new PremiumShopPackage
    {
        PremiumShopPackageId = package.PremiumShopPackageId, Category = package.Category, Status = package.Status, Name = package.Name, Description = package.Description, ExtraDescription = package.ExtraDescription,
        Costs = package.Costs, CostDescription = package.CostDescription, Contents = package.Contents, IconAssetName = package.IconAssetName, WebViewUrl = package.WebViewUrl,
        MaxStock = package.MaxStock, RemainingStock = Math.Max(0, package.MaxStock - boughtOf(package.PremiumShopPackageId)), StartAt = package.StartAt, EndAt = package.EndAt,
    })];

    public void Buy(int packageId, int amount)
    {
        var package = Array.Find(player.Tables.PremiumGoods, package => package.PremiumShopPackageId == packageId) ?? throw Refusal.NotFound();
        if (amount != 1)
            throw Refusal.NotPossible();
        if (!package.InfinityPurchase && purchases.Of(packageId) >= package.MaxStock)
            throw new Refusal("うりきれました。");
        var belongings = new Belongings(player);
        belongings.PayRubies(package.Costs[0].Amount);
        foreach (var content in package.Contents)
            belongings.Give(content.ObjectType, content.ObjectId, content.Amount);
        purchases.Add(packageId, 1);
    }
}
