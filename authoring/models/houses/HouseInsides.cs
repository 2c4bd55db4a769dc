using System.Numerics;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models.Islands;
using Authoring.Sounds;
using Engine;
using Engine.Animation;
using Engine.Particles;
using Engine.Rendering;
using Mewkin2;
using WorkSounds = Authoring.Sounds.Effects;

namespace Authoring.Models.Houses;

/// <summary>
/// Puts a house together so that it can be looked into: the shell that everybody knows lifts off a stage, on which the tools,
/// doors, machines and lines of its <see cref="Craft"/> stand where the clay has them.
/// </summary>
static class HouseInsides
{
    /// <summary>Seen only where the player looks in.</summary>
    const string Inside = "_in";

    /// <summary>What moves, below the joint that carries its animator.</summary>
    public const string MovingPart = "part" + Inside;

    /// <summary>How much of its sounds comes through the walls.</summary>
    const float HeardOutside = 0.35f;

    /// <summary>Whoever only sees to the work has left before the house's music begins.</summary>
    const float MusicDelay = 7;

    static readonly Dictionary<int, int> Music = new()
    {
        [1001] = BGM_ID.Facility_GeneralStore, [1002] = BGM_ID.Facility_DepartmentStore, [1003] = BGM_ID.Facility_RadioTower, [1004] = BGM_ID.Facility_ClothesStore,
        [1005] = BGM_ID.Facility_Quarry, [1006] = BGM_ID.Facility_CoffeeShop, [1007] = BGM_ID.Facility_Watchmaker, [1008] = BGM_ID.Facility_FarmLand,
        [1009] = BGM_ID.Facility_PolishYourself, [1010] = BGM_ID.Facility_SalesOutlet, [1011] = BGM_ID.Facility_Simple, [1101] = BGM_ID.Facility_JapaneseStyle,
        [1102] = BGM_ID.Facility_LuxuryStore, [1103] = BGM_ID.Facility_Factory, [1121] = BGM_ID.Facility_MusicBox, [1122] = BGM_ID.Facility_MusicStore, [1123] = BGM_ID.Facility_PoliceStation,
    };

    /// <summary>The shell tips back on this while it goes.</summary>
    static readonly Vector3 Hinge = new(0, 1.2f, -1.3f);

    public static void Declare(ContentList list, int house, Craft craft)
    {
        if (craft.Stage is { } stage)
            list.Model(stage);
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
        var near = new SceneObject("near", model.Transform).Transform;
        var playable = house.Add<FacilityPlayable>();
        if (craft.Stage is { } clay)
        {
            Lift(model.Transform, near);
            var stage = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(clay)), near);
            stage.Name = "inside";
            Equip(playable, house.Get<FacilityControl>()!, stage, craft);
        }
        if (craft.Doorway is { } doorway)
        {
            var light = new SceneObject("doorway", house.Transform).Add<FacilityIndoorLightVector>();
            light.Transform.LocalPosition = doorway;
        }
        if (craft.Glass is var (at, size))
            HangMirror(near, at, size);
        Place(playable, near, craft);
        foreach (var chimney in craft.Chimneys)
            playable.PlayableObjects.Add(Light(house.Transform, chimney));
        if (craft.Sound is null)
            return;
        var sound = near.Owner.Add<PlayableAudio>();
        (sound.audioData, sound.isLoop) = (ContentBuild.Get<AudioData>(WorkSounds.PathOf(SoundOf(number))), true);
        playable.PlayableObjects.Add(sound);
        var control = house.Get<FacilityControl>()!;
        control.defaultOpenRate = HeardOutside;
        (control.bgmId, control.bgmDelay) = (Music.GetValueOrDefault(number, -1), MusicDelay);
    }

    static void HangMirror(Transform near, Vector3 at, Vector2 size)
    {
        var owner = new SceneObject("mirror", near);
        owner.Transform.LocalPosition = at;
        var mirror = owner.Add<FacilityMirror>();
        (mirror.reflectionTrans, mirror.simulate, mirror.mirrorSize, mirror.textureSize) = (owner.Transform, true, size.Y, new(128, 128));
        // Seen from behind, as the mirror's own camera looks through it.
        mirror.mirrorRenderer = new SceneObject("glass", owner.Transform).Add<SpriteRenderer>();
        (mirror.mirrorRenderer.Size, mirror.mirrorRenderer.Enabled) = (size, false);
        mirror.mirrorCamera = new SceneObject("eye", owner.Transform).Add<Camera>();
        (mirror.mirrorCamera.Enabled, mirror.mirrorCamera.Order, mirror.mirrorCamera.Shadows, mirror.mirrorCamera.Clouds) = (false, -10f, false, false);
        (mirror.mirrorCamera.Clear, mirror.mirrorCamera.Background) = (ClearRule.Color, Color.Hex("#F7EBD3"));
        mirror.mirrorCamera.LayerMask = 1 << LayerDefine.Default | 1 << LayerDefine.Indoor;
    }

    static void Equip(FacilityPlayable playable, FacilityControl house, SceneObject stage, Craft craft)
    {
        playable.HoldObjects.AddRange(craft.Tools.Select(tool => Take(stage, tool).Owner.Add<HoldObject>()));
        foreach (var machine in craft.Machines)
            playable.PlayableObjects.Add(Set(playable, Joint(stage, machine.Part), machine));
        foreach (var line in craft.Lines)
            playable.PlayableObjects.Add(Lay(house, stage, line));
        house.m_doorControl = new DoorControl { Doors = [.. craft.Doors.Select(door => Hang(Joint(stage, door.Part), door))] };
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
        playable.MovePathParams = [.. craft.Ways.Select(way => new MovePathParam { root = Chain("way", near, way.Points), Loop = way.IsRing ? MovePath.LoopType.Loop : MovePath.LoopType.PingPong })];
    }

    static Transform Mark(string name, Craft.Place place, Transform near)
    {
        var mark = new SceneObject(name, near).Transform;
        (mark.LocalPosition, mark.LocalEuler) = (place.At, new Vector3(0, place.Yaw, 0));
        if (place.On is { } part)
            mark.SetParent(near.Owner.FindByName(part)!.Transform);
        return mark;
    }

    /// <summary>Points in a row, each turned towards the next.</summary>
    static Transform Chain(string name, Transform parent, Vector3[] points)
    {
        var chain = new SceneObject(name, parent).Transform;
        for (var i = 0; i < points.Length; i++)
        {
            var point = new SceneObject($"{i}", chain).Transform;
            point.LocalPosition = points[i];
            var way = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(0, Math.Min(i, points.Length - 2))];
            point.LocalRotation = Angles.LookAlong(way);
        }
        return chain;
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
        PlayableObjectBase prop;
        if (machine.Work is { } work)
        {
            var animator = joint.Add<Animator>();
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
        (laid.facilityControl, laid.pathRoot, laid.speed, laid.createMarginTime) = (house, Chain("way", laid.Transform, line.Way), line.Speed, line.Every);
        (laid.createType, laid.easeType) = (FacilityLoopCreateObject.CreateType.Order, FacilityLoopCreateObject.EaseType.RotateLerp);
        laid.productObjects = [.. line.Products.Select(part => new FacilityLoopCreateObject.Product { Objects = [new() { ProductObject = Template(stage, part) }] })];
        return laid;
    }

    /// <summary>Puffs of felt, while somebody works and nobody looks in.</summary>
    static FacilityOutOnlyEffect Light(Transform house, Vector3 at)
    {
        var chimney = new SceneObject("chimney", house);
        chimney.Transform.LocalPosition = at;
        var smoke = new SceneObject("smoke", chimney.Transform);
        var puffs = smoke.Add<ParticleSystem>();
        (puffs.Loop, puffs.LeavesBehind, puffs.Emitter) = (true, true, new Emitter
        {
            Sprites = Effect.Paper("puff"), Rate = 1.1f, Colors = [Color.White, Palette.Cream], Lifetime = (2.2f, 3f), Speed = (0.5f, 0.7f), Shape = EmitterShape.Cone(8), Force = new(0.12f, 0.1f, 0),
            Size = (0.34f, 0.55f), Angle = (0, 360), Spin = (-25, 25), SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        });
        smoke.Transform.LocalEuler = new Vector3(-90, 0, 0);
        smoke.Add<ParticleRenderer>();
        var prop = chimney.Add<FacilityOutOnlyEffect>();
        prop.Effect = smoke.Add<ParticleEffect>();
        return prop;
    }

    static SceneObject Template(SceneObject stage, string part)
    {
        var template = Take(stage, part).Owner;
        template.SetActive(false);
        return template;
    }
}
