using Engine;
using Mewkin2;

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
        // A save that is still on its way may put a file into the folder while it is being emptied.
        for (var tries = 0; Directory.Exists(AppFolders.Data); tries++)
        {
            try
            {
                Directory.Delete(AppFolders.Data, recursive: true);
            }
            catch (IOException) when (tries < 20)
            {
                Thread.Sleep(20);
            }
        }
        AppFolders.Data = before;
    }
}
