using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Xunit;
using static Authoring.Tests.Art.RecordIconsTests;

namespace Authoring.Tests.Things;

/// <summary>What belongs to a house stands in many tables; this names what one still lacks.</summary>
public sealed class HouseTests
{
    [Fact]
    public void Every_house_can_be_had_and_grows_and_what_it_makes_sells()
    {
        const int house = 1, material = 5, lure = 7;
        var (levels, recipes, prices) = (Read("FacilityLevel"), Read("Recipe"), Read("StoreItem"));
        var ways = string.Join(
            '\n',
            new[] { "Gifts", "Levels", "FacilityPlan", "FixedAreaFacility" }.SelectMany(Read).Select(static row => row!.ToJsonString()));
        var kinds = Read("Items").ToDictionary(static item => (int)item!["ItemId"]!, static item => (int)item!["ItemType"]!);
        List<string> missing = [];
        foreach (var number in Read("Facilities").Where(static row => (int)row!["FacilityType"]! == house)
            .Select(static row => (int)row!["FacilityId"]!))
        {
            int[] products = [.. Of(recipes).Select(static recipe => (int)recipe!["CreateItemId"]!)];
            Expect(Of(levels).Count() == 5, "five rows in FacilityLevel");
            Expect(products.Length > 0, "a row in Recipe");
            Expect(
                Regex.IsMatch(ways, $@"(""Type"":""Facility"",""Id""|""AfterObjectId""|""CreateFacilityId""):{number}\b"),
                "a row in Gifts, Levels or FacilityPlan, by which the player gets it");
            foreach (var product in products)
            {
                Expect(kinds.ContainsKey(product), $"a row in Items for {product}");
                Expect(kinds.GetValueOrDefault(product) is material or lure
                    || Array.Exists(prices, price => (int)price!["ItemId"]! == product), $"a price in StoreItem for {product}");
            }

            IEnumerable<JsonNode?> Of(JsonNode?[] rows) => rows.Where(row => (int)row!["FacilityId"]! == number);

            void Expect(bool isThere, string what)
            {
                if (!isThere)
                    missing.Add($"house {number} needs {what}");
            }
        }
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }
}
