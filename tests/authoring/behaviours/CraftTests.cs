using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Authoring.Behaviours.Work;
using Xunit;

namespace Authoring.Tests.Behaviours;

public sealed class CraftTests
{
    static string Tables([CallerFilePath] string here = "")
        => Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "..", "server", "tables");

    /// <summary>Every place that the player can fill has a spot to begin at, and something to do.</summary>
    [Fact]
    public void A_house_has_work_for_everybody_who_is_sent_there()
    {
        foreach (var row in Directory.GetFiles(Tables(), "Facilities.*json")
            .SelectMany(static file => JsonNode.Parse(File.ReadAllText(file))!.AsArray()))
            if ((int)row!["AssignCount"]! is > 0 and var count)
                Assert.True(HouseScripts.PlacesIn((int)row["AssetPrefixId"]!) >= count, $"{row["Name"]} has too few places to work at");
    }
}
