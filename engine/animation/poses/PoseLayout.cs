using System.Runtime.InteropServices;

namespace Engine.Animation;

/// <summary>
/// The properties that clips move on the animators of a controller, numbered, so that all of them share the work of looking
/// them up: first those of the controller's own clips, then those of others as they come.
/// </summary>
sealed class PoseLayout
{
    /// <summary>So many clips of others come in the course of a day.</summary>
    const int OfOthers = 64;

    readonly Dictionary<TrackTarget, int> numbers = [];
    readonly List<TrackTarget> targets = [];

    /// <summary>The numbers of all clips' tracks, clip after clip, and where those of each clip begin.</summary>
    readonly List<int> maps = [];
    readonly Dictionary<int, int> starts = [];

    public PoseLayout(IEnumerable<AnimationClip> clips)
    {
        foreach (var clip in clips)
            MapOf(clip);
        OwnCount = targets.Count;
        starts.EnsureCapacity(starts.Count + OfOthers);
        maps.EnsureCapacity(maps.Count + OfOthers * Math.Max(2, OwnCount));
    }

    /// <summary>How many the controller's own clips move.</summary>
    public int OwnCount { get; }

    public int Count => targets.Count;
    public TrackTarget this[int number] => targets[number];

    /// <summary>The numbers of a clip's tracks. They hold only until the next clip comes.</summary>
    public ReadOnlySpan<int> MapOf(AnimationClip clip)
    {
        if (!starts.TryGetValue(clip.Id, out var start))
        {
            starts.Add(clip.Id, start = maps.Count);
            foreach (var track in clip.Tracks)
                maps.Add(Number(track.Target));
        }
        return CollectionsMarshal.AsSpan(maps).Slice(start, clip.Tracks.Length);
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
