/*
 * Reads the index of the content already built and lists each built-in piece, shows aside, that
 * needs a piece from another place. The content must have been built before, as the test only
 * reads it.
 */
using System.Runtime.CompilerServices;
using Xunit;

namespace Authoring.Tests;

public sealed class BuiltInTests
{
    static string SourceFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

    /// <summary>Shows have everything at hand; a game may not have fetched it.</summary>
    [Fact]
    public void What_comes_with_the_program_can_be_read_before_anything_was_fetched()
    {
        // The compiler fills in the path of this source file, so the folder is found from wherever
        // the tests run.
        var entries = ContentIndex.Read(Path.Combine(SourceFolder(), "../../../build/content")).Entries;
        Assert.NotEmpty(entries);
        Assert.Empty(entries
            .Where(static entry => entry.Value.Place == ContentPlace.BuiltIn && !entry.Key.StartsWith("show/", StringComparison.Ordinal))
            .SelectMany(entry => entry.Value.Needs.Where(need => entries[need].Place != ContentPlace.BuiltIn)
                .Select(need => $"{entry.Key} needs {need}")));
    }
}
