using System.Numerics;

namespace Journeys.Tests;

/// <summary>Some minutes at everything that Mewkins play with, in fast motion.</summary>
public sealed class PlaythingTests : IDisposable
{
    readonly ShowStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("island-life")]
    [InlineData("playing")]
    [InlineData("playing-more")]
    [InlineData("playing-cats")]
    public void There_is_room_to_wait_at_each_of_them_and_all_are_played_with(string name)
    {
        stage.Open(name);
        var things = FieldManager.I.CurrentArea!.GetDecoAll().Where(static deco => deco.Playable is { MaxCapacity: > 0 }).ToList();
        Assert.NotEmpty(things);
        // Somebody may just stand where others would wait.
        var (left, crowded) = (things.ToHashSet(), things.ToHashSet());
        for (var second = 0; second < 300 && left.Count + crowded.Count > 0; second++)
        {
            crowded.RemoveWhere(static thing => thing.GetMewkinWaitPoint() is not null);
            foreach (var thing in left)
                thing.Playable!.OnTap();
            for (var frame = 0; frame < 30; frame++)
                ShowStage.Step();
            left.RemoveWhere(static thing => thing.Playable!.ArriveMewkins.Count > 0);
        }
        Assert.True(crowded.Count == 0, $"nobody can wait at {string.Join(", ", crowded.Select(static thing => thing.Owner.Name))}");
        Assert.True(left.Count == 0, $"nobody plays with {string.Join(", ", left.Select(static thing => thing.Owner.Name))}");
    }

    [Fact]
    public void Nothing_calls_a_Mewkin_out_of_the_hand_that_carries_it_over_there()
    {
        stage.Open("lawn");
        var carried = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0];
        var friend = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[1];
        foreach (var thing in World.Current.FindAll<DecoPlayable>())
        {
            carried.CachedTransform.Position = thing.CachedTransform.Position;
            thing.OnTap();
        }
        Assert.Equal((true, false), (carried.IsFree, friend.IsFree));
    }

    [Fact]
    public void Whoever_crawls_through_a_tunnel_goes_on_unseen_in_the_one_behind_it()
    {
        stage.Open("scene-tunnel");
        var tunnels = FieldManager.I.CurrentArea!.GetDecoAll().Where(static deco => deco.Playable is { MaxCapacity: > 0 }).ToArray();
        var isFurther = false;
        Step(300, () =>
        {
            foreach (var tunnel in tunnels)
            {
                tunnel.Playable!.OnTap();
                isFurther |= tunnel.Playable.ArriveMewkins.Any(mewkin => !mewkin.IsShow
                    && Array.Exists(tunnels, other => other != tunnel
                        && Vector3.Distance(other.CachedTransform.Position, mewkin.CachedTransform.Position) < 0.6f));
            }
            return !isFurther;
        });
        Assert.True(isFurther);
    }

    [Fact]
    public void Two_who_have_met_say_goodbye_and_both_go_their_way()
    {
        stage.Open("meeting");
        var isParting = false;
        Step(300, () => !(isParting = Meeting
            .Where(static state => state is { CurrentState: StateCommunication.State.RandomWalk, Owner.MoveControl.IsMove: true })
            .GroupBy(static state => state.Deco).Any(static meeting => meeting.Count() == 2)));
        Assert.True(isParting);
    }

    [Fact]
    public void Nobody_comes_to_play_where_somebody_waits_for_a_friend()
    {
        stage.Open("meeting");
        StateCommunication? host = null;
        Step(
            300,
            () => (host = Meeting.FirstOrDefault(static state => state is { Parameter.IsMaster: true, CurrentState: StateCommunication.State.Execute, Deco.CanJoin: true })) is null);
        host!.Deco!.Playable!.OnTap();
        Assert.Equal([host.Owner], host.Deco.Playable.slotInfos.Select(static slot => slot.PlayingMewkin).OfType<MewkinBase>());
    }

    [Fact]
    public void Friends_meet_beside_whoever_stands_there()
    {
        stage.Open("lawn");
        var (host, other) = (ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0], ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[1]);
        using var hold = other.Claims.Take();
        var place = other.CachedTransform.Position = host.CachedTransform.Position + new Vector3(0.7f, 0, 0.7f);
        host.StartCommunication(new() { CommonActionPercent = 1 });
        Step(10, () => host.StateCommunication?.Deco is null);
        Assert.False(host.StateCommunication!.Deco!.GetFullBounds().Contains(place));
        Assert.Equal(place, other.CachedTransform.Position);
    }

    [Fact]
    public void Friends_meet_beside_what_the_player_is_about_to_put_down()
    {
        const int bench = 101001;
        stage.Open("lawn");
        var host = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0];
        var template = DecoManager.I.CreateDecoTemplate(bench);
        Step(10, () => !template.IsCompleted);
        var (park, cell) = ParkControl.FindNearest(
            FieldManager.I.CurrentArea!.GetParkAll(), host.CachedTransform.Position,
            static park => DecoManager.I.CreateDummy(bench, park))!.Value;
        var held = park.EditParkDeco(bench, "", cell, new EditModeParam(EditModeFlag.NewPlacement))!.EditParam!;
        host.StartCommunication(new() { CommonActionPercent = 1 });
        Step(10, () => host.StateCommunication?.Deco is null);
        var rug = host.StateCommunication!.Deco!.EditParam!;
        Assert.False(rug.Park == park && DecoGridControl.Overlap(rug.Point, rug.Size, held.Point, held.Size));
    }

    /// <returns>Whoever has called the other.</returns>
    StateCommunication AwaitMeeting()
    {
        stage.Open("meeting");
        StateCommunication? host = null;
        Step(
            300,
            () => (host = Meeting.FirstOrDefault(
                static state => state is { Parameter.IsMaster: true, CurrentState: StateCommunication.State.Execute }
                    && state.IsTogether())) is null);
        return host!;
    }

    [Fact]
    public void Friends_who_do_the_same_thing_go_on_with_their_meeting_afterwards()
    {
        var host = AwaitMeeting();
        var (isOver, seen) = (false, new HashSet<string>());
        host.StartCommonAction(() => isOver = true);
        Step(40, () =>
        {
            if (Meeting.Where(state => state.Deco == host.Deco)
                .Select(static state => state.Owner.CurrentRandomActionType).ToArray() is [not "", not ""] both)
                seen.UnionWith(both);
            return !isOver;
        });
        Assert.Equal((true, 1, StateCommunication.State.Execute), (isOver, seen.Count, host.CurrentState));
    }

    [Fact]
    public void Whoever_the_player_comes_to_see_leaves_its_friends_and_waves()
    {
        var host = AwaitMeeting();
        // Once it is over, others may soon meet at the same thing.
        var (meeting, isOver) = (host.Deco, false);
        var friends = Meeting.Where(state => state.Deco == meeting).Select(static state => state.Owner).ToArray();
        var (mewkin, characters) = ((PlayerMewkin)host.Owner, ServiceLocator<ICharaManager>.Instance);
        // It was in the camera's way, and took them along.
        meeting!.StartVanish(isImmediate: true, isDistanceReason: false);
        characters.GoToSeeAndReaction(mewkin);
        Step(10, () => !IsOver() | mewkin.Director!.Sequence != characters.Resource!.SequenceWaveHand);
        Assert.Equal((true, true), (mewkin.Director!.IsPlaying, mewkin.IsFree));
        Step(10, () => mewkin.StopFreeAction);
        Assert.Equal((true, false), (isOver, mewkin.StopFreeAction));
        Assert.All(friends, static friend => Assert.True(friend.IsShow));

        bool IsOver() => isOver |= !meeting.IsAlive();
    }

    [Fact]
    public void Whoever_the_player_comes_to_see_on_its_way_to_a_plaything_stops_and_goes_its_way_later()
    {
        stage.Open("island-life");
        var characters = ServiceLocator<ICharaManager>.Instance;
        PlayerMewkin? guest = null;
        Step(60, () =>
        {
            World.Current.FindAll<DecoPlayable>().ForEach(static thing => thing.OnTap());
            return (guest = characters.GetAllPlayerMewkin().FirstOrDefault(
                static mewkin => mewkin is { StatePlayDeco.IsOnItsWay: true, MoveControl.IsMove: true })) is null;
        });
        characters.GoToSeeAndReaction(guest!);
        Step(10, () => guest!.Director!.Sequence != characters.Resource!.SequenceWaveHand);
        Assert.Equal((true, false), (guest!.IsFree, guest.MoveControl.IsMove));
        var place = guest.CachedTransform.Position;
        Step(180, () => guest.StopFreeAction || guest.CachedTransform.Position == place);
        Assert.NotEqual(place, guest.CachedTransform.Position);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_stopped_on_a_stroll_does_not_wait_to_arrive(bool isVisited)
    {
        stage.Open("island-life");
        var characters = (CharaManager)ServiceLocator<ICharaManager>.Instance;
        PlayerMewkin? stroller = null;
        Step(60, () => (stroller = characters.GetAllPlayerMewkin().FirstOrDefault(
            static mewkin => mewkin is { IsFree: true, IsRandomWalk: true, MoveControl.IsMove: true })) is null);
        if (isVisited)
        {
            var greeting = characters.GoToSeeAndReactionImpl(stroller!, stroller!.DestroyToken);
            Step(10, () => !greeting.IsCompleted);
        }
        else
        {
            characters.ResetAllMewkin(isAll: false);
            characters.RestartAllMewkin();
        }
        // It still takes the last step to its place.
        Step(5, static () => true);
        bool IsWaiting() => stroller is { IsRandomWalk: true, MoveControl.IsMove: false };
        Step(5, IsWaiting);
        Assert.False(IsWaiting());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_called_from_a_march_walks_on_with_its_legs(bool isGreeted)
    {
        stage.Open("lawn");
        var characters = (CharaManager)ServiceLocator<ICharaManager>.Instance;
        var (leader, follower) = (characters.GetAllPlayerMewkin()[0], characters.GetAllPlayerMewkin()[1]);
        Step(120, () =>
        {
            follower.Blackboard!.Set<CharaBase>(BlackboardKey.Target, leader);
            follower.AIRunner.Peek()!.Context.Events.Emit(Mewkin2.VisualScripting.Chara.FriendEvent.Marched);
            return follower is not { IsFree: true, IsRandomAction: false, MoveControl.IgnoreMoveAnimation: true };
        });
        Assert.True(follower.MoveControl.IgnoreMoveAnimation);
        Step(2, static () => true);
        if (isGreeted)
        {
            var greeting = characters.GoToSeeAndReactionImpl(follower, follower.DestroyToken);
            Step(10, () => !greeting.IsCompleted && follower.StopFreeAction);
        }
        else
        {
            var story = new SceneObject("story").Add<TalkMewkinController>();
            (story.dialogAnimator, story.dialogEffect) = (story.Owner.Add<UIMewkinDialogAnimator>(), story.Owner.Add<UIMewkinDialogEffect>());
            story.Setup(follower, isField: true, isStayEnd: false, isTemporaryMewkin: false);
            var marches = false;
            Step(5, () => !(marches |= follower.Director!.IsPlaying));
            Assert.False(marches);
            story.Resume();
        }
        Assert.False(follower.MoveControl.IgnoreMoveAnimation);
    }

    [Fact]
    public void Whoever_is_called_away_from_the_tea_table_leaves_the_cup_there()
    {
        stage.Open("scene-tea");
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        PlayerMewkin? guest = null;
        Step(60, () => (guest = mewkins.FirstOrDefault(
            static mewkin => mewkin.IsPlayingDecoParts && mewkin.FindHoldingObject(CharaBase.JointType.RightGrip) is not null)) is null);
        var (cup, table) = (guest!.FindHoldingObject(CharaBase.JointType.RightGrip)!, guest.StatePlayDeco!.Playable);
        guest.ForceEndPlayDecoParts();
        Assert.Equal((null, table), (cup.Holder, cup.Owner.FindInParents<DecoPlayable>(inactive: true)));
    }

    [Fact]
    public void Whoever_passes_somebody_makes_a_small_bow_and_comes_back_to_its_way()
    {
        stage.Open("lawn");
        var walker = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0];
        var other = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[1];
        using var hold = other.Claims.Take();
        var (start, way, nearest) = (walker.CachedTransform.Position, new Vector3(3, 0, 0), float.MaxValue);
        other.CachedTransform.Position = start + way / 2;
        walker.MoveControl.MoveSpeed = 1;
        walker.MoveControl.MoveToPosition(start + way, (Action?)null, isCheckForward: false);
        Step(10, () =>
        {
            nearest = MathF.Min(nearest, Vector3.Distance(walker.ModelTransform.Position, other.ModelTransform.Position));
            return walker.MoveControl.IsMove;
        });
        Step(1, static () => true);
        Assert.InRange(nearest, 0.35f, 0.6f);
        Assert.InRange(Vector3.Distance(walker.ModelTransform.Position, start + way), 0, 0.1f);
    }

    static IEnumerable<StateCommunication> Meeting => ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin().Select(
        static mewkin => mewkin.StateCommunication).OfType<StateCommunication>();

    static void Step(int seconds, Func<bool> goesOn)
    {
        for (var frame = 0; frame < seconds * 30 && goesOn(); frame++)
            ShowStage.Step();
    }
}
