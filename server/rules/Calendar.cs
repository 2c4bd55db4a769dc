namespace Server;

/// <summary>The gifts for coming back: one stamp a day, from the day after the first on. Whoever stays away a while goes on where the card was left.</summary>
public static class Calendar
{
    public static void Stamp(Player player)
    {
        var (diary, today) = (player.Diary, player.Clock.Today);
        if (today <= GameClock.DayOf(diary.RegisteredAt) || today <= GameClock.DayOf(diary.StampedAt))
            return;
        diary.StampedAt = player.Clock.Now;
        foreach (var card in player.Tables.LoginBonuses)
            if (card.StartAt <= player.Clock.Now && (card.EndAt == default || card.EndAt > player.Clock.Now))
            {
                var day = diary.Stamps % card.Rewards.Length;
                new Belongings(player).Give([card.Rewards[day].Reward]);
                player.Stamps.Add(new UserLoginBonusPopup { Day = card.Rewards[day].DayCount, LoginBonus = card });
            }
        diary.Stamps++;
        new PresentBox(player).Bring(diary.Stamps);
    }
}
