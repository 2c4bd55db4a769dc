using System.Numerics;
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models.Plants;
using Engine;
using Engine.Particles;
using Engine.Rendering;
using Mewkin2;

namespace Authoring.Areas;

/// <summary>Trees and bushes lose a few leaves or petals when they are tapped.</summary>
static class Foliage
{
    public static void Loosen(SceneObject plant, ClayModel model, Girth girth)
    {
        var crown = girth.Whole;
        var leaves = new SceneObject("leaves", plant.Transform);
        leaves.Transform.LocalPosition = new Vector3(0, float.Lerp(crown.Min.Y, crown.Max.Y, 0.62f), 0);
        var system = leaves.Add<ParticleSystem>();
        (system.PlayOnEnable, system.Duration) = (false, 0.4f);
        system.Emitter = new Emitter
        {
            Sprites = SpritesOf(model), Facing = Facing.Tumbling, Bursts = [new((7, 10)), new(4, 0.15f)], Shape = EmitterShape.Ball(0.5f * crown.Size.X), Nearer = 0.3f,
            Lifetime = (1.2f, 1.9f), Speed = (0.3f, 0.8f), Gravity = 0.9f, Drag = 0.8f, Breeze = new(0.4f, 0.3f, 0.4f),
            Size = (0.22f, 0.34f), Angle = (0, 360), Spin = (80, 220), SizeOverLife = Over.Pop,
        };
        leaves.Add<ParticleRenderer>();
        plant.Add<SkinObjectControl>().isVanish = crown.Max.Y > PlacedThings.TallerThanMewkins;
        var tap = plant.Add<SkinObjectTapAction>();
        (tap.isPlayEffect, tap.effectObject, tap.isPlaySE, tap.audioData) = (true, leaves, true, PlantSounds.Rustle);
        girth.Enclose(plant, isPassable: false);
    }

    static Sprite[] SpritesOf(ClayModel model) => model switch
    {
        RoundTree { Leaves: RoundTree.Blossom } => Effect.Paper("petal", "petal-pale"),
        RoundTree { Leaves: RoundTree.Autumn } or Maple { Leaves: Maple.Gold } => Effect.Paper("leaf-gold"),
        Maple => Effect.Paper("leaf-red"),
        _ => Effect.Paper("leaf"),
    };
}
