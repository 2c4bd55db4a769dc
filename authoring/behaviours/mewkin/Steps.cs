using Authoring.Effects;
using Authoring.Motions;
using Engine.Animation;
using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Common.Conditinal;
using Vorneth.Sequences;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;

namespace Authoring.Behaviours;

/// <summary>What Mewkins do in most of their behaviours, in a word each.</summary>
static class Steps
{
    const string Effect = "Effect";

    /// <summary>Signs that come along with something to say stand over the balloon.</summary>
    static readonly System.Numerics.Vector3 AboveWords = new(0, 0.4f, 0);

    public static UniversalActionParam Wait(float seconds, float more = 0f)
        => new WaitActionParam { Name = "wait", Duration = seconds, Error = more };
    public static UniversalActionParam Say(params string[] texts)
        => new Say { Name = "say", Texts = Array.ConvertAll(texts, SpokenWords.Spoken) };

    /// <summary>Not every time: an island full of chatter is no rest.</summary>
    public static UniversalActionParam Mumble(params string[] texts)
        => new Say { Name = "mumble", Texts = Array.ConvertAll(texts, SpokenWords.Spoken), Percent = 45 };

    public static UniversalActionParam Mew()
        => new PlaySpatialMewkinSE { Name = "mew", VoiceSet = ContentBuild.Get<SESet>(MewkinVoices.Path) };
    /// <summary>On a screen one hears it as if it stood before one.</summary>
    public static UniversalActionParam MewHere()
        => new PlaySystemMewkinSE { Name = "mew", VoiceSet = ContentBuild.Get<SESet>(MewkinVoices.Path) };

    public static UniversalActionParam Sound(uint id) => new PlaySpatialSE { Name = $"sound {id}", AudioData = Audio(id) };

    /// <summary>Again and again, until <see cref="Silence"/> or until the Mewkin is called away.</summary>
    public static UniversalActionParam Hum(uint id, string key)
        => new PlayLoopSpatialSE { Name = $"sound {id}", AudioData = Audio(id), AudioHandlerKey = key };

    /// <summary>Once in so many seconds, more or less.</summary>
    public static UniversalActionParam NowAndThen(uint id, float every, string key)
        => new PlayIntervalSpatialSE
        {
            Name = $"sound {id}", AudioData = Audio(id), AudioHandlerKey = key, Interval = every, RandomInterval = 0.6f,
        };

    public static UniversalActionParam Silence(string key)
        => new StopSound { Name = "silence", AudioHandlerKey = key, IsImmidiate = false };
    public static AudioData Audio(uint id) => ContentBuild.Get<AudioData>(Sounds.Effects.PathOf(id));

    public static UniversalActionParam Pose(string state, bool wait = true)
        => new PlayAnimation { Name = state, StateName = Known(state), Wait = wait };

    static string Known(string state)
    {
        var states = ContentBuild.Get<AnimationController>(MewkinMotions.Controller).Layers.SelectMany(layer => layer.States)
            .Select(s => s.Name).ToArray();
        return states.Contains(state)
            ? state
            : throw new KeyNotFoundException($"Mewkins have no pose '{state}'; they have {string.Join(", ", states)}");
    }

    public static UniversalActionParam Play(Sequence act) => new PlaySequence { Name = act.Name, Sequence = act };
    public static UniversalActionParam Stroll(float speed, int from, int to)
        => new RandomWalk { Name = "stroll", Speed = speed, PathMin = from, PathMax = to };

    // With a friend, who lies under "Target".
    public static UniversalActionParam FaceFriend() => new TurnToFriend { Name = "turn to the friend" };
    public static UniversalActionParam Tell(string what) => new TellFriend { Name = "tell the friend", Event = what };

    /// <summary>Whoever stands near and has time hears of it.</summary>
    public static UniversalActionParam Spread(string what, float radius = 4f, int most = 5)
        => new TellAround { Name = "tell everybody", Event = what, Radius = radius, Most = most };

    public static UniversalActionParam FaceCamera(float seconds = 0.35f)
        => new RotationToCamera { Name = "face the player", Duration = seconds };
    public static UniversalActionParam Feel(EmotionID emotion) => new PlayEffect
    {
        Name = $"{emotion}",
        EffectKey = Effect,
        emotionID = (EmotionID)NumberedEffects.AtHand((int)emotion),
        offset = emotion is EmotionID.Heart or EmotionID.Onpu or EmotionID.Kira ? default : AboveWords,
    };

    public static UniversalActionParam Surround(int effectId) => new PlayEffect
    {
        Name = $"effect {effectId}",
        EffectKey = Effect,
        type = PlayEffect.TargetType.EffectId,
        effectId = NumberedEffects.AtHand(effectId),
    };
    public static UniversalActionParam LookAt(string whom) => new LookAtCharaStart
    {
        Name = $"look at {whom}", Duration = 0.35f, Axis = Axis.Pitch | Axis.Yaw, OverrideHeadWeight = 0.6f,
        OverrideSpineWeight = 0.15f,
    }.Reads(static p => p.Target, whom);
    public static UniversalActionParam LookAway() => new LookAtCharaEnd { Name = "look away" };
    public static UniversalActionParam CalmDown() => new StopEffect { Name = "calm down", EffectKey = Effect };

    public static UniversalActionParam Write(string key, bool value)
        => new WriteBoolActionParam { Name = key, Target = key, Value = value };
    public static UniversalActionParam Write(string key, float value)
        => new WriteFloatActionParam { Name = key, Target = key, Value = value };
    public static UniversalActionParam Write(string key, int value) => new WriteIntActionParam { Name = key, Target = key, Value = value };

    public static UniversalActionParam Add(string key, int number) =>
        new OperationCalcInt { Name = $"{key} {number:+0;-0}", Target = key, Operator = "+", Value2 = number }
            .Reads(static p => p.Value1, key);

    /// <summary>In a fancy, each tap counts once.</summary>
    public static UniversalConditionParam TappedOnce() => new Mewkin2.VisualScripting.RandomAction.IsTapped { Name = "a tap" };

    public static UniversalConditionParam IsTapped => When.True(BlackboardKey.IsTapped);
    public static UniversalConditionParam Is(string key, int value)
        => new EqualInt { Name = $"{key} is {value}", Value2 = value }.Reads(p => p.Value1, key);
}
