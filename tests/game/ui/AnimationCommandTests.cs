using System.Numerics;
using Mewkin2.AnimationCommandParam;

namespace Game.Tests.Ui;

public class AnimationCommandTests
{
    readonly World world = new();
    readonly AnimationCommandController controller = new SceneObject("icon").Add<AnimationCommandController>();
    readonly List<string> log = [];

    Transform Icon => controller.Transform;

    void Run(float seconds, float step = 0.05f)
    {
        for (var i = 0; i < MathF.Round(seconds / step); i++)
            world.Step(step);
    }

    [Fact]
    public void A_list_ends_with_its_longest_command()
    {
        var other = new SceneObject("other");
        controller.StartRoutine(controller.ExecuteCommandsParallel(
        [
            new CommandActive { TargetObject = other },
            new CommandMoveLinear
            {
                TargetTrans = Icon,
                TargetPositions = [default, new(10, 0, 0), new(10, 10, 0)],
                MoveTimes = [0.5f, 1f],
            },
        ], () => log.Add("end")));
        Assert.False(other.ActiveSelf);
        Run(0.25f);
        Assert.Equal(5, Icon.Position.X, 0.6f);
        Run(0.75f);
        Assert.Equal(new Vector2(10, 5), new Vector2(Icon.Position.X, Icon.Position.Y), new Near(0.6f));
        Assert.Empty(log);
        Run(0.6f);
        Assert.Equal(new Vector3(10, 10, 0), Icon.Position);
        Assert.Equal(["end"], log);
    }

    [Fact]
    public void Commands_in_a_row_wait_for_each_other()
    {
        controller.StartRoutine(controller.ExecuteCommands(
        [
            new CommandScale { TargetTrans = Icon, ToScale = new Vector3(3), Time = 0.2f },
            new CommandScaleRoundTrip { TargetTrans = Icon, ToScale = new Vector3(5), GoTime = 0.2f, WaitTime = 0.2f, BackTime = 0.2f },
        ], () => log.Add("end")));
        Run(0.3f);
        Assert.InRange(Icon.LocalScale.X, 3f, 5f);
        Run(1);
        Assert.Equal(new Vector3(3), Icon.LocalScale);
        Assert.Equal(["end"], log);
    }

    [Theory]
    [InlineData(1 / 30f)]
    [InlineData(1 / 60f)]
    public void Turning_takes_the_same_time_at_every_frame_rate(float step)
    {
        controller.StartRoutine(
            controller.ExecuteRotate(new CommandRotateAdditive { TargetTrans = Icon, Rotate = new Vector3(0, 0, 2), Time = 1 }));
        Run(1.1f, step);
        Assert.Equal(60, Icon.LocalEuler.Z, 2.5f);
    }

    [Fact]
    public void A_curve_through_points_keeps_the_depth()
    {
        Icon.Position = new Vector3(0, 0, 7);
        controller.StartRoutine(controller.ExecuteMoveHermite2d(new CommandMoveHermite2d
        {
            TargetTrans = Icon,
            TargetPositions = [default, new(10, 0), new(10, 10)],
            MoveTimes = [0, 0.5f, 1],
            Tangents = [default, default, default],
            animationCurves = [null, Curve.Flat(1)],
        }));
        Run(0.25f);
        Assert.Equal(5, Icon.Position.X, 1f);
        Run(0.35f);
        Assert.Equal(new Vector3(10, 10, 7), Icon.Position);
    }

    sealed class Near(float by) : IEqualityComparer<Vector2>
    {
        public bool Equals(Vector2 a, Vector2 b) => Vector2.Distance(a, b) <= by;
        public int GetHashCode(Vector2 v) => 0;
    }
}
