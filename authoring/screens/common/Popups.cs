using System.Numerics;
using Engine;
using Engine.UI;
using Mewkin2;

namespace Authoring.Screens;

/// <summary>The banners that tell news over the island.</summary>
static class Popups
{
    const float Width = 920, Height = 190, FromTop = 190;

    public static PopupController Make(SceneObject layer)
    {
        var controller = layer.Add<PopupController>();
        controller.missionAchieved = MakeAchieved(layer);
        return controller;
    }

    static UIPopupAchievedModeless MakeAchieved(SceneObject layer)
    {
        var top = layer.Box("Achieved", Place.At(0.5f, 1, 0, -FromTop, Width, Height));
        var popup = top.Add<UIPopupAchievedModeless>();
        top.Transition(Moves.RiseIn(-FromTop - Height), Moves.SinkOut(-FromTop - Height));
        popup.bg = top.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        (popup.defaultBGSprite, popup.objectiveMissionBGSprite) = (Skins.Get("card"), Skins.Get("card-chosen"));
        popup.touchArea = top.Add<Button>();
        popup.touchArea.DisabledTint = Color.White;
        popup.touchArea.Calls(popup.OnCLick);
        var icons = top.Box("Icons", Place.At(0, 0.5f, 28, 0, 136, 136));
        icons.Picture("Mission", Place.Fill(), Icons.Get("wish"));
        icons.Picture("Collection", Place.Fill(), Icons.Get("book"));
        popup.iconRoot = icons.Transform;
        popup.objectiveMissionIcon = top.Picture("Repair", Place.At(0, 0.5f, 28, 0, 136, 136), null);
        popup.title = top.Text("Title", Place.Fill(192, 104, 32, 20), "", Style.Small with { Weight = Engine.Text.FontWeight.ExtraBold }, Style.Go.Edge);
        popup.message = top.Text("Message", Place.Fill(192, 24, 32, 76), "", Style.Body with { Size = 40 });
        return popup;
    }
}
