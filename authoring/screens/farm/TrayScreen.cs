using Engine.UI;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>
/// The screens of fields, barns and the bridge: a tray below, from which seeds,
/// feed or lures are dragged to where they belong.
/// </summary>
sealed class TrayScreen : IContent
{
    const float Card = 216, LureCard = 172, Gap = 20, WayUp = 400, WayDown = 900;
    const float Margin = 40;

    /// <summary>Two lines of words below each card.</summary>
    const float Words = 78;

    const int Across = 4;

    public void Declare(ContentList list)
    {
        list.Screen<UIAssign_Grid>(UIAssign_Grid.AssetPath, Make);
        list.Screen<UIFishingTop>(UIFishingTop.AssetPath, MakeFishing);
    }

    static void Make(SceneObject top, UIAssign_Grid screen)
    {
        MakeAround(top, screen);
        screen.pallets = [AddTray(screen, "Tray4", 4), AddTray(screen, "Tray8", 8)];
        AddEnd(top, screen);
    }

    static void MakeAround(SceneObject top, UITrayScreen screen)
    {
        screen.allCanvasGroup = top.Add<CanvasGroup>();
        screen.transition = top.Add<SimpleTweenSequencePlayer>();
        screen.transition.list = [Moves.RiseIn(-WayUp, "above"), Moves.SinkOut(-WayUp, "above"), Moves.SinkOut(-WayUp, "above")];
        screen.transition.isPlayOnEnable = false;
        screen.baseOffset = new Vector2(0, -0.45f);
        screen.root = top.Box("Root", Place.Fill());
        var above = screen.root.Box("Above", Place.Fill());
        above.Tag("above");
        var side = above.Box("Side", Place.At(1, 1, -Style.Margin, -44, 124, 268));
        screen.reserveViewButtonCanvasGroup = side.Add<CanvasGroup>();
        screen.buttonPlacement = side.IconButton("Workers", Place.At(0.5f, 1, 0, 0, 124, 120), Style.Calm, Icons.Get("paw"))
            .Calls(screen.OnClickWorkerSelectBtn).Marked(MarkerName.Assign_Button_ChangeWorker);
        screen.buttonView = side.IconButton("View", Place.At(0.5f, 0, 0, 0, 124, 120), Style.Calm, Icons.Get("search"))
            .Calls(screen.OnClickViewMode).Marked(MarkerName.Assign_Button_ViewMode);
        AddWarning(screen, above);
        screen.palletInfoButton = above.Button("Info", Place.At(0, 1, Style.Margin, -190, 230, 92), Style.Calm, "なし", Icons.Get("info"))
            .Calls(screen.OnClickChangeInfoType).Marked(MarkerName.Assign_PalletInfo);
        screen.palletInfoTypeText = screen.palletInfoButton.Owner.FindByName("Text")!.Get<Label>()!;
    }

    static void AddEnd(SceneObject top, UITrayScreen screen)
    {
        screen.uIPlacement = WorkerList.Add(top, 1032);
        screen.header = DeliveryScreens.AddHeader(top, MarkerName.Assign_Button_Close);
    }

    /// <summary>Beside the water stands what each lure brings.</summary>
    static void MakeFishing(SceneObject top, UIFishingTop screen)
    {
        MakeAround(top, screen);
        // Wherever the camera goes, the lures stay with the chosen spot.
        screen.palletRoot = screen.root.Box("Beside", Place.Center(0, 0, 0, 0)).RectTransform;
        screen.pallets = [AddLures(screen, 3), AddLures(screen, 5)];
        AddEnd(top, screen);
        // Beside it lie the coins, while the bridge grows.
        Place.At(0, 1, 190, -44, 520, 124).Apply(screen.header.titleRoot.RectTransform);
        // The list of lures lies over the water on the left.
        screen.baseOffset = new Vector2(-0.9f, 1.3f);
        var above = screen.root.FindByName("Above")!;
        screen.levelInfoRoot = above.Box("Level", Place.At(0.5f, 1, 0, -176, 520, 84));
        (screen.levelGauge, screen.levelUpButton, screen.levelUpButtonCheckMark) = LevelScreens.AddWay(
            screen.levelInfoRoot, screen.OnClickLevelInfo, screen.OnClickLevelupButton);
        screen.uiAssignLevelUpBuild = DeliveryScreens.AddLevelUp<UIFishingLevelUpBuild>(top, LevelScreens.AddBridgeInfo);
        screen.header.Transform.SetAsLastSibling();
        const float width = 500, row = 124;
        const int rows = 4;
        var sheet = screen.root.Panel("Lures", Place.At(0, 1, Style.Margin, -310, width, rows * row + 70));
        var lures = screen.uiLureDetailDialog = sheet.Add<UILureDetailDialog>();
        lures.rows = rows;
        (lures.transition, lures.canvasGroup) = (sheet.PopTransition(), sheet.Get<CanvasGroup>() ?? sheet.Add<CanvasGroup>());
        lures.scrollRect = sheet.List("List", Place.Fill(14, 20, 14, 20), spacing: 6, margin: 8);
        lures.uiLureDetailListTemplate = AddLure(sheet, width - 48, row - 6);
        sheet.IconButton("Hide", Place.At(1, 1, 30, 30, 84, 80), Style.No, Icons.Get("cross"))
            .Calls(screen.OnClickLureDetailDialogHideButton);
        var show = screen.root.IconButton("ShowLures", Place.At(0, 1, Style.Margin, -310, 124, 120), Style.Calm, Icons.Get("fishing"))
            .Calls(screen.OnClickLureDetailDialogShowButton);
        screen.lureDetailDialogShowBtnTransition = show.Owner.PopTransition();
    }

    static UILureDetailList AddLure(SceneObject sheet, float width, float height)
    {
        var owner = sheet.Box("Lure", Place.Center(0, 0, width, height));
        var lure = owner.Add<UILureDetailList>();
        lure.icon = owner.LoadedPicture("Icon", Place.At(0, 1, 4, 0, 96, 84));
        lure.iconAttach = lure.icon.TellsItsName();
        lure.timeText = owner.Text("Time", Place.At(0, 0, -6, 0, 116, 38), "", Style.Small.Centered() with { Wrap = false });
        lure.fishItems =
        [
            .. Enumerable.Range(0, 3).Select(i => ItemDetail.FishCell(owner, $"Fish{i}", Place.At(0, 0.5f, 118 + i * 112, 0, 104, 104))),
        ];
        return lure;
    }

    static void AddWarning(UITrayScreen screen, SceneObject above)
    {
        var owner = above.Box("Warning", Place.At(0.5f, 1, 0, -190, 300, 96));
        var line = screen.uiWarningInfo = owner.Add<UIAssignWarningInfo>();
        line.root = owner.Surface("Root", Place.Fill(), "well").Owner;
        line.mewkin_Icn = line.root.Picture("Mewkin", Place.At(0, 0.5f, 12, 0, 72, 72), Icons.Get("cat-sad")).Owner;
        line.coin_Icon = line.root.Coin("Coin", Place.At(0, 0.5f, 12, 0, 72, 72));
        line.tmp_RemainNeedAmount = line.root.Text("Amount", Place.Fill(92, 8, 12, 8), "", Style.Small, Style.Mark);
    }

    static UIProductionPallet AddTray(UITrayScreen screen, string name, int cards)
    {
        var rows = cards / Across;
        var sheet = screen.root.Panel(
            name, Place.At(0.5f, 0, 0, 24, Across * Card + (Across - 1) * Gap + 2 * Margin, rows * (Card + Words) + 84));
        sheet.Add<WideWindowPlace>().widePosition = -Style.Gap;
        return Fill(sheet, cards, Across, Card, sheet.Transition(Moves.RiseIn(WayDown), Moves.SinkOut(WayDown)));
    }

    static UIProductionPallet AddLures(UIFishingTop screen, int cards)
    {
        var place = new Place(
            new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 1), default,
            new Vector2(cards * (LureCard + Gap) - Gap + 2 * Margin, LureCard + Words + 84));
        var sheet = screen.palletRoot.Owner.Panel($"Lures{cards}", place);
        return Fill(sheet, cards, cards, LureCard, sheet.PopTransition());
    }

    static UIProductionPallet Fill(SceneObject sheet, int cards, int across, float size, UITransitionBase transition)
    {
        var tray = sheet.Add<UIProductionPallet>();
        sheet.Add<ProductionPalletMarker>().key = MarkerName.Assign_ProductionPallet;
        tray.transition = transition;
        // Nobody would find it out by themselves.
        sheet.Text("Hint", Place.Bottom(8, 40, 20), "ひっぱって まとめて おこう", Style.Small.Centered(), Style.Faint);
        SceneObject[] lines = [.. Enumerable.Range(0, cards / across).Select(row => AddLine(sheet, row, size))];
        tray.palletItems = [.. Enumerable.Range(0, cards).Select(i => AddCard(lines[i / across], i, size))];
        return tray;
    }

    /// <summary>However many cards there are, they lie in the middle.</summary>
    static SceneObject AddLine(SceneObject sheet, int row, float size)
    {
        var line = sheet.Box($"Line{row}", Place.Top(Margin + row * (size + Words), size, Margin)).Add<HorizontalLayout>();
        (line.Spacing, line.Align) = (Gap, new Vector2(0.5f));
        return line.Owner;
    }

    static UIProductionPalletItem AddCard(SceneObject line, int number, float size)
    {
        var well = line.Surface($"Card{number}", Place.Center(0, 0, size, size), "card");
        var card = well.Owner.Add<UIProductionPalletItem>();
        well.Owner.Add<ProductionPalletItemMarker>().key = ChildMarkerName.Assign_ProductionPalletItem;
        card.uiItemAmount = well.Owner.Amount("Amount", Place.Bottom(6, 48, 10));
        card.infoRoot = well.Owner.Box("Info", Place.Bottom(8 - Words, Words - 12, -8));
        card.nameText = card.infoRoot.Text("Name", Place.Fill(), "", Style.Small.Centered());
        card.useTimeText = card.infoRoot.Text("Time", Place.Fill(), "", Style.Small.Centered());
        card.fishText = card.infoRoot.Text("Fish", Place.Fill(), "", Style.Small.Centered());
        card.iconRoot = well.Owner.Box("Thing", Place.Center(0, 14, size * 0.7f, size * 0.7f)).RectTransform;
        card.icn = card.iconRoot.Owner.Picture("Icon", Place.Fill(), null);
        (card.icn.KeepAspect, card.icn.TouchTarget) = (true, false);
        return card;
    }

    /// <summary>Over what grows: the time that it takes, a way to hurry it, and a way to dig it up again.</summary>
    public static SceneObject MakeProgress()
    {
        var top = MarkerLayer.Marker<UICreationGridProgress>("CreationGridProgress");
        var marker = top.Get<UICreationGridProgress>()!;
        var life = top.Box("Life", Place.Center(0, 150, 470, 170));
        marker.transition = life.PopTransition();
        var paper = life.Surface("Paper", Place.Fill(), "card").Owner;
        var item = marker.creationGridProgressItem = paper.Add<UICreationGridProgressItem>();
        item.itemIcon = paper.Picture("Icon", Place.At(0, 0.5f, 16, 0, 104, 104), null);
        item.itemIcon.KeepAspect = true;
        item.timeLabel = paper.Text("Time", Place.At(0, 1, 132, -22, 200, 56), "", Style.Number with { Size = 36 });
        item.timeProgress = paper.Gauge("Gauge", Place.At(0, 0, 132, 34, 196, 36), 0);
        paper.IconButton("Hurry", Place.At(1, 0.5f, -14, 0, 108, 104), Style.Go, Icons.Get("ruby")).Calls(marker.OnClickTimeSaving);
        marker.cancelBtn = paper.IconButton("Cancel", Place.At(1, 1, 26, 30, 76, 72), Style.No, Icons.Get("cross"))
            .Calls(marker.OnClickCancel);
        AddCancelWindow(marker, life);
        return top;
    }

    static void AddCancelWindow(UICreationGridProgress marker, SceneObject life)
    {
        var window = life.Surface("CancelWindow", Place.At(0.5f, 1, 0, 240, 470, 222), "card").Owner;
        marker.cancelWindowTransition = window.PopTransition();
        marker.cancelProductionImg = window.LoadedPicture("Product", Place.At(0, 1, 78, -16, 88, 88));
        marker.cancelFacilityImg = window.LoadedPicture("House", Place.At(1, 1, -78, -16, 88, 88));
        window.Button("One", Place.At(0, 0, 16, 18, 212, 92), Style.No, "これだけ").Calls(marker.OnClickCancelOne);
        window.Button("All", Place.At(1, 0, -16, 18, 212, 92), Style.No, "ぜんぶ").Calls(marker.OnClickCancelAll);
    }
}
