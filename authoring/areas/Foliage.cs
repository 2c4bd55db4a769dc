/*
 * Makes a plant answer a tap with swaying, a rustle and a burst of leaves. Loosen does the wiring:
 * Shed builds the burst, SpritesOf picks its pictures from the model, and Swaying makes the clip
 * for the animator. The tap action starts the animation by state name, so action and controller
 * use the same constant. The girth passed in sizes the burst and becomes the plant's colliders, so
 * it must be measured from the same plant.
 */
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models.Plants;
using Engine.Animation;
using Engine.Particles;
using Engine.Rendering;

namespace Authoring.Areas;

/// <summary>Trees and bushes sway when they are tapped, and lose a few leaves or petals.</summary>
static class Foliage
{
    const string Sway = "Sway";

    public static void Loosen(SceneObject plant, ClayModel model, Girth girth)
    {
        var crown = girth.Whole;
        // The leaves start 62 percent of the way up and spread over half the width: a crown from 0
        // to 2 high and 1.6 wide gives a height of 1.24 and a radius of 0.8.
        var leaves = Shed(plant.Transform, SpritesOf(model), float.Lerp(crown.Min.Y, crown.Max.Y, 0.62f), 0.5f * crown.Size.X);
        plant.Add<SkinObjectControl>().isVanish = crown.Max.Y > PlacedThings.TallerThanMewkins;
        var tap = plant.Add<SkinObjectTapAction>();
        tap.isPlayEffect = true;
        tap.effectObject = leaves;
        tap.isPlaySE = true;
        tap.audioData = PlantSounds.Rustle;
        (tap.isPlayAnimation, tap.animationStateName) = (true, Sway);
        // The clip moves the plant's first child by name, so the model has to be hung in before
        // Loosen is called; otherwise the leaves added above would be that child.
        plant.Add<Animator>().Controller = new ControllerMaker("plant").Layer("Base Layer")
            .State(Sway, Swaying(plant.Transform.Child(0).Owner.Name));
        girth.Enclose(plant, isPassable: false);
    }

    /// <summary>Some leaves that fly up and sail down when somebody shakes them off.</summary>
    public static SceneObject Shed(Transform plant, Sprite[] sprites, float height, float radius)
    {
        var leaves = new SceneObject("leaves", plant);
        leaves.Transform.LocalPosition = new Vector3(0, height, 0);
        // Playing on enable is off, so that no leaves fly when the plant merely appears; something
        // has to start the system.
        var system = leaves.Add<ParticleSystem>();
        (system.PlayOnEnable, system.Duration) = (false, 0.4f);
        system.Emitter = new Emitter
        {
            Sprites = sprites, Facing = Facing.Tumbling, Bursts = [new((7, 10)), new(4, 0.15f)],
            Shape = EmitterShape.Ball(radius), Nearer = 0.3f,
            Lifetime = (1.2f, 1.9f), Speed = (0.3f, 0.8f), Gravity = 0.9f, Drag = 0.8f, Breeze = new(0.4f, 0.3f, 0.4f),
            Size = (0.22f, 0.34f), Angle = (0, 360), Spin = (80, 220), SizeOverLife = Over.Pop,
        };
        leaves.Add<ParticleRenderer>();
        return leaves;
    }

    /// <summary>About its foot, as far as a paw can push it.</summary>
    static AnimationClip Swaying(string part)
    {
        var clip = Clip.Make("sway", 1.3f);
        // Each key is a time and three angles. The swings change sides and shrink, from 3.4 to
        // -2.4, 1.5 and -0.8, and the last key is zero at the clip's full length, so the plant
        // ends upright.
        clip.Bone(part).Rotate(
            (0, 0, 0, 0), (0.1f, -2.2f, 0, 3.4f), (0.35f, 1.4f, 0, -2.4f), (0.6f, -0.8f, 0, 1.5f), (0.85f, 0.4f, 0, -0.8f),
            (1.3f, 0, 0, 0));
        return clip;
    }

    /// <summary>
    /// The order of the arms matters: a golden Maple must be met before the plain Maple arm, which
    /// would make its leaves red. A LeafHeap that is neither blossom nor autumn sheds red, and
    /// whatever matches no arm sheds the plain leaf.
    /// </summary>
    public static Sprite[] SpritesOf(ClayModel model) => model switch
    {
        RoundTree { Leaves: RoundTree.Blossom } or LeafHeap { Light: RoundTree.Blossom } => Effect.Paper("petal", "petal-pale"),
        RoundTree { Leaves: RoundTree.Autumn } or Maple { Leaves: Maple.Gold }
            or LeafHeap { Light: RoundTree.Autumn } => Effect.Paper("leaf-gold"),
        Maple or LeafHeap => Effect.Paper("leaf-red"),
        _ => Effect.Paper("leaf"),
    };
}
