/*
 * Checks how marked types become MessagePack maps and are read back, and what happens to input
 * that fits badly. Records go both ways through the shared Formatters.Api; odd input is built by
 * Map with a plain formatter, so a body can hold keys and values that no Pet would produce. Tests
 * that change settings or need an unused formatter make their own.
 */
using Vorneth.MessagePack;

namespace Game.Tests.Net;

public class RecordTests
{
    static byte[] Map(params (string Key, object? Value)[] entries)
        => new MessagePackFormatter().Serialize(entries.ToDictionary(entry => (object)entry.Key, entry => entry.Value));

    [Fact]
    public void Records_come_back_as_they_were_sent()
    {
        // 70000 needs more than 16 bits, and 250 ms is a quarter of a second, which a double of
        // seconds holds exactly. The second kitten's null fields are not written and must stay
        // null. cached is left unset because it is written but not read back.
        var pet = new Pet
        {
            PetId = -5,
            FavouriteToyId = 12,
            Kittens = [new Pet { Name = "", Weight = 0.5f }, new Pet()],
            ItemIds = [1, 70000],
            Scores = new() { ["fishing"] = long.MaxValue },
            Collar = new Collar { Colour = "blue" },
            BornAt = new DateTime(2024, 2, 29, 23, 59, 58, 250, DateTimeKind.Local),
        };

        var back = Formatters.Api.Deserialize<Pet>(Formatters.Api.Serialize(pet))!;

        Assert.Equivalent(pet, back, strict: true);
    }

    [Fact]
    public void What_is_missing_unknown_or_empty_leaves_the_record_sound()
    {
        // An explicit null gives zero or an empty collection, though the name stays null. An empty
        // array read as a Collar gives one with its defaults, hence red. weight comes last: it is
        // 300 only if the nested unknown value was skipped to its exact end.
        var pet = Formatters.Api.Deserialize<Pet>(Map(
            ("petId", null), ("name", null), ("itemIds", null), ("kittens", null), ("scores", null),
            ("collar", Array.Empty<int>()),
            ("unknown", new List<object> { new Dictionary<string, int[]> { ["a"] = [1, 2] }, "b" }),
            ("cached", "a client's own field is never filled"),
            ("weight", 300)))!;

        Assert.Equal(0, pet.PetId);
        Assert.Null(pet.Name);
        Assert.Empty(pet.ItemIds!);
        Assert.Empty(pet.Kittens!);
        Assert.Empty(pet.Scores!);
        Assert.Equal("red", pet.Collar!.Colour);
        Assert.Null(pet.cached);
        Assert.Equal(300f, pet.Weight);
    }

    /// <summary>
    /// Assert.Throws wants the exact type, not a subclass. uint.MaxValue is past int.MaxValue and
    /// counts as overflow, while long.MinValue is refused as a format. 1e39 is beyond the largest
    /// float, about 3.4e38.
    /// </summary>
    [Theory]
    [InlineData("petId", 1.5, typeof(Vorneth.MessagePack.FormatException))]
    [InlineData("petId", uint.MaxValue, typeof(OverflowException))]
    [InlineData("petId", long.MinValue, typeof(Vorneth.MessagePack.FormatException))]
    [InlineData("bornAt", null, typeof(Vorneth.MessagePack.FormatException))]
    [InlineData("bornAt", 1e300, typeof(Vorneth.MessagePack.FormatException))]
    [InlineData("bornAt", double.NaN, typeof(Vorneth.MessagePack.FormatException))]
    [InlineData("weight", 1e39, typeof(InvalidCastException))]
    [InlineData("weather", "Foggy", typeof(ArgumentException))]
    [InlineData("", 1, typeof(Vorneth.MessagePack.FormatException))]
    public void Values_that_do_not_fit_are_refused(string key, object? value, Type error)
        => Assert.Throws(error, () => Formatters.Api.Deserialize<Pet>(Map((key, value))));

    [Fact]
    public void An_error_names_the_reader_and_carries_the_input_as_text()
    {
        var error = Assert.Throws<Vorneth.MessagePack.FormatException>(() => Formatters.Api.Deserialize<Pet>(Map(("petId", "x"))));

        // The map header is byte 0, the key's header byte 1, its letters bytes 2 to 6. So 0xA1, a
        // one-letter string, is byte 7, and the position reported is the one after it.
        Assert.Equal("IntHandler: Undefined Format 0xA1 at position 8", error.Message);
        Assert.Equal("""{"petId":"x"}""", error.Source);
    }

    [Fact]
    public void Only_marked_types_are_records()
        => Assert.Contains(
            nameof(Unmarked), Assert.ThrowsAny<Exception>(() => Formatters.Api.Serialize(new List<Unmarked> { new() })).Message);

    [Serializable]
    public struct Spot
    {
        public int X;
        public int Y;
        /// <summary>
        /// The 99 is not written. Measure must act on the very copy that ends up in the array,
        /// giving 3 + 4 = 7.
        /// </summary>
        [Vorneth.MessagePack.NonSerialized] public int Distance;
        [OnDeserialized] void Measure() => Distance = X + Y;
    }

    [Fact]
    public void Structures_are_records_too_and_hear_when_they_are_filled()
    {
        var spots = Formatters.Api.Deserialize<Spot[]>(Formatters.Api.Serialize(new[] { new Spot { X = 3, Y = 4, Distance = 99 } }))!;

        Assert.Equal(new Spot { X = 3, Y = 4, Distance = 7 }, spots[0]);
    }

    /// <summary>
    /// A capital after another capital gets no underscore, so the way back cannot restore userID or
    /// ABCode.
    /// </summary>
    [Theory]
    [InlineData("UserId", "user_id", "UserId")]
    [InlineData("userID", "user_id", "UserId")]
    [InlineData("ABCode", "abcode", "Abcode")]
    public void Snake_case_names(string field, string key, string back)
    {
        var naming = new SnakeCaseNamingStrategy();
        Assert.Equal(key, naming.OnPack(field, null!));
        Assert.Equal(back, naming.OnUnpack(key, null!));
    }

    [Fact]
    public void Unset_dates_stay_home_when_asked()
    {
        var server = Vorneth.Net.ApiOptions.MakeDefaultSerializer();
        // The setting belongs to the formatter's context, so changing Formatters.Api here would
        // reach other tests.
        server.Context.DateTimeOptions.IgnoreUnsetOnPack = true;

        Assert.Equal(DateTime.MinValue, Formatters.Api.Deserialize<Pet>(server.Serialize(new Pet()))!.BornAt);
    }

    [Fact]
    public void Many_threads_may_meet_a_type_at_once()
    {
        for (int round = 0; round < 20; round++)
        {
            // A new formatter each round makes the eight parallel calls its first use. The body
            // comes from the shared one, which leaves this one untouched.
            var formatter = Vorneth.Net.ApiOptions.MakeDefaultSerializer();
            byte[] body = Formatters.Api.Serialize(new Pet { Kittens = [new Pet { PetId = 9 }] });
            var pets = new Pet[8];
            Parallel.For(0, pets.Length, i => pets[i] = formatter.Deserialize<Pet>(body)!);
            Assert.All(pets, pet => Assert.Equal(9, pet.Kittens![0].PetId));
        }
    }

    [Fact]
    public void The_text_view_is_laid_out_for_people()
    {
        byte[] body = new MessagePackFormatter().Serialize(new Dictionary<object, object?>
        {
            ["a"] = 1, ["b"] = new object?[] { true, null }, [3] = new byte[] { 1, 0xAB }, ["c"] = new int[0],
        });

        Assert.Equal("""{"a":1,"b":[true,null],3:[0x01,0xAB],"c":[]}""", new MessagePackFormatter().AsJson(body));
        Assert.Equal("""
            {
                "a": 1,
                "b": [
                    true,
                    null
                ],
                3: [0x01,0xAB],
                "c": []
            }
            """, Formatters.Api.AsJson(body));
    }
}
