using System.Numerics;

namespace App.Shows;

/// <summary>The shore at three distances.</summary>
static class WaterShows
{
    [Show("water")]
    static void Middle() => Look(new(9f, 9f, -31f), new(0.5f, 0f, -17.5f));

    [Show("water-near")]
    static void Near() => Look(new(6f, 4.2f, -25f), new(1.5f, -0.2f, -18.5f));

    [Show("water-far")]
    static void Far() => Look(new(30f, 34f, -62f), new(0f, 0f, -12f));

    /// <summary>The whole shore, for comparing its cost with that of the same sea in <see cref="PlainSea"/>.</summary>
    [Show("bench-water")]
    static void Shore() => Far();

    [Show("bench-no-water")]
    static void PlainSea()
    {
        Far();
        foreach (var water in World.Current.FindAll<Water>())
            water.Destroy();
    }

    static void Look(Vector3 from, Vector3 to)
    {
        SampleIsland.Enter();
        var camera = IslandShow.AddCamera(from, to);
        camera.LayerMask = ~(1 << LayerDefine.Water);
    }
}
