/*
 * Puts given values into whichever parts a template has. The icon goes through SetIcon, while
 * SetParam writes the amount, name and badges together and leaves the icon alone, so a caller that
 * shows a new thing needs both.
 */
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>An icon with a name, an amount and the marks of something special. A template may leave out what it doesn't show.</summary>
public sealed class UIThumbnail : Component
{
    /// <summary>
    /// SetParam writes each of these, so a field left at its default clears what was there: the
    /// amount becomes 0, the name empty and the badge hidden.
    /// </summary>
    public sealed class Param
    {
        public int amount;
        public int needAmount;
        public float textAnimationDuration;
        public string name = "";
        public bool isEvent;
        public bool isLimited;
        public bool isAchievement;
    }

    public Image? iconImage;
    public ImageWithLoading? loadingImage;
    public UIItemAmount? uiItemAmount;

    /// <summary>Without a count of its own.</summary>
    public Label? amountText;
    public Label? nameText;
    public SceneObject? eventBadge;
    public SceneObject? limitBadge;
    public SceneObject? achievementBadge;

    public ImageWithLoading? LoadingImage => loadingImage;

    public void SetIcon(Sprite? sprite)
    {
        if (iconImage is null)
            return;
        // Stops a load already under way, which could otherwise replace the sprite set here.
        loadingImage?.Cancel();
        iconImage.Sprite = sprite;
        iconImage.Enabled = sprite is not null;
    }

    public void SetAmount(int amount, int needAmount = 0, float textAnimationDuration = 0f)
    {
        // The counter wins if both are there. The plain label shows only the amount: 3 of a needed
        // 5 reads "3", with no animation.
        if (uiItemAmount is not null)
            uiItemAmount.UpdateData(amount, needAmount, textAnimationDuration);
        else if (amountText is not null)
            amountText.Text = amount.ToString();
    }

    public void SetParam(Param param)
    {
        SetAmount(param.amount, param.needAmount, param.textAnimationDuration);
        if (nameText is not null)
            nameText.Text = param.name;
        eventBadge.SetActiveCheck(param.isEvent);
        limitBadge.SetActiveCheck(param.isLimited);
        achievementBadge.SetActiveCheck(param.isAchievement);
    }
}
