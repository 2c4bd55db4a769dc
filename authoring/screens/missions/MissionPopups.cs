using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>The banners that tell of a single mission.</summary>
static class MissionPopups
{
    /// <summary>In passing, at the upper edge.</summary>
    public static UIPopupMissionModeless MakeSmall(SceneObject layer)
    {
        var top = Popups.Banner(layer, "Mission");
        var popup = top.Add<UIPopupMissionModeless>();
        top.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        top.Picture("Wish", Place.At(0, 0.5f, 28, 0, 136, 136), Icons.Get("wish"));
        popup.missionContent = Tell(top, Place.Fill(192, 20, 40, 20), Style.Body with { Size = 38 });
        popup.newIcon = top.Plate(
            "New", Place.At(0, 1, -10, 12, 92, 44), "NEW", Style.Mark).Owner.Transform.Parent!.Owner.GetOrAdd<Image>();
        popup.clearIcon = top.Picture("Clear", Place.At(1, 1, 16, 20, 104, 104), Icons.Get("done"));
        return popup;
    }

    static UIMissionContent Tell(SceneObject parent, Place place, TextStyle look)
    {
        var content = parent.Add<UIMissionContent>();
        var text = parent.Add<UIMissionContentPartMissionText>();
        text.m_missionText = parent.Text("Name", place, "", look);
        content.parts = [text];
        return content;
    }

    /// <summary>In the middle, until the player has read it.</summary>
    public static UIPopupMissionModalOpen MakeBig(SceneObject layer)
    {
        var top = layer.Box("MissionOpen", Place.Fill());
        var popup = top.Add<UIPopupMissionModalOpen>();
        popup.fadeImage = top.Picture("Dark", Place.Fill(), null);
        (popup.fadeImage.Color, popup.fadeImage.TouchTarget) = (Style.Dim, true);
        var title = top.Box("Title", Place.Center(0, 120, 880, 420));
        popup.title = title.RectTransform;
        popup.effectRoot = title.Box("Effect", Place.Center(0, 0, 10, 10)).RectTransform;
        title.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        title.Picture("Mayor", Place.At(0.5f, 1, 0, 110, 220, 220), Icons.Get("wish"));
        title.Text("Head", Place.Top(124, 70, 56), "島の しゅうりを はじめます", Style.Title.Centered() with { Size = 46 });
        popup.missionContent = Tell(title, Place.Fill(40, 40, 40, 210), Style.Body.Centered() with { Size = 38 });
        var ok = top.Box("Buttons", Place.Center(0, -210, 420, 124));
        popup.okButtonCanvasGroup = ok.Add<CanvasGroup>();
        ok.Button("Ok", Place.Fill(), Style.Go, "やってみよう").Calls(popup.OnClickCloseButton);
        return popup;
    }
}
