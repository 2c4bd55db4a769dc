using System.Collections.Concurrent;
using Engine.Rendering;

namespace Engine;

/// <summary>The built-in content by path and type: what code provides itself, then the mounted folders, the latest first.</summary>
public static class Assets
{
    static readonly ConcurrentDictionary<(string Path, Type Type), Asset> Provided = new();
    static ContentFolder[] folders = [];

    public static void Mount(ContentFolder folder) => folders = [folder, .. folders];

    /// <summary>An asset made by code instead of taken from a package.</summary>
    public static void Provide<T>(string path, T asset) where T : Asset => Provided[(path, typeof(T))] = asset;

    /// <summary>Null when nothing of that type lies at that path.</summary>
    public static T? Find<T>(string path) where T : Asset
    {
        if (Provided.TryGetValue((path, typeof(T)), out var made))
            return (T)made;
        foreach (var folder in folders)
            if (folder.Find<T>(path) is { } asset)
                return asset;
        return null;
    }

    /// <summary>For a link to a package that nobody has opened yet.</summary>
    internal static Package? OpenPackage(string name)
    {
        foreach (var folder in folders)
            if (folder.Open(name) is { } package)
                return package;
        return null;
    }

    public static T Load<T>(string path) where T : Asset
        => Find<T>(path) ?? throw new FileNotFoundException($"there is no {typeof(T).Name} at '{path}'");

    /// <summary>Reads in the background.</summary>
    public static Task<T> LoadAsync<T>(string path) where T : Asset => Task.Run(() => Load<T>(path));

    /// <summary>
    /// For the moments between scenes, behind clouds or a curtain: what nobody uses goes back to the system, assets too. By
    /// itself the runtime would keep for minutes what a scene has needed. The garbage is collected beside the game.
    /// </summary>
    public static void DropUnused()
    {
        Package.DropUnused();
        GraphicsDevice.Current?.LetImagesRest();
        Task.Run(SystemMemory.Tidy);
    }

    /// <summary>All stand still for a tenth of a second: only where they do anyway, since something large was loaded.</summary>
    public static void CollectGarbage()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SystemMemory.ReturnGaps();
    }
}
