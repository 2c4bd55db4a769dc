/*
 * Registers a wave sound and the template of a tub that a character can ride. Make puts the model
 * below the root, gives the root an animator that goes from rest to the voyage on IsRide and back
 * afterwards, and sets the rider's seat, gesture and sound. Sail makes the clip of the voyage.
 */
using Authoring.Behaviours;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Sounds;
using Engine.Animation;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring;

/// <summary>A wash tub with a sail. On the grass the sea is as high as one likes.</summary>
sealed class ToyBoats : IContent
{
    public const string Tub = "bht/randomaction/toy_tub";

    /// <summary>How long a voyage takes.</summary>
    public const float Voyage = 7f;

    const uint Waves = 20300021;
    const string Boat = "boat";

    public void Declare(ContentList list)
    {
        var model = list.Model(new TubBoat());
        SoundEffects.Declare(
            list, Waves, static () => new Cue().Puff(500, 900, 0.35, 0, 0.3).Puff(900, 400, 0.4, 0.5, 0.22).Until(1.3), 0.2, 0.1,
            reach: 12);
        list.Add(Tub, () => Make(model));
    }

    static Template Make(string model)
    {
        var root = SceneObject.Draft(ContentList.NameOf(Tub));
        var boat = Workshop.Place(ContentBuild.Get<Template>(model), root.Transform);
        // Sail's curves look for their bone by this name, so both have to use the same constant.
        boat.Name = Boat;
        root.Add<Animator>().Controller = new ControllerMaker("toy_tub").Trigger("IsRide").Layer("Base Layer")
            .State("Rest", Clip.Make("toy_tub_rest", 1f)).When("IsRide").Go("Ride", 0.2f)
            .State("Ride", Sail()).After().Go("Rest", 0.3f);
        var vehicle = root.Add<Vehicle>();
        // Below the boat and not the root, so that the rider rocks and turns with the tub.
        vehicle.charaRoot = new SceneObject("seat", boat.Transform).Transform;
        vehicle.charaRoot.LocalPosition = TubBoat.Seat;
        vehicle.loopSequence = Acts.Of("seq_toy_tub_sit", "sit");
        vehicle.loopSE = ContentBuild.Get<AudioData>(SoundEffects.PathOf(Waves));
        return Template.From(root);
    }

    /// <summary>Over long waves, and once around.</summary>
    static AnimationClip Sail()
    {
        // The yaw rests for 1 s, goes round until 5.8 s and ends at 360 degrees, the heading it
        // began with; the lift ends at 0 too, so the fade to Rest has no turn or drop to make up
        // for.
        var clip = Clip.Make("toy_tub_ride", Voyage);
        clip.Bone(Boat)
            .Swing(x: 9, times: 4)
            .Swing(z: 7, times: 3, late: 0.2f)
            .Yaw((0, 0), (1f, 0), (Voyage - 1.2f, 360), (Voyage, 360))
            .Lift((0, 0), (0.8f, 0.08f), (1.7f, 0), (2.6f, 0.08f), (3.5f, 0), (4.4f, 0.08f), (5.3f, 0), (6.2f, 0.08f), (Voyage, 0));
        return clip;
    }
}
