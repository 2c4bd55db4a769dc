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
        lock (stream)
        {
            if (start < 0 || count < 0 || count > stream.Length - start)
                throw new InvalidDataException("it is cut off");
            var bytes = new byte[count];
            stream.Position = start;
            stream.ReadExactly(bytes);
            return bytes;
        }
    }
}
