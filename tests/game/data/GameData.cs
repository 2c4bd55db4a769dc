namespace Game.Tests.Data;

/// <summary>An empty data manager in a world of its own, with a folder of its own to save in.</summary>
public sealed class GameData : IDisposable
{
    readonly string before = AppFolders.Data;

    public World World { get; } = new();
    public ServerDataManager Manager { get; private set; }

    public GameData()
    {
        AppFolders.Data = Directory.CreateTempSubdirectory("mewkin").FullName;
        SaveData.Init();
        Manager = NewManager();
    }

    static ServerDataManager NewManager() => ServerDataManager.Create(new SceneObject("common").Transform);

    /// <summary>What a return to the title does: everything in memory is gone.</summary>
    public ServerDataManager Restart()
    {
        Manager.Owner.DestroyNow();
        return Manager = NewManager();
    }

    public void Dispose()
    {
        Preferences.Flush();
        TestFolder.Remove(AppFolders.Data);
        AppFolders.Data = before;
    }
}
