using System.Collections;
using System.Numerics;
using Engine;
using Engine.Animation;
using Mewkin2;

namespace App.Shows;

/// <summary>A Mewkin beside the graph that it lives by.</summary>
static class ThoughtsShow
{
    const string MoodKey = "Mood";

    [Show("thoughts")]
    static void Build()
    {
        BuiltContent.Mount();
        IslandShow.AddSun();
        var camera = IslandShow.AddCamera(new Vector3(0.2f, 2.6f, -7f), new Vector3(0.2f, 1.4f, 0));
        camera.FieldOfView = 30;
        var ground = Assets.Load<Template>("terrain/mdl_ter_0101").Instantiate().Transform;
        ground.Position = new Vector3(-0.1f, -1.15f, -1f);
        var mewkin = MewkinShow.Add(1, new Vector3(-0.5f, 0, 0), 170f);
        var runner = mewkin.Add<AIRunner>();
        runner.Push(Assets.Load<CommonRootStateMachine>("show/sample-day"));
        runner.StartRoutine(ActOut(runner, mewkin.Find<Animator>()!));
        GraphView.Follow(runner, camera);
    }

    /// <summary>The sample tells its mood by name; each is a state of the animator.</summary>
    static IEnumerator ActOut(AIRunner runner, Animator animator)
    {
        var shown = "";
        while (true)
        {
            if (runner.Peek()?.Blackboard.Get<string>(MoodKey) is { } mood && mood != shown)
                animator.CrossFade(shown = mood, 0.2f);
            yield return null;
        }
    }
}
