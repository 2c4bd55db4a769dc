namespace Engine.Animation;

/// <summary>A clip as its mixer sees it at this moment. The weight is 0 outside of the clip.</summary>
/// <param name="Time">In seconds since the clip's start.</param>
public readonly record struct ClipInput(TimelineClip Clip, float Weight, float Time);

/// <summary>Plays one track: brings the clips of each moment together and acts on what is bound.</summary>
public abstract class TrackMixer
{
    ClipInput[] inputs = [];
    (float In, float Out)[] fades = [];

    /// <summary>An object or component; null when nothing is bound, or it is gone.</summary>
    protected object? Bound { get; private set; }

    /// <summary>All clips of the track, the silent ones too.</summary>
    protected ReadOnlySpan<ClipInput> Inputs => inputs;

    protected virtual void OnStart() { }

    /// <summary>
    /// The timeline stands at <paramref name="time"/>. What lies after <paramref
    /// name="from"/>, up to that moment, has just been played.
    /// </summary>
    protected abstract void OnFrame(float from, float time);

    /// <summary>Playing is over: what was changed goes back.</summary>
    protected virtual void OnStop() { }

    internal void Prepare(TimelineTrack track)
    {
        track.Clips.Sort(static (a, b) => a.Start.CompareTo(b.Start));
        inputs = [.. track.Clips.Select(static clip => new ClipInput(clip, 0f, 0f))];
        fades = [.. track.Clips.Select(static clip => (clip.FadeIn, clip.FadeOut))];
        for (var i = 1; i < inputs.Length; i++)
        {
            var overlap = inputs[i - 1].Clip.End - inputs[i].Clip.Start;
            if (overlap > 0f)
                fades[i].In = fades[i - 1].Out = Math.Min(overlap, inputs[i].Clip.Length);
        }
    }

    internal void Start(object? bound)
    {
        Bound = bound;
        OnStart();
    }

    /// <param name="length">Of the whole timeline: what ends with it still shows when it is held there.</param>
    internal void Show(object? bound, float from, float time, float length)
    {
        Bound = bound.OrNull();
        for (var i = 0; i < inputs.Length; i++)
        {
            var clip = inputs[i].Clip;
            var within = time >= clip.Start && (time < clip.End || time >= length && clip.End >= length);
            var weight = within ? Math.Min(Rise(time - clip.Start, fades[i].In), Rise(clip.End - time, fades[i].Out)) : 0f;
            inputs[i] = new ClipInput(clip, weight, time - clip.Start);
        }
        OnFrame(from, time);
    }

    static float Rise(float since, float fade) => since < fade ? since / fade : 1f;

    internal void Stop() => OnStop();
}
