namespace Server;

/// <summary>Whoever takes time for a Mewkin every day has won its heart after ten days.</summary>
static class Friendship
{
    const int PointsOfDay = 10;

    /// <summary>Counts once a day for each of them.</summary>
    public static void Grow(Player player, UserChara mewkin)
    {
        var (diary, today) = (player.Diary, player.Clock.Today);
        if (diary.VisitedOn != today.DayNumber)
            (diary.VisitedOn, diary.Visited) = (today.DayNumber, []);
        if (diary.Visited.Contains(mewkin.UserCharaId))
            return;
        diary.Visited.Add(mewkin.UserCharaId);
        mewkin.FriendlyPoint = Math.Min(mewkin.FriendlyPoint + PointsOfDay, UserChara.MaxFriendry);
    }
}
