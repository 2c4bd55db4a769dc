/*
 * Shows one reward, and a label if a text is given. Setup starts the icon's load, and the callback
 * writes sprite and amount together.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the end of a board brings.</summary>
public sealed class UIPuzzleRecipeListCellErase : Component
{
    public sealed class Param
    {
        public Reward Reward = null!;
        public string LabelText = "";
    }

    const string coinBonusText = "×1.2";

    public UIPuzzleRecipeListCellReward cellReward = null!;
    public Label label = null!;

    readonly LatestIcon icon = new();

    public void Setup(Param param)
    {
        var isCoin = param.Reward.Type == ItemCategory.Coin;
        cellReward.IsUseComma = isCoin;
        icon.Load(param.Reward, sprite =>
        {
            cellReward.Setup(sprite, param.Reward.Amount);
            // Has to follow cellReward.Setup, which has just written the amount into the same
            // label.
            if (isCoin)
                cellReward.SetText(coinBonusText);
        });
        if (param.LabelText.Length > 0)
            label.Text = param.LabelText;
    }
}
