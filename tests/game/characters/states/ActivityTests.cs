/*
 * Checks what becomes of Mewkins when something interrupts what they do: a new state, a lost
 * place, a talk, a newcomer on their spot or the end of play on a swing. Each test settles them in
 * its own Village and lets time pass with Meadow.Step. Where no step stands between an action and
 * its assertion, the effect has to be immediate. The swing tests share MakeSwing, and Swing goes
 * further and returns a Mewkin that is already playing.
 */
using Vorneth.StateMachine;

namespace Game.Tests.Characters;

public sealed class ActivityTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    sealed class AtSchool : State<MewkinBase>;

    /// <summary>
    /// Adds its state on top of those of the base class, reached by the tutorial event.
    /// </summary>
    sealed class Pupil : PlayerMewkin
    {
        protected override void OnSetUpState(StateFree free)
        {
            base.OnSetUpState(free);
            AddState<AtSchool>(Event.ToTutorial);
        }
    }

    [Fact]
    public void A_new_state_is_known_to_everybody_who_asks_what_a_Mewkin_does()
    {
        var pupil = Doll.Bare.Instantiate(village.Meadow.Manager.CachedTransform).Add<Pupil>();
        // A cart may pass before it has a place.
        pupil.HitOtherObject(pupil.Owner);
        pupil.SetUp(village.Meadow[1, 1]);
        var queue = new LineControl(capacity: 1);
        Assert.True(queue.Join(pupil));
        Assert.Equal((false, true), (pupil.IsStateTutorial, pupil.IsExistLocator));
        // The event is not asserted at once: the step gives the waiting dispatch time to go
        // through.
        pupil.WaitFreeDispatch(MewkinBase.Event.ToTutorial, null);
        village.Meadow.Step(0.1f);
        Assert.True(pupil.IsStateTutorial && !pupil.IsStateStore);
        // Being freed must also take it out of the queue, or the only place there would stay
        // taken.
        pupil.ForceFree();
        Assert.Equal((true, false), (pupil.IsFree, pupil.IsExistLocator));
        Assert.Equal(0, queue.Count);
    }

    [Fact]
    public void Whoever_has_lost_its_place_takes_the_one_at_hand()
    {
        // Two are settled on the same point, and the third is told that its point is far from
        // where it stands. Afterwards each must stand on a point of its own.
        var (first, second, stray) = (village.Settle(1, 1), village.Settle(1, 1), village.Settle(4, 4));
        stray.SetMovePoint(village.Meadow[0, 5], true);
        village.Meadow.Step(3f);
        foreach (var mewkin in (PlayerMewkin[])[first, second, stray])
            Assert.True(
                mewkin.MovePoint!.IsOn(mewkin) && Utility.InDistance(mewkin.MovePoint.WorldPos, mewkin.CachedTransform.Position, 0.2f),
                $"{mewkin.Owner.Name} at {mewkin.CachedTransform.Position}, {mewkin.MovePoint}");
        Assert.NotEqual(first.MovePoint, second.MovePoint);
        // The stray adopts the point under its feet instead of walking to [0, 5].
        Assert.Equal(village.Meadow[4, 4], stray.MovePoint);
    }

    [Fact]
    public void Nobody_is_invited_out_of_a_talk()
    {
        var (talker, idler) = (village.Settle(1, 1), village.Settle(4, 4));
        // Taking the snapshot is what makes the talker unavailable; Resume puts it back among the
        // free ones.
        var still = new MewkinSnapshot(talker);
        Assert.Equal([idler], village.Meadow.Manager.GetAllFreeMewkin(CharaFlag.Mewkin));
        still.Resume(needResumePosition: true);
        Assert.Equal(2, village.Meadow.Manager.GetAllFreeMewkin(CharaFlag.Mewkin).Length);
    }

    [Fact]
    public void Whoever_has_to_make_room_leaves_its_fancy_behind()
    {
        var (idler, comer) = (village.Settle(1, 1), village.Settle(4, 4));
        idler.StartRandomAction(0f, 0f, null);
        village.Meadow.Step(0.05f);
        Assert.True(idler.IsRandomAction);
        // The point is cleared for the comer at once: the idler drops its random action and
        // already stands on its new point, with no step in between.
        comer.SendAway(village.Meadow[1, 1]);
        Assert.Equal((false, null), (idler.IsRandomAction, village.Meadow[1, 1].Chara));
        Assert.Equal(idler.MovePoint!.WorldPos, idler.CachedTransform.Position);
    }

    (MewkinBase Mewkin, DecoPlayable Swing) Swing()
    {
        var swing = MakeSwing();
        var mia = village.Settle(1, 1);
        Assert.True(swing.StartPlay(mia, isWaitAllMember: false));
        // StartPlay only assigns the Mewkin to the swing. Play itself begins here, and the two
        // seconds let it arrive.
        mia.StatePlayDeco!.StartPlayDeco();
        village.Meadow.Step(2f);
        return (mia, swing);
    }

    [Fact]
    public void Whoever_has_played_enough_during_a_talk_stays_out_of_the_picture()
    {
        var (mia, _) = Swing();
        village.Meadow.Manager.HideAllMewkin(isImmediate: true);
        // The end of play would normally bring it back into view, but everybody is hidden at that
        // moment, so it must wait for ShowAllMewkin.
        mia.ForceEndPlayDecoParts();
        village.Meadow.Step(1f);
        Assert.Equal((null, false), (mia.StatePlayDeco, mia.IsShow));
        village.Meadow.Manager.ShowAllMewkin();
        Assert.True(mia.IsShow);
    }

    [Fact]
    public void Whoever_leaves_the_island_for_good_leaves_its_toy_to_others()
    {
        var (mia, swing) = Swing();
        Assert.Equal((true, 1), (swing.IsPlayable, swing.ArriveMewkins.Count));
        // Removal has to clear the swing's own record of who arrived, or the seat would stay taken
        // by a Mewkin that is gone.
        village.Meadow.Manager.RemoveMewkin(mia, isDestroy: true);
        Assert.Equal((false, 0), (swing.IsPlayable, swing.ArriveMewkins.Count));
    }

    [Fact]
    public void Nobody_comes_into_sight_from_its_toy_while_the_field_is_kept_clear()
    {
        var swing = MakeSwing();
        var mia = village.Settle(1, 1);
        swing.StartPlay(mia, isWaitAllMember: false);
        village.Meadow.Manager.HideAllMewkin(isImmediate: true);
        // Here the swing lets go, before play has begun. The Mewkin is free at once, yet stays
        // hidden until all are shown.
        swing.ReleaseAllPlayingMewkin();
        Assert.Equal((true, false), (mia.IsFree, mia.IsShow));
        village.Meadow.Manager.ShowAllMewkin();
        Assert.True(mia.IsShow);
    }

    static DecoPlayable MakeSwing()
    {
        var draft = SceneObject.Draft("swing");
        draft.Add<DecoPlayable>().slotInfos =
        [
            new() { EntryPoint = new SceneObject("seat", draft.Transform).Transform, AI = Village.Will<PlayDecoRootStateMachine>("swing") },
        ];
        return Template.From(draft).Instantiate().Get<DecoPlayable>()!;
    }
}
