using System.IO.Compression;

namespace Engine.Rendering;

/// <summary>An image as packages hold it: a small part of its size, and unpacked at several gigabytes a second.</summary>
sealed class PackedPixels
{
    readonly StoredBytes packed;
    readonly WeakReference<byte[]> unpacked = new([]);

    public PackedPixels(ReadOnlySpan<byte> pixels)
    {
        var bytes = new MemoryStream();
        using (var pack = new ZLibStream(bytes, CompressionLevel.Optimal, leaveOpen: true))
            pack.Write(pixels);
        packed = new StoredBytes(bytes.ToArray());
    }

    PackedPixels(StoredBytes packed) => this.packed = packed;

    /// <summary>Larger, but there within a millisecond.</summary>
    public static PackedPixels Quickly(ReadOnlySpan<byte> pixels)
    {
        var bytes = new MemoryStream();
        using (var pack = new ZLibStream(bytes, CompressionLevel.Fastest, leaveOpen: true))
            pack.Write(pixels);
        return new PackedPixels(new StoredBytes(bytes.ToArray()));
    }

    public void Write(AssetWriter writer) => writer.WriteArray(packed.ToArray());

    /// <summary>Looks through it once, so that nobody meets a fault later, in the middle of a picture.</summary>
    public static unsafe PackedPixels Read(AssetReader reader, int length)
    {
        var pixels = new PackedPixels(reader.ReadStored(out var packed));
        fixed (byte* first = packed)
        {
            using var stream = new ZLibStream(new UnmanagedMemoryStream(first, packed.Length), CompressionMode.Decompress);
            Span<byte> part = stackalloc byte[1 << 14];
            for (; length > 0; length -= part.Length)
                stream.ReadExactly(part[..Math.Min(length, part.Length)]);
        }
        return pixels;
    }

    public Stream Open() => new ZLibStream(packed.Open(), CompressionMode.Decompress);

    /// <summary>The same ones again while somebody holds them.</summary>
    public byte[] Unpack(int length)
    {
        if (unpacked.TryGetTarget(out var known) && known.Length == length)
            return known;
        var pixels = new byte[length];
        using var stream = Open();
        stream.ReadExactly(pixels);
        unpacked.SetTarget(pixels);
        return pixels;
    }
}
