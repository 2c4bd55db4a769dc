using System.Buffers.Binary;
using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Server.Tests;

/// <summary>What can happen to the players' file itself: a wrong bit, another version, a second game.</summary>
public sealed class DamagedFileTests(ITestOutputHelper output) : IDisposable
{
    const int Page = 4096, Visits = 3;
    const string StartedFile = "MEWKIN_STARTED_FILE";
    const byte InnerIndex = 2, IndexLeaf = 10;

    sealed record Saved(string Kind, string Key, string Data);

    readonly Random random = new(5);
    readonly PlayedFile played = new(new Random(5));

    /// <param name="wasPlayedWithIt">Something has trusted the index meanwhile, and written what it missed once more.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_an_index_misses_is_there_once_all_the_same(bool wasPlayedWithIt)
    {
        Close(inOrder: false);
        var sound = File.ReadAllBytes(played.Name);
        int[] pages = [.. Enumerable.Range(1, sound.Length / Page - 1).Where(page => sound[page * Page] is InnerIndex or IndexLeaf)];
        var lasting = FindLasting(sound);
        for (var i = 0; i < 20; i++)
        {
            var bit = (long)((pages[random.Next(pages.Length)] + random.NextDouble()) * Page * 8);
            var (records, trouble) = Visit(Damage(sound, bit), wasPlayedWithIt);
            Assert.Equal("", trouble);
            Assert.Empty(lasting.Except(records));
            Assert.Equal(records.Count, records.DistinctBy(static record => (record.Kind, record.Key)).Count());
        }
    }

    /// <summary>On its first page the file says how it is to be read, and what its tables are made of.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_wrong_bit_on_the_first_page_costs_nobody_anything(bool wasClosedInOrder)
    {
        // So each of the eight bits of a byte has its turn.
        const int step = 29, header = 128, contentBegin = 105;
        Close(wasClosedInOrder);
        var sound = File.ReadAllBytes(played.Name);
        var all = Records(Damage(sound, null));
        var content = BinaryPrimitives.ReadUInt16BigEndian(sound.AsSpan(contentBegin));
        // In between, nothing is written.
        var bits = Enumerable.Range(0, Page * 8 / step).Select(static i => i * step).Where(bit => bit / 8 < header || bit / 8 >= content);
        Parallel.ForEach(bits, bit =>
        {
            var file = Damage(sound, bit);
            Assert.True(all.SequenceEqual(Records(file)), $"something is lost by bit {bit}");
            Directory.Delete(Path.GetDirectoryName(file)!, recursive: true);
        });
    }

    /// <summary>Its file may have columns that are not known here.</summary>
    [Fact]
    public void An_island_of_a_newer_version_outlives_a_visit()
    {
        Close(inOrder: true);
        var lasting = FindLasting(File.ReadAllBytes(played.Name));
        foreach (var file in (string[])[played.Name, played.Name + ".spare"])
            Run(file, "ALTER TABLE players ADD COLUMN since INTEGER");
        var (records, trouble) = Visit(Damage(File.ReadAllBytes(played.Name), null));
        Assert.Equal("", trouble);
        Assert.Empty(lasting.Except(records));
    }

    /// <summary>The latest changes of a game that was killed lie beside the file, and would fit any other as well.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_island_that_is_copied_over_another_one_stays_as_it_was(bool isOtherOpen)
    {
        Close(inOrder: true);
        var copy = Damage(File.ReadAllBytes(played.Name), null);
        string target;
        using (var game = new Database(played.Name))
        {
            game.InOneGo(() => Enter(game));
            game.KeepSpare();
            game.InOneGo(() => game.Run("INSERT INTO records SELECT id, 'Played', '', x'00' FROM players"));
            Assert.Contains(Records(CopyTo("killed", played.Name)), static record => record.Kind == "Played");
            target = isOtherOpen ? CopyTo("", copy) : CopyTo("over", played.Name, copy);
            if (isOtherOpen)
                game.KeepLastSpare();
        }
        Assert.DoesNotContain(Records(target), static record => record.Kind == "Played");

        string CopyTo(string folder, params ReadOnlySpan<string> files)
        {
            var name = Path.Combine(Directory.CreateDirectory(Path.Combine(played.Folder, folder)).FullName, "players.db");
            foreach (var file in files)
                foreach (var part in (string[])["", ".spare", "-wal"])
                    if (File.Exists(file + part))
                        File.Copy(file + part, name + part, overwrite: true);
            return name;
        }
    }

    /// <summary>Somebody may already play in one of them while the other still compares the file with its second copy, or mends it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Two_games_that_start_at_once_keep_what_each_has_confirmed(bool isDamaged)
    {
        const int games = 2;
        Close(inOrder: true);
        var sound = File.ReadAllBytes(played.Name);
        if (isDamaged)
            random.NextBytes(sound.AsSpan(100, 3000));
        for (var time = 0; time < 10; time++)
        {
            var file = Damage(sound, null);
            await Task.WhenAll(Enumerable.Range(0, games).Select(game => Task.Run(() =>
            {
                using var database = new Database(file);
                database.InOneGo(() => database.Run("INSERT INTO records SELECT id, 'Played', $0, x'00' FROM players", $"{game}"));
            })));
            Assert.Equal(games, Records(file).Count(static record => record.Kind == "Played"));
        }
    }

    [Fact]
    public void A_game_that_starts_on_a_damaged_file_takes_nothing_from_one_that_plays_with_it()
    {
        Close(inOrder: true);
        using (var first = new Database(played.Name))
        {
            first.GatherInOneFile();
            // Within one program, nobody is kept from a file.
            var start = new ProcessStartInfo(Environment.ProcessPath!, ["-method", $"*.{nameof(Start_on_a_damaged_file)}", "-explicit", "only"])
            {
                Environment = { [StartedFile] = played.Name },
            };
            using var second = Process.Start(start)!;
            second.WaitForExit();
            Assert.Equal(0, second.ExitCode);
            first.InOneGo(() => first.Run("INSERT INTO records SELECT id, 'Played', '', x'00' FROM players"));
        }
        Assert.Contains(Records(played.Name), static record => record.Kind == "Played");
    }

    [Fact(Explicit = true)]
    public void Start_on_a_damaged_file()
    {
        var file = Environment.GetEnvironmentVariable(StartedFile)!;
        using (var damaged = File.OpenWrite(file))
            damaged.WriteByte(0);
        Assert.Throws<StorageException>(() => new Database(file));
    }

    /// <summary>Takes some minutes, and tells what became of all that the player had.</summary>
    [Theory(Explicit = true)]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_locked_out_by_a_wrong_bit_anywhere(bool wasClosedInOrder)
    {
        const int tries = 400;
        Close(wasClosedInOrder);
        var sound = File.ReadAllBytes(played.Name);
        var lasting = FindLasting(sound);
        output.WriteLine($"{sound.Length / Page} pages, {lasting.Count} records that last");
        var results = new List<(long Bit, int Lost, string Trouble)>();
        for (var i = 0; i < tries; i++)
        {
            var bit = random.NextInt64(sound.Length * 8L);
            var (records, trouble) = Visit(Damage(sound, bit));
            results.Add((bit, lasting.Except(records).Count(), trouble));
        }
        foreach (var (bit, lost, trouble) in results.Where(static result => result.Lost > 0 || result.Trouble != ""))
            output.WriteLine($"bit {bit} of page {bit / 8 / Page}: {lost} records lost or changed; {trouble}");
        output.WriteLine(
            $"{results.Count(static result => result is { Lost: 0, Trouble: "" })} whole, {results.Count(static result => result.Lost > 0)} with a loss");
        Assert.DoesNotContain(results, static result => result.Trouble != "");
    }

    /// <summary>What is the same after visits to a sound file should be so after all others.</summary>
    List<Saved> FindLasting(byte[] sound) => [.. Records(Damage(sound, null)).Intersect(Visit(Damage(sound, null)).Records)];

    /// <param name="inOrder">Otherwise the second copy is as old as the last hour of play.</param>
    void Close(bool inOrder)
    {
        using var database = new Database(played.Name);
        database.InOneGo(() => Enter(database));
        database.KeepSpare();
        if (inOrder)
            database.KeepLastSpare();
        else
            database.InOneGo(() => database.Run("INSERT INTO records SELECT id, 'Later', '', x'00' FROM players"));
    }

    int Enter(Database database)
    {
        played.Enter(database);
        return 0;
    }

    string Damage(byte[] sound, long? bit)
    {
        var folder = Directory.CreateDirectory(Path.Combine(played.Folder, $"copy{bit}"));
        folder.Delete(recursive: true);
        folder.Create();
        var file = Path.Combine(folder.FullName, "players.db");
        byte[] damaged = [.. sound];
        if (bit is { } at)
            damaged[at / 8] ^= (byte)(1 << (int)(at % 8));
        File.WriteAllBytes(file, damaged);
        File.Copy(played.Name + ".spare", file + ".spare");
        return file;
    }

    (List<Saved> Records, string Trouble) Visit(string file, bool wasPlayedWithIt = false)
    {
        try
        {
            if (wasPlayedWithIt)
                Run(file, "INSERT OR IGNORE INTO records SELECT * FROM records");
            for (var visit = 0; visit < Visits; visit++)
            {
                using var database = new Database(file);
                database.InOneGo(() => Enter(database));
                database.KeepSpare();
                database.KeepLastSpare();
            }
            return (Records(file), "");
        }
        catch (Exception error)
        {
            return ([], $"{error.GetType().Name}: {error.Message} {error.StackTrace}");
        }
    }

    static void Run(string file, string sql)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        try
        {
            command.ExecuteNonQuery();
        }
        catch (SqliteException)
        {
            // So damaged that nobody could have played with it.
        }
    }

    static List<Saved> Records(string file)
    {
        using var database = new Database(file);
        return database.All(
            "SELECT kind, key, data FROM records",
            static row => new Saved(row.GetString(0), row.GetString(1), Convert.ToHexString(row.GetFieldValue<byte[]>(2))));
    }

    public void Dispose() => played.Dispose();
}
