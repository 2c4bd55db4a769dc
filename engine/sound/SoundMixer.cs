using System.Collections.Concurrent;

namespace Engine.Sound;

/// <summary>Hears every mixed block (interleaved stereo at <see cref="SoundClip.Rate"/>), on the audio thread.</summary>
public delegate void SoundTap(ReadOnlySpan<float> block);

/// <summary>Adds up the playing voices. Runs on the audio thread, by the device's demand or by the clock.</summary>
public static class SoundMixer
{
    static readonly ConcurrentQueue<Voice> Beginning = new();
    static readonly List<Voice> Voices = [];
    static SoundTap? taps;

    /// <summary>How many voices sounded in the last block.</summary>
    public static int Playing { get; private set; }

    public static event SoundTap Tap
    {
        add => taps += value;
        remove => taps -= value;
    }

    internal static void Begin(Voice voice) => Beginning.Enqueue(voice);

    internal static void Mix(Span<float> block)
    {
        while (Beginning.TryDequeue(out var voice))
            Voices.Add(voice);
        block.Clear();
        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            Add(Voices[i], block);
            RestingClips.Hear(Voices[i].Clip);
            if (!Voices[i].Finished)
                continue;
            Voices[i] = Voices[^1];
            Voices.RemoveAt(Voices.Count - 1);
        }
        Playing = Voices.Count;
        RestingClips.Pass(block.Length / 2);
        Soften(block);
        try
        {
            taps?.Invoke(block);
        }
        catch (Exception error)
        {
            taps = null;
            Faults.Report($"a listener to the mixed sound failed and hears no more: {error}");
        }
    }

    /// <summary>A voice that fails is heard no more: an exception that reached the device would end the program.</summary>
    static void Add(Voice voice, Span<float> block)
    {
        try
        {
            voice.MixInto(block);
        }
        catch (Exception error)
        {
            voice.End();
            Faults.Report($"{voice.Clip} can't be heard: {error}");
        }
    }

    // Loud moments bend towards the edge instead of breaking on it.
    static void Soften(Span<float> block)
    {
        const float knee = 0.8f;
        foreach (ref var sample in block)
        {
            var over = Math.Abs(sample) - knee;
            if (over > 0)
                sample = MathF.CopySign(knee + (1 - knee) * over / (over + 1 - knee), sample);
        }
    }
}
