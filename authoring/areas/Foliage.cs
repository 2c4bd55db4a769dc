using System.Numerics;
using Authoring.Effects;
using Engine;
using Engine.Particles;
using Mewkin2;

namespace Authoring.Areas;

/// <summary>Trees and bushes lose a few leaves when they are tapped.</summary>
static class Foliage
{
    public static void Loosen(SceneObject plant, Girth girth)
    {
        var crown = girth.Whole;
        var leaves = new SceneObject("leaves", plant.Transform);
        leaves.Transform.LocalPosition = new Vector3(0, float.Lerp(crown.Min.Y, crown.Max.Y, 0.62f), 0);
        var system = leaves.Add<ParticleSystem>();
        (system.PlayOnEnable, system.Duration) = (false, 0.4f);
        system.Emitter = new Emitter
        {
            Sprites = Effect.Paper("leaf"), Facing = Facing.Tumbling, Bursts = [new((7, 10)), new(4, 0.15f)], Shape = EmitterShape.Ball(0.5f * crown.Size.X), Nearer = 0.3f,
            Lifetime = (1.2f, 1.9f), Speed = (0.3f, 0.8f), Gravity = 0.9f, Drag = 0.8f, Breeze = new(0.4f, 0.3f, 0.4f),
            Size = (0.22f, 0.34f), Angle = (0, 360), Spin = (80, 220), SizeOverLife = Over.Pop,
        };
        leaves.Add<ParticleRenderer>();
        plant.Add<SkinObjectControl>();
        var tap = plant.Add<SkinObjectTapAction>();
        (tap.isPlayEffect, tap.effectObject, tap.isPlaySE, tap.audioData) = (true, leaves, true, PlantSounds.Rustle);
        girth.Enclose(plant, isPassable: false);
    }
}
