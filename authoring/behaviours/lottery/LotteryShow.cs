/*
 * Declares what the lottery scene is made of: two models, a set of cheers, the event's object tree
 * and the state machines that run in it. Build connects a LotteryExecControl to the drum, the
 * balls, the camera and the materials, and gives the model an Animator with four clips. Perform
 * decides when these clips play: its states start them by name, read from shared keys which act or
 * end is due, and write back when an act is over. A draw goes from the invitation through its acts
 * to a hush, the fall of the balls and one of three endings.
 */
using Authoring.Characters;
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models;
using Engine.Animation;
using Engine.Particles;
using Engine.Rendering;
using Mewkin2.VisualScripting;
using Mewkin2.VisualScripting.Playable.Object;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalConditions;
using static Authoring.Behaviours.Steps;
using static Mewkin2.LotteryExecControl;
using Clip = Engine.Animation.Clip;

namespace Authoring.Behaviours.Lotteries;

/// <summary>The lottery's drum as it is rolled onto the field, and what its keeper makes of each draw.</summary>
sealed class LotteryShow : IContent
{
    // Acts, as the server's words lead to them.
    const int Shake = 1, Gold = 2, Rainbow = 3;

    // Ends, by the best ball.
    const int WhiteEnd = 0, GoldEnd = 1, RainbowEnd = 2;

    /// <summary>
    /// Eye names both the camera's object and the bone that the clips move, so the two cannot drift
    /// apart. Roll and Heart are handler keys: a sound begun under one of them in one state is
    /// paused or stopped under it in another.
    /// </summary>
    const string Eye = "camera", Roll = "Roll", Heart = "Heart", Cheers = "sound/set/lottery_cheers";

    /// <summary>
    /// One flight lasts as long as six gaps, so ball 6 sets out just as ball 0 comes to rest, at
    /// 0.47 seconds.
    /// </summary>
    const float FallTime = 0.42f, BetweenBalls = 0.07f;

    public void Declare(ContentList list)
    {
        list.Model(new LotteryDrum());
        list.Model(new LotteryBall());
        list.Add(
            Cheers,
            static () => new SESet([.. SE_ID.Lottery_Cheers.Select(static id => Audio((uint)id))]) { Name = "lottery_cheers" });
        list.Add("event/evn_0010_1", static () => MewkinContent.Tree("evn_0010_1", Build));
        list.Add(LotteryAIHolder.Path, static () =>
        {
            var scripts = new LotteryAIHolder();
            scripts.Set(Conduct().Make(), Perform().Make());
            return scripts;
        });
    }

    /// <summary>
    /// Six balls make a row, and each further row is shifted by half a ball's distance and set 0.15
    /// back. The division is between whole numbers and must stay so: ball 7 has column 1 and row 1,
    /// which gives x = (1 - 2.5 + 0.5) * 0.17 = -0.17 and z = -0.13 from the tray.
    /// </summary>
    static Vector3 PlaceOf(int ball)
        => LotteryDrum.Tray + new Vector3((ball % 6 - 2.5f + ball / 6 * 0.5f) * 0.17f, LotteryBall.Radius, ball / 6 * -0.15f + 0.02f);

    static void Build(Transform root)
    {
        var show = root.Owner.Add<LotteryExecControl>();
        var model = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new LotteryDrum())), root);
        model.Name = ObjectBase.ModelPrefix + root.Owner.Name;
        show.garaponMoveTrans = model.FindByName(LotteryDrum.Drum)!.Transform;
        show.handleRootTrans = Mark("middle", LotteryDrum.Middle);
        show.execInstructionsEffectTransform = Mark("handle", LotteryDrum.Middle + new Vector3(0, -0.34f, 0.5f));
        show.cameraTrans = Mark(Eye, new(-0.28f, 1.95f, 9.6f));
        // The Animator sits on the model, so the camera has to hang below it for the clips to find
        // it by name.
        show.cameraTrans.SetParent(model.Transform);
        show.cameraTrans.LocalEuler = new Vector3(5.5f, 180, 0);
        // One renderer for each result cell, in the order of the numbers that PlaceOf and NameOf
        // work with.
        show.ballRenderers = [.. Enumerable.Range(0, UILotteryResult.ResultCellNum).Select(i => AddBall(model.Transform, i))];
        show.defaultBallMaterial = Coat("#F3EDE4");
        show.ballMaterials =
        [
            new() { key = "white", material = Coat("#F3EDE4") },
            new() { key = "gold", material = Coat("#FFC22E"), effectId = EffectId.Lottery_Ball_First },
            new() { key = "rainbow", material = Coat("#FF6F9C"), effectId = EffectId.Lottery_Ball_Special },
        ];
        // EventId and ResultId use the constants that Perform compares with. The index is one
        // higher than the end, because the first entry of PlayableObjects belongs to the drum
        // standing still: a gold end has result 1 and index 2, which is the glitter of twinkles
        // and stars.
        show.assetNameKeys =
        [
            new() { Key = "white", EventId = Shake, ResultId = WhiteEnd, EndBallEffectPlayableIndex = WhiteEnd + 1 },
            new() { Key = "gold", EventId = Gold, ResultId = GoldEnd, EndBallEffectPlayableIndex = GoldEnd + 1 },
            new()
            {
                Key = "rainbow", EventId = Rainbow, ResultId = RainbowEnd, EndBallEffectPlayableIndex = RainbowEnd + 1,
                HaveBell = true,
            },
        ];
        show.ballDropSounds =
        [
            new() { Count = 1, Sound = SE_ID.Lottery_Ball },
            new() { Count = UILotteryResult.ResultCellNum, Sound = SE_ID.Lottery_Balls },
        ];
        show.tapSound = SE_ID.UI_RaiseAndLower;
        show.startDragSound = SE_ID.Lottery_Handle;
        show.garaponTapRotateAudioSet = SE_ID.Lottery_Turn;
        show.autoRotationCurve = new Curve(new CurveKey(0, 420), new CurveKey(1.6f, 520), new CurveKey(3.2f, 0));

        // These state names are what Move asks for in Perform, so a state renamed here must be
        // renamed there too.
        var parts = model.Add<Animator>();
        parts.Controller = new ControllerMaker("ctl_lottery").Layer("Base Layer").State("rest", Rest()).State("fall", Fall())
            .State("ring", Ring()).State("tremble", Tremble()).After().Go("rest");
        var playable = root.Owner.Add<LotteryPlayable>();
        playable.AddAnimator(parts);
        // By the numbers under which the drum names them: what stands still, and one for each end.
        playable.PlayableObjects.AddRange([
            Glitter(root, 1, ["puff"], [Color.White]),
            Glitter(root, 3, ["puff", "dot"], FeatureEffects.Silver),
            Glitter(root, 7, ["twinkle", "star"], FeatureEffects.Gold),
            Glitter(root, 11, ["star", "star-pink", "star-green", "twinkle"], SharedEffects.Party),
        ]);

        // The check gets the playable together with the scripts that use it, so it has to come
        // after the Animator and the effects have been added.
        StageCheck.Run(playable, ContentBuild.Get<LotteryAIHolder>(LotteryAIHolder.Path).Scripts);
        var keeper = new SceneObject("keeper", root);
        keeper.Transform.LocalPosition = new Vector3(-1.14f, 0, 0.3f);
        show.mewkin = keeper.Add<PerformingMewkin>();
        MewkinWardrobe.Dress(
            CharaContent.AddModel(keeper.Transform, ContentBuild.Get<Material>(MewkinContent.SkinPath(LotteryKeeper.Fur))),
            LotteryKeeper.Clothes);

        Transform Mark(string name, Vector3 at)
        {
            var mark = new SceneObject(name, root).Transform;
            mark.LocalPosition = at;
            return mark;
        }
    }

    /// <summary>Flies out of the drum; the more, the better.</summary>
    static PlayableLoopEffect Glitter(Transform root, int rate, string[] sprites, Color[] colors)
    {
        var mouth = new SceneObject("glitter", root);
        mouth.Transform.LocalPosition = LotteryDrum.Middle + new Vector3(0, 0, 0.2f);
        var system = mouth.Add<ParticleSystem>();
        (system.PlayOnEnable, system.Loop, system.Emitter) = (false, true, new Emitter
        {
            Sprites = Effect.Paper(sprites), Rate = rate, Shape = EmitterShape.Ring(0.5f), Colors = colors,
            Lifetime = (0.7f, 1.1f), Speed = (0.6f, 1.2f), Size = (0.09f, 0.17f), Angle = (0, 360), Spin = (-60, 60),
            SizeOverLife = Over.Pop,
        });
        mouth.Add<ParticleRenderer>();
        var prop = mouth.Add<PlayableLoopEffect>();
        (prop.Effect, prop.isBootFromAI) = (mouth.Add<ParticleEffect>(), true);
        return prop;
    }

    static MeshRenderer AddBall(Transform model, int number)
    {
        // Only the mesh is taken from the ball's template. The outer object carries the name and
        // the resting place, and is what the clips move; the visible shape hangs below it.
        var mesh = ContentBuild.Get<Template>(ModelPackages.PathOf(new LotteryBall())).Root.Find<MeshRenderer>(inactive: true)!.Mesh!;
        var place = new SceneObject(NameOf(number), model).Transform;
        place.LocalPosition = PlaceOf(number);
        return Workshop.Add("shape", mesh, Coat("#F3EDE4"), place, far: false);
    }

    /// <summary>
    /// Objects and clips both take the name from here; if they differed, a clip would no longer
    /// reach its ball.
    /// </summary>
    static string NameOf(int ball) => $"ball_{ball}";

    static Material Coat(string color)
    {
        // The name leaves out the leading #, so "#FFC22E" becomes "mat_lottery_FFC22E".
        var coat = Workshop.Plain();
        (coat.Name, coat.Color) = ($"mat_lottery_{color[1..]}", Color.Hex(color));
        return coat;
    }

    // The camera comes nearer to the balls, and then to the bell. From its own place the whole drum is seen.
    static readonly Vector3 AtTheTray = new(-0.16f, -0.28f, -1.7f), AtTheBell = new(-0.1f, -0.1f, -1.1f);

    /// <summary>
    /// Both points are offsets from the camera's own place, so a zero vector means the view of the
    /// whole drum.
    /// </summary>
    static ClipMaker Look(ClipMaker clip, Vector3 from, Vector3 to, float end)
    {
        clip.Bone(Eye).Move((0, from.X, from.Y, from.Z), (end, to.X, to.Y, to.Z));
        return clip;
    }

    /// <summary>
    /// Both ends of the camera's move are zero, which brings it back to its own place, and each
    /// ball is switched off until Fall shows it.
    /// </summary>
    static AnimationClip Rest() => Balls(
        Look(Clip.Make("lottery rest", 1f), default, default, 1f),
        static (clip, ball) => clip.Active(NameOf(ball), (0, false))).Loop();

    /// <summary>Something in there wants to get out.</summary>
    static AnimationClip Tremble()
    {
        // The balls are kept hidden here as well. The stretch begins and ends at 1, so the drum
        // has its true size when the next clip takes over.
        var clip = Balls(Clip.Make("lottery tremble", 1.2f), static (clip, ball) => clip.Active(NameOf(ball), (0, false)));
        clip.Bone(LotteryDrum.Drum).Stretch(
            (0, 1), (0.08f, 1.07f), (0.2f, 0.94f), (0.32f, 1.06f), (0.46f, 0.95f), (0.6f, 1.05f), (0.76f, 0.97f), (0.95f, 1.02f),
            (1.2f, 1));
        return clip;
    }

    /// <summary>One after the other they drop out of the drum, and roll to their places.</summary>
    static AnimationClip Fall() => Balls(
        Look(Clip.Make("lottery balls", BetweenBalls * UILotteryResult.ResultCellNum + FallTime + 0.4f), default, AtTheTray, 1.2f),
        static (clip, ball) =>
        {
            // Ball 3 starts at 0.26, touches the tray at about 0.45, hops once and lies still at
            // 0.68. The clip's length grows with the number of balls and leaves about 0.4 seconds
            // after the last one has landed.
            var start = 0.05f + ball * BetweenBalls;
            var end = PlaceOf(ball);
            // The keys are offsets from the ball's resting place. Subtracting that place lets all
            // balls leave from the same point below the drum's middle, and the last key of zero
            // puts each exactly where PlaceOf wants it.
            var from = LotteryDrum.Middle + new Vector3(0.1f, -0.46f, 0.1f) - PlaceOf(ball);
            // Hidden until its own start, or the waiting balls would be seen hanging at the mouth
            // of the drum.
            clip.Active(NameOf(ball), (0, false), (start, true));
            clip.Bone(NameOf(ball)).Move(
                (0, from.X, from.Y, from.Z),
                (start, from.X, from.Y, from.Z),
                (start + FallTime * 0.45f, from.X * 0.6f, 0, from.Z * 0.5f),
                (start + FallTime * 0.7f, from.X * 0.25f, 0.07f, from.Z * 0.2f),
                (start + FallTime, 0, 0, 0));
        });

    static AnimationClip Ring()
    {
        // Begins where Fall left the camera, so that the view does not jump between the two clips.
        var clip = Look(Clip.Make("lottery bell", 1.5f), AtTheTray, AtTheBell, 0.5f);
        clip.Bone(LotteryDrum.Bell).Swing(z: 34, times: 5);
        return clip;
    }

    static ClipMaker Balls(ClipMaker clip, Action<ClipMaker, int> move)
    {
        // Calls the given step once for each result cell, so that no clip forgets a ball that
        // Build has made.
        for (var i = 0; i < UILotteryResult.ResultCellNum; i++)
            move(clip, i);
        return clip;
    }

    /// <summary>The drum itself has nothing to decide.</summary>
    static Machine<FacilityConductorRootStateMachine> Conduct()
    {
        var drum = new Machine<FacilityConductorRootStateMachine>("lottery drum");
        // A single state that waits without end; the course of the draw lies in Perform.
        drum.Start("Rest", new Mewkin2.VisualScripting.InfinityWait { Name = "rest" });
        return drum;
    }

    static UniversalActionParam Move(string state)
        => new Mewkin2.VisualScripting.Playable.PlayAnimation { Name = state, StateName = state };
    static UniversalActionParam Act(string motion, int times = 1) => Play(Acts.Of($"seq_lottery_{motion}", motion, times));

    /// <summary>He invites, holds his breath, and is happier about each prize than anybody.</summary>
    static Machine<CommonRootStateMachine> Perform()
    {
        var keeper = new Machine<CommonRootStateMachine>("lottery keeper").Given(
            Key_Lottery_End_Open, Key_Lottery_Garapon_Start, Key_Lottery_Event_Animation, Key_Lottery_Event_End,
            Key_Lottery_End_Exec, Key_Lottery_PlayBallsEffect, Key_Lottery_Start_Bell_Animation, Key_Lottery_Result_Animation_Id,
            Key_Lottery_Exec_Count, Key_Lottery_Exec_Performance, Key_Lottery_Garapon_Effect_Id, Key_Performance_RareStartIndex,
            Key_EndBallEffectPlayableIndex, Key_Lottery_StopBallsEffect);
        var wait = keeper.Start(
            "Wait for the player",
            new EntryLoopSystemSEHandler { Name = "drum roll", AudioData = Audio(SE_ID.Lottery_Roll), AudioHandlerKey = Roll },
            Wait(0.2f));
        var invite = keeper.State("Invite", Act("wave"), Wait(3f));
        var cheer = keeper.State("Cheer", Act("clap", 2));
        // Begin comes first in all three acts: the drum trembles, the roll sounds again and the
        // light for this act goes on. Ready puts that light out.
        var shake = keeper.State("Clap with the drum", [.. Begin(), Act("clap", 2)]);
        var gold = keeper.State("Something shines", [.. Begin(), Feel(EmotionID.Kira), Act("surprise")]);
        var rainbow = keeper.State("It can't be", [.. Begin(), Feel(EmotionID.Surprise), Act("hop")]);
        // He has seen many draws, and feels it before anybody else.
        var sense = keeper.State(
            "Something is different",
            Move("tremble"),
            new PlayIntervalSystemSE
            {
                Name = "heartbeat", AudioData = Audio(SE_ID.Lottery_Heart), AudioHandlerKey = Heart, Interval = 0.5f,
            },
            Feel(EmotionID.Question),
            Act("sniff"));
        // Ends an act: its light goes out, its number is set back to 0 and the drum is told. GoOn
        // waits until this state is done, because a number left at 1 would send him straight back
        // into the shake.
        var ready = keeper.State(
            "Ready for more",
            new StopObject { Name = "dark again" }.Reads(static p => p.Slot, Key_Lottery_Garapon_Effect_Id),
            Write(Key_Lottery_Event_Animation, 0),
            Write(Key_Lottery_Event_End, true));
        // The moment before is the loudest one.
        var hush = keeper.State(
            "Hush",
            new PauseSystemSound { Name = "not a sound", AudioHandlerKey = Roll },
            new StopSystemSound { Name = "not a sound", AudioHandlerKey = Heart },
            CalmDown(),
            Wait(0.35f));
        var longer = keeper.State(
            "Not yet",
            new PlayLoopSystemSE { Name = "his heart races", AudioData = Audio(SE_ID.Lottery_Heart), AudioHandlerKey = Heart },
            Feel(EmotionID.Surprise),
            Wait(0.8f));
        // The heartbeat and the roll are ended for good here, whether he came by way of the longer
        // wait or not. The light is chosen by the end's own index, not by that of the last act.
        var fall = keeper.State(
            "Out they come",
            new StopSystemSound { Name = "at last", AudioHandlerKey = Heart },
            new StopSystemSound { Name = "that was it", AudioHandlerKey = Roll },
            new RunObject { Name = "light" }.Reads(static p => p.Slot, Key_EndBallEffectPlayableIndex),
            Move("fall"),
            Write(Key_Lottery_PlayBallsEffect, true),
            Act("hop"));
        // Only something rare is worth the bell; every end tells the drum that it has begun.
        var nod = keeper.State("Well, well", Write(Key_Lottery_Start_Bell_Animation, true), Act("nod"));
        var joy = keeper.State("Well done", Write(Key_Lottery_Start_Bell_Animation, true), Cheer(), Feel(EmotionID.Onpu), Act("joy"));
        var ring = keeper.State(
            "Ring the bell", Write(Key_Lottery_Start_Bell_Animation, true), Move("ring"), Cheer(), Feel(EmotionID.Happy),
            Act("joy", 3));
        wait.To(invite, When.True(Key_Lottery_End_Open));
        // GoOn uses hush, shake, gold and rainbow, so it can be called only after these states
        // exist. Without further conditions, as here, he breaks off his motion as soon as the drum
        // calls.
        GoOn(invite);
        GoOn(cheer);
        // The old act must be forgotten first.
        GoOn(ready, When.Done);
        // Transitions are tried in the order in which they are added. With a rare start index of 1
        // or more he goes on to sense it; with 0 the second transition leads to ready.
        shake.To(sense, When.Done, new IntGreaterThanOrEqualConditionParam { Name = "something rare is to come", Value2 = 1 }
            .Reads(static p => p.Value1, Key_Performance_RareStartIndex)).To(ready, When.Done);
        foreach (var act in (StateMaker[])[sense, gold, rainbow])
            act.To(ready, When.Done);
        // After more than one act, and with more than one ball to come, nobody can stand it any longer.
        hush
            .To(
                longer, When.Done,
                new IntGreaterThanConditionParam { Name = "several balls", Value2 = 1 }.Reads(static p => p.Value1, Key_Lottery_Exec_Count),
                new IntGreaterThanOrEqualConditionParam { Name = "several acts", Value2 = 10 }
                    .Reads(static p => p.Value1, Key_Lottery_Exec_Performance))
            .To(fall, When.Done);
        longer.To(fall, When.Done);
        nod.To(keeper.State("Tidy up", Write(Key_Lottery_StopBallsEffect, true)), When.Done);
        // Added after GoOn's transitions, so a waiting act or the end of the draw comes before
        // another wave.
        invite.To(cheer, When.True(Key_Lottery_Garapon_Start)).To(invite, When.Done);
        cheer.To(cheer, When.Done);
        // White and gold are tested by number, and whatever remains rings the bell, so the
        // transition without a test must stay last.
        fall.To(nod, When.Done, Steps.Is(Key_Lottery_Result_Animation_Id, WhiteEnd))
            .To(joy, When.Done, Steps.Is(Key_Lottery_Result_Animation_Id, GoldEnd)).To(ring, When.Done);
        return keeper;

        static UniversalActionParam[] Begin() =>
        [
            Move("tremble"),
            new UnPauseSystemSound { Name = "drum roll", AudioHandlerKey = Roll },
            new RunObject { Name = "light" }.Reads(static p => p.Slot, Key_Lottery_Garapon_Effect_Id),
        ];
        static UniversalActionParam Cheer()
            => new PlaySystemRandomSE { Name = "everybody cheers", RandomSet = ContentBuild.Get<SESet>(Cheers) };

        // The end of the draw is asked for first and so wins over an act that is still set. If
        // neither is set, he stays in the state he is in, or takes that state's own later
        // transitions.
        void GoOn(StateMaker from, params UniversalConditionParam[] when) => from.To(hush, [.. when, When.True(Key_Lottery_End_Exec)])
            .To(shake, [.. when, Steps.Is(Key_Lottery_Event_Animation, Shake)])
            .To(gold, [.. when, Steps.Is(Key_Lottery_Event_Animation, Gold)])
            .To(rainbow, [.. when, Steps.Is(Key_Lottery_Event_Animation, Rainbow)]);
    }
}
