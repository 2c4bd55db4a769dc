using Engine;
using Mewkin2;
using Vorneth.StateMachine;
using Xunit;

namespace Game.Tests.Characters;

public sealed class ActivityTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    sealed class AtTheCounter : State<MewkinBase>;

    sealed class Shopper : PlayerMewkin
    {
        protected override void OnSetUpState(StateFree free)
        {
            base.OnSetUpState(free);
            AddState<AtTheCounter>(Event.ToShopping);
        }
    }

    sealed class Queue : ILocatorControl
    {
        public List<string> Told { get; } = [];
        public void EndService(MewkinBase mewkin) => Told.Add("served");
        public void Leave(MewkinBase mewkin) => Told.Add("left");
    }

    [Fact]
    public void A_new_state_is_known_to_everybody_who_asks_what_a_Mewkin_does()
    {
        var shopper = Doll.Bare.Instantiate(village.Meadow.Manager.CachedTransform).Add<Shopper>();
        // A cart may pass before it has a place.
        shopper.HitOtherObject(shopper.Owner);
        shopper.SetUp(village.Meadow[1, 1]);
        var queue = new Queue();
        shopper.joinedLineControl = queue;
        Assert.Equal((false, true), (shopper.IsShopping, shopper.IsExistLocator));
        shopper.WaitFreeDispatch(MewkinBase.Event.ToShopping, null);
        village.Meadow.Step(0.1f);
        Assert.True(shopper.IsShopping && !shopper.IsStateStore);
        shopper.ForceEndShopping();
        Assert.Equal((true, false), (shopper.IsFree, shopper.IsExistLocator));
        Assert.Equal(["served", "left"], queue.Told);
    }
}
