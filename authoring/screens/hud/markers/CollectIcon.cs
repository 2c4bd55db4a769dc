using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What a house has finished, like a hand of round cards.</summary>
static class CollectIcon
{
    /// <summary>As many as an order queue can hold.</summary>
    const int Cells = 9;

    /// <summary>From afar, where a house is small too.</summary>
    const float Size = 68;

    public static SceneObject Make()
    {
        var top = MarkerLayer.Marker<UICollectItemOnFacilityIcon>("CollectItem");
        var icon = top.Get<UICollectItemOnFacilityIcon>()!;
        // Beside the cells, not above them: their own drags go on to the layer, which tells all icons.
        icon.dragController = top.Box("Swipes", Place.Center(0, 0, 0, 0)).Add<DragControllerChild>();
        icon.layout = top.Box("Cells", Place.Center(0, 0, 0, 0)).Add<UICollectItemOnFacilityIconLayout>();
        // A hand is never much wider than its house: the more cards, the closer they lie.
        icon.layout.layoutSettings =
        [
            new() { Radius = 170, Digree = 21, MinNum = 1 },
            new() { Radius = 150, Digree = 18, MinNum = 4 },
            new() { Radius = 140, Digree = 13.5f, MinNum = 7 },
        ];
        (icon.zoomStartValue, icon.zoomScaleMax) = (60, 0.8f);
        icon.items = [.. Enumerable.Range(0, Cells).Select(i => Cell(icon.layout.Owner, i))];
        return top;
    }

    static UICollectItemOnFacilityIconCell Cell(SceneObject parent, int index)
    {
        var owner = parent.Box($"Cell{index}", Place.Center(0, 0, Size, Size));
        var cell = owner.Add<UICollectItemOnFacilityIconCell>();
        var body = owner.Box("Body", Place.Fill());
        body.Tag("body");
        var disc = body.Box("Disc", Place.Fill());
        cell.iconBG = disc.Transform;
        disc.Picture("Shadow", Place.Center(0, -4, Size, Size), Skins.Get("disc"), Style.Shadow.WithAlpha(0.28f));
        disc.Picture("Rim", Place.Fill(), Skins.Get("disc"), Style.PaperEdge);
        cell.iconBGImage = disc.Picture("Ground", Place.Fill(3, 4, 3, 2), Skins.Get("disc"), Style.Card);
        cell.iconBGImage.TouchTarget = true;
        cell.iconBGAddColor = cell.iconBGImage.Owner.Add<UIAddColor>();
        cell.Image = body.Picture("Icon", Place.Fill(9, 10, 9, 8), null);
        cell.Image.KeepAspect = true;
        cell.newIcon = body.Picture("New", Place.At(1, 1, 5, 5, 24, 24), Skins.Get("badge")).Owner;
        cell.Button = owner.Add<Button>();
        cell.Button.Calls(cell.OnClick);
        cell.TweenSequencePlayer = owner.Add<SimpleTweenSequencePlayer>();
        cell.TweenSequencePlayer.isPlayOnEnable = false;
        cell.TweenSequencePlayer.list =
        [
            Moves.PopIn("body"),
            Moves.Of("shake", new TweenDataRotateAxis
            {
                TargetTag = "body",
                TargetAxis = Axis.Z,
                Curve = Moves.Through((0, 0), (0.07f, 12), (0.16f, -10), (0.25f, 6), (0.34f, 0)),
            }),
        ];
        // The disc gives like jelly under the finger, and the product springs out of it.
        cell.commandAnimation = owner.Add<AnimationCommandController>();
        cell.collectTapBgScaleX = Moves.Through((0, 1), (0.06f, 1.35f), (0.13f, 0.85f), (0.19f, 1.05f), (0.28f, 0));
        cell.collectTapBgScaleY = Moves.Through((0, 1), (0.06f, 0.75f), (0.13f, 1.25f), (0.19f, 0.95f), (0.28f, 0));
        cell.collectTapBgRotationZ = Moves.Through((0, 0), (0.06f, -10), (0.16f, 12), (0.28f, 0));
        cell.collectTapIconScaleX = Moves.Through((0, 1), (0.05f, 1.3f), (0.11f, 1), (0.2f, 0));
        cell.collectTapIconScaleY = Moves.Through((0, 1), (0.05f, 0.8f), (0.11f, 1.45f), (0.2f, 0));
        owner.SetActive(false);
        return cell;
    }
}
