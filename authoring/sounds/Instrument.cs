using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>Turns a note into samples. The same take of a note always sounds the same, so that builds repeat themselves.</summary>
abstract class Instrument
{
    /// <summary>
    /// What can be recorded: notes in steps of pitch (a hundredth of a half tone), length (a twentieth of a second) and
    /// strength (a tenth). A hand never plays twice alike, so there are several of each.
    /// </summary>
    public readonly record struct Take(int Pitch, int Length, int Strength, int Number);

    protected const int Rate = SoundClip.Rate;
    const int Pitches = 100, Lengths = 20, Strengths = 10;

    /// <summary>How much of it the room gives back.</summary>
    public float Room { get; init; } = 0.25f;

    /// <summary>How far its player strays from the beat, against the others.</summary>
    public double Looseness { get; init; } = 1;

    /// <summary>What is struck rings as it likes, however long its note is written.</summary>
    protected virtual bool IsHeld => true;

    /// <param name="halfTone">See <see cref="Pitch"/>.</param>
    /// <param name="seconds">How long the note is held.</param>
    /// <param name="strength">From 0 to 1. <see cref="Rest"/> tells what the step leaves of it.</param>
    /// <param name="number">Which of several.</param>
    public Take Choose(double halfTone, double seconds, double strength, int number = 0)
        => new((int)(halfTone * Pitches), IsHeld ? Step(seconds, Lengths) : 0, Step(strength, Strengths), number);

    public float[] Play(Take take)
        => Sound(Pitch.Frequency((double)take.Pitch / Pitches), (float)take.Length / Lengths, (float)take.Strength / Strengths,
            new Random(take.Pitch * 7919 + take.Length * 31 + take.Strength + take.Number * 104729));

    /// <summary>By how much the recorded strength has to be louder or softer.</summary>
    public static float Rest(double strength) => (float)(strength * Strengths / Step(strength, Strengths));

    static int Step(double value, int steps) => Math.Max(1, (int)Math.Round(value * steps));

    protected abstract float[] Sound(float frequency, float seconds, float strength, Random random);

    protected static float[] Silence(double seconds) => new float[(int)(seconds * Rate)];

    protected static float Noise(Random random) => random.NextSingle() * 2 - 1;
}
