namespace Engine.Rendering;

/// <summary>
/// Goes through an image from its top to its bottom, without ever unpacking
/// all of it. Afterwards it may begin with another.
/// </summary>
sealed class PixelRows : IDisposable
{
    byte[] pixels = [];
    Texture? image;
    Stream? packed;
    byte[] upper = [], lower = [];
    int at;

    public PixelRows()
    {
    }

    public PixelRows(Texture texture, int first = 0)
    {
        Begin(texture);
        var length = texture.Width * texture.PixelSize;
        if (image is null)
        {
            at = first * length;
            return;
        }
        var row = first > 0 ? new byte[length] : [];
        for (; first > 0; first--)
            Take(row);
    }

    /// <param name="texture">The image.</param>
    /// <param name="unpacked">Its pixels, where somebody has unpacked them already.</param>
    public PixelRows Begin(Texture texture, UnpackedContent? unpacked = null)
    {
        Begin(texture.IsPacked ? [] : texture.Pixels);
        image = texture.IsPacked ? texture : null;
        packed = unpacked?.Open();
        return this;
    }

    public PixelRows Begin(byte[] pixels)
    {
        (image, this.pixels, at) = (null, pixels, 0);
        return this;
    }

    /// <summary>They are made of the rows that pass.</summary>
    public SmallerImages? Smaller { get; set; }

    /// <summary>Of two rows comes one of half their length.</summary>
    public bool IsHalved { get; set; }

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
        var length = image!.Width * image.PixelSize;
        if (upper.Length < length)
            (upper, lower) = (new byte[length], new byte[length]);
        var first = upper.AsSpan(0, length);
        var second = lower.AsSpan(0, length);
        Take(first);
        if (image.Height > 1)
            Take(second);
        else
            first.CopyTo(second);
        SmallerImages.Join(first, second, half);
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

    public void Dispose()
    {
        packed?.Dispose();
        image = null;
        pixels = [];
        packed = null;
        Smaller = null;
        IsHalved = false;
    }
}
