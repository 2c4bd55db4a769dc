namespace Authoring.Sounds;

/// <summary>How pieces begin and end: nobody starts with everybody, and nobody stops in the middle of a word.</summary>
static class Players
{
    static readonly Instrument Harp = Plucked.Harp();

    public static Score Opening(Score score, string chords, int shift = 0) => score.Pick(Harp, chords, "0.213.2.", 53, 0.5, -0.2, shift);

    /// <summary>A last chord, upwards, and once more together.</summary>
    public static Score Ending(Score score, string chord)
        => score.Pick(Harp, $"{chord} | {chord} |", "0.1.2.3.", 55, 0.42, 0.1)
            .Then(score.Again().Strum(Harp, $"{chord} |", "D.......", 53, 0.5, 0.1));
}
