using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>Hashes of 64 bits, wide enough to stand for equality of what is drawn.</summary>
static class Hashing
{
    public static ulong Mix(ulong a, ulong b)
    {
        var product = Math.BigMul(a ^ 0x9E3779B97F4A7C15ul, b ^ 0xD6E8FEB86659FD93ul, out var low);
        return product ^ low ^ a << 1;
    }

    public static ulong Mix(ulong a, Vector4 v)
    {
        var halves = MemoryMarshal.Cast<Vector4, ulong>(new ReadOnlySpan<Vector4>(in v));
        return Mix(Mix(a, halves[0]), halves[1]);
    }
}
