namespace Engine.Sound;

/// <summary>
/// Unpacked, a clip takes ten times its memory. Those that weren't heard for a while are unpacked again when they next
/// play, as for the first time. Only the audio thread comes here.
/// </summary>
static class RestingClips
{
    /// <summary>In frames of sound. What is shorter than this answers touches, and stays.</summary>
    const int ShortClip = SoundClip.Rate / 2, LongestRest = 30 * SoundClip.Rate;

    static readonly Dictionary<SoundClip, long> HeardAt = [];
    static long now;

    public static void Hear(SoundClip clip)
    {
        if (clip.Frames > ShortClip && clip.CanRest)
            HeardAt[clip] = now;
    }

    public static void Pass(int frames)
    {
        now += frames;
        foreach (var (clip, time) in HeardAt)
            if (now - time > LongestRest && HeardAt.Remove(clip))
                clip.Rest();
    }
}
