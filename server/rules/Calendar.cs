namespace Server;

/// <summary>
/// The gifts for coming back: one stamp a day, from the day after the first on.
/// Whoever stays away a while goes on where the card was left.
/// </summary>
public static class Calendar
{
    const int DaysRemembered = 100;

    public static void Stamp(Player player)
    {
        var (diary, today) = (player.Diary, player.Clock.Today);
        if (today <= GameClock.DayOf(diary.RegisteredAt) || today <= GameClock.DayOf(diary.StampedAt))
            return;
        var lastVisit = diary.StampedAt;
        diary.StampedAt = player.Clock.Now;
        // Some things are only sold for a week.
        player.TellsGoods = player.TellsBanners = true;
        // The clock may have been here before.
        if (diary.StampedDays.Contains(today.DayNumber))
            return;
        diary.StampedDays.Add(today.DayNumber);
        if (diary.StampedDays.Count > DaysRemembered)
            diary.StampedDays.RemoveAt(0);
        foreach (var card in player.Tables.LoginBonuses)
            if (card.StartAt <= player.Clock.Now && (card.EndAt == default || card.EndAt > player.Clock.Now))
            {
                var day = diary.Stamps % card.Rewards.Length;
                new Belongings(player).Give([card.Rewards[day].Reward]);
                player.Stamps.Add(new UserLoginBonusPopup { Day = card.Rewards[day].DayCount, LoginBonus = card });
            }
        if (SeasonOf(player) is { } season && player.Cards.Find(season.LoginBonusId)?.Day != season.Rewards.Length)
            StampNext(player, season);
        StampPass(player);
        diary.Stamps++;
        new PresentBox(player).Bring(diary.Stamps, lastVisit);
    }

    /// <summary>The pass has a card of its own.</summary>
    internal static void StampPass(Player player)
    {
        if (new Passes(player).InUse(SubscriptionPassType.LoginBonus) is not { } pass)
            return;
        StampNext(
            player,
            player.Tables.Fixed.SubscriptionPassLoginBonus!.First(row => row.SubscriptionPassId == pass.SubscriptionPassId).LoginBonus);
    }

    /// <summary>The card of these days, if there is one.</summary>
    public static LoginBonus? SeasonOf(Player player)
        => player.Tables.SeasonCards.Select(season => season.On(player.Clock.Today)).FirstOrDefault(static card => card is not null);

    /// <summary>On a card that is counted by itself.</summary>
    static void StampNext(Player player, LoginBonus card)
    {
        var own = player.Cards.GetOrAdd(new UserLoginBonus { LoginBonusId = card.LoginBonusId });
        var gift = card.Rewards[own.Day % card.Rewards.Length];
        own.Day = gift.DayCount;
        new Belongings(player).Give([gift.Reward]);
        player.Stamps.Add(new UserLoginBonusPopup { Day = gift.DayCount, LoginBonus = card });
    }
}
