using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine.Rendering;

/// <summary>
/// An image in half its size, then in half of that, and so on, as it looks from afar (mip levels). Graphics cards make them in
/// passing; where the processor draws, the driver would treat each as one more picture to be drawn.
/// </summary>
sealed class SmallerImages : IDisposable
{
    byte[] pixels = [], upper = [];
    int wholeWidth, wholeHeight, passed;

    public SmallerImages Begin(int width, int height)
    {
        BeginWith(width, height);
        (pixels, upper) = (LentPixels.Take(Width * Height * 4), LentPixels.Take(width * 4));
        return this;
    }

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>The first row on top; there may be more than the image needs.</summary>
    public byte[] Pixels => pixels;

    void BeginWith(int width, int height)
    {
        wholeWidth = width;
        wholeHeight = height;
        Width = Math.Max(1, width / 2);
        Height = Math.Max(1, height / 2);
        passed = 0;
    }

    /// <summary>Takes the next row of the whole image, from top to bottom.</summary>
    public void Take(ReadOnlySpan<byte> row)
    {
        var place = passed / 2;
        if ((passed++ % 2 == 1 || wholeHeight == 1) && place < Height)
            Join(wholeHeight == 1 ? row : upper.AsSpan(0, row.Length), row, pixels.AsSpan(place * Width * 4, Width * 4));
        else
            row.CopyTo(upper);
    }

    /// <summary>Two rows become one of half their length.</summary>
    public static void Join(ReadOnlySpan<byte> upper, ReadOnlySpan<byte> lower, Span<byte> half)
        => Join(MemoryMarshal.Cast<byte, uint>(upper), MemoryMarshal.Cast<byte, uint>(lower), MemoryMarshal.Cast<byte, uint>(half));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Join(ReadOnlySpan<uint> upper, ReadOnlySpan<uint> lower, Span<uint> half)
    {
        var x = 0;
        for (; x + Vector128<uint>.Count <= half.Length; x += Vector128<uint>.Count)
            Vector128.Narrow(Means(upper, lower, 2 * x), Means(upper, lower, 2 * x + Vector128<uint>.Count)).CopyTo(half[x..]);
        var next = upper.Length == 1 ? 0 : 1;
        for (; x < half.Length; x++)
            half[x] = Mean(upper[2 * x], upper[2 * x + next], lower[2 * x], lower[2 * x + next]);
    }

    /// <summary>Of four columns: the same as <see cref="Mean"/> for each two of them.</summary>
    static Vector128<ulong> Means(ReadOnlySpan<uint> upper, ReadOnlySpan<uint> lower, int at)
    {
        var (parts, left, rounding) = (Vector128.Create(Parts), Vector128.Create((ulong)Parts), Vector128.Create((ulong)Rounding));
        var (above, below) = (Vector128.Create(upper[at..]), Vector128.Create(lower[at..]));
        var even = ((above & parts) + (below & parts)).AsUInt64();
        var odd = ((above >> 8 & parts) + (below >> 8 & parts)).AsUInt64();
        return (even + (even >> 32) + rounding >> 2 & left) | (odd + (odd >> 32) + rounding >> 2 & left) << 8;
    }

    const uint Parts = 0x00ff00ff, Rounding = 0x00020002;

    /// <summary>Two of the four parts of each pixel at a time.</summary>
    public static uint Mean(uint a, uint b, uint c, uint d)
    {
        var even = (a & Parts) + (b & Parts) + (c & Parts) + (d & Parts) + Rounding;
        var odd = (a >> 8 & Parts) + (b >> 8 & Parts) + (c >> 8 & Parts) + (d >> 8 & Parts) + Rounding;
        return even >> 2 & Parts | (odd >> 2 & Parts) << 8;
    }

    /// <summary>Goes on to the next smaller one, in the same memory.</summary>
    public void Halve()
    {
        BeginWith(Width, Height);
        for (var y = 0; y < wholeHeight; y++)
            Take(pixels.AsSpan(y * wholeWidth * 4, wholeWidth * 4));
    }

    public void Dispose()
    {
        LentPixels.Return(pixels);
        LentPixels.Return(upper);
        pixels = upper = [];
    }
}
