/*
 * Tells what sort of puzzle a ticket opens and what it mainly yields. GetMainPuzzlePiece looks up
 * the main piece, GetMainReward turns it into a Reward, and the icon members pass on to that
 * reward, which holds the sprite. GetPuzzlePassByMainReward goes the other way, from a thing to
 * the highest ticket that yields it.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class PuzzlePass : IIconRecord
{
    Reward? CachedReward { get; set; }

    /// <summary>
    /// The copy is shallow: a reward cached before the call is shared with it, and so is that
    /// reward's icon.
    /// </summary>
    public PuzzlePass Copy() => (PuzzlePass)MemberwiseClone();

    public bool IsOtherAreaPuzzlePass => PlayerArea.IsOther(AreaId);

    public bool IsProblem => PuzzlePassType is PuzzlePassType.ComboProblem or PuzzlePassType.ErasingAllProblem;

    public bool IsExistStepLimit => PuzzlePassType == PuzzlePassType.ComboProblem;

    /// <summary>
    /// An upgrade id of 0 means that no higher ticket follows.
    /// </summary>
    public bool IsMaxRarity => UpgradePuzzlePassId == 0;

    public bool IsRewardToken => GetMainPuzzlePiece()?.RewardType == ItemCategory.Token;

    /// <summary>The icon of what the ticket mainly yields.</summary>
    public Sprite? CachedIcon => GetMainReward().CachedIcon;

    public PuzzlePiece? GetMainPuzzlePiece() => ServerDataManager.I.PuzzlePiece.Get(MainPuzzlePieceId);

    public PuzzlePass? GetUpgradePuzzlePass() => IsMaxRarity ? null : ServerDataManager.I.PuzzlePass.Get(UpgradePuzzlePassId);

    /// <summary>What the ticket mainly yields, without an amount.</summary>
    public Reward GetMainReward(bool cache = true)
    {
        if (cache && CachedReward is { } reward)
            return reward;
        // A missing main piece throws here, and so also out of CachedIcon and LoadIconAsync, while
        // IsRewardToken is then simply false.
        var piece = GetMainPuzzlePiece()
            ?? throw new KeyNotFoundException($"Puzzle pass {PuzzlePassId} has no main piece {MainPuzzlePieceId}.");
        return CachedReward = new Reward(piece.RewardType, piece.RewardId, 0);
    }

    /// <summary>
    /// The cache flag covers only the sprite. The reward comes from its own cache, so that a kept
    /// sprite lands on the object that CachedIcon reads.
    /// </summary>
    public async Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        await GetMainReward().LoadIconAsync(cache, cancellation);

    /// <summary>The highest ticket that yields this; on request only of those that the player holds for the current area.</summary>
    public static PuzzlePass? GetPuzzlePassByMainReward(ItemCategory category, int itemId, bool checkUserItem) =>
        ServerDataManager.I.PuzzlePass.GetAllByList()
            .Where(pass => pass.Yields(category, itemId) && (!checkUserItem || pass.IsHeldForThisArea))
            .MaxBy(pass => pass.Rarity);

    /// <summary>A challenge pays something else.</summary>
    bool Yields(ItemCategory category, int itemId) => !IsProblem && GetMainPuzzlePiece() is { } piece
        && piece.RewardType == category && (category == ItemCategory.Coin || piece.RewardId == itemId);

    /// <summary>
    /// No user record for the ticket counts as holding none.
    /// </summary>
    bool IsHeldForThisArea => !IsOtherAreaPuzzlePass
        && ServerDataManager.I.UserPuzzlePass.GetByPuzzlePassId(PuzzlePassId) is { Amount: > 0 };
}
