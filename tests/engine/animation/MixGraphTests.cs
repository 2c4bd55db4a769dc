using Engine.Animation;
using Xunit;

namespace Engine.Tests;

public sealed class MixGraphTests
{
    readonly World world = new();
    readonly SceneObject body = new("Body");
    readonly Animator animator;
    readonly MixGraph graph = new("dance");

    static AnimationClip Held(string name, float height) => Clip.Make(name, 1f).Bone("Body").Lift((0, height)).Loop();
    static readonly AnimationClip Rise = Clip.Make("rise", 1f).On<Transform>().Set(t => t.LocalPosition.X, (0, 0f), (1, 1f))
        .Event(0.5f, "Half");

    public MixGraphTests()
    {
        animator = body.Add<Animator>();
        animator.Controller = new ControllerMaker("own").Layer("Base").State("Idle", Held("idle", 1f));
    }

    float Height => body.Transform.LocalPosition.Y;

    [Fact]
    public void Outputs_lie_by_weight_over_the_animators_own_pose_until_the_graph_stops()
    {
        var mixer = graph.AddMixer(2);
        var output = graph.AddOutput("body", animator);
        output.Source = mixer;
        graph.Play();
        world.Step(0.1f);
        Assert.Equal(1f, Height); // nothing is connected, so the animator shows through
        mixer.Connect(0, graph.AddClip(Held("low", 2f)), 0.25f);
        mixer.Connect(1, graph.AddClip(Held("high", 4f)), 0.75f);
        world.Step(0.1f);
        Assert.Equal(3.5f, Height, 0.001f);
        output.Weight = 0.5f;
        world.Step(0.1f);
        Assert.Equal(2.25f, Height, 0.001f);

        var second = new MixGraph("above");
        second.AddOutput("body", animator).Source = second.AddClip(Held("top", 10f));
        second.Play();
        world.Step(0.1f);
        Assert.Equal(10f, Height, 0.001f);
        second.Destroy();
        graph.Stop();
        world.Step(0.1f);
        Assert.Equal(1f, Height, 0.001f);
    }

    [Fact]
    public void Manual_graphs_move_when_evaluated_and_game_graphs_with_the_frames()
    {
        var clip = graph.AddClip(Rise);
        graph.AddOutput("body", animator).Source = clip;
        clip.Time = 0.5;
        graph.Evaluate();
        Assert.Equal(0.5f, body.Transform.LocalPosition.X, 0.01f);
        graph.Play();
        world.Step(0.25f);
        Assert.Equal(0.75, clip.Time, 0.001);
        graph.Clock = GraphClock.Manual;
        world.Step(0.25f);
        Assert.Equal(0.75, clip.Time, 0.001);
        graph.Evaluate(0.1f);
        Assert.Equal(0.85, clip.Time, 0.001);
        clip.Destroy();
        world.Step(0.1f);
        Assert.Equal(0f, body.Transform.LocalPosition.X); // what only that clip moved is back at rest
    }
}
