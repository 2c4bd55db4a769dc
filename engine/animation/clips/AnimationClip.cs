namespace Engine.Animation;

/// <summary>
/// A movement: how properties of an object and all below it change over time, and which methods are called on the way.
/// Made with <see cref="Clip"/>.
/// </summary>
public sealed class AnimationClip : DataAsset
{
    static int lastId;

    [Saved] ClipTrack[] tracks = [];
    [Saved] SwapTrack[] swaps = [];
    [Saved] ClipEvent[] events = [];

    AnimationClip() { }

    internal AnimationClip(string name, float length, bool loops, ClipTrack[] tracks, SwapTrack[] swaps, ClipEvent[] events)
        => (Name, Length, Loops, this.tracks, this.swaps, this.events) = (name, length, loops, tracks, swaps, events);

    /// <summary>In seconds.</summary>
    [field: Saved] public float Length { get; private set; } = 1f;

    /// <summary>Begins again after its end; otherwise it holds its last moment.</summary>
    [field: Saved] public bool Loops { get; private set; }

    /// <summary>By time.</summary>
    public IReadOnlyList<ClipEvent> Events => events;

    /// <summary>The same movement, but what the pose moves keeps to the pose: a wave while sitting, a walk with a full paw.</summary>
    public AnimationClip Keeping(AnimationClip pose)
    {
        var kept = pose.tracks.Select(static track => (track.Target, track.Relative)).ToHashSet();
        return new(
            $"{Name} {pose.Name}", Length, Loops,
            [.. tracks.Where(track => !kept.Contains((track.Target, track.Relative))), .. pose.tracks], swaps, events);
    }

    /// <summary>No other clip had it before, so that what was noted of this one needn't keep it in memory.</summary>
    internal int Id { get; } = Interlocked.Increment(ref lastId);

    internal ClipTrack[] Tracks => tracks;
    internal SwapTrack[] Swaps => swaps;

    /// <summary>The names and paths of all objects that it moves.</summary>
    public IEnumerable<string> Paths => tracks.Select(t => t.Target.Path).Concat(swaps.Select(s => s.Target.Path)).Distinct();

    /// <summary>A moment within the clip for any time since its start.</summary>
    internal float Within(double seconds)
    {
        if (seconds <= 0 && !Loops || Length <= 0f)
            return 0f;
        return Loops ? (float)(seconds - Math.Floor(seconds / Length) * Length) : (float)Math.Min(seconds, Length);
    }
}

/// <summary>Calls a method, by name, of a component beside the player. It takes nothing, or the one argument that is set.</summary>
[Serializable]
public sealed class ClipEvent
{
    ClipEvent() { }

    internal ClipEvent(float time, string method, object? argument)
    {
        (Time, Method) = (time, method);
        switch (argument)
        {
            case string text: Text = text; break;
            case int whole: Whole = whole; break;
            case float number: Number = number; break;
        }
    }

    [field: Saved] public float Time { get; private set; }
    [field: Saved] public string Method { get; private set; } = "";
    [field: Saved] public string Text { get; private set; } = "";
    [field: Saved] public int Whole { get; private set; }
    [field: Saved] public float Number { get; private set; }
}
