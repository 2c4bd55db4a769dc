using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>The buttons at the right thumb: building and decorating. The news lie above them.</summary>
public sealed class UIHomeRight : GameTopTransitionalUI
{
    public HudButton decoMenuButton = null!;
    public HudButton facilityMenuButton = null!;
    public UIGameTopMenuBanner banner = null!;

    public UIGameTopMenuBanner Banner => banner;
    public RectTransform DecoMenuButtonRect => decoMenuButton.Rect;
    public RectTransform FacilityMenuButtonRect => facilityMenuButton.Rect;

    protected override void OnCompleteShow() => banner.Restart();
    protected override void OnStartHide() => banner.Stop();
}
