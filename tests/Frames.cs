using Engine;

/// <summary>For what other threads, files or servers have a part in.</summary>
static class Frames
{
    /// <summary>Some minutes. While the machine sleeps, no frame passes.</summary>
    const int Most = 10_000;

    /// <summary>From then on the game waits for something elsewhere, and its own time may not run away meanwhile.</summary>
    const int Hurried = 300;

    /// <summary>Runs frames until it is so.</summary>
    /// <param name="world">Whose frames.</param>
    /// <param name="isSo">Asked before each of them.</param>
    /// <param name="seconds">What each of them lasts in the game.</param>
    public static void StepUntil(this World world, Func<bool> isSo, float seconds = 1 / 30f)
    {
        for (var frames = 0; !isSo(); Thread.Sleep(frames < Hurried ? 1 : 30))
        {
            Xunit.Assert.True(++frames < Most, "what the test waits for doesn't come");
            world.Step(seconds);
        }
    }
}
