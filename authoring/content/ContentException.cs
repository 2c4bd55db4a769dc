using System.Diagnostics;

namespace Authoring;

/// <summary>Something that the content build refuses, with the place where it was written.</summary>
public sealed class ContentException(string file, int line, string message, Exception? inner = null)
    : Exception($"{Short(file)}({line}): {message}", inner)
{
    /// <summary>Points to the line of the content's own code that failed, or to its declaration where there is none.</summary>
    public static ContentException From(ContentItem item, Exception error)
    {
        // What failed side by side, or while a class was set up, comes wrapped.
        var cause = error;
        while (cause is AggregateException or TypeInitializationException && cause.InnerException is { } inner)
            cause = inner;
        if (cause is ContentException known)
            return known;
        foreach (var frame in new StackTrace(error, fNeedFileInfo: true).GetFrames())
            if (frame.GetFileName() is { } file && (file == item.File || IsOurs(file) && !IsTool(file)))
                return new ContentException(file, frame.GetFileLineNumber(), $"{item.Path}: {cause.Message}", error);
        return new ContentException(item.File, item.Line, $"{item.Path}: {cause.Message}", error);
    }

    /// <summary>Whoever writes a screen or a melody looks for the fault there, not in what it is made with.</summary>
    static readonly string[] Tools =
    [
        "content/", "art/", "clay/", "style/", "screens/kit/", "behaviours/kit/", "behaviours/mewkin/Steps.cs",
        "sounds/instruments/", "effects/Effect.cs",
    ];

    static bool IsTool(string file)
    {
        var path = Short(file).Replace(Path.DirectorySeparatorChar, '/')["authoring/".Length..];
        return Array.Exists(Tools, path.StartsWith) || Path.GetDirectoryName(path) == "sounds";
    }

    static bool IsOurs(string file) => Short(file) != file;

    internal static string Short(string file)
    {
        var at = file.LastIndexOf($"authoring{Path.DirectorySeparatorChar}", StringComparison.Ordinal);
        return at < 0 ? file : file[at..];
    }
}
