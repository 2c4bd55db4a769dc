/*
 * Reads and writes single values: truth values, floating-point numbers, strings, bytes, decimals,
 * time spans, GUIDs and URIs. Some talk to the reader and writer directly, while others borrow the
 * handler of a simpler type, looked up lazily because they are built along with the handler table.
 * ReadNumber is the shared way to accept any numeric form, and the date handler uses it too.
 */
namespace Vorneth.MessagePack;

sealed class BoolHandler : TypeHandler<bool>
{
    /// <summary>
    /// Nil reads as false, but numbers are refused, 0 and 1 included.
    /// </summary>
    public override bool Read(Format format, FormatReader reader) => format.Value switch
    {
        Format.True => true,
        Format.False or Format.Nil => false,
        _ => throw new FormatException(this, format, reader),
    };

    public override void Write(bool value, FormatWriter writer) => writer.Write(value);
}

sealed class DoubleHandler : TypeHandler<double>
{
    /// <summary>
    /// Integers beyond 2^53 may be rounded: 9,007,199,254,740,993 comes back as
    /// 9,007,199,254,740,992. Nil reads as 0.
    /// </summary>
    public override double Read(Format format, FormatReader reader) => ReadNumber(this, format, reader);
    public override void Write(double value, FormatWriter writer) => writer.Write(value);

    /// <summary>Any number, whatever form it came in.</summary>
    public static double ReadNumber(ITypeHandler handler, Format format, FormatReader reader) => format.Value switch
    {
        Format.Float64 => reader.ReadFloat64(),
        Format.Float32 => reader.ReadFloat32(),
        <= Format.PositiveFixIntMax => format.Value,
        >= Format.NegativeFixIntMin => (sbyte)format.Value,
        Format.UInt8 => reader.ReadUInt8(),
        Format.UInt16 => reader.ReadUInt16(),
        Format.UInt32 => reader.ReadUInt32(),
        Format.UInt64 => reader.ReadUInt64(),
        Format.Int8 => reader.ReadInt8(),
        Format.Int16 => reader.ReadInt16(),
        Format.Int32 => reader.ReadInt32(),
        Format.Int64 => reader.ReadInt64(),
        Format.Nil => 0,
        _ => throw new FormatException(handler, format, reader),
    };
}

sealed class FloatHandler : TypeHandler<float>
{
    public override float Read(Format format, FormatReader reader)
    {
        // Read directly, so that an infinity sent as Float32 skips the range checks below and is
        // kept.
        if (format.IsFloat32)
            return reader.ReadFloat32();
        double value = DoubleHandler.ReadNumber(this, format, reader);
        // Other forms go through double, where a cast would silently turn 1e39 into infinity, so
        // it throws instead. NaN passes both comparisons and stays NaN.
        if (value > float.MaxValue)
            throw new InvalidCastException($"{value} is too big for a float");
        if (value < float.MinValue)
            throw new InvalidCastException($"{value} is too small for a float");
        return (float)value;
    }

    public override void Write(float value, FormatWriter writer) => writer.Write(value);
}

sealed class StringHandler : TypeHandler<string>
{
    /// <summary>
    /// The short form keeps its length in the format byte itself, which is why ReadFixStr needs the
    /// format and the others don't. Nil stays null.
    /// </summary>
    public override string? Read(Format format, FormatReader reader) => format.Value switch
    {
        >= Format.FixStrMin and <= Format.FixStrMax => reader.ReadFixStr(format),
        Format.Str8 => reader.ReadStr8(),
        Format.Str16 => reader.ReadStr16(),
        Format.Str32 => reader.ReadStr32(),
        Format.Nil => null,
        _ => throw new FormatException(this, format, reader),
    };

    public override void Write(string? value, FormatWriter writer) => writer.Write(value);
}

sealed class ByteArrayHandler : TypeHandler<byte[]>
{
    /// <summary>
    /// Nil gives an empty array, where the string handler gives null.
    /// </summary>
    public override byte[] Read(Format format, FormatReader reader) => format.Value switch
    {
        Format.Bin8 => reader.ReadBin8(),
        Format.Bin16 => reader.ReadBin16(),
        Format.Bin32 => reader.ReadBin32(),
        Format.Nil => [],
        _ => throw new FormatException(this, format, reader),
    };

    public override void Write(byte[]? value, FormatWriter writer) => writer.Write(value);
}

/// <summary>An array of the four words that make up the number.</summary>
sealed class DecimalHandler(SerializationContext context) : TypeHandler<decimal>
{
    readonly Lazy<TypeHandler<int[]>> words = new(() => context.TypeHandlers.Get<int[]>());

    /// <summary>
    /// The constructor wants exactly four words and throws an ArgumentException for any other
    /// number, so nil, turned into an empty array, is refused as well. GetBits gives 15, 0, 0 and
    /// 65536 for 1.5, the last holding the scale of 1 in its upper half.
    /// </summary>
    public override decimal Read(Format format, FormatReader reader) => new(words.Value.Read(format, reader) ?? []);
    public override void Write(decimal value, FormatWriter writer) => words.Value.Write(decimal.GetBits(value), writer);
}

sealed class TimeSpanHandler(SerializationContext context) : TypeHandler<TimeSpan>
{
    readonly Lazy<TypeHandler<long>> ticks = new(() => context.TypeHandlers.Get<long>());

    /// <summary>
    /// The number counts ticks of 100 nanoseconds, so one second travels as 10,000,000.
    /// </summary>
    public override TimeSpan Read(Format format, FormatReader reader) => new(ticks.Value.Read(format, reader));
    public override void Write(TimeSpan value, FormatWriter writer) => writer.Write(value.Ticks);
}

sealed class GuidHandler : TypeHandler<Guid>
{
    /// <summary>
    /// The usual text of a GUID has 36 characters, too many for the short string form with its
    /// limit of 31, so it arrives as Str8. In binary form the constructor insists on 16 bytes.
    /// </summary>
    public override Guid Read(Format format, FormatReader reader) => format.Value switch
    {
        Format.Bin8 => new Guid(reader.ReadBin8()),
        Format.Str8 => new Guid(reader.ReadStr8()),
        _ => throw new FormatException(this, format, reader),
    };

    /// <summary>
    /// ToByteArray uses the same byte order as the constructor in Read, so the two must be changed
    /// together.
    /// </summary>
    public override void Write(Guid value, FormatWriter writer) => writer.Write(value.ToByteArray());
}

sealed class UriHandler(SerializationContext context) : TypeHandler<Uri>
{
    readonly Lazy<TypeHandler<string>> texts = new(() => context.TypeHandlers.Get<string>());

    /// <summary>
    /// Relative addresses are accepted too, and nil gives null.
    /// </summary>
    public override Uri? Read(Format format, FormatReader reader)
        => texts.Value.Read(format, reader) is string text ? new Uri(text, UriKind.RelativeOrAbsolute) : null;

    /// <summary>
    /// OriginalString keeps the text as it was given, without the normalizing that other properties
    /// of Uri apply.
    /// </summary>
    public override void Write(Uri? value, FormatWriter writer) => writer.Write(value?.OriginalString);
}
