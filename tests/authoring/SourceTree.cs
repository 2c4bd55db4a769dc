using System.Runtime.CompilerServices;

namespace Authoring.Tests;

/// <summary>For tests that read what stands in the project's own files.</summary>
static class SourceTree
{
    public static string Root { get; } = Path.GetFullPath(Path.Combine(Here(), "..", ".."));

    static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
