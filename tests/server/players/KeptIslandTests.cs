/*
 * Checks that today's record classes still read everything in a stored island. The test unpacks
 * the database, reads its rows once as plain maps and lists and once through Player, and writes
 * the latter back into the same plain form. Notes flattens both into lines of path and value,
 * which are then compared.
 */
using System.IO.Compression;
using System.Runtime.CompilerServices;
using Vorneth.Net;

namespace Server.Tests;

/// <summary>Beside this file lies an island as the game kept it in December 2026, after twelve days. Players have such islands.</summary>
public sealed class KeptIslandTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mewkin-kept").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>What it misses has lost its name: a class or a field was renamed.</summary>
    [Fact]
    public void An_island_from_an_older_game_has_all_its_friends_houses_and_wishes_down_to_the_last_note()
    {
        var file = Path.Combine(folder, "players.db");
        // The block closes the unpacked file, and so writes it out, before Database opens it.
        using (var packed = new GZipStream(File.OpenRead(Path.ChangeExtension(ThisFile(), "db.gz")), CompressionMode.Decompress))
        using (var unpacked = File.Create(file))
            packed.CopyTo(unpacked);
        using var database = new Database(file);
        var format = ApiOptions.MakeDefaultSerializer();
        // Row order matters, since a record's position among its kind becomes part of its path.
        var kept = database.All(
            "SELECT kind, data FROM records ORDER BY rowid",
            row => (row.GetString(0), format.Deserialize<object>(row.GetFieldValue<byte[]>(1))));

        var clock = StillTime.Clock();
        clock.Advance(TimeSpan.FromDays(30));
        var player = new Player(1, database, new Island(new GameTables(), clock, new Random(1)));
        // Only public properties that hold sequences of objects count as shelves. A record's class
        // name has to equal the stored kind, or its paths won't match.
        var found = typeof(Player).GetProperties().Select(shelf => shelf.GetValue(player)).OfType<IEnumerable<object>>()
            .SelectMany(static records => records)
            .Select(record => (record.GetType().Name, format.Deserialize<object>(format.Serialize(record.GetType(), record))));

        // One direction only: new fields may appear, old ones may not vanish. The third record of
        // kind K with Amount 5 gives "K[2].Amount: 5".
        Assert.Empty(Notes(kept).Except(Notes(found)));
        PlayedFile.Enter(player);
    }

    static IEnumerable<string> Notes(IEnumerable<(string Kind, object? Record)> records)
        => records.GroupBy(static record => record.Kind, static record => record.Record)
            .SelectMany(static kind => Notes(kind.Key, kind.ToList()));

    /// <summary>Each with the way that leads to it.</summary>
    static IEnumerable<string> Notes(string place, object? value) => value switch
    {
        Dictionary<object, object> fields => fields.SelectMany(field => Notes($"{place}.{field.Key}", field.Value)),
        List<object> items => items.SelectMany((item, i) => Notes($"{place}[{i}]", item)),
        _ => [$"{place}: {value}"],
    };

    /// <summary>
    /// The compiler fills in the path of this source, so the packed island must lie there when the
    /// test runs.
    /// </summary>
    static string ThisFile([CallerFilePath] string path = "") => path;
}
