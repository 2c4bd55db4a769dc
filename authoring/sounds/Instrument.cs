using System.Collections.Concurrent;
using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>Turns a note into samples. The same take of a note always sounds the same, so that builds repeat themselves.</summary>
abstract class Instrument
{
    protected const int Rate = SoundClip.Rate;
    const int Layers = 20;
    readonly ConcurrentDictionary<(int Tone, int Length, int Layer, int Take), Lazy<float[]>> played = new();

    /// <summary>How much of it the room gives back.</summary>
    public float Room { get; init; } = 0.25f;

    /// <summary>How far its player strays from the beat, against the others.</summary>
    public double Looseness { get; init; } = 1;

    /// <summary>What is struck rings as it likes, however long its note is written.</summary>
    protected virtual bool IsHeld => true;

    /// <param name="halfTone">See <see cref="Pitch"/>.</param>
    /// <param name="seconds">How long the note is held.</param>
    /// <param name="strength">From 0 to 1. Played in steps: <see cref="Rest"/> tells what is left.</param>
    /// <param name="take">Which of several recordings: a hand never plays a note twice alike.</param>
    public float[] Play(double halfTone, double seconds, double strength, int take = 0)
    {
        var key = ((int)(halfTone * 100), IsHeld ? (int)(seconds * 1000) : 0, Layer(strength), take);
        return played.GetOrAdd(key, k => new Lazy<float[]>(() => Sound(Pitch.Frequency(halfTone), (float)seconds, k.Item3 / (float)Layers, new Random(HashCode(k))))).Value;
    }

    /// <summary>By how much the step that was played has to be louder or softer.</summary>
    public static float Rest(double strength) => (float)(strength * Layers / Layer(strength));

    static int Layer(double strength) => Math.Max(1, (int)Math.Round(strength * Layers));

    static int HashCode((int, int, int, int) key) => key.Item1 * 7919 + key.Item2 * 31 + key.Item3 + key.Item4 * 104729;

    protected abstract float[] Sound(float frequency, float seconds, float strength, Random random);

    protected static float[] Silence(double seconds) => new float[(int)(seconds * Rate)];

    protected static float Noise(Random random) => random.NextSingle() * 2 - 1;
}
