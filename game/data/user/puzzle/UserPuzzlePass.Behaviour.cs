/*
 * Joins a puzzle pass with its master for questions about rewards and upgrades.
 */
namespace Mewkin2.Net;

public partial class UserPuzzlePass
{
    /// <summary>
    /// Only a master that was found is kept; after null the next read looks again.
    /// </summary>
    public PuzzlePass? PuzzlePass => field ??= ServerDataManager.I.PuzzlePass.Get(PuzzlePassId);

    public bool IsRewardAreaOpenToken => PuzzlePass?.IsRewardToken ?? false;

    bool CanUpgrade => PuzzlePass is { IsMaxRarity: false };

    public PuzzlePass? GetUpgradePuzzlePass() => CanUpgrade ? PuzzlePass!.GetUpgradePuzzlePass() : null;

    /// <summary>
    /// Takes the first cost's amount; 0 without a master, at the highest rarity or without costs.
    /// </summary>
    public int GetUpgradeCost() => CanUpgrade && PuzzlePass!.UpgradeCosts is [var cost, ..] ? cost.Amount : 0;
}
