/*
 * Checks that AppLife raises its events only when the state changes and that a throwing handler is
 * reported without stopping the next one.
 */
using Xunit;

namespace Engine.Tests;

public sealed class AppLifeTests
{
    [Fact]
    public void Everybody_hears_of_a_pause_once_whatever_happens_to_the_others()
    {
        var log = new List<string>();
        using var reports = new Hearing();
        // Fail is hooked up first, so Pause is reached only if the exception is caught between
        // handlers.
        AppLife.Paused += Fail;
        AppLife.Paused += Pause;
        AppLife.Resumed += Resume;
        foreach (var on in (bool[])[true, true, false, false])
            AppLife.SetPaused(on);
        AppLife.Paused -= Fail;
        AppLife.Paused -= Pause;
        AppLife.Resumed -= Resume;
        Assert.Equal(["paused", "resumed"], log);
        Assert.Contains("on purpose", Assert.Single(reports));

        void Fail() => throw new InvalidOperationException("on purpose");
        void Pause() => log.Add("paused");
        void Resume() => log.Add("resumed");
    }
}
