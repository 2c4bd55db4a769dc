using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>The clerk stands behind the shelf; below are the goods, board by board.</summary>
sealed class ShopScreen : IContent
{
    /// <summary>The shelf leaves the clerk the upper part of the display.</summary>
    const float ShelfHeight = 1120;

    const float Across = 236, BoardHeight = 320, PlankHeight = 40;

    static readonly (ShopItemCategory Category, string Name, Color Shelf)[] Categories =
    [
        (ShopItemCategory.Event, "いまだけ", Color.Hex("#FF8FA8")),
        (ShopItemCategory.Facility, TextIdCollectionUI.Detail_Title_Facility.Word(), Color.Hex("#F7A38B")),
        (ShopItemCategory.Chara, "なかま", Color.Hex("#FFC57A")),
        (ShopItemCategory.PuzzlePass, "パズル", Color.Hex("#C3A5E0")),
        (ShopItemCategory.Deco, "かざり", Color.Hex("#9CCB72")),
        (ShopItemCategory.Material, TextIdSortFilter.FilterName_ItemType_Material.Word(), Color.Hex("#D9AE7C")),
        (ShopItemCategory.CharaModel, TextIdMewkinDetailUI.MewkinDetailCloth.Word(), Color.Hex("#8CCAD8")),
    ];

    public void Declare(ContentList list) => list.Screen<UIShopTop>(UIShopTop.AssetPath, Make);

    static void Make(SceneObject top, UIShopTop shop)
    {
        top.Add<ShopMarker>().key = MarkerName.Shop_Top;
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        shop.npcPosition = top.BehindCounter("Clerk", ShelfHeight, new Vector2(0, 60)).RectTransform;
        top.ClerkTouch(ShelfHeight).Calls(shop.OnClickClerk);
        shop.headerFooter = DeliveryScreens.AddHeader(top, MarkerName.Shop_Button_Back);
        shop.remainingTimeText = top.RemainingTime("SeriesTime", DeliveryScreens.BelowTitle(200, 52));
        shop.remainingTimeText.Owner.LayOnTag();
        var balloon = top.BehindCounter("Words", ShelfHeight, new Vector2(302, 330), new Vector2(430, 150));
        shop.clerkText = balloon.Balloon("Balloon", Place.Fill(), "", tailAt: 0.16f);
        shop.clerkBalloon = balloon.Add<SimpleTweenSequencePlayer>();
        (shop.clerkBalloon.list, shop.clerkBalloon.isPlayOnEnable) = ([Moves.PopIn()], false);
        var life = top.Counter("Shelf", ShelfHeight);
        shop.transition = life.Transition(Moves.RiseIn(ShelfHeight), Moves.SinkOut(ShelfHeight));
        var panel = life.Panel("Panel", Place.Fill(20, -60, 20, 90));
        shop.tabButtons = [.. MakeTabs(panel)];
        shop.categorySettings = [.. Categories.Select(
            static kind => new UIShopTop.CategorySetting { CategoryId = kind.Category, Name = kind.Name, ShelfColor = kind.Shelf })];
        shop.scrollView = MakeShelf(panel, "Goods").Marked(MarkerName.Shop_Top_ScrollView);
        shop.cellTemplate = MakeBoard(panel);
        var series = shop.uiShopDecoSeriesTop = panel.Box("Series", Place.Fill()).Add<UIShopDecoSeriesTop>();
        (series.scrollView, series.cellTemplate) = (MakeShelf(series.Owner, "Parts"), shop.cellTemplate);
        series.Owner.SetActive(false);
        shop.shopPopup = MakePopup(top);
        shop.puzzlePassAnimation = TicketFlight.Add(top, new Vector2(0, 0), new Vector2(-380, -680));
    }

    static ScrollView MakeShelf(SceneObject panel, string name) => panel.List(name, Place.Fill(24, 60, 24, 24), spacing: 16, margin: 20);

    /// <summary>Kinds of which there is nothing leave their room to the others.</summary>
    static IEnumerable<UIShopTopTabButton> MakeTabs(SceneObject panel)
    {
        const float back = 80;
        var owner = panel.Box("Kinds", Place.At(0.5f, 1, 0, 92, 1028, 108));
        var row = owner.Add<HorizontalLayout>();
        row.Spacing = 8;
        row.ControlWidth = true;
        row.ControlHeight = true;
        row.ExpandHeight = true;
        var top = MakeTab(owner, "Top", "", back);
        top.isReturnButton = true;
        top.inactiveBaseImage.Owner.Picture("Up", Place.Center(0, 0, 52, 52), Icons.Get("up"));
        yield return top;
        foreach (var kind in Categories)
        {
            var tab = MakeTab(owner, $"{kind.Category}", kind.Name, 36 + 30 * kind.Name.Length);
            tab.shopItemCategory = kind.Category;
            yield return tab;
        }
    }

    static UIShopTopTabButton MakeTab(SceneObject row, string name, string text, float width)
    {
        var owner = row.Box(name, Place.Fill());
        var tab = owner.Add<UIShopTopTabButton>();
        (tab.inactiveBaseImage, tab.activeBaseImage) = owner.TabPaper(text, Style.Body with { Size = 28 }, margin: 4);
        tab.noticeBadgeObj = owner.Picture("New", Place.At(1, 1, -2, 0, 40, 40), Skins.Get("badge")).Owner;
        owner.Add<Button>().Felt().Calls(tab.OnPushButton);
        var wish = owner.Add<LayoutElement>();
        (wish.Min, wish.Preferred) = (new Vector2(Math.Min(width, 80), -1), new Vector2(width, -1));
        return tab;
    }

    static SceneObject MakeBoard(SceneObject holder)
    {
        var owner = holder.Box("Board", Place.Center(0, 0, Across * UIShopTopCell.PartsCount, BoardHeight));
        var cell = owner.Add<UIShopTopCell>();
        owner.Surface("Wall", Place.Fill(-4, 8, -4, 0), "well").TouchTarget = false;
        cell.shelf = owner.Surface("Plank", Place.Bottom(0, PlankHeight, -10), "tag");
        cell.shelf.TouchTarget = false;
        cell.partsRoot = owner.Box("Things", Place.Fill());
        for (var i = 0; i < UIShopTopCell.PartsCount; i++)
            MakePlace(cell.partsRoot, i);
        cell.decoSeriesPartsRoot = owner.Box("Series", Place.Fill());
        for (var i = 0; i < UIShopTopCell.SeriesCount; i++)
            MakeSeries(cell.decoSeriesPartsRoot, i);
        cell.decoSetPartsRoot = owner.Box("Sets", Place.Fill());
        MakeSet(cell.decoSetPartsRoot);
        cell.labelName = owner.Plate("Label", Place.At(0, 1, -8, 16, 210, 52), "", Style.Wood);
        cell.labelRoot = cell.labelName.Transform.Parent!.Owner;
        owner.SetActive(false);
        return owner;
    }

    static void MakePlace(SceneObject board, int index)
    {
        var owner = board.Box($"Place{index}", Place.At(0, 0, index * Across, 0, Across, BoardHeight));
        var part = owner.Add<UIShopTopCellParts>();
        var standing = new Place(
            new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0, PlankHeight - 2),
            new Vector2(186, 186));
        var mewkin = owner.Box("Mewkin", Place.Fill()).Add<UIShopTopCellParts_Mewkin>();
        mewkin.mewkinManekin = mewkin.Owner.Mewkin(
            "Itself", standing with { Position = new Vector2(0, PlankHeight + 26), Size = new Vector2(200, 200) });
        mewkin.unknownMewkin = mewkin.Owner.PaleShape(
            "Unknown", standing with { Position = new Vector2(0, PlankHeight + 30), Size = new Vector2(170, 170) }, "cat");
        var animal = owner.Box(
            "Animal",
            standing with { Position = new Vector2(0, PlankHeight + 26), Size = new Vector2(200, 200) }).Add<UIShopTopCellParts_Animal>();
        animal.animalPositionAnchor = animal.Owner.MewkinStand(200);
        var item = owner.Box("Item", Place.Fill()).Add<UIShopTopCellParts_Item>();
        item.iconImage = item.Owner.ThingIcon<UIThumbnailBase>("Icon", standing with { Position = new Vector2(0, PlankHeight + 34) });
        item.puzzleTicket = item.Owner.PuzzleTicket(
            "Ticket", standing with { Position = new Vector2(0, PlankHeight + 32), Size = new Vector2(138, 170) });
        (part.mewkin, part.animal, part.item) = (mewkin, animal, item);
        part.itemPrice = owner.Price(
            "Cost",
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0, -4), new Vector2(196, 64)));
        part.motionDecoIcon = owner.Picture("Playable", Place.At(0, 1, 18, -34, 52, 52), Icons.Get("paw")).Owner;
        part.newIcon = owner.Picture("New", Place.At(1, 1, -18, -30, 48, 48), Skins.Get("badge")).Owner;
        part.itemCountBadge = owner.Plate("Left", Place.At(1, 1, -10, -42, 140, 44), "", Style.Sea);
        part.remainingTimeText = owner.RemainingTime("Time", Place.At(0.5f, 1, 0, -36, 200, 44));
        part.soldoutLabelRoot = owner.Plate("SoldOut", Place.Center(0, -4, 190, 56), "うりきれ", Style.No.Edge).Transform.Parent!.Owner;
        part.limitedLvText = owner.Plate(
            "Level",
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(8, 2), new Vector2(164, 54)),
            "", Style.No.Edge);
        part.lockRoot = part.limitedLvText.Transform.Parent!.Owner;
        part.lockRoot.Picture("Lock", Place.At(0, 0.5f, -26, 4, 60, 60), Icons.Get("lock"));
        part.elsewhere = owner.Plate(
            "Elsewhere",
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0, 2), new Vector2(212, 54)),
            "", Style.No.Edge);
        owner.Add<TouchArea>();
        owner.Add<Button>().Heard().Calls(part.OnPush).Marked(ChildMarkerName.ShopListItem_Button);
    }

    static void MakeSeries(SceneObject board, int index)
    {
        var (part, series) = MakeWide<UIShopTopCellParts_DecoSeries>(board, $"Series{index}", index * 2 * Across, 2 * Across);
        part.decoSeries = series;
        part.remainingTimeText = part.Owner.RemainingTime("Time", Place.At(1, 1, -20, -14, 210, 44));
    }

    /// <summary>Its picture on the left, its name and price beside it.</summary>
    static (UIShopTopCellParts Part, T Series) MakeWide<T>(
        SceneObject board, string name, float from, float width) where T : UIShopTopCellParts_DecoSeries
    {
        const float side = 216;
        var owner = board.Box(name, Place.At(0, 0, from, 0, width, BoardHeight));
        var part = owner.Add<UIShopTopCellParts>();
        var series = owner.Box("Series", Place.Fill()).Add<T>();
        series.iconImage = series.Owner.ThingIcon<UIThumbnailBase>("Icon", Place.At(0, 0, 14, PlankHeight + 6, side, side));
        series.packageName = series.Owner.Text(
            "Name", Place.At(0, 0, side + 24, 152, width - side - 40, 100), "",
            Style.Body.Centered() with { Size = 32, Weight = Engine.Text.FontWeight.ExtraBold });
        part.itemPrice = owner.Price("Cost", Place.At(1, 0, -20, 66, 210, 68));
        part.newIcon = owner.Picture("New", Place.At(0, 1, side - 20, -30, 48, 48), Skins.Get("badge")).Owner;
        part.soldoutLabelRoot = owner.Plate("SoldOut", Place.At(1, 0, -20, 70, 210, 56), "うりきれ", Style.No.Edge).Transform.Parent!.Owner;
        part.limitedLvText = owner.Plate("Level", Place.At(1, 0, -20, 70, 164, 54), "", Style.No.Edge);
        part.lockRoot = part.limitedLvText.Transform.Parent!.Owner;
        part.lockRoot.Picture("Lock", Place.At(0, 0.5f, -26, 4, 60, 60), Icons.Get("lock"));
        owner.Add<TouchArea>();
        owner.Add<Button>().Heard().Calls(part.OnPush);
        return (part, series);
    }

    /// <summary>Everything of a series at once, with what it would cost one by one.</summary>
    static void MakeSet(SceneObject board)
    {
        const float width = Across * UIShopTopCell.PartsCount;
        var (part, set) = MakeWide<UIShopTopCellParts_DecoSet>(board, "Set", 0, width);
        part.decoSet = set;
        Place.At(0, 0, 40, PlankHeight, 230, 230).Apply(set.iconImage!.Owner.RectTransform);
        Place.At(0, 0, 300, 172, 600, 80).Apply(set.packageName.Rect);
        Place.At(1, 0, -40, 50, 260, 84).Apply(part.itemPrice.Owner.RectTransform);
        part.itemPrice.Owner.Text(
            "Together", Place.At(0.5f, 1, 0, 38, 260, 44), TextIdShopUI.SetPriceText.Word(), Style.Small.Centered(), Style.Faint);
        set.Owner.Text("Alone", Place.At(0, 0, 300, 112, 330, 44), "ひとつずつ 買うと", Style.Small.Centered(), Style.Faint);
        set.beforeDiscountItemPrice = set.Owner.Text(
            "Before", Place.At(0, 0, 300, 60, 330, 56), "", (Style.Number with { Size = 38 }).Centered(), Style.Faint);
        set.Owner.Picture("Struck", Place.At(0, 0, 390, 84, 150, 6), null, Style.Mark);
    }

    static UIShopPopup MakePopup(SceneObject top)
    {
        var cover = top.Box("Popup", Place.Fill());
        var popup = cover.Add<UIShopPopup>();
        var dim = cover.Picture("Dim", Place.Fill(-4, -4, -4, -4), null, Style.Dim);
        dim.TouchTarget = true;
        dim.Owner.Add<Button>().Calls(popup.Close);
        var panel = cover.Panel("Window", Place.Center(0, -40, 888, 1120), "");
        panel.Tag("window");
        (popup.window, popup.fullHeight, popup.shortHeight) = (panel.RectTransform, panel.RectTransform.SizeDelta.Y, 920);
        popup.sequencePlayer = cover.Add<SimpleTweenSequencePlayer>();
        (popup.sequencePlayer.list, popup.sequencePlayer.isPlayOnEnable) = ([Moves.PopIn("window"), Moves.PopOut("window")], false);
        popup.titleText = panel.FindByName("Title")!.Get<Label>()!;
        popup.canBuyText = popup.titleText.Transform.Parent!.Owner;
        panel.CloseButton().Calls(popup.Close).Marked(MarkerName.Shop_Popup_Cancel);
        ShopPanels.Add(popup, panel);
        var period = panel.Text("Period", Place.Bottom(184, 44, 60), "", Style.Small.Centered(), Style.Mark);
        popup.remainingPeriod = period.Owner.Add<UIRemainingPeriod>();
        popup.remainingPeriod.timeText = period;
        popup.disableBuyLvText = panel.Text("Locked", Place.Bottom(80, 100, 60), "", Style.Body.Centered(), Style.Mark);
        var cost = panel.Price("Cost", Place.At(0.5f, 0, -250, 70, 250, 92));
        popup.uiBtnPurchase = MakeBuy("Buy");
        popup.uiBtnPurchase.Owner.Get<Button>()!.Marked(MarkerName.Shop_Popup_Decide);
        popup.uiBtnPurchaseDisCount = MakeBuy("BuySet");
        popup.uiBtnPurchaseDisCount.Owner.Plate("Cheaper", Place.At(0, 1, -16, 20, 130, 48), "おとく", Style.Mark);
        return popup;

        UIBtnPurchase MakeBuy(string name)
        {
            var buy = panel.Button(name, Place.At(0.5f, 0, 130, 56, 460, 120), Style.Go, "").Calls(popup.Buy).Owner.Add<UIBtnPurchase>();
            (buy.label, buy.itemPrice) = (buy.Owner.FindByName("Text")!.Get<Label>()!, cost);
            buy.notEnoughBadge = buy.Owner.Badge("!").Transform.Parent!.Owner;
            return buy;
        }
    }
}
