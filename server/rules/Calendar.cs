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
        // Some are only sold for a week.
        player.TellsGoods = true;
        foreach (var card in player.Tables.LoginBonuses)
            if (card.StartAt <= player.Clock.Now && (card.EndAt == default || card.EndAt > player.Clock.Now))
            {
                var day = diary.Stamps % card.Rewards.Length;
                new Belongings(player).Give([card.Rewards[day].Reward]);
                player.Stamps.Add(new UserLoginBonusPopup { Day = card.Rewards[day].DayCount, LoginBonus = card });
            }
        StampPass(player);
        diary.Stamps++;
        new PresentBox(player).Bring(diary.Stamps);
    }

    /// <summary>The pass has a card of its own.</summary>
    internal static void StampPass(Player player)
    {
        if (new Passes(player).InUse(SubscriptionPassType.LoginBonus) is not { } pass)
            return;
        var card = player.Tables.Fixed.SubscriptionPassLoginBonus!.First(row => row.SubscriptionPassId == pass.SubscriptionPassId).LoginBonus;
        var own = player.Cards.Find(card.LoginBonusId);
        if (own == null)
            player.Cards.Add(own = new UserLoginBonus { LoginBonusId = card.LoginBonusId });
        var gift = card.Rewards[own.Day % card.Rewards.Length];
        own.Day = gift.DayCount;
        new Belongings(player).Give([gift.Reward]);
        player.Stamps.Add(new UserLoginBonusPopup { Day = gift.DayCount, LoginBonus = card });
    }
}
