using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using VornethNative;

namespace Mewkin2;

/// <summary>One banner. A tap leads to what it tells of.</summary>
public sealed class UIGameTopMenuBannerImage : Component
{
    public Image image = null!;

    /// <summary>A mark for each <see cref="BannerType"/>, from the first on.</summary>
    public SceneObject[] Types = [];

    UserBanner? bannerData;

    public void Setup(UserBanner banner, Sprite? sprite)
    {
        (bannerData, image.Sprite, image.Enabled) = (banner, sprite, sprite is not null);
        UpdateType(banner.Type);
    }

    public void UpdateType(BannerType type)
    {
        for (var i = 0; i < Types.Length; i++)
            Types[i].SetActive(i == (int)type - 1);
    }

    public void OnClick()
    {
        if (bannerData is not { ActionParameter: { } parameter } banner)
            return;
        switch (banner.ActionType)
        {
            case BannerActionType.WebView:
                GameUI.I.Stacker.Open<UIDialogWebView>(
                    UIDialogWebView.AssetPath,
                    new UIDialogWebView.Param(parameter, null, UIDialogWebView.ButtonType.Close)).Forget();
                break;
            case BannerActionType.NewsWebView:
                UINewsTop.Open(isFromMenu: Owner.FindInParents<UIGameTopMenu>() is not null, parameter, null, UINewsTop.TabType.News);
                break;
            case BannerActionType.Browser:
                SystemBrowser.Open(parameter);
                break;
            case BannerActionType.Transition:
                GoTo(parameter);
                break;
        }
    }

    /// <summary>A number, and where there are several of the kind, a colon and which one.</summary>
    static void GoTo(string parameter)
    {
        var parts = parameter.Split(':', 2);
        if (short.TryParse(parts[0], out var destination))
            UIOpen.GoTo((TransitionDestinationType)destination, parts.ElementAtOrDefault(1)).Forget();
    }
}
