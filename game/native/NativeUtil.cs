namespace VornethNative;

/// <summary>What the game wants of the system around it.</summary>
public static partial class NativeUtil
{
    /// <summary>Nobody holds a desktop in the hand, but maybe a gamepad.</summary>
    public static bool CanVibrate => Rumble.IsThere;

    /// <summary>Opens the game's own page, where newer versions are: <c>MEWKIN_STORE_PAGE</c> names it.</summary>
    public static void LaunchMyselfMarket()
    {
        if (!SystemBrowser.Open(StorePage))
            Faults.Warn($"the game's own page can't be opened: '{StorePage}'");
    }

    static string StorePage => AppSettings.Get("STORE_PAGE", "");

    /// <summary>Opens the page where players may write what they think. False where there is none.</summary>
    public static bool RequestStoreReview() => SystemBrowser.Open(StorePage);
}
