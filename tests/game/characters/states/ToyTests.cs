using System.Numerics;
using Mewkin2.VisualScripting.Chara;
using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;

namespace Game.Tests.Characters;

public sealed class ToyTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    /// <summary>The toy drives about outside of the island, which takes only the rider along when the player leaves.</summary>
    [Fact]
    public void A_toy_goes_with_its_rider()
    {
        var mia = village.Settle();
        Ride(mia, Toy(seconds: 9));
        village.Meadow.Step(0.5f);
        Assert.Same(mia, World.Current.Find<Vehicle>()?.RideChara);
        mia.Owner.Destroy();
        village.Meadow.Step(0.1f);
        Assert.Null(World.Current.Find<Vehicle>(inactive: true));
    }

    [Fact]
    public void The_next_rider_gets_the_same_toy_as_large_as_ever()
    {
        var (mia, leo, toy) = (village.Settle(), village.Settle(3, 3), Toy(seconds: 0.5f));
        Ride(mia, toy);
        village.Meadow.Step(0.2f);
        var boat = World.Current.Find<Vehicle>()!;
        village.Meadow.Step(1.5f);
        Assert.Null(World.Current.Find<Vehicle>());
        Ride(leo, toy);
        village.Meadow.Step(0.2f);
        Assert.Same(boat, World.Current.Find<Vehicle>());
        Assert.Same(leo, boat.RideChara);
        Assert.Equal((new Vector3(3, 0, 3), Vector3.One), (boat.CachedTransform.Position, boat.CachedTransform.LocalScale));
    }

    static RideToy Toy(float seconds)
    {
        var draft = SceneObject.Draft("kart");
        draft.Add<Vehicle>().charaRoot = new SceneObject("seat", draft.Transform).Transform;
        return new RideToy { Toy = Template.From(draft), Seconds = seconds };
    }

    static void Ride(MewkinBase rider, RideToy toy)
    {
        var end = new StateParam { Name = "end", IsExitState = true };
        var ride = new StateParam
        {
            Name = "ride",
            IsStartState = true,
            Actions = [toy],
            Transitions = [new(end, new FinishAllActionsConditionParam())],
        };
        Village.Lead(rider, [ride, end]);
    }
}
