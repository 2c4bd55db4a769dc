using Engine.Text;
using Engine.UI;
using Engine.Video;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What lies over the map of the islands, and the dialog about an island that is still closed.</summary>
sealed class MapScreens : IContent
{
    /// <summary>What a lesson's light falls on.</summary>
    static readonly Vector2 IslandSize = new(420, 320);

    public void Declare(ContentList list)
    {
        list.Screen<UIMapViewTop>(UIMapViewTop.AssetPath, MakeMap);
        list.BuiltIn(UIMapViewTop.UnitsPath, static () => Template.From(MakeUnits()));
        list.Screen<UIMapViewPurchaseConfirmDialog>(UIMapViewPurchaseConfirmDialog.AssetPath, MakeDialog);
    }

    /// <summary>The islands once more, as flat signs in a row below them.</summary>
    static SceneObject MakeUnits()
    {
        var top = Kit.New("AreaUnits", Place.At(0.5f, 0, 0, 36, 1000, 210));
        // Wide windows have room beside the islands.
        var beside = top.Add<WideWindowPlace>();
        (beside.wideAnchor, beside.widePosition) = (0, Style.Margin);
        var row = top.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (28, new Vector2(0.5f));
        AddUnit(top, 101, "island");
        AddUnit(top, 102, "island-springs");
        return top;
    }

    static void AddUnit(SceneObject row, int area, string icon)
    {
        var owner = row.Box($"Area{area}", Place.Center(0, 0, 470, 200));
        var unit = owner.Add<MapViewUnitNormalArea>();
        unit.areaId = area;
        owner.Surface("Paper", Place.Fill(), "card");
        unit.areaIcon = owner.Picture("Island", Place.At(0, 0.5f, 18, 0, 160, 160), Icons.Get(icon)).Owner;
        unit.lockIcon = owner.Picture("Lock", Place.At(0, 0.5f, 28, 0, 140, 140), Icons.Get("lock")).Owner;
        unit.areaName = owner.Text("Name", Place.At(1, 1, -18, -26, 270, 50), "", Style.Small.Centered() with { Weight = FontWeight.Bold });
        unit.facilityCollectIcon = owner.Picture("Ready", Place.At(0, 1, -14, 14, 76, 76), Icons.Get("present"));
        unit.facilityCollectIcon.Owner.SetActive(false);
        unit.pinRoot = owner.Box("Ship", Place.At(1, 1, -36, 96, 104, 104)).RectTransform;
        unit.pinRoot.Owner.Picture("Picture", Place.Fill(), Icons.Get("ship"));
        unit.pinRoot.Owner.SetActive(false);
        unit.button = owner.Button("Go", Place.At(1, 0, -24, 20, 252, 88), Style.Go, "いく").Calls(unit.GoArea);
    }

    static void MakeMap(SceneObject top, UIMapViewTop map)
    {
        map.uiRoot = top.Box("Islands", Place.Fill()).RectTransform;
        var marker = MakeMarker(map.uiRoot.Owner);
        marker.Owner.SetActive(false);
        map.areaObjectUI = marker;
        var pin = top.Box("Ship", Place.Center(0, 0, 150, 150));
        map.pin = pin.RectTransform;
        map.pinImages = [pin.Picture("Picture", Place.Center(0, 30, 150, 150), Icons.Get("ship"))];
        map.pinImages[0].Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(10, 1.8f)];
        map.header = top.Box("Header", Place.Top(56, 124));
        var sign = map.header.Sign("Sign", Place.Center(0, 0, 560, 124), "うみの ちず").Transform.Parent!.Owner;
        // In the middle of wide windows it would lie over the upper island.
        var beside = sign.Add<WideWindowPlace>();
        (beside.wideAnchor, beside.widePosition, beside.wideRise) = (0, 190, 12);
        map.back = top.IconButton("Back", Place.At(0, 1, Style.Margin, -44, 124, 120), Style.No, Icons.Get("back"))
            .Calls(map.OnClickClose).Marked(MarkerName.MapView_Button_Back).Owner;
    }

    /// <summary>Touches go through to the island.</summary>
    static UIMapViewAreaObject MakeMarker(SceneObject parent)
    {
        var top = parent.Box("Marker", Place.Fill());
        var marker = top.Add<UIMapViewAreaObject>();
        marker.canvasGroup = top.Add<CanvasGroup>();
        marker.islandMarker = top.Box("Island", Place.Center(0, 0, IslandSize.X, IslandSize.Y)).Add<ButtonMarker>();
        marker.pinRoot = Spot("Pin");

        marker.infoRoot = Spot("Info");
        var plate = marker.infoRoot.Owner.Surface("Plate", Place.Center(0, 0, 380, 84), "sign");
        plate.TouchTarget = false;
        marker.areaName = plate.Owner.Text(
            "Name", Place.Fill(30, 16, 30, 6), "",
            (Style.Body with { Size = 36, Wrap = false, Weight = FontWeight.ExtraBold }).Centered().Outlined(Style.WoodEdge),
            Style.OnDark);

        marker.lockIconRoot = Spot("Lock");
        var closed = marker.lockIconRoot.Owner.Box("Closed", Place.Center(0, 0, 180, 180));
        closed.Tag("lock");
        marker.keyObject = closed;
        closed.Picture("Picture", Place.Fill(), Icons.Get("lock"));
        marker.lockObjects = [marker.lockIconRoot.Owner.Box("WhileClosed", Place.Center(0, 0, 0, 0))];
        closed.Transform.SetParent(marker.lockObjects[0].Transform, keepWorld: false);
        marker.lockOpenEffect = Burst(marker.lockIconRoot.Owner);
        marker.lockOpenAnimatior = marker.lockIconRoot.Owner.Add<SimpleTweenSequencePlayer>();
        (marker.lockOpenAnimatior.isPlayOnEnable, marker.lockOpenAnimatior.list) = (false, [Spring()]);

        marker.clearRoot = Spot("Done");
        marker.clearEffect = Burst(marker.clearRoot.Owner);
        marker.clearObject = marker.clearRoot.Owner.Picture("Mark", Place.Center(0, 0, 140, 140), Icons.Get("done")).Owner;
        marker.clearObject.Add<SimpleTweenSequencePlayer>().list = [CommonMoves.Get(CommonMoves.PopIn)];
        marker.clearObject.SetActive(false);

        marker.unlockArrowRoot = Spot("Arrow");
        marker.unlockArrowRoot.Owner.Picture(
            "Picture", Place.Center(0, 0, 140, 160),
            Skins.Get("pointer")).Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(30, 0.7f)];
        marker.unlockArrowRoot.Owner.SetActive(false);
        marker.alertRoot = Spot("Alert");
        (marker.alertRoot.Pivot, marker.alertRoot.SizeDelta) = (new Vector2(0.5f, 1), new Vector2(110, 0));
        return marker;

        RectTransform Spot(string name) => top.Box(name, Place.Center(0, 0, 0, 0)).RectTransform;
    }

    /// <summary>Shakes, jumps and falls off.</summary>
    static TweenDataSequence Spring() => Moves.Of("lock-springs",
        new TweenDataScale
        {
            TargetTag = "lock",
            Curve = Moves.Through((0, 1), (0.15f, 1.15f), (0.3f, 1), (0.45f, 1.2f), (0.6f, 1), (0.8f, 1.35f), (1.1f, 1.2f), (1.4f, 0)),
        },
        new TweenDataMove { TargetTag = "lock", TargetAxis = Axis.Y, Curve = Moves.Through((0, 0), (0.7f, 0), (0.95f, 70), (1.4f, -120)) });

    /// <summary>A star that pops up behind it.</summary>
    static SceneObject Burst(SceneObject parent)
    {
        var star = parent.Picture("Burst", Place.Center(0, 0, 340, 340), Icons.Get("star"), Color.White.WithAlpha(0.8f)).Owner;
        star.Tag("burst");
        var play = star.Add<SimpleTweenSequencePlayer>();
        play.list = [Moves.Of(
            "burst", new TweenDataScale { TargetTag = "burst", Curve = Moves.Through((0, 0.2f), (0.3f, 1.2f), (0.7f, 1.4f)) },
            new TweenDataFade { TargetTag = "burst", Curve = Moves.Through((0, 0.9f), (0.3f, 0.9f), (0.7f, 0)) })];
        star.SetActive(false);
        return star;
    }

    static void MakeDialog(SceneObject top, UIMapViewPurchaseConfirmDialog dialog)
    {
        top.Dim();
        var panel = top.Panel("Window", Place.Center(0, 0, 920, 1180));
        panel.Add<WideWindowScale>();
        dialog.transition = panel.PopTransition();
        dialog.titleText = panel.Sign("Sign", Place.At(0.5f, 1, 0, 44, 680, 124), "");
        panel.CloseButton().Calls(dialog.OnClickClose);
        dialog.mewkinImages =
        [
            panel.Picture("Neighbour", Place.At(0.5f, 1, -130, -120, 240, 240), null),
            panel.Picture("Friend", Place.At(0.5f, 1, 130, -120, 240, 240), null),
        ];

        dialog.prevAreaRoot = panel.Box("Before", Place.Top(400, 220, 60));
        dialog.prevAreaRoot.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        dialog.prevAreaIcon = dialog.prevAreaRoot.Picture("Picture", Place.At(0, 0.5f, 28, 0, 180, 180), null);
        dialog.prevAreaDiscriptionText = dialog.prevAreaRoot.Text("Words", Place.Fill(232, 20, 32, 20), "", Style.Body);

        dialog.filmRoot = panel.Box("Films", Place.Bottom(60, 480, 60));
        dialog.inputHandler = dialog.filmRoot.Box("Touch", Place.Fill()).Add<InputHandler>();
        dialog.pageRoot = dialog.filmRoot.Box("Screen", Place.Top(0, 340, 60)).RectTransform;
        dialog.pageParams = [.. Enumerable.Range(0, 3).Select(i => MakePage(dialog.pageRoot.Owner, i))];
        dialog.movieDiscriptionText = dialog.filmRoot.Text("Words", Place.Bottom(50, 80, 20), "", Style.Small.Centered());
        dialog.indicator = dialog.filmRoot.PageIndicator("Pages", Place.At(0.5f, 0, 0, 0, 400, 44));
    }

    static UIMapViewPurchaseConfirmDialog.MoviePageParam MakePage(SceneObject parent, int number)
    {
        var page = parent.Box($"Page{number}", Place.Fill());
        var picture = page.Box("Picture", Place.Fill()).Add<RawImage>();
        picture.TouchTarget = false;
        return new()
        {
            Root = page.RectTransform,
            PageImage = picture,
            PageVideoPlayer = page.Box("Player", Place.Fill()).Add<VideoPlayer>(),
            LoadingIcon = page.LoadingMark("Loading", Place.Center(0, 0, 160, 100)),
        };
    }
}
