using App;

namespace Journeys.Tests;

public sealed class WindowSizeTests
{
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
