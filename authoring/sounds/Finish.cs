using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>Brings finished sounds to a common loudness, so that none of them startles.</summary>
static class Finish
{
    public static SoundClip Stereo(float[] left, float[] right, double level)
    {
        foreach (var side in (float[][])[left, right])
        {
            Shelf.Low(170, -4).Apply(side);
            Shelf.High(1500, 8).Apply(side);
        }
        var gain = GainFor(level, Loudness.OfPiece(left, right));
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
        // A phone can't play what lies deep, and headphones make it boom.
        Shelf.Low(320, -7).Apply(sound);
        var gain = GainFor(level, Loudness.OfMoment(sound));
        return new SoundClip([.. (isLoop ? sound : Trim(sound)).Select(s => Sample(s * gain))], 1);
    }

    static float GainFor(double level, double loudness) => (float)(level * 0.31 / Math.Max(loudness, 1e-9));

    // Begins without a step and ends where nobody hears it any more, softly too.
    static float[] Trim(float[] sound)
    {
        const int softly = SoundClip.Rate / 40, atOnce = SoundClip.Rate / 1000;
        var loudest = sound.Max(Math.Abs);
        var end = Math.Min(sound.Length, Array.FindLastIndex(sound, s => Math.Abs(s) > loudest * 0.006f) + softly);
        var trimmed = sound[..Math.Max(end, 1)];
        for (var i = 0; i < Math.Min(atOnce, end); i++)
            trimmed[i] *= (float)i / atOnce;
        for (var i = Math.Max(0, end - softly); i < end; i++)
            trimmed[i] *= (float)(end - i) / softly;
        return trimmed;
    }

    /// <summary>Leaves a little room, as packing lifts some peaks.</summary>
    static short Sample(float x) => (short)(Bent(x) * 29000);

    /// <summary>Only the very peaks bend: what lies below the knee stays clean.</summary>
    static float Bent(float x)
    {
        const float knee = 0.6f;
        var over = Math.Abs(x) - knee;
        return over <= 0 ? x : MathF.CopySign(knee + (1 - knee) * MathF.Tanh(over / (1 - knee)), x);
    }
}
