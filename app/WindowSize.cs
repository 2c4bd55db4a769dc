namespace App;

/// <summary>The window opens as large as the player has left it.</summary>
static class WindowSize
{
    const string WidthKey = "Window.Width", HeightKey = "Window.Height";

    public static (int Width, int Height) Find(Options usual)
        => (Preferences.GetInt(WidthKey), Preferences.GetInt(HeightKey)) is ( > 0, > 0) and var (width, height)
            ? Window.SizeWithinScreen(width, height)
            : Window.SizeThatFits(usual.Width, usual.Height);

    /// <summary>What the player makes of it counts, and not what a small screen leaves of it.</summary>
    public static void Keep(Window window)
    {
        var opened = window.OwnSize;
        AppLife.Quitting += () =>
        {
            if (window.OwnSize is not { } size || size == opened)
                return;
            Preferences.SetInt(WidthKey, size.Width);
            Preferences.SetInt(HeightKey, size.Height);
        };
    }
}
