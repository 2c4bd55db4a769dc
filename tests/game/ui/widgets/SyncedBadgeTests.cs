using UI.TweenAnimation;
using static Mewkin2.TweenSequenceSyncController;

namespace Game.Tests.Ui.Widgets;

public sealed class SyncedBadgeTests : IDisposable
{
    const float Round = 1f, Frame = 0.1f;

    readonly World world = new();
    readonly TweenSequenceSyncController sync = new();

    public SyncedBadgeTests() => world.TakeThread();

    public void Dispose() => SynchronizationContext.SetSynchronizationContext(null);

    SimpleTweenSequencePlayer Badge()
    {
        var player = new SceneObject("Badge").Add<SimpleTweenSequencePlayer>();
        player.list = [new TweenDataSequence { Tweens = [new TweenDataScale { Curve = Curve.Linear(0, 1, Round, 2) }], IsLoop = true }];
        player.Init();
        sync.AddTweenSequencePlayer(SyncGroup.Badge, player);
        return player;
    }

    void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            world.Step(Frame);
    }

    static float SizeOf(SimpleTweenSequencePlayer badge) => badge.Transform.LocalScale.X;

    [Fact]
    public void Those_who_come_together_begin_together_and_latecomers_wait_for_the_next_round()
    {
        var (first, second) = (Badge(), Badge());
        Step(5);
        Assert.True(SizeOf(first) > 1.2f);
        Assert.Equal(SizeOf(first), SizeOf(second));

        var late = Badge();
        Step(2);
        Assert.Equal(1f, SizeOf(late));

        Step(10);
        Assert.True(SizeOf(late) > 1f);
        Assert.Equal(SizeOf(first), SizeOf(late));
    }

    [Fact]
    public void When_the_only_one_that_plays_goes_those_who_waited_for_it_begin()
    {
        var first = Badge();
        Step(3);
        var late = Badge();
        Step(1);
        sync.RemoveTweenSequencePlayer(SyncGroup.Badge, first);
        Step(5);
        Assert.True(SizeOf(late) > 1.1f);
    }
}
