namespace Authoring.Sounds;

/// <summary>Bars and bells: partials that ring out one by one after a short knock.</summary>
sealed class Struck(double ring, double knock, params (double Ratio, double Level, double Ring)[] partials) : Instrument
{
    public static Struck Marimba(double ring = 0.3) => new(ring, 0.5, (1, 1, 1), (3.98, 0.4, 0.3), (9.9, 0.16, 0.12)) { Room = 0.3f };

    public static Struck MusicBox(double ring = 0.7) => new(ring, 0.12, (1, 1, 1), (2.99, 0.22, 0.4), (5.4, 0.09, 0.16)) { Room = 0.45f };

    public static Struck Glockenspiel(double ring = 0.5)
        => new(ring, 0.15, (1, 1, 1), (2.76, 0.3, 0.35), (5.4, 0.12, 0.12)) { Room = 0.4f };

    /// <summary>Tongues of metal on a little box, played with the thumbs.</summary>
    public static Struck Kalimba() => new(0.42, 0.3, (1, 1, 1), (2, 0.08, 0.5), (5.4, 0.2, 0.12)) { Room = 0.3f };

    public static Struck WoodBlock() => new(0.045, 0.5, (1, 1, 1), (1.52, 0.4, 0.6), (2.7, 0.15, 0.4)) { Room = 0.2f, IsWooden = true };

    /// <summary>A knock rather than a note.</summary>
    public bool IsWooden { get; private init; }

    protected override bool IsHeld => false;

    protected override float[] Sound(float frequency, float seconds, float strength, Random random)
    {
        // Long bars ring longer than short ones.
        var time = ring * Math.Pow(440 / frequency, 0.45);
        var samples = Silence(Math.Min(time * 6, 5));
        foreach (var (ratio, level, part) in partials)
        {
            if (frequency * ratio > Rate * 0.45)
                continue;
            var turn = Math.Tau * frequency * ratio / Rate;
            // A soft mallet leaves the high partials asleep.
            var loud = level * strength * (ratio > 1 ? 0.4 + 0.6 * strength : 1);
            var fade = Math.Exp(-1 / (time * part * Rate));
            // A pointer that turns a little each sample and gets shorter: its height is the sound.
            var (sin, cos) = Math.SinCos(turn);
            var (x, y) = (loud, 0.0);
            for (var i = 0; i < samples.Length && loud > 1e-5; i++, loud *= fade)
            {
                samples[i] += (float)y;
                (x, y) = ((x * cos - y * sin) * fade, (x * sin + y * cos) * fade);
            }
        }
        var dull = 0f;
        for (var i = 0; i < Rate / 50 && i < samples.Length; i++)
        {
            dull += (Noise(random) - dull) * 0.45f;
            samples[i] += (float)(dull * knock * strength * Math.Exp(-i / (0.0025 * Rate)));
        }
        return samples;
    }
}
