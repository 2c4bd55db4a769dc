namespace Engine.Rendering;

/// <summary>Goes through an image from its top to its bottom, without ever unpacking all of it.</summary>
sealed class PixelRows : IDisposable
{
    readonly Stream? packed;
    readonly byte[] pixels;
    int at;

    public PixelRows(Texture texture, int first = 0)
    {
        packed = texture.OpenPacked();
        pixels = packed is null ? texture.Pixels : [];
        var length = texture.Width * texture.PixelSize;
        at = first * length;
        if (packed is null || first == 0)
            return;
        var passed = new byte[length];
        for (; first > 0; first--)
            packed.ReadExactly(passed);
    }

    public PixelRows(byte[] pixels) => this.pixels = pixels;

    /// <summary>They are made of the rows that pass.</summary>
    public SmallerImages? Smaller { get; init; }

    /// <summary>The next row; a clear one where there are no pixels.</summary>
    public void Read(Span<byte> row)
    {
        if (packed is not null)
            packed.ReadExactly(row);
        else if (pixels.Length == 0)
            row.Clear();
        else
            pixels.AsSpan(at, row.Length).CopyTo(row);
        at += row.Length;
        Smaller?.Take(row);
    }

    public void Dispose() => packed?.Dispose();
}
