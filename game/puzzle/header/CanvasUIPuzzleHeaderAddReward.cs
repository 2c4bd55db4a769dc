/*
 * Previews the reward of a chosen group: it finds the piece's entry, asks it for the reward at
 * this size and shows icon and amount, or hides itself.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>What the chosen group would bring.</summary>
public sealed class CanvasUIPuzzleHeaderAddReward : CanvasUIPuzzleHeaderPreview
{
    public Image _icon = null!;
    public Label _count = null!;
    public RectTransform _baseObject = null!;

    readonly LatestIcon latest = new();

    public void Setup(int linkCount, int pieceId, PuzzlePieceRewardInfo[] rewardInfos)
    {
        // Null either way, for a piece without an entry or a size without a reward.
        if (Array.Find(rewardInfos, steps => steps.PuzzlePieceId == pieceId)?.GetReward(linkCount) is not { } reward)
        {
            Hide();
            return;
        }
        Show();
        latest.Load(reward, _icon.ShowLoaded);
        _count.Text = string.Format(
            FormatScore, reward.Type == ItemCategory.Coin ? Utility.FormatNumber(reward.Amount) : reward.Amount.ToString());
        Layout.RebuildNow(_baseObject);
    }
}
