namespace Engine;

/// <summary>File names that come from outside: from a server, a package or a player.</summary>
public static class SafePath
{
    /// <summary>The file of that name below the folder; throws when the name leads elsewhere.</summary>
    public static string Within(string folder, string name)
    {
        var root = Path.GetFullPath(folder);
        var file = name.Contains('\0') || name == "" ? root : Path.GetFullPath(Path.Combine(root, name));
        return file.StartsWith(Path.TrimEndingDirectorySeparator(root) + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? file
            : throw new ArgumentException($"the name '{name}' leads out of its folder");
    }
}
