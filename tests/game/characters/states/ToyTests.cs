using Engine;
using Mewkin2;
using Mewkin2.VisualScripting.Chara;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Xunit;

namespace Game.Tests.Characters;

public sealed class ToyTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    /// <summary>The toy drives about outside of the island, which takes only the rider along when the player leaves.</summary>
    [Fact]
    public void A_toy_goes_with_its_rider()
    {
        var draft = SceneObject.Draft("kart");
        draft.Add<Vehicle>().charaRoot = new SceneObject("seat", draft.Transform).Transform;
        var ride = new StateParam { Name = "ride", IsStartState = true, Actions = [new RideToy { Toy = Template.From(draft), Seconds = 9 }] };
        var mia = village.Settle();
        var blackboard = new Blackboard();
        blackboard.Set<CharaBase>(BlackboardKey.Self, mia);
        mia.AIRunner.Push(new CommonRootStateMachine { Name = "play", States = [ride] }, blackboard);
        village.Meadow.Step(0.5f);
        Assert.Same(mia, World.Current.Find<Vehicle>()?.RideChara);
        mia.Owner.Destroy();
        village.Meadow.Step(0.1f);
        Assert.Null(World.Current.Find<Vehicle>(inactive: true));
    }
}
