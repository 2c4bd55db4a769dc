using System.Diagnostics;

namespace Authoring;

/// <summary>Something that the content build refuses, with the place where it was written.</summary>
public sealed class ContentException(string file, int line, string message, Exception? inner = null)
    : Exception($"{Short(file)}({line}): {message}", inner)
{
    /// <summary>Points to the line of the content's own code that failed, or to its declaration where there is none.</summary>
    public static ContentException From(ContentItem item, Exception error)
    {
        if (error is ContentException known)
            return known;
        foreach (var frame in new StackTrace(error, fNeedFileInfo: true).GetFrames())
            if (frame.GetFileName() is { } file && (file == item.File || file.Contains("authoring", StringComparison.Ordinal) && !IsTool(file)))
                return new ContentException(file, frame.GetFileLineNumber(), $"{item.Path}: {error.Message}", error);
        return new ContentException(item.File, item.Line, $"{item.Path}: {error.Message}", error);
    }

    /// <summary>Whoever writes a screen looks for the fault there, not in what it is made with.</summary>
    static bool IsTool(string file)
        => Short(file).Replace(Path.DirectorySeparatorChar, '/') is var path && (path.StartsWith("authoring/content/") || path.StartsWith("authoring/art/") || path.StartsWith("authoring/screens/kit/") || path.StartsWith("authoring/behaviours/kit/"));

    internal static string Short(string file)
    {
        var at = file.LastIndexOf($"authoring{Path.DirectorySeparatorChar}", StringComparison.Ordinal);
        return at < 0 ? file : file[at..];
    }
}
