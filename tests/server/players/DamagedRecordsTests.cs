namespace Server.Tests;

/// <summary>Disks and memory err: one wrong bit somewhere in what a player has, or a record that is gone.</summary>
public sealed class DamagedRecordsTests(ITestOutputHelper output)
{
    const int Tries = 300;

    sealed class Undone : Exception;

    readonly Random random = new(11);

    [Fact]
    public void Nobody_is_locked_out_by_one_damaged_or_lost_record()
    {
        using var played = new PlayedFile(random);
        using var database = new Database(played.Name);
        var rows = database.All(
            "SELECT rowid, kind, data FROM records",
            static row => (Id: row.GetInt64(0), Kind: row.GetString(1), Data: row.GetFieldValue<byte[]>(2)));
        var failures = new List<string>();
        void Try(string kind, string damage, params object[] values)
        {
            try
            {
                database.InOneGo<int>(() =>
                {
                    database.Run(damage, values);
                    played.Enter(database);
                    // What was mended stays so.
                    played.Enter(database);
                    throw new Undone();
                });
            }
            catch (Undone) { }
            catch (Exception error)
            {
                failures.Add(
                    $"{kind}: {error.GetType().Name}: {error.Message} {error.StackTrace?.Split('\n').FirstOrDefault(static line => line.Contains("Server."))}");
            }
        }
        foreach (var (id, kind, _) in rows)
            Try(kind, "DELETE FROM records WHERE rowid = $0", id);
        for (var i = 0; i < Tries; i++)
        {
            var (id, kind, data) = rows[random.Next(rows.Count)];
            var bit = random.Next(data.Length * 8);
            data = [.. data];
            data[bit / 8] ^= (byte)(1 << bit % 8);
            Try(kind, "UPDATE records SET data = $0 WHERE rowid = $1", data, id);
        }
        output.WriteLine(string.Join('\n', failures.Order()));
        Assert.Empty(failures);
    }
}
