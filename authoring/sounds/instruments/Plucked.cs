namespace Authoring.Sounds;

/// <summary>A string: the bend that the finger gave it runs round and round and loses its edge on the way.</summary>
/// <param name="ring">Seconds until it is silent.</param>
/// <param name="softness">How soft the finger is.</param>
/// <param name="body">How much wood sounds along.</param>
/// <param name="dullness">How much of its edge the bend loses each round: at most half.</param>
sealed class Plucked(double ring, double softness, double body, double dullness) : Instrument
{
    /// <summary>A string fades at once where a pipe stands; this makes up for it.</summary>
    const float Loudness = 1.5f;

    /// <summary>How many samples a finger takes to let go: without them each note would begin with a click.</summary>
    const float Touch = 0.0012f * Rate;

    public static Plucked Ukulele() => new(1.5, 0.3, 0.5, 0.2) { Room = 0.22f };

    public static Plucked Bass() => new(1.4, 0.86, 0.15, 0.5) { Room = 0.08f, Looseness = 0.5 };

    public static Plucked Harp() => new(2.4, 0.35, 0.2, 0.25) { Room = 0.4f };

    public static Plucked Guitar() => new(2.6, 0.42, 0.45, 0.3) { Room = 0.25f };

    /// <summary>Plucked on a fiddle: for mischief and for thinking.</summary>
    public static Plucked Pizzicato() => new(0.45, 0.5, 0.6, 0.35) { Room = 0.3f };

    protected override float[] Sound(float frequency, float seconds, float strength, Random random)
    {
        var samples = Silence(Math.Min(seconds + 0.12, ring * 1.6));
        var round = Rate / (double)frequency - dullness;
        var length = (int)round;
        var part = (float)(round - length);
        var line = new float[length + 1];
        Excite(line, strength, random);
        var keep = (float)Math.Pow(0.001, 1 / (frequency * ring));
        var (previous, place) = (0f, 0);
        var release = (int)(seconds * Rate);
        for (var i = 0; i < samples.Length; i++)
        {
            var next = place + 1 == line.Length ? 0 : place + 1;
            // What lies at the place is a whole sample older than what comes next.
            var now = line[next] + (line[place] - line[next]) * part;
            line[place] = (now + (previous - now) * (float)dullness) * keep;
            (previous, place) = (now, next);
            samples[i] = now * MathF.Min(i / Touch, 1) * (i > release ? MathF.Exp(-(i - release) / (0.03f * Rate)) : 1);
        }
        Resonate(samples);
        return samples;
    }

    void Excite(float[] line, float strength, Random random)
    {
        // The finger draws the string aside near its end, and its skin rubs a little.
        const float finger = 0.16f, rub = 0.5f;
        var dull = 0f;
        var edge = (float)(softness + (1 - strength) * 0.1);
        var sum = 0f;
        for (var i = 0; i < line.Length; i++)
        {
            dull += (Noise(random) - dull) * (1 - edge);
            var along = (float)i / line.Length;
            line[i] = Math.Min(along / finger, (1 - along) / (1 - finger)) + dull * rub;
            sum += line[i];
        }
        var loudest = 1e-6f;
        for (var i = 0; i < line.Length; i++)
            loudest = Math.Max(loudest, Math.Abs(line[i] -= sum / line.Length));
        for (var i = 0; i < line.Length; i++)
            line[i] *= strength / loudest;
    }

    void Resonate(float[] samples)
    {
        var hollow = new Formant(430, 160);
        var belly = new Formant(820, 260);
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (float)(samples[i] * (1 - body * 0.4) + (hollow.Pass(samples[i]) + belly.Pass(samples[i]) * 0.6) * body)
                * Loudness;
    }
}
