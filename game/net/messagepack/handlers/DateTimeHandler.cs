/*
 * Converts dates to and from three wire forms: text, a number of seconds since the Unix epoch, and
 * the MessagePack timestamp extension. Read picks the form by the format it meets, while Write
 * asks the context's options. ReadExt serves callers that have already consumed the extension's
 * length and type, and shares ReadTimestamp with Read. Numbers and timestamps are checked against
 * the range of DateTime and then go through FromEpoch, which settles UTC or local time.
 */
using System.Globalization;

namespace Vorneth.MessagePack;

/// <summary>Reads dates in every form, as local time if the context doesn't want UTC; writes the form that the context asks for.</summary>
sealed class DateTimeHandler(SerializationContext context) : TypeHandler<DateTime>, IExtTypeHandler
{
    const sbyte TimestampType = -1;

    /// <summary>
    /// The bounds in seconds from the epoch are -62,135,596,800 for the start of year 1 and
    /// 253,402,300,799 for the last second of year 9999.
    /// </summary>
    static readonly long firstSecond = DateTime.MinValue.Ticks / TimeSpan.TicksPerSecond - EpochSeconds;
    static readonly long lastSecond = DateTime.MaxValue.Ticks / TimeSpan.TicksPerSecond - EpochSeconds;

    readonly Lazy<TypeHandler<string>> texts = new(() => context.TypeHandlers.Get<string>());

    static long EpochSeconds => DateTime.UnixEpoch.Ticks / TimeSpan.TicksPerSecond;

    public sbyte ExtType => TimestampType;

    public override DateTime Read(Format format, FormatReader reader)
    {
        if (format.IsExtFamily)
        {
            int length = reader.ReadExtLength(format);
            return reader.ReadExtType(reader.ReadFormat()) == TimestampType
                ? ReadTimestamp(length, reader)
                : throw new FormatException(this, format, reader);
        }
        // RoundtripKind keeps the kind that the text states: a trailing Z gives a UTC date, and a
        // text without a zone gives an unspecified one.
        if (format.IsStringFamily)
            return DateTime.Parse(texts.Value.Read(format, reader)!, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
        // Without this, ReadNumber would turn nil into 0 and so into the first moment of 1970.
        if (format.IsNil)
            throw new FormatException(this, format, reader);

        double seconds = DoubleHandler.ReadNumber(this, format, reader);
        // Written as a negation so that NaN, which fails both comparisons, is refused too.
        if (!(seconds >= firstSecond && seconds <= lastSecond))
            throw new FormatException($"{seconds} seconds are no date");
        // Rounds to whole milliseconds: 1.0625 seconds is 1062.5, which becomes 1063 milliseconds
        // or 10,630,000 ticks.
        return FromEpoch((long)Math.Round(seconds * 1000, MidpointRounding.AwayFromZero) * TimeSpan.TicksPerMillisecond);
    }

    public object ReadExt(int length, FormatReader reader) => ReadTimestamp(length, reader);

    DateTime ReadTimestamp(int length, FormatReader reader)
    {
        uint nanoseconds = 0;
        long seconds;
        switch (length)
        {
            case 4:
                seconds = reader.ReadUInt32();
                break;
            case 8:
                // The upper 30 bits hold the nanoseconds and the lower 34 the seconds. The
                // subtraction binds tighter than the &, so the mask is 34 ones.
                ulong both = reader.ReadUInt64();
                nanoseconds = (uint)(both >> 34);
                seconds = (long)(both & (1UL << 34) - 1);
                break;
            case 12:
                nanoseconds = reader.ReadUInt32();
                seconds = reader.ReadInt64();
                break;
            default:
                throw new FormatException();
        }
        if (seconds < firstSecond || seconds > lastSecond || nanoseconds >= 1_000_000_000)
            throw new FormatException($"{seconds} seconds and {nanoseconds} nanoseconds are no date");
        // A tick is 100 nanoseconds, so the division drops what DateTime can't hold: 250
        // nanoseconds give 2 ticks.
        return FromEpoch(seconds * TimeSpan.TicksPerSecond + nanoseconds / 100);
    }

    /// <summary>The smallest date stands for an unset one wherever the device is.</summary>
    DateTime FromEpoch(long ticks) =>
        DateTime.UnixEpoch.AddTicks(ticks) is var date && (date == DateTime.MinValue || context.DateTimeOptions.ReadAsUtc)
            ? date
            : date.ToLocalTime();

    public override void Write(DateTime value, FormatWriter writer)
    {
        switch (context.DateTimeOptions.PackingFormat)
        {
            case DateTimePackingFormat.Epoch:
                writer.Write((value.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds);
                break;
            case DateTimePackingFormat.String:
                writer.Write(value.ToString("o", CultureInfo.InvariantCulture));
                break;
            case DateTimePackingFormat.Extension:
                // Ticks count from year 1 and are not negative, so neither is the remainder, even
                // before 1970. Half a second before the epoch is written as -1 seconds and
                // 500,000,000 nanoseconds.
                var (seconds, ticks) = Math.DivRem(value.ToUniversalTime().Ticks, TimeSpan.TicksPerSecond);
                writer.WriteExtHeader(12, TimestampType);
                writer.WriteUInt32((uint)ticks * 100);
                writer.WriteInt64(seconds - EpochSeconds);
                break;
            default:
                throw new FormatException($"Unknown date format {context.DateTimeOptions.PackingFormat}");
        }
    }

    protected override bool IsNull(DateTime value)
        => context.DateTimeOptions.IgnoreUnsetOnPack && value == DateTime.MinValue;
}
