/*
 * Runs the script steps that lead Mewkins along a path inside a room or tie them to its lift. A
 * Walker plays the part of the script: Begin sets up a step, Tick updates it until it has
 * terminated, and End breaks it off. Run moves the world first and then ticks the walkers it is
 * given, frame by frame. The tests look at who holds the points of the path, and at what a ride
 * leaves behind in the room.
 */
using System.Collections;
using System.Numerics;
using Game.Tests.Characters;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.VisualScripting;

namespace Game.Tests.Field;

/// <summary>Mewkins on the paths within a house.</summary>
public sealed class PathWalkTests
{
    /// <summary>
    /// The least a holder needs here: nothing to preload and nobody in its slots.
    /// </summary>
    sealed class Room : PlayableHolder
    {
        public override IEnumerator Preload(ObjectBase owner)
        {
            yield break;
        }

        public override CharaBase? GetCharaBySlot(int slot) => null;
    }

    readonly Meadow meadow = new(8, 3);
    readonly Room room;

    public PathWalkTests()
    {
        var draft = new SceneObject("room");
        // The draft is filled while inactive; only the copy is switched on, with its path and lift
        // already in place.
        draft.SetActive(false);
        var way = new SceneObject("way", draft.Transform).Transform;
        // Point i lies at x = i, so a Mewkin's X tells which point it has reached.
        for (var i = 0; i < 6; i++)
            new SceneObject($"{i}", way).Transform.LocalPosition = new Vector3(i, 0, 1);
        draft.Add<Room>().MovePathParams = [new MovePathParam { root = way, Loop = MovePath.LoopType.PingPong }];
        draft.Get<Room>()!.ActionTransforms.Add(new SceneObject("lift", draft.Transform).Transform);
        var copy = draft.Copy();
        copy.SetActive(true);
        room = copy.Get<Room>()!;
    }

    /// <summary>A Mewkin with one step to do, as its script would run it.</summary>
    sealed class Walker(Doll doll, Room room)
    {
        readonly Context context = new();
        IUniversalAction? step;

        public Doll Doll => doll;
        /// <summary>
        /// Also true before the first Begin: without a step the left side is null, which is not
        /// false.
        /// </summary>
        public bool IsDone => step?.Terminated != false;

        public void Begin(UniversalActionParam param)
        {
            context.Blackboard.Set<CharaBase>(BlackboardKey.Self, doll);
            context.Blackboard.Set<PlayableHolder>(BlackboardKey.PlayableHolder, room);
            // Context.Current is shared by all walkers, so each sets its own before it touches its
            // step.
            Context.Current = context;
            step = param.CallDerive();
            step.OnInitialize();
        }

        public void Tick()
        {
            Context.Current = context;
            if (!IsDone)
                step!.OnUpdate();
        }

        /// <summary>
        /// Needs a Begin before it, as there is no step to terminate otherwise.
        /// </summary>
        public void End()
        {
            Context.Current = context;
            step!.OnTerminate();
        }
    }

    Walker Put(float x)
    {
        // The doll starts on the meadow but has to give up its move point there before it is
        // placed on the way, at z = 1.
        var doll = meadow.Put(meadow[0, 0], speed: 2f);
        doll.Claims.Take();
        doll.SetMovePoint(null, true);
        doll.CachedTransform.Position = new Vector3(x, 0, 1);
        return new Walker(doll, room);
    }

    void Run(float seconds, params Walker[] walkers)
    {
        for (var time = 0f; time < seconds; time += 1 / 30f)
        {
            meadow.World.Step(1 / 30f);
            foreach (var walker in walkers)
                walker.Tick();
        }
    }

    static MoveToPathPointViaAnotherPath To(int point, bool stays = false)
        => new() { Name = "walk", PathId = 0, Point = $"{point}", Speed = 2f, IsKeepPathHold = stays };

    /// <summary>The first one stays on the way of the second.</summary>
    (Walker First, Walker Second) Meet(int from, int to, float seconds)
    {
        // The first already stands on point 3 and gets 0.2 seconds to claim it before the second
        // sets off.
        var (first, second) = (Put(3), Put(from));
        first.Begin(To(3, stays: true));
        Run(0.2f, first);
        second.Begin(To(to));
        Run(seconds, first, second);
        return (first, second);
    }

    [Fact]
    public void Who_finds_a_point_taken_waits_and_then_goes_on()
    {
        var (first, second) = Meet(from: 0, to: 5, seconds: 4f);
        // Four seconds at speed 2 would be enough for all five units, so only the claim on point 3
        // can hold it at point 2.
        Assert.Equal(2f, second.Doll.CachedTransform.Position.X, 0.1f);
        room.ReleasePathUsed(first.Doll);
        Run(4f, second);
        Assert.True(second.IsDone);
        Assert.Equal(5f, second.Doll.CachedTransform.Position.X, 0.1f);
        Assert.DoesNotContain(room.GetMovePath(0)!.Points, point => point.IsUsed);
    }

    [Fact]
    public void Who_was_called_away_while_waiting_claims_nothing_later()
    {
        var (first, second) = Meet(from: 2, to: 4, seconds: 1f);
        // It is standing next to the taken point. Once that is released, a wait that outlived End
        // would claim it and fail the check below.
        second.End();
        room.ReleasePathUsed(first.Doll);
        Run(3f, first);
        Assert.DoesNotContain(room.GetMovePath(0)!.Points, point => point.IsUsed);
    }

    [Fact]
    public void Whoever_lets_go_of_the_house_leaves_it_whole()
    {
        var rider = Put(1);
        rider.Begin(new StartTransformFollow { Name = "ride" });
        rider.Tick();
        rider.Begin(new EndChangeParent { Name = "leave" });
        rider.Tick();
        Run(0.1f, rider);
        // Transform 0 is the lift itself: ending the ride must remove the follower, not what it
        // followed.
        Assert.NotNull(room.GetTransform(0));
        Assert.Null(rider.Doll.Get<TransformFollow>());
    }

    [Fact]
    public void Whoever_is_called_away_from_a_ride_leaves_nothing_in_the_house()
    {
        var (rider, seat) = (Put(1), room.GetTransform(0)!);
        // The second ride shows that the first was cleaned up well enough to start again.
        for (var ride = 0; ride < 2; ride++)
        {
            rider.Begin(new ChangeParentTransform { Name = "ride" });
            rider.Tick();
            // The rider follows a child made under the seat, not the seat itself, and that child
            // must be gone right after the reset.
            Assert.Equal(seat, rider.Doll.Get<TransformFollow>()!.Target!.Parent);
            rider.Doll.ResetChangeParent();
            Assert.Equal(0, seat.ChildCount);
        }
    }
}
