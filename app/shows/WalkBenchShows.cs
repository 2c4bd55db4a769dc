using Engine;
using Mewkin2;

namespace App.Shows;

/// <summary>What walking about costs on the first island.</summary>
static class WalkBenchShows
{
    sealed class EachFrame : Component
    {
        public Action Work = static () => { };
        protected override void OnUpdate() => Work();
    }

    /// <summary>Sixty Mewkins look for a way within one frame.</summary>
    [Show("bench-routes")]
    static void Routes()
    {
        SampleIsland.Enter();
        var (path, route, chance) = (FieldManager.I.Path, new List<TracePoint>(64), new Random(60));
        new SceneObject("crowd").Add<EachFrame>().Work = () =>
        {
            for (var i = 0; i < 60; i++)
                path.GetPath(Any(), Any(), null, route);
        };

        MovePoint Any() => path.MovePoints[chance.Next(path.MovePoints.Count)];
    }

    /// <summary>A house opens the paths below it and closes them again.</summary>
    [Show("bench-blocking")]
    static void Blocking()
    {
        SampleIsland.Enter();
        var house = FieldManager.I.CurrentArea!.GetFacilityAll()[0];
        new SceneObject("builder").Add<EachFrame>().Work = () =>
        {
            house.OpenPath(true);
            house.ClosePath(true);
        };
    }
}
