/*
 * Holds the puzzle's background pictures, one set for each ticket rarity, and picks among them by
 * rarity, group size or kind of ticket. UIPuzzleBG keeps this asset and asks it for the set to
 * draw and for the picture shown with a reward.
 */
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What lies behind the puzzle: the better the ticket, the richer.</summary>
public sealed class PuzzleBg : DataAsset
{
    public const string AssetPath = "ui/puzzle/ui_puzzle_bgdata";

    [Serializable]
    public sealed class BgData
    {
        public PuzzlePassRarity Rarity;
        public Sprite? Bg;
        public Sprite? RewardBg;
        public Sprite? LoadingLeft;
        public Sprite? LoadingRight;
        public Sprite? UpsideBg;
        public Sprite? Mobile;
        public Sprite? Overlay;
    }

    public Sprite? topBg;
    public BgData[] TicketBgData = [];
    public Sprite? problemPuzzleLoadingLeft;
    public Sprite? problemPuzzleLoadingRight;
    /// <summary>
    /// The two greatest bands share these pictures whatever the ticket; only a group of the third
    /// level gets the picture of its rarity.
    /// </summary>
    public Sprite? excellentRewardBg;
    public Sprite? fantasticRewardBg;

    public Sprite? TopBg => topBg;
    public Sprite? ProblemPuzzleLoadingLeft => problemPuzzleLoadingLeft;
    public Sprite? ProblemPuzzleLoadingRight => problemPuzzleLoadingRight;

    /// <summary>
    /// The first entry with this rarity wins, and a rarity without an entry gets the first set in
    /// the array. TicketBgData therefore needs at least one entry, or the fallback itself throws.
    /// </summary>
    public BgData GetBgByTicket(PuzzlePassRarity rarity) => Array.Find(TicketBgData, data => data.Rarity == rarity) ?? TicketBgData[0];
    public Sprite? GetRwardBgSpriteByTicket(PuzzlePassRarity rarity) => GetBgByTicket(rarity).RewardBg;

    /// <summary>None for a group that is no occasion.</summary>
    public Sprite? GetRewardBGSprite(int deleteCellCount, PuzzlePassRarity rarity) => Puzzle.GroupBand.Of(deleteCellCount) switch
    {
        Puzzle.GroupBand.Lv5 => fantasticRewardBg,
        Puzzle.GroupBand.Lv4 => excellentRewardBg,
        Puzzle.GroupBand.Lv3 => GetRwardBgSpriteByTicket(rarity),
        _ => null,
    };

    /// <summary>Both halves of the curtain before a game with this ticket.</summary>
    public (Sprite? Left, Sprite? Right) CurtainsFor(PuzzlePass? ticket)
        => ticket is { IsProblem: true }
            ? (problemPuzzleLoadingLeft, problemPuzzleLoadingRight)
            : GetBgByTicket(ticket?.Rarity ?? PuzzlePassRarity.Normal) is var data ? (data.LoadingLeft, data.LoadingRight) : default;
}
