namespace Server.Tests;

public sealed class CollectionBookTests : IDisposable
{
    const int Bakery = 1001, FlourGood = 1, Flour = 10100001;

    readonly Settled island = new();

    [Fact]
    public void What_the_player_s_houses_could_make_shows_its_outline()
    {
        var pages = new CollectionBook(island.Player).Read();
        foreach (var recipe in island.Tables.Recipes.Where(static recipe => recipe.FacilityId == Bakery))
        {
            var id = Array.Find(
                island.Tables.Fixed.Research!,
                page => page.Category == ResearchCategory.Recipe && page.ItemId == recipe.CreateItemId)!.ResearchId;
            var expected = recipe.OpenUserLevel <= island.Area.Level ? UserResearchStatus.Acquirable : UserResearchStatus.Unknown;
            Assert.Equal(expected, Array.Find(pages, page => page.ResearchId == id)!.Status);
        }
    }

    [Fact]
    public void A_treasure_has_its_page_wherever_it_comes_from_and_bought_flour_is_nobody_s_work()
    {
        island.RiseTo(3);
        island.Give(ItemCategory.Coin, 0, 1000);
        var shop = new Shop(island.Player);
        var offer = shop.Shelves().SelectMany(static shelf => shelf.ShopItemPackageStructs).First(
            static good => good is { Category: ShopItemCategory.Event, Content: [{ ItemCategory: (int)ItemCategory.Item }] });
        shop.Buy(offer.ShopItemPackageId, 1);
        shop.Buy(FlourGood, 5);
        Assert.Equal((UserResearchStatus.Acquired, 1), Page(offer.Content[0].ContentId));
        Assert.Equal(0, Page(Flour).Count);

        // One from a time when the shop told the book nothing.
        island.Give(ItemCategory.Item, offer.Content[0].ContentId, 1);
        new CollectionBook(island.Player).Read();
        Assert.Equal((UserResearchStatus.Acquired, 2), Page(offer.Content[0].ContentId));

        (UserResearchStatus Status, int Count) Page(int itemId)
        {
            var id = Array.Find(island.Tables.Fixed.Research!, page => page.ItemId == itemId)!.ResearchId;
            return island.Player.Researches.Find(id) is { } page ? (page.Status, page.Count) : default;
        }
    }

    public void Dispose() => island.Dispose();
}
