using Engine.Animation;

namespace Authoring.Motions;

/// <summary>All clips of the Mewkins, by name.</summary>
static class MewkinMotions
{
    public static SortedDictionary<string, AnimationClip> All { get; } = Collect(
        EverydayMotions.Idle(), EverydayMotions.Walk(), EverydayMotions.Run(), EverydayMotions.Jump(),
        FeelingMotions.Talk(), FeelingMotions.Wave(), FeelingMotions.Clap(), FeelingMotions.Surprise(), FeelingMotions.Joy(), FeelingMotions.Tantrum(), FeelingMotions.Down(),
        RestMotions.SitDown(), RestMotions.Sit(), RestMotions.SitQuietly(), RestMotions.SitUp(), RestMotions.FallAsleep(), RestMotions.Sleep(), RestMotions.WakeUp(),
        WorkMotions.Hammer(), WorkMotions.Knead(), WorkMotions.Break());

    static SortedDictionary<string, AnimationClip> Collect(params AnimationClip[] clips) => new(clips.ToDictionary(clip => clip.Name), StringComparer.Ordinal);
}
