using Authoring.Motions;
using Authoring.Sounds;
using Engine.Animation;
using Vorneth.Sequences;

namespace Authoring.Behaviours;

/// <summary>Acts of one motion, which begin and end in whatever a Mewkin does by itself.</summary>
static class Acts
{
    const float Fade = 0.2f;

    /// <summary>What one hears of a motion, and at which seconds of it.</summary>
    static readonly Dictionary<string, (uint Sound, float[] Beats)> Heard = new()
    {
        ["clap"] = (LifeSounds.Paws, [0.2f, 0.6f, 1]),
        ["hammer"] = (LifeSounds.Hammer, [0.52f]),
        ["saw"] = (LifeSounds.Saw, [0.1f]),
        ["chop"] = (LifeSounds.Chop, [0.2f]),
        ["knit"] = (LifeSounds.Knit, [0.1f]),
        ["march"] = (LifeSounds.March, [0]),
        ["nibble"] = (LifeSounds.Nibble, [0.3f]),
        ["cuddle"] = (LifeSounds.Purr, [0.3f]),
    };

    public static AnimationClip Motion(string name) => ContentBuild.Get<AnimationClip>($"animation/{name}");

    /// <param name="repeat">How often the motion is made.</param>
    /// <param name="pose">What part of the body keeps to meanwhile.</param>
    /// <param name="sound">In place of what the motion sounds like elsewhere.</param>
    public static Act Of(string name, string motion, int repeat = 1, AnimationClip? pose = null, uint? sound = null)
    {
        var clip = Motion(motion);
        var act = Act.OfChara(name, clip.Length * repeat).Animate(pose is null ? clip : clip.Keeping(pose), fade: Fade);
        if (Heard.TryGetValue(motion, out var heard))
            foreach (var beat in Beats(motion, repeat))
                act.At(beat, Steps.Sound(sound ?? heard.Sound));
        return act;
    }

    public static Act Of(string name, AnimationClip motion, int repeat)
        => Act.OfChara(name, motion.Length * repeat).Animate(motion, fade: Fade);

    /// <summary>The seconds at which something is struck, over all rounds.</summary>
    public static IEnumerable<float> Beats(string motion, int repeat)
        => Enumerable.Range(0, repeat).SelectMany(round => Heard[motion].Beats.Select(beat => round * Motion(motion).Length + beat));

    /// <summary>On a bench, in a cup or on a stool.</summary>
    public static Act Seated(string name, string motion, int repeat = 1) => Of(name, motion, repeat, RestMotions.Seated());

    /// <summary>An answer to the player: it turns there first, and has a word to say.</summary>
    public static Sequence Answer(string motion, EmotionID emotion, params string[] texts)
        => Of($"seq_tap_{motion}", motion)
            .At(0, Steps.FaceCamera(0.25f))
            .At(0, Steps.Mew())
            .At(0.1f, Steps.Feel(emotion))
            .At(0.1f, Steps.Say(texts));

    /// <summary>Caught on its way, it has no time to turn.</summary>
    public static Sequence Startle(string motion, params string[] texts)
        => Of($"seq_tap_walk_{motion}", motion).At(0, Steps.Mew()).At(0.1f, Steps.Say(texts));
}
