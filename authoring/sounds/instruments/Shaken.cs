/*
 * Makes short percussion from a note's number. Sound turns the frequency back into that number and
 * picks either Burst, which sends noise through a Formant, or Skin, a falling sine; the length
 * asked for plays no part.
 */
namespace Authoring.Sounds;

/// <summary>Seeds, brushes and skins: noise of one colour, or a low thump. The note chooses which.</summary>
sealed class Shaken : Instrument
{
    public const int Shaker = 60, Brush = 61, Thump = 62, Clap = 63;

    public Shaken() => (Room, Looseness) = (0.15f, 0.5);

    /// <summary>
    /// Rounding absorbs the error of the way through frequency: 293.66 Hz gives 62, a Thump.
    /// Numbers without a case of their own sound as the Shaker.
    /// </summary>
    protected override float[] Sound(float frequency, float seconds, float strength, Random random)
        => (int)Math.Round(69 + 12 * Math.Log2(frequency / 440)) switch
        {
            Brush => Burst(0.09, 0.004, 2600, 2400, strength * 1.6f, random),
            Thump => Skin(strength),
            Clap => Burst(0.05, 0.001, 1500, 900, strength * 3f, random),
            _ => Burst(0.028, 0.012, 7200, 5000, strength * 1.2f, random),
        };

    static float[] Burst(double fall, double rise, double frequency, double width, float strength, Random random)
    {
        // After six times the fall only a four-hundredth is left, so the end doesn't click.
        var samples = Silence(rise + fall * 6);
        var colour = new Formant(frequency, width);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / Rate;
            samples[i] = (float)(colour.Pass(Noise(random)) * Math.Min(1, time / rise)
                * Math.Exp(-Math.Max(0, time - rise) / fall) * strength);
        }
        return samples;
    }

    static float[] Skin(float strength)
    {
        var samples = Silence(0.4);
        var phase = 0.0;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / Rate;
            // Summing the phase lets the pitch drop from 122 to 52 Hz without a jump.
            phase += Math.Tau * (52 + 70 * Math.Exp(-time / 0.025)) / Rate;
            samples[i] = (float)(Math.Sin(phase) * Math.Min(1, time / 0.002) * Math.Exp(-time / 0.09) * strength);
        }
        return samples;
    }
}
