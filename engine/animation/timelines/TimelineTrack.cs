namespace Engine.Animation;

/// <summary>
/// A row of clips of one kind. Derive from it, <see cref="TimelineClip"/> and
/// <see cref="TrackMixer"/> for kinds of your own.
/// </summary>
[Serializable]
public abstract class TimelineTrack
{
    [Saved] List<TimelineClip> clips = [];

    /// <summary>What the director's bindings know the track by.</summary>
    [field: Saved] public string Name { get; set; } = "";

    /// <summary>By their start. Where two overlap, the earlier one fades into the later one.</summary>
    public List<TimelineClip> Clips
    {
        get => clips;
        init => clips = value;
    }

    /// <summary>The kind of object or component that the track acts on.</summary>
    public abstract Type BindingType { get; }

    public virtual float End
    {
        get
        {
            var end = 0f;
            foreach (var clip in clips)
                end = Math.Max(end, clip.End);
            return end;
        }
    }

    /// <summary>Makes what plays the track; each director has its own.</summary>
    public abstract TrackMixer CreateMixer();
}

/// <summary>A stretch of a track.</summary>
[Serializable]
public abstract class TimelineClip
{
    [field: Saved] public string DisplayName { get; set; } = "";
    [field: Saved] public float Start { get; set; }
    [field: Saved] public float Length { get; set; } = 1f;
    [field: Saved] public float FadeIn { get; set; }
    [field: Saved] public float FadeOut { get; set; }

    public float End => Start + Length;
}
