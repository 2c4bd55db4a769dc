namespace Server;

/// <summary>A card with gifts that comes back every year, for some days.</summary>
public sealed class SeasonCard
{
    const int Years = 10_000;

    /// <summary>When it begins.</summary>
    public int Month, Day;

    public int Days;

    /// <summary>What the news says of it.</summary>
    public string Words = "";

    public LoginBonus Card = new();

    /// <summary>The one of this year, which is counted by itself; none at any other time.</summary>
    public LoginBonus? On(DateOnly day)
    {
        var first = new DateOnly(day.Year, Month, Day);
        if (day < first)
            first = first.AddYears(-1);
        return day >= first.AddDays(Days) ? null : new LoginBonus
        {
            LoginBonusId = Card.LoginBonusId * Years + first.Year, Name = Card.Name, TitleAssetName = Card.TitleAssetName,
            BackgroundAssetName = Card.BackgroundAssetName, Rewards = Card.Rewards,
            StartAt = GameClock.StartOf(first), EndAt = GameClock.StartOf(first.AddDays(Days)),
        };
    }
}
