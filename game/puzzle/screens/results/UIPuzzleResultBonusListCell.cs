/*
 * Shows a bonus name with its reward, whose amount either counts up or, when locked, is a text
 * given by SetCountText. Setup prepares the cell and starts the icon's load, Show plays the entry,
 * and SetAmount or ShowSkip brings the number. The icon may arrive at any point of this, so its
 * callback must not disturb what the label says by then.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Something that came on top, and what it was for.</summary>
public sealed class UIPuzzleResultBonusListCell : Component
{
    public UITextInsertIcon textBonusName = null!;
    public UIPuzzleRecipeListCellReward rewardCell = null!;
    public SimpleTweenSequencePlayer transition = null!;
    public SceneObject expIcon = null!;
    public Label expText = null!;

    readonly LatestIcon icon = new();

    public Reward? Reward { get; private set; }

    /// <summary>Its text says by how much everything grew.</summary>
    public bool IsLockCount { get; private set; }

    /// <summary>
    /// Zero without a tween, so ShowBonuses then has no time to wait.
    /// </summary>
    public float ShowDuration => transition.list.FirstOrDefault()?.GetTotalSec() ?? 0f;

    public void Setup(string name, Reward reward, bool isLockCount)
    {
        (Reward, IsLockCount) = (reward, isLockCount);
        textBonusName.Setup(name, sprite: null);
        var hasLevel = name.Contains(UITextInsertIcon.Format_Split);
        expIcon.SetActive(hasLevel);
        if (hasLevel)
        {
            textBonusName.ForceShowImage();
            expText.Text = ServerDataManager.I.UserArea.Level.ToString();
        }
        rewardCell.IsUseComma = reward.Type == ItemCategory.Coin;
        icon.Load(reward, sprite =>
        {
            // Locked sets the sprite alone and keeps the text; otherwise the count reached so far
            // is written again, not the full amount.
            if (isLockCount)
                rewardCell.Setup(sprite);
            else
                rewardCell.Setup(sprite, rewardCell.Count);
        });
    }

    public void Show(Action? onComplete) => transition.Play(new TweenAnimationPlayParameter { onEnd = onComplete });

    public void ShowSkip()
    {
        transition.Skip();
        // Zero duration makes CountUp set the full amount at once; a null Reward gives 0.
        SetAmount(0, Reward?.Amount ?? 0, 0f);
    }

    public void SetAmount(int fromCount, int toCount, float duration)
    {
        if (!IsLockCount)
            rewardCell.CountUp(fromCount, toCount, duration, null, DestroyToken).Forget();
    }

    public void SetCountText(string text) => rewardCell.SetText(text);
}
