using System.Collections;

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

    /// <summary>Forty Mewkins live by their scripts, and nobody looks.</summary>
    [Show("bench-mewkins")]
    static void Mewkins()
    {
        SampleIsland.Enter();
        var manager = new SceneObject("characters").Add<CharaManager>();
        var (all, settled) = (ServerDataManager.I.UserChara.GetAll(), 0);
        manager.StartRoutine(Settle());
        SampleIsland.WaitFor(() => settled == 40);

        IEnumerator Settle()
        {
            yield return manager.PrepareResources();
            for (var i = 0; i < 40; i++)
                yield return manager.CreatePlayerMewkin(all[i % all.Length], FieldManager.I.Path.GetRandomFreePoint(), _ => settled++);
        }
    }
}
