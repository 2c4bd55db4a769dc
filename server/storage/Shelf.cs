using System.Collections;

namespace Server;

interface IShelf
{
    /// <summary>Writes back what is not as it was read. True when some of it now is in the storage that goes to the client.</summary>
    bool Save(UserStorage changes);

    void PutAll(UserStorage storage);

    /// <summary>What was read or changed so far doesn't count any more.</summary>
    void Forget();
}

/// <summary>
/// All records of one kind that a player has, in the order in which they came; read when first asked for. Whoever changes
/// a record need not tell: what differs at the end of the request is saved.
/// </summary>
public sealed class Shelf<T> : IShelf, IEnumerable<T> where T : class
{
    /// <summary>Begins the kind of those that were put aside.</summary>
    const string Aside = "aside:";

    /// <summary>By this name players' files know the records, and by the names of its fields what one holds: none may change.</summary>
    static readonly string kind = typeof(T).Name;

    readonly Database database;
    readonly long player;
    readonly Func<T, string> keyOf;
    readonly Action<UserStorage, T[]>? send;
    readonly Func<T>? makeOnly;
    readonly Func<T, bool>? isWhole;
    OrderedDictionary<string, T>? records;
    readonly Dictionary<string, byte[]> saved = [];

    /// <param name="send">Puts records where the client looks for them; without it they stay with the server.</param>
    /// <param name="makeOnly">Of some kinds each player has exactly one, from the beginning on.</param>
    /// <param name="isWhole">Whether a record has all that the rules take for granted.</param>
    internal Shelf(
        Database database, long player, Func<T, string> keyOf, Action<UserStorage, T[]>? send = null, Func<T>? makeOnly = null,
        Func<T, bool>? isWhole = null)
        => (this.database, this.player, this.keyOf, this.send, this.makeOnly, this.isWhole) =
            (database, player, keyOf, send, makeOnly, isWhole);

    OrderedDictionary<string, T> Records => records ??= Read();

    public int Count => Records.Count;

    public T? Find(string? key) => key is not null && Records.TryGetValue(key, out var record) ? record : null;
    public T? Find(int key) => Find(key.ToString());

    /// <summary>The record that a request names; a request for what the player doesn't have is refused.</summary>
    public T Get(string? key) => Find(key) ?? throw Refusal.NotFound();

    public void Add(T record) => Records.Add(keyOf(record), record);

    /// <summary>The player's own record of what this one is about. Where there is none yet, this one becomes it.</summary>
    public T GetOrAdd(T first)
    {
        if (Find(keyOf(first)) is { } own)
            return own;
        Add(first);
        return first;
    }

    public void Remove(T record) => Records.Remove(keyOf(record));

    /// <summary>It counts for nothing here, but isn't lost: another version of the game may know what to do with it.</summary>
    public void PutAside(T record)
    {
        Remove(record);
        KeepAside(record);
    }

    /// <summary>A note of what it is like now.</summary>
    public void KeepAside(T record) => KeepAside(keyOf(record), Pack(keyOf(record), record));

    byte[] Pack(string key, T record) => Wire.Pack(record, saved.GetValueOrDefault(key));

    void KeepAside(string key, byte[] data)
        => database.Run("INSERT OR REPLACE INTO records VALUES ($0, $1, $2, $3)", player, Aside + kind, key, data);

    /// <summary>What was put aside and fits in again. Each one takes its place before the next is asked about.</summary>
    public T[] BringBack(Func<T, bool> fits) => TakeFromAside(record => Find(keyOf(record)) is null && fits(record), Add);

    /// <summary>The notes that somebody has a use for now.</summary>
    /// <param name="take">Called with each of them in turn.</param>
    public T[] TakeFromAside(Func<T, bool> isWanted, Action<T>? take = null)
    {
        var found = new List<T>();
        foreach (var (key, data) in Rows(Aside + kind))
            if (TryRead(key, data) is { } record && isWanted(record))
            {
                take?.Invoke(record);
                found.Add(record);
                database.Run("DELETE FROM records WHERE player = $0 AND kind = $1 AND key = $2", player, Aside + kind, key);
            }
        return [.. found];
    }

    /// <summary>A record that must have got lost, since others point to it. The second copy may still have it.</summary>
    public T? Recover(string key)
    {
        if (IsAside(key) || database.FindInSpare(player, kind, key) is not { } data || TryRead(key, data) is not { } record)
            return null;
        Faults.Warn($"the record '{key}' of {kind} was lost, and comes from the second copy");
        Add(record);
        return record;
    }

    bool IsAside(string key) => database.Find(
        "SELECT 1 FROM records WHERE player = $0 AND kind = $1 AND key = $2", static row => row.GetInt64(0), player,
        Aside + kind, key) != 0;

    List<(string Key, byte[] Data)> Rows(string kind)
        => database.All("SELECT key, data FROM records WHERE player = $0 AND kind = $1 ORDER BY rowid",
            static row => (row.GetString(0), row.GetFieldValue<byte[]>(1)), player, kind);

    OrderedDictionary<string, T> Read()
    {
        records = [];
        foreach (var (key, data) in Rows(kind))
        {
            // A damaged file may have two of a kind: the later one counts.
            saved[key] = data;
            if (TryRead(key, data) is { } record)
                records[key] = record;
            else if (!records.ContainsKey(key) && Recover(key) is null)
            {
                // One thing that is missing is better than an island that nobody can enter.
                Faults.Warn($"the record '{key}' of {kind} can't be read and is put aside");
                KeepAside(key, data);
            }
        }
        if (makeOnly is not null && records.Count == 0 && Recover("") is null)
            Add(makeOnly());
        return records;
    }

    T? TryRead(string key, byte[] data)
    {
        try
        {
            return Wire.Format.Deserialize<T>(data) is { } record && keyOf(record) == key && isWhole?.Invoke(record) != false
                ? record
                : null;
        }
        catch (Exception error) when (Wire.IsUnreadable(error) || error is NullReferenceException)
        {
            return null;
        }
    }

    void IShelf.Forget()
    {
        records = null;
        saved.Clear();
    }

    bool IShelf.Save(UserStorage changes)
    {
        if (records is null)
            return false;
        var changed = new List<T>();
        foreach (var (key, record) in records)
        {
            var data = Pack(key, record);
            if (saved.TryGetValue(key, out var before) && data.AsSpan().SequenceEqual(before))
                continue;
            database.Run(
                "INSERT INTO records VALUES ($0, $1, $2, $3) ON CONFLICT DO UPDATE SET data = excluded.data", player, kind, key,
                data);
            saved[key] = data;
            changed.Add(record);
        }
        foreach (var key in saved.Keys.Where(key => !records.ContainsKey(key)).ToArray())
        {
            database.Run("DELETE FROM records WHERE player = $0 AND kind = $1 AND key = $2", player, kind, key);
            saved.Remove(key);
        }
        if (changed.Count == 0 || send is null)
            return false;
        send(changes, [.. changed]);
        return true;
    }

    void IShelf.PutAll(UserStorage storage) => send?.Invoke(storage, [.. Records.Values]);

    public IEnumerator<T> GetEnumerator() => Records.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
