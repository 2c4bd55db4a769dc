namespace Mewkin2.Puzzle;

/// <summary>Points by the size of a group.</summary>
public sealed class PuzzleScoreRate : DataAsset
{
    [Serializable]
    public sealed class ScoreRate
    {
        public int Amount;
        public int Score;
    }

    public List<ScoreRate> Rates = [];

    /// <summary>What somebody finds who begins a new table.</summary>
    public void Reset() => Rates =
    [
        .. Enumerable.Range(2, 19).Select(static amount => new ScoreRate { Amount = amount, Score = amount * (amount - 1) / 2 }),
    ];

    /// <summary>Beyond the table, as much as for its last entry.</summary>
    public int Calc(int deleteCount)
        => Rates.Find(rate => rate.Amount == deleteCount)?.Score
            ?? (Rates.Exists(rate => rate.Amount >= deleteCount) ? 0 : Rates.LastOrDefault()?.Score ?? 0);
}
