using System.Numerics;
using Engine.Animation;

namespace Game.Tests.Characters;

public class CharaTests
{
    readonly Meadow meadow = new(6, 6);

    static HoldObject Prop(string name, Action<SceneObject>? make = null)
    {
        var place = new SceneObject(name);
        make?.Invoke(place);
        var prop = place.Add<HoldObject>();
        prop.Init(false);
        return prop;
    }

    [Fact]
    public void A_hand_holds_one_thing_and_a_thing_has_one_holder()
    {
        var (doll, other) = (meadow.Put(meadow[0, 0]), meadow.Put(meadow[2, 0]));
        var (broom, basket) = (Prop("broom"), Prop("basket"));
        doll.HoldObject(broom, CharaBase.JointType.RightGrip);
        doll.HoldObject(basket, CharaBase.JointType.RightGrip);
        Assert.Null(broom.Holder);
        Assert.Equal(basket, doll.FindHoldingObject(CharaBase.JointType.RightGrip));

        other.HoldObject(basket, CharaBase.JointType.MoveJoint);
        Assert.Null(doll.FindHoldingObject(CharaBase.JointType.RightGrip));
        Assert.Equal(other, basket.Holder);

        other.RestoreAllHoldingObject(byPause: false);
        Assert.Null(basket.Holder);
        Assert.Null(basket.Transform.Parent);
    }

    [Fact]
    public void What_a_hidden_Mewkin_puts_back_is_seen_again()
    {
        var (doll, cup) = (meadow.Put(meadow[0, 0]), Prop("cup", static cup => Doll.AddPart(cup.Transform, "china", "mat_china")));
        doll.HoldObject(cup, CharaBase.JointType.RightGrip);
        doll.Hide(isImmediate: true);
        var china = cup.Owner.Find<Engine.Rendering.SkinnedMeshRenderer>()!.SharedMaterial!;
        Assert.Equal(0f, china.Color.A);
        doll.RestoreAllHoldingObject(byPause: false);
        Assert.Equal(1f, china.Color.A);
    }

    [Fact]
    public void Coming_back_while_fading_out_tells_whoever_waited_for_that()
    {
        var doll = meadow.Put(meadow[0, 0]);
        doll.Show(isImmediate: true);
        var gone = 0;
        doll.Hide(onComplete: () => gone++);
        meadow.Step(0.1f);
        Assert.Equal((0, false), (gone, doll.CachedColliderEnabled));
        doll.Show();
        meadow.Step(0.5f);
        Assert.Equal((1, true, true), (gone, doll.CachedColliderEnabled, doll.Model.IsEnabled));
    }

    /// <summary>The clip carries the body two units forward; then the character stands there.</summary>
    [Fact]
    public void Where_an_animation_ends_the_character_stands()
    {
        var doll = meadow.Put(meadow[0, 0]);
        doll.CachedTransform.LocalEuler = new Vector3(0, 90, 0);
        var hop = Clip.Make("hop", 0.5f);
        hop.Bone(CharaModelControl.MoveJointName).Move((0, 0, 0, 0), (0.4f, 0, 0, 2), (0.5f, 0, 0, 2));
        var animator = doll.ModelTransform.Owner.Add<Animator>();
        animator.Controller = new ControllerMaker("doll").Layer(CharaBase.BaseLayerName)
            .State("Idle", Clip.Make("anm_chr_cmn_0001_0", 1f).Loop()).State("Hop", hop).After().Go("Idle");
        // The one that was put there makes room for its heir.
        doll.SetMovePoint(null, true);
        doll = doll.Owner.Add<Doll>();
        doll.SetUp(meadow[0, 0]);
        meadow.Manager.Add(doll);
        doll.PlayAnimation("Hop", 0f, applyMoveValue: true);
        meadow.Step(1f);
        Assert.True(Vector3.Distance(new Vector3(2, 0, 0), doll.CachedTransform.Position) < 0.01f, $"{doll.CachedTransform.Position}");
    }

    [Fact]
    public void The_highest_aim_is_served_and_the_next_one_follows()
    {
        var doll = meadow.Put(meadow[3, 3]);
        var (flower, bird) = (new SceneObject("flower").Transform, new SceneObject("bird").Transform);
        (flower.Position, bird.Position) = (new Vector3(6, 0.6f, 6), new Vector3(0, 0.6f, 6));
        var model = doll.Model;
        model.AimStart(flower, 0.2f);
        model.AimStart(bird, 0.2f, order: 10);
        meadow.Step(2f);
        Assert.True(model.HeadJoint.Forward.X < -0.3f);
        model.AimEnd(0.2f, order: 10);
        meadow.Step(2f);
        Assert.True(model.HeadJoint.Forward.X > 0.3f);

        // An aim that begins while the last one fades out must not be switched off by it.
        model.AimEnd(0.5f);
        meadow.Step(0.1f);
        model.AimStart(bird, 0.1f);
        meadow.Step(2f);
        Assert.True(model.IsAiming);
        Assert.True(model.HeadJoint.Forward.X < -0.3f);

        bird.Position = new Vector3(3, 0.6f, -9);
        Assert.True(model.IsAimOverLimitRotation);
    }
}
