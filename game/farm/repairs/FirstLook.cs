namespace Mewkin2;

/// <summary>
/// The player steps back to see all of what has just been mended. Whoever leaves the island or the program before that
/// is owed it, and the device remembers so.
/// </summary>
static class FirstLook
{
    const float MoveDuration = 1f;
    const string Key = "OwedFirstLooks";

    static string[] Owed => (Preferences.GetText(Key) ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    public static bool IsOwed(int fixedAreaFacilityId) => Owed.Contains($"{fixedAreaFacilityId}");

    /// <summary>The carpenter has everything now.</summary>
    public static void Owe(int fixedAreaFacilityId) => Note([.. Owed, $"{fixedAreaFacilityId}"]);

    static void Note(IEnumerable<string> places)
    {
        Preferences.SetText(Key, string.Join(',', places.Distinct()));
        Preferences.Flush();
    }

    /// <param name="mended">It looks at the player.</param>
    /// <param name="fixedAreaFacilityId">The place that it stands on.</param>
    /// <param name="distance">From where all of it is to be seen.</param>
    /// <param name="seconds">So long nothing else goes on.</param>
    /// <param name="begin">Called when the player has time for it.</param>
    public static async Task At(ObjectBase mended, int fixedAreaFacilityId, float distance, float seconds, Action? begin = null)
    {
        using var quiet = GameManager.KeepPopupsOff();
        // The player may be busy elsewhere by now, and the star of the repair flies to the main screen first.
        await Wait.Until(
            static () => GameManager.I.IsPlayerFree && !CommonUI.I.Shield.IsFilled && !GameUI.I.Top.ItemInventory.HasMovingCollectIcon,
            mended.DestroyToken);
        using var hold = CommonUI.KeepTouchesOff();
        begin?.Invoke();
        var (hud, markers) = (ServiceLocator<IGameHud>.Instance, GameUI.I.WorldSpaceUI);
        hud?.ChangeVisible(TransitionAnchor.None);
        markers.IsForceIgnore = true;
        try
        {
            await CameraManager.I.Control.MoveLookAtAndDistance(
                mended.CachedTransform.Position - mended.CachedTransform.Forward, distance, MoveDuration, autoXRotation: true);
            await Wait.Seconds(seconds, mended.DestroyToken);
            Note(Owed.Except([$"{fixedAreaFacilityId}"]));
        }
        finally
        {
            markers.OrNull()?.IsForceIgnore = false;
            hud?.ChangeVisible(TransitionAnchor.All);
        }
    }
}
