/*
 * Fits a house model with a working interior described by a Craft. Declare registers the stage,
 * product icons and sound, and Furnish later fetches the stage and sound and builds the scene.
 * Inside Furnish, Lift puts the shell on a tilting axis, Equip wires the stage, Place sets marks
 * and paths, and Face wires the outside. These steps share one FacilityPlayable, which gathers
 * what runs, and one FacilityControl, which holds the doors. Their order matters: joints take over
 * the names of parts, Equip sets the door list that Face extends, and marks may hang on parts of
 * the stage.
 */
using Authoring.Areas;
using Authoring.Behaviours;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using WorkSounds = Authoring.Sounds.Effects;

namespace Authoring.Models.Houses;

/// <summary>
/// Puts a house together so that it can be looked into: the shell that everybody knows lifts off a stage, on which the tools,
/// doors, machines and lines of its <see cref="Craft"/> stand where the clay has them.
/// </summary>
static partial class HouseInsides
{
    /// <summary>Seen only where the player looks in.</summary>
    const string Inside = "_in";

    /// <summary>What moves, below the joint that carries its animator.</summary>
    public const string MovingPart = "part" + Inside;

    /// <summary>The same, where everybody sees it.</summary>
    const string OuterPart = "part";

    /// <summary>What products on their way do when somebody praises them.</summary>
    public const string Hop = "Hop";

    /// <summary>How much of its sounds comes through the walls.</summary>
    const float HeardOutside = 0.35f;

    /// <summary>Whoever only sees to the work has left before the house's music begins.</summary>
    const float MusicDelay = 7;

    /// <summary>At least so much of a small thing can be touched.</summary>
    static readonly Vector3 FingerRoom = new(0.36f, 0.3f, 0.3f);

    /// <summary>The shell tips back on this while it goes.</summary>
    static readonly Vector3 Hinge = new(0, 1.2f, -1.3f);

    /// <summary>
    /// Registers under the house number what Furnish looks up later, so both must be given the same
    /// number: house 1002 has its sound at 91,001,002. A craft without a stage or sound skips that
    /// entry.
    /// </summary>
    public static void Declare(ContentList list, int house, Craft craft)
    {
        if (craft.Stage is { } stage)
            list.Model(stage);
        foreach (var (item, picture) in craft.Products)
            RecordIcons.Declare(list, item, picture);
        if (craft.Sound is { } sound)
            WorkSounds.Declare(list, SoundOf(house), sound, 0.2, 0.15, reach: 18);
    }

    /// <summary>Among the numbers of all sounds.</summary>
    static uint SoundOf(int house) => 91_000_000u + (uint)house;

    /// <param name="number">The house's.</param>
    /// <param name="house">Carries the facility.</param>
    /// <param name="model">Holds the shell by now, part by part.</param>
    public static void Furnish(int number, SceneObject house, SceneObject model, Craft craft)
    {
        // Holds all that belongs to the inside. It is a child of the model itself, so Lift has to
        // pass over it when it moves the model's other children.
        var near = new SceneObject("near", model.Transform).Transform;
        var playable = house.Add<FacilityPlayable>();
        var control = house.Get<FacilityControl>()!;
        // Needed before Equip and Face, which both write the list of doors in it.
        control.m_doorControl = new DoorControl();
        if (craft.Stage is { } clay)
        {
            // Runs only for a craft with a stage; without one the shell stays directly below the
            // model.
            Lift(model.Transform, near);
            var stage = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(clay)), near);
            stage.Name = "inside";
            Equip(playable, control, stage, craft);
        }
        // The light hangs on the house and not on the model, so it stays where it is while the
        // shell tips.
        if (craft.Doorway is { } doorway)
        {
            var light = new SceneObject("doorway", house.Transform).Add<FacilityIndoorLightVector>();
            light.Transform.LocalPosition = doorway;
        }
        // The pattern takes the value apart only if there is one, so a craft without glass gets no
        // mirror.
        if (craft.Glass is var (at, size))
            HangMirror(near, at, size);
        // Comes after Equip because a place may stand on a part, and Equip changes which object
        // carries that part's name.
        Place(playable, near, craft);
        foreach (var chimney in craft.Chimneys)
            playable.PlayableObjects.Add(Light(model.Transform, chimney));
        // Comes after Equip, which assigns the door list anew and would drop a front door added
        // before it.
        Face(playable, control, model, craft);
        (control.bgmId, control.bgmDelay) = (craft.Music, MusicDelay);
        // A house without a sound ends here with its music already set, and defaultOpenRate keeps
        // the value it had.
        if (craft.Sound is null)
            return;
        var sound = near.Owner.Add<PlayableAudio>();
        (sound.audioData, sound.isLoop) = (ContentBuild.Get<AudioData>(WorkSounds.PathOf(SoundOf(number))), true);
        playable.PlayableObjects.Add(sound);
        control.defaultOpenRate = HeardOutside;
    }

    /// <summary>
    /// Gives the mirror its own sprite and camera below one owner, so moving the owner moves both.
    /// Only the height goes into mirrorSize; the width reaches just the sprite. Sprite and camera
    /// both start disabled.
    /// </summary>
    static void HangMirror(Transform near, Vector3 at, Vector2 size)
    {
        var owner = new SceneObject("mirror", near);
        owner.Transform.LocalPosition = at;
        var mirror = owner.Add<FacilityMirror>();
        mirror.reflectionTrans = owner.Transform;
        mirror.simulate = true;
        mirror.mirrorSize = size.Y;
        mirror.textureSize = new(128, 128);
        // Seen from behind, as the mirror's own camera looks through it.
        mirror.mirrorRenderer = new SceneObject("glass", owner.Transform).Add<SpriteRenderer>();
        (mirror.mirrorRenderer.Size, mirror.mirrorRenderer.Enabled) = (size, false);
        mirror.mirrorCamera = new SceneObject("eye", owner.Transform).Add<Camera>();
        mirror.mirrorCamera.Enabled = false;
        mirror.mirrorCamera.Order = -10f;
        mirror.mirrorCamera.Shadows = false;
        mirror.mirrorCamera.Clouds = false;
        (mirror.mirrorCamera.Clear, mirror.mirrorCamera.Background) = (ClearRule.Color, Color.Hex("#F7EBD3"));
        // Shifts bind tighter than the or, so the mask has two bits and the camera draws only the
        // Default and Indoor layers.
        mirror.mirrorCamera.LayerMask = 1 << LayerDefine.Default | 1 << LayerDefine.Indoor;
    }

    /// <summary>
    /// Looks up each part by its name on the stage and adds the behaviour that the craft asks for.
    /// The order counts: Joint passes a part's name on to the new joint, and the renaming at the
    /// end would hide plain names from Take.
    /// </summary>
    static void Equip(FacilityPlayable playable, FacilityControl house, SceneObject stage, Craft craft)
    {
        // HoldObjects keeps the order of craft.Tools, so an index into one fits the other.
        playable.HoldObjects.AddRange(craft.Tools.Select(tool => Take(stage, tool).Owner.Add<HoldObject>()));
        foreach (var machine in craft.Machines)
            playable.PlayableObjects.Add(Set(playable, Joint(stage, machine.Part), machine));
        foreach (var line in craft.Lines)
            playable.PlayableObjects.Add(Lay(house, stage, line));
        foreach (var cloth in craft.Cloths)
            playable.PlayableObjects.Add(Unroll(stage.Transform, cloth));
        playable.PlayableObjects.AddRange([.. craft.Lines.Where(static line => line.IsOnBelt).Select(line => Roll(stage.Transform, line))]);
        playable.PlayableObjects.AddRange([
            .. craft.Steams.Select(at => Steam(stage.Transform, at)),
            .. craft.Glows.Select(glow => Glow(stage.Transform, glow.At, glow.Size)),
        ]);
        foreach (var curio in craft.Curios)
            Answer(Joint(stage, curio.Part), curio);
        if (craft.Clock is { } hands)
        {
            var clock = stage.Add<ClockControl>();
            (clock.hour, clock.minute) = (Take(stage, hands.Hour), Take(stage, hands.Minute));
        }
        // Machines and curios have their joints by now, so their names give the joint, which
        // carries the behaviour. Doors get theirs only below, so a door's name gives the leaf
        // itself.
        playable.NamedObjects =
        [
            .. craft.Named.Select(part => new PlayableHolder.WriteBlackboardData { Key = part, Object = Take(stage, part).Owner }),
        ];
        // Replaces the whole list; Face adds the front door behind these.
        house.m_doorControl!.Doors = [.. craft.Doors.Select(door => Hang(Joint(stage, door.Part), door, isOutside: false))];
        // Marks every mesh of the stage as inside, including switched-off product templates, hence
        // inactive: true. Names that already end in the suffix are left alone, because clips
        // address "part_in" by name and would lose a "part_in_in". Joints without a mesh keep
        // their plain names.
        foreach (var part in stage.FindAll<MeshRenderer>(inactive: true))
            if (!part.Owner.Name.EndsWith(Inside, StringComparison.Ordinal))
                part.Owner.Name += Inside;
    }

    /// <summary>What one sees from outside of the life within: a door that opens, light behind the windows, shutters.</summary>
    static void Face(FacilityPlayable playable, FacilityControl house, SceneObject model, Craft craft)
    {
        // Copied into an array first, since Hang adds, renames and reparents objects in the tree
        // being walked.
        foreach (var part in model.FindAll<MeshRenderer>(inactive: true).Select(static renderer => renderer.Owner).ToArray())
            switch (part.Name)
            {
                case Carpentry.Lit:
                    playable.PlayableObjects.Add(part.Add<PlayableActiveObject>());
                    break;
                case Carpentry.Shut:
                    playable.PlayableObjects.Add(part.Add<FacilityShutter>());
                    break;
                case Carpentry.Leaf:
                    // Read before Hang, because Joint sets the leaf's own position to zero.
                    var hinge = part.Transform.LocalPosition;
                    // Spreads the present list and adds the front door last, so the inner doors
                    // keep their indices. OuterPart leaves off the inside suffix, as this leaf is
                    // seen from the street.
                    house.m_doorControl!.Doors =
                    [
                        .. house.m_doorControl.Doors,
                        Hang(Joint(model, part.Name, OuterPart), new(part.Name, new(0, -104, 0), craft.FrontDoor), isOutside: true),
                    ];
                    // Hangs on the house so that it doesn't tip with the shell. The leaf's local
                    // position serves as a house position, which holds while model and shell sit
                    // unshifted at the house's origin. A hinge at (-0.3, 0.05, 1.2) gives (0.06,
                    // 0, 1.95).
                    house.endWorkPosition = new SceneObject("way out", house.Transform).Transform;
                    house.endWorkPosition.LocalPosition = new(hinge.X + 0.36f, 0, hinge.Z + 0.75f);
                    break;
            }
    }

    /// <summary>
    /// The axis sits at Hinge and the shell below it at -Hinge, so the two cancel and each part
    /// keeps its place with its local position unchanged. Turning the axis then swings the whole
    /// shell about Hinge.
    /// </summary>
    static void Lift(Transform model, Transform near)
    {
        var axis = new SceneObject("upper_axis", near).Transform;
        axis.LocalPosition = Hinge;
        var shell = new SceneObject("upper", axis).Transform;
        shell.LocalPosition = -Hinge;
        // The copy is needed because SetParent changes the children while they are walked. Moving
        // near as well would hang it below its own descendant.
        foreach (var part in model.Children.ToArray())
            if (part != near)
                part.SetParent(shell, keepWorld: false);
    }

    /// <summary>
    /// Places and starts are numbered from zero in the order of the craft, and that order is also
    /// their index in the lists. All marks begin below near, outside the shell, so they stay put
    /// when it lifts.
    /// </summary>
    static void Place(FacilityPlayable playable, Transform near, Craft craft)
    {
        playable.ActionTransforms.AddRange(craft.Places.Select((place, i) => Mark($"place_{i}", place, near)));
        playable.WorkStartPoints = [.. craft.Starts.Select((place, i) => Mark($"{FacilityPlayable.WorkStartPointPrefix}{i}", place, near))];
        // The result is dropped: this mark goes into no list and can be found only by its name.
        Mark("look_at_1", new Craft.Place(new Vector3(0, 0.6f, 0), 0), near);
        // A ring runs round and round; any other way is walked to its end and back.
        playable.MovePathParams = [.. craft.Ways.Select(way => new MovePathParam
        {
            root = Pave(near, way),
            Loop = way.IsRing ? MovePath.LoopType.Loop : MovePath.LoopType.PingPong,
        })];
    }

    /// <summary>
    /// An errand names its point by index, which works because Chain makes one child per point in
    /// the same order. The index must therefore lie within way.Points. Each errand calls its own
    /// steps and runs them on the given chance.
    /// </summary>
    static Transform Pave(Transform near, Craft.Way way)
    {
        var points = Chain("way", near, way.Points);
        foreach (var (point, percent, steps) in way.Errands)
        {
            var errand = points.Child(point).Owner.Add<PathAction>();
            (errand.Conditions, errand.Actions) = ([When.Chance(percent)], steps());
        }
        return points;
    }

    static Transform Mark(string name, Craft.Place place, Transform near)
    {
        var mark = new SceneObject(name, near).Transform;
        (mark.LocalPosition, mark.LocalEuler) = (place.At, new Vector3(0, place.Yaw, 0));
        // The position is set while the mark is still below near, and only then does it change
        // parent. The name must exist below near. Equip has already put the suffix on the stage's
        // meshes, so a plain name finds a joint there.
        if (place.On is { } part)
            mark.SetParent(near.Owner.FindByName(part)!.Transform);
        return mark;
    }

    /// <summary>Points in a row, each turned towards the next.</summary>
    static Transform Chain(string name, Transform parent, Vector3[] points)
    {
        // An empty array gives a chain without children.
        var chain = new SceneObject(name, parent).Transform;
        for (var i = 0; i < points.Length; i++)
        {
            var point = new SceneObject($"{i}", chain).Transform;
            point.LocalPosition = points[i];
            // The last point has no next one, so it keeps the heading of the last leg. With three
            // points the headings are p1-p0, p2-p1 and again p2-p1. The last point of a ring is
            // likewise not turned to the first. A single point gives a zero vector.
            var way = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(0, Math.Min(i, points.Length - 2))];
            point.LocalRotation = Angles.LookAlong(way);
        }
        return chain;
    }

    /// <summary>
    /// Fails at once on a name that the stage lacks, and lists the stage's direct children so that
    /// a typing error in a craft is quickly found.
    /// </summary>
    static Transform Take(SceneObject stage, string part)
        => stage.FindByName(part)?.Transform
            ?? throw new KeyNotFoundException(
                $"the stage has no part '{part}'; it has {string.Join(", ", stage.Transform.Children.Select(child => child.Owner.Name))}");

    /// <summary>A part that moves hangs below a joint in its pivot.</summary>
    static SceneObject Joint(SceneObject stage, string part, string name = MovingPart)
    {
        // The joint takes over the part's name, parent and position, while the mesh goes to its
        // origin under the name that clips address. Later lookups by the old name thus find the
        // joint. Jointing a part twice wraps the first joint in a second, so each animator still
        // gets an object of its own. The part's own rotation stays on the part.
        var moving = Take(stage, part);
        var joint = new SceneObject(part, moving.Parent);
        joint.Transform.LocalPosition = moving.LocalPosition;
        moving.SetParent(joint.Transform, keepWorld: false);
        (moving.Owner.Name, moving.LocalPosition) = (name, Vector3.Zero);
        return joint;
    }

    /// <summary>
    /// Chooses between three kinds: a heavy machine has one state and is paused and resumed,
    /// another with a clip switches between rest and work, and one without a clip simply turns at
    /// machine.Turn.
    /// </summary>
    static PlayableObjectBase Set(FacilityPlayable playable, SceneObject joint, Craft.Machine machine)
    {
        PlayableObjectBase prop;
        if (machine.Work is { } work)
        {
            var animator = joint.Add<Animator>();
            if (machine.IsHeavy)
            {
                animator.Controller = new ControllerMaker(machine.Part).Layer("Base Layer").State("Work", work());
                var pauser = joint.Add<PlayableAnimatorPauser>();
                (pauser.startDuration, pauser.endDuration, pauser.isBootFromAI) = (1.4f, 2f, machine.ByScript);
                // Leaves early, so a heavy machine sets isBootFromAI itself and isn't handed to
                // AddAnimator.
                return pauser;
            }
            // The Running flag moves it both ways, each with a blend of 0.25, so the machine eases
            // into and out of its work.
            animator.Controller = new ControllerMaker(machine.Part).Bool("Running").Layer("Base Layer")
                .State("Rest", Clip.Make("rest", 1f)).When("Running").Go("Work", 0.25f)
                .State("Work", work()).Unless("Running").Go("Rest", 0.25f);
            playable.AddAnimator(animator);
            prop = joint.Add<PlayableAnimatorRunning>();
        }
        else
        {
            var wheel = joint.Add<PlayableRotationObject>();
            (wheel.speed, prop) = (machine.Turn, wheel);
        }
        prop.isBootFromAI = machine.ByScript;
        return prop;
    }

    /// <summary>Out of reach until somebody looks in.</summary>
    static void Answer(SceneObject joint, Craft.Curio curio)
    {
        // The state and animationStateName must agree, or the tap would ask for a state that the
        // controller lacks.
        const string hop = "Hop";
        joint.Add<FacilityObject>().action = curio.Opens;
        var clip = Clip.Make("hop", 0.62f);
        // Both curves end at 0.62, the clip's length, with stretch 1 and lift 0, so the part comes
        // back to its resting shape and place.
        clip.Bone(MovingPart).Stretch((0, 1), (0.08f, 0.72f), (0.22f, 1.16f), (0.38f, 0.88f), (0.5f, 1.05f), (0.62f, 1))
            .Lift((0, 0), (0.1f, 0), (0.22f, 0.1f), (0.34f, 0), (0.62f, 0));
        joint.Add<Animator>().Controller = new ControllerMaker(curio.Part).Layer("Base Layer").State(hop, clip);
        var answer = joint.Add<SkinObjectTapAction>();
        answer.isPlayAnimation = true;
        answer.animationStateName = hop;
        answer.isPlaySE = true;
        answer.audioData = ContentBuild.Get<AudioData>(WorkSounds.PathOf(curio.Sound));
        // Takes the larger value on each axis: a box of (0.1, 0.5, 0.2) becomes (0.36, 0.5, 0.3).
        var box = Girth.Of(joint).Whole;
        var collider = joint.Add<BoxCollider>();
        (collider.Center, collider.Size, collider.Enabled) = (box.Center, Vector3.Max(box.Size, FingerRoom), false);
    }

    static Door Hang(SceneObject joint, Craft.DoorLeaf leaf, bool isOutside)
    {
        var animator = joint.Add<Animator>();
        // Must be the name that the caller's Joint gave the leaf, or the clips would turn nothing.
        var part = isOutside ? OuterPart : MovingPart;
        animator.Controller = new ControllerMaker(leaf.Part).Bool("IsOpen").Layer("Base Layer")
            .State("Close", Turned("close", part, Vector3.Zero)).When("IsOpen").Go("Open", 0.3f)
            .State("Open", Turned("open", part, leaf.Turn)).Unless("IsOpen").Go("Close", 0.3f);
        return new Door { Animator = animator, SEType = leaf.Sound, IsOutside = isOutside };
    }

    /// <summary>
    /// Holds a single key at time 0, so the clip is a still pose. The swing of a door comes from
    /// the 0.3 blend between its two poses in Hang.
    /// </summary>
    static AnimationClip Turned(string name, string part, Vector3 turn)
    {
        var clip = Clip.Make(name, 0.5f);
        clip.Bone(part).Rotate((0, turn.X, turn.Y, turn.Z));
        return clip;
    }

    /// <summary>
    /// Builds the path and the templates of one line. The first look of a product starts visible
    /// and the others hidden.
    /// </summary>
    static PlayableObjectBase Lay(FacilityControl house, SceneObject stage, ProductLine line)
    {
        var laid = new SceneObject("line", stage.Transform).Add<FacilityLoopCreateObject>();
        (laid.facilityControl, laid.pathRoot, laid.speed, laid.createMarginTime) =
            (house, Chain("way", laid.Transform, line.Way), line.Speed, line.Every);
        laid.createType = line.IsByScript ? FacilityLoopCreateObject.CreateType.FromAI : FacilityLoopCreateObject.CreateType.Order;
        laid.easeType = FacilityLoopCreateObject.EaseType.RotateLerp;
        laid.productObjects = [new() { Objects = [.. line.Looks.Select((look, i) => new FacilityLoopCreateObject.Product.ObjectData
        {
            ProductObject = Template(stage, look, line.CanHop),
            DefaultVisible = i == 0,
        })] }];
        // Puts oneIn - 1 entries of the common product before one rare entry: oneIn = 4 gives
        // three common and one rare. The common entries are one shared object, so its template is
        // made only once. oneIn must be at least 1, since Repeat throws on a negative count.
        if (line.Rare is var (rare, oneIn, leaves))
            laid.productObjects =
            [
                .. Enumerable.Repeat(laid.productObjects[0], oneIn - 1),
                new() { Objects = [new()
                {
                    ProductObject = leaves is null ? Template(stage, rare, canHop: false) : Leaving(stage, rare, leaves()),
                    DefaultVisible = true,
                }] },
            ];
        line.Lay(laid.pathRoot);
        return laid;
    }

    /// <summary>
    /// Uses the stage's own part as the template, not a copy. Only a hopping one needs a joint and
    /// animator: the trigger plays the hop once, and then it returns to Still.
    /// </summary>
    static SceneObject Template(SceneObject stage, string part, bool canHop)
    {
        var template = canHop ? Joint(stage, part) : Take(stage, part).Owner;
        if (canHop)
        {
            AnimationClip hop = Clip.Make("hop", 0.5f)
                .Bone(MovingPart)
                .Lift((0, 0), (0.2f, 0.14f), (0.36f, 0), (0.5f, 0))
                .Stretch((0, 1), (0.08f, 0.8f), (0.2f, 1.15f), (0.38f, 0.85f), (0.5f, 1));
            template.Add<Animator>().Controller = new ControllerMaker(part).Trigger(Hop).Layer("Base Layer")
                .State("Still", Clip.Make("still", 1f)).When(Hop).Go("Hop").State("Hop", hop).After().Go("Still");
        }
        // Switched off, so the part no longer shows at the place where the clay has it.
        template.SetActive(false);
        return template;
    }

    /// <summary>
    /// Like Template, but a flag starts the given clip and lowering it leads back to Still. The
    /// clip has to address the part as MovingPart, the name Joint gives it.
    /// </summary>
    static SceneObject Leaving(SceneObject stage, string part, AnimationClip how)
    {
        var template = Joint(stage, part);
        template.Add<Animator>().Controller = new ControllerMaker(part).Bool(ProductLine.IsLeaving).Layer("Base Layer")
            .State("Still", Clip.Make("still", 1f)).When(ProductLine.IsLeaving).Go("Leave").State("Leave", how)
            .Unless(ProductLine.IsLeaving).Go("Still");
        template.SetActive(false);
        return template;
    }
}
