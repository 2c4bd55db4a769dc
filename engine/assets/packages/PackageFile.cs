/*
 * Reads a package from one seekable stream: the constructor checks the header, and offsets from
 * the index lead Unpack, Check and Store to the contents behind it. After the header, bytes are
 * fetched through a Part, which keeps its own position within one stretch, and then ReadBytes,
 * where a lock lets threads share the stream. Unpack compares the CRC of the packed bytes before
 * it unpacks them. Share and Store set a flag that makes Dispose leave the stream open.
 */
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
    readonly PackageHeader header;
    readonly long indexStart;

    /// <summary>Assets that outlive the package still read from it.</summary>
    volatile bool isShared;

    /// <param name="stream">Stands where the package begins.</param>
    public PackageFile(Stream stream, uint crc)
    {
        this.stream = stream;
        var start = stream.Position;
        // Fills the readonly field in place, which only a constructor may do; the bytes must match
        // the packed field order of PackageHeader.
        ReadBytes(start, MemoryMarshal.AsBytes(new Span<PackageHeader>(ref header)));
        if (header.Magic != PackageHeader.RightMagic)
            throw new InvalidDataException("it is no package");
        if (header.Version != PackageHeader.RightVersion)
            throw new InvalidDataException($"it has version {header.Version} instead of {PackageHeader.RightVersion}");
        // A crc of 0 accepts whichever package is there. This compares only the number in the
        // header; the index itself is held against it in UnpackIndex.
        if (crc != 0 && crc != header.IndexCrc)
            throw new InvalidDataException($"its CRC is {header.IndexCrc:x8} instead of {crc:x8}");
        // The header takes 24 bytes (8 + 4 + 4 + 4 + 4), so a package that begins at 100 has its
        // index at 124.
        indexStart = start + Unsafe.SizeOf<PackageHeader>();
    }

    public uint Crc => header.IndexCrc;
    long ContentStart => indexStart + header.IndexStored;

    public UnpackedContent UnpackIndex() => Unpack(indexStart, header.IndexStored, header.IndexLength, header.IndexCrc);

    public UnpackedContent Unpack(in PackageEntry entry) => Unpack(ContentStart + entry.Offset, entry.Stored, entry.Length, entry.Crc);

    public void Check(in PackageEntry entry) => Check(ContentStart + entry.Offset, entry.Stored, entry.Crc);

    /// <summary>For a reader that outlives the package.</summary>
    public Func<T> Share<T>(Func<T> reader)
    {
        // Never goes back to false: one shared reader is enough to keep the stream open past
        // Dispose.
        isShared = true;
        return reader;
    }

    /// <summary>A stretch of an asset's content, to be read again at any time.</summary>
    public StoredBytes Store(PackageEntry entry, int start, int length)
    {
        isShared = true;
        // The closure holds this PackageFile and thereby the stream. Each call opens a new Part,
        // so streams opened from the same StoredBytes don't disturb each other.
        return new StoredBytes(length, () =>
        {
            var content = Open(ContentStart + entry.Offset, entry.Stored);
            // Unpacking can't start in the middle, so what lies before the stretch is unpacked and
            // dropped; opening costs more the further back the stretch begins.
            content.ReadExactly(new byte[start]);
            return content;
        });
    }

    /// <summary>Where assets still need the file, it closes with the last of them.</summary>
    public void Dispose()
    {
        if (!isShared)
            stream.Dispose();
    }

    /// <summary>
    /// Disposing the ZLibStream disposes its Part too, but Part leaves the file's stream alone.
    /// </summary>
    ZLibStream Open(long start, int stored) => new(new Part(this, start, stored), CompressionMode.Decompress);

    void Check(long start, int stored, uint wanted)
    {
        // The CRC covers the packed bytes, so checking needs just this buffer and no unpacking.
        // Rent may give more than 64 KiB, hence the slice by count below.
        var buffer = ArrayPool<byte>.Shared.Rent(1 << 16);
        try
        {
            var crc = new Crc32();
            using var packed = new Part(this, start, stored);
            for (int count; (count = packed.Read(buffer)) > 0;)
                crc.Append(buffer.AsSpan(0, count));
            if (crc.GetCurrentHashAsUInt32() != wanted)
                throw new InvalidDataException("its CRC is wrong");
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    UnpackedContent Unpack(long start, int stored, int length, uint crc)
    {
        // It is read twice rather than held in memory as a whole.
        Check(start, stored, crc);
        // Nothing packs tighter than this, so a false length can't claim all memory.
        if (length < 0 || length / 1100 > stored)
            throw new InvalidDataException("its length is wrong");
        // With 10 stored bytes, a length of 11,099 gets here because 11,099 / 1100 rounds down to
        // 10, while 11,100 is refused. The caller owns the result and has to dispose it.
        var content = new UnpackedContent(length);
        using var unpack = Open(start, stored);
        // The memory comes uninitialised, so it must be filled to the end; content that ends early
        // throws here.
        unpack.ReadExactly(content.Bytes);
        return content;
    }

    /// <summary>A stretch of the file, which never lies in memory as a whole.</summary>
    sealed class Part : Stream
    {
        readonly PackageFile file;
        readonly long start;

        public Part(PackageFile file, long start, int length)
        {
            // Subtracting avoids the overflow that start + length could have, and a negative start
            // is ruled out first. In a stream of 100 bytes, 10 bytes from 90 pass and 11 don't.
            if (length < 0 || start < 0 || length > file.stream.Length - start)
                throw new InvalidDataException("it is cut off");
            (this.file, this.start, Length) = (file, start, length);
        }

        public override bool CanRead => true;
        public override bool CanSeek => false;
        public override bool CanWrite => false;
        public override long Length { get; }
        /// <summary>
        /// Counts from the beginning of this stretch, not of the file.
        /// </summary>
        public override long Position { get; set; }

        public override int Read(Span<byte> buffer)
        {
            // Stops at the end of the stretch, so unpacking can't run into the next asset. There
            // count becomes 0, which tells the reader that it is over.
            var count = (int)Math.Min(buffer.Length, Length - Position);
            file.ReadBytes(start + Position, buffer[..count]);
            Position += count;
            return count;
        }

        public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));
        public override void Flush() { }
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    }

    void ReadBytes(long start, Span<byte> into)
    {
        // Setting the position and reading must stay together, or another thread could move the
        // stream in between.
        lock (stream)
        {
            if (start < 0 || into.Length > stream.Length - start)
                throw new InvalidDataException("it is cut off");
            stream.Position = start;
            stream.ReadExactly(into);
        }
    }
}
