using System.Runtime.CompilerServices;

namespace Engine.Animation;

/// <summary>
/// The properties that clips move on the animators of a controller, numbered, so that all of them share the work of looking
/// them up: first those of the controller's own clips, then those of others as they come.
/// </summary>
sealed class PoseLayout
{
    readonly Dictionary<TrackTarget, int> numbers = [];
    readonly List<TrackTarget> targets = [];

    /// <summary>The numbers of each clip's tracks. Clips that nobody plays any more are forgotten.</summary>
    readonly ConditionalWeakTable<AnimationClip, int[]> maps = [];

    public PoseLayout(IEnumerable<AnimationClip> clips)
    {
        foreach (var clip in clips)
            MapOf(clip);
        OwnCount = targets.Count;
    }

    /// <summary>How many the controller's own clips move.</summary>
    public int OwnCount { get; }

    public int Count => targets.Count;
    public TrackTarget this[int number] => targets[number];

    public int[] MapOf(AnimationClip clip)
    {
        if (!maps.TryGetValue(clip, out var map))
            maps.Add(clip, map = Array.ConvertAll(clip.Tracks, track => Number(track.Target)));
        return map;
    }

    int Number(in TrackTarget target)
    {
        if (numbers.TryGetValue(target, out var number))
            return number;
        numbers.Add(target, number = targets.Count);
        targets.Add(target);
        return number;
    }
}
