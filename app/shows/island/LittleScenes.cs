using System.Numerics;
using Vorneth;

namespace App.Shows;

/// <summary>Small scenes of the island's life, each near enough to be followed: `--moments 6` shows their course.</summary>
static class LittleScenes
{
    internal const int Park = 101002;

    /// <summary>One bell after the other, and then the tune to which everybody dances.</summary>
    [Show("scene-bells")]
    static void Bells() => AtThing(102304, 11, 3, static thing =>
    {
        for (var i = 0; i < 4; i++)
            thing.CallWaitForSeconds(0.4f + i * 0.9f, () => Tap(thing));
    });

    [Show("scene-drum")]
    static void Drum() => AtThing(102302, 7, 0, Invite);

    [Show("scene-piano")]
    static void Piano() => AtThing(102301, 7, 0, Invite);

    [Show("scene-gramophone")]
    static void Gramophone() => AtThing(102303, 7.5f, 0, Invite);

    [Show("scene-lamp")]
    static void Lamp() => AtThing(102305, 8, 0, static thing =>
    {
        for (var i = 0; i < 3; i++)
            thing.CallWaitForSeconds(1 + i * 2.5f, () => Tap(thing));
    });

    [Show("scene-bench")]
    static void Bench() => AtThing(101001, 7, 2, Invite, (101003, 1));

    [Show("scene-tea")]
    static void Tea() => AtThing(102101, 7.5f, 0, Invite);

    /// <summary>Who buys waits for who sells.</summary>
    [Show("scene-ice")]
    static void Ice() => AtThing(102505, 7.5f, 0, static stand => stand.Playable!.OnTap());

    /// <summary>It shows the time of whoever looks at it.</summary>
    [Show("scene-clock")]
    static void ParkClock() => AtThing(101037, 7, 2, static _ => { });

    [Show("scene-goldfish")]
    static void Goldfish() => AtThing(102501, 7.5f, 0, Invite);

    [Show("scene-tower")]
    static void Tower() => AtThing(102601, 8.5f, 0, Invite);

    [Show("scene-tunnel")]
    static void Tunnel() => AtThing(102605, 9, 0, Invite, (102605, -1));

    [Show("scene-swing")]
    static void Swing() => AtThing(101008, 9, 0, Invite);

    [Show("scene-fountain")]
    static void Fountain() => AtThing(101009, 10, 0, Invite);

    [Show("scene-bell-ringer")] static void BellRinger() => AtThing(102304, 9, 0, Invite);
    [Show("scene-rocket")] static void Rocket() => AtThing(102006, 13, 0, Invite);
    [Show("scene-sand")] static void Sand() => AtThing(102202, 8, 0, Invite);
    [Show("scene-train")] static void Train() => AtThing(104003, 11, 0, Invite);

    [Show("scene-leaves")]
    static void Leaves() => AtScenery("leafheap", 8, static heap => heap.Get<DecoPlayable>()!.OnTap());

    [Show("scene-branch")]
    static void Branch() => AtScenery("perchtree", 8, static tree => tree.Get<DecoPlayable>()!.OnTap());

    /// <summary>From nearer, the parasol would fade out of the way with all below it.</summary>
    [Show("scene-picnic")]
    static void Picnic() => AtScenery("picnictable", 14, static table => table.Get<DecoPlayable>()!.OnTap());

    [Show("scene-sway")]
    static void Sway() => AtScenery("roundtree", 10, static tree => tree.Get<SkinObjectTapAction>()!.OnTap());

    /// <summary>From near by, a tree would fade out of the way.</summary>
    [Show("scene-shake")]
    static void Shake() => AtScenery("roundtree_ffb3c7", 15, static tree =>
    {
        var characters = ServiceLocator<ICharaManager>.Instance;
        var mewkin = characters.GetAllPlayerMewkin()[0];
        Put(mewkin, tree.CachedTransform.Position - new Vector3(1.5f, 0, 1.5f));
        mewkin.PlayRandomActionData(
            [Array.Find(characters.Resource!.randomActions, static fancy => fancy.Name == "tree")], null,
            mewkin.DestroyToken).Forget();
    });

    [Show("scene-carts")]
    static void Carts()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var (first, second) = World.Current.FindAll<Car>() is [var mail, var milk]
            ? (mail, milk)
            : throw new InvalidOperationException("there are two carts on the road");
        // The faster one needs a while to catch up.
        SampleIsland.WaitFor(() => Vector3.Distance(first.Transform.Position, second.Transform.Position) < 3.6f);
        GameUI.I.Top.Show(false);
        Follow(first.Transform, 11);
    }

    /// <summary>Something that has always stood there.</summary>
    static void AtScenery(string name, float distance, Action<SkinObjectControl> then)
    {
        CameraShows.Open();
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var thing = World.Current.FindAll<SkinObjectControl>().Find(thing => thing.Owner.Name.Contains(name, StringComparison.Ordinal))
            ?? throw new InvalidOperationException($"no {name} stands here");
        var camera = CameraManager.I.Control;
        (camera.LookAtPosition, camera.Distance) = (thing.CachedTransform.Position, distance);
        camera.ForceCalcPositionRotation();
        // Some of it stands farther out than the player can look.
        camera.StopControl().Lasting();
        GameUI.I.Top.Show(false);
        then(thing);
    }

    static void Follow(Transform whom, float distance)
    {
        CameraManager.I.Control.Distance = distance;
        GameManager.I.StartRoutine(Keep(whom));

        static System.Collections.IEnumerator Keep(Transform whom)
        {
            for (; ; )
            {
                CameraManager.I.Control.LookAtPosition = whom.Position;
                yield return null;
            }
        }
    }

    static void Tap(DecoControl thing) => thing.Playable!.PublicBlackboard!.Set(BlackboardKey.Deco_Tap, true);

    static void Invite(DecoControl thing)
    {
        for (var i = 0; i < thing.Playable!.MaxCapacity; i++)
            thing.Playable.OnTap();
    }

    /// <param name="distance">From the camera.</param>
    /// <param name="guests">So many stand around.</param>
    /// <param name="others">More things in the same row, by their number and places to the right.</param>
    static void AtThing(int id, float distance, int guests, Action<DecoControl> then, params (int Id, int Right)[] others)
    {
        const int x = 8, y = 6;
        CameraShows.Open(() => SampleIsland.Decorate([
            (id, Park, x, y), .. others.Select(static other => (other.Id, Park, x + other.Right * 4, y)),
        ]));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var thing = FieldManager.I.CurrentArea!.GetDecoAll().Find(deco => deco.Id == id)!;
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        for (var i = 0; i < guests; i++)
            Put(mewkins[i], thing.CachedTransform.Position + new Vector3(i * 1.5f - guests * 0.75f + 0.75f, 0, -1.8f));
        (CameraManager.I.Control.LookAtPosition, CameraManager.I.Control.Distance) = (thing.CachedTransform.Position, distance);
        GameUI.I.Top.Show(false);
        then(thing);
    }

    internal static void Put(PlayerMewkin mewkin, Vector3 place)
    {
        mewkin.SetMovePoint(FieldManager.I.Path.GetNearFreePoint(place, false), true);
        mewkin.ApplyPositionByMovePoint();
        mewkin.AIRunner.Peek()!.ResetHard();
    }
}
