using System.Numerics;
using Authoring.Effects;
using Authoring.Sounds;
using Engine;
using Engine.Particles;
using Engine.Rendering;
using Mewkin2;

namespace Authoring;

/// <summary>What goes on at a thing all the time: its spray, its sparks, its shine. Some of it can be heard.</summary>
static class Living
{
    /// <summary>Small drops where water comes up.</summary>
    public static SceneObject Spray(Transform thing, Vector3 at, float radius, uint? sound = null) => Play(thing, "spray", at, sound, new Emitter
    {
        Sprites = Effect.Paper("dot"), Colors = [Color.White, Color.Hex("#CFF3EF")], Rate = 12, Shape = EmitterShape.Dome(radius, 0), Lifetime = (0.5f, 0.8f), Speed = (0.7f, 1.2f), Gravity = 3.2f, Size = (0.06f, 0.12f),
        SizeOverLife = Over.Pop,
    });

    public static SceneObject Sparks(Transform thing, Vector3 at, uint? sound = null) => Play(thing, "sparks", at, sound, new Emitter
    {
        Sprites = Effect.Paper("dot"), Colors = [Color.Hex("#FFD66B"), Color.Hex("#FF9A4D")], Rate = 5, Shape = EmitterShape.Dome(0.14f, 0), Lifetime = (0.8f, 1.3f), Speed = (0.4f, 0.7f), Force = new(0.1f, 0.5f, 0), Breeze = new(0.25f), Size = (0.04f, 0.08f),
        SizeOverLife = Over.Shrink,
    });

    public static SceneObject Shine(Transform thing, Vector3 at, float size) => Play(thing, "shine", at, null, new Emitter
    {
        Sprites = Effect.Paper("glow"), Colors = [Color.Hex("#FFE7A0").WithAlpha(0.4f)], Rate = 0.8f, Lifetime = 2.6f, Size = size, Nearer = 0.4f, Blend = ParticleBlend.Soft, AlphaOverLife = Over.Breathe,
    });

    static SceneObject Play(Transform thing, string name, Vector3 at, uint? sound, Emitter emitter)
    {
        var place = new SceneObject(name, thing);
        place.Transform.LocalPosition = at;
        var system = place.Add<ParticleSystem>();
        (system.Emitter, system.Loop, system.StartsFull, system.Duration) = (emitter, true, true, (float)LifeSounds.Round);
        place.Add<ParticleRenderer>();
        if (sound is { } id)
        {
            var heard = place.Add<ParticleSE>();
            (heard.particle, heard.audioData, heard.isSpatial) = (system, ContentBuild.Get<AudioData>(Sounds.Effects.PathOf(id)), true);
        }
        return place;
    }
}
