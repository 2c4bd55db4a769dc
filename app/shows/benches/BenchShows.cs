using System.Numerics;
using Engine.Rendering;

namespace App.Shows;

/// <summary>Fixed scenes whose costs are watched.</summary>
static class BenchShows
{
    /// <summary>Everything that the island holds on a busy day: about 60 objects and 40 Mewkins, each with materials of its own.</summary>
    [Show("bench-island")]
    static void Island()
    {
        IslandShow.Build();
        for (var i = 5; i < 40; i++)
            MewkinShow.Add(i % 5, new Vector3(-4.5f + i % 7 * 1.5f, 0.8f, -8 + i / 7 * 2f), 180 + i * 20);
        foreach (var renderer in World.Current.FindAll<SkinnedMeshRenderer>())
            _ = renderer.Materials;
    }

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
