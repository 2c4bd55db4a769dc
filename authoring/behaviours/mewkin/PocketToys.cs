using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models.Costumes;
using Authoring.Sounds;
using Engine.Animation;
using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Common.Conditinal;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Vorneth.VisualScripting.UniversalConditions;
using static Authoring.Behaviours.Branch;
using static Authoring.Behaviours.Steps;
using ChangeController = Mewkin2.VisualScripting.HoldObjectScipt.ChangeController;
using HoldObjectAction = Mewkin2.VisualScripting.RandomAction.HoldObjectAction;

namespace Authoring.Behaviours;

/// <summary>Fancies for which a Mewkin has brought a toy along.</summary>
sealed class PocketToys : IContent
{
    const CharaBase.JointType Paw = CharaBase.JointType.RightGrip, Ground = CharaBase.JointType.MoveJoint;

    /// <summary>What the top understands, and the sandal.</summary>
    const string Pace = "Pace", IsTired = "IsTired", Fall = "Fall", Kick = "Kick", Tilt = "Tilt";

    /// <summary>How a sandal comes to lie, in degrees.</summary>
    const float Upright = 0, OnEdge = 90, UpsideDown = 180;

    /// <summary>Ahead and a little aside, where the Mewkin doesn't hide it.</summary>
    const float Aside = 0.3f, Ahead = 0.55f;

    static readonly (string Name, ClayModel Toy, Func<ControllerMaker> Moves, Func<CharaActionStateMachine> Play, bool IsOuting)[] All =
    [
        ("top", new SpinningTop(), Still, SpinTheTop, true),
        ("weather", new Sandal(), Flying, AskForTheWeather, true),
        ("bubbles", new BubbleRing(), Still, BlowBubbles, false),
    ];

    public static IEnumerable<string> Paths => All.Select(static toy => Fancies.PathOf(toy.Name));

    public void Declare(ContentList list)
    {
        foreach (var (name, toy, moves, play, isOuting) in All)
        {
            list.Model(toy);
            list.Add(Roles.PathOf(toy), () => Roles.MakeGroup(toy, 0, held => held.Add<Animator>().Controller = moves()));
            list.Add(Fancies.PathOf(name), () => new RandomActionData
            {
                Name = name,
                ActionName = name,
                MainAI = play(),
                IsOuting = isOuting,
                HoldObjectGroups = [ContentBuild.Get<Template>(Roles.PathOf(toy)).Root.Get<HoldObjectGroup>()!],
            });
        }
    }

    static UniversalActionParam TakeOut(CharaBase.JointType joint)
        => new HoldObjectAction { Name = "take it out", Label = Roles.Thing, Key = Roles.Thing, Joint = joint };

    /// <summary>It only lies in the paw.</summary>
    static ControllerMaker Still() => new ControllerMaker("toy in the paw").Layer("Base Layer").State("Still");

    static CharaActionStateMachine BlowBubbles()
    {
        var blow = new Machine<CharaActionStateMachine>("blow bubbles");
        var puff = blow.Start(
            "Blow", TakeOut(Paw), FaceCamera(), Surround(FancyEffects.Bubbles), Play(Acts.Of("seq_bubbles", "blow", 2)),
            Mumble("ふーっ…"));
        var cheer = blow.State("Watch them fly", Play(Acts.Of("seq_bubbles_joy", "clap", 2)), Mumble("とんでけニャ〜！", "キラキラニャ！"));
        var tidy = blow.State("Calm down", CalmDown());
        var end = blow.Exit("All gone");
        puff.To(Fancies.Caught(blow, end), IsTapped).To(cheer, When.Done);
        cheer.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return blow;
    }

    static ControllerMaker Spinning()
    {
        var fall = Clip.Make("top_fall", 0.6f);
        fall.Bone(SpinningTop.Body).Move((0, Aside, 0, Ahead), (0.6f, Aside + 0.12f, 0.02f, Ahead))
            .Rotate((0, 0, 0, 20), (0.25f, 0, 60, 52), (0.6f, 0, 110, 48));
        return new ControllerMaker("top on the ground").Float(Pace, 1).Bool(IsTired).Layer("Base Layer")
            .State("Spin", Round(2)).SpeedBy(Pace).When(IsTired).Go("Wobble", 0.3f)
            .State("Wobble", Round(20)).SpeedBy(Pace).Unless(IsTired).Go("Spin", 0.1f)
            .State(Fall, fall);

        static AnimationClip Round(float lean)
        {
            var clip = Clip.Make($"top_round_{lean}", 1.2f).Loop();
            clip.Bone(SpinningTop.Body).Move((0, Aside, 0, Ahead))
                .Rotate([.. Enumerable.Range(0, 7).Select(i => (i * 0.2f, 0f, i * 60f, lean))]);
            return clip;
        }
    }

    /// <summary>It gets slower and begins to wobble. With each tap of the player's it is whipped up again.</summary>
    static CharaActionStateMachine SpinTheTop()
    {
        const string rounds = "Rounds", score = "Score", hum = "Hum";
        const float loss = 0.5f, tired = 1.5f;
        var top = new Machine<CharaActionStateMachine>("spin the top").Given(rounds);
        var show = top.Start(
            "Look what I have", TakeOut(Paw), FaceCamera(), Say("こま、まわすニャ！", "ひっさつわざニャ"), Play(Acts.Of("seq_top_show", "offer")));
        var cast = top.State(
            "Let it go", new ChangeJointHoldObject { Name = "onto the ground", PrevJoint = Paw, NextJoint = Ground },
            new ChangeController { Name = "it spins", Joint = Ground, Controller = Spinning() });

        // In whole turns, so that it comes down to nothing exactly.
        var whip = top.State(
            "Whip it",
            CalmDown(),
            new RandomRangeInt { Name = "a push", Target = Pace, Min = 3, Max = 4 },
            new CastIntToFloat { Name = "its pace", Target = Pace },
            Wobble(false),
            Hum(LifeSounds.Top, hum),
            new LoopSequence { Name = "watch it", Sequence = Acts.Of("seq_top_watch", "follow") },
            Mumble("それっ！", "まわれ まわれ〜！"));
        var spin = top.State(
            "Round and round",
            new SetHoldingObjectAnimationFloat { Name = "so fast", Joint = Ground, ParamName = Pace }.Reads(static p => p.Value, Pace),
            Add(rounds, 3),
            Wait(1.1f));
        var slow = top.State(
            "Slower",
            new OperationCalcFloat { Name = "slower", Target = Pace, Operator = "-", Value2 = loss }.Reads(static p => p.Value1, Pace));
        var wobble = top.State("It wobbles", Wobble(true), Feel(EmotionID.Ase2), Mumble("ふらふらニャ… つついて！", "がんばるニャ〜！"));
        var fall = top.State(
            "There it lies",
            new StopSequence { Name = "oh" },
            CalmDown(),
            Silence(hum),
            Sound(LifeSounds.Rattle),
            new PlayHoldingObjectAnimation { Name = "it falls", Joint = Ground, StateName = Fall },
            Wait(0.7f));
        var tell = top.State(
            "The score",
            new StringFormat { Name = "so often", Target = score, Text = "{0}かい まわったニャ！", ArgsKeys = [rounds] },
            new Say { Name = "so often" }.Reads(static p => p.Text, score),
            Play(Acts.Of("seq_top_proud", "clap", 2)));
        show.To(cast, When.Done);
        cast.To(whip, When.Done);
        whip.To(spin, When.Done);
        spin.To(whip, TappedOnce()).To(slow, When.Done);
        slow.To(fall, When.Done, new FloatEqualConditionParam { Name = "it stands still" }.Reads(static p => p.Value1, Pace))
            .To(wobble, When.Done, new FloatLessThanOrEqualConditionParam { Name = "it is tired", Value2 = tired }
                .Reads(static p => p.Value1, Pace)).To(spin, When.Done);
        wobble.To(spin, When.Done);
        fall.To(tell, When.Done);
        tell.To(top.Exit("Back into the pocket"), When.Done);
        return top;

        static UniversalActionParam Wobble(bool isTired)
            => new SetHoldingObjectAnimationBool { Name = "wobble", Joint = Ground, ParamName = IsTired, Value = isTired };
    }

    static ControllerMaker Flying()
    {
        float[] tilts = [Upright, OnEdge, UpsideDown];
        var wait = Clip.Make("sandal_wait", 1);
        wait.Bone(Sandal.Body).Move((0, 0.1f, 0, 0.25f));
        var sandal = new ControllerMaker("sandal").Trigger(Kick).Float(Tilt).Layer("Base Layer").State("At the foot", wait);
        foreach (var tilt in tilts)
            sandal.If(Tilt, Comparison.Equal, tilt).When(Kick).Go($"Fly {tilt}");
        foreach (var tilt in tilts)
        {
            var fly = Clip.Make($"sandal_fly_{tilt}", 1.3f);
            fly.Bone(Sandal.Body)
                .Move(
                    (0, 0.1f, 0, 0.25f), (0.45f, 0.3f, 1.5f, 0.5f), (0.9f, 0.45f, 0, 0.7f), (1.05f, 0.5f, 0.12f, 0.72f),
                    (1.2f, 0.52f, 0, 0.72f), (1.3f, 0.52f, 0, 0.72f))
                .Rotate([.. Enumerable.Range(0, 9).Select(i => (i * 0.14f, i * 90f, i * 7f, i * tilt / 8))]);
            sandal.State($"Fly {tilt}", fly);
        }
        return sandal;
    }

    /// <summary>
    /// A sandal is kicked into the air, and how it lands is tomorrow's weather. Whoever
    /// wished for another one asks the sandal to think it over.
    /// </summary>
    static CharaActionStateMachine AskForTheWeather()
    {
        const string isClear = "IsClear",
            wantsSun = "WantsSun",
            isSunny = "IsSunny",
            weather = "Weather",
            gesture = "Gesture",
            forecast = "Forecast";
        var ask = new Machine<CharaActionStateMachine>("ask for the weather").Given(isClear);
        var ready = ask.Start(
            "Put it on", TakeOut(Ground), FaceCamera(),
            new RandomBoolPercent { Name = "a wish", Target = wantsSun, TruePercent = 70 }, Wait(0.4f));
        var look = ask.State("Is anybody in the way?", new ExecuteBehaviourTreeParam
        {
            Name = "look ahead",
            Tree = Tree<SubBehaviourTree>(
                "wait for room",
                InOrder(new Mewkin2.BT.Chara.WaitCheckForward { Distance = 1.2f, TimeOut = 3 }, Do(Write(isClear, true)))),
        });
        var later = ask.State("Not now", Say("あたると いたいニャ。あとで…"), Play(Acts.Of("seq_weather_later", "pause_shy")));
        var sun = ask.State("Wish for sun", Say("あした 天気に なーれ！"), Play(Acts.Of("seq_weather_wish", "bow")));
        var puddles = ask.State("Wish for puddles", Say("あした みずたまりに なーれ！"), Play(Acts.Of("seq_weather_wish", "bow")));
        var kick = ask.State("Kick it",
            new RandomFloatPercent
            {
                Name = "how it lands",
                Target = Tilt,
                Table =
                [
                    new() { Num = Upright, Percent = 50 },
                    new() { Num = UpsideDown, Percent = 35 },
                    new() { Num = OnEdge, Percent = 15 },
                ],
            },
            new SetHoldingObjectAnimationFloat { Name = "so", Joint = Ground, ParamName = Tilt }.Reads(static p => p.Value, Tilt),
            new SetHoldingObjectAnimationTrigger { Name = "kick", Joint = Ground, ParamName = Kick },
            Play(Acts.Of("seq_weather_kick", "surprise").At(0.9f, Sound(LifeSounds.Rattle))), Wait(1.6f));
        var (fine, snow, rain) = (Read("はれ", true, "salute"), Read("ゆき", false, "surprise"), Read("あめ", false, "shake_dry"));
        var tell = ask.State(
            "The forecast",
            new StringFormat { Name = "tomorrow", Target = forecast, Text = "あしたは {0}ニャ！", ArgsKeys = [weather] },
            new Say { Name = "tomorrow" }.Reads(static p => p.Text, forecast),
            new PlaySequence { Name = "as it will be" }.Reads(static p => p.Sequence, gesture), Wait(1.8f));
        var glad = ask.State(
            "As wished",
            Feel(EmotionID.Kira),
            Say("いい げたニャ♪", "たのんで よかったニャ"),
            Play(Acts.Of("seq_weather_glad", "clap", 2)));
        var cross = ask.State(
            "Not as wished",
            Feel(EmotionID.Gakkari),
            Say("…げた、かんがえなおすニャ", "あさってで いいニャ…"),
            Play(Acts.Of("seq_weather_cross", "pause_curious")));
        var tidy = ask.State("Calm down", CalmDown());
        ready.To(look, When.Done);
        look.To(later, When.Done, When.False(isClear)).To(sun, When.Done, When.True(wantsSun)).To(puddles, When.Done);
        foreach (var wish in (StateMaker[])[sun, puddles])
            wish.To(kick, When.Done);
        kick.To(snow, When.Done, Lies(new FloatEqualConditionParam(), OnEdge))
            .To(rain, When.Done, Lies(new FloatNotEqualConditionParam(), Upright)).To(fine, When.Done);
        foreach (var answer in (StateMaker[])[fine, snow, rain])
            answer.To(tell, When.Done);
        tell.To(tidy, IsTapped)
            .To(
                glad, When.Done,
                new EqualBool { Name = "as wished" }.Reads(static p => p.Value1, wantsSun).Reads(static p => p.Value2, isSunny))
            .To(cross, When.Done);
        foreach (var end in (StateMaker[])[later, glad, cross])
            end.To(tidy, When.Done);
        tidy.To(ask.Exit("So it will be"), When.Done);
        return ask;

        StateMaker Read(string word, bool isFine, string motion) => ask.State(word, Write(isSunny, isFine),
            new WriteStringActionParam { Name = "the word", Target = weather, Value = word },
            new WriteEngineObjectActionParam
            {
                Name = "the gesture",
                Target = gesture,
                Value = Acts.Of($"seq_weather_{motion}", motion).Make(),
            });

        static UniversalConditionParam Lies(BlackboardBinaryConditionParam<float> compare, float tilt)
        {
            (compare.Name, compare.Value2) = ($"tilt {tilt}", tilt);
            return compare.Reads(static p => p.Value1, Tilt);
        }
    }
}
