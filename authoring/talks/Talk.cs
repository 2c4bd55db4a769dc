using System.Numerics;
using System.Text.RegularExpressions;
using Authoring.Areas;
using Mewkin2;
using static Mewkin2.EyeFacialExpression;
using static Mewkin2.MouthFacialExpression;

namespace Authoring.Talks;

/// <summary>How somebody looks while it talks.</summary>
public enum Mood
{
    Calm,
    Glad,
    Proud,
    Dreamy,
    Surprised,
    Down,
    Cross,
    Sleepy,
    Wink,
}

/// <summary>
/// Writes a talk down, line by line. It refuses what could not be played: a gesture that nobody knows, a place without
/// anybody, answers without words, or a line that doesn't fit into its balloon.
/// </summary>
public sealed partial class Talk(string name)
{
    /// <summary>Fits into the balloon, in letters: a line, and all of them.</summary>
    const int LongestLine = 21, MostLines = 3;

    const int MostAnswers = 3, MostActors = 5;
    const float TurnTime = 0.3f, HalfTurned = 28;

    static readonly Dictionary<Mood, (EyeFacialExpression Eyes, MouthFacialExpression Mouth)> faces = new()
    {
        [Mood.Glad] = (No03_Smile, No3_OpenBig), [Mood.Proud] = (No03_Smile, No2_OpenSmall), [Mood.Dreamy] = (No02_HalfClosed, No2_OpenSmall), [Mood.Surprised] = (No06_Surprised, No3_OpenBig),
        [Mood.Down] = (No11_Sad, No1_Default), [Mood.Cross] = (No09_Angry, No2_OpenSmall), [Mood.Sleepy] = (No04_Sleep, No1_Default), [Mood.Wink] = (No08_Wink, No2_OpenSmall),
    };

    /// <summary>Stands for the names that players give.</summary>
    const string LongName = "ニャニャニャニャ";

    [GeneratedRegex(@"\$\{\w+\}")]
    private static partial Regex AnyName();

    readonly List<CmdBase> steps = [];
    readonly HashSet<int> actors = [0];
    readonly Dictionary<int, Mood> moods = [];
    int labels;

    public string Name => name;

    T Add<T>(T step) where T : CmdBase
    {
        step.Name = step.cmdName = typeof(T).Name[3..];
        steps.Add(step);
        return step;
    }

    Exception Wrong(string what) => new InvalidOperationException($"{name}: {what}");

    int Check(int actor) => actors.Contains(actor) ? actor : throw Wrong($"nobody stands at place {actor}");

    void CheckLine(string text)
    {
        var lines = AnyName().Replace(text, LongName).Split('\n');
        if (text == "" || lines.Length > MostLines || Array.Exists(lines, static line => line.Length > LongestLine))
            throw Wrong($"\"{text}\" doesn't fit into the balloon ({MostLines} lines of {LongestLine})");
    }

    /// <summary>A line of the player's partner, with whatever goes along.</summary>
    public Talk Say(string text, string? gesture = null, EmotionID feeling = EmotionID.Null, Mood mood = Mood.Calm, BalloonID balloon = BalloonID.NORMAL) => Say(0, text, gesture, feeling, mood, balloon);

    public Talk Say(int actor, string text, string? gesture = null, EmotionID feeling = EmotionID.Null, Mood mood = Mood.Calm, BalloonID balloon = BalloonID.NORMAL)
    {
        CheckLine(text);
        Look(Check(actor), mood);
        // Nobody stays startled or cross while others talk.
        foreach (var (other, felt) in moods.ToArray())
            if (other != actor && felt is (Mood.Surprised or Mood.Cross))
                Look(other, Mood.Calm);
        if (gesture is not null)
            Do(actor, gesture);
        if (feeling != EmotionID.Null)
            Add(new CmdEmotion { slotId = actor, emotionID = feeling, waitType = WaitType.Immediate });
        Add(new CmdMessageN { slotId = actor, message = text, balloonID = balloon });
        return this;
    }

    void Look(int actor, Mood mood)
    {
        if (moods.GetValueOrDefault(actor) == mood)
            return;
        moods[actor] = mood;
        var (eyes, mouth) = faces.GetValueOrDefault(mood, (No01_Default, No1_Default));
        Add(new CmdSetFace { slotId = actor, isEnable = mood != Mood.Calm, eyeType = eyes, mouthType = mouth });
    }

    /// <param name="actor">Who.</param>
    /// <param name="gesture">One of <see cref="TalkGestures"/>.</param>
    /// <param name="wait">The talk goes on when it is over.</param>
    public Talk Do(int actor, string gesture, bool wait = false)
    {
        if (!TalkGestures.Names.Contains(gesture))
            throw Wrong($"nobody knows the gesture {gesture}");
        Add(new CmdAnimation { slotId = Check(actor), key = gesture, waitType = wait ? WaitType.Complete : WaitType.Immediate });
        return this;
    }

    /// <summary>Somebody of the field joins, so far from the partner, turned half to it and half to the player.</summary>
    public Talk Enter(int actor, int charaId, float x, float z, CmdCharIn.CharaType type = CmdCharIn.CharaType.PlayerMewkin)
    {
        if (actor is <= 0 or >= MostActors || !actors.Add(actor))
            throw Wrong($"place {actor} is taken, or there is no such one");
        Add(new CmdCharIn { slotId = actor, charaId = charaId, charaType = type, position = new Vector3(x, 0, z), rotationY = 180 + FirstArea.ViewAngle + MathF.Sign(x) * HalfTurned });
        return LookAtPlayer(actor);
    }

    public Talk Leave(int actor)
    {
        Add(new CmdCharOut { slotId = Check(actor) });
        actors.Remove(actor);
        return this;
    }

    public Talk Walk(int actor, float x, float z, float speed = 1.2f, bool wait = true)
    {
        Add(new CmdMove { slotId = Check(actor), moveType = CmdMove.MoveType.NormalSpeed, position = new Vector3(x, 0, z), unitPerSecond = speed, isForceWalk = speed < 2, waitType = wait ? WaitType.Complete : WaitType.Immediate });
        return this;
    }

    public Talk LookAt(int actor, int other)
    {
        Add(new CmdLookMewkin { slotId = Check(actor), targetSlotId = Check(other), time = TurnTime, waitType = WaitType.Immediate });
        return this;
    }

    public Talk LookAtPlayer(int actor = 0)
    {
        Add(new CmdLookCamera { slotId = Check(actor), time = TurnTime, waitType = WaitType.Immediate });
        return this;
    }

    /// <summary>The player's answers, each with what comes of it. The talk goes on the same way afterwards.</summary>
    public Talk Ask(params (string Text, Action<Talk> Then)[] answers)
    {
        if (answers.Length is < 2 or > MostAnswers)
            throw Wrong($"there must be 2 to {MostAnswers} answers");
        var (first, end) = (labels + 1, $"after-{labels}");
        labels += answers.Length + 1;
        Add(new CmdSelect { selections = [.. answers.Select((answer, i) => new CmdSelect.SelectorInfo { text = answer.Text, label = $"answer-{first + i}", index = i, iconType = i == 0 ? 0 : 1 })] });
        var (present, before) = (actors.ToArray(), moods.ToArray());
        foreach (var (i, (text, then)) in answers.Index())
        {
            if (text == "" || AnyName().Replace(text, LongName).Length > LongestLine - 3)
                throw Wrong($"the answer \"{text}\" is empty or too long");
            Mark($"answer-{first + i}");
            then(this);
            if (!actors.SetEquals(present))
                throw Wrong("an answer may not change who is there");
            foreach (var (actor, mood) in moods.ToArray())
                if (Array.Find(before, known => known.Key == actor).Value != mood)
                    Look(actor, Array.Find(before, known => known.Key == actor).Value);
            Add(new CmdGoto { label = end });
        }
        Mark(end);
        return this;
    }

    public Talk Mark(string label)
    {
        Add(new CmdLabel { label = label });
        return this;
    }

    public Talk Pause(float seconds)
    {
        Add(new CmdDelay { time = seconds });
        return this;
    }

    /// <summary>Nobody says it.</summary>
    public Talk Tell(string text)
    {
        CheckLine(text);
        Add(new CmdNarration { message = text, balloonID = BalloonID.CLOUD });
        return this;
    }

    public Talk Sound(int id)
    {
        Add(new CmdSoundSE { seId = id });
        return this;
    }

    /// <summary>Shows a thing above those who talk; none takes it away.</summary>
    public Talk Show(int? itemId)
    {
        Add(new CmdImageIcon { type = itemId is null ? ImageIconType.Null : ImageIconType.Item, id = $"{itemId}", position = new Vector3(0, 240, 0) });
        return this;
    }

    public Talk Camera(float x, float y, float z, float distance, float seconds = 1, bool wait = true)
    {
        Add(new CmdMoveCamera { position = new Vector3(x, y, z), distance = distance, time = seconds, waitType = wait ? WaitType.Complete : WaitType.Immediate });
        return this;
    }

    public Talk CameraBack(float seconds = 1)
    {
        Add(new CmdCameraReset { time = seconds });
        return this;
    }

    /// <summary>An authored flight.</summary>
    public Talk Fly(string camera)
    {
        Add(new CmdAnimationCamera { fileName = camera });
        return this;
    }

    public Talk Curtain(bool isOpen)
    {
        Add(new CmdFade { fadeType = isOpen ? CmdFade.In : CmdFade.Out });
        return this;
    }

    /// <summary>The wish that the talk is about is read out, with what it is worth. Whatever the player answers, it is taken on.</summary>
    public Talk Wish(params (string Text, Action<Talk> Then)[] answers)
    {
        Add(new CmdOrderMissionSetting());
        Add(new CmdShowInfo { type = CmdShowInfo.ShowInfoType.Mission });
        Ask([.. answers.Select(static answer => (answer.Text, (Action<Talk>)(talk =>
        {
            talk.Add(new CmdShowInfo { type = CmdShowInfo.ShowInfoType.Mission, isShow = false });
            answer.Then(talk);
        })))]);
        Add(new CmdOrderMission());
        return this;
    }

    /// <summary>The wish has come true: its reward flies to the player.</summary>
    public Talk Thank(string gesture)
    {
        if (!TalkGestures.Names.Contains(gesture))
            throw Wrong($"nobody knows the gesture {gesture}");
        Add(new CmdAchievedMission());
        Add(new CmdHideMessage());
        Add(new CmdMissionReward { key = gesture });
        return this;
    }

    /// <summary>Another step, for what talks rarely need.</summary>
    public Talk With(CmdBase step)
    {
        Add(step);
        return this;
    }

    public TalkScriptData Make()
    {
        if (!steps.Exists(static step => step is CmdMessageN or CmdNarration))
            throw Wrong("nobody says a word");
        var marks = steps.OfType<CmdLabel>().Select(static mark => mark.label).ToHashSet();
        foreach (var wanted in steps.OfType<CmdGoto>().Select(static jump => jump.label))
            if (!marks.Contains(wanted))
                throw Wrong($"there is no label {wanted}");
        Add(new CmdExit());
        return new TalkScriptData { Name = name, commandList = [.. steps] };
    }
}
