using System.Numerics;
using Engine;
using Engine.Rendering;

namespace App.Shows;

/// <summary>Fixed scenes whose costs are watched.</summary>
static class BenchShows
{
    [Show("bench-props")]
    static void Props()
    {
        IslandShow.AddSun();
        IslandShow.AddCamera(new Vector3(0, 60, -60), Vector3.Zero);
        var (mesh, toon) = (Shapes.Blob(new Vector3(0.5f), Color.Hex("#6FB552"), 0.6f, 4), new Material("Toon"));
        for (var i = 0; i < 10_000; i++)
            IslandShow.Place("Prop", mesh, toon, new Vector3(i % 100 * 0.7f - 35, 0, i / 100 * 0.7f - 35));
    }
}
