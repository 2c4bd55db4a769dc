using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A gift of a new level, which pops up in its turn.</summary>
public sealed class UILevelUpReward : Component
{
    public UIThumbnailReward thumbnail = null!;
    public Label nameText = null!;
    public Label amountText = null!;
    public CanvasGroup canvasGroup = null!;
    public SimpleTweenSequencePlayer player = null!;

    public void Setup(Reward reward, float scale)
    {
        thumbnail.Setup(reward);
        (nameText.Text, amountText.Text) = (reward.GetName() ?? "", reward.Amount > 1 ? $"×{Utility.FormatNumber(reward.Amount)}" : "");
        canvasGroup.Alpha = 0f;
        UIGameTopCurrency.SetTweenScale(canvasGroup.Owner.RectTransform, scale);
    }

    public void Show(bool isSkip)
    {
        canvasGroup.Alpha = 1f;
        player.PlayAsync(0, skip: isSkip).Forget();
    }
}
