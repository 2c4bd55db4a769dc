using System.Buffers;
using System.IO.Compression;
using System.IO.Hashing;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The bytes of a package, checked and unpacked piece by piece, on any thread.</summary>
sealed class PackageFile : IDisposable
{
    readonly Stream stream;
    readonly long contentStart;

    /// <param name="stream">Stands where the package begins.</param>
    public PackageFile(Stream stream, uint crc)
    {
        this.stream = stream;
        var start = stream.Position;
        var header = MemoryMarshal.Read<PackageHeader>(ReadBytes(start, Unsafe.SizeOf<PackageHeader>()));
        if (header.Magic != PackageHeader.RightMagic)
            throw new InvalidDataException("it is no package");
        if (header.Version != PackageHeader.RightVersion)
            throw new InvalidDataException($"it has version {header.Version} instead of {PackageHeader.RightVersion}");
        if (crc != 0 && crc != header.IndexCrc)
            throw new InvalidDataException($"its CRC is {header.IndexCrc:x8} instead of {crc:x8}");
        Crc = header.IndexCrc;
        var indexStart = start + Unsafe.SizeOf<PackageHeader>();
        Index = Unpack(indexStart, header.IndexStored, header.IndexLength, header.IndexCrc);
        contentStart = indexStart + header.IndexStored;
    }

    public uint Crc { get; }
    public byte[] Index { get; }

    public byte[] Unpack(in PackageEntry entry) => Unpack(contentStart + entry.Offset, entry.Stored, entry.Length, entry.Crc);

    public void Check(in PackageEntry entry)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(1 << 16);
        try
        {
            var crc = new Crc32();
            for (var done = 0; done < entry.Stored; done += buffer.Length)
            {
                var part = buffer.AsSpan(0, Math.Min(buffer.Length, entry.Stored - done));
                ReadBytes(contentStart + entry.Offset + done, part);
                crc.Append(part);
            }
            if (crc.GetCurrentHashAsUInt32() != entry.Crc)
                throw new InvalidDataException("its CRC is wrong");
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    public void Dispose() => stream.Dispose();

    byte[] Unpack(long start, int stored, int length, uint crc)
    {
        var packed = ReadBytes(start, stored);
        if (Crc32.HashToUInt32(packed) != crc)
            throw new InvalidDataException("its CRC is wrong");
        // Nothing packs tighter than this, so a false length can't claim all memory.
        if (length < 0 || length / 1100 > stored)
            throw new InvalidDataException("its length is wrong");
        var bytes = new byte[length];
        using var unpack = new ZLibStream(new MemoryStream(packed), CompressionMode.Decompress);
        unpack.ReadExactly(bytes);
        return bytes;
    }

    byte[] ReadBytes(long start, int count)
    {
        if (count < 0 || count > stream.Length)
            throw new InvalidDataException("it is cut off");
        var bytes = new byte[count];
        ReadBytes(start, bytes);
        return bytes;
    }

    void ReadBytes(long start, Span<byte> into)
    {
        lock (stream)
        {
            if (start < 0 || into.Length > stream.Length - start)
                throw new InvalidDataException("it is cut off");
            stream.Position = start;
            stream.ReadExactly(into);
        }
    }
}
