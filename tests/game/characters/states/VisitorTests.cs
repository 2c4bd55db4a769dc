/*
 * Checks when a visitor leaves the meadow and what can end its way in: moving in, a tap, or a halt
 * of its movement. Invite sets one up at a point, shows it at once and adds it to the manager;
 * ComeIn builds on that, puts the visitor beside another point and starts its entering. The tests
 * advance time with village.Meadow.Step, so a state asserted without a step before it was reached
 * inside the preceding call.
 */
using Mewkin2.Net;

namespace Game.Tests.Characters;

public sealed class VisitorTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    NPCMewkin Invite(int x, int others)
    {
        var visitor = Doll.Bare.Instantiate(village.Meadow.Manager.CachedTransform).Add<NPCMewkin>();
        visitor.SetUp(village.Meadow[x, 0], others, new Chara());
        visitor.Show(isImmediate: true);
        village.Meadow.Manager.Add(visitor);
        return visitor;
    }

    NPCMewkin ComeIn()
    {
        var visitor = Invite(0, others: 1);
        visitor.CachedTransform.Position = village.Meadow[3, 0].WorldPos + new System.Numerics.Vector3(0.4f, 0, 0);
        visitor.StartEntering();
        village.Meadow.Step(0.1f);
        return visitor;
    }

    [Fact]
    public void A_visitor_leaves_only_while_more_than_enough_are_about()
    {
        // Both are in the manager before either is asked to leave: with two about, others: 2
        // refuses and others: 1 lets go. The refusal calls back at once, which makes told 1; the
        // real exit calls back only once it is over.
        var (stays, leaves, told) = (Invite(0, others: 2), Invite(2, others: 1), 0);
        stays.StartExit(() => told++);
        Assert.Equal((1, NPCMewkin.State.Idle), (told, stays.CurrentState));
        leaves.StartExit(() => told++);
        Assert.Equal((1, NPCMewkin.State.Exit), (told, leaves.CurrentState));
        // A tap on the way out must not hold it back.
        leaves.Owner.Find<TapEventReceiver>()!.OnTapUp();
        village.Meadow.Step(1f);
        Assert.Equal((2, true), (told, leaves.IsGone));
        Assert.Same(stays, Assert.Single(village.Meadow.Manager.GetAllNPCMewkin()));
    }

    [Fact]
    public void Whoever_moves_in_visits_no_longer_even_on_the_way_in()
    {
        ServerDataManager.Create(new SceneObject("data").Transform);
        var (visitor, manager) = (ComeIn(), village.Meadow.Manager);
        // The shared CharaId is what ties the new player mewkin to this visitor.
        manager.StartRoutine(manager.CreatePlayerMewkins([new UserChara { CharaId = visitor.CharaData!.CharaId }]));
        village.Meadow.Step(1f);
        Assert.Equal((true, 0, 1), (visitor.IsGone, manager.NPCMewkinCount, manager.GetAllPlayerMewkin().Length));
    }

    [Fact]
    public void A_tap_ends_the_way_in_and_is_answered()
    {
        village.Resource.TapActionData = new TapActionData { DataList = [new() { MainSequence = Village.Act(1f) }] };
        var visitor = Invite(0, others: 0);
        visitor.CachedTransform.Position = village.Meadow[3, 0].WorldPos + new System.Numerics.Vector3(0.2f, 0, 0);
        visitor.StartEntering();
        Assert.True(visitor.StopFreeAction);
        visitor.Owner.Find<TapEventReceiver>()!.OnTapUp();
        // It was set up at point 0 but stood 0.2 beside point 3 when tapped, so point 3 becomes
        // its MovePoint.
        Assert.Equal((false, village.Meadow[3, 0], true), (visitor.StopFreeAction, visitor.MovePoint, visitor.IsTapState));
        Assert.False(visitor.CancelEntering());
    }

    /// <summary>A shop calls, or somebody builds a house there.</summary>
    [Fact]
    public void One_whose_way_in_is_cut_short_lives_on_from_there()
    {
        var visitor = ComeIn();
        Assert.Equal((true, true), (visitor.StopFreeAction, visitor.MoveControl.IsMove));
        // Halts the movement from outside, without a call to the visitor, which has to notice it
        // in the next step.
        visitor.MoveControl.MoveStop(false);
        village.Meadow.Step(0.1f);
        Assert.Equal((false, NPCMewkin.State.Idle), (visitor.StopFreeAction, visitor.CurrentState));
    }
}
