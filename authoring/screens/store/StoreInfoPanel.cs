using Engine.UI;

namespace Authoring.Screens;

/// <summary>The wishes of the customer at the counter, and what they pay.</summary>
static class StoreInfoPanel
{
    const int Wishes = 4;
    const float Width = 880, Height = 286;

    public static UIStoreInfo Make(SceneObject contents)
    {
        var owner = contents.Box("Info", Place.At(0.5f, 1, 0, -196, Width, Height));
        var info = owner.Add<UIStoreInfo>();
        // There the others in the line stand closer, and their wishes show below it.
        var wide = owner.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, 36);
        info.infoTransition = owner.PopTransition();
        var paper = owner.Surface("Paper", Place.Fill(), "balloon");
        var tail = owner.Picture(
            "Tail",
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(0, 24), new Vector2(72, 56)),
            Skins.Get("balloon-tail"));
        (info.mainBGImages, info.completeColor) = ([paper, tail], Color.Hex("#E6F7C9"));
        info.infoItemCellRoot = owner.Box("Wishes", Place.Fill(36, 34, 300, 24));
        var row = info.infoItemCellRoot.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (30, new Vector2(0.5f));
        info.infoItemCells = [.. Enumerable.Range(0, Wishes).Select(i => AddWish(row.Owner, info, i))];
        AddGift(owner, info);
        info.removeButton = owner.IconButton("Remove", Place.At(1, 1, 30, 34, 104, 100), Style.No, Icons.Get("throw-away"))
            .Calls(owner.FindInParents<UIStoreTop>(inactive: true)!.OnPushRemove);
        SetColors(info);
        return info;
    }

    /// <summary>A tap on a wish fulfils it.</summary>
    static UIStoreInfoItemCell AddWish(SceneObject row, UIStoreInfo info, int number)
    {
        var cell = DeliveryScreens.AddMaterial(row, number);
        cell.Transform.LocalScale = new Vector3(1.2f);
        var touch = cell.Owner.Picture("Touch", Place.Fill(-6, -20, -6, -20), null, Color.White.WithAlpha(0.001f));
        touch.TouchTarget = true;
        touch.Owner.Add<Button>().Click.Bind(info.OnClickCell, number);
        return cell;
    }

    static void AddGift(SceneObject owner, UIStoreInfo info)
    {
        info.subBGImage = owner.Picture("GiftGround", Place.At(1, 0, -28, 38, 268, 214), Skins.Get("tag"), Style.Coin);
        var gift = info.exRewardGift = info.subBGImage.Owner.Add<UIStoreGift>();
        gift.enableTickeCount = true;
        gift.coinRoot = Sum("Coins", static (owner, place) => owner.Coin("Icon", place), out gift.coinAmountLabel);
        gift.tokenRoot = Sum(
            "Tokens", static (owner, place) => owner.Picture("Icon", place, Icons.Get("elixir")), out gift.tokenAmountLabel);
        gift.icon = gift.Owner.LoadedPicture("Thing", Place.At(0.5f, 1, 0, -12, 108, 108));
        gift.ticketRoot = gift.Owner.Box("Ticket", Place.At(0.5f, 1, -34, -12, 108, 108));
        gift.puzzleTicket = gift.ticketRoot.PuzzleTicket("Card", Place.Fill());
        gift.puzzleTicket.TellsItsName(gift.puzzleTicket.image);
        gift.ticketCountText = gift.Owner.Plate("TicketCount", Place.At(1, 1, 10, 10, 90, 46), "");
        gift.ticketCountRoot = gift.ticketCountText.Transform.Parent!.Owner;
        info.ticketItemAmount = gift.ticketRoot.Amount("Held", Place.At(1, 0, 76, 4, 72, 46));
        info.ticketItemAmount.isUseAlertColor = false;
        info.ticketItemAmount.Owner.Picture("Bag", Place.At(0.5f, 1, 0, 42, 50, 50), Icons.Get("bag"));
        var exp = info.infoReward = gift.Owner.Box("Exp", Place.Bottom(16, 62, 24)).Add<UIStoreInfoRewardCell>();
        exp.icon = exp.Owner.Picture("Icon", Place.At(0, 0.5f, 14, 0, 58, 58), Icons.Get("exp"));
        exp.countText = exp.Owner.Text("Count", Place.Fill(80, 0, 0, 0), "", Style.Number with { Align = Engine.Text.TextAlign.Left });
        info.subscribeAmount = gift.Owner.Plate("Pass", Place.At(1, 1, 10, -96, 110, 46), "");
        info.subscribeBadge = info.subscribeAmount.Transform.Parent!.Owner;

        SceneObject Sum(string name, Func<SceneObject, Place, Image> addIcon, out Label amount)
        {
            var root = gift.Owner.Box(name, Place.Top(24, 96, 12));
            addIcon(root, Place.At(0, 0.5f, 8, 0, 92, 92)).KeepAspect = true;
            amount = root.Text(
                "Amount", Place.Fill(108, 0, 4, 0), "",
                (Style.Number with { Size = 58, Align = Engine.Text.TextAlign.Left }).Outlined(Color.White, 5));
            return root;
        }
    }

    static void SetColors(UIStoreInfo info)
    {
        (info.colorCoin, info.tokenColor) = (Color.Hex("#FFE9A8"), Color.Hex("#D6E9FF"));
        info.colorTicketNormal = Color.Hex("#DFF1C6");
        info.colorTicketSilver = Color.Hex("#DDE6EE");
        info.colorTicketGold = Color.Hex("#FFE08A");
        info.colorTicketRainbow = Color.Hex("#FFD3E2");
        (info.colorTicketProblemCombo, info.colorTicketProblemAll) = (Color.Hex("#E4D8FF"), Color.Hex("#FFD9C2"));
    }
}
