using System.Collections.Concurrent;
using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>Turns a note into samples. The same note always sounds the same, so that builds repeat themselves.</summary>
abstract class Instrument
{
    protected const int Rate = SoundClip.Rate;
    readonly ConcurrentDictionary<(int Tone, int Length, int Strength), Lazy<float[]>> played = new();

    /// <summary>How much of it the room gives back.</summary>
    public float Room { get; init; } = 0.25f;

    /// <summary>What is struck rings as it likes, however long its note is written.</summary>
    protected virtual bool IsHeld => true;

    /// <param name="halfTone">See <see cref="Pitch"/>.</param>
    /// <param name="seconds">How long the note is held.</param>
    /// <param name="strength">From 0 to 1.</param>
    public float[] Play(double halfTone, double seconds, double strength)
    {
        var key = ((int)(halfTone * 100), IsHeld ? (int)(seconds * 1000) : 0, (int)(strength * 20));
        return played.GetOrAdd(key, k => new Lazy<float[]>(() => Sound(Pitch.Frequency(halfTone), (float)seconds, k.Item3 / 20f, new Random(HashCode(k))))).Value;
    }

    static int HashCode((int, int, int) key) => key.Item1 * 7919 + key.Item2 * 31 + key.Item3;

    protected abstract float[] Sound(float frequency, float seconds, float strength, Random random);

    protected static float[] Silence(double seconds) => new float[(int)(seconds * Rate)];

    protected static float Noise(Random random) => random.NextSingle() * 2 - 1;
}
