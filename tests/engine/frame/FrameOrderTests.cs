/*
 * Puts one witness into each stage of a frame, runs a single step and compares the log with the
 * expected order. Components, a routine, tasks, tweens, an animation step and a pointer event all
 * write to the same static list, so their order there is the order in which the stages ran.
 */
using System.Collections;
using System.Numerics;
using Engine.Animation;
using Engine.Input;
using Engine.Tests.UI;
using Engine.UI;
using Xunit;

namespace Engine.Tests;

/// <summary>The stages of a frame, on whose order everything leans.</summary>
public sealed class FrameOrderTests
{
    static readonly List<string> Log = [];

    sealed class Witness : TouchArea, IPointerDown
    {
        public void OnPointerDown(PointerEvent e) => Log.Add("input");
        protected override void OnStart() => Log.Add("start");
        protected override void OnFixedUpdate() => Log.Add("fixed step");
        protected override void OnUpdate() => Log.Add("update");
        protected override void OnLateUpdate() => Log.Add("late update");

        protected override void OnDestroy()
        {
            base.OnDestroy();
            Log.Add("destruction");
        }
    }

    sealed class Dancer : IAnimationStep
    {
        public void Step() => Log.Add("animation");
    }

    [Fact]
    public void A_frame_goes_through_its_stages_in_order()
    {
        Log.Clear();
        var stage = new Stage();
        var early = stage.Box<Witness>("Early", 0, 0, 100, 100);
        // Gets the start of Early over with, so that the single "start" expected later comes from
        // Newcomer.
        stage.Step();
        early.StartRoutine(Routine());
        _ = Tell(Wait.NextFrame, "task");
        _ = Tell(Wait.EndOfFrame, "end of the frame");
        Tweens.FromTo(0f, 1f, 0f, _ => Log.Add("tween"));
        Tweens.FromTo(0f, 1f, 0f, _ => Log.Add("late tween")).Pass(TweenPass.Late);
        stage.World.Animations.Add(new Dancer(), AnimationRank.Players);
        InputFeed.PointerDown(1, new Vector2(50));
        // Destroyed before its first frame, so it adds only "destruction" and no start or update
        // of its own.
        new SceneObject("Late").Add<Witness>().Destroy();
        new SceneObject("New").Add<Newcomer>();
        // Wipes what the preparations wrote, leaving only the measured frame.
        Log.Clear();

        stage.Step();
        Assert.Equal(
            [
                "input", "task", "start", "fixed step", "update", "routine", "tween", "animation", "late update", "late tween",
                "end of the frame", "destruction",
            ], Log);
    }

    sealed class Newcomer : Component
    {
        protected override void OnStart() => Log.Add("start");
    }

    /// <summary>
    /// Starting the routine runs it up to this wait, so its entry falls into the next step.
    /// </summary>
    static IEnumerator Routine()
    {
        yield return null;
        Log.Add("routine");
    }

    static async Task Tell(Func<CancellationToken, ValueTask> wait, string what)
    {
        await wait(default);
        Log.Add(what);
    }
}
