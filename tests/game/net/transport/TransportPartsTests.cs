/*
 * Tests small parts of the transport that need neither a server nor a queue: building queries,
 * keeping headers, and merging updated records into local data.
 */
using Vorneth.Net;

namespace Game.Tests.Net;

public class TransportPartsTests
{
    [Serializable]
    public class Search
    {
        public int[]? Ids;
        public string? Word;
        public DateTime? Since;
        public Weather? Weather;
        public Collar? Collar;
    }

    /// <summary>
    /// Nulls are left out, and dates become seconds and enums numbers. Names are in camel case at
    /// the top, but the fields of a nested record keep their own spelling.
    /// </summary>
    public static TheoryData<Search, string> Queries => new()
    {
        { new Search(), "" },
        { new Search { Ids = [3, 5], Word = "a b&cね" }, "ids[0]=3&ids[1]=5&word=a%20b%26c%E3%81%AD" },
        { new Search { Since = DateTime.UnixEpoch.AddSeconds(100), Weather = Weather.Snowy }, "since=100&weather=200" },
        { new Search { Collar = new Collar { BellId = 2 } }, "collar[Colour]=red&collar[BellId]=2" },
    };

    [Theory, MemberData(nameof(Queries), DisableDiscoveryEnumeration = true)]
    public void Records_become_queries(Search record, string query)
        => Assert.Equal(query, new QueryBuilder(Formatters.Api.Context).Build(record));

    [Fact]
    public void Header_names_are_one_whatever_their_case()
    {
        var headers = new HttpHeaders();
        headers.Add("Accept", "a");
        headers.Add("ACCEPT", "b");
        headers.Set("X-New", "n");

        // Add keeps the spelling it was given and Set writes a new name in small letters, but
        // setting an existing name keeps the earlier spelling.
        Assert.Equal("Accept: a, b\r\nx-new: n\r\n", headers.ToString());
        Assert.Equal("Accept: a\r\nAccept: b\r\nx-new: n\r\n", headers.ToString(true));
        headers.Set("accept", "c");
        Assert.Equal("Accept: c\r\nx-new: n\r\n", headers.ToString());
        Assert.Null(headers.GetFirstOrNull("missing"));
    }

    /// <summary>
    /// Being a record, it compares by value, which the check of the merged array relies on.
    /// </summary>
    sealed record Toy(string Id, string Colour) : ISyncData
    {
        public string GetIdentifier() => Id;
    }

    sealed class Box : ISyncDataBundle, ISyncDataResponse
    {
        public Toy[]? Toys;
        public Toy? Favourite;
        public ISyncDataBundle GetUpdated() => this;
    }

    [Fact]
    public void Updated_records_take_the_places_of_their_earlier_selves()
    {
        var box = new Box { Toys = [new("a", "red"), new("b", "red")], Favourite = new("a", "red") };
        var synchronizer = new DataSynchronizer(box);
        int updates = 0;
        synchronizer.OnUpdated += _ => updates++;

        // An empty bundle changes nothing and must not raise OnUpdated. The next one replaces b in
        // its place and appends c, which makes one update.
        synchronizer.Sync(new Box { Toys = [] });
        synchronizer.Sync(new Box { Toys = [new("b", "blue"), new("c", "blue")] });

        Assert.Equal([new("a", "red"), new("b", "blue"), new("c", "blue")], box.Toys);
        Assert.Equal(1, updates);
    }
}
