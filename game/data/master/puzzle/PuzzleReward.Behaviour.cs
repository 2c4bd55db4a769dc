using Mewkin2.Puzzle;

namespace Mewkin2.Net;

public partial class PuzzlePieceReward : IPuzzleRewardData
{
    public int GetRewardCount() => Reward.Amount;
    public int RewardItemId => Reward.Id;
    public ItemCategory RewardItemType => Reward.Type;
    public Reward GetReward() => Reward;
}

public partial class PuzzlePieceRewardInfo
{
    /// <summary>The highest step that a group of so many pieces reaches; none when it is too small for the first.</summary>
    public PuzzlePieceReward? GetPieceReward(int linkCount)
    {
        PuzzlePieceReward? reached = null;
        foreach (var step in PuzzlePieceRewards ?? [])
        {
            if (step.PieceCount > linkCount)
                break;
            reached = step;
        }
        return reached;
    }

    public Reward? GetReward(int linkCount) => GetPieceReward(linkCount)?.Reward;
}
