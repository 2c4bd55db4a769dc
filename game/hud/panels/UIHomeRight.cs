using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The buttons at the right thumb: building and decorating. The news lie above them.</summary>
public sealed class UIHomeRight : GameTopTransitionalUI
{
    public HudButton decoMenuButton = null!;
    public HudButton facilityMenuButton = null!;
    public UIGameTopMenuBanner banner = null!;

    /// <summary>Leads to what the island still needs; seen while there is something.</summary>
    public Button objectiveMissionButton = null!;

    /// <summary>Looks different on every island.</summary>
    public Image objectiveMissionIcon = null!;

    static readonly string ObjectiveMissionIconName = "UI_Icon_RepairMission_M";

    public UIGameTopMenuBanner Banner => banner;
    public RectTransform DecoMenuButtonRect => decoMenuButton.Rect;
    public RectTransform FacilityMenuButtonRect => facilityMenuButton.Rect;

    /// <summary>Ends when the island's pictures are there.</summary>
    public async Task UpdateArea()
    {
        UpdateObjectiveMission();
        var pictures = await AreaImageResourceHolder.WaitForCurrent(DestroyToken);
        if (pictures.GetSprite(ObjectiveMissionIconName) is { } own)
            objectiveMissionIcon.Sprite = own;
    }

    public void UpdateObjectiveMission()
        => objectiveMissionButton.Owner.SetActiveCheck(IslandNews.IsRepairing && !UserUnlockedGameFeature.IsLocked(GameFeature.TopUI));

    protected override void OnCompleteShow() => banner.Restart();
    protected override void OnStartHide() => banner.Stop();
}
