using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server;

/// <summary>The file that holds all players. Work on it comes one piece after another, each done whole or not at all.</summary>
public sealed partial class Database : IDisposable
{
    const string Schema = """
        CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, user TEXT NOT NULL UNIQUE, token BLOB NOT NULL UNIQUE);
        CREATE TABLE IF NOT EXISTS records (
            player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, kind TEXT NOT NULL, key TEXT NOT NULL, data BLOB NOT NULL,
            UNIQUE (player, kind, key));
        CREATE TABLE IF NOT EXISTS answers (
            player INTEGER NOT NULL, key TEXT NOT NULL, request BLOB NOT NULL, body BLOB NOT NULL, newcomer INTEGER, time INTEGER NOT NULL,
            PRIMARY KEY (player, key));
        CREATE INDEX IF NOT EXISTS answers_by_time ON answers (time);
        """;

    /// <summary>By which words a file's tables were made, whatever system ended the lines above.</summary>
    const string AskForWords = """
        SELECT group_concat(replace(sql, char(13), '')) FROM (SELECT sql FROM sqlite_schema WHERE sql IS NOT NULL ORDER BY name)
        """;

    /// <summary>Those of a new file.</summary>
    static readonly Lazy<string> words = new(static () =>
    {
        using var fresh = Connect(InMemory);
        using var command = fresh.CreateCommand();
        command.CommandText = Schema;
        command.ExecuteNonQuery();
        command.CommandText = AskForWords;
        return (string)command.ExecuteScalar()!;
    });

    public const string InMemory = ":memory:";
    readonly Lock turn = new();
    readonly string file;
    SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];
    SqliteTransaction? transaction;

    public Database(string file)
    {
        this.file = file;
        // Two games that start together on a damaged file would take each other's half of the mended one.
        using var opening = file == InMemory ? null : AtomicFile.TakeTurn(file + ".turn");
        if (Directory.Exists(file))
            AtomicFile.SetAside(file);
        TakeOver();
        LeaveStrangeChanges();
        connection = Connect(file);
        try
        {
            Ready();
            if (IsNobodyThere)
                Rescue(file + Spare);
            TakeFromSpare();
        }
        catch (SqliteException error) when (error.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR
            || error.SqliteExtendedErrorCode == raw.SQLITE_READONLY && IsWritable)
        {
            Dispose();
            commands.Clear();
            Replace();
            connection = Connect(file);
            Ready();
            TakeFromSpare();
        }
        catch (Exception error)
        {
            Dispose();
            throw error is SqliteException failure ? Trouble(file, failure) : error;
        }
    }

    /// <summary>If nobody may write the file, it is whole, and it is for the player to change that.</summary>
    bool IsWritable
    {
        get
        {
            try
            {
                using var writing = new FileStream(file, FileMode.Open, FileAccess.Write, FileShare.ReadWrite);
                return true;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }

    bool IsNobodyThere => Find("SELECT count(*) FROM players", static row => row.GetInt64(0)) == 0;

    static StorageException Trouble(string file, SqliteException error)
        => new(file, error, isFull: error.SqliteErrorCode == raw.SQLITE_FULL || error.SqliteExtendedErrorCode == raw.SQLITE_IOERR_SHMSIZE);

    static SqliteConnection Connect(string file)
    {
        var connection = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, ForeignKeys = true }.ToString());
        try
        {
            connection.Open();
        }
        catch (SqliteException error)
        {
            connection.Dispose();
            throw Trouble(file, error);
        }
        return connection;
    }

    void Ready()
    {
        // What was confirmed has reached the disk.
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = FULL");
        // Also of an index: what a search misses there would be written a second time.
        if (Find("PRAGMA integrity_check(1)", static row => row.GetString(0)) != "ok")
            throw new SqliteException("the players' file is damaged", raw.SQLITE_CORRUPT);
        Run(Schema);
        // These words may be what is damaged: then nothing is found in the tables.
        if (Find(AskForWords, static row => row.GetString(0)) != words.Value)
            throw new SqliteException("the tables of the players' file are damaged", raw.SQLITE_CORRUPT);
        // Whether it can be written shows now, and not with the first request.
        Run("DELETE FROM players WHERE 0");
    }

    public T InOneGo<T>(Func<T> work)
    {
        lock (turn)
        {
            using var piece = transaction = connection.BeginTransaction(deferred: false);
            try
            {
                // Another game may have ended on this file, and left it marked: from now on it isn't as it was.
                if (MarkOf("main") != 0)
                    Run("PRAGMA user_version = 0");
                var result = work();
                piece.Commit();
                return result;
            }
            finally
            {
                transaction = null;
            }
        }
    }

    /// <summary>
    /// What was confirmed is safe in any case, but until then part of it lies in a file of its own: whoever copies or
    /// loses one of the two has nothing.
    /// </summary>
    public void GatherInOneFile()
    {
        lock (turn)
            Run("PRAGMA wal_checkpoint(TRUNCATE)");
    }

    public int Run(string sql, params ReadOnlySpan<object> values) => Prepare(sql, values).ExecuteNonQuery();

    /// <summary>The first row, or none.</summary>
    public T? Find<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object> values)
    {
        using var rows = Prepare(sql, values).ExecuteReader();
        return rows.Read() ? read(rows) : default;
    }

    public List<T> All<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object> values)
    {
        var found = new List<T>();
        using var rows = Prepare(sql, values).ExecuteReader();
        while (rows.Read())
            found.Add(read(rows));
        return found;
    }

    /// <summary>Values take the places $0, $1 and so on.</summary>
    SqliteCommand Prepare(string sql, ReadOnlySpan<object> values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            commands[sql] = command = connection.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++)
                command.Parameters.Add(new SqliteParameter { ParameterName = $"${i}" });
        }
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i];
        command.Transaction = transaction;
        return command;
    }

    public void Dispose()
    {
        lock (turn)
        {
            foreach (var command in commands.Values)
                command.Dispose();
            connection.Dispose();
        }
    }
}
