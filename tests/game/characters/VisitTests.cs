/*
 * Checks when Visits reports an absence, by writing the last visited day into Preferences and then
 * noting visits on a fresh GameData.
 */
using Game.Tests.Data;

namespace Game.Tests.Characters;

public sealed class VisitTests : IDisposable
{
    readonly GameData game = new();

    public void Dispose() => game.Dispose();

    static void WasLastHere(int daysAgo) => Preferences.SetInt("LastVisitedDay", DateOnly.FromDateTime(DateTime.Now).DayNumber - daysAgo);

    [Fact]
    public void Nobody_has_missed_a_player_who_never_left_or_has_just_begun_anew()
    {
        WasLastHere(daysAgo: 5);
        Visits.Note();
        // A second note on the same day must not wipe out the absence found by the first.
        Visits.Note();
        Assert.True(Visits.HasBeenAway);

        WasLastHere(daysAgo: 1);
        Visits.Note();
        Assert.False(Visits.HasBeenAway);

        WasLastHere(daysAgo: 5);
        Visits.Note();
        SaveDataManager.ForgetPlayer();
        Visits.Note();
        Assert.False(Visits.HasBeenAway);
    }
}
