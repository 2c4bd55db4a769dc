using Engine.UI;

namespace Authoring.Screens;

/// <summary>The screens on which broken places get what they need.</summary>
sealed class RepairScreens : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UIFixedAreaFacilityRepairTop>(UIFixedAreaFacilityRepairTop.AssetPath, DeliveryScreens.Make);
        list.Screen<UIFixedAreaFacilityRepairTop>(UIFixedAreaFacilityRepairTop.MoveAreaAssetPath, MakeWay);
    }

    /// <summary>Shows where the way leads.</summary>
    static void MakeWay(SceneObject top, UIFixedAreaFacilityRepairTop screen)
    {
        DeliveryScreens.Make(top, screen);
        // The way costs tokens, which look the same in every area.
        var icon = screen.info.coinRoot.FindByName("Icon")!;
        (icon.Get<UICoinIcon>()!.Enabled, icon.Get<Image>()!.Sprite) = (false, Icons.Get("elixir"));
        var next = screen.moveAreaInfo = top.Surface("Next", Place.At(0, 1, Style.Margin, -470, 300, 300), "card").Owner;
        next.Add<Button>().Heard().Calls(screen.OnPushNextAreaInfo);
        screen.moveAreaLoading = next.LoadedPicture("Island", Place.Fill(28, 76, 28, 20));
        screen.moveAreaName = next.Text("Name", Place.Bottom(16, 56, 16), "", Style.Small.Centered());
    }
}
