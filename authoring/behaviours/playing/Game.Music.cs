using Authoring.Sounds;
using Engine.Animation;
using Mewkin2.Sequences.Chara;
using Mewkin2.Sequences.Playable;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Mewkin2.VisualScripting.PlayDeco;
using Vorneth.Sequences;
using static Authoring.Behaviours.Steps;
using Clip = Engine.Animation.Clip;

namespace Authoring.Behaviours.Playing;

// Nobody here can read notes; all of it can be heard.
static partial class Game
{
    const string Tune = "Tune", IsWrong = "IsWrong", Title = "Title", Beat = "Beat", Dance = "Dance", Before = "Before", Music = "HasMusic";

    /// <summary>It gives way under each stroke.</summary>
    internal static AnimationClip Struck(string part, float length, params float[] beats)
    {
        var clip = Clip.Make($"struck_{part}", length);
        clip.Bone(part).Stretch([
            (0, 1),
            .. beats.SelectMany(static beat => new[] { (beat, 1f), (beat + 0.06f, 0.86f), (beat + 0.16f, 1.06f), (beat + 0.26f, 1f) }),
        ]);
        return clip;
    }

    public static PlayDecoRootStateMachine BeatDrum() => Do("beat the drum", "hammer", 5, EmotionID.Onpu,
        static act => act.On(new PlayableTargetAnimationTrack(), new PlayableTargetAnimationClip
        {
            Name = "drum",
            AnimationClip = Struck("drum", Acts.Motion("hammer").Length * 5, [.. Acts.Beats("hammer", 5)]),
        }),
        "ドンニャ、ドンドンニャ♪", "おなかに ひびくニャ");

    /// <summary>The first one knows the tune. The second one knows most of it.</summary>
    public static PlayDecoRootStateMachine PlayPiano()
    {
        var play = new Machine<PlayDecoRootStateMachine>("play the piano");
        var look = play.Start("Which key was it?", [
            .. LookForOthers(),
            new EntryLoopSpatialSEHandler { Name = "the tune", AudioData = Audio(LifeSounds.Piano), AudioHandlerKey = Tune },
            Wait(0.5f),
        ]);
        var tune = play.State(
            "Play",
            new UnPauseSound { Name = "play", AudioHandlerKey = Tune },
            LookAway(),
            Feel(EmotionID.Onpu),
            Mumble("ねこふんじゃ…ないニャ！", "ポロロン♪"),
            Play(Acts.Of("seq_piano_play", "knead", 9)));
        var what = play.State(
            "What was that?",
            new StopSequence { Name = "paws off" },
            new PauseSound { Name = "stop", AudioHandlerKey = Tune },
            new WriteBool { Name = "heard it", Target = IsWrong },
            Say("…ニャ？"),
            Wait(1.8f));
        var bow = play.State("Applause", CalmDown(), Silence(Tune), Play(Acts.Of("seq_piano_bow", "bow")));
        look.To(tune, When.Done);
        tune.To(bow, IsTapped).To(what, new ConditionBool { Name = "a wrong note", Key = IsWrong, Value = true }).To(bow, When.Done);
        what.To(tune, When.Done);
        bow.To(play.Exit("Encore another time"), When.Done);
        return play;
    }

    public static PlayDecoRootStateMachine PlayAlong()
    {
        var along = new Machine<PlayDecoRootStateMachine>("play along");
        var listen = along.Start("Listen", [.. LookForOthers(), Wait(2.5f, 1.5f)]);
        var join = along.State("Join in", Feel(EmotionID.Onpu), Play(Acts.Of("seq_piano_along", "knead", 2)));
        var wrong = along.State(
            "Oops",
            CalmDown(),
            Sound(LifeSounds.WrongNote),
            new WriteBool { Name = "everybody heard it", Target = IsWrong, Value = true },
            LookAt(Friend),
            Say("…いまのは くしゃみニャ", "ピアノが わるいニャ"),
            Play(Acts.Of("seq_piano_oops", "pause_shy")));
        var again = along.State("Once more", LookAway(), Play(Acts.Of("seq_piano_again", "knead", 5)));
        var joy = along.State("What fun", CalmDown(), Play(Acts.Of("seq_play_joy", "joy")));
        listen.To(joy, IsTapped).To(join, When.Done);
        join.To(joy, IsTapped).To(wrong, When.Done, When.Exists(Friend)).To(again, When.Done);
        wrong.To(again, When.Done);
        again.To(joy, IsTapped).To(joy, When.Done);
        joy.To(along.Exit("Enough"), When.Done);
        return along;
    }

    /// <summary>The gramophone tells what it plays, when the beat begins, and how one dances to it.</summary>
    public static PlayDecoRootStateMachine DanceAlong()
    {
        var dance = new Machine<PlayDecoRootStateMachine>("dance to the music").Given(Title, Beat, Dance, Music, Before);
        var wait = dance.Start("Wait for the music", Wait(0.8f));
        var listen = dance.State(
            "Listen",
            new LoadString { Name = "title", Key = Title, Target = Title },
            new LoadFloat { Name = "beat", Key = Beat, Target = Beat },
            new LoadEngineObject { Name = "dance", Key = Dance, Target = Dance },
            new LoadBool { Name = "is there music?", Key = Music, Target = Music },
            new LoadObject { Name = "who dances already?", Key = Before, Target = Before },
            new WriteObject { Name = "me too", Target = Before, Key = BlackboardKey.Self });
        var ready = dance.State(
            "Ready", new Say { Name = "title" }.Reads(static p => p.Text, Title),
            new Vorneth.VisualScripting.UniversalActions.WaitActionParam { Name = "beat" }.Reads(static p => p.Duration, Beat));
        var ask = dance.State("May I?", LookAt(Before), Play(Acts.Of("seq_dance_ask", "bow")));
        var steps = dance.State(
            "Dance",
            LookAway(),
            Feel(EmotionID.Onpu),
            new Mewkin2.VisualScripting.Chara.PlaySequence { Name = "as the record wants it" }.Reads(static p => p.Sequence, Dance));
        var hum = dance.State("Without music", Say("…じぶんで うたうニャ♪"), Play(Turning("seq_dance_hum", "dance", 3)));
        var back = dance.State(
            "Back to the place",
            CalmDown(),
            new TransformFromEntryPoint { Name = "back" },
            Play(Acts.Of("seq_dance_bow", "bow")));
        wait.To(listen, When.Done);
        listen.To(ready, When.Done);
        ready.To(back, IsTapped).To(hum, When.Done, When.False(Music)).To(ask, When.Done, When.Exists(Before)).To(steps, When.Done);
        ask.To(back, IsTapped).To(steps, When.Done);
        foreach (var way in (StateMaker[])[steps, hum])
            way.To(back, IsTapped).To(back, When.Done);
        back.To(dance.Exit("Enough"), When.Done);
        return dance;
    }

    /// <summary>Once around, a quarter at a time.</summary>
    internal static Act Turning(string name, string motion, int times)
    {
        var act = Acts.Of(name, motion, times);
        var quarter = (int)(Acts.Motion(motion).Length * times * 30 / 4);
        return act.With(new Track(new SelfEventClipTrack(), [.. Enumerable.Range(0, 4)
            .Select(i => new Vorneth.Sequences.Clip(i * quarter, i * quarter + quarter / 2, new RotateDegreeClip { Degree = 90 }))], []));
    }
}
