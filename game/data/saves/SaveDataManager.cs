using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Knows what the game keeps on the device, and clears it away.</summary>
public class SaveDataManager : Singleton<SaveDataManager>
{
    public static readonly string PATH_SAVE_DATA = "Save";
    public static readonly string PATH_CACHE = "Save/Cache";

    /// <summary>Whatever the game can fetch or make again lies in here, and goes with it.</summary>
    const string Caches = "cache";

    /// <summary>Those in use begin anew when this is raised.</summary>
    public static event Action? DeletingCache;

    public NewItemManager NewItems { get; } = new();
    public NewItemManager NewDecos { get; } = new();

    /// <summary>After this the device knows nothing of the player.</summary>
    public static void DeleteAllLocalSaveData()
    {
        Preferences.DeleteAll();
        QualityManager.Forget();
        RegisterUtil.DeleteRegisteredUserToken();
        DeleteFolder(PATH_SAVE_DATA);
    }

    /// <summary>Set for the device, whoever plays on it.</summary>
    static readonly string[] deviceSettings =
    [
        "Volume_BGM", "Volume_SE", "QualityManager.Level", "QualityManager.WasAutoDedicated", "QualityManager.IsChosenByPlayer",
        "QualityManager.IsTold", "NotificationEnable", "VibrationEnable", "Window.Width", "Window.Height",
    ];

    /// <summary>Before another player takes over. Until then the former one's token stays: nobody is lost on the way.</summary>
    public static void ForgetPlayer()
    {
        var kept = deviceSettings.Where(Preferences.Has).Select(static name => (Name: name, Value: Preferences.GetText(name)!)).ToArray();
        Preferences.DeleteAll();
        foreach (var (name, value) in kept)
            Preferences.SetText(name, value);
        var saves = new DirectoryInfo(Path.Combine(AppFolders.Data, PATH_SAVE_DATA));
        var token = TextCipher.GetHash(nameof(RegisterUtil.PrefsKey.Token));
        if (saves.Exists)
            foreach (var file in saves.GetFiles().Where(file => !file.Name.StartsWith(token, StringComparison.Ordinal)))
                AtomicFile.Delete(file.FullName);
    }

    /// <summary>Deletes only what can be fetched again.</summary>
    public static void DeleteAllCache()
    {
        try
        {
            DeleteFolder(Caches);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Something arrives there just now: whoever fetches it clears away the rest.
        }
        DeletingCache?.Invoke();
        DeleteFixedData();
    }

    /// <summary>The fixed data with their versions: the next check finds all of them missing, also if this is broken off.</summary>
    public static void DeleteFixedData()
    {
        FileSaveData.Create(NetworkManager.Key_SaveFixedDataVersion).Delete();
        DeleteFolder(PATH_CACHE);
    }

    static void DeleteFolder(string name) => AtomicFile.DeleteFolder(Path.Combine(AppFolders.Data, name));
}
