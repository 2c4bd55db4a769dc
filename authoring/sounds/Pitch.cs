namespace Authoring.Sounds;

/// <summary>Notes by name ("c5", "f#4", "bb3") and chords ("Am7", "F/C") as half tones, where a4 is 69.</summary>
static class Pitch
{
    const string Steps = "c d ef g a b";

    public static float Frequency(double halfTone) => (float)(440 * Math.Pow(2, (halfTone - 69) / 12));

    public static int Note(string name)
    {
        var (step, rest) = Step(name);
        return int.TryParse(rest, out var octave) ? (octave + 1) * 12 + step : throw new FormatException($"'{name}' is no note");
    }

    static (int Step, string Tail) Step(string name)
    {
        var step = name.Length == 0 ? -1 : Steps.IndexOf(char.ToLowerInvariant(name[0]));
        if (step < 0 || name[0] == ' ')
            throw new FormatException($"'{name}' is no note");
        return name.Length == 1 ? (step, "") : name[1] switch
        {
            '#' => (step + 1, name[2..]),
            'b' => (step - 1, name[2..]),
            _ => (step, name[1..]),
        };
    }

    /// <summary>The chord's notes, set so that all lie from the lowest one up to an octave above it.</summary>
    public static int[] Chord(string name, int lowest)
    {
        var (root, kind) = Step(name.Split('/')[0]);
        int[] parts = kind switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "6" => [0, 4, 7, 9],
            "add9" => [0, 2, 4, 7],
            "sus4" => [0, 5, 7],
            "dim" => [0, 3, 6],
            _ => throw new FormatException($"'{name}' is no chord"),
        };
        return [.. parts.Select(p => lowest + Modulo(root + p - lowest)).Order()];
    }

    /// <summary>What the bass plays under a chord, from the lowest note up.</summary>
    public static int Root(string chord, int lowest) => lowest + Modulo(Step(chord.Split('/')[^1]).Step - lowest);

    static int Modulo(int halfTones) => (halfTones % 12 + 12) % 12;
}
