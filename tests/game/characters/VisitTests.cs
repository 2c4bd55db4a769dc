using Game.Tests.Data;

namespace Game.Tests.Characters;

public sealed class VisitTests : IDisposable
{
    readonly GameData game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Nobody_has_missed_a_player_who_has_just_begun_anew()
    {
        Preferences.SetInt("LastVisitedDay", DateOnly.FromDateTime(DateTime.Now).DayNumber - 5);
        Assert.True(Visits.HasBeenAway);
        Assert.True(Visits.HasBeenAway);

        SaveDataManager.ForgetPlayer();
        Assert.False(Visits.HasBeenAway);
    }
}
