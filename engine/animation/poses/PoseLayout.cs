namespace Engine.Animation;

/// <summary>The properties that the clips of a controller move, numbered, so that all its animators share the work of looking them up.</summary>
sealed class PoseLayout
{
    readonly Dictionary<TrackTarget, int> numbers = [];
    readonly Dictionary<AnimationClip, int[]> maps = [];

    public static readonly PoseLayout Empty = new([]);

    public PoseLayout(IEnumerable<AnimationClip> clips)
    {
        foreach (var clip in clips)
            maps.TryAdd(clip, Array.ConvertAll(clip.Tracks, track => Number(track.Target)));
        Targets = [.. numbers.Keys];
    }

    public TrackTarget[] Targets { get; }

    public int[]? MapOf(AnimationClip clip) => maps.GetValueOrDefault(clip);

    public int Find(in TrackTarget target) => numbers.TryGetValue(target, out var number) ? number : -1;

    int Number(in TrackTarget target)
    {
        if (!numbers.TryGetValue(target, out var number))
            numbers.Add(target, number = numbers.Count);
        return number;
    }
}
