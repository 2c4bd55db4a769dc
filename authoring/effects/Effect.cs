using Authoring.Screens;
using Engine.Particles;
using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Effects;

/// <summary>How one system of an effect plays.</summary>
sealed record Playing
{
    public float Seconds { get; init; } = 1;
    public float Delay { get; init; }
    public bool Loop { get; init; }

    /// <summary>A loop that looks as if it had always been there.</summary>
    public bool StartsFull { get; init; }

    /// <summary>What was sent out stays where it was born when the effect moves on.</summary>
    public bool LeavesBehind { get; init; }

    /// <summary>For systems that the game looks for; the others are called after their sprites.</summary>
    public string? Name { get; init; }

    public Vector3 At { get; init; }
    public Vector3 Turned { get; init; }

    /// <summary>Higher ones lie over lower ones.</summary>
    public int Over { get; init; }

    /// <summary>The colours of a soft line that sets each particle off from a pale ground.</summary>
    public Texture? Outline { get; init; }
}

/// <summary>
/// An effect in the making: a tree of particle systems, later ones in front. One unit is a Mewkin's height; for the
/// interface the whole is enlarged.
/// </summary>
/// <param name="name">What it is called.</param>
/// <param name="size">How many units of its surroundings one of its own is.</param>
/// <param name="holder">For an effect that belongs to a screen: where it lies there.</param>
sealed class Effect(string name, float size = 1, SceneObject? holder = null)
{
    readonly SceneObject root = holder is null ? SceneObject.Draft(name) : new SceneObject(name, holder.Transform);

    /// <summary>The sprites of the shared sheet, by their names.</summary>
    public static Sprite[] Paper(params ReadOnlySpan<string> names)
    {
        var sheet = ContentBuild.Get<SpriteSheet>(PaperShapes.Path);
        var sprites = new Sprite[names.Length];
        for (var i = 0; i < names.Length; i++)
            sprites[i] = sheet[names[i]];
        return sprites;
    }

    public Effect Add(Emitter emitter, Playing? playing = null) => Add(emitter, playing ?? new Playing(), out _);

    public Effect Add(Emitter emitter, Playing playing, out ParticleSystem system)
    {
        var place = new SceneObject(
            playing.Name ?? (emitter.Sprites is [var first, ..] ? first.Name : "particles"), root.Transform).Transform;
        (place.LocalPosition, place.LocalEuler, place.LocalScale) = (playing.At * size, playing.Turned, new Vector3(size));
        system = place.Owner.Add<ParticleSystem>();
        (system.Emitter, system.Duration, system.StartDelay, system.Loop) = (emitter, playing.Seconds, playing.Delay, playing.Loop);
        (system.StartsFull, system.LeavesBehind) = (playing.StartsFull, playing.LeavesBehind);
        place.Owner.Add<ParticleRenderer>().SortingOrder = playing.Over;
        if (playing.Outline is { } ramp)
        {
            var outline = place.Owner.Add<ParticleSDFOutline>();
            (outline.m_SDFConfig, outline.m_Distance, outline.m_RampTex) = (new(SDFOutlineBase.SDFConfig.POT._64, 1.2f), 0.2f, ramp);
        }
        return this;
    }

    /// <summary>An image among the particles. The game puts its picture in, and it moves whenever the effect plays.</summary>
    public Effect AddImage(string name, Vector2 extent, TweenDataSequence motion) => AddImage(name, extent, motion, out _);

    public Effect AddImage(string name, Vector2 extent, TweenDataSequence motion, out Image image)
    {
        image = root.Picture(name, Place.Center(0, 0, extent.X, extent.Y), null);
        (image.Enabled, image.KeepAspect) = (false, true);
        image.Owner.Add<SimpleTweenSequencePlayer>().list = [motion];
        return this;
    }

    /// <summary>Motions that the game plays at their time.</summary>
    public Effect Moving(params TweenDataSequence[] motions)
    {
        root.Moving(motions);
        return this;
    }

    /// <summary>For an effect that lies in a screen.</summary>
    public ParticleEffect InPlace() => root.Add<ParticleEffect>();

    public Template Done() => Template.From(root);
}
