using System.Numerics;
using Game.Tests.Scripting;
using Mewkin2.VisualScripting.Chara;
using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalConditions;

namespace Game.Tests.Characters;

public sealed class FriendTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    [Fact]
    public void The_nearest_idle_Mewkin_hears_who_calls()
    {
        var heard = new StateParam { Name = "heard", Actions = [new Note("heard") { Ticks = int.MaxValue }] };
        var idle = new StateParam
        {
            Name = "idle",
            IsStartState = true,
            Actions = [new Note("idle") { Ticks = int.MaxValue }],
            Transitions = [new(heard, new EventConditionParam { Event = FriendEvent.Called })],
        };
        village.Resource.mewkinFreeAI = new CommonRootStateMachine { Name = "free", States = [idle, heard] };
        var caller = village.Settle(0);
        var busy = village.Settle(1);
        var friend = village.Settle(3);
        var far = village.Settle(5);
        village.Resource.randomActions = [Village.Fancy("dance", ticks: 1000)];
        busy.StartRandomAction(0, 0, null);

        var end = new StateParam { Name = "end", IsExitState = true };
        var tell = new StateParam
        {
            Name = "tell",
            Actions = [new TellFriend { Event = FriendEvent.Called }],
            Transitions = [new(end, new FinishAllActionsConditionParam())],
        };
        var find = new StateParam
        {
            Name = "find",
            IsStartState = true,
            Actions = [new FindFriend { Radius = 10 }],
            Transitions = [new(tell, new FinishAllActionsConditionParam())],
        };
        village.Resource.randomActions =
        [
            new RandomActionData { Name = "call", MainAI = new CharaActionStateMachine { Name = "call", States = [find, tell, end] } },
        ];
        caller.StartRandomAction(0, 0, null);
        village.Meadow.Step(0.5f);

        static string? StateOf(MewkinBase mewkin) => mewkin.AIRunner.StackedHandler.Last().SMEvaluator!.ActiveChild?.Param.Name;
        Assert.Equal(("idle", "heard", "idle"), (StateOf(busy), StateOf(friend), StateOf(far)));
        Assert.Same(caller, friend.Blackboard!.Get<CharaBase>(BlackboardKey.Target));
    }

    [Fact]
    public void A_visitor_keeps_a_body_apart_from_a_friend_who_stopped_between_two_points()
    {
        var (visitor, friend) = (village.Settle(0), village.Settle(3));
        friend.CachedTransform.Position += new Vector3(-0.6f, 0, 0);
        var go = new StateParam
        {
            Name = "go",
            IsStartState = true,
            Actions = [new VisitSight { Kind = VisitSight.Sight.Friend, Speed = 4f }],
        };
        Village.Lead(visitor, [go], friend);
        village.Meadow.Step(4f);
        Assert.InRange(Vector3.Distance(visitor.CachedTransform.Position, friend.CachedTransform.Position), 0.8f, 1.5f);
    }

    [Fact]
    public void Whoever_pops_up_beside_a_friend_since_no_way_leads_there_looks_at_it_too()
    {
        village.Resource.MewkinAppearExteriorSequences = [Village.Act(1f)];
        village.Meadow.Build(new Vector3(2.5f, 0, 2.5f), new Vector3(1.2f, 2f, 9f));
        var (visitor, friend) = (village.Settle(0), village.Settle(5));
        var next = new StateParam { Name = "next", Actions = [new Note("next") { Ticks = int.MaxValue }] };
        var go = new StateParam
        {
            Name = "go",
            IsStartState = true,
            Actions = [new VisitSight { Kind = VisitSight.Sight.Friend, Speed = 1f }],
            Transitions = [new(next, new FinishAllActionsConditionParam())],
        };
        Village.Lead(visitor, [go, next], friend);
        village.Meadow.Step(3f);
        var way = friend.CachedTransform.Position - visitor.CachedTransform.Position;
        Assert.InRange(way.Length(), 0.8f, 1.5f);
        Assert.InRange(Vector3.Dot(visitor.CachedTransform.Forward, Vector3.Normalize(way)), 0.95f, 1.01f);
    }

    public static TheoryData<UniversalActionParam> Walks =>
        [new VisitSight { Kind = VisitSight.Sight.Friend, Speed = 1f }, new RandomWalk { Speed = 1f, PathMin = 9, PathMax = 9 }];

    [Theory, MemberData(nameof(Walks))]
    public void Whoever_is_stopped_on_a_walk_thinks_of_something_else(UniversalActionParam walk)
    {
        var (walker, friend) = (village.Settle(0), village.Settle(5));
        var next = new StateParam { Name = "next", Actions = [new Note("next") { Ticks = int.MaxValue }] };
        var go = new StateParam
        {
            Name = "go",
            IsStartState = true,
            Actions = [walk],
            Transitions = [new(next, new FinishAllActionsConditionParam())],
        };
        var life = Village.Lead(walker, [go, next], friend).SMEvaluator!;
        village.Meadow.Step(0.5f);
        Assert.Equal("go", life.ActiveChild!.Param.Name);
        walker.MoveControl.MoveStop(false);
        village.Meadow.Step(2f);
        Assert.Equal("next", life.ActiveChild!.Param.Name);
    }
}
