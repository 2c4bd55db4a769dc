using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>
/// An image in half its size, then in half of that, and so on, as it looks from afar. Graphics cards make them in passing;
/// where the processor draws, the driver would treat each as one more picture to be drawn.
/// </summary>
sealed class SmallerImages : IDisposable
{
    /// <summary>More than this is seldom needed, and whoever lends it would keep it.</summary>
    const int MostBorrowed = 1 << 20;

    readonly byte[] pixels, upper;
    int wholeWidth, wholeHeight, passed;

    public SmallerImages(int width, int height)
    {
        BeginWith(width, height);
        var size = Width * Height * 4;
        pixels = size > MostBorrowed ? new byte[size] : ArrayPool<byte>.Shared.Rent(size);
        upper = ArrayPool<byte>.Shared.Rent(width * 4);
    }

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>The first row on top; there may be more than the image needs.</summary>
    public byte[] Pixels => pixels;

    void BeginWith(int width, int height)
        => (wholeWidth, wholeHeight, Width, Height, passed) = (width, height, Math.Max(1, width / 2), Math.Max(1, height / 2), 0);

    /// <summary>Takes the next row of the whole image, from top to bottom.</summary>
    public void Take(ReadOnlySpan<byte> row)
    {
        var place = passed / 2;
        if ((passed++ % 2 == 1 || wholeHeight == 1) && place < Height)
            Join(MemoryMarshal.Cast<byte, uint>(wholeHeight == 1 ? row : upper), MemoryMarshal.Cast<byte, uint>(row), MemoryMarshal.Cast<byte, uint>(pixels.AsSpan(place * Width * 4, Width * 4)));
        else
            row.CopyTo(upper);
    }

    void Join(ReadOnlySpan<uint> upper, ReadOnlySpan<uint> lower, Span<uint> half)
    {
        var next = wholeWidth == 1 ? 0 : 1;
        for (var x = 0; x < half.Length; x++)
            half[x] = Mean(upper[2 * x], upper[2 * x + next], lower[2 * x], lower[2 * x + next]);
    }

    /// <summary>Two of the four parts of each pixel at a time.</summary>
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint parts = 0x00ff00ff, rounding = 0x00020002;
        var even = (a & parts) + (b & parts) + (c & parts) + (d & parts) + rounding;
        var odd = (a >> 8 & parts) + (b >> 8 & parts) + (c >> 8 & parts) + (d >> 8 & parts) + rounding;
        return even >> 2 & parts | (odd >> 2 & parts) << 8;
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
        if (pixels.Length <= MostBorrowed)
            ArrayPool<byte>.Shared.Return(pixels);
        ArrayPool<byte>.Shared.Return(upper);
    }
}
