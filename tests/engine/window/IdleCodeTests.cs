using Xunit;

namespace Engine.Tests;

public class IdleCodeTests
{
    /// <summary>What a program has written would be lost for good.</summary>
    [Theory]
    [InlineData("7f02-7f0e r-xp 00afb000 fe:00 271 /usr/lib/libLLVM-15.so.1", 0, true)]
    [InlineData("7f02-7f0e r--s 00000000 fe:00 272 /games/Mewkin.Game.dll", 0, true)]
    [InlineData("7f02-7f0e r-xp 00001000 fe:00 273 /usr/lib/libGLdispatch.so.0", 8, false)]
    [InlineData("7f02-7f0e r--p 0727d000 fe:00 271 /usr/lib/libLLVM-15.so.1", 0, false)]
    [InlineData("7f02-7f0e rw-p 07a96000 fe:00 271 /usr/lib/libLLVM-15.so.1", 0, false)]
    [InlineData("7f02-7f0e r-xp 00000000 00:00 0 ", 0, false)]
    [InlineData("7f02-7f0e r-xp 00000000 00:00 0 [vdso]", 0, false)]
    public void Only_code_that_is_as_in_its_file_leaves(string place, int changed, bool leaves)
    {
        string[] lines = ["1000-2000 r-xp 00000000 fe:00 1 /bin/first", "Rss: 4 kB", "Anonymous: 4 kB", place, "Rss: 48 kB", $"Anonymous: {changed} kB", "VmFlags: rd ex mr"];
        Assert.Equal(leaves ? [(0x7f02, 0x7f0e)] : [], IdleCode.Find(lines));
    }
}
