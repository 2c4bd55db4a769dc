using System.Numerics;
using Engine.Animation;
using Engine.Rendering;
using Engine.UI;
using Xunit;

namespace Engine.Tests;

public sealed class AnimatorTests
{
    readonly World world = new();
    readonly SceneObject body = new("Body");
    readonly SceneObject arm;

    public AnimatorTests() => arm = new SceneObject("arm", new SceneObject("chest", body.Transform).Transform);

    static readonly AnimationClip Rest = Clip.Make("rest", 1f).Loop();
    static readonly AnimationClip Walk = Clip.Make("walk", 1f).Bone("arm").Lift((0, 0), (1, 1)).Loop();
    static readonly AnimationClip Jump = Clip.Make("jump", 2f).Bone("Body").Move((0, 0, 0, 0), (2, 0, 0, 4)).Event(0f, "Leap")
        .Event(2f, "Land", "soft");

    static ControllerMaker Moves() => new ControllerMaker("moves").Bool("IsMove").Float("Pace", 1f).Trigger("Hop").Int("Mood", 3)
        .Layer("Base Layer")
        .State("Idle", Rest).When("IsMove").Go("Walk", 0.4f)
        .State("Walk", Walk).SpeedBy("Pace").Unless("IsMove").Go("Idle")
        .State("Jump", Jump).After().Go("Idle")
        .FromAny().When("Hop").Go("Jump");

    Animator Animate(AnimationController controller)
    {
        var animator = body.Add<Animator>();
        animator.Controller = controller;
        return animator;
    }

    public sealed class Ears : Component
    {
        public readonly List<string> Heard = [];
        void Leap() => Heard.Add("leap");
        void Land(string how) => Heard.Add($"land {how}");
    }

    [Fact]
    public void Conditions_fade_from_state_to_state_and_triggers_are_spent()
    {
        var animator = Animate(Moves());
        animator.SetBool("IsMove", true);
        world.Step(0.1f);
        Assert.True(animator.IsFading());
        Assert.True(animator.State().IsName("Idle") && animator.NextState().IsName("Base Layer.Walk"));
        world.Step(0.2f);
        Assert.Equal(Walked(0.2f) / 2f, arm.Transform.LocalPosition.Y, 0.01f);
        world.Step(0.3f);
        Assert.True(animator.State().IsName("Walk"));
        animator.SetTrigger("Hop");
        world.Step(0.1f);
        Assert.True(animator.State().IsName("Jump"));
        Assert.False(animator.GetBool("Hop"));
        Assert.Equal(0f, arm.Transform.LocalPosition.Y); // no clip holds the arm now, so it rests
        for (var i = 0; i < 21; i++)
            world.Step(0.1f);
        Assert.True(animator.State().IsName("Idle") || animator.IsFading());
    }

    static float Walked(float time) => time * time * (3f - 2f * time);

    [Fact]
    public void Whoever_changes_controllers_all_day_is_moved_as_it_is_by_then()
    {
        AnimationController walks = new ControllerMaker("walks").Layer("Base Layer").State("Walk", Walk),
            leaps = new ControllerMaker("leaps").Layer("Base Layer").State("Jump", Jump);
        var (animator, limb) = (Animate(walks), arm);
        for (var round = 1; round < 4; round++)
        {
            world.Step(0.3f);
            Assert.Equal(Walked(0.3f), limb.Transform.LocalPosition.Y, 0.01f);
            Assert.Equal(0f, body.Transform.LocalPosition.Z);
            animator.Controller = leaps;
            Assert.Equal(0f, limb.Transform.LocalPosition.Y);
            // Another coat comes with another arm.
            var chest = limb.Transform.Parent!;
            limb.DestroyNow();
            limb = new SceneObject("arm", chest);
            world.Step(0.3f);
            Assert.Equal(0f, limb.Transform.LocalPosition.Y);
            Assert.Equal(4f * Walked(0.15f), body.Transform.LocalPosition.Z, 0.01f);
            animator.Controller = walks;
        }
    }

    [Fact]
    public void A_controller_leaves_nothing_to_the_next_and_a_change_makes_no_garbage()
    {
        AnimationController walks = new ControllerMaker("walks").Float("Pace", 1).Layer("Base Layer").State("Walk", Walk)
            .Layer("Arms").State("Wave", Walk);
        AnimationController leaps = new ControllerMaker("leaps").Float("Height", 2).Layer("Base Layer").State("Hop", Walk);
        var animator = Animate(walks);
        var garbage = 0L;
        for (var round = 0; round < 3; round++)
        {
            garbage = GC.GetAllocatedBytesForCurrentThread();
            animator.SetFloat("Pace", 5);
            animator.Controller = leaps;
            animator.Evaluate(0.1f);
            var (layers, arms, height) = (animator.LayerCount, animator.FindLayer("Arms"), animator.GetFloat("Height"));
            animator.Controller = walks;
            animator.Evaluate(0.1f);
            garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
            Assert.Equal((1, -1, 2f), (layers, arms, height));
            Assert.Equal((2, 1, 1f), (animator.LayerCount, animator.FindLayer("Arms"), animator.GetFloat("Pace")));
        }
        Assert.Equal(0, garbage);
    }

    [Fact]
    public void A_zero_step_shows_the_played_state_and_its_pose_together()
    {
        var animator = Animate(Moves());
        animator.Play(Animator.Hash("Jump"), 0, 0.5f);
        animator.Evaluate(0f);
        Assert.Equal(0.5f, animator.State().NormalizedTime);
        Assert.Equal(2f, animator.State().Length);
        Assert.Equal(2f, body.Transform.LocalPosition.Z, 0.01f);
        animator.Play("Nowhere");
        Assert.True(animator.State().IsName("Jump"));
    }

    [Fact]
    public void A_clip_is_exchanged_for_one_animator_and_shows_when_its_state_is_played_again()
    {
        var moves = Moves().Done();
        var own = new ControllerOverride(moves);
        var animator = Animate(own);
        animator.SetBool("IsMove", true);
        animator.Play("Walk", 0, 0.25f);
        own["walk"] = Clip.Make("strut", 1f).Bone("chest").Lift((0, 2), (1, 2)).Loop();
        world.Step(0.25f);
        Assert.Equal(Walked(0.5f), arm.Transform.LocalPosition.Y, 0.01f);
        animator.Play("Walk", 0, animator.State().NormalizedTime);
        animator.Evaluate(0f);
        Assert.Equal(0.5f, animator.State().NormalizedTime, 0.001f);
        Assert.Equal((2f, 0f), (arm.Transform.Parent!.LocalPosition.Y, arm.Transform.LocalPosition.Y));
        Assert.Same(Walk, own.Original("walk"));
        Assert.Same(Walk, new ControllerOverride(moves)["Walk"]);
        animator.Controller = null;
        Assert.Equal(0f, arm.Transform.Parent.LocalPosition.Y);
    }

    [Fact]
    public void Events_call_methods_once_each_also_at_both_ends()
    {
        var ears = body.Add<Ears>();
        var animator = Animate(Moves());
        animator.Play("Jump");
        animator.Evaluate(0f);
        animator.Evaluate(0f);
        Assert.Equal(["leap"], ears.Heard);
        for (var i = 0; i < 30; i++)
            world.Step(0.1f);
        Assert.Equal(["leap", "land soft"], ears.Heard);
    }

    [Fact]
    public void On_a_resting_layer_it_keeps_time_and_events_and_moves_smoothly_once_a_camera_shows_it()
    {
        var ears = body.Add<Ears>();
        (body.Layer, Animator.RestingLayers) = (3, 1 << 3);
        var camera = new SceneObject("camera").Add<Camera>();
        camera.LayerMask = 1;
        Animate(Moves()).Play("Jump");
        Assert.InRange(PlacesIn(frames: 16), 2, 3);
        Assert.Equal(["leap"], ears.Heard);
        camera.LayerMask = -1;
        Assert.Equal(4, PlacesIn(frames: 4));
        Assert.Equal(2f, body.Transform.LocalPosition.Z, 0.01f);

        int PlacesIn(int frames) => Enumerable.Range(0, frames).Select(_ =>
        {
            world.Step(0.05f);
            return body.Transform.LocalPosition;
        }).Distinct().Count();
    }

    [Fact]
    public void An_unseen_one_is_at_the_present_moment_whenever_somebody_asks_or_changes_something()
    {
        (body.Layer, Animator.RestingLayers) = (3, 1 << 3);
        var animator = Animate(Moves());
        animator.Play("Walk");
        animator.SetBool("IsMove", true);
        for (var frame = 1; frame <= 13; frame++)
        {
            world.Step(0.05f);
            if (frame % 5 == 0)
                Assert.Equal(frame * 0.05f, animator.State().NormalizedTime, 0.001f);
        }
        animator.Play("Idle");
        world.Step(0.05f);
        Assert.Equal(0.05f, animator.State().NormalizedTime, 0.001f);
    }

    [Fact]
    public void Upper_layers_cover_their_parts_by_weight_or_add_to_them()
    {
        AnimationClip raise = Clip.Make("raise", 1f).Bone("chest").Lift((0, 1)).Bone("arm").Lift((0, 1)).Roll((0, 90));
        var animator = Animate(new ControllerMaker("layers")
            .Layer("Base").State("Walk", Clip.Make("low", 1f).Bone("arm").Lift((0, 0.5f)).Roll((0, 30)))
            .Layer("Arms", 0.5f, LayerBlend.Cover, "arm").State("Raise", raise)
            .Layer("More", 1f, LayerBlend.Add).State("Add", Clip.Make("more", 1f).Bone("arm").Lift((0, 0.25f)).Roll((0, 10))));
        world.Step(0.1f);
        Assert.Equal(0f, arm.Transform.Parent!.LocalPosition.Y);
        Assert.Equal(1f, arm.Transform.LocalPosition.Y, 0.001f);
        Assert.Equal(70f, arm.Transform.LocalEuler.Z, 0.5f);
        animator.SetLayerWeight(animator.FindLayer("Arms"), 0f);
        world.Step(0.1f);
        Assert.Equal(0.75f, arm.Transform.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void States_blend_their_clips_by_a_parameter()
    {
        var animator = Animate(new ControllerMaker("blend").Float("Speed", 0.5f).Layer("Base")
            .Blend(
                "Go", "Speed", (0f, Clip.Make("slow", 2f).Bone("arm").Lift((0, 0))),
                (1f, Clip.Make("fast", 1f).Bone("arm").Lift((0, 1)))));
        world.Step(0.3f);
        Assert.Equal(0.5f, arm.Transform.LocalPosition.Y, 0.001f);
        Assert.Equal(1.5f, animator.State().Length);
        Assert.Equal(0.2f, animator.State().NormalizedTime, 0.001f);
        animator.SetFloat("Speed", 9f);
        world.Step(0.1f);
        Assert.Equal(1f, arm.Transform.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void Steps_never_blend_and_a_filling_layer_moves_only_what_is_free()
    {
        AnimationClip Face(string name, float cell)
            => Clip.Make(name, 1f).On<Transform>("arm").Step(t => t.LocalPosition, (0, new Vector3(cell, 0, 0))).Loop();
        var animator = Animate(new ControllerMaker("faces")
            .Layer("Base").State("Free").State("Smile", Face("smile", 2f)).State("Cry", Face("cry", 9f))
            .Layer("Blink", 1f, LayerBlend.Fill).State("Blink", Face("blink", 5f)));
        var seen = new List<float>();
        void Go(string state)
        {
            animator.CrossFade(state, 0.4f);
            for (var i = 0; i < 5; i++)
            {
                world.Step(0.1f);
                seen.Add(arm.Transform.LocalPosition.X);
            }
        }
        Go("Smile");
        Go("Cry");
        Assert.Equal([5, 2, 2, 2, 2, 2, 9, 9, 9, 9], seen);
    }

    public sealed class Lamp : Component, IAnimationListener
    {
        public Color Glow = Color.White;
        public Vector2 Size { get; set; } = new(3, 4);
        public int Told;
        [Saved] bool lit = true;
        public bool IsLit => lit;
        public void OnDidApplyAnimationProperties() => Told++;
    }

    [Fact]
    public void Clips_move_any_property_of_any_component_and_tell_it_only_of_changes()
    {
        var panel = SceneObject.Rect("Panel");
        var lamp = SceneObject.Rect("Lamp", panel.Transform).Add<Lamp>();
        AnimationClip show = Clip.Make("show", 1f)
            .On<Lamp>("Lamp").Set(l => l.Glow, (0, Color.Black), (1, Color.White)).Set(l => l.Size.Y, (0, 8f))
            .On<RectTransform>("").Set(r => r.AnchoredPosition, (0, new Vector2(0, 100)), (1, Vector2.Zero))
            .Done();
        panel.Add<ClipPlayer>().Play(show);
        world.Step(0.25f);
        world.Step(0.25f);
        Assert.Equal(0.5f, lamp.Glow.R, 0.01f);
        Assert.Equal(new Vector2(3, 8), lamp.Size);
        Assert.Equal(50f, panel.RectTransform.AnchoredPosition.Y, 0.1f);
        for (var i = 0; i < 3; i++)
            world.Step(0.25f);
        var told = lamp.Told;
        world.Step(1f);
        Assert.Equal(told, lamp.Told);
        Assert.Throws<ArgumentException>(() => Clip.Make("bad", 1f).On<Lamp>().Set(l => l.IsLit, (0, true)));
    }

    [Fact]
    public void Switched_off_it_pauses_and_deactivated_it_begins_anew()
    {
        var animator = Animate(Moves());
        animator.Play("Walk");
        animator.SetBool("IsMove", true);
        world.Step(0.25f);
        animator.Enabled = false;
        world.Step(0.2f);
        animator.Enabled = true;
        Assert.Equal(0.25f, animator.State().NormalizedTime, 0.001f);
        body.SetActive(false);
        animator.SetFloat("Pace", 2f);
        body.SetActive(true);
        Assert.True(animator.State().IsName("Idle"));
        Assert.Equal((false, 2f), (animator.GetBool("IsMove"), animator.GetFloat("Pace")));
    }

    [Fact]
    public void Controllers_with_names_that_lead_nowhere_are_refused()
    {
        Assert.Contains("'Fly'", Assert.Throws<InvalidOperationException>(
            () => new ControllerMaker("x").Layer("L").State("A").After().Go("Fly").Done()).Message);
        Assert.Contains("'Wind'", Assert.Throws<InvalidOperationException>(
            () => new ControllerMaker("x").Layer("L").State("A").When("Wind").Go("A").Done()).Message);
    }

    [Fact]
    public void A_package_keeps_clips_and_controllers()
    {
        var builder = new PackageBuilder("moves");
        builder.Add("moves", Moves().Done());
        using var file = new MemoryStream();
        builder.Save(file);
        using var package = Package.Open(file.ToArray(), "moves.pack");
        var animator = Animate(package.Load<AnimationController>("moves")!);
        animator.SetTrigger("Hop");
        animator.Evaluate(0f);
        animator.Evaluate(1f);
        Assert.Equal(2f, body.Transform.LocalPosition.Z, 0.01f);
        Assert.Equal(3, animator.GetInt("Mood"));
    }

    [Fact]
    public void Forty_bodies_of_25_bones_and_3_layers_take_under_a_millisecond_and_allocate_nothing()
    {
        var bones = Enumerable.Range(0, 25).Select(i => $"bone{i}").ToArray();
        AnimationClip Wave(string name)
        {
            var clip = Clip.Make(name, 1f).Loop();
            foreach (var bone in bones)
                clip.Bone(bone).Swing(20, 10, 5, 2).Pitch((0, 0), (0.3f, 10), (1, 0));
            return clip;
        }
        AnimationController controller = new ControllerMaker("crowd")
            .Layer("A").State("A", Wave("a")).Layer("B", 0.5f).State("B", Wave("b")).Layer("C", 0.3f, LayerBlend.Add).State("C", Wave("c"));
        for (var i = 0; i < 40; i++)
        {
            var at = new SceneObject("Cat");
            at.Add<Animator>().Controller = controller;
            foreach (var bone in bones)
                at = new SceneObject(bone, at.Transform);
        }
        Timing.AssertWithin(1, () => world.Step(1 / 30f));
        Assert.Equal(0, Timing.BytesOf(100, () => world.Step(1 / 30f)));
    }
}
