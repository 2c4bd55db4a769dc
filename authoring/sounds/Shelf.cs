/*
 * Runs samples in place through a second-order recursive filter that changes the level on one side
 * of a corner frequency and leaves the far side as it was.
 */
using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>Lifts or lowers all that lies above or below a frequency, by decibels.</summary>
readonly struct Shelf
{
    /// <summary>What a loop's end leaves ringing when its beginning comes round.</summary>
    const int RunUp = SoundClip.Rate / 10;

    readonly double b0, b1, b2, a1, a2;

    /// <summary>
    /// A side of -1 flips the cosine and the signs of b1 and a1, which turns the high shelf into a
    /// low one.
    /// </summary>
    Shelf(double frequency, double decibels, int side)
    {
        // Here a is the square root of the gain: 6 dB gives 1.41, and the raised end gets a * a,
        // about 2.
        var (a, turn) = (Math.Pow(10, decibels / 40), Math.Tau * frequency / SoundClip.Rate);
        var (cos, slope) = (side * Math.Cos(turn), Math.Sin(turn) * Math.Sqrt(2 * a));
        var whole = a + 1 - (a - 1) * cos + slope;
        b0 = a * (a + 1 + (a - 1) * cos + slope) / whole;
        b1 = -2 * side * a * (a - 1 + (a + 1) * cos) / whole;
        b2 = a * (a + 1 + (a - 1) * cos - slope) / whole;
        a1 = 2 * side * (a - 1 - (a + 1) * cos) / whole;
        a2 = (a + 1 - (a - 1) * cos - slope) / whole;
    }

    public static Shelf High(double above, double decibels) => new(above, decibels, 1);

    public static Shelf Low(double below, double decibels) => new(below, decibels, -1);

    /// <summary>Loops stay without a seam.</summary>
    public void Apply(float[] sound)
    {
        var x1 = 0.0;
        var x2 = 0.0;
        var y1 = 0.0;
        var y2 = 0.0;
        // Negative steps only feed the last tenth of a second, or all of a shorter sound, through
        // the filter, so sample 0 meets the state that the end leaves.
        for (var i = -Math.Min(RunUp, sound.Length); i < sound.Length; i++)
        {
            double x = sound[i < 0 ? sound.Length + i : i];
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            if (i >= 0)
                sound[i] = (float)y;
        }
    }
}
