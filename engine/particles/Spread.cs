namespace Engine.Particles;

/// <summary>A number that is picked anew for each particle, between two ends.</summary>
public readonly record struct Spread(float From, float To)
{
    public static implicit operator Spread(float value) => new(value, value);
    public static implicit operator Spread((float From, float To) ends) => new(ends.From, ends.To);
}

/// <summary>Fast chance with a seed of its own, so that an effect looks the same whenever it is shown at the same time.</summary>
struct Chance(uint seed)
{
    uint state = seed == 0 ? 0x9E3779B9 : seed;

    /// <summary>From 0 up to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }

    public float Next(Spread spread) => spread.From + (spread.To - spread.From) * Next();

    /// <summary>From -1 to 1.</summary>
    public float Signed() => Next() * 2 - 1;
}
