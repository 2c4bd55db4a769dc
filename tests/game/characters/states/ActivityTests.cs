using Engine;
using Mewkin2;
using Vorneth.StateMachine;
using Xunit;

namespace Game.Tests.Characters;

public sealed class ActivityTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    sealed class AtSchool : State<MewkinBase>;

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
        pupil.WaitFreeDispatch(MewkinBase.Event.ToTutorial, null);
        village.Meadow.Step(0.1f);
        Assert.True(pupil.IsStateTutorial && !pupil.IsStateStore);
        pupil.ForceFree();
        Assert.Equal((true, false), (pupil.IsFree, pupil.IsExistLocator));
        Assert.Equal(0, queue.Count);
    }
}
