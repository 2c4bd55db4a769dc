using Xunit;

namespace Engine.Tests;

public sealed class HomeCoreTests
{
    [Fact]
    public void Only_the_waiting_game_stays_on_its_core_and_nobody_who_begins_meanwhile()
    {
        if (!OperatingSystem.IsLinux())
            return;
        var everywhere = Places();
        var (waiting, begun, after) = ("", "", "");
        HomeCore.Play(() =>
        {
            HomeCore.Stay();
            waiting = Places();
            var other = new Thread(() => begun = Places());
            other.Start();
            other.Join();
            HomeCore.MayLeave();
            after = Places();
            return 0;
        });
        Assert.Equal(1, waiting.Sum(static digit => int.PopCount(Convert.ToInt32($"{digit}", 16))));
        Assert.Equal((everywhere, everywhere), (begun, after));
    }

    static string Places()
        => File.ReadLines("/proc/thread-self/status").First(static line => line.StartsWith("Cpus_allowed:", StringComparison.Ordinal)).Split('\t')[1].Replace(",", "");
}
