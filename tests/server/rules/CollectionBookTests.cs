namespace Server.Tests;

public sealed class CollectionBookTests : IDisposable
{
    const int Bakery = 1001;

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

    public void Dispose() => island.Dispose();
}
