namespace Server;

/// <summary>A banner, and for whom it is news.</summary>
public sealed class BannerRow
{
    public enum Time
    {
        FirstDays,
        SomethingToBuild,

        /// <summary>Until the player has something of those decorations.</summary>
        Series,

        // While the one with the number takes its turn.
        Feast,
        Season,
        Lottery,
    }

    public Time When;
    public int Id;
    public UserBanner Banner = new();
}
