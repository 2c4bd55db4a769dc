/*
 * Builds the news banners and hands them to a PopupController on the given layer. MakeAchieved and
 * MakeBasic build theirs here, both on top of Banner, which sets place, wide-window behaviour and
 * movement; the two mission banners come from MissionPopups. The builders fill the popup's fields
 * with the parts it needs, several of them lying on the same spot as alternatives.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Authoring.Screens;

/// <summary>The banners that tell news over the island.</summary>
static class Popups
{
    const float Width = 920, Height = 190, FromTop = 190;

    public static PopupController Make(SceneObject layer)
    {
        var controller = layer.Add<PopupController>();
        controller.missionAchieved = MakeAchieved(layer);
        controller.basicModeless = MakeBasic(layer);
        controller.missionSmall = MissionPopups.MakeSmall(layer);
        controller.missionOpenBig = MissionPopups.MakeBig(layer);
        return controller;
    }

    /// <summary>
    /// Comes in over the upper edge, below what the player has. In wide windows that
    /// leaves the middle free, where houses show what is ready.
    /// </summary>
    public static SceneObject Banner(SceneObject layer, string name)
    {
        var top = layer.Box(name, Place.At(0.5f, 1, 0, -FromTop, Width, Height));
        var wide = top.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, FromTop - Style.Gap);
        // The banner covers 190 to 380 below the upper edge, so a way of 380 brings it just out of
        // sight.
        top.Transition(Moves.RiseIn(-FromTop - Height), Moves.SinkOut(-FromTop - Height));
        return top;
    }

    static UIPopupBasicModeless MakeBasic(SceneObject layer)
    {
        var top = Banner(layer, "Basic");
        var popup = top.Add<UIPopupBasicModeless>();
        (popup.PlayPopupSEDelayTime, popup.autoCloseTime) = (0, 9);
        popup.effectObject = top.Surface("Glow", Place.Fill(-20, -20, -20, -20), "card-chosen").Owner;
        popup.background = top.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        popup.touchArea = top.Add<Button>();
        // White leaves the colours as they are, so the banner doesn't fade while its button is
        // disabled.
        popup.touchArea.DisabledTint = Color.White;
        popup.touchArea.Calls(popup.OnCLick);
        // Mission, teller and the left root share one place at the left. It ends at 28 + 136 =
        // 164, and the words start another 28 further, at 192.
        popup.missionItem = top.Picture("Mission", Place.At(0, 0.5f, 28, 0, 136, 136), Icons.Get("wish")).Owner;
        popup.teller = top.Picture("Teller", Place.At(0, 0.5f, 28, 0, 136, 136), Icons.Get("cat-happy")).Owner;
        popup.leftContentRoot = top.Box("Left", Place.At(0, 0.5f, 28, 0, 136, 150)).Transform;
        // Without a bar, the message stands in the middle.
        var words = top.Box("Words", Place.Fill(192, 20, 40, 20));
        var column = words.Add<VerticalLayout>();
        // Message, spacing and bar fill the inner height exactly: 98 + 8 + 44 = 150 = 190 - 2 *
        // 20. A higher part or a larger spacing would overflow. The widths of 100 don't count, as
        // the column stretches its parts.
        column.Spacing = 8;
        column.Align = new Vector2(0, 0.5f);
        column.ControlWidth = true;
        column.ExpandWidth = true;
        popup.message = words.Text("Message", Place.Center(0, 0, 100, 98), "", Style.Body with { Size = 38 });
        popup.progressBarNormal = words.Gauge("Bar", Place.Center(0, 0, 100, 44), 0);
        // Taken by name, because progressBarNormal is a part of the gauge and this is the whole of
        // it, with the number inside.
        popup.progressBarBack = top.FindByName("Bar")!;
        popup.progressNumber = popup.progressBarBack.Text("Number", Place.Fill(), "", (Style.Number with { Size = 30 }).Centered());
        popup.badgeClear = top.Picture("Clear", Place.At(1, 1, 16, 20, 104, 104), Icons.Get("done")).Owner;
        popup.badgeClear.PopTransition();
        // Starts hidden; whoever activates it shows the mark.
        popup.badgeClear.SetActive(false);
        return popup;
    }

    static UIPopupAchievedModeless MakeAchieved(SceneObject layer)
    {
        var top = Banner(layer, "Achieved");
        var popup = top.Add<UIPopupAchievedModeless>();
        popup.bg = top.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        (popup.defaultBGSprite, popup.objectiveMissionBGSprite) = (Skins.Get("card"), Skins.Get("card-chosen"));
        popup.touchArea = top.Add<Button>();
        popup.touchArea.DisabledTint = Color.White;
        popup.touchArea.Calls(popup.OnCLick);
        var icons = top.Box("Icons", Place.At(0, 0.5f, 28, 0, 136, 136));
        var mission = icons.Box("Mission", Place.Fill());
        // Kind puts its picture into mission, so mission has to exist by now. The three pictures
        // cover each other, and the categories listed beside a picture say when it applies; Fixed
        // and FixedComplete share the wish.
        popup.categoryDataList =
        [
            Kind("wish", MissionCategory.Fixed, MissionCategory.FixedComplete),
            Kind("clock", MissionCategory.Daily),
            Kind("star", MissionCategory.Event),
        ];
        popup.missionAreaIconRoot = WithAreas(mission.Box("Area", Place.Fill()));
        popup.objectiveMissionIcon = mission.Picture("Repair", Place.Fill(), null);
        popup.loadingIcon = mission.LoadingMark("Loading", Place.Fill()).Owner;
        // Lies beside mission and not inside it, so hiding mission leaves the book visible.
        popup.collectionAreaIconRoot = WithAreas(icons.Picture("Collection", Place.Fill(), Icons.Get("book")).Owner);
        popup.iconRoot = icons.Transform;
        popup.title = top.Text(
            "Title", Place.Fill(192, 104, 32, 20), "", Style.Small with { Weight = Engine.Text.FontWeight.ExtraBold },
            Style.Go.Edge);
        popup.message = top.Text("Message", Place.Fill(192, 24, 32, 76), "", Style.Body with { Size = 40 });
        return popup;

        // The same pictures as in the list of wishes.
        UIPopupAchievedModeless.CategoryData Kind(string icon, params MissionCategory[] categories)
            => new() { Categorys = categories, DisplayedObjects = [mission.Picture(icon, Place.Fill(), Icons.Get(icon)).Owner] };
    }

    /// <summary>A small island at the corner says where it was.</summary>
    static Transform WithAreas(SceneObject icon)
    {
        // Both islands stand on the same corner, and just their parent is returned. They can be
        // told apart by their names, so keep these.
        icon.Picture("101", Place.At(1, 0, 18, -18, 76, 76), Icons.Get("island"));
        icon.Picture("102", Place.At(1, 0, 18, -18, 76, 76), Icons.Get("island-maple"));
        return icon.Transform;
    }
}
