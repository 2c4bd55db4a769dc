using System.Collections.Concurrent;

namespace Engine.Rendering;

/// <summary>Switches in shaders, as one bit each.</summary>
public static class Keywords
{
    static readonly ConcurrentDictionary<string, ulong> Bits = new();

    /// <summary>Those that hold for all materials.</summary>
    internal static ulong Global { get; private set; }

    public static void Enable(string name) => Global |= Bit(name);
    public static void Disable(string name) => Global &= ~Bit(name);

    internal static ulong Bit(string name)
    {
        if (Bits.TryGetValue(name, out var bit))
            return bit;
        lock (Bits)
            return Bits.GetOrAdd(name, static n => Bits.Count < 64
                ? 1ul << Bits.Count
                : throw new InvalidOperationException($"there is no room for a further shader keyword, '{n}'"));
    }

    internal static string[] NamesOf(ulong bits) => [.. Bits.Where(b => (b.Value & bits) != 0).Select(b => b.Key).Order()];
}
