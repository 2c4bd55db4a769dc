using Authoring.Motions;
using Engine.Animation;
using Mewkin2;
using Vorneth.Sequences;

namespace Authoring.Behaviours;

/// <summary>Acts of one motion, which begin and end in whatever a Mewkin does by itself.</summary>
static class Acts
{
    const float Fade = 0.2f;

    public static AnimationClip Motion(string name) => ContentBuild.Get<AnimationClip>($"animation/{name}");

    public static Act Of(string name, string motion, int repeat = 1)
        => Of(name, Motion(motion), repeat);

    public static Act Of(string name, AnimationClip motion, int repeat) => Act.OfChara(name, motion.Length * repeat).Animate(motion, fade: Fade);

    /// <summary>An answer to the player: it turns there first, and has a word to say.</summary>
    public static Sequence Answer(string motion, EmotionID emotion, params string[] texts)
        => Of($"seq_tap_{motion}", motion).At(0, Steps.FaceCamera(0.25f)).At(0, Steps.Mew()).At(0.1f, Steps.Feel(emotion)).At(0.1f, Steps.Say(texts));

    /// <summary>Caught on its way, it has no time to turn.</summary>
    public static Sequence Startle(string motion, params string[] texts)
        => Of($"seq_tap_walk_{motion}", motion).At(0, Steps.Mew()).At(0.1f, Steps.Say(texts));
}
