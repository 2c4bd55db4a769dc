/*
 * Registers small things and treasure chests of the parks, each as a template to be placed and a
 * second one that shows its removal. A show is built in order: Stage sets up the thing, places for
 * the actors follow, then a clip for the bones, then a sequence that puts clips, sounds and calls
 * in time. Bind comes last, as it ties the sequence's actor names to objects and checks them. Many
 * keys are counted from one moment, Out when pulling and open for the chest.
 */
using Authoring.Areas;
using Authoring.Behaviours;
using Authoring.Characters;
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models;
using Authoring.Models.Costumes;
using Authoring.Models.Islands;
using Authoring.Models.Wild;
using Authoring.Motions;
using Authoring.Sounds;
using Engine.Animation;
using Engine.Particles;
using Mewkin2.Sequences.Timeline;
using Vorneth.Sequences;
using Clip = Engine.Animation.Clip;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring;

/// <summary>What grows on the parks and is washed ashore, each with the show of how it is removed.</summary>
sealed class WildThings : IContent
{
    public const uint Plop = 20300011;
    const uint Creak = 20300012;

    /// <summary>Smells treasures from afar.</summary>
    const string Finder = "chara/chr_20005";

    /// <summary>Actors of the shows, and the show itself.</summary>
    public const string Worker = "worker", Thing = "thing", Show = "show", Visitor = "visitor";

    /// <summary>When it gives way.</summary>
    const float Out = 1.3f, Length = 3.1f;

    /// <summary>
    /// Actor names of the chest's show: the sequence switches and emits by them, and Bind has to be
    /// given the same ones.
    /// </summary>
    const string Gleam = "gleam", Glitter = "glitter";

    /// <summary>
    /// PullOut fetches the crumbs by this path, so they have to be registered along with the shows.
    /// </summary>
    const string Soil = "effect/soil";

    /// <summary>
    /// The number makes the paths: 120001 becomes deco/dec_120001 and, for its show,
    /// deco/dec_120001_removal.
    /// </summary>
    static readonly (int Number, ClayModel Model)[] small =
    [
        (120001, new SleepyWeed()),
        (120002, new RollingStones()),
        (120003, new Driftwood()),
        (120004, new LostBoot()),
        (120011, new SleepyWeed("#C9793F", "#F7B55B")),
        (120012, new RollingStones("#8E8791")),
    ];

    static readonly int[] chests = [120005, 120015];

    public void Declare(ContentList list)
    {
        foreach (var (number, model) in small)
        {
            var (name, source) = ($"dec_{number:D6}", list.Model(model));
            list.Add($"deco/{name}", () => Lay(name, source, static root => root.Add<DecoWasteland>()));
            list.Add($"deco/{name}_removal", () => PullOut($"{name}_removal", source));
        }
        foreach (var number in chests)
        {
            var (name, source) = ($"dec_{number:D6}", list.Model(new TreasureChest()));
            list.Add($"deco/{name}", () => Lay(name, source, static root => root.Add<TreasureControl>()));
            list.Add($"deco/{name}_removal", () => Open($"{name}_removal", source));
        }
        list.Add("ui/wasteland/seqg_ui_wasteland_small_worker", static () => new SequenceGroup
        {
            SequenceDataList = [Gesture("appear", "てつだうニャ"), Gesture("gaze"), Gesture("salute")],
        });
        // The visitor of the chest's show. Its own BindingHolder offers the model's animator under
        // Visitor, the key the show's animation track asks for; Open gives Bind no actor of that
        // name.
        list.Add(Finder, static () => MewkinContent.Tree(ContentList.NameOf(Finder), static root =>
        {
            // Once it has been called to a chest, it stays for a stroll.
            root.Owner.Add<UniqueNPC>().isFreeAction = true;
            var model = CharaContent.AddModel(root, ContentBuild.Get<Engine.Rendering.Material>(MewkinContent.SkinPath(MewkinFur.Patches)));
            MewkinWardrobe.Dress(model, new StrawHat());
            root.Owner.Add<BindingHolder>().entries = [new() { key = Visitor, components = [model.Owner.Get<Animator>()] }];
        }));
        list.Add(Soil, static () => Crumbs());
        SoundEffects.Declare(
            list, Plop,
            static () => new Cue().Puff(500, 300, 0.1, 0, 0.4).Glide(440, 980, 0.12, 0.05, 0.6).Puff(1800, 900, 0.2, 0.12, 0.2),
            0.4);
        SoundEffects.Declare(
            list, Creak,
            static () => new Cue().Glide(140, 210, 0.5, 0, 0.4, 0.06).Notes(Struck.Marimba(), "c5 e5 g5 c6", 0.09, 0.5, 0.6),
            0.4);

        static SequenceGroup.SequenceData Gesture(string motion, params string[] words)
        {
            // Without words the gesture plays alone; with words, speech joins it after 0.2 s. Only
            // "gaze" loops.
            var act = Acts.Of($"seq_small_worker_{motion}", motion);
            return new() { sequence = words is [] ? act : act.At(0.2f, Steps.Say(words)), IsLoop = motion == "gaze" };
        }
    }

    /// <summary>What hung on the roots.</summary>
    static Template Crumbs() => new Effect("soil")
        .Add(new Emitter
        {
            Sprites = Effect.Paper("dot"), Bursts = [new(14), new(5, 0.12f)], Shape = EmitterShape.Cone(40, 0.2f),
            Colors = [Color.Hex("#8A5A3C"), Color.Hex("#B07A4E"), Color.Hex("#6FB552")],
            Lifetime = (0.5f, 0.9f), Speed = (1.4f, 2.8f), Gravity = 5, Size = (0.06f, 0.14f), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.2f, At = new(0, 0.06f, 0) })
        .Done();

    /// <summary>
    /// The control only has to add its component to the root; what it returns is not used.
    /// TreasureControl fits in here because it passes as a DecoWasteland.
    /// </summary>
    static Template Lay(string name, string source, Func<SceneObject, DecoWasteland> control)
    {
        var root = SceneObject.Draft(name);
        control(root);
        PlacedThings.Finish(root, IslandContent.PlaceMoving(source, root.Transform));
        return Template.From(root);
    }

    /// <summary>The carpenter braces itself, pulls, and holds up what comes out.</summary>
    static Template PullOut(string name, string source) => MewkinContent.Tree(name, root =>
    {
        var show = root.Owner.Add<WastelandRemovalDirection>();
        var stage = Stage(root, source);
        // Stands 0.74 to the side of the thing and is turned a quarter, to face it.
        show.mewkin = AddWorker(root, new Vector3(0.74f, 0, 0.1f), -90);
        show.rotationDuration = 0.45f;
        var leave = Clip.Make($"{name}_out", Length);
        // It wobbles wider and wider, from 7 to 11 degrees, comes free at 1.3 s, is highest at
        // 1.55 s and drifts towards the worker while it shrinks to almost nothing by 2.05 s. The
        // wobble's times are fixed, so Out has to stay between 1.1 and 2.2 s to keep the keys in
        // order.
        leave.Bone(Thing).Roll((0, 0), (0.5f, 0), (0.65f, -7), (0.8f, 8), (0.95f, -10), (1.1f, 11), (Out, 0), (2.2f, 200), (Length, 200))
            .Move(
                (0, 0, 0, 0), (Out - 0.08f, 0, 0, 0), (Out + 0.25f, 0.1f, 1.15f, 0), (Out + 0.65f, 0.55f, 0.95f, 0),
                (Length, 0.55f, 0.95f, 0))
            .Stretch((0, 1), (0.6f, 1), (1.1f, 1.18f), (Out, 0.9f), (Out + 0.2f, 1), (Length, 1))
            .Scale((0, 1), (Out + 0.2f, 1), (Out + 0.75f, 0.02f), (Length, 0.02f));
        // The plop comes 0.05 s ahead of the soil, the reward and the completion, which share the
        // moment Out. Joy starts at 2.15 s, just after the thing has shrunk away, and the worker
        // has faded by 2.95 s, before the show ends at 3.1 s.
        show.sequence = Act.OfScene($"seq_{name}", Length)
            .Let(Thing, (0, leave))
            .Let(Worker, (0, Acts.Motion("nod")), (0.35f, Acts.Motion("pull")), (2.15f, Acts.Motion("joy")))
            .Tell(
                Show,
                (Out - 0.05f, Sound(Plop)),
                (Out, new TimelineCallFunctionKey_PlayEffect { Name = "soil", effect = ContentBuild.Get<Template>(Soil) }),
                (Out, Call("GetReward")),
                (Out, Call("Complete")))
            .Fade(Worker, Length - 0.5f, Length - 0.15f);
        // The worker's animator sits below the place that AddWorker returns, so its owner is
        // looked up; bound to the place itself, the worker would come without an animator.
        Bind(root.Owner, [show.sequence], (Thing, stage), (Worker, show.mewkin.Owner.Find<Animator>(inactive: true)!.Owner));
    });

    /// <summary>The lid creaks, the visitor can't believe it.</summary>
    static Template Open(string name, string source) => MewkinContent.Tree(name, root =>
    {
        // The attempts before the opening have fixed times, the last one at 1.4 s, and the squat
        // comes 0.1 s before open; so open has to stay above 1.5 s.
        const float open = 1.9f, length = 3.2f;
        var show = root.Owner.Add<TreasureRemovalDirection>();
        var stage = Stage(root, source);
        show.npcPos = new SceneObject("npc", root).Transform;
        // On the other side lies a ruin.
        (show.npcPos.LocalPosition, show.npcPos.LocalEuler) = (new Vector3(-0.95f, 0, 0.05f), new Vector3(0, 90, 0));
        var lift = Clip.Make($"{name}_open", length);
        // Two vain attempts, 6 and then 9 degrees, each falling shut again; from 1.75 s the lid
        // flies open to 112 degrees, swings back to 98 and settles at 100.
        lift.Bone(TreasureChest.Lid).Pitch(
            (0, 0), (0.8f, 0), (0.9f, -6), (1f, 0), (1.25f, -9), (1.35f, 0), (open - 0.15f, 0), (open + 0.25f, -112),
            (open + 0.45f, -98), (length, -100));
        // The body stretches 0.05 s after each attempt of the lid, ducks at 1.8 s and springs up
        // with the opening. From 2.85 s the chest swells a little and then shrinks away.
        lift.Bone(Thing)
            .Stretch(
                (0, 1), (0.85f, 1), (0.95f, 1.05f), (1.05f, 1), (1.3f, 1.07f), (1.4f, 1), (open - 0.1f, 0.9f),
                (open + 0.15f, 1.1f), (open + 0.35f, 1), (length, 1))
            .Scale((0, 1), (length - 0.35f, 1), (length - 0.22f, 1.08f), (length, 0.02f));
        lift.Bone(TreasureChest.Gold).Lift((0, 0), (open, 0), (open + 0.3f, 0.22f), (open + 0.6f, 0.08f), (length, 0.1f));
        // Unlike in PullOut, completion comes before the reward: at 2 s and 2.6 s, with the turn
        // to the camera between them at 2.2 s. The visitor sniffs until the chest opens, then
        // rejoices.
        show.sequence = Act.OfScene($"seq_{name}", length)
            .Let(Thing, (0, lift))
            .Tell(
                Show,
                (0.2f, new TimelineCallFunctionKey { Name = "StopCameraAim", key = "StopCameraAim", value = 350, subValue = 200 }),
                (open - 0.5f, Sound(Creak)),
                (open + 0.1f, Call("Complete")),
                (open + 0.3f, Call("RotateToCamera")),
                (open + 0.7f, Call("GetReward")))
            .With(new Track(
                new TimelineAnimationTrack { AnimatorBinding = new Binding("npc", Visitor) },
                [Play(0.3f, open, "sniff"), Play(open, length, "joy")], []))

            // Something shines through the gap each time the lid lifts.
            .Switch(Gleam, [
                .. ((float[])[0.85f, 1f, 1.2f, 1.37f]).Select(static second => (second, (KeyBehaviour)new TimelineToggleKey())),
                (open - 0.1f, new TimelineActiveKey()), (length - 0.5f, new TimelineDeactiveKey()),
            ])
            .Emit(Glitter, open, length - 0.6f);
        Bind(root.Owner, [show.sequence], (Thing, stage), (Gleam, Shining(root)),
            (Glitter, Living.Bits(root, new(0, 0.42f, 0), "twinkle", [Palette.Sun, Color.White], 22, 0.2f, goesOn: true)));
    });

    static SceneObject Shining(Transform chest)
    {
        var gleam = Living.Shine(chest, new(0, 0.45f, 0), 1.7f);
        // Has to start switched off, since the sequence toggles it: on at 0.85 s, off at 1 s, on
        // at 1.2 s, off at 1.37 s. Started the other way round, it would shine while the lid is
        // shut.
        gleam.SetActive(false);
        return gleam;
    }

    /// <summary>
    /// Turns seconds into thirtieths and cuts off the rest: 0.3 to 1.9 s becomes 9 to 57, and the
    /// next clip begins at 57, without a gap.
    /// </summary>
    static Vorneth.Sequences.Clip Play(float from, float until, string motion)
        => new((int)(from * 30f), (int)(until * 30f), new TimelineAnimationClip { Name = motion, AnimationClip = Acts.Motion(motion) });

    /// <summary>
    /// The shows send these to the actor Show, which Bind ties to the root, where the removal
    /// component sits. The key is plain text, so the compiler doesn't notice a misspelled one.
    /// </summary>
    public static TimelineCallFunctionKey Call(string key, int value = 0) => new() { Name = key, key = key, value = value };
    public static TimelineCallFunctionKey_PlaySE Sound(uint sound, string name = "sound")
        => new() { Name = name, se = ContentBuild.Get<AudioData>(SoundEffects.PathOf(sound)) };

    /// <summary>The thing as it stood there, below a joint that moves it.</summary>
    public static SceneObject Stage(Transform root, string source)
    {
        // Thing means two objects: as a bone in clips, the model renamed here; as an actor in
        // sequences, this stage above it. The animator has to sit above the model for a clip to
        // move the model as a whole.
        var stage = new SceneObject("stage", root);
        IslandContent.PlaceMoving(source, stage.Transform).Name = Thing;
        stage.Add<Animator>();
        return stage;
    }

    /// <summary>The carpenter as everybody knows it.</summary>
    public static Transform AddWorker(Transform root, Vector3 at, float yaw)
    {
        // The place keeps position and direction, while the animator sits on the model below it,
        // so motions play relative to where the worker was put.
        var place = new SceneObject("mewkin", root).Transform;
        (place.LocalPosition, place.LocalEuler) = (at, new Vector3(0, yaw, 0));
        var worker = new SceneObject("mdl_chr_mewkin", place);
        MewkinContent.Wardrobe.Value.FitOut(
            worker.Transform, ContentBuild.Get<Engine.Rendering.Material>(MewkinContent.SkinPath(MewkinFur.Tabby)));
        MewkinContent.ShareParts(worker);
        MewkinWardrobe.Dress(worker.Transform, new Carpenter());
        worker.Add<Animator>().Controller = ContentBuild.Get<AnimationController>(MewkinMotions.Controller);
        return place;
    }

    /// <summary>Tells a show's sequences who is who, and refuses those that look for somebody else.</summary>
    public static void Bind(SceneObject show, Sequence[] sequences, params (string Name, SceneObject Actor)[] actors)
    {
        show.Add<Director>();
        var cast = show.Add<BindingHolder>();
        // The show's root is always an actor itself. Of the three kinds of component, an actor
        // lists those it has; the missing ones are null and dropped, so the stage brings just its
        // animator.
        cast.entries =
        [
            new() { key = Show, objects = [show] },
            .. actors.Select(static actor => new BindingHolder.Entry
            {
                key = actor.Name, objects = [actor.Actor], components = [.. new Component?[]
                {
                    actor.Actor.Get<Animator>(),
                    actor.Actor.Get<ParticleSystem>(),
                    actor.Actor.Get<ParticleEffect>(),
                }.OfType<Component>()],
            }),
        ];
        // Only now, when the cast is complete; a sequence checked earlier would miss its actors.
        foreach (var sequence in sequences)
            StageCheck.Run(cast, sequence);
    }
}
