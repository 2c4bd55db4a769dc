using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>Brings finished sounds to a common loudness, so that none of them startles.</summary>
static class Finish
{
    public static SoundClip Stereo(float[] left, float[] right, double level)
    {
        var gain = GainFor(level, left, right);
        var samples = new short[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
        {
            samples[i * 2] = Sample(left[i] * gain);
            samples[i * 2 + 1] = Sample(right[i] * gain);
        }
        return new SoundClip(samples, 2);
    }

    public static SoundClip Mono(float[] sound, double level, bool isLoop = false)
    {
        var gain = GainFor(level, sound);
        return new SoundClip([.. (isLoop ? sound : Trim(sound)).Select(s => Sample(s * gain))], 1);
    }

    // By the loudest tenth of a second, as ears judge short sounds; the very peaks are bent.
    static float GainFor(double level, params float[][] channels)
    {
        const int window = SoundClip.Rate / 10;
        var loudest = 1e-9;
        foreach (var channel in channels)
            for (var start = 0; start < channel.Length; start += window)
            {
                var sum = 0.0;
                foreach (var sample in channel.AsSpan(start, Math.Min(window, channel.Length - start)))
                    sum += sample * sample;
                loudest = Math.Max(loudest, sum / window);
            }
        return (float)(level * 0.45 / Math.Sqrt(loudest));
    }

    // Ends where nobody hears it any more, and does so softly.
    static float[] Trim(float[] sound)
    {
        const int softly = SoundClip.Rate / 40;
        var loudest = sound.Max(Math.Abs);
        var end = Math.Min(sound.Length, Array.FindLastIndex(sound, s => Math.Abs(s) > loudest * 0.006f) + softly);
        var trimmed = sound[..Math.Max(end, 1)];
        for (var i = Math.Max(0, end - softly); i < end; i++)
            trimmed[i] *= (float)(end - i) / softly;
        return trimmed;
    }

    static short Sample(float x) => (short)(Bent(x) * 32000);

    /// <summary>The hyperbolic tangent, as near as samples can tell and much faster.</summary>
    static float Bent(float x)
    {
        x = Math.Clamp(x, -4.9f, 4.9f);
        var xx = x * x;
        return x * (135135 + xx * (17325 + xx * (378 + xx))) / (135135 + xx * (62370 + xx * (3150 + xx * 28)));
    }
}
