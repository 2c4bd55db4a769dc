using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server;

// What becomes of the players when their file is lost or damaged: there is a second copy of it. What a start tries, in this
// order, and what shows it:
// 1. TakeOver ends a rescue that was broken off (the misfortunes of GameServerTests).
// 2. LeaveStrangeChanges puts away what belongs to the island before a copied one (An_island_that_is_copied_over_another_one).
// 3. If nobody is in the file, Rescue takes the players from the second copy (the misfortunes).
// 4. If it can't be read, Replace makes a new one of what still can be, here or in the second copy (DamagedFileTests).
// 5. TakeFromSpare brings back what has gone since the last orderly end (What_is_lost_or_damaged_comes_back).
public sealed partial class Database
{
    const string Damaged = ".damaged", Spare = ".spare", Rescued = ".rescued";

    /// <summary>The latest changes, how they are to be found, and the file itself.</summary>
    static readonly string[] parts = ["-wal", "-shm", ""];

    bool hasSpare, hasLeftovers;

    /// <summary>Deletes all that somebody has.</summary>
    public void Forget(long player)
    {
        Run("DELETE FROM players WHERE id = $0", player);
        // The next player may get the same number.
        Run("DELETE FROM answers WHERE player = $0 OR newcomer = $0", player);
        hasLeftovers = true;
    }

    /// <summary>The second copy knows whoever has left, and what was deleted can be read in the file until its room is used again.</summary>
    void ClearLeftovers()
    {
        try
        {
            AtomicFile.Delete(file + Spare);
            Run("VACUUM");
            GatherInOneFile();
            hasLeftovers = false;
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            Faults.Warn($"the players' file still holds something of who has left: {error.Message}");
        }
    }

    /// <summary>Makes a new file out of what can still be saved. The damaged one stays where it is until then.</summary>
    void Replace()
    {
        var fresh = file + ".new";
        try
        {
            foreach (var part in parts)
                AtomicFile.Delete(fresh + part);
            using (var rescue = new Database(fresh))
            {
                if (!rescue.Rescue(file) && !rescue.RescueBehindFirstPage(file))
                    rescue.Rescue(file + Spare);
                rescue.GatherInOneFile();
            }
            CheckNobodyPlays();
            foreach (var part in parts)
                Remove(file + Damaged + part);
            AtomicFile.Move(fresh, file + Rescued);
        }
        catch (Exception error) when (error is SqliteException or UnauthorizedAccessException or (IOException and not StorageException))
        {
            throw error is SqliteException failure ? Trouble(file, failure) : new StorageException(file, error);
        }
        TakeOver();
    }

    /// <summary>Linux would let the file be moved away, and another game would go on writing where nobody looks any more.</summary>
    void CheckNobodyPlays()
    {
        // Here SQLite locks it for as long as somebody has it open.
        const int Begin = 0x40000002, Length = 510;
        if (OperatingSystem.IsMacOS() || !IsWritable)
            return;
        using var all = new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite);
        all.Lock(Begin, Length);
    }

    static void Remove(string path)
    {
        if (Directory.Exists(path))
            AtomicFile.Keep(path);
        AtomicFile.Delete(path);
    }

    /// <summary>Nobody can play on with the damaged file, but somebody may still save something out of it.</summary>
    void TakeOver()
    {
        if (!File.Exists(file + Rescued))
            return;
        StorageException.Guard(file, () =>
        {
            foreach (var part in parts)
                if (File.Exists(file + part))
                    AtomicFile.Move(file + part, file + Damaged + part);
            AtomicFile.Move(file + Rescued, file);
            return file;
        });
    }

    /// <summary>
    /// Whoever comes in makes another second copy. Where it bears the mark of the file all the same, somebody has copied both here
    /// since, and the latest changes, which lie beside them, belong to what was here before.
    /// </summary>
    bool HasStrangeChanges()
    {
        const int MarkBegin = 60;
        if (new FileInfo(file + "-wal") is not { Exists: true, Length: > 0 })
            return false;
        try
        {
            var mark = Read(file + Spare);
            // Where the changes bring it along, the power went while the file was closed.
            return mark.Any(static part => part != 0) && mark.SequenceEqual(Read(file))
                && File.ReadAllBytes(file + "-wal").AsSpan().IndexOf(mark) < 0;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }

        static byte[] Read(string path) => [.. File.ReadAllBytes(path).Skip(MarkBegin).Take(sizeof(int))];
    }

    void LeaveStrangeChanges()
    {
        if (!HasStrangeChanges())
            return;
        StorageException.Guard(file, () =>
        {
            CheckNobodyPlays();
            AtomicFile.SetAside(file + "-wal");
            return file;
        });
        Faults.Warn("the players' file was copied here, and the latest changes of the one before are set aside");
    }

    /// <summary>Most of the file are answers, which nobody misses. Players come back if all that they have can still be read.</summary>
    /// <exception cref="SqliteException">The players may be there, but can't be read or kept at present.</exception>
    bool Rescue(string source)
    {
        if (!File.Exists(source))
            return false;
        try
        {
            // In order, they come from the table itself: an index may be what is damaged. Of two of a kind the later one counts.
            return WithFile(source, () => InOneGo(() =>
            {
                Run($"PRAGMA user_version = {MarkOf("other")}");
                return Run("INSERT INTO players SELECT id, user, token FROM other.players ORDER BY id") > 0 ? RescueRecords() : 0;
            })) > 0;
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            return false;
        }
    }

    /// <summary>The first page tells where each table begins. That is the same in all files, so a new one's can take its place.</summary>
    bool RescueBehindFirstPage(string source)
    {
        const int Page = 4096, PageCount = 28;
        var copy = file + ".copy";
        foreach (var part in parts)
            AtomicFile.Delete(copy + part);
        new Database(copy).Dispose();
        using (var damaged = File.OpenRead(source))
        using (var whole = File.OpenWrite(copy))
        {
            // Where it doesn't say how many they are, all that are there count.
            whole.Position = PageCount;
            whole.Write(new byte[sizeof(int)]);
            damaged.Position = whole.Position = Page;
            damaged.CopyTo(whole);
        }
        var found = Rescue(copy);
        AtomicFile.Delete(copy);
        return found;
    }

    /// <summary>Where the first page is damaged, answers may be found in their place: there, a key is no text.</summary>
    int RescueRecords()
    {
        var found = Run(
            "INSERT OR REPLACE INTO records SELECT player, kind, key, data FROM other.records WHERE typeof(key) = 'text' ORDER BY rowid");
        return found > 0 ? found : throw new SqliteException("there are players, and nothing that they have", raw.SQLITE_CORRUPT);
    }

    /// <summary>
    /// Copies what players have into a file of its own, for the day on which this one can't be read. Without it they can play, too.
    /// Not before somebody has come in: damaged records, which are found then, are whole in the copy so far.
    /// </summary>
    public void KeepSpare() => KeepSpare(mark: 0);

    void KeepSpare(int mark)
    {
        if (file == InMemory)
            return;
        var fresh = file + Spare + ".new";
        lock (turn)
        {
            if (hasLeftovers)
                ClearLeftovers();
            hasSpare = false;
            try
            {
                AtomicFile.Delete(fresh);
                WithFile(fresh, () => InOneGo(() => Run("CREATE TABLE other.players AS SELECT * FROM players")
                    + Run("CREATE TABLE other.records AS SELECT * FROM records ORDER BY rowid")
                    + Run($"PRAGMA other.user_version = {mark}")));
                // Older versions marked the copy where it lies. If the power went meanwhile, a journal is left that would spoil this one.
                AtomicFile.Delete(file + Spare + "-journal");
                AtomicFile.Move(fresh, file + Spare);
                hasSpare = true;
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                Faults.Warn($"the players' file has no second copy: {error.Message}");
            }
        }
    }

    /// <summary>Nothing more will change: both files bear the same mark, which tells whether they are still as they were.</summary>
    public void KeepLastSpare()
    {
        const int NoCheckpointOnClose = 1006;
        if (HasStrangeChanges())
        {
            // They stay beside what was copied, and the next start sets them aside.
            raw.sqlite3_db_config(connection.Handle!, NoCheckpointOnClose, 1, out _);
            return;
        }
        if (!hasSpare)
            return;
        try
        {
            var others = CountOthers();
            var mark = SumOf("main");
            KeepSpare(mark);
            // Another game may have changed something meanwhile.
            if (hasSpare)
                InOneGo(() => CountOthers() == others ? Run($"PRAGMA user_version = {mark}") : 0);
        }
        catch (SqliteException error)
        {
            Faults.Warn($"the second copy of the players' file is not marked: {error.Message}");
        }
    }

    /// <summary>Since the last orderly end nobody has changed anything: what is different in the second copy is damaged here.</summary>
    void TakeFromSpare()
    {
        var others = CountOthers();
        var mark = MarkOf("main");
        if (mark == 0)
            return;
        try
        {
            // Another game that starts on this file may have done so already, and somebody plays there.
            var found = mark == SumOf("main") || !File.Exists(file + Spare) ? 0 : WithFile(
                file + Spare, () => MarkOf("other") == mark
                    ? InOneGo(() => CountOthers() == others ? TakeFromSpare(isWhole: SumOf("other") == mark) : 0)
                    : 0);
            if (found > 0)
                Faults.Warn($"something of the players was lost or damaged; {found} records come from the second copy");
        }
        catch (SqliteException error) when (IsDamage(error) || error.SqliteErrorCode == raw.SQLITE_CANTOPEN)
        {
            // The copy is the damaged one, or belongs to somebody else. Without it they can play, too.
        }
        Run("PRAGMA user_version = 0");
        // The file itself has to say so, too: otherwise it would look like one that was copied here.
        GatherInOneFile();
    }

    int TakeFromSpare(bool isWhole)
    {
        if (isWhole)
            Run("DELETE FROM players");
        return Run("INSERT OR IGNORE INTO players SELECT id, user, token FROM other.players ORDER BY id")
            + Run("INSERT OR IGNORE INTO records SELECT player, kind, key, data FROM other.records ORDER BY rowid");
    }

    /// <summary>A checksum of all that players have, never 0.</summary>
    int SumOf(string name)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var row in All(
            $"SELECT quote(id) || quote(user) || quote(token) FROM {name}.players ORDER BY id", static row => row.GetString(0)).Concat(All(
            $"SELECT quote(player) || quote(kind) || quote(key) || quote(data) FROM {name}.records ORDER BY rowid",
            static row => row.GetString(0))))
            sum.AppendData(Encoding.UTF8.GetBytes(row));
        return BinaryPrimitives.ReadInt32LittleEndian(sum.GetHashAndReset()) & int.MaxValue | 1;
    }

    /// <summary>Changes whenever somebody else changes the file.</summary>
    long CountOthers() => Find("PRAGMA data_version", static row => row.GetInt64(0));

    long MarkOf(string name) => Find($"PRAGMA {name}.user_version", static row => row.GetInt64(0));

    /// <summary>Others may be over when the player tries again.</summary>
    static bool IsDamage(SqliteException error) => error.SqliteErrorCode is not (raw.SQLITE_FULL or raw.SQLITE_IOERR
        or raw.SQLITE_CANTOPEN or raw.SQLITE_READONLY or raw.SQLITE_BUSY);

    /// <summary>A record as it was when the second copy was made.</summary>
    public byte[]? FindInSpare(long player, string kind, string key) => AskSpare(
        "SELECT data FROM records WHERE kind = $1 AND key = $2 AND player = (SELECT id FROM players WHERE user = $0)",
        static row => row.GetFieldValue<byte[]>(0),
        Find("SELECT user FROM players WHERE id = $0", static row => row.GetString(0), player) ?? "", kind, key);

    /// <summary>Whose token it was when the second copy was made.</summary>
    public string? FindUserInSpare(byte[] token)
        => AskSpare("SELECT user FROM players WHERE token = $0", static row => row.GetString(0), token);

    T? AskSpare<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object> values) where T : class
    {
        if (!File.Exists(file + Spare))
            return null;
        try
        {
            using var spare = new SqliteConnection(new SqliteConnectionStringBuilder
            {
                DataSource = file + Spare, Pooling = false, Mode = SqliteOpenMode.ReadOnly,
            }.ToString());
            spare.Open();
            using var command = spare.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++)
                command.Parameters.AddWithValue($"${i}", values[i]);
            using var rows = command.ExecuteReader();
            return rows.Read() ? read(rows) : null;
        }
        catch (Exception error) when (error is SqliteException or InvalidCastException)
        {
            return null;
        }
    }

    int WithFile(string path, Func<int> work)
    {
        Run("ATTACH $0 AS other", path);
        try
        {
            return work();
        }
        finally
        {
            Run("DETACH other");
        }
    }
}
