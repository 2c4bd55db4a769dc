namespace Authoring.Sounds;

/// <summary>Pipes and bellows: held notes with breath, a soft start and a little vibrato once they stand.</summary>
sealed class Blown(double attack, double release, double vibrato, double breath, params double[] harmonics) : Instrument
{
    public static Blown Recorder() => new(0.045, 0.07, 0.0035, 0.05, 1, 0.1, 0.24, 0.03, 0.07) { Room = 0.35f };

    public static Blown Whistle() => new(0.03, 0.06, 0.006, 0.03, 1, 0.04) { Room = 0.4f };

    /// <summary>A warm bed beneath everything else.</summary>
    public static Blown Bellows() => new(0.28, 0.45, 0.0015, 0, 1, 0.5, 0.3, 0.14, 0.1, 0.05) { Room = 0.5f };

    protected override float[] Sound(float frequency, float seconds, float strength, Random random)
    {
        var samples = Silence(seconds + release * 3);
        var air = new Formant(frequency, frequency * 0.4);
        var phase = 0.0;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / Rate;
            var settled = Math.Clamp((time - 0.22) / 0.3, 0, 1);
            phase += Math.Tau * frequency * (1 + Math.Sin(Math.Tau * 5.1 * time) * vibrato * settled - 0.008 * Math.Exp(-time / 0.02)) / Rate;
            var tone = 0.0;
            for (var h = 0; h < harmonics.Length; h++)
                tone += harmonics[h] * Math.Sin(phase * (h + 1));
            var level = (1 - Math.Exp(-time / attack)) * (time > seconds ? Math.Exp(-(time - seconds) / release) : 1);
            samples[i] = (float)((tone * 0.7 + air.Pass(Noise(random)) * breath * (6 + 20 * Math.Exp(-time / 0.03))) * level * strength);
        }
        return samples;
    }
}
