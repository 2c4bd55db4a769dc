using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>How the clerk shows what he sells, one way for each kind of goods.</summary>
static class ShopPanels
{
    static readonly Place Picture = Place.At(0.5f, 1, 0, -110, 340, 340);

    public static void Add(UIShopPopup popup, SceneObject window)
    {
        popup.inlineOther = Pictured<UIShopTopInline>(window, "Other");
        popup.inlineBulkBuy = Pictured<UIShopTopInlineBulkBuy>(window, "Bulk");
        popup.inlineBulkBuy.uiQuantity = popup.inlineBulkBuy.Owner.Quantity("Quantity", Place.Bottom(228, 124, 170));
        popup.inlineMovie = MakeLively(window);
        popup.inlineChara = MakeMewkin(window);
        popup.inlinePuzzlePass = Panel<UIShopTopInlinePuzzlePass>(window, "Ticket");
        popup.inlinePuzzlePass.puzzleTicket = popup.inlinePuzzlePass.Owner.PuzzleTicket("Picture", Place.At(0.5f, 1, 0, -110, 276, 340));
        popup.inlineDecoSeries = MakeSet(window);
    }

    /// <summary>Name and words, and below them what there is of it.</summary>
    static T Panel<T>(SceneObject window, string name, bool isCounted = true) where T : UIShopTopInlineBase, new()
    {
        var owner = window.Box(name, Place.Fill());
        var panel = owner.Add<T>();
        panel.nameText = owner.Text("Name", Place.Top(474, 72, 60), "", Style.Title);
        panel.descriptionText = owner.Text("Words", Place.Top(552, 124, 72), "", Style.Body.Centered());
        if (isCounted)
        {
            var held = owner.Box("Held", Place.At(0.5f, 1, 0, -690, 120, 60));
            held.Picture("Bag", Place.At(0, 0.5f, 0, 0, 60, 60), Icons.Get("bag"));
            panel.shopItemAmount = held.Amount("Count", Place.At(0, 0.5f, 72, 0, 130, 56), Style.Number with { Align = TextAlign.Left });
            panel.shopItemAmount.isUseAlertColor = false;
        }
        panel.itemCountBadge = owner.Plate("Left", Place.At(1, 1, -60, -124, 180, 56), "", Style.Sea);
        owner.SetActive(false);
        return panel;
    }

    static T Pictured<T>(SceneObject window, string name) where T : UIShopTopInline, new()
    {
        var panel = Panel<T>(window, name);
        panel.image = panel.Owner.FramedIcon("Picture", Picture);
        panel.objectSizeInfo = panel.Owner.SizePlate(Place.At(0.5f, 1, -262, -394, 150, 56), Style.Leaf);
        return panel;
    }

    static UIShopTopInlineMovie MakeLively(SceneObject window)
    {
        var panel = Pictured<UIShopTopInlineMovie>(window, "Lively");
        var owner = panel.Owner;
        panel.motionDecoIcon = owner.Picture("Playable", Place.At(0.5f, 1, 192, -110, 76, 76), Icons.Get("paw")).Owner;
        panel.productRoot = owner.Surface("Product", Place.At(0.5f, 1, 0, -690, 640, 136), "well").Owner;
        panel.thumbnail = panel.productRoot.ThingIcon<UIThumbnailBase>("Icon", Place.At(0, 0.5f, 24, 0, 112, 112));
        panel.coinReward = Reward("Coins", 170);
        panel.expReward = Reward("Exp", 410);
        panel.buildInfoButton = owner.IconButton("Costs", Place.At(0.5f, 1, -262, -110, 112, 108), Style.Calm, Icons.Get("info"))
            .Calls(panel.OnClickBuildInfo);
        return panel;

        UIStoreInfoRewardCell Reward(string name, float x)
        {
            var cell = panel.productRoot.Box(name, Place.At(0, 0.5f, x, 0, 220, 80)).Add<UIStoreInfoRewardCell>();
            cell.icon = cell.Owner.Picture("Icon", Place.At(0, 0.5f, 0, 0, 72, 72), null);
            cell.countText = cell.Owner.Text("Count", Place.Fill(84, 0, 0, 0), "", Style.Number with { Align = TextAlign.Left });
            return cell;
        }
    }

    static UIShopTopInlineChara MakeMewkin(SceneObject window)
    {
        var panel = Panel<UIShopTopInlineChara>(window, "Newcomer", isCounted: false);
        panel.mewkinManekin = panel.Owner.Mewkin(
            "Mewkin",
            new Place(new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0, -100), new Vector2(360, 350)));
        var touch = panel.Owner.Box("Touch", Picture);
        touch.Add<TouchArea>();
        touch.Add<Button>().Calls(panel.OnPushThumbnail);
        return panel;
    }

    /// <summary>All of its parts in a row.</summary>
    static UIShopTopInlineDecoSeries MakeSet(SceneObject window)
    {
        const float size = 210;
        var panel = Panel<UIShopTopInlineDecoSeries>(window, "Set", isCounted: false);
        var well = panel.Owner.Surface("Parts", Place.Top(130, 300, 40), "well").Owner;
        panel.scrollView = well.SideList("List", Place.Fill(8, 8, 8, 8), spacing: 20, margin: 24);
        var card = panel.scrollItemTemplate = well.Box("Part", Place.Center(0, 0, size, size));
        card.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        var cell = card.Add<UIShopDecoSeriesCell>();
        cell.iconImage = card.ThingIcon<UIThumbnailBase>("Icon", Place.Fill(18, 18, 18, 18));
        cell.amountText = card.Text("Amount", Place.Bottom(8, 48, 16), "", (Style.Number with { Size = 36 }).Outlined(Color.White));
        cell.motionRoot = card.Picture("Playable", Place.At(0, 1, 8, -8, 52, 52), Icons.Get("paw")).Owner;
        card.Add<Button>().Calls(cell.OnClick);
        card.SetActive(false);
        panel.descriptionText = null;
        panel.Owner.FindByName("Words")!.Get<Label>()!.Text = "ひとつずつ 買うと";
        panel.iconImage = panel.Owner.ThingIcon<UIThumbnailBase>("Picture", Place.At(0.5f, 1, -310, -570, 170, 170));
        var alone = panel.Owner.Box("Alone", Place.At(0.5f, 1, 0, -662, 300, 84));
        alone.Coin("Coin", Place.At(0, 0.5f, 0, 0, 76, 76));
        panel.beforeDiscountItemPriceText = alone.Text("Price", Place.Fill(90, 0, 0, 0), "", Style.Number with { Align = TextAlign.Left });
        return panel;
    }
}
