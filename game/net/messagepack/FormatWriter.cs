/*
 * Encodes values as big-endian MessagePack, into memory or through a small buffer onto a stream.
 * The Write overloads and the header methods choose the shortest format for a value or length,
 * while methods named after a wire type put down the bare payload and leave the format byte to the
 * caller. All output passes through Room, which reserves bytes in the buffer, and Flush, which
 * hands them to the stream if there is one. After an array or map header the caller must write as
 * many items, or pairs, as it announced, since nothing here counts them.
 */
using System.Buffers.Binary;
using System.Text;

namespace Vorneth.MessagePack;

/// <summary>Puts single items, each in its smallest form, onto a stream or into memory.</summary>
public sealed class FormatWriter(Stream? stream = null)
{
    /// <summary>
    /// In memory the buffer holds the whole output; with a stream it is emptied after each piece,
    /// so it can start small.
    /// </summary>
    byte[] buffer = new byte[stream is null ? 1024 : 64];
    int length;
    int depth;

    /// <summary>What was written without a stream.</summary>
    internal ReadOnlySpan<byte> Written => buffer.AsSpan(0, length);

    public void WriteNil() => WriteRawByte(Format.Nil);
    public void Write(bool value) => WriteRawByte(value ? Format.True : Format.False);

    /// <summary>
    /// Each test relies on the ones before it having failed: 300 is too large for a byte and goes
    /// out as UInt16 followed by 0x01 0x2C.
    /// </summary>
    public void Write(ulong value)
    {
        if (value <= Format.PositiveFixIntMax)
            WriteRawByte((byte)value);
        else if (value <= byte.MaxValue)
            WriteCode(Format.UInt8, (byte)value);
        else if (value <= ushort.MaxValue)
            WriteCode(Format.UInt16, (ushort)value);
        else if (value <= uint.MaxValue)
            WriteCode(Format.UInt32, (uint)value);
        else
            WriteCode(Format.UInt64, value);
    }

    /// <summary>
    /// Values from zero up take the unsigned forms, so 200 needs two bytes instead of the three of
    /// Int16. From -32 to -1 the low byte is the whole item: -1 becomes 0xFF. The casts keep the
    /// two's complement bits, so -100 goes out as Int8 with 0x9C.
    /// </summary>
    public void Write(long value)
    {
        if (value >= 0)
            Write((ulong)value);
        else if (value >= -32)
            WriteRawByte((byte)value);
        else if (value >= sbyte.MinValue)
            WriteCode(Format.Int8, (byte)value);
        else if (value >= short.MinValue)
            WriteCode(Format.Int16, (ushort)value);
        else if (value >= int.MinValue)
            WriteCode(Format.Int32, (uint)value);
        else
            WriteCode(Format.Int64, (ulong)value);
    }

    /// <summary>
    /// The bits travel unchanged in an integer of the same width, 1.5f as 0x3FC00000.
    /// </summary>
    public void Write(float value) => WriteCode(Format.Float32, BitConverter.SingleToUInt32Bits(value));
    public void Write(double value) => WriteCode(Format.Float64, BitConverter.DoubleToUInt64Bits(value));

    public void Write(string? value)
    {
        if (value is null)
        {
            WriteNil();
            return;
        }
        // The header counts UTF-8 bytes, not characters: "é" has length 1 but size 2. The same
        // encoding then fills exactly the room reserved for it.
        int size = Encoding.UTF8.GetByteCount(value);
        if (size < 32)
            WriteRawByte((byte)(Format.FixStrMin + size));
        else
            WriteLength(size, Format.Str8, Format.Str16, Format.Str32);
        Encoding.UTF8.GetBytes(value, Room(size));
        Flush();
    }

    public void Write(byte[]? value)
    {
        if (value is null)
        {
            WriteNil();
            return;
        }
        WriteBinHeader(value.Length);
        WriteRaw(value);
    }

    public void WriteArrayHeader(int length)
    {
        if (length <= 15)
            WriteRawByte((byte)(Format.FixArrayMin + length));
        else
            WriteLength(length, null, Format.Array16, Format.Array32);
    }

    public void WriteMapHeader(int length)
    {
        if (length <= 15)
            WriteRawByte((byte)(Format.FixMapMin + length));
        else
            WriteLength(length, null, Format.Map16, Format.Map32);
    }

    public void WriteBinHeader(int length) => WriteLength(length, Format.Bin8, Format.Bin16, Format.Bin32);

    public void WriteExtHeader(int length, sbyte type)
    {
        // The fixed codes follow one another for 1, 2, 4, 8 and 16, so the logarithm is the
        // offset: 8 gives 3. Other lengths, zero included, are written out. The type byte comes
        // last in both cases.
        if (length is 1 or 2 or 4 or 8 or 16)
            WriteRawByte((byte)(Format.FixExt1 + BitOperations.Log2((uint)length)));
        else
            WriteLength(length, Format.Ext8, Format.Ext16, Format.Ext32);
        WriteInt8(type);
    }

    /// <summary>
    /// Arrays and maps have no 8-bit code, so they pass null and go straight to 16 bits: 20 items
    /// give Array16 with 0x00 0x14.
    /// </summary>
    void WriteLength(int length, byte? code8, byte code16, byte code32)
    {
        if (length <= byte.MaxValue && code8 is byte code)
            WriteCode(code, (byte)length);
        else if (length <= ushort.MaxValue)
            WriteCode(code16, (ushort)length);
        else
            WriteCode(code32, (uint)length);
    }

    public void WriteFormat(byte format) => WriteRawByte(format);
    public void WritePositiveFixInt(byte value) => WriteRawByte(value);

    public void WriteNegativeFixInt(sbyte value)
    {
        // This byte is format and value in one, so a number outside the range would be read as
        // another format: -33 would be 0xDF, the code of Map32.
        if (value is < -32 or > -1)
            throw new FormatException($"{value} is out of range for NegativeFixInt");
        WriteInt8(value);
    }

    public void WriteRawByte(byte value)
    {
        Room(1)[0] = value;
        Flush();
    }

    public void WriteUInt8(byte value) => WriteRawByte(value);
    public void WriteInt8(sbyte value) => WriteRawByte((byte)value);
    public void WriteInt16(short value) => WriteUInt16((ushort)value);
    public void WriteInt32(int value) => WriteUInt32((uint)value);
    public void WriteInt64(long value) => WriteUInt64((ulong)value);

    public void WriteUInt16(ushort value)
    {
        BinaryPrimitives.WriteUInt16BigEndian(Room(2), value);
        Flush();
    }

    public void WriteUInt32(uint value)
    {
        BinaryPrimitives.WriteUInt32BigEndian(Room(4), value);
        Flush();
    }

    public void WriteUInt64(ulong value)
    {
        BinaryPrimitives.WriteUInt64BigEndian(Room(8), value);
        Flush();
    }

    internal void WriteRaw(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(Room(bytes.Length));
        Flush();
    }

    /// <summary>Opens a container: records that hold themselves end here.</summary>
    internal void Enter()
    {
        if (++depth > FormatReader.MaxDepth)
            throw new FormatException($"Nested deeper than {FormatReader.MaxDepth} levels");
    }

    /// <summary>
    /// Must follow each successful Enter, or containers side by side would add up as if they were
    /// nested.
    /// </summary>
    internal void Leave() => depth--;

    /// <summary>
    /// The type that the caller casts to picks the overload, and with it the width of the payload.
    /// </summary>
    void WriteCode(byte code, byte value)
    {
        WriteRawByte(code);
        WriteUInt8(value);
    }

    void WriteCode(byte code, ushort value)
    {
        WriteRawByte(code);
        WriteUInt16(value);
    }

    void WriteCode(byte code, uint value)
    {
        WriteRawByte(code);
        WriteUInt32(value);
    }

    void WriteCode(byte code, ulong value)
    {
        WriteRawByte(code);
        WriteUInt64(value);
    }

    /// <summary>
    /// Counts the bytes as used before they are filled, so the caller fills the span first and
    /// flushes afterwards. The buffer is passed by reference and may be replaced, so a span must
    /// not be kept across calls. An overflowing sum throws instead of turning negative.
    /// </summary>
    Span<byte> Room(int size)
    {
        ArrayHelper.AdjustSize(ref buffer, checked(length + size));
        length += size;
        return buffer.AsSpan(length - size, size);
    }

    void Flush()
    {
        if (stream is null)
            return;
        stream.Write(buffer, 0, length);
        // The next piece starts at the front again; without a stream the length stays, and Written
        // grows.
        length = 0;
    }
}
