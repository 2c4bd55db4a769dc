namespace Engine.Rendering;

/// <summary>Goes through an image from its top to its bottom, without ever unpacking all of it.</summary>
sealed class PixelRows : IDisposable
{
    readonly byte[] pixels;
    readonly Texture? image;
    Stream? packed;
    byte[]? upper, lower;
    int at;

    public PixelRows(Texture texture, int first = 0)
    {
        var length = texture.Width * texture.PixelSize;
        pixels = texture.IsPacked ? [] : texture.Pixels;
        if (!texture.IsPacked)
        {
            at = first * length;
            return;
        }
        image = texture;
        var row = first > 0 ? new byte[length] : [];
        for (; first > 0; first--)
            Take(row);
    }

    public PixelRows(byte[] pixels) => this.pixels = pixels;

    /// <summary>They are made of the rows that pass.</summary>
    public SmallerImages? Smaller { get; init; }

    /// <summary>Of two rows comes one of half their length.</summary>
    public bool IsHalved { get; init; }

    /// <summary>The next row; a clear one where there are no pixels.</summary>
    public void Read(Span<byte> row)
    {
        if (IsHalved)
            Join(row);
        else
            Take(row);
        Smaller?.Take(row);
    }

    void Join(Span<byte> half)
    {
        upper ??= new byte[image!.Width * image.PixelSize];
        lower ??= new byte[upper.Length];
        Take(upper);
        if (image!.Height > 1)
            Take(lower);
        else
            upper.CopyTo(lower);
        SmallerImages.Join(upper, lower, half);
    }

    void Take(Span<byte> row)
    {
        if (image is not null)
            Unpack(row);
        else if (pixels.Length == 0)
            row.Clear();
        else
            pixels.AsSpan(at, row.Length).CopyTo(row);
        at += row.Length;
    }

    /// <summary>A disk may fail while a picture is drawn: the game goes on without this image.</summary>
    void Unpack(Span<byte> row)
    {
        try
        {
            packed ??= image!.OpenPacked();
            packed!.ReadExactly(row);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            if (packed != Stream.Null)
                Faults.Report($"{image} can't be read any more: {error.Message}");
            packed = Stream.Null;
            row.Clear();
        }
    }

    public void Dispose() => packed?.Dispose();
}
