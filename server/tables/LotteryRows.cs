namespace Server;

public class LotteryRow
{
    public int LotteryId;
    public string Name = "";
    public string BannerAssetName = "";

    /// <summary>Those that do are there for a week, one after the other; the rest always.</summary>
    public bool TakesTurns;

    /// <summary>What its seller says of it.</summary>
    public string Words = "";
}

/// <summary>A colour of balls.</summary>
public class LotteryBall
{
    public int LotteryAppearanceGroupId;
    public string AssetName = "";
    public string Name = "";

    /// <summary>So many of a hundred draws bring one.</summary>
    public int Percent;

    /// <summary>What it holds when the player has no use for the prize.</summary>
    public Reward Instead = new();

    public LotteryAppearanceGroup Look => new() { LotteryAppearanceGroupId = LotteryAppearanceGroupId, AssetName = AssetName };
}

/// <summary>A thing that lies in a drum.</summary>
public class LotteryPrize
{
    /// <summary>0 for what lies in every drum.</summary>
    public int LotteryId;

    /// <summary>The colour of its ball.</summary>
    public int Ball;

    public ItemCategory Type;
    public int Id;
    public int Amount = 1;

    /// <summary>How often it comes, compared to the other prizes in balls of its colour.</summary>
    public int Weight = 1;

    /// <summary>Somebody wears it in the lottery's window.</summary>
    public bool IsFeatured;

    /// <summary>Together with these clothes; 0 for none.</summary>
    public int With;
}
