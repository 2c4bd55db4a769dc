using System.Numerics;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Models.Islands;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Mewkin2;

namespace Authoring.Models.Houses;

/// <summary>
/// Puts a house together so that it can be looked into: the shell that everybody knows lifts off a stage, on which the tools,
/// doors, machines and lines of its <see cref="Craft"/> stand where the clay has them.
/// </summary>
sealed class HouseInsides : IContent
{
    /// <summary>Seen only where the player looks in.</summary>
    const string Inside = "_in";

    /// <summary>What moves, below the joint that carries its animator.</summary>
    public const string MovingPart = "part" + Inside;

    /// <summary>The shell tips back on this while it goes.</summary>
    static readonly Vector3 Hinge = new(0, 1.2f, -1.3f);

    public void Declare(ContentList list)
    {
        foreach (var (_, craft) in HouseScripts.All)
        {
            var path = PathOf(craft().Stage);
            list.AddMany(path, package => Workshop.Pack(package, ContentList.NameOf(path), root => Workshop.Fill(root, Kiln.Fire(craft().Stage))));
        }
    }

    static string PathOf(ClayModel stage) => $"model/{stage.GetType().Name.ToLowerInvariant()}";

    /// <param name="house">Carries the facility.</param>
    /// <param name="model">Holds the shell by now, part by part.</param>
    public static void Furnish(SceneObject house, SceneObject model, Craft craft)
    {
        var near = new SceneObject("near", model.Transform).Transform;
        Lift(model.Transform, near);
        var stage = Workshop.Place(ContentBuild.Get<Template>(PathOf(craft.Stage)), near);
        stage.Name = "inside";
        var playable = house.Add<FacilityPlayable>();
        Place(playable, near, craft);
        playable.HoldObjects.AddRange(craft.Tools.Select(tool => Take(stage, tool).Owner.Add<HoldObject>()));
        foreach (var machine in craft.Machines)
            playable.PlayableObjects.Add(Set(playable, Joint(stage, machine.Part), machine));
        foreach (var line in craft.Lines)
            playable.PlayableObjects.Add(Lay(house.Get<FacilityControl>()!, stage, line));
        house.Get<FacilityControl>()!.m_doorControl = new DoorControl { Doors = [.. craft.Doors.Select(door => Hang(Joint(stage, door.Part), door))] };
        foreach (var part in stage.FindAll<MeshRenderer>(inactive: true))
            if (!part.Owner.Name.EndsWith(Inside, StringComparison.Ordinal))
                part.Owner.Name += Inside;
    }

    static void Lift(Transform model, Transform near)
    {
        var axis = new SceneObject("upper_axis", near).Transform;
        axis.LocalPosition = Hinge;
        var shell = new SceneObject("upper", axis).Transform;
        shell.LocalPosition = -Hinge;
        foreach (var part in model.Children.ToArray())
            if (part != near)
                part.SetParent(shell, keepWorld: false);
    }

    static void Place(FacilityPlayable playable, Transform near, Craft craft)
    {
        playable.ActionTransforms.AddRange(craft.Places.Select((place, i) => Mark($"place_{i}", place, near)));
        playable.WorkStartPoints = [.. craft.Starts.Select((place, i) => Mark($"{FacilityPlayable.WorkStartPointPrefix}{i}", place, near))];
        Mark("look_at_1", new Craft.Place(new Vector3(0, 0.6f, 0), 0), near);
    }

    static Transform Mark(string name, Craft.Place place, Transform near)
    {
        var mark = new SceneObject(name, near).Transform;
        (mark.LocalPosition, mark.LocalEuler) = (place.At, new Vector3(0, place.Yaw, 0));
        return mark;
    }

    static Transform Take(SceneObject stage, string part)
        => stage.FindByName(part)?.Transform ?? throw new KeyNotFoundException($"the stage has no part '{part}'; it has {string.Join(", ", stage.Transform.Children.Select(child => child.Owner.Name))}");

    /// <summary>A part that moves hangs below a joint in its pivot.</summary>
    static SceneObject Joint(SceneObject stage, string part)
    {
        var moving = Take(stage, part);
        var joint = new SceneObject(part, stage.Transform);
        joint.Transform.LocalPosition = moving.LocalPosition;
        moving.SetParent(joint.Transform, keepWorld: false);
        (moving.Owner.Name, moving.LocalPosition) = (MovingPart, Vector3.Zero);
        return joint;
    }

    static PlayableObjectBase Set(FacilityPlayable playable, SceneObject joint, Craft.Machine machine)
    {
        var animator = joint.Add<Animator>();
        animator.Controller = new ControllerMaker(machine.Part).Bool("Running").Layer("Base Layer")
            .State("Rest", Clip.Make("rest", 1f)).When("Running").Go("Work", 0.25f)
            .State("Work", machine.Work()).Unless("Running").Go("Rest", 0.25f);
        playable.AddAnimator(animator);
        var prop = joint.Add<PlayableAnimatorRunning>();
        prop.isBootFromAI = machine.ByScript;
        return prop;
    }

    static Door Hang(SceneObject joint, Craft.DoorLeaf leaf)
    {
        var animator = joint.Add<Animator>();
        animator.Controller = new ControllerMaker(leaf.Part).Bool("IsOpen").Layer("Base Layer")
            .State("Close", Turned("close", Vector3.Zero)).When("IsOpen").Go("Open", 0.3f)
            .State("Open", Turned("open", leaf.Turn)).Unless("IsOpen").Go("Close", 0.3f);
        return new Door { Animator = animator, SEType = leaf.Sound, IsOutside = false };
    }

    static AnimationClip Turned(string name, Vector3 turn)
    {
        var clip = Clip.Make(name, 0.5f);
        clip.Bone(MovingPart).Rotate((0, turn.X, turn.Y, turn.Z));
        return clip;
    }

    static PlayableObjectBase Lay(FacilityControl house, SceneObject stage, Craft.Line line)
    {
        var laid = new SceneObject("line", stage.Transform).Add<FacilityLoopCreateObject>();
        var way = new SceneObject("way", laid.Transform).Transform;
        foreach (var stop in line.Way)
        {
            var point = new SceneObject($"{way.ChildCount}", way);
            point.Transform.LocalPosition = new Vector3(stop.X, stop.Y, stop.Z);
            if (stop.Pause > 0f)
                (point.Add<FacilityLoopStopAction>().type, point.Get<FacilityLoopStopAction>()!.time) = (FacilityLoopStopAction.Type.Product, stop.Pause);
        }
        (laid.facilityControl, laid.pathRoot, laid.speed, laid.createMarginTime) = (house, way, line.Speed, line.Every);
        laid.createType = line.ByScript ? FacilityLoopCreateObject.CreateType.FromAI : FacilityLoopCreateObject.CreateType.Order;
        laid.productObjects = [.. line.Products.Select(part => new FacilityLoopCreateObject.Product { Objects = [new() { ProductObject = Template(stage, part) }] })];
        return laid;
    }

    static SceneObject Template(SceneObject stage, string part)
    {
        var template = Take(stage, part).Owner;
        template.SetActive(false);
        return template;
    }
}
