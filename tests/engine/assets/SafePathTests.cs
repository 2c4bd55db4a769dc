/*
 * Checks that SafePath.Within returns a path below the folder for names that stay inside and
 * throws ArgumentException for the others.
 */
using Xunit;

namespace Engine.Tests;

public sealed class SafePathTests
{
    [Theory]
    [InlineData("island/sea.pack", true)]
    [InlineData("..hidden", true)]
    [InlineData("a/../sea.pack", true)]
    [InlineData("../sea.pack", false)]
    [InlineData("a/../../sea.pack", false)]
    [InlineData("../cache-other/sea.pack", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("a/..", false)]
    [InlineData("a\0b", false)]
    [InlineData("", false)]
    public void Names_stay_within_their_folder(string name, bool allowed)
    {
        var folder = Path.Combine(Path.GetTempPath(), "cache");
        // The separator matters: without it a sibling such as "cache-other" would also pass as
        // lying in "cache".
        if (allowed)
            Assert.StartsWith(folder + Path.DirectorySeparatorChar, SafePath.Within(folder, name));
        else
            Assert.Throws<ArgumentException>(() => SafePath.Within(folder, name));
    }
}
