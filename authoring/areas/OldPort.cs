/*
 * Puts the broken port of the second island into its area and makes the film of the first ship's
 * arrival. Open sets up the ruin with its crate and working place, then the port itself with an
 * object for the film. Declare registers the ruin, the film and the bell heard in it. Film builds
 * the scene, Arrive moves ship and camera, and AddJoy adds the paper that bursts out; they find
 * one another by the names in the constants.
 */
using Authoring.Behaviours;
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models.Building;
using Authoring.Models.Islands;
using Authoring.Models.Ports;
using Authoring.Sounds;
using Engine.Animation;
using Engine.Particles;
using Vorneth.Sequences;
using Clip = Engine.Animation.Clip;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Areas;

/// <summary>The port of the second island. No ship has come for years; once the quay is mended, one does.</summary>
sealed class OldPort : IContent
{
    /// <summary>
    /// Fills the path of the repair film; the facility number set in Open comes from
    /// PortPlace.Second instead.
    /// </summary>
    const int PortId = 2;
    const string Name = "1306";
    const uint Bell = 20300017;

    public void Declare(ContentList list)
    {
        list.Model(new BrokenQuay());
        list.Model(new Crate());
        Sites.DeclareRuin(list, Name, new BrokenQuay());
        list.Add(string.Format(ShippingControl.Path_RepairDirector, PortId), Film);
        SoundEffects.Declare(list, Bell, static () => new Cue().Notes(Struck.Glockenspiel(), "g5 c6 g5 c6 e6", 0.22, 0, 0.7), 0.4);
    }

    public static void Open(Transform root)
    {
        var ruin = new SceneObject("old_port", root);
        (ruin.Transform.LocalPosition, ruin.Transform.LocalEuler) = (PortPlace.Second.Spot, new Vector3(0, PortPlace.Yaw, 0));
        PlacedThings.Finish(ruin, IslandContent.PlaceMoving(new BrokenQuay(), ruin.Transform));
        var broken = ruin.Add<ShippingBroken>();
        broken.fixedFacilityId = PortPlace.Second.Number;
        broken.carryObject = Sites.AddCrate(ruin, new Vector3(-0.75f, 0.13f, 1.35f));
        // Takes the ruin's own turn off again, so that the worker faces 180 degrees in the area
        // whatever the port's yaw: with a yaw of 30, 150 is set here and the sum is 180.
        Sites.AddPlace<FixedAreaFacilityPlayable>(ruin, new Vector3(0.1f, 0.13f, 1.35f)).ActionTransforms[0]!.LocalEuler = new Vector3(
            0, 180 - PortPlace.Yaw, 0);
        var port = PortPlace.Second.Open(root);
        _ = new SceneObject(ShippingControl.Name_RepairDirectorRoot, port.Transform);
    }

    const string Show = "show", Stage = "stage", Eye = "eye", Vessel = "vessel", Joy = "joy";
    /// <summary>
    /// The ship is at rest at 6.2 of 8 seconds. The other cues count from there: the bell at 5.7
    /// and the tutorial at 6.6.
    /// </summary>
    const float Length = 8f, Lands = 6.2f;

    /// <summary>A sail on the horizon, a wide turn, and there it lies.</summary>
    static Template Film()
    {
        var root = SceneObject.Draft("repair_director");
        var show = root.Add<CameraAdjustDirector>();
        var stage = new SceneObject(Stage, root.Transform);
        // The vessel hangs in this object at the berth, so the clip's zero position and zero yaw
        // mean that it lies moored.
        var rest = new SceneObject("rest", stage.Transform).Transform;
        (rest.LocalPosition, rest.LocalEuler) = (PortPlace.Berth, new Vector3(0, 180, 0));
        PortPlace.AddShip(new SceneObject(Vessel, rest).Transform);
        AddJoy(stage.Transform);
        show.cameraPosition = new SceneObject(Eye, stage.Transform);
        // Has to come before the bindings, which fetch this animator from the stage.
        stage.Add<Animator>();
        show.director = root.Add<Director>();
        var names = root.Add<BindingHolder>();
        names.entries = [new() { key = Show, objects = [root] }, new() { key = Stage, components = [stage.Get<Animator>()] }];
        show.director.BindingResolver.Entries.Add(new BindingResolver.Entry { prefix = "", holder = names });
        show.sequence = Act.OfScene("seq_port_repair", Length).Let(Stage, (0, Arrive()))
            .Tell(Show, (Lands - 0.5f, WildThings.Sound(Bell, "bell")), (Lands + 0.4f, WildThings.Call(ShippingControl.Call_ShowTutorial)));
        return Template.From(root);
    }

    static AnimationClip Arrive()
    {
        // The paper stays switched off until the ship has landed, so none of it shows before.
        var clip = Clip.Make("port repair", Length).Active(Joy, (0, false), (Lands, true));
        // The ship comes from 30 away and keeps nearly the same heading until 3.6; then it swings
        // from 185 to 30 degrees by 5.5 and reaches zero on landing. The last two keys are equal,
        // so it lies still to the end.
        clip.Bone(Vessel).Move((0, 5f, 0, 30f), (3.6f, 0.6f, 0, 7f), (Lands - 0.4f, 0, 0.05f, 0.2f), (Lands, 0, 0, 0), (Length, 0, 0, 0))
            .Yaw((0, 192), (3.6f, 185), (Lands - 0.7f, 30), (Lands, 0), (Length, 0))
            .Roll((0, 0), (2f, 3), (4f, -3), (Lands, 0), (Length, 0));
        // The quay, a sail far out, and the ship all the way in.
        clip.Bone(Eye).Move((0, -15f, 5.5f, 9f), (2.5f, -16f, 5.8f, 8f), (Lands, -23f, 7f, -4f), (Length, -22f, 6.8f, -4f))
            .Rotate(
                (0, 9, 128, 0), (0.7f, 9, 128, 0), (1.8f, 8, 156, 0), (2.6f, 8, 147, 0), (3.4f, 9, 134, 0), (4.2f, 10, 118, 0),
                (5.2f, 12, 99, 0), (Lands, 14, 91, 0), (Length, 14, 91, 0));
        return clip;
    }

    static void AddJoy(Transform stage)
    {
        // Hangs on the stage and not on the vessel, so it does not roll or turn with the ship.
        var joy = new SceneObject(Joy, stage);
        joy.Transform.LocalPosition = PortPlace.Berth + new Vector3(0, 4.2f, 0);
        var system = joy.Add<ParticleSystem>();
        (system.Loop, system.Duration) = (false, 2);
        system.Emitter = new Emitter
        {
            Sprites = Effect.Paper("star", "petal", "heart"), Facing = Facing.Tumbling, Bursts = [new(26)],
            Shape = EmitterShape.Box(2.4f, 0.4f, 2.4f), Lifetime = (1.6f, 2.4f), Gravity = 1.1f, Drag = 0.8f,
            Size = (0.22f, 0.36f), Angle = (0, 360), Spin = (60, 200), SizeOverLife = Over.Pop,
        };
        joy.Add<ParticleRenderer>();
    }
}
