namespace VornethNative;

/// <summary>What the game wants of the system around it.</summary>
public static partial class NativeUtil
{
    /// <summary>Nobody holds a desktop in the hand: a switch for it would do nothing.</summary>
    public static bool CanVibrate => false;

    /// <summary>Opens the game's own page, where newer versions are: <c>MEWKIN_STORE_PAGE</c> names it.</summary>
    public static void LaunchMyselfMarket()
    {
        var page = AppSettings.Get("STORE_PAGE", "");
        if (!SystemBrowser.Open(page))
            Faults.Warn($"the game's own page can't be opened: '{page}'");
    }
}
