/*
 * Plays the cat's animations in a small world and checks which state or face they lead to. The
 * constructor sets up a skeleton, a face joint and an animator; the tests then set parameters and
 * step the world, since states change only as time passes. The last test needs no animator and
 * checks a clip against the skeleton.
 */
using Authoring.Models;
using Authoring.Motions;
using Engine;
using Engine.Animation;
using Xunit;

namespace Authoring.Tests.Motions;

public sealed class MewkinMotionTests
{
    readonly World world = new();
    readonly SceneObject cat = new("cat");
    readonly Animator animator;
    readonly Transform face;

    public MewkinMotionTests()
    {
        Mewkin.Skeleton.Build(cat.Transform);
        face = new SceneObject("c_facial", cat.Transform).Transform;
        animator = cat.Add<Animator>();
        animator.Controller = MewkinMotions.MakeController();
    }

    /// <summary>
    /// Steps at 30 frames a second: 0.3 seconds are 9 steps, and a started step counts as a whole
    /// one.
    /// </summary>
    void Run(float seconds)
    {
        for (var i = 0; i < seconds * 30; i++)
            world.Step(1 / 30f);
    }

    void Expect(string state) => Assert.True(animator.State().IsName(state), $"{state} should play");

    [Fact]
    public void It_walks_jumps_and_comes_back_to_idle()
    {
        animator.SetBool("IsMove", true);
        Run(0.3f);
        Expect("Move");
        animator.SetBool("IsMove", false);
        Run(0.3f);
        Expect("Idle");
        // JumpDown is the name of a state and of a switch. The state is entered directly; the
        // switch then leads to the fall when on and to the landing when off. From there the cat
        // returns to idle by itself.
        animator.Play("JumpDown");
        Run(0.2f);
        animator.SetBool("JumpDown", true);
        Run(0.3f);
        Expect("Fall");
        animator.SetBool("JumpDown", false);
        Run(0.2f);
        Expect("Land");
        Run(0.5f);
        Expect("Idle");
    }

    [Fact]
    public void Eyes_blink_when_idle_but_stay_closed_in_sleep()
    {
        // Counts the different places of the face along X during 100 steps, about 3.3 seconds.
        // Idle must show three of them within that time, sleep only one.
        int Looks()
        {
            var looks = new HashSet<float>();
            for (var i = 0; i < 100; i++)
            {
                world.Step(1 / 30f);
                looks.Add(face.LocalPosition.X);
            }
            return looks.Count;
        }
        Assert.Equal(3, Looks());
        animator.Play("SleepLoop");
        Assert.Equal(1, Looks());
    }

    [Fact]
    public void A_clip_for_a_joint_that_is_not_there_is_refused_by_name()
    {
        var error = Assert.Throws<InvalidOperationException>(
            () => MewkinMotions.Fitting(Clip.Make("soar", 1f).Bone("j_wing").Lift((0, 1))));
        Assert.Contains("soar moves 'j_wing'", error.Message);
    }
}
