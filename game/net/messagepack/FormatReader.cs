/*
 * Decodes MessagePack items: ReadFormat takes the leading byte, and the caller then picks the
 * method that fits it and reads the rest. Nearly all payloads pass through Take, which hands out a
 * piece of the buffer and has TryFetch refill it from the stream when needed. Input in memory is
 * its own buffer and is never refilled. Whoever builds containers pairs Enter with Leave, which
 * bounds nesting and memory. The order of calls matters, since each one moves the position.
 */
using System.Buffers.Binary;
using System.Text;

namespace Vorneth.MessagePack;

/// <summary>
/// Takes single items from bytes in memory or from a stream. From a stream it takes no byte more than the items it is
/// asked for.
/// </summary>
public sealed class FormatReader
{
    internal const int MaxDepth = 128;
    const int StreamChunk = 65536;

    /// <summary>What the containers of an input may cost in memory: a base, and a multiple of the bytes they took.</summary>
    const long MemoryBase = 32 << 20;
    /// <summary>
    /// At position 1,000,000 the containers may have cost 33,554,432 + 16,000,000 = 49,554,432
    /// bytes.
    /// </summary>
    const int MemoryPerByte = 16;

    readonly Stream? stream;
    readonly long origin;
    byte[] buffer;
    int next, end;
    /// <summary>
    /// Bytes that were used up before the start of the present buffer.
    /// </summary>
    long passed;
    int depth;
    long memory;

    public FormatReader(Stream stream)
    {
        this.stream = stream;
        origin = stream.CanSeek ? stream.Position : 0;
        // Must not be empty, as AdjustSize grows a buffer by doubling and would never get beyond
        // zero.
        buffer = new byte[64];
    }

    internal FormatReader(ArraySegment<byte> bytes)
    {
        buffer = bytes.Array!;
        next = bytes.Offset;
        end = bytes.Offset + bytes.Count;
        // Makes Position start at zero: for a segment at offset 10 it is -10 + 10.
        passed = -bytes.Offset;
    }

    public long Position => origin + passed + next;

    public Format ReadFormat()
    {
        if (next == end && !TryFetch(1))
            throw new FormatException("There is nothing more to read");
        return new Format(buffer[next++]);
    }

    public byte ReadPositiveFixInt(Format format) => format & 0x7F;
    /// <summary>
    /// The whole byte is the number in two's complement: 0xFF gives -1, 0xE0 gives -32.
    /// </summary>
    public sbyte ReadNegativeFixInt(Format format) => (sbyte)format.Value;

    public byte ReadUInt8() => Take(1)[0];
    public ushort ReadUInt16() => BinaryPrimitives.ReadUInt16BigEndian(Take(2));
    public uint ReadUInt32() => BinaryPrimitives.ReadUInt32BigEndian(Take(4));
    public ulong ReadUInt64() => BinaryPrimitives.ReadUInt64BigEndian(Take(8));
    public sbyte ReadInt8() => (sbyte)Take(1)[0];
    public short ReadInt16() => BinaryPrimitives.ReadInt16BigEndian(Take(2));
    public int ReadInt32() => BinaryPrimitives.ReadInt32BigEndian(Take(4));
    public long ReadInt64() => BinaryPrimitives.ReadInt64BigEndian(Take(8));
    public float ReadFloat32() => BinaryPrimitives.ReadSingleBigEndian(Take(4));
    public double ReadFloat64() => BinaryPrimitives.ReadDoubleBigEndian(Take(8));

    public string ReadFixStr(Format format) => ReadStringOfLength(format & 0x1F);
    public string ReadStr8() => ReadStringOfLength(ReadUInt8());
    public string ReadStr16() => ReadStringOfLength(ReadUInt16());
    public string ReadStr32() => ReadStringOfLength(ReadLength32());
    /// <summary>
    /// Bytes that are no valid UTF-8 become replacement characters and don't throw.
    /// </summary>
    public string ReadStringOfLength(int length) => length == 0 ? "" : Encoding.UTF8.GetString(Take(length));

    public byte[] ReadBin8() => ReadBytesOfLength(ReadUInt8());
    public byte[] ReadBin16() => ReadBytesOfLength(ReadUInt16());
    public byte[] ReadBin32() => ReadBytesOfLength(ReadLength32());
    /// <summary>
    /// Copied, because the span from Take points into the buffer, which the next fetch overwrites.
    /// </summary>
    public byte[] ReadBytesOfLength(int length) => Take(length).ToArray();

    /// <summary>
    /// Nil passes as an empty array here, whereas ReadMapLength rejects it.
    /// </summary>
    public int ReadArrayLength(Format format) => format.Value switch
    {
        >= Format.FixArrayMin and <= Format.FixArrayMax => format & 0x0F,
        Format.Nil => 0,
        Format.Array16 => ReadUInt16(),
        Format.Array32 => ReadLength32(),
        _ => throw new FormatException(),
    };

    public int ReadMapLength(Format format) => format.Value switch
    {
        >= Format.FixMapMin and <= Format.FixMapMax => format & 0x0F,
        Format.Map16 => ReadUInt16(),
        Format.Map32 => ReadLength32(),
        _ => throw new FormatException(),
    };

    /// <summary>
    /// The fixed sizes are powers of two in the order of their formats: FixExt4 lies two above
    /// FixExt1, so 1 &lt;&lt; 2 gives 4.
    /// </summary>
    public int ReadExtLength(Format format) => format.Value switch
    {
        Format.Ext8 => ReadUInt8(),
        Format.Ext16 => ReadUInt16(),
        Format.Ext32 => ReadLength32(),
        >= Format.FixExt1 and <= Format.FixExt16 => 1 << format.Value - Format.FixExt1,
        _ => throw new FormatException(),
    };

    /// <summary>The type of an extension follows its length and is read like a small integer.</summary>
    public sbyte ReadExtType(Format format) => format.Value switch
    {
        <= Format.PositiveFixIntMax or >= Format.NegativeFixIntMin => (sbyte)format.Value,
        Format.UInt8 => checked((sbyte)ReadUInt8()),
        Format.Int8 => ReadInt8(),
        _ => throw new FormatException(),
    };

    /// <summary>Passes over one whole item, whatever it holds.</summary>
    public void Skip()
    {
        // Counts the items still to pass instead of recursing, so deep nesting costs no stack. An
        // array of two numbers takes the count from 1 to 3, then to 2, 1 and 0. A map adds two per
        // entry, for key and value, and long keeps the sum from overflowing.
        for (long items = 1; items > 0; items--)
        {
            var format = ReadFormat();
            if (format.IsMapFamily)
                items += 2L * ReadMapLength(format);
            else if (format.IsArrayFamily)
                items += ReadArrayLength(format);
            else
                FastForward(PayloadLength(format));
        }
    }

    /// <summary>
    /// Reads the length field itself where there is one, and returns what follows it. An extension
    /// has one byte more, for its type. Nil, booleans and small integers lie wholly in the format
    /// byte and give 0.
    /// </summary>
    long PayloadLength(Format format) => format.Value switch
    {
        >= Format.FixStrMin and <= Format.FixStrMax => format & 0x1F,
        Format.Str8 or Format.Bin8 => ReadUInt8(),
        Format.Str16 or Format.Bin16 => ReadUInt16(),
        Format.Str32 or Format.Bin32 => ReadLength32(),
        Format.UInt8 or Format.Int8 => 1,
        Format.UInt16 or Format.Int16 => 2,
        Format.Float32 or Format.UInt32 or Format.Int32 => 4,
        Format.Float64 or Format.UInt64 or Format.Int64 => 8,
        _ when format.IsExtFamily => ReadExtLength(format) + 1L,
        _ => 0,
    };

    public void FastForward(long offset)
    {
        // In pieces, so that the buffer needn't hold all that is skipped: 150,000 bytes go as
        // 65,536 twice and then 18,928.
        for (; offset > StreamChunk; offset -= StreamChunk)
            Take(StreamChunk);
        Take((int)offset);
    }

    /// <summary>
    /// Opens a container. A few bytes can announce endless nesting, or millions of empty records that are large in
    /// memory: both end here.
    /// </summary>
    internal void Enter(int size)
    {
        if (++depth > MaxDepth)
            throw new FormatException($"Nested deeper than {MaxDepth} levels at position {Position}");
        // Leave doesn't give this back: the sum runs over the whole input, measured against the
        // bytes read so far.
        memory += size;
        if (memory > MemoryBase + MemoryPerByte * Position)
            throw new FormatException($"Needs too much memory for its length at position {Position}");
    }

    internal void Leave() => depth--;

    /// <summary>The bytes of a text, which stand until the next read.</summary>
    internal ReadOnlySpan<byte> ReadTextBytes(Format format, ITypeHandler handler) => format.Value switch
    {
        >= Format.FixStrMin and <= Format.FixStrMax => Take(format & 0x1F),
        Format.Str8 => Take(ReadUInt8()),
        Format.Str16 => Take(ReadUInt16()),
        Format.Str32 => Take(ReadLength32()),
        _ => throw new FormatException(handler, format, this),
    };

    /// <summary>
    /// A length above 2,147,483,647 throws an OverflowException here and can't turn negative.
    /// </summary>
    int ReadLength32() => checked((int)ReadUInt32());

    /// <summary>
    /// Checks that the bytes are there before it moves on. The span is valid until the next fetch,
    /// so callers decode or copy it at once.
    /// </summary>
    ReadOnlySpan<byte> Take(int length)
    {
        if (end - next < length && !TryFetch(length))
            throw new FormatException();
        int at = next;
        next += length;
        return buffer.AsSpan(at, length);
    }

    /// <summary>Brings the next bytes of the stream into the buffer, which grows only as they really arrive.</summary>
    bool TryFetch(int length)
    {
        // Input in memory has nothing to add, so running short means that it is cut off.
        if (stream is null)
            return false;
        passed += next;
        // Loses nothing: a fetch brings just the bytes that are then taken, so the buffer is used
        // up whenever the next one starts.
        next = end = 0;
        while (end < length)
        {
            int wanted = Math.Min(length - end, StreamChunk);
            // A false length can't claim memory up front. For 200,000 announced bytes the buffer
            // grows to 65,536, 131,072 and 262,144, each time only after the chunk before has
            // arrived.
            ArrayHelper.AdjustSize(ref buffer, end + wanted);
            int got = stream.ReadAtLeast(buffer.AsSpan(end, wanted), wanted, throwOnEndOfStream: false);
            end += got;
            // ReadAtLeast returns less than wanted only at the stream's end.
            if (got < wanted)
                return false;
        }
        return true;
    }
}
