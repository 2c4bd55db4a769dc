using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small values by name, kept between runs in one file of the data folder. A change reaches the disk within a moment,
/// at <see cref="Flush"/> or when the program ends. While the disk takes nothing, it waits for the next of these. Only what
/// was changed here is written: the player may have opened the game twice.
/// </summary>
public static class Preferences
{
    static readonly TimeSpan WriteDelay = TimeSpan.FromSeconds(0.5);
    static readonly Lock gate = new();
    static readonly Lock writing = new();
    static Dictionary<string, string> values = [];
    static string? folder;

    /// <summary>The names that the file has to learn of, and whether it has to forget all others.</summary>
    static readonly HashSet<string> changed = [];
    static bool isCleared, isWriteDue;

    /// <summary>Why the file can't be read at present. It stays as it is; what is set meanwhile counts on top of it later.</summary>
    static Exception? trouble;

    static Preferences()
    {
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => Flush();
        World.Ended += Flush;
    }

    static string FilePath => Path.Combine(folder!, "preferences.json");

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(standard))]
    public static string? GetText(string name, string? standard = "")
    {
        lock (gate)
            return Loaded().GetValueOrDefault(name) ?? standard;
    }

    public static void SetText(string name, string value)
    {
        lock (gate)
        {
            Loaded()[name] = value;
            Touch(name);
        }
    }

    public static int GetInt(string name, int standard = 0)
        => int.TryParse(GetText(name, null), CultureInfo.InvariantCulture, out var value) ? value : standard;

    public static void SetInt(string name, int value) => SetText(name, value.ToString(CultureInfo.InvariantCulture));

    public static float GetFloat(string name, float standard = 0f)
        => float.TryParse(GetText(name), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : standard;

    public static void SetFloat(string name, float value) => SetText(name, value.ToString(CultureInfo.InvariantCulture));

    public static bool Has(string name)
    {
        lock (gate)
            return Loaded().ContainsKey(name);
    }

    public static void Delete(string name)
    {
        lock (gate)
        {
            if (Loaded().Remove(name))
                Touch(name);
        }
    }

    public static void DeleteAll()
    {
        lock (gate)
        {
            Loaded().Clear();
            isCleared = true;
        }
        Flush();
    }

    public static void Flush()
    {
        // The slow part holds only its own lock, so that the game never waits for the disk.
        lock (writing)
        {
            string path;
            Dictionary<string, string> own;
            string[] names;
            bool isAnew;
            lock (gate)
            {
                isWriteDue = false;
                if (changed.Count == 0 && !isCleared || trouble is not null)
                    return;
                path = FilePath;
                own = new Dictionary<string, string>(values);
                names = [.. changed];
                isAnew = isCleared;
                changed.Clear();
                isCleared = false;
            }
            try
            {
                AtomicFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(isAnew ? own : Joined(path, own, names)));
            }
            catch (StorageException error)
            {
                Faults.Report($"the preferences were not written: {error.Message}");
                lock (gate)
                {
                    if (path != FilePath)
                        return;
                    changed.UnionWith(names);
                    isCleared |= isAnew;
                }
            }
        }
    }

    /// <summary>What the file holds now, with the changes made here. A file that is gone or damaged is written anew.</summary>
    static Dictionary<string, string> Joined(string path, Dictionary<string, string> own, string[] names)
    {
        if (StorageException.Guard(path, () => File.Exists(path) ? Parse(path) : null) is not { } kept)
            return own;
        foreach (var name in names)
        {
            if (own.TryGetValue(name, out var value))
                kept[name] = value;
            else
                kept.Remove(name);
        }
        return kept;
    }

    static void Touch(string name)
    {
        changed.Add(name);
        if (isWriteDue)
            return;
        isWriteDue = true;
        _ = Task.Delay(WriteDelay).ContinueWith(static _ => Flush());
    }

    /// <summary>The values of the present data folder, which a test may have changed.</summary>
    static Dictionary<string, string> Loaded()
    {
        if (folder == AppFolders.Data && trouble is null)
            return values;
        var setMeanwhile = folder == AppFolders.Data ? values : [];
        if (folder != AppFolders.Data)
        {
            (folder, isCleared) = (AppFolders.Data, false);
            changed.Clear();
        }
        try
        {
            values = Read(FilePath);
            trouble = null;
            foreach (var (name, value) in setMeanwhile)
                values[name] = value;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            (values, trouble) = (setMeanwhile, error);
        }
        return values;
    }

    static Dictionary<string, string> Read(string path)
    {
        if (!File.Exists(path))
            return [];
        if (Parse(path) is { } found)
            return found;
        AtomicFile.SetAside(path);
        return [];
    }

    /// <summary>None when the file is damaged.</summary>
    static Dictionary<string, string>? Parse(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? [];
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
