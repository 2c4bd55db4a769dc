using Engine.Animation;
using Engine.Rendering;
using Engine.UI;
using Xunit;

namespace Engine.Tests;

public sealed class ClipPlayerTests
{
    readonly World world = new();
    readonly SceneObject house = new("House");

    static readonly AnimationClip Bounce = Clip.Make("Bound", 0.5f).Bone("House").Lift((0, 0), (0.25f, 1), (0.5f, 0));
    static readonly AnimationClip Grow = Clip.Make("Max", 0.2f).Bone("House").Lift((0, 0), (0.2f, 2));

    void Run(int steps)
    {
        for (var i = 0; i < steps; i++)
            world.Step(0.05f);
    }

    [Fact]
    public void A_movement_may_keep_to_a_pose()
    {
        AnimationClip held = Clip.Make("held", 1).Bone("House").Lift((0, 3));
        AnimationClip turn = Clip.Make("turn", 0.5f).Bone("House").Lift((0, 0), (0.5f, 1)).Yaw((0, 0), (0.5f, 90));
        var player = house.Add<ClipPlayer>();
        player.Add(turn.Keeping(held));
        player.Play();
        Run(12);
        Assert.Equal((3f, 90f), (house.Transform.LocalPosition.Y, MathF.Round(house.Transform.LocalEuler.Y, 2)));
    }

    [Fact]
    public void Joins_and_leaves_a_live_object()
    {
        house.Transform.LocalPosition = new(0, 5, 0);
        var player = house.Add<ClipPlayer>();
        player.Add(Bounce);
        player.Add(Grow);
        Assert.False(player.Play("Nothing"));
        Assert.True(player.Play());
        Run(5);
        Assert.Equal(6f, house.Transform.LocalPosition.Y, 0.01f);
        Assert.True(player.IsPlaying);
        Run(5);
        Assert.False(player.IsPlaying);
        player.Play("Max");
        Run(6);
        Assert.Equal(7f, house.Transform.LocalPosition.Y, 0.01f); // the end of a clip stays
        player.Play("Max");
        Run(6);
        Assert.Equal(7f, house.Transform.LocalPosition.Y, 0.01f); // and playing it again doesn't add up
        house.Transform.LocalPosition = default;
        player.Play("Max");
        Run(6);
        Assert.Equal(2f, house.Transform.LocalPosition.Y, 0.01f);
        player.Play();
        player.Destroy();
        Run(2);
        Assert.Null(house.Get<ClipPlayer>());
    }

    [Fact]
    public void Fades_from_clip_to_clip()
    {
        var player = house.Add<ClipPlayer>();
        player.Play(Clip.Make("low", 1f).Bone("House").Lift((0, 1)).Loop());
        Run(1);
        player.CrossFade(Clip.Make("high", 1f).Bone("House").Lift((0, 3)).Loop(), 0.2f);
        Run(2);
        Assert.Equal(2f, house.Transform.LocalPosition.Y, 0.01f);
        Run(2);
        Assert.Equal(3f, house.Transform.LocalPosition.Y, 0.01f);
    }

    [Fact]
    public void Sprites_change_like_a_film()
    {
        var (one, two) = (new Sprite(Texture.White), new Sprite(Texture.White));
        var image = SceneObject.Rect("Bird").Add<Image>();
        var animator = image.Owner.Add<Animator>();
        animator.Controller = new ControllerMaker("bird")
            .Layer("Base")
            .State("Sit")
            .State("Fly", Clip.Make("fly", 0.2f).On<Image>().Swap(i => i.Sprite, (0, one), (0.1f, two)).Loop());
        animator.Play("Fly");
        var seen = new List<Sprite?>();
        for (var i = 0; i < 5; i++)
        {
            world.Step(0.05f);
            seen.Add(image.Sprite);
        }
        Assert.Equal([one, two, two, one, one], seen);
        animator.Play("Sit");
        world.Step(0.05f);
        Assert.Null(image.Sprite);
    }
}
