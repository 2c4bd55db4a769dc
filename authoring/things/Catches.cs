using Authoring.Art;
using Authoring.Clay;
using Authoring.Models.Bridges;

namespace Authoring;

/// <summary>The pictures of fish, lures and treasures, by the numbers that the game's tables know them by.</summary>
sealed class Catches : IContent
{
    const int Lures = 10100201, Fish = 10100211, Finds = 10100231;

    /// <summary>In the tables' order.</summary>
    static readonly string[]
        lures = ["crumbs", "yarnworm", "spoon", "shrimpdumpling", "moondrop"],
        fish =
        [
            "sardine", "puffer", "clownfish", "goby", "trout", "crab", "mackerel", "ray", "jellyfish", "octopus", "bream",
            "squid", "anglerfish", "sunfish", "lord",
        ],
        finds = ["acorncrown", "glasses", "map", "stone", "cloudseed", "hourglass", "snowball", "book"];

    public void Declare(ContentList list)
    {
        Picture(list, Lures, lures, static kind => new Treasure(kind));
        Picture(list, Fish, fish, static kind => new SeaCreature(kind));
        Picture(list, Finds, finds, static kind => new Treasure(kind));
    }

    static void Picture(ContentList list, int first, string[] kinds, Func<string, ClayModel> make)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            var (name, model) = ($"icn_itm_{first + i:D8}", list.Model(make(kinds[i])));
            list.Add($"item/{name}", () => Icons.Make(name, canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(model))));
        }
    }
}
