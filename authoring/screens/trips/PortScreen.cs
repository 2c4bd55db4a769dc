/*
 * Builds the port's main screen and its hurry dialog, and fills the fields of their UI components
 * with the objects made. Make starts with the shared frame from TripParts, then adds destinations,
 * trades, the hold and the level display, and in the end lifts the header above all of it. The
 * order matters, because later steps use besideRoots and the transition that the frame has set,
 * and because later siblings are drawn on top. Trades, loads and item cells come from small
 * helpers that return or attach one filled component. The number of loads in the hold also sets
 * the number of rewards in the hurry dialog.
 */
using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Below the ship: where it could go, what it could trade there, its hold, and the button that lets it go.</summary>
sealed class PortScreen : IContent
{
    const float SheetHeight = 1150, LessWhenWide = 48, RowHeight = 170;
    const int Holds = 6, Materials = 2, Destinations = 8;
    /// <summary>
    /// Height of the box at the bottom of the sheet. The list of trades keeps clear of it with the
    /// same constant, so a change moves both.
    /// </summary>
    const float HoldHeight = 452;

    public void Declare(ContentList list)
    {
        list.Screen<UIShippingTop>(UIShippingTop.AssetPath, Make);
        list.Screen<UIShippingTimeSaving>(UIShippingTimeSaving.AssetPath, MakeHurry);
    }

    static void Make(SceneObject top, UIShippingTop screen)
    {
        var sheet = top.Panel("Sheet", Place.At(0.5f, 0, 0, 24, 1032, SheetHeight));
        // Adds the WideWindowPlace that is fetched and adjusted below; before this call there
        // would be none to find.
        TripParts.AddFrame(top, sheet, screen);
        // In wide windows it ends below the coins.
        var wide = sheet.Get<WideWindowPlace>()!;
        (wide.wideGrowth, wide.wideRise) = (-LessWhenWide, -LessWhenWide);
        // Eight tiles in one row, 122 apart and 114 wide: the last starts at 884 and ends at 998
        // of 1032. There is no room for names, so the chosen one is written in the single label
        // below.
        screen.locationItems = [.. Enumerable.Range(0, Destinations)
            .Select(i => TripParts.AddLocation(sheet, $"Place{i}", Place.At(0, 1, 30 + i * 122, -34, 114, 114), hasName: false))];
        screen.destinationName = sheet.Text(
            "Destination", Place.Top(156, 56, 40), "",
            Style.Body.Centered() with { Size = 38, Weight = FontWeight.ExtraBold, Wrap = false });
        // Leaves 452 + 28 = 480 free at the bottom and 220 at the top, so 450 of the sheet's 1150
        // remain. Rows of 170 with gaps of 8 show two in full and part of a third, which hints
        // that the list goes on.
        screen.shippingRewardList = sheet.Box("Trades", Place.Fill(20, HoldHeight + 28, 20, 220)).Add<UIShippingRewardList>();
        var trades = screen.shippingRewardList.Owner;
        screen.shippingRewardList.scrollView = trades.List("List", Place.Fill(), spacing: 8);
        // The pattern for the rows. It hangs beside the list and not inside it.
        screen.shippingRewardList.cell = AddTrade(trades);
        screen.shippingTradeInfo = AddInfo(sheet, screen);
        screen.levelInfoRoot = screen.besideRoots[0].Box("LevelInfo", DeliveryScreens.BelowTitle(520, 84));
        // A box within a box: the transition switches this inner one on and off, while
        // levelInfoRoot is the outer one. Hiding one does not disturb the state of the other.
        var level = screen.levelInfoRoot.Box("Level", Place.Fill());
        // Needs the transition made by AddFrame, whose list it replaces.
        TripParts.TakeAlong(screen, level);
        screen.uiAssignItemInventory = ItemInventory.Add(screen.besideRoots[0], Place.At(0, 0.89f, 0, -268, 396, 320), cell: 92);
        screen.uIPlacement = WorkerList.Add(top, 1032, "だれが いく？");
        // Starts hidden, as it would otherwise lie over the sheet when the screen opens.
        screen.uIPlacement.Owner.SetActive(false);
        (screen.levelGauge, screen.levelUpButton, screen.levelUpButtonCheckMark) = LevelScreens.AddWay(
            level, screen.OnClickLevelInfo, screen.OnClickLevelupButton);
        screen.uiAssignLevelUpBuild = DeliveryScreens.AddLevelUp<UIShippingLevelUpBuild>(top, LevelScreens.AddPortInfo);
        // The worker list and the level-up dialog were added to the top after the header and would
        // be drawn over it. Whatever else is added to the top belongs before this line if the
        // header and its side buttons are to stay in front.
        screen.headerFooter.Transform.SetAsLastSibling();
    }

    static UIShippingTradeInfo AddInfo(SceneObject sheet, UIShippingTop screen)
    {
        var owner = sheet.Box("Hold", Place.Bottom(20, HoldHeight, 24));
        var info = owner.Add<UIShippingTradeInfo>();
        owner.Divider("Line", Place.Top(0, 8, 20));
        info.shippingReserve = owner.Box("Loads", Place.Top(18, 164)).Add<UIShippingReserve>();
        info.shippingReserve.reserveArea = info.shippingReserve.Owner;
        // The layout sets the loads side by side, which is why they can all be created at the same
        // centre. Six of 150 with five gaps of 10 take 950.
        var row = info.shippingReserve.Owner.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (10, new Vector2(0.5f));
        for (var i = 0; i < Holds; i++)
            AddLoad(row.Owner, i);
        info.requestScrollView = owner.SideList("Request", Place.Top(186, 82, 8), spacing: 18, margin: 8);
        // The pattern for the materials shown in the list above, made by the same helper as the
        // materials of a trade.
        info.requestCell = AddThing(owner, "Material", Place.Center(0, 0, 118, 74));
        // An empty box that shows nothing; its transform marks a position.
        info.hintPos = owner.Box("Hint", Place.Top(-20, 10)).RectTransform;
        info.timeLabel = Fact("Time", "clock", 250);
        // Hangs from the time label, so it moves and hides together with it.
        info.levelupDirectorValueText = info.timeLabel.Owner.Plate("Faster", Place.At(1, 1, 0, 24, 130, 52), "", Style.Go.Bottom);
        (info.levelupBeforeDelay, info.levelupAfterDelay) = (0.5f, 0.7f);
        info.coinLabel = Fact("Fee", "coin", 160);
        info.startButton = owner.Button("Start", Place.At(1, 0, -12, 24, 560, 140), Style.Go, "しゅっぱつ！", Icons.Get("ship"))
            .Waiting().Calls(screen.OnClickStartAdventure);
        // Covers the whole button, so picture and text can be faded as one.
        info.startButtonGroup = info.startButton.Owner.Add<CanvasGroup>();
        return info;

        Label Fact(string name, string icon, float up)
        {
            // The height passed in is lowered by 140: the time at 250 lands at 110 and the fee at
            // 160 lands at 20. Both are 70 high, so 20 remain between them.
            var fact = owner.Box(name, Place.At(0, 0, 16, up - 140, 360, 70));
            fact.Counted("Icon", Place.At(0, 0.5f, 0, 0, 64, 64), icon);
            return fact.Text("Text", Place.At(0, 0.5f, 78, 0, 282, 70), "", Style.Number with { Align = TextAlign.Left });
        }
    }

    static void AddLoad(SceneObject row, int number)
    {
        var owner = row.Surface($"Load{number}", Place.Center(0, 0, 150, 150), "well").Owner;
        var load = owner.Add<UIShippingReserveItem>();
        // Number and icon belong to a slot that can be used. The lock is a sibling and not a
        // child, so it can show while this root is off.
        load.usableRoot = owner.Box("Usable", Place.Fill());
        load.slotNumberLabel = load.usableRoot.Text("Number", Place.Fill(), "", Style.Number.Centered(), Style.Faint);
        // Empty means no more than the number being visible: both fields share one object.
        load.emptyRoot = load.slotNumberLabel.Owner;
        load.createIcon = load.usableRoot.LoadedPicture("Icon", Place.Fill(14, 14, 14, 14));
        load.unOpenIcon = owner.Picture("Locked", Place.Center(0, 0, 84, 84), Icons.Get("lock")).Owner;
        // Sits on the icon, so the pop moves the icon and not the well. It does not start when
        // enabled and has to be played by code, or the load would pop whenever the screen opens.
        load.addAnimationPlayer = load.createIcon.Owner.Add<SimpleTweenSequencePlayer>();
        (load.addAnimationPlayer.list, load.addAnimationPlayer.isPlayOnEnable) = ([Moves.PopIn()], false);
        // The button is on the same object and needs this image to take the touches for it.
        owner.Get<Image>()!.TouchTarget = true;
        owner.Add<Button>().Heard().Calls(load.OnClick);
    }

    /// <summary>From left to right: what goes, what comes, and how often.</summary>
    static UIShippingRewardListItem AddTrade(SceneObject list)
    {
        var owner = list.Box("Trade", Place.Center(0, 0, 960, RowHeight));
        var trade = owner.Add<UIShippingRewardListItem>();
        owner.Surface("Card", Place.Fill(-4, -4, -4, -4), "card");
        // Two materials, at 16 and at 128, each 108 wide: the second ends at 236, just before the
        // arrow at 240. A third would run into the arrow and the thing received.
        trade.requiredItems =
        [
            .. Enumerable.Range(0, Materials).Select(i => AddThing(owner, $"Give{i}", Place.At(0, 0.5f, 16 + i * 112, 6, 108, 118))),
        ];
        owner.Picture("For", Place.At(0, 0.5f, 240, 0, 48, 56), Icons.Get("next"), Style.Go.Bottom);
        trade.itemThumbnail = owner.LoadedPicture("Get", Place.At(0, 0.5f, 292, 8, 124, 124));
        trade.rewardAmountText = owner.Text(
            "GetAmount", Place.At(0, 0, 330, 10, 90, 50), "", (Style.Number with { RichText = true }).Outlined(Color.White));
        trade.rewardItemNameText = owner.Text(
            "Name", Place.At(0, 0.5f, 426, 0, 234, 110), "", Style.Small with { Weight = FontWeight.Bold, SmallestSize = 20 });
        // Less, count and more are measured from the right edge: they span -288 to -192, -188 to
        // -122 and -118 to -22. Widening one closes the gaps of 4 between them.
        trade.minusButton = owner.IconButton("Less", Place.At(1, 0.5f, -192, 0, 96, 96), Style.Calm, Icons.Get("minus"))
            .Calls(trade.OnTapSub);
        trade.amountText = owner.Text("Count", Place.At(1, 0.5f, -122, 0, 66, 70), "", (Style.Number with { Size = 48 }).Centered());
        var plus = owner.IconButton("More", Place.At(1, 0.5f, -22, 0, 96, 96), Style.Calm, Icons.Get("plus")).Calls(trade.OnTapAdd);
        trade.plusButtonGroup = plus.Owner.Add<CanvasGroup>();
        trade.storeBadge = owner.StoreBadge("Wanted", Place.At(0, 1, 290, -4, 50, 50));
        // Added after the buttons and a touch target, so it lies over them and keeps taps from
        // reaching less and more while the trade is locked.
        var cover = owner.Surface("Locked", Place.Fill(-4, -4, -4, -4), "well");
        (cover.Color, cover.TouchTarget, trade.lockRoot) = (new Color(1, 1, 1, 0.82f), true, cover.Owner);
        cover.Owner.Picture("Lock", Place.Center(-60, 0, 80, 80), Icons.Get("lock"));
        trade.lockLvText = cover.Owner.Text("Level", Place.Center(50, 0, 160, 60), "", Style.Number.Centered());
        return trade;
    }

    static UIItemAmountListItem AddThing(SceneObject parent, string name, Place place)
    {
        // Within a parent that has a layout, as in the hurry dialog, the position in place gives
        // way to the layout's.
        var owner = parent.Box(name, place);
        var thing = owner.Add<UIItemAmountListItem>();
        thing.icon = owner.LoadedPicture("Icon", Place.Fill(4, 10, 4, 0));
        thing.amountText = owner.Text("Amount", Place.At(1, 0, 0, 0, 70, 46), "", Style.Number.Outlined(Color.White));
        // Comes after the icon is set, since the icon is passed along.
        thing.TellsItsName(thing.icon);
        return thing;
    }

    static void MakeHurry(SceneObject top, UIShippingTimeSaving dialog)
    {
        top.Dim();
        // The row is hung into the panel that AddHurry returns, from 140 to 290 below its top,
        // above the time at 320. Six things of 120 with gaps of 14 take 790.
        var row = TripParts.AddHurry(top, dialog, "いそいで かえる？").Box("Cargo", Place.Top(140, 150, 40)).Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (14, new Vector2(0.5f));
        dialog.rewardItemList = [.. Enumerable.Range(0, Holds).Select(i => AddThing(row.Owner, $"Load{i}", Place.Center(0, 0, 120, 130)))];
    }
}
