using Mewkin2.Puzzle;

namespace Server;

/// <summary>What a ticket promises: for groups, for points, and for taking all at once.</summary>
public sealed class PuzzleBonus(GameTables tables, PuzzlePassRow pass)
{
    /// <summary>Shares of the points that all main pieces in one group would bring.</summary>
    static readonly (double Points, double Worth)[] scoreSteps = [(0.06, 0.1), (0.2, 0.2), (0.45, 0.35), (1, 0.6), (1.6, 1)];

    const double CoinShareForAll = 0.2;

    /// <summary>What a game begins with.</summary>
    public PuzzleStartResponse Promise(string gameId, PuzzleDealer.Dealt deal) => new()
    {
        PuzzlePassId = pass.PuzzlePassId, UserPuzzleId = gameId, PuzzleBoard = deal.Board,
        PuzzlePieceRewardInfo =
        [
            .. PuzzleDealer.KindsOf(deal.Board).Select(StepsOf).Where(static steps => steps.PuzzlePieceRewards.Length > 0),
        ],
        PuzzleScoreInfo = ForScore(), EraseAllReward = ForAll(),
        ForProblem = pass.IsProblem
            ? new PuzzleProblem
            {
                Reward = pass.Reward!, FailReward = pass.FailReward!, Step = deal.Steps, RetryCount = pass.Retries,
                RubyForRetry = pass.RubyForRetry,
            }
            : null,
    };

    Reward Main(double amount) => RewardOf(pass.MainPuzzlePieceId, amount)!;

    /// <summary>Larger groups bring more for each of their pieces.</summary>
    public PuzzlePieceRewardInfo StepsOf(int pieceId) => new()
    {
        PuzzlePieceId = pieceId, PuzzlePieceRewards = RewardOf(pieceId, 1) is null ? [] : [.. Rising(pieceId)],
    };

    IEnumerable<PuzzlePieceReward> Rising(int pieceId)
    {
        var last = 0;
        for (var count = PuzzleRules.SmallestGroup; count <= pass.Columns * pass.Rows; count++)
        {
            var reward = RewardOf(pieceId, WorthOf(pieceId) * (count - 1) * (count + 4) / 12)!;
            if (reward.Amount == last)
                continue;
            last = reward.Amount;
            yield return new PuzzlePieceReward { PuzzlePieceId = pieceId, PieceCount = count, Reward = reward };
        }
    }

    double WorthOf(int pieceId) => pieceId == pass.MainPuzzlePieceId ? pass.Worth : 1;

    /// <summary>Some pieces bring nothing.</summary>
    Reward? RewardOf(int pieceId, double amount) => tables.PuzzlePiece(pieceId) is { PuzzlePieceType: not PuzzlePieceType.Other } piece
        ? new Reward(piece.RewardType, piece.RewardId, Math.Max(1, (int)amount)) : null;

    /// <summary>The highest step that was reached counts, alone: so each brings more than the last.</summary>
    public PuzzleScoreInfo[] ForScore()
    {
        var (most, last) = (PuzzleRules.Score(pass.Main, PuzzleRules.MainPieceCoeff), 0);
        return [.. scoreSteps.Select(step => new PuzzleScoreInfo
        {
            Score = (int)Math.Ceiling(most * step.Points / 10) * 10,
            AdditionalReward = [Main(last = Math.Max(last + 1, (int)(pass.Worth * pass.Main * step.Worth)))],
        })];
    }

    /// <summary>As much as the highest step.</summary>
    public Reward ForAll() => ForScore()[^1].AdditionalReward[0];

    /// <summary>Things come as promised. Coins are promised as a share of what the game has brought.</summary>
    public Reward ForAll(PuzzlePieceReward[] pieces, Reward[]? score)
    {
        var reward = ForAll();
        if (reward.Type == ItemCategory.Coin)
            reward.Amount = (int)Math.Round(
                CoinShareForAll * ((pieces.FirstOrDefault()?.Reward.Amount ?? 0) + (score?.FirstOrDefault()?.Amount ?? 0)));
        return reward;
    }

    /// <summary>Each kind once, the main one first.</summary>
    public PuzzlePieceReward[] For(IReadOnlyList<(int PieceId, int Count)> groups)
    {
        var rewards = new List<PuzzlePieceReward>();
        foreach (var kind in groups.GroupBy(static group => group.PieceId).OrderBy(kind => kind.Key != pass.MainPuzzlePieceId))
        {
            var steps = StepsOf(kind.Key);
            var amount = kind.Sum(group => steps.GetReward(group.Count)?.Amount ?? 0);
            if (amount > 0)
                rewards.Add(new PuzzlePieceReward
                {
                    PuzzlePieceId = kind.Key,
                    PieceCount = kind.Max(static group => group.Count),
                    Reward = RewardOf(kind.Key, amount)!,
                });
        }
        return [.. rewards];
    }
}
