using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>One step of what a group of pieces brings.</summary>
public interface IPuzzleRewardData
{
    int GetRewardCount();
    int RewardItemId { get; }
    ItemCategory RewardItemType { get; }
    Reward GetReward();
}
