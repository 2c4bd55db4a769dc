namespace Mewkin2;

/// <summary>How long the player had not been here when this visit began.</summary>
public static class Visits
{
    const string LastDayKey = "LastVisitedDay";
    const int Long = 2;

    static int today, away;

    /// <summary>Some days, long enough to be missed.</summary>
    public static bool HasBeenAway
    {
        get
        {
            var day = DateOnly.FromDateTime(DateTime.Now).DayNumber;
            var last = Preferences.GetInt(LastDayKey);
            // Whoever begins anew is missed by nobody.
            if (day != today || day != last)
            {
                (today, away) = (day, last == 0 ? 0 : day - last);
                Preferences.SetInt(LastDayKey, day);
            }
            return away >= Long;
        }
    }
}
