namespace Mewkin2;

/// <summary>How long the player had not been here when this visit began.</summary>
public static class Visits
{
    const string LastDayKey = "LastVisitedDay";
    const int Long = 2;

    static int away;

    /// <summary>Some days, long enough to be missed.</summary>
    public static bool HasBeenAway => away >= Long;

    /// <summary>The player is here. Somebody who stays for days has been here on each of them.</summary>
    public static void Note()
    {
        var (day, last) = (DateOnly.FromDateTime(DateTime.Now).DayNumber, Preferences.GetInt(LastDayKey));
        if (day == last)
            return;
        // Whoever begins anew is missed by nobody.
        away = last == 0 ? 0 : day - last;
        Preferences.SetInt(LastDayKey, day);
    }
}
