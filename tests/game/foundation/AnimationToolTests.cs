using Engine.Animation;
using Mewkin2.Timeline;

namespace Game.Tests.Foundation;

public sealed class AnimationToolTests
{
    readonly World world = new();

    [Fact]
    public void PlayAsync_ends_with_the_timeline_and_a_token_ends_only_the_wait()
    {
        var director = new SceneObject("Stage").Add<TimelineDirector>();
        director.Timeline = new("short", new ScaleTrack { Clips = [new ScaleClip { Length = 0.3f }] });
        var played = director.PlayAsync(TestContext.Current.CancellationToken);
        world.Step(0.2f);
        Assert.False(played.IsCompleted);
        world.Step(0.2f);
        Assert.False(director.IsPlaying);
        world.Step(0.2f);
        Assert.True(played.IsCompletedSuccessfully);

        using var closing = new CancellationTokenSource();
        played = director.PlayAsync(closing.Token);
        closing.Cancel();
        world.Step(0.1f);
        Assert.True(played.IsCanceled);
        Assert.True(director.IsPlaying);
    }

    [Fact]
    public void Default_parameters_leave_triggers_alone()
    {
        var animator = new SceneObject("Cat").Add<Animator>();
        animator.Controller = new ControllerMaker("cat").Bool("IsMove").Float("Pace", 0.5f).Trigger("Hop").Layer("Base Layer")
            .State("Idle");
        animator.SetBool("IsMove", true);
        animator.SetFloat("Pace", 3f);
        animator.SetTrigger("Hop");
        Utility.SetDefaultAnimatorParameters(animator);
        Assert.Equal((false, 0.5f, true), (animator.GetBool("IsMove"), animator.GetFloat("Pace"), animator.GetBool("Hop")));
    }
}
