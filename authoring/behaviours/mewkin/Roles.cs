/*
 * Turns the table of parts into actions for clothes, together with the things that some parts
 * hold. Declare first registers each thing as a model and as a holdable group built by MakeGroup,
 * then one action for each part, whose state machine comes from Play. Play strings the scenes
 * together: a scene's steps run side by side, and a tap during a scene leads to the bow. Label,
 * key and object name are all Thing, which is how the steps find what MakeGroup has built; the
 * pudding errand borrows MakeGroup and PathOf for its tray.
 */
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models.Building;
using Authoring.Models.Costumes;
using Engine.Animation;
using Engine.Particles;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Steps;
using HoldObjectAction = Mewkin2.VisualScripting.RandomAction.HoldObjectAction;
using IsEnd = Mewkin2.VisualScripting.RandomAction.IsEnd;
using IsStart = Mewkin2.VisualScripting.RandomAction.IsStart;
using PutHoldObject = Mewkin2.VisualScripting.RandomAction.PutHoldObject;

namespace Authoring.Behaviours;

/// <summary>
/// Clothes make the Mewkin: whoever wears them plays the part, when the player taps it and now and then by itself. The
/// table of clothes names the part. Another tap, and it takes its bow.
/// </summary>
sealed class Roles : IContent
{
    /// <summary>Where a part's things are found, and under which name.</summary>
    internal const string Thing = "thing";

    /// <summary>What an umbrella understands.</summary>
    const string IsOpen = "IsOpen", Turn = "Turn";

    /// <summary>
    /// Things are taken up with this grip, and steps that act on a held thing name it again. The
    /// chef alone moves its ladle to the left, after which a step with this joint would no longer
    /// reach it.
    /// </summary>
    const CharaBase.JointType Right = CharaBase.JointType.RightGrip;

    /// <summary>
    /// A thing is tilted forwards as its motions need it. Each scene is what happens
    /// at once; the next one follows when all of it is over.
    /// </summary>
    static readonly (string Name, (ClayModel Model, float Tilt)? Thing, Func<UniversalActionParam[][]> Scenes)[] All =
    [
        ("chef", (new Ladle(), 40), static () =>
        [
            [Say("きょうの おすすめニャ…", "ひみつの あじつけニャ…"), Act("stir", 2)], [
                new ChangeJointHoldObject { Name = "into the other paw", PrevJoint = Right, NextJoint = CharaBase.JointType.LeftGrip },
                Say("あじみは だいじニャ"),
                Act("taste"),
            ],
            [Feel(EmotionID.Kira), Say("おいしいニャ〜！", "もう ひとくちだけ…"), Act("joy", 2)],
        ]),
        ("bee", null, static () =>
        [
            [Say("ぶ〜ん、ぶんぶ〜ん", "みつは どこニャ〜？"), Act("buzz", 2)],
            [Feel(EmotionID.Heart), Say("ハリは もってないニャ", "おはなと まちがえたニャ"), Act("cuddle")],
        ]),
        ("frog", null, static () =>
        [
            [Say("けろっ！ けろけろっ！", "あめよ ふれふれ、けろっ"), Act("hop", 3)], [Feel(EmotionID.Ase2), Say("…ニャ。あっ", "けろ…ニャ"), Act("pause_shy")],
        ]),
        ("strawberry", null, static () =>
        [
            [Feel(EmotionID.Heart), Say("たべごろニャ♪", "あまいニャよ？"), Act("dance", 2)],
            [Feel(EmotionID.Surprise), Say("たべちゃ だめニャ！", "いま、よだれが…"), Act("surprise")],
        ]),
        ("stargazer", (new Spyglass(), 122), static () =>
        [
            [Say("ねがいぼしは どこニャ…", "ふむ、おさかなざが…"), Act("peer")],
            [Surround(FancyEffects.FishInTheSky), Say("あったニャ！", "きょうの うんせい、だいきちニャ"), Act("gaze", 2)],
        ]),
        ("pirate", (new Spyglass(), 122), static () =>
        [
            [Say("しまが みえるぞー…ニャ", "おたからの においニャ！"), Act("peer")],
            [Feel(EmotionID.Kira), Say("おたからは ぜんぶ にぼしニャ！", "かいぞくは ひるねも するニャ"), Act("salute", 2)],
        ]),
        ("festival", null, static () =>
        [
            [Feel(EmotionID.Onpu), Say("あ、それ、ニャンニャンニャン♪", "なつは おどるニャ♪"), Act("dance", 3)],
            [Feel(EmotionID.Kira), Say("たまやニャ〜！", "わたあめ、たべるひとー？"), Act("clap", 3)],
        ]),
        ("penguin", null, static () =>
        [
            [Say("ぺたぺた…ぺたぺた…", "こおりの うえは まかせるニャ"), Act("waddle", 4)],
            [Feel(EmotionID.Ase2), Say("つるっ！ …しばふニャ", "わわっ！"), Act("stumble")],
        ]),
        ("ballerina", null, static () =>
        [
            [Feel(EmotionID.Onpu), Say("いち、に、さん…くるっ！", "みててニャ…それっ！"), Act("twirl")],
            [Feel(EmotionID.Kira), Say("はくしゅは おおきくニャ", "アンコール、いいニャよ？"), Act("bow")],
        ]),
        ("detective", (new Loupe(), 122), static () =>
        [
            [Feel(EmotionID.Question), Say("ふむふむ…この あしあとは…", "おやつが きえた じけんニャ…"), Act("peer")],
            [Feel(EmotionID.Hirameki), Say("はんにんは…ぼくニャ！？", "なぞは とけたニャ！ …たぶん"), Act("surprise")],
        ]),
        ("sleepyhead", null, static () =>
        [
            [Say("おやすみニャ…", "あと ごふん…"), Pose("SleepStart")], [Surround(EffectId.Sleeping), Wait(3.5f, 1.5f)],
            [CalmDown(), Say("はっ！ あさニャ！？", "…まだ よるニャ？"), Pose("SleepEnd")],
        ]),
        ("sunflower", null, static () =>
        [
            [Say("がお〜！ …おひさま！", "ぼくは ひゃくじゅうの おはなニャ！"), Act("roar")],
            [Feel(EmotionID.Happy), Say("おひさまは あっちニャ", "ぽかぽか…ぽかぽか…"), Act("gaze", 2)],
        ]),
        ("postman", (new Letter(), 88), static () =>
        [
            [Say("ゆうびんニャー！", "そくたつニャ！"), Act("march", 2)], [Say("きみに おてがみニャ", "はい、あなたあてニャ"), Act("offer")],
            [
                new SetLifeTimeHoldingObject { Name = "it stays a while", Joint = Right, LifeTime = 6 },
                new PutGroundHoldingObject { Name = "lay it down", Joint = Right },
                Feel(EmotionID.Heart),
                Say("「だいすき」って かいてあるニャ", "さしだしにんは…ひみつニャ！"),
                Act("joy"),
            ],
        ]),
        ("painter", (new Brush(), 130), static () =>
        [
            [Say("ここは…あかニャ！", "うごかないでニャ…"), Act("paint", 2)],
            [Feel(EmotionID.Kira), Say("できたニャ！ …おさかなニャ", "だいめい「おひるごはん」"), Act("joy", 2)],
        ]),
        ("king", (new Biscuit(), 0), static () =>
        [
            [Say("くるしゅうないニャ", "よは おなかが すいたニャ"), Act("pause_proud")],
            .. Enumerable.Range(0, Biscuit.Bites).Select(static i => (UniversalActionParam[])[Bite(Biscuit.Bites - 1 - i), Act("nibble")]),
            [Feel(EmotionID.Ase2), Say("おっと、おうかんが…", "ちいさくて ずれるニャ…"), Act("stumble")],
        ]),
        ("dinosaur", null, static () =>
        [
            [Say("がおーーーっ！！", "しまを たべちゃうぞー！"), Act("roar")],
            [Feel(EmotionID.Heart), Say("…こわかったニャ？", "うそニャ。クッキーが いいニャ"), Act("cuddle")],
        ]),
        ("sheep", null, static () =>
        [
            [Say("ひつじが いっぴき…", "めえ…めえ…"), Act("nod", 2)], [Say("にひき…さん…ぐぅ"), Pose("SleepStart")],
            [Surround(EffectId.Sleeping), Wait(3f, 1f)], [CalmDown(), Say("なんびきまで いったニャ？", "ひつじも ねむいニャ"), Pose("SleepEnd")],
        ]),
        ("skipper", null, static () =>
        [
            [Say("おおなみニャ〜！", "ざっぱーん！"), Act("shake_dry")], [Say("ぬしが かかったニャ！", "おもい…おもいニャ…！"), Act("pull", 2)],
            [Feel(EmotionID.Gakkari), Say("…ながぐつニャ", "…わかめニャ"), Act("pause_shy")],
        ]),
        ("shark", null, static () =>
        [
            [Say("ででん…ででん…", "せびれが みえるニャ…？"), Act("waddle", 3)],
            [Feel(EmotionID.Surprise), Say("がぶーっ！ …なんちゃって", "にぼし、くーださい！"), Act("roar")],
        ]),
        ("toadstool", null, static () =>
        [
            [Say("しーっ…いま、きのこニャ", "…………"), Pose("SitDown")], [Wait(2.5f, 1f)],
            [Feel(EmotionID.Surprise), Say("きのこは しゃべらないニャ！", "みつかったニャ〜"), Pose("SitUp")],
        ]),
        (
            "carpenter", (new Hammer(), 0),
            static () =>
            [
                [Say("トンテンカン、トンテンカン♪", "くぎは まっすぐニャ"), Act("hammer", 4)],
                [
                    new PutHoldObject { Name = "down with it", Label = Thing, Key = Thing, Joint = Right },
                    Feel(EmotionID.Happy),
                    Say("できたニャ！ …なにが？", "いえ、たてほうだいニャ！"),
                    Act("joy"),
                ],
            ]),
        ("sailor", null, static () =>
        [
            [Say("しゅっこう よーい！", "きょうも うみは あおいニャ"), Act("salute")],
            [Feel(EmotionID.Onpu), Say("ヨーソローニャ♪", "ゆれてるのは ぼくニャ"), Act("march", 3)],
        ]),
        ("raindrop", (new Umbrella(), 0), static () =>
        [
            [
                new SetHoldingObjectAnimationBool { Name = "open it", Joint = Right, ParamName = IsOpen, Value = true },
                Say("ぴちょん、ぴちょん♪", "みずたまり、あるかニャ？"),
                Act("hop", 2),
            ],
            [
                new SetHoldingObjectAnimationTrigger { Name = "turn it", Joint = Right, ParamName = Turn },
                new HoldObjectPlayEffect { Name = "drops", Joint = Right },
                Say("くるくる〜♪"),
                Act("dance"),
            ],
            [
                new StopHoldingObjectAnimation { Name = "close it", Joint = Right },
                Feel(EmotionID.Happy),
                Say("ぬれても へいきニャ！", "はれてても きるニャ"),
                Act("shake_dry"),
            ],
        ]),
        ("astronaut", null, static () =>
        [
            [Say("じゅうりょくが ないニャ〜", "こちら ねこ1ごう、どうぞニャ"), Act("waddle", 3)],
            [Feel(EmotionID.Kira), Say("ちいさな いっぽ、おおきな おなかニャ", "ちきゅうは まるい おにぎりニャ"), Act("salute")],
        ]),
        ("ninja", null, static () =>
        [
            [Say("にんぽう、いしの じゅつニャ！", "……いしですニャ"), Pose("SitDown")], [Wait(2.5f, 1f)],
            [Feel(EmotionID.Ase2), Say("…ばれたニャ？", "しっぽが でてたニャ"), Pose("SitUp")], [Act("stumble")],
        ]),
        ("samurai", null, static () =>
        [
            [Say("いざ、じんじょうに…ごはんニャ！", "とつげきニャ〜！"), Act("march", 3)],
            [Feel(EmotionID.Gakkari), Say("おもいニャ、この かぶと…", "はらが へっては…ニャ"), Act("pause_shy")],
        ]),
        ("clown", null, static () =>
        [
            [Feel(EmotionID.Onpu), Say("さあさあ、みててニャ！", "よってらっしゃいニャ♪"), Act("dance", 2)],
            [Feel(EmotionID.Surprise), Say("おっとっとっと！", "わざとニャ！"), Act("stumble")], [Say("はくしゅ〜！", "おひねりは にぼしニャ"), Act("bow")],
        ]),
        ("star", null, static () =>
        [
            [Say("フッ…", "まぶしいのは…ぼくニャ"), Act("pause_cool", 2)],
            [Feel(EmotionID.Kira), Say("サインは あとでニャ", "しゃしん、どうぞニャ"), Act("wave")],
        ]),
    ];

    public void Declare(ContentList list)
    {
        // OfType drops the parts without a thing, as an empty nullable boxes to null. Stargazer
        // and pirate both hold a spyglass at 122, and Distinct folds pairs that are equal in model
        // and tilt. With two different tilts the pairs would stay apart and claim the same path,
        // since PathOf looks only at the type.
        foreach (var (thing, tilt) in All.Select(static part => part.Thing).OfType<(ClayModel, float)>().Distinct())
        {
            list.Model(thing);
            list.Add(PathOf(thing), () => MakeGroup(thing, tilt));
        }
        // The scenes are built inside the factory, so each run gets fresh steps. A part without a
        // thing gets an empty list of groups, and the same test tells Play to leave out the taking
        // up.
        foreach (var (name, thing, scenes) in All)
            list.Add($"chara/role_{name}", () => new UniqueClothesActionData
            {
                Name = name, ActionName = name, MainAI = Play(name, thing is not null, scenes()),
                HoldObjectGroups = thing is { Model: var held }
                    ? [ContentBuild.Get<Template>(PathOf(held)).Root.Get<HoldObjectGroup>()!]
                    : [],
            });
    }

    /// <summary>
    /// The path depends on the model's type alone: a Ladle gives "chara/role_thing_ladle". Two
    /// models of one type therefore share a path, however they differ otherwise.
    /// </summary>
    internal static string PathOf(ClayModel thing) => $"chara/role_thing_{thing.GetType().Name.ToLowerInvariant()}";

    /// <summary>
    /// Nests three objects: the root "things", the held object "thing", and in it the model, also
    /// renamed "thing". The path in Bite starts with that inner name, so renaming the model would
    /// break the king's biscuit. The tilt turns only the model and leaves the held object straight.
    /// </summary>
    internal static Template MakeGroup(ClayModel thing, float tilt, Action<SceneObject>? rig = null)
    {
        var root = SceneObject.Draft("things");
        var held = new SceneObject(Thing, root.Transform).Add<Mewkin2.HoldObject>();
        var model = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(thing)), held.Transform);
        (model.Name, model.Transform.LocalEuler) = (Thing, new Vector3(tilt, 0, 0));
        // Animators go on the held object, above the model, and only after the model is in place.
        // The umbrella has its own rig here; other callers pass theirs as rig, or null for a thing
        // that doesn't move.
        if (thing is Umbrella)
            Rig(held.Owner);
        rig?.Invoke(held.Owner);
        var group = root.Add<HoldObjectGroup>();
        (group.Label, group.HoldObjects) = (Thing, [new() { Key = Thing, HoldObject = held }]);
        return Template.From(root);
    }

    /// <summary>It opens and turns, and drops fly off.</summary>
    static void Rig(SceneObject umbrella)
    {
        // Sizes are pairs of time and scale. While opening, the roof grows from 0.22 to 1.12 at
        // 0.2 seconds and settles at 1 by 0.3, the size that the open state then holds.
        AnimationClip Roof(string name, float seconds, params (float, float)[] sizes)
        {
            var clip = Clip.Make(name, seconds);
            clip.Bone(Umbrella.Roof).Scale(sizes);
            return clip;
        }

        // Three equal steps of 120 degrees in 0.4 seconds keep the speed even, and 360 looks the
        // same as 0, so the return to the open state shows no jump.
        var turn = Clip.Make("turn", 1.2f);
        turn.Bone(Umbrella.Roof).Yaw((0, 0), (0.4f, 120), (0.8f, 240), (1.2f, 360));
        // Opening and Turn leave only when their clips are over, so a change of IsOpen during
        // either takes effect once the umbrella is in Open. Turn is answered only from Open, which
        // is why the raindrop opens the umbrella in one scene and turns it in the next.
        umbrella.Add<Animator>().Controller = new ControllerMaker("umbrella").Bool(IsOpen).Trigger(Turn).Layer("Base Layer")
            .State("Closed", Roof("closed", 1, (0, 0.22f))).When(IsOpen).Go("Opening")
            .State("Opening", Roof("opening", 0.3f, (0, 0.22f), (0.2f, 1.12f), (0.3f, 1))).After().Go("Open")
            .State("Open", Roof("open", 1, (0, 1))).When(Turn).Go("Turn").Unless(IsOpen).Go("Closed", 0.15f)
            .State("Turn", turn).After().Go("Open");
        var drops = new SceneObject("drops", umbrella.Transform);
        drops.Transform.LocalPosition = new Vector3(0, 0.42f, 0);
        // Doesn't play on enable, so that merely taking up the umbrella sheds no drops; the
        // raindrop's second scene asks for them with its own step.
        var system = drops.Add<ParticleSystem>();
        (system.PlayOnEnable, system.Duration, system.Emitter) = (false, 1, new Emitter
        {
            Sprites = Effect.Paper("drop"), Rate = 16, Shape = EmitterShape.Ring(0.3f), Lifetime = (0.4f, 0.6f),
            Speed = (0.8f, 1.2f), Gravity = 3, Size = (0.07f, 0.1f), SizeOverLife = Over.Pop,
        });
        drops.Add<ParticleRenderer>();
        drops.Add<ParticleEffect>();
    }

    /// <summary>
    /// The king calls this once for each bite with falling numbers, from Bites - 1 down to 0, and
    /// each call is a scene of its own, so the biscuit goes piece by piece and a tap can come
    /// between.
    /// </summary>
    static UniversalActionParam Bite(int part)
        => new ChangeVisibleHoldObjectParts { Name = $"bite {part}", Joint = Right, ChildPath = $"{Thing}/{Biscuit.BiteOf(part)}" };

    /// <summary>
    /// Makes the machine for one part: enter, greet if it is the first part, play the scenes in
    /// order, then bow or hand over to the next part. Bow and change are made before the scenes,
    /// because each scene needs a way out to point to.
    /// </summary>
    static CharaActionStateMachine Play(string name, bool hasThing, UniversalActionParam[][] scenes)
    {
        var play = new Machine<CharaActionStateMachine>($"play the {name}");
        var curtain = play.Exit("Curtain");
        // Restoring names no joint, so the ladle is put back even from the left paw. The running
        // sequence is stopped first, since a tap can lead here in the middle of a scene.
        var bow = play.State(
            "Bow", new StopSequence { Name = "that was it" }, CalmDown(),
            new RestoreAllHoldingObject { Name = "put everything back" }, Act("bow"));
        var change = play.State("On to the next part", CalmDown());
        bow.To(curtain, When.Done);
        change.To(curtain, When.Done);
        // Whoever plays several parts greets once.
        var enter = play.Start(
            "Enter", hasThing ? [new HoldObjectAction { Name = "take it up", Label = Thing, Key = Thing, Joint = Right }] : []);
        var greet = play.State("Greet", FaceCamera(), Mew());
        // A part needs at least one scene, or this index throws. With exactly one, the loop below
        // is skipped and this scene is also the last.
        var last = play.State("Scene 1", scenes[0]);
        // The way with the extra condition comes first; the plain one behind it takes later parts
        // straight to their first scene.
        enter.To(greet, When.Done, new IsStart { Name = "the first part" }).To(last, When.Done);
        greet.To(last, When.Done);
        for (var i = 1; i < scenes.Length; i++)
        {
            var next = play.State($"Scene {i + 1}", scenes[i]);
            // The tap is listed ahead of the normal end, so it wins over the next scene. Entering
            // and greeting have no such exit.
            last.To(bow, IsTapped).To(next, When.Done);
            last = next;
        }
        // Three ways out, in order: a tap bows at once, the end of the last part bows too, and the
        // end of an earlier part goes on without a bow. With two parts in a row, the first greets
        // and passes through change, while the second skips the greeting and bows.
        last.To(bow, IsTapped).To(bow, When.Done, new IsEnd { Name = "the last part" }).To(change, When.Done);
        return play;
    }

    /// <summary>
    /// Steps has to be written out, because the Play of this class hides the imported one.
    /// </summary>
    static UniversalActionParam Act(string motion, int times = 1) => Steps.Play(Acts.Of($"seq_role_{motion}", motion, times));
}
