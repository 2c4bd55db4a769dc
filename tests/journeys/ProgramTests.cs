using App;

namespace Journeys.Tests;

/// <summary>What is left of one start of the program for the next.</summary>
public sealed class ProgramTests : IDisposable
{
    readonly string before = AppFolders.Data;

    public ProgramTests() => AppFolders.Data = Directory.CreateTempSubdirectory("mewkin").FullName;

    public void Dispose()
    {
        Preferences.Flush();
        TestFolder.Remove(AppFolders.Data);
        AppFolders.Data = before;
    }

    [Fact]
    public async Task Whoever_starts_the_game_again_while_it_ends_gets_a_new_one()
    {
        using var first = OnlyGame.Begin()!;
        Assert.Null(OnlyGame.Begin());
        await AppLife.Leave();
        var again = Task.Run(OnlyGame.Begin);
        await Task.Delay(TimeSpan.FromSeconds(0.5), TestContext.Current.CancellationToken);
        first.Dispose();
        using var second = await again;
        Assert.NotNull(second);
        // It is the one that whoever comes next sees.
        Assert.Null(OnlyGame.Begin());
    }

    [Fact]
    public void Whoever_comes_by_another_name_of_the_folder_sees_the_game_that_runs_there()
    {
        using var first = OnlyGame.Begin()!;
        var folder = AppFolders.Data;
        var link = Directory.CreateSymbolicLink(folder + "-link", folder).FullName;
        try
        {
            foreach (var name in (string[])[folder + '/', link, link + '/'])
            {
                AppFolders.Data = name;
                using var second = OnlyGame.Begin();
                Assert.Null(second);
            }
        }
        finally
        {
            AppFolders.Data = folder;
            Directory.Delete(link);
        }
    }

    [Fact]
    public void A_visit_on_a_small_screen_leaves_the_window_as_large_as_it_was_on_others()
    {
        const int width = 5000, height = 9000;
        Preferences.SetInt("Window.Width", width);
        Preferences.SetInt("Window.Height", height);
        var (shownWidth, shownHeight) = WindowSize.Find(new Options());
        Assert.InRange(shownWidth, 1, width - 1);
        using var window = new Window("Mewkin", shownWidth, shownHeight);
        WindowSize.Keep(window);
        AppLife.Quit();
        Assert.Equal((width, height), (Preferences.GetInt("Window.Width"), Preferences.GetInt("Window.Height")));
    }
}
