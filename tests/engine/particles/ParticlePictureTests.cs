using System.Numerics;
using Engine.Particles;
using Engine.Rendering;
using Engine.Tests.UI;
using Engine.UI;
using Xunit;

namespace Engine.Tests.Particles;

/// <summary>Draws particles that fill a square, and looks at the pixels.</summary>
public sealed class ParticlePictureTests : IDisposable
{
    readonly Window window = new("test", 100, 100);
    readonly Stage stage = new(100, 100);
    readonly GameLoop loop;

    public ParticlePictureTests() => loop = new GameLoop(window);

    public void Dispose()
    {
        Effects.Base = new EffectValues();
        window.Dispose();
    }

    static ParticleRenderer Square(
        Vector3 at, float size, Color color, Transform? parent = null, ParticleBlend blend = ParticleBlend.Normal)
    {
        var system = new SceneObject("Square", parent).Add<ParticleSystem>();
        system.Transform.LocalPosition = at;
        system.Emitter = new Emitter { Bursts = [new(1)], Lifetime = 100, Size = size, Colors = [color], Blend = blend };
        system.Play();
        return system.Owner.Add<ParticleRenderer>();
    }

    string Look(int x, int y)
    {
        loop.Frame(1 / 30f);
        return Convert.ToHexString(loop.Picture().Pixels, ((99 - y) * 100 + x) * 4, 3).Replace("7F", "80");
    }

    [Fact]
    public void Stands_between_the_images_of_a_canvas()
    {
        stage.Box<Image>("Below", 0, 0, 100, 100).Color = new Color(1, 0, 0);
        var group = stage.Box<CanvasGroup>("Group", 0, 0, 100, 100);
        var squares = Square(new Vector3(50, 50, 0), 60, new Color(0, 1, 0), group.Transform);
        stage.Box<Image>("Above", 0, 0, 50, 100).Color = new Color(0, 0, 1);
        Assert.Equal("00FF00", Look(70, 50));
        Assert.Equal("0000FF", Look(30, 50));
        Assert.Equal("FF0000", Look(90, 50));

        group.Alpha = 0.5f;
        Assert.Equal("808000", Look(70, 50));
        group.Alpha = 1;
        squares.Values.Set("_MainTex", new Texture(1, 1, [0, 128, 0, 255]));
        Assert.Equal("008000", Look(70, 50));
        squares.Values.Set("_Alpha", 0f);
        Assert.Equal("FF0000", Look(70, 50));
        squares.Get<ParticleSystem>()!.Clear();
        Assert.Equal("FF0000", Look(70, 50));
    }

    [Fact]
    public void Stays_within_a_round_mask()
    {
        stage.Box<Image>("Below", 0, 0, 100, 100).Color = new Color(1, 0, 0);
        var mask = stage.Box<Mask>("Mask", 20, 20, 60, 60);
        mask.Shape = MaskShape.Circle;
        Square(Vector3.Zero, 80, new Color(0, 1, 0), mask.Transform);
        Assert.Equal("00FF00", Look(50, 50));
        Assert.Equal("FF0000", Look(25, 25));
    }

    [Fact]
    public void Light_adds_up_and_marked_particles_stay_bright()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Orthographic = true;
        camera.OrthographicSize = 1;
        camera.Clear = ClearRule.Color;
        camera.Background = new Color(0.5f, 0, 0);
        camera.Transform.Position = new Vector3(0, 0, -10);
        Square(new Vector3(-0.5f, 0, 0), 0.8f, new Color(0.5f, 0.5f, 0), blend: ParticleBlend.Add);
        var marked = Square(new Vector3(0.5f, 0, 0), 0.8f, new Color(0, 1, 0));
        Assert.Equal("FF8000", Look(25, 50));
        Assert.Equal("00FF00", Look(75, 50));

        Effects.Base = new EffectValues { Darkness = 0.5f };
        Assert.Equal("008000", Look(75, 50));
        marked.Spotlit = true;
        Assert.Equal("00FF00", Look(75, 50));
    }
}
