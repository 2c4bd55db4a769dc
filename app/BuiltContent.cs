using Engine;

namespace App;

/// <summary>The content packages on this machine, as the authoring program built them.</summary>
public static class BuiltContent
{
    static bool mounted, hasBuiltIn;

    /// <summary><c>MEWKIN_CONTENT</c> names the folder; otherwise it is build/content, here or further up.</summary>
    public static string Folder => field ??= AppSettings.Get("CONTENT", "") is { Length: > 0 } named ? named : Nearest(AppContext.BaseDirectory);

    /// <summary>All of it, for shows; the game itself downloads the packages.</summary>
    public static void Mount()
    {
        if (mounted)
            return;
        mounted = true;
        MountBuiltIn();
        Assets.Mount(new ContentFolder(Path.Combine(Folder, "packages")));
    }

    /// <summary>What comes with the program.</summary>
    public static void MountBuiltIn()
    {
        if (hasBuiltIn)
            return;
        hasBuiltIn = true;
        Assets.Mount(new ContentFolder(Path.Combine(Folder, "builtin")));
    }

    static string Nearest(string start)
    {
        for (var at = new DirectoryInfo(start); at is not null; at = at.Parent)
            if (Path.Combine(at.FullName, "build", "content") is var folder && Directory.Exists(folder))
                return folder;
        throw new DirectoryNotFoundException("the content has not been built yet: ./play does it, or the authoring program alone");
    }
}
