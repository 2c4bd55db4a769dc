using Authoring.Effects;
using Authoring.Sounds;
using Engine.Particles;

namespace Authoring;

/// <summary>What goes on at a thing all the time: its spray, its sparks, its shine. Some of it can be heard.</summary>
static class Living
{
    /// <summary>Small drops where water comes up.</summary>
    public static SceneObject Spray(Transform thing, Vector3 at, float radius, uint? sound = null)
        => Play(thing, "spray", at, sound, new Emitter
        {
            Sprites = Effect.Paper("dot"), Colors = [Color.White, Color.Hex("#CFF3EF")], Rate = 12,
            Shape = EmitterShape.Dome(radius, 0), Lifetime = (0.5f, 0.8f), Speed = (0.7f, 1.2f), Gravity = 3.2f,
            Size = (0.06f, 0.12f),
            SizeOverLife = Over.Pop,
        });

    public static SceneObject Sparks(Transform thing, Vector3 at, uint? sound = null) => Play(thing, "sparks", at, sound, new Emitter
    {
        Sprites = Effect.Paper("dot"), Colors = [Color.Hex("#FFD66B"), Color.Hex("#FF9A4D")], Rate = 5,
        Shape = EmitterShape.Dome(0.14f, 0), Lifetime = (0.8f, 1.3f), Speed = (0.4f, 0.7f), Force = new(0.1f, 0.5f, 0),
        Breeze = new(0.25f), Size = (0.04f, 0.08f),
        SizeOverLife = Over.Shrink,
    });

    public static SceneObject Shine(Transform thing, Vector3 at, float size) => Play(thing, "shine", at, null, new Emitter
    {
        Sprites = Effect.Paper("glow"), Colors = [Color.Hex("#FFE7A0").WithAlpha(0.4f)], Rate = 0.8f, Lifetime = 2.6f,
        Size = size, Nearer = 0.4f, Blend = ParticleBlend.Soft, AlphaOverLife = Over.Breathe,
    });

    /// <summary>Light that goes round, over land and sea.</summary>
    public static SceneObject Beams(Transform thing, Vector3 at, float length) => Play(thing, "beams", at, null, new Emitter
    {
        Sprites = Effect.Paper("ray"), Facing = Facing.Ground,
        Colors = [Color.Hex("#FFF3C4").WithAlpha(0.75f), Color.Hex("#FFE38A").WithAlpha(0.7f)], Rate = 0.45f, Lifetime = 7,
        Size = length, Angle = (0, 360), Spin = 24,
        Blend = ParticleBlend.Soft, AlphaOverLife = Over.Breathe,
    });

    /// <summary>Smoke or steam, for as long as a script wants it.</summary>
    /// <param name="wind">Where it is blown.</param>
    public static PlayableLoopEffect Smoke(Transform thing, Vector3 at, Vector3 wind, float size)
    {
        var smoke = Later(thing, "smoke", at, new Emitter
        {
            Sprites = Effect.Paper("puff"), Colors = [Color.White, Color.Hex("#FFF6E0")], Rate = 12, Shape = EmitterShape.Ball(0.1f),
            Lifetime = (0.6f, 0.9f), Speed = (0.2f, 0.5f), Force = wind, Size = (size * 0.6f, size), Angle = (0, 360),
            SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        });
        var prop = smoke.Add<PlayableLoopEffect>();
        (prop.Effect, prop.isBootFromAI) = (smoke.Add<ParticleEffect>(), true);
        return prop;
    }

    /// <summary>Crumbs, chips or glitter that fly up and fall, once or on and on.</summary>
    /// <param name="count">At once; or in each second, if it goes on.</param>
    public static SceneObject Bits(Transform thing, Vector3 at, string sprite, Color[] colors, int count, float size, bool goesOn = false)
        => Later(thing, "bits", at, new Emitter
        {
            Sprites = Effect.Paper(sprite), Colors = colors, Rate = goesOn ? count : 0, Bursts = goesOn ? [] : [new(count)],
            Shape = EmitterShape.Dome(size, 0),
            Lifetime = (0.5f, 0.9f), Speed = (size * 7, size * 13), Gravity = size * 20, Size = (size * 0.6f, size),
            Angle = (0, 360), Nearer = size, SizeOverLife = Over.Pop,
        });

    /// <summary>Waits for somebody to play it.</summary>
    static SceneObject Later(Transform thing, string name, Vector3 at, Emitter emitter)
    {
        var place = new SceneObject(name, thing);
        place.Transform.LocalPosition = at;
        var system = place.Add<ParticleSystem>();
        system.Emitter = emitter;
        system.PlayOnEnable = false;
        system.Loop = emitter.Bursts.Length == 0;
        system.Duration = 0.5f;
        place.Add<ParticleRenderer>();
        return place;
    }

    static SceneObject Play(Transform thing, string name, Vector3 at, uint? sound, Emitter emitter)
    {
        var place = new SceneObject(name, thing);
        place.Transform.LocalPosition = at;
        var system = place.Add<ParticleSystem>();
        system.Emitter = emitter;
        system.Loop = true;
        system.StartsFull = true;
        system.Duration = (float)LifeSounds.Round;
        place.Add<ParticleRenderer>();
        if (sound is { } id)
        {
            var heard = place.Add<ParticleSE>();
            (heard.particle, heard.audioData, heard.isSpatial) = (system, ContentBuild.Get<AudioData>(Sounds.Effects.PathOf(id)), true);
        }
        return place;
    }
}
