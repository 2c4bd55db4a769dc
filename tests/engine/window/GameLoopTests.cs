using Xunit;

namespace Engine.Tests;

public sealed class GameLoopTests : IDisposable
{
    readonly Window window = new("test", 64, 64);

    public void Dispose()
    {
        World.End();
        window.Dispose();
    }

    sealed class Loading : Component
    {
        public int StepsLeft;
        public float Seconds;

        protected override void OnUpdate()
        {
            Seconds += Clock.Delta;
            if (--StepsLeft == 0)
                World.Current.StepsAPicture = 1;
        }
    }

    [Theory]
    [InlineData(6, 2, 0.15f)]
    [InlineData(2, 1, 0.05f)]
    public void What_loads_in_many_steps_waits_for_few_pictures_and_for_none_at_its_end(int steps, int pictures, float seconds)
    {
        _ = new World();
        var loop = new GameLoop(window);
        var loading = new SceneObject("loading").Add<Loading>();
        loading.StepsLeft = steps;
        World.Current.StepsAPicture = 4;
        for (var i = 0; i < pictures; i++)
            loop.Frame(0.1f, isDrawn: false);
        Assert.Equal(0, loading.StepsLeft);
        Assert.Equal(seconds, loading.Seconds, 0.001f);
    }

    /// <summary>At a log-out, for example; without an answer the system would simply end the program.</summary>
    [Fact]
    public void What_the_system_ends_may_still_send_and_then_save()
    {
        if (OperatingSystem.IsWindows())
            return;
        _ = new World();
        var done = new List<string>();
        Func<Task> send = Send;
        Action save = () => done.Add("saved");
        AppLife.Leaving += send;
        AppLife.Quitting += save;
        var asked = false;
        try
        {
            new GameLoop(window).Run(() =>
            {
                if (!asked)
                    System.Diagnostics.Process.Start("/bin/sh", ["-c", $"kill -TERM {Environment.ProcessId}"]);
                asked = true;
            });
            Assert.Equal(["sent", "saved"], done);
        }
        finally
        {
            AppLife.Leaving -= send;
            AppLife.Quitting -= save;
            AppLife.QuitWanted = false;
        }

        async Task Send()
        {
            for (var frames = 0; frames < 3; frames++)
                await Wait.NextFrame();
            done.Add("sent");
        }
    }

    [Fact]
    public void What_no_frame_survives_still_lets_everybody_save()
    {
        _ = new World();
        var saved = 0;
        Action save = () => saved++;
        AppLife.Quitting += save;
        try
        {
            Assert.Throws<WindowException>(() => new GameLoop(window).Run(static () => throw new WindowException("the driver is gone")));
            Assert.Equal(1, saved);
        }
        finally
        {
            AppLife.Quitting -= save;
        }
    }
}
