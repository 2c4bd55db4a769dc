/*
 * Holds the server's tables against the list of content, so that a row whose model or picture is
 * missing fails here. Read joins the JSON files of a table, and the tests turn its numbers and
 * names into content paths.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Xunit;

namespace Authoring.Tests.Art;

public sealed class RecordIconsTests
{
    /// <summary>
    /// The compiler fills in the path of this source file, so the tables are found whatever folder
    /// the tests run in. Call it without an argument.
    /// </summary>
    static string Tables([CallerFilePath] string here = "")
        => Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "..", "server", "tables");

    /// <summary>
    /// The number is padded with zeros: 12 gives item/icn_itm_00000012, but chara/icn_chr_10000012,
    /// where the 1 stands before seven digits.
    /// </summary>
    [Theory]
    [InlineData("Items", "item/icn_itm_{0:D8}")]
    [InlineData("Facilities", "facility/icn_fct_{0:D4}00")]
    [InlineData("Facilities", "facility/fct_{0:D4}00")]
    [InlineData("Deco", "deco/icn_dec_{0:D6}")]
    [InlineData("Deco", "deco/dec_{0:D6}")]
    [InlineData("CharaModel", "chara/icn_chr_1{0:D7}")]
    [InlineData("CharaModel", "chara/chr_1{0:D7}")]
    [InlineData("Npc", "chara/icn_chr_2{0:D4}", "NpcId")]
    [InlineData("CharaParamSetting", "ui/param/mewkinparam_ability{0:D3}", "CharaParamId")]
    public void Whatever_the_tables_name_has_its_model_and_picture(string table, string path, string number = "AssetPrefixId")
    {
        var content = ContentList.FromAllClasses();
        var rows = Read(table);
        // Assert.All passes on an empty list, so a table that wasn't found would go unnoticed
        // without this.
        Assert.NotEmpty(rows);
        // Houses of the island itself stand in their area.
        int[] standing = path.StartsWith("facility/fct", StringComparison.Ordinal)
            ? [.. Read("FixedAreaFacility")
                .SelectMany(static place => place!["AfterObjects"]!.AsArray())
                .Where(static after => (string?)after!["Type"] == "Facility")
                .Select(static after => (int)after!["AfterObjectId"]!)]
            : [];
        Assert.All(
            rows.Where(row => !standing.Contains((int)row![number]!)),
            row => Assert.NotNull(content.Find(string.Format(path, (int)row![number]!))));
    }

    [Fact]
    public void Clothes_that_promise_a_part_have_one()
    {
        var content = ContentList.FromAllClasses();
        string[] parts = [.. Read("CharaModel").Select(static row => (string?)row!["MotionAssetName"]).OfType<string>()];
        // Rows without a MotionAssetName have dropped out by now; some must be left, or the next
        // check proves nothing.
        Assert.NotEmpty(parts);
        Assert.All(parts, part => Assert.NotNull(content.Find($"chara/{part}")));
    }

    /// <summary>
    /// The dot after the name keeps Deco from taking in tables whose names only begin so, while
    /// Deco.json and Deco.more.json both match. Each file must hold an array.
    /// </summary>
    internal static JsonNode?[] Read(string table) =>
    [
        .. Directory.GetFiles(Tables(), table + ".*json").SelectMany(static file => JsonNode.Parse(File.ReadAllText(file))!.AsArray()),
    ];
}
