using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the card is for. An event has a banner of its own, and a time in which it goes on.</summary>
public sealed class UILoginBonusEventBand : Component
{
    const string Path_Banner = "banner/loginbonus/{0}";

    public Label title = null!;

    /// <summary>Hides the ribbon below the words.</summary>
    public Image banner = null!;

    public UILoadingItem bannerLoadingItem = null!;
    public UIRemainingPeriod remainingPeriod = null!;

    public void Setup(UserLoginBonusPopup popup)
    {
        var bonus = popup.LoginBonus;
        title.Text = bonus.Name;
        remainingPeriod.Setup(bonus.StartAt, bonus.EndAt);
        ChangeVisiblePeriod(!bonus.IsDaily);
        LoadBanner(bonus.TitleAssetName).Forget();
    }

    public void ChangeVisiblePeriod(bool isVisible) => remainingPeriod.Owner.SetActive(isVisible);

    /// <summary>Where there is none, the ribbon does.</summary>
    public async Task LoadBanner(string? assetName)
    {
        banner.Owner.SetActive(false);
        var hasBanner = !string.IsNullOrEmpty(assetName);
        bannerLoadingItem.Owner.SetActive(hasBanner);
        if (!hasBanner)
            return;
        var picture = await ServiceLocator<IContentLoader>.Instance.FindAsync<Sprite>(
            string.Format(Path_Banner, assetName!.ToLowerInvariant()));
        if (!this.IsAlive())
            return;
        banner.Sprite = picture;
        banner.Owner.SetActive(picture is not null);
        bannerLoadingItem.Owner.SetActive(false);
    }
}
