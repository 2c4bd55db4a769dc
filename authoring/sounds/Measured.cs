/*
 * Splits a clip into its sides and works out peak, loudness, range and spectrum once, in the
 * constructor. The sides add their energy to one shared spectrum, which Share later reads band by
 * band. Loudness and range rest on the block powers of the Loudness class, and Decibels turns
 * powers into levels throughout.
 */
using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>What can be said of a finished sound without ears. Levels are in decibels.</summary>
sealed class Measured
{
    /// <summary>
    /// Transform halves its input again and again, so the window has to stay a power of two. Sixty
    /// blocks make three seconds only while Loudness cuts twenty to the second.
    /// </summary>
    const int Window = 8192, BlocksOfPhrase = 60;

    /// <summary>Energy by frequency, one value for each step of the window.</summary>
    readonly double[] spectrum = new double[Window / 2];

    public Measured(SoundClip clip)
    {
        var samples = clip.Unpack();
        var sides = new float[clip.Channels][];
        for (var side = 0; side < sides.Length; side++)
        {
            sides[side] = new float[clip.Frames];
            for (var i = 0; i < clip.Frames; i++)
                sides[side][i] = samples[i * sides.Length + side] / 32768f;
            AddSpectrum(sides[side]);
        }
        Seconds = clip.Length;
        Peak = Decibels(Math.Pow(sides.Max(static side => side.Max(Math.Abs)), 2));
        // A mono clip's one side stands for both left and right, so its power counts twice.
        var (left, right) = (sides[0], sides[^1]);
        // OfPiece gives a root, which is squared back into power for Decibels.
        Loudness = Decibels(Math.Pow(Sounds.Loudness.OfPiece(left, right), 2)) - 0.7;
        Range = RangeOf(Sounds.Loudness.Of(left, right));
    }

    public double Seconds { get; }
    public double Peak { get; }
    public double Loudness { get; }

    /// <summary>Between quiet and loud phrases of three seconds; rests don't count.</summary>
    public double Range { get; }

    /// <summary>How far the energy between two frequencies lies below the whole.</summary>
    public double Share(double from, double to)
    {
        const double step = (double)SoundClip.Rate / Window;
        var part = 0.0;
        // The first step is rounded down, so neighbouring bands can both count the step their
        // border falls in.
        for (var i = (int)(from / step); i < Math.Min(to / step, spectrum.Length); i++)
            part += spectrum[i];
        return Decibels(part / Math.Max(spectrum.Sum(), 1e-12));
    }

    /// <summary>
    /// Silence ends at -100 instead of minus infinity.
    /// </summary>
    static double Decibels(double power) => 10 * Math.Log10(Math.Max(power, 1e-10));

    /// <summary>
    /// Phrases start a second apart and overlap; a clip shorter than one phrase has range 0. Of
    /// eleven phrases left after sorting, the tenth less the second is returned, so single extremes
    /// hardly count.
    /// </summary>
    static double RangeOf(double[] power)
    {
        var phrases = new List<double>();
        for (var first = 0; first + BlocksOfPhrase <= power.Length; first += BlocksOfPhrase / 3)
            phrases.Add(Decibels(power.AsSpan(first, BlocksOfPhrase).ToArray().Average()));
        if (phrases.Count == 0)
            return 0;
        var quietest = phrases.Max() - 20;
        // The loudest phrase always stays, so the list can't run empty.
        phrases.RemoveAll(phrase => phrase < quietest);
        phrases.Sort();
        return phrases[(int)((phrases.Count - 1) * 0.95)] - phrases[(int)((phrases.Count - 1) * 0.1)];
    }

    void AddSpectrum(float[] sound)
    {
        var window = new Complex[Window];
        // A short sound still gets one window, filled up with zeros; in a longer one, a tail that
        // fills no window is left out.
        for (var start = 0; start == 0 || start + Window <= sound.Length; start += Window / 2)
        {
            for (var i = 0; i < Window; i++)
                window[i] = start + i < sound.Length ? sound[start + i] * (0.5 - 0.5 * Math.Cos(Math.Tau * i / Window)) : 0;
            Transform(window);
            for (var i = 0; i < spectrum.Length; i++)
                spectrum[i] += window[i].Magnitude * window[i].Magnitude;
        }
    }

    /// <summary>From moments to frequencies, in place: halves are transformed and joined.</summary>
    static void Transform(Complex[] values)
    {
        // Reorders by reversed bits, as the joining below expects: of eight values, 1 (001) trades
        // with 4 (100). Comparing i with j keeps a pair from being swapped back.
        for (int i = 1, j = 0; i < values.Length; i++)
        {
            var bit = values.Length >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j |= bit;
            if (i < j)
                (values[i], values[j]) = (values[j], values[i]);
        }
        for (var length = 2; length <= values.Length; length <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.Tau / length);
            for (var start = 0; start < values.Length; start += length)
            {
                var pointer = Complex.One;
                for (var i = start; i < start + length / 2; i++, pointer *= turn)
                {
                    var (even, odd) = (values[i], values[i + length / 2] * pointer);
                    (values[i], values[i + length / 2]) = (even + odd, even - odd);
                }
            }
        }
    }
}
