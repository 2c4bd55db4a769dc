using Engine.Rendering;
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

    /// <summary>In the frame instead of a reward: somewhere that one can go from now on.</summary>
    public UIThumbnailBase placeIcon = null!;

    /// <summary>It isn't a gift: the clerk has it from now on.</summary>
    public SceneObject shopMark = null!;

    /// <summary>Nor is this: the ship can fetch it from now on.</summary>
    public SceneObject shipMark = null!;

    /// <summary>Tells the screen that the player wants to know more.</summary>
    [NotSaved] public Action<UILevelUpReward>? OnTouch;

    public Reward? Reward { get; private set; }
    public Expedition? Destination { get; private set; }

    public void OnClick() => OnTouch?.Invoke(this);

    public void Setup(Reward reward, float scale, bool isForSale = false, bool isShipped = false)
    {
        Reward = reward;
        shopMark.SetActive(isForSale);
        shipMark.SetActive(isShipped);
        thumbnail.Setup(reward);
        Prepare(UIRewardItemInfo.GetNameFromReward(reward), reward.Amount > 1 ? $"×{Utility.FormatNumber(reward.Amount)}" : "", scale);
    }

    public void Setup(Expedition place, float scale)
    {
        Destination = place;
        ShowPlace(place).Forget();
        Prepare(place.Name, "", scale);
    }

    async Task ShowPlace(Expedition place)
        => placeIcon.SetIcon(await ServiceLocator<IContentLoader>.Instance.FindAsync<Sprite>(place.GetIconPath()));

    void Prepare(string name, string amount, float scale)
    {
        thumbnail.Owner.SetActive(Reward is not null);
        placeIcon.Owner.SetActive(Reward is null);
        (nameText.Text, amountText.Text) = (name, amount);
        canvasGroup.Alpha = 0f;
        canvasGroup.Owner.RectTransform.SetTweenScale(scale);
    }

    public void Show(bool isSkip)
    {
        canvasGroup.Alpha = 1f;
        player.PlayAsync(0, skip: isSkip).Forget();
    }
}
