namespace Mewkin2;

/// <summary>Knows what the game keeps on the device, and clears it away.</summary>
public class SaveDataManager : Singleton<SaveDataManager>
{
    public static readonly string PATH_SAVE_DATA = "Save";
    public static readonly string PATH_CACHE = "Save/Cache";

    /// <summary>Caches that are kept elsewhere clear themselves when this is raised.</summary>
    public static event Action? DeletingCache;

    public NewItemManager NewItems { get; } = new();
    public NewItemManager NewDecos { get; } = new();

    /// <summary>After this the device knows nothing of the player.</summary>
    public static void DeleteAllLocalSaveData()
    {
        Preferences.DeleteAll();
        DeleteFolder(PATH_SAVE_DATA);
    }

    /// <summary>Deletes only what can be fetched again.</summary>
    public static void DeleteAllCache()
    {
        DeletingCache?.Invoke();
        DeleteFixedData();
    }

    /// <summary>The fixed data with their versions: the next check finds all of them missing.</summary>
    public static void DeleteFixedData() => DeleteFolder(PATH_CACHE);

    static void DeleteFolder(string name)
    {
        var path = Path.Combine(AppFolders.Data, name);
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
    }
}
