/*
 * Fills one chain step: the piece's icon, the count it takes and the reward. The comma flag is set
 * before the reward icon loads, because the load's callback formats the amount through
 * cellReward.Setup.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>So many pieces bring so much.</summary>
public sealed class UIPuzzleRecipeListCellChainItem : Component
{
    public Image icon = null!;
    public Label chainCount = null!;
    public UIPuzzleRecipeListCellReward cellReward = null!;

    readonly LatestIcon pieceIcon = new(), rewardIcon = new();

    public void Setup(PuzzlePieceReward step, PuzzlePiece? piece)
    {
        pieceIcon.Load(piece, icon.ShowLoaded);
        chainCount.Text = step.PieceCount.ToString();
        cellReward.IsUseComma = step.Reward.Type == ItemCategory.Coin;
        rewardIcon.Load(step.Reward, sprite => cellReward.Setup(sprite, step.Reward.Amount));
    }
}
