using Xunit;

namespace Engine.Tests;

public class IdleCodeTests
{
    /// <summary>What a program has written would be lost for good.</summary>
    [Theory]
    [InlineData("7f028dc00000-7f0294378000 r-xp 00afb000 fe:00 271 /usr/lib/libLLVM-15.so.1", 0x7f028dc00000, 0x7f0294378000)]
    [InlineData("7f029c800000-7f029cdd4000 r--s 00000000 fe:00 272 /games/Mewkin.Game.dll", 0x7f029c800000, 0x7f029cdd4000)]
    [InlineData("7f029437d000-7f0294b96000 r--p 0727d000 fe:00 271 /usr/lib/libLLVM-15.so.1", 0, 0)]
    [InlineData("7f0294b96000-7f0294b9d000 rw-p 07a96000 fe:00 271 /usr/lib/libLLVM-15.so.1", 0, 0)]
    [InlineData("7f0270730000-7f0270731000 r-xp 00000000 00:00 0 ", 0, 0)]
    [InlineData("7ffd4a5f2000-7ffd4a5f4000 r-xp 00000000 00:00 0 [vdso]", 0, 0)]
    public void Only_code_that_is_as_in_its_file_leaves(string line, long from, long to)
        => Assert.Equal(((nint)from, (nint)to), IdleCode.Find(line));
}
