/*
 * Holds the formatter to the MessagePack format by checking it against the MessagePack library.
 * Values go through both and must give equal bytes, then come back equal from an array and from a
 * stream. Timestamps and records are checked apart, because the two sides write them differently:
 * there the library reads our bytes, or writes the expected map by hand.
 */
using System.Buffers;
using MessagePack;
using Formatter = Vorneth.MessagePack.MessagePackFormatter;

namespace Game.Tests.Net;

/// <summary>Every value is compared with what another implementation of the format makes of it.</summary>
public class WireFormatTests
{
    static readonly Formatter formatter = new();

    public static TheoryData<object> Values()
    {
        // Both sides of each limit where the encoding changes size: 127 fits in the header byte
        // and 128 does not, and likewise -32 and -33.
        long[] bounds = [0, 127, 128, 255, 256, 32767, 32768, 65535, 65536, int.MaxValue, uint.MaxValue, uint.MaxValue + 1L, long.MaxValue,
            -1, -32, -33, -128, -129, -32768, -32769, int.MinValue, int.MinValue - 1L, long.MinValue];
        int[] lengths = [0, 1, 15, 16, 31, 32, 255, 256, 65535, 65536];
        // Ints are added beside longs because the boxed type picks the handler. Eleven ね are 33
        // bytes in UTF-8, past the 31 of the shortest string header, so counting characters
        // instead of bytes would show.
        return
        [
            .. bounds.Cast<object>(),
            .. bounds.Where(value => (int)value == value).Select(value => (object)(int)value),
            .. lengths.Select(length => (object)new string('x', length)),
            .. lengths.Select(length => (object)new byte[length]),
            .. lengths.Select(length => (object)Enumerable.Range(0, length).ToArray()),
            .. lengths.Select(length => (object)Enumerable.Range(0, length).ToDictionary(i => i, i => $"{i}")),
            ulong.MaxValue, (sbyte)-100, 'ね', true, false, 1.5f, 1.5, double.NaN, "島のねこ", new string('ね', 11),
        ];
    }

    [Theory, MemberData(nameof(Values), DisableDiscoveryEnumeration = true)]
    public void Bytes_are_those_of_another_implementation(object value)
    {
        byte[] expected = MessagePackSerializer.Serialize(value.GetType(), value, cancellationToken: TestContext.Current.CancellationToken);

        byte[] written = formatter.Serialize(value.GetType(), value);

        Assert.Equal(expected, written);
        Assert.Equal(value, formatter.Deserialize(value.GetType(), written));
        Assert.Equal(value, formatter.Deserialize(value.GetType(), new MemoryStream(written)));
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(1234567, 8)]
    [InlineData(-17179869184.5, 12)]
    public void Timestamps_of_every_length_are_read(double seconds, int length)
    {
        // The three ticks, 300 ns, push the second case out of the 4-byte form into the 8-byte
        // one. A time before 1970 needs 12 bytes.
        var moment = DateTime.UnixEpoch.AddSeconds(seconds).AddTicks(length == 8 ? 3 : 0);
        byte[] theirs = MessagePackSerializer.Serialize(moment, cancellationToken: TestContext.Current.CancellationToken);

        Assert.Equal(moment, formatter.Deserialize<DateTime>(theirs).ToUniversalTime());
        byte[] ours = formatter.Serialize(moment);
        // The plain formatter writes the longest form even for zero: 3 bytes of header and 12 of
        // data.
        Assert.Equal(15, ours.Length);
        Assert.Equal(moment, MessagePackSerializer.Deserialize<DateTime>(ours, cancellationToken: TestContext.Current.CancellationToken));
    }

    [Fact]
    public void A_record_is_a_map_of_its_fields_without_nulls_in_camel_case()
    {
        var pet = new Pet
        {
            PetId = 7, Name = "ミケ", BornAt = DateTime.UnixEpoch.AddSeconds(1.5), Weather = Weather.Snowy, cached = "x", Age = 3,
            Shadow = new(),
        };

        var expected = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(expected);
        // Seven pairs in order of declaration: nulls, the property Age and the unmarked Shadow are
        // left out, but zero and false are written. The count must match the pairs below.
        writer.WriteMapHeader(7);
        writer.Write("petId"); writer.Write(7);
        writer.Write("name"); writer.Write("ミケ");
        writer.Write("weight"); writer.Write(0f);
        writer.Write("isAsleep"); writer.Write(false);
        // With the API's settings a date is a double of seconds since 1970, not a timestamp.
        writer.Write("bornAt"); writer.Write(1.5);
        writer.Write("weather"); writer.Write(200);
        writer.Write("cached"); writer.Write("x");
        // Until the flush, the last bytes are not yet part of WrittenSpan.
        writer.Flush();

        Assert.Equal(expected.WrittenSpan, Formatters.Api.Serialize(pet));
    }
}
