namespace Engine.Rendering;

/// <summary>Switches in shaders, as one bit each.</summary>
public static class Keywords
{
    static readonly Dictionary<string, ulong> Bits = [];

    /// <summary>Those that hold for all materials.</summary>
    internal static ulong Global { get; private set; }

    public static void Enable(string name) => Global |= Bit(name);
    public static void Disable(string name) => Global &= ~Bit(name);
    public static bool IsEnabled(string name) => (Global & Bit(name)) != 0;

    internal static ulong Bit(string name)
    {
        if (Bits.TryGetValue(name, out var bit))
            return bit;
        if (Bits.Count == 64)
            throw new InvalidOperationException($"there is no room for a further shader keyword, '{name}'");
        return Bits[name] = 1ul << Bits.Count;
    }
}
