namespace Engine;

/// <summary>The game's one source of chance, for the main thread. Set a seed to get the same course again.</summary>
public static class GlobalRandom
{
    static Random source = new();

    public static int Seed { set => source = new Random(value); }

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => source.Next(0x1000001) / (float)0x1000000;

    /// <summary>The upper end is included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>The upper end is left out.</summary>
    public static int Range(int from, int to) => to <= from ? from : source.Next(from, to);
}
