using Engine.Animation;
using Mewkin2.Sequences;
using Mewkin2.Sequences.Chara;
using Vorneth.Sequences;
using Clip = Vorneth.Sequences.Clip;

namespace Authoring.Characters;

/// <summary>Short shows of one animation, which begin and end in whatever a Mewkin does by itself.</summary>
sealed class Gestures : IContent
{
    const int Fade = 5, FramesASecond = 30;

    public static string PathOf(string name) => $"chara/seq_mk_{name}";

    public void Declare(ContentList list)
    {
        foreach (var (name, repeat) in ((string, int)[])[("appear", 1), ("hop", 1), ("salute", 1), ("wave", 1), ("clap", 2), ("joy", 1)])
            list.Add(PathOf(name), () => Make(name, ContentBuild.Get<AnimationClip>($"animation/{name}"), repeat));
    }

    internal static Sequence Make(string name, AnimationClip motion, int repeat)
    {
        var frames = (int)(motion.Length * repeat * FramesASecond);
        // Who appears is not there before, so nothing can fade in.
        Clip[] before = name == "appear" ? [] : [new(0, Fade, new PlayableAnimatorBlendClip())];
        Clip[] clips =
        [
            .. before, new(before.Length, frames - 1, new PlayableCharaAnimationClip { AnimationClip = motion }),
            new(frames - Fade - 1, frames, new PlayableAnimatorBlendClip()),
        ];
        return new Sequence(
            frames, new CharaSequence(), new Track(new PlayableSelfAnimationTrack(), clips, [])) { Name = $"seq_mk_{name}" };
    }
}
