using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// A piece of an image with straight alpha, first row on top. Its memory is borrowed for as long as somebody works on it.
/// </summary>
sealed class PixelBlock(int width, int height) : IDisposable
{
    readonly byte[] pixels = LentPixels.Take(width * height * 4);

    public int Width => width;
    public int Height => height;

    /// <param name="texture">Where to take it from.</param>
    /// <param name="area">In pixels from the bottom left.</param>
    /// <param name="isHalved">Half the size. That goes row by row: a large image never lies in memory as a whole.</param>
    public static PixelBlock Cut(Texture texture, Rect area, bool isHalved)
    {
        var (width, height) = ((int)MathF.Ceiling(area.Width), (int)MathF.Ceiling(area.Height));
        var (left, top) = ((int)area.X, texture.Height - (int)area.Y - height);
        using var rows = new PixelRows(texture, top);
        using var row = new PixelBlock(texture.Width, 1);
        if (!isHalved)
        {
            var block = new PixelBlock(width, height);
            for (var y = 0; y < height; y++)
                row.Read(rows, left, block, y);
            return block;
        }
        using var two = new PixelBlock(width, 2);
        var half = new PixelBlock((width + 1) / 2, (height + 1) / 2);
        for (var y = 0; y < height; y++)
        {
            row.Read(rows, left, two, y % 2);
            if (y % 2 == 1 || y == height - 1)
                two.HalveRow(0, y % 2, half, y / 2);
        }
        return half;
    }

    /// <summary>The image's next row passes through this block; the part of it from <paramref name="left"/> on is kept.</summary>
    void Read(PixelRows rows, int left, PixelBlock part, int y)
    {
        rows.Read(pixels.AsSpan(0, width * 4));
        pixels.AsSpan(left * 4, part.Width * 4).CopyTo(part.pixels.AsSpan(part.At(0, y)));
    }

    public void Dispose() => LentPixels.Return(pixels);

    /// <summary>Half the size; transparent pixels don't count towards the colour.</summary>
    public PixelBlock Halve()
    {
        var half = new PixelBlock((width + 1) / 2, (height + 1) / 2);
        for (var y = 0; y < half.Height; y++)
            HalveRow(2 * y, Math.Min(2 * y + 1, height - 1), half, y);
        return half;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void HalveRow(int upper, int lower, PixelBlock half, int y)
    {
        Span<uint> above = Row(upper), below = Row(lower), joined = half.Row(y);
        for (var x = 0; x < joined.Length; x++)
        {
            var right = Math.Min(2 * x + 1, width - 1);
            joined[x] = Mean(above[2 * x], above[right], below[2 * x], below[right]);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        // Most are as opaque as their neighbours.
        if (((a ^ b | a ^ c | a ^ d) & Opaque) == 0)
            return (a & Opaque) == 0 ? 0 : SmallerImages.Mean(a, b, c, d);
        var sum = default(Sum);
        sum.Add(a);
        sum.Add(b);
        sum.Add(c);
        sum.Add(d);
        return sum.Color | (uint)(sum.Alpha + 2) / 4 << 24;
    }

    /// <summary>Gives invisible pixels beside visible ones their colour; smoothing would draw a dark seam otherwise.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void SpreadColors()
    {
        for (var y = 0; y < height; y++)
        {
            Span<uint> above = Row(Math.Max(0, y - 1)), row = Row(y), below = Row(Math.Min(height - 1, y + 1));
            for (var x = 0; x < width; x++)
            {
                var (left, right) = (Math.Max(0, x - 1), Math.Min(width - 1, x + 1));
                if ((row[x] & Opaque) != 0
                    || ((above[left] | above[x] | above[right] | row[left] | row[right] | below[left] | below[x]
                        | below[right]) & Opaque) == 0)
                    continue;
                var sum = default(Sum);
                for (var u = left; u <= right; u++)
                {
                    sum.Add(row[u]);
                    if (y > 0)
                        sum.Add(above[u]);
                    if (y < height - 1)
                        sum.Add(below[u]);
                }
                row[x] = sum.Color;
            }
        }
    }

    const uint Opaque = 0xff000000;

    Span<uint> Row(int y) => MemoryMarshal.Cast<byte, uint>(pixels.AsSpan(At(0, y), width * 4));

    int At(int x, int y) => (y * width + x) * 4;

    /// <summary>Of colours, each as heavy as it is opaque.</summary>
    struct Sum
    {
        int red, green, blue;
        public int Alpha;

        public void Add(uint pixel)
        {
            var alpha = (int)(pixel >> 24);
            red += (byte)pixel * alpha;
            green += (byte)(pixel >> 8) * alpha;
            blue += (byte)(pixel >> 16) * alpha;
            Alpha += alpha;
        }

        /// <summary>Of no opacity.</summary>
        public readonly uint Color
        {
            get
            {
                var all = Math.Max(Alpha, 1);
                return (uint)((red + all / 2) / all | (green + all / 2) / all << 8 | (blue + all / 2) / all << 16);
            }
        }
    }

    /// <summary>Paints it with a rim that repeats its edges.</summary>
    public void PaintOn(Texture page, int x, int y, int rim)
    {
        var (fullWidth, fullHeight) = (width + 2 * rim, height + 2 * rim);
        var full = LentPixels.Take(fullWidth * fullHeight * 4);
        for (var row = 0; row < fullHeight; row++)
        {
            var source = pixels.AsSpan(Math.Clamp(row - rim, 0, height - 1) * width * 4, width * 4);
            var target = full.AsSpan(row * fullWidth * 4, fullWidth * 4);
            source.CopyTo(target[(rim * 4)..]);
            for (var i = 0; i < rim; i++)
            {
                source[..4].CopyTo(target[(i * 4)..]);
                source[^4..].CopyTo(target[^((i + 1) * 4)..]);
            }
        }
        page.Patches.Add(new Patch(x - rim, y - rim, fullWidth, fullHeight, full));
    }
}
