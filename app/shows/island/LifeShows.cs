using System.Numerics;
using Vorneth;

namespace App.Shows;

/// <summary>Small things that happen on the island by themselves.</summary>
static class LifeShows
{
    const int ParkId = 101002;

    /// <summary>What turns up on the parks; each is picked after a while.</summary>
    [Show("finds")]
    static void ShowFinds()
    {
        var park = OpenPark(7);
        var found = ServerDataManager.I.SpawnObject.GetAllByList();
        for (var i = 0; i < found.Count; i++)
        {
            var find = Assets.Load<Template>(found[i].GetAssetPath()).Instantiate<FieldSpawnObject>();
            find.Prepare(found[i]);
            find.Init(
                FieldManager.I.SpawnObjectController!, park.ParkId, new Vector2Int(8 + i * 2, 6), tapSeconds: 8,
                nextIntervalTime: 3600);
            find.CallWaitForSeconds(3f + i, () => Pick(find));
        }
    }

    static void Pick(FieldSpawnObject find)
    {
        find.Tap();
        if (find.IsAlive() && find.AddTapCount < find.Data.MaxTapCount)
            find.CallWaitForSeconds(0.25f, () => Pick(find));
    }

    /// <summary>Somebody has brought something to eat, and a friend comes over.</summary>
    [Show("meeting")]
    static void ShowPicnic() => ShowMeeting(special: 0);

    [Show("meeting-fire")]
    static void ShowFire() => ShowMeeting(special: 100);

    /// <summary>One begins, and those around can't stand still: a dance, a sneeze, a yawn, a hunt for treasure.</summary>
    [Show("catching")]
    static void ShowCatching()
    {
        var park = OpenPark(14);
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        for (var i = 0; i < 7; i++)
            Put(mewkins[i], park, new Vector3(i % 4 * 1.7f - 2.6f, 0, i / 4 * 2 - 1));
        Fancy(mewkins[1], "dance", 0.2f).Forget();
        Fancy(mewkins[2], "sneeze", 9).Forget();
        Fancy(mewkins[0], "nap", 14).Forget();
        Fancy(mewkins[6], "treasure", 0.1f).Forget();
    }

    static async Task Fancy(PlayerMewkin mewkin, string name, float seconds)
    {
        await Wait.Seconds(seconds);
        mewkin.ForceFree();
        mewkin.MoveControl.MoveStop(false);
        await mewkin.PlayRandomActionData([Assets.Load<RandomActionData>($"bht/randomaction/ra_{name}")], null, mewkin.DestroyToken);
        mewkin.AIRunner.Peek()!.ResetHard();
    }

    static void Put(PlayerMewkin mewkin, ParkControl park, Vector3 place)
    {
        mewkin.SetMovePoint(FieldManager.I.Path.GetNearFreePoint(park.CachedTransform.Position + place, false), true);
        mewkin.ApplyPositionByMovePoint();
        mewkin.AIRunner.Peek()!.ResetHard();
    }

    static void ShowMeeting(float special)
    {
        var park = OpenPark(11);
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        for (var i = 0; i < 4; i++)
            Put(mewkins[i], park, new Vector3(i * 1.6f - 2.4f, 0, -2));
        mewkins[0].StartCommunication(new StateCommunication.Param { SpecialActionPercent = special, CommonActionPercent = 100 - special });
        SampleIsland.WaitFor(() => mewkins[0].StateCommunication?.Deco is not null);
        CameraManager.I.Control.LookAtPosition = mewkins[0].StateCommunication!.Deco!.CachedTransform.Position;
    }

    /// <summary>An island with nothing on its parks.</summary>
    static ParkControl OpenPark(float distance)
    {
        CameraShows.Open(static () => SampleIsland.Decorate([]));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var park = FieldManager.I.CurrentArea!.GetPark(ParkId)!;
        (CameraManager.I.Control.LookAtPosition, CameraManager.I.Control.Distance) = (park.CachedTransform.Position, distance);
        return park;
    }
}
