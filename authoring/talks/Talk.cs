using System.Text.RegularExpressions;
using Authoring.Areas;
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
    const float TurnTime = 0.3f, HalfTurned = 6, Pace = 1.2f, Haste = 2.8f;

    /// <summary>Whom an actor looks at who looks at nobody of the talk.</summary>
    const int Player = -1;

    static readonly Dictionary<Mood, (EyeFacialExpression Eyes, MouthFacialExpression Mouth)> faces = new()
    {
        [Mood.Glad] = (No03_Smile, No3_OpenBig),
        [Mood.Proud] = (No03_Smile, No2_OpenSmall),
        [Mood.Dreamy] = (No02_HalfClosed, No2_OpenSmall),
        [Mood.Surprised] = (No06_Surprised, No3_OpenBig),
        [Mood.Down] = (No11_Sad, No1_Default),
        [Mood.Cross] = (No09_Angry, No2_OpenSmall),
        [Mood.Sleepy] = (No04_Sleep, No1_Default),
        [Mood.Wink] = (No08_Wink, No2_OpenSmall),
    };

    /// <summary>Stands for the names that players give.</summary>
    const string LongName = "ニャニャニャニャ";

    [GeneratedRegex(@"\$\{\w+\}")]
    private static partial Regex AnyName();

    readonly List<CmdBase> steps = [];
    readonly HashSet<int> actors = [0];
    readonly Dictionary<int, Mood> moods = [];
    readonly Dictionary<int, int> looks = [];
    readonly Dictionary<int, Vector2> places = [];
    int labels, lastSpeaker = Player;
    bool isAnswering, hasLed;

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
    public Talk Say(
        string text, string? gesture = null, EmotionID feeling = EmotionID.Null, Mood mood = Mood.Calm,
        BalloonID balloon = BalloonID.NORMAL) => Say(0, text, gesture, feeling, mood, balloon);

    public Talk Say(
        int actor, string text, string? gesture = null, EmotionID feeling = EmotionID.Null, Mood mood = Mood.Calm,
        BalloonID balloon = BalloonID.NORMAL)
    {
        CheckLine(text.Spoken());
        Attend(Check(actor), isToPlayer: isAnswering || text.Contains("${USER_NAME}"));
        Look(actor, mood);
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

    /// <summary>
    /// Friends turn to whoever speaks, who turns to the one whom it answers. What the player is told, they tell the player.
    /// </summary>
    void Attend(int speaker, bool isToPlayer)
    {
        if (actors.Count == 1)
            return;
        var answered = lastSpeaker != speaker && actors.Contains(lastSpeaker)
            ? lastSpeaker
            : looks.GetValueOrDefault(speaker, Player) is var seen and not Player && actors.Contains(seen)
            ? seen
            : actors.First(other => other != speaker);
        foreach (var actor in actors)
            LookAt(actor, isToPlayer ? Player : actor == speaker ? answered : speaker);
        lastSpeaker = speaker;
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

    /// <summary>Somebody of the field joins, so far from the partner, turned to the player, and a little to it.</summary>
    /// <param name="actor">Its place in the talk.</param>
    /// <param name="charaId">Who.</param>
    /// <param name="x">To the side.</param>
    /// <param name="z">Away from the player.</param>
    /// <param name="type">What <paramref name="charaId"/> is a number of.</param>
    /// <param name="from">It waits on its side, so far away, until it is to come.</param>
    public Talk Enter(int actor, int charaId, float x, float z, CmdCharIn.CharaType type = CmdCharIn.CharaType.PlayerMewkin, float from = 0)
    {
        if (actor is <= 0 or >= MostActors || !actors.Add(actor))
            throw Wrong($"place {actor} is taken, or there is no such one");
        Add(new CmdCharIn
        {
            slotId = actor,
            charaId = charaId,
            charaType = type,
            position = new Vector3(from == 0 ? x : MathF.CopySign(from, x), 0, z),
            rotationY = 180 + FirstArea.ViewAngle + MathF.Sign(x) * HalfTurned,
        });
        (looks[actor], places[actor]) = (0, new Vector2(x, z));
        return LookAt(actor, Player);
    }

    /// <summary>Whoever waits away from the others takes its place.</summary>
    public Talk Come(int actor, bool isHasty = false) => Walk(actor, places[Check(actor)].X, places[actor].Y, isHasty);

    public Talk Leave(int actor)
    {
        Add(new CmdCharOut { slotId = Check(actor) });
        actors.Remove(actor);
        looks.Remove(actor);
        return this;
    }

    /// <summary>Somebody goes to a place beside the partner, and turns round again.</summary>
    public Talk Walk(int actor, float x, float z, bool isHasty = false)
    {
        Go(actor, x, z, isHasty, WaitType.Complete);
        Add(new CmdMove
        {
            slotId = actor,
            moveType = CmdMove.MoveType.Direction,
            euler = new Vector3(0, 180 + FirstArea.ViewAngle + MathF.Sign(x) * HalfTurned, 0),
            time = TurnTime,
        });
        return this;
    }

    /// <summary>Somebody is off, while the others go on.</summary>
    public Talk RunOff(int actor, float x, float z, bool isHasty = true)
    {
        Go(actor, x, z, isHasty, WaitType.Immediate);
        return this;
    }

    void Go(int actor, float x, float z, bool isHasty, WaitType wait)
    {
        if (hasLed)
            throw Wrong("places count from the partner, who goes last");
        hasLed = Check(actor) == 0;
        Add(new CmdMove
        {
            slotId = actor,
            moveType = CmdMove.MoveType.NormalSpeed,
            position = new Vector3(x, 0, z),
            unitPerSecond = isHasty ? Haste : Pace,
            isForceWalk = !isHasty,
            waitType = wait,
        });
    }

    Talk LookAt(int actor, int other)
    {
        if (looks.GetValueOrDefault(actor, Player) == other)
            return this;
        looks[actor] = other;
        if (other == Player)
            Add(new CmdLookCamera { slotId = actor, time = TurnTime, waitType = WaitType.Immediate });
        else
            Add(new CmdLookMewkin { slotId = actor, targetSlotId = Check(other), time = TurnTime, waitType = WaitType.Immediate });
        return this;
    }

    /// <summary>The player's answers, each with what comes of it. The talk goes on the same way afterwards.</summary>
    public Talk Ask(params (string Text, Action<Talk> Then)[] answers)
    {
        if (answers.Length is < 2 or > MostAnswers)
            throw Wrong($"there must be 2 to {MostAnswers} answers");
        var (first, end) = (labels + 1, $"after-{labels}");
        labels += answers.Length + 1;
        foreach (var actor in actors)
            LookAt(actor, Player);
        Add(new CmdSelect { selections = [.. answers.Select((answer, i) => new CmdSelect.SelectorInfo
        {
            text = answer.Text, label = $"answer-{first + i}", index = i, iconType = i == 0 ? 0 : 1,
        })] });
        var (present, before) = (actors.ToArray(), moods.ToArray());
        foreach (var (i, (text, then)) in answers.Index())
        {
            if (text == "" || AnyName().Replace(text, LongName).Length > LongestLine - 3)
                throw Wrong($"the answer \"{text}\" is empty or too long");
            Mark($"answer-{first + i}");
            isAnswering = true;
            then(this);
            isAnswering = false;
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

    /// <summary>The player is asked for a name, until there is one that will do.</summary>
    public Talk AskName()
    {
        Add(new CmdRename());
        return this;
    }

    /// <summary>Later lines may say it: "${NAME}".</summary>
    public Talk Remember(string name, string text)
    {
        Add(new CmdWriteValue
        {
            writeTargetType = "replaceString", valueType = (int)UITalkTop.WriteValueType.String, key = name, value = text,
        });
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

    /// <summary>Until the talk is over.</summary>
    public Talk Music(int id)
    {
        Add(new CmdSoundBGM { bgmId = id });
        return this;
    }

    /// <summary>Shows a thing above those who talk; none takes it away.</summary>
    public Talk Show(int? itemId)
    {
        Add(new CmdImageIcon
        {
            type = itemId is null ? ImageIconType.Null : ImageIconType.Item,
            id = $"{itemId}",
            position = new Vector3(0, 370, 0),
        });
        return this;
    }

    public Talk Camera(float x, float y, float z, float distance, float seconds = 1, bool wait = true)
    {
        Add(new CmdMoveCamera
        {
            position = new Vector3(x, y, z),
            distance = distance,
            time = seconds,
            waitType = wait ? WaitType.Complete : WaitType.Immediate,
        });
        return this;
    }

    /// <summary>The whole picture leans, by so many degrees.</summary>
    public Talk CameraLean(float degrees, float seconds = 0.5f)
    {
        Add(new CmdMoveRotateCamera { rotation = new Vector3(0, 0, degrees), time = seconds });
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
