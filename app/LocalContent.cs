namespace App;

/// <summary>The content packages on this machine, as the authoring program built them.</summary>
public static class LocalContent
{
    static bool mounted, hasBuiltIn;

    public static string Folder => field ??= BuiltContent.FindFolder()
        ?? throw new DirectoryNotFoundException("the content has not been built yet: ./play does it, or the authoring program alone");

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
}
