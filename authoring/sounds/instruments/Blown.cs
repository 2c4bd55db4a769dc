namespace Authoring.Sounds;

/// <summary>Pipes and bellows: held notes with breath, a soft start and a little vibrato once they stand.</summary>
sealed class Blown(double attack, double release, double vibrato, double breath, params double[] harmonics) : Instrument
{
    public static Blown Recorder() => new(0.045, 0.07, 0.0035, 0.05, 1, 0.1, 0.24, 0.03, 0.07) { Room = 0.35f };

    public static Blown Whistle() => new(0.03, 0.06, 0.006, 0.03, 1, 0.04) { Room = 0.4f };

    /// <summary>A warm bed beneath everything else.</summary>
    public static Blown Bellows() => new(0.28, 0.45, 0.0015, 0, 1, 0.5, 0.3, 0.14, 0.1, 0.05) { Room = 0.5f };

    /// <summary>Low and woody, for answers beneath the tune.</summary>
    public static Blown Clarinet() => new(0.05, 0.08, 0.0025, 0.02, 1, 0.03, 0.42, 0.04, 0.2, 0.03, 0.08) { Room = 0.3f };

    protected override float[] Sound(float frequency, float seconds, float strength, Random random)
    {
        var samples = Silence(seconds + release * 3);
        var air = new Formant(frequency, frequency * 0.4);
        var phase = 0.0;
        // Short notes have no time to sway.
        var swaying = seconds < 0.4 ? 0 : vibrato;
        var colour = 0.6 + 0.8 * strength;
        var sway = new Turning((4.6 + random.NextDouble()) / Rate);
        var start = new Fading(0.02);
        var gust = new Fading(0.03);
        var rise = new Fading(attack);
        var fall = new Fading(release);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / Rate;
            var settled = Math.Clamp((time - 0.22) / 0.3, 0, 1);
            phase += Math.Tau * frequency * (1 + sway.Next() * swaying * settled - 0.008 * start.Next()) / Rate;
            var level = (1 - rise.Next()) * (time > seconds ? fall.Next() : 1);
            samples[i] = (float)((Tone(phase, colour) * 0.7 + air.Pass(Noise(random)) * breath * (6 + 20 * gust.Next())) * level
                * strength);
        }
        return samples;
    }

    /// <summary>All harmonics from one sine: each follows from the two before it. Who blows harder gets more of the high ones.</summary>
    double Tone(double phase, double colour)
    {
        var (sin, cos) = Math.SinCos(phase);
        var (before, now, tone) = (0.0, sin, 0.0);
        foreach (var level in harmonics)
        {
            tone += level * now;
            (before, now) = (now, 2 * cos * now - before);
        }
        return tone * colour + harmonics[0] * sin * (1 - colour);
    }

    /// <summary>A slow sine, sample by sample.</summary>
    struct Turning(double turns)
    {
        readonly double sin = Math.Sin(Math.Tau * turns), cos = Math.Cos(Math.Tau * turns);
        double x = 1, y;

        public double Next()
        {
            var now = y;
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
            return now;
        }
    }

    /// <summary>What fades from 1, to a third after so many seconds.</summary>
    struct Fading(double seconds)
    {
        readonly double step = Math.Exp(-1 / (seconds * Rate));
        double left = 1;

        public double Next()
        {
            var now = left;
            left *= step;
            return now;
        }
    }
}
