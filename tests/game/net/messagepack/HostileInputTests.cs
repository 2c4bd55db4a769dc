/*
 * Feeds the MessagePack formatter truncated, oversized, deeply nested, self-containing and
 * randomly damaged data. Bad input must end in an expected exception, and must neither take memory
 * by the length it announces nor bring down the process. Byte arrays and streams are both tried
 * where the reading could differ.
 */
namespace Game.Tests.Net;

public class HostileInputTests
{
    /// <summary>
    /// Mixes text, numbers, a map and nested records, so that cuts and damage fall inside different
    /// kinds of value.
    /// </summary>
    static readonly byte[] body = Formatters.Api.Serialize(new Pet
    {
        Name = "たま",
        ItemIds = [1, 2, 300],
        Scores = new() { ["a"] = 5 },
        Kittens = [new Pet { Collar = new Collar() }],
    });

    [Fact]
    public void A_body_cut_anywhere_is_refused_from_memory_and_from_a_stream()
    {
        // Runs from one byte to one short of the whole, so each prefix tried is incomplete.
        for (int length = 1; length < body.Length; length++)
        {
            byte[] cut = body[..length];
            Assert.Throws<Vorneth.MessagePack.FormatException>(() => Formatters.Api.Deserialize<Pet>(cut));
            Assert.Throws<Vorneth.MessagePack.FormatException>(() => Formatters.Api.Deserialize<Pet>(new MemoryStream(cut)));
        }
    }

    /// <summary>
    /// Each row is a label, the type to read and the input. The inputs announce far more than they
    /// hold, nest very deeply or repeat a tiny record millions of times.
    /// </summary>
    public static TheoryData<string, Type, byte[]> Bombs => new()
    {
        { "a text of 2 GB", typeof(string), [0xDB, 0x7F, 0xFF, 0xFF, 0xFF, 1] },
        { "2 GB of bytes", typeof(byte[]), [0xC6, 0x7F, 0xFF, 0xFF, 0xFF, 1] },
        { "an array of 2 billion", typeof(long[]), [0xDD, 0x7F, 0xFF, 0xFF, 0xFF, 1] },
        { "a map of 2 billion", typeof(Pet), [0xDF, 0x7F, 0xFF, 0xFF, 0xFF, 0xA1, 0x61, 1] },
        { "a length beyond the sign", typeof(string), [0xDB, 0xFF, 0xFF, 0xFF, 0xFF, 1] },
        { "endless arrays", typeof(object), [.. Enumerable.Repeat<byte>(0x91, 1_000_000)] },
        { "endless arrays to skip", typeof(Pet), [0x81, 0xA1, 0x61, .. Enumerable.Repeat<byte>(0x91, 1_000_000)] },
        {
            "arrays that each announce much", typeof(object),
            [.. Enumerable.Repeat<byte[]>([0xDD, 0x7F, 0xFF, 0xFF, 0xFF], 100_000).SelectMany(b => b)] },
        { "millions of empty records", typeof(Pet[]), [0xDD, 0, 0x4C, 0x4B, 0x40, .. Enumerable.Repeat<byte>(0x80, 5_000_000)] },
    };

    [Theory, MemberData(nameof(Bombs), DisableDiscoveryEnumeration = true)]
    public void Small_inputs_cannot_take_much_memory(string name, Type type, byte[] input)
    {
        Assert.NotEmpty(name);
        foreach (bool stream in new[] { false, true })
        {
            // Counts what this thread allocates, including what is collected meanwhile, so the
            // reading must stay on this thread.
            long before = GC.GetAllocatedBytesForCurrentThread();
            var error = Record.Exception(() => stream
                ? Formatters.Api.Deserialize(type, new MemoryStream(input))
                : Formatters.Api.Deserialize(type, input));
            long taken = GC.GetAllocatedBytesForCurrentThread() - before;

            // A null error fails as well, so an input that is quietly accepted does not pass.
            Assert.True(error is Vorneth.MessagePack.FormatException or OverflowException, $"{error}");
            // The limit leaves room for millions of small records but is far below the 2 GB that a
            // believed length would cost.
            Assert.InRange(taken, 0, 300_000_000);
        }
    }

    [Fact]
    public void Records_that_hold_themselves_cannot_be_packed()
    {
        var cat = new Pet();
        // Endless recursion would overflow the stack and end the whole test run, so the formatter
        // has to stop with an exception.
        cat.Kittens = [cat];

        Assert.Throws<Vorneth.MessagePack.FormatException>(() => Formatters.Api.Serialize(cat));
    }

    [Fact]
    public void Damaged_bodies_end_in_a_value_or_in_an_ordinary_error()
    {
        // The fixed seed repeats the same damage in every run, and the failure message prints the
        // bytes.
        var random = new Random(20);
        for (int i = 0; i < 20_000; i++)
        {
            byte[] damaged = [.. body];
            // One to three hits, as the upper bound is excluded.
            for (int hits = random.Next(1, 4); hits > 0; hits--)
                damaged[random.Next(damaged.Length)] = (byte)random.Next(256);

            var error = Record.Exception(() => Formatters.Api.Deserialize<Pet>(damaged));

            // Damage can still leave a readable body, so null is fine; a NullReferenceException or
            // IndexOutOfRangeException is not.
            Assert.True(error is null or System.FormatException or OverflowException or InvalidCastException or ArgumentException
                or KeyNotFoundException, $"{Convert.ToHexString(damaged)}: {error}");
        }
    }
}
