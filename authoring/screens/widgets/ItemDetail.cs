/*
 * Builds the dialog that describes one item, as a head and a column of cards. Make creates the
 * frame, then calls one helper per card; since the panel has a vertical layout, the order of those
 * calls is the order on screen. Nearly every helper starts from Card and stores the card's root in
 * the dialog, so that code can show or hide it as a whole. Row gives the positions shared by the
 * cards that show several things.
 */
using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>All about one item, on cards that are there when they have something to tell.</summary>
sealed class ItemDetail : IContent
{
    const float CellSize = 132;

    public void Declare(ContentList list) => list.Screen<UIItemDetailDialog>(UIItemDetailDialog.AssetPath, Make);

    static void Make(SceneObject top, UIItemDetailDialog dialog)
    {
        // Fills the window and is added before the frame, so it lies behind it and catches touches
        // that miss the dialog.
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        dialog.window = top.GrowingFrame(Style.MediumFrame.X, "");
        var panel = dialog.window.Owner;
        panel.Get<VerticalLayout>()!.Spacing = 24;
        dialog.transition = panel.PopTransition();

        var head = panel.Line("Head", 232);
        // Item and treasure have the same place, so one covers the other unless it is hidden.
        dialog.itemThumbnail = head.FramedIcon("Item", Place.At(0, 0.5f, 0, 0, 220, 220));
        dialog.treasureThumbnail = head.FramedIcon("Treasure", Place.At(0, 0.5f, 0, 0, 220, 220));
        dialog.itemName = head.Text("Name", Place.Fill(252, 96, 0, 8), "", Style.Body with { Size = 44, Weight = FontWeight.ExtraBold });
        // Leaves 12 below and 150 above in a head of 232, which makes it 70 high, level with the
        // amount at its right.
        head.Text("Held", Place.Fill(252, 12, 260, 150), TextIdSortFilter.SortName_Count.Word(), Style.Small, Style.Faint);
        dialog.itemAmount = head.Amount("Amount", Place.At(1, 0, -8, 12, 240, 70), Style.Number with { Size = 48 });

        // From this point on each call adds one card below the last; moving a call moves the card.
        dialog.explanationRoot = Paragraph(
            panel, "Explanation", TextIdCollectionUI.Detail_Description_Title.Word(), out dialog.explanationInfo);
        dialog.placeRoot = Paragraph(panel, "Place", "場所", out dialog.placeInfo);
        (dialog.materialRoot, dialog.materialCellRoots) = Things(
            panel, "Materials", TextIdSortFilter.FilterName_ItemType_Material.Word(), 4);
        (dialog.tradeRoot, dialog.tradeCellRoots) = Things(panel, "Trade", "こうかん", 4);
        MakeFish(panel, dialog);
        MakeFacility(panel, dialog);
        MakePrice(panel, dialog);
    }

    /// <summary>A card with its heading at the left.</summary>
    static SceneObject Card(SceneObject panel, string name, string heading, float height)
    {
        // The paper reaches 8 beyond the line at all sides. With a spacing of 24 between lines, 8
        // remain visible between two papers.
        var line = panel.Line(name, height);
        line.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        // As high as the card and from 28 to 218 across. What the cards hold starts at 236, so a
        // wider heading would run into it.
        line.Text(
            "Heading", new Place(Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f), new Vector2(28, 0), new Vector2(190, 0)),
            heading, Style.Small with { Weight = FontWeight.Bold }, Style.Faint);
        return line;
    }

    static SceneObject Paragraph(SceneObject panel, string name, string heading, out Label text)
    {
        // The root is returned for showing and hiding the card, while the label goes out through
        // text for its content.
        var card = Card(panel, name, heading, 168);
        text = card.Text("Text", Place.Fill(236, 16, 28, 16), "", Style.Body with { Size = 32 });
        return card;
    }

    static (SceneObject Root, SceneObject[] Cells) Things(SceneObject panel, string name, string heading, int count)
    {
        // Leaves 16 above and below a cell.
        var card = Card(panel, name, heading, CellSize + 32);
        // Row has four places, so a count above 4 still gives four cells. The spread builds them
        // at once, before the tuple is returned.
        return (card, [.. Row.Select(static (place, i) => (place, i)).Take(count).Select(cell =>
        {
            var root = card.Box($"Cell{cell.i}", cell.place);
            root.FramedIcon("Thing", Place.Fill()).TellsItsName();
            root.Amount("Amount", Place.Bottom(0, 40, 8)).isUseAlertColor = false;
            return root;
        })]);
    }

    /// <summary>
    /// Cells are 144 apart: the third starts at 236 + 288 = 524 and the fourth ends at 800.
    /// </summary>
    static IEnumerable<Place> Row
        => Enumerable.Range(0, 4).Select(static i => Place.At(0, 0.5f, 236 + i * (CellSize + 12), 0, CellSize, CellSize));

    static void MakeFish(SceneObject panel, UIItemDetailDialog dialog)
    {
        dialog.lureRoot = Card(panel, "Lures", "えさ", CellSize + 32);
        // The lures have a box of their own, which keeps them apart from the card's paper and
        // heading. The dialog stores this box and not the single lures, so their order as children
        // matters to whoever goes through them.
        dialog.lureCellsRoot = dialog.lureRoot.Box("Cells", Place.Fill());
        foreach (var (i, place) in Row.Index())
            dialog.lureCellsRoot.FramedIcon($"Lure{i}", place).TellsItsName();
        dialog.fishRoot = Card(panel, "Fish", "さかな", CellSize + 32);
        dialog.fishCells = [.. Row.Index().Select(cell => FishCell(dialog.fishRoot, $"Fish{cell.Index}", cell.Item))];
    }

    /// <summary>A fish; one that the player has none of is pale.</summary>
    public static UIFishListItem FishCell(SceneObject card, string name, Place place)
    {
        var root = card.Box(name, place);
        var fish = root.Add<UIFishListItem>();
        // Both looks are built on the same spot, one per type, and entered in uiInfoList with
        // their type. Code then shows the one that fits and hides the other.
        foreach (var type in new[] { UIFishListItem.UIType.CaughtFish, UIFishListItem.UIType.Nothing })
        {
            var look = root.Box($"{type}", Place.Fill());
            look.Add<CanvasGroup>().Alpha = type == UIFishListItem.UIType.Nothing ? 0.5f : 1f;
            var icon = look.FramedIcon("Fish", Place.Fill());
            var info = icon.TellsItsName();
            (info.mode, info.needUnknown) = (UIItemInfoAttach.Mode.Lure, true);
            // The pale look has no amount, so its itemAmount is null and has to be checked before
            // use.
            var amount = type == UIFishListItem.UIType.CaughtFish ? look.Amount("Amount", Place.Bottom(-12, 44)).Owner : null;
            fish.uiInfoList.Add(new UIFishListItem.UIInfo { Type = type, Root = look, Thumbnail = icon, itemAmount = amount });
        }
        // Hangs from the cell and not from a look, so it stays when the look changes. Added last,
        // it lies over both.
        fish.storeBadge = root.StoreBadge("Wanted", Place.At(0, 1, -8, 8, 52, 52));
        return fish;
    }

    static void MakeFacility(SceneObject panel, UIItemDetailDialog dialog)
    {
        dialog.facilityRoot = Card(panel, "Facility", TextIdCollectionUI.Detail_Title_Facility.Word(), CellSize + 32);
        dialog.facilityThumbnail = dialog.facilityRoot.FramedIcon("House", Place.At(0, 0.5f, 236, 0, CellSize, CellSize));
        // Starts at 236 + 132 + 20 = 388, after the picture, and ends 176 from the right. The
        // button takes 28 + 124 = 152 of that, which leaves a gap of 24.
        dialog.facilityInfo = dialog.facilityRoot.Text(
            "Name", Place.Fill(236 + CellSize + 20, 12, 176, 12), "", Style.Body with { Size = 32 });
        dialog.facilityWay = dialog.facilityRoot.IconButton("Go", Place.At(1, 0.5f, -28, 0, 124, 120), Style.Go, Icons.Get("next"))
            .Calls(dialog.OnPushSubButton);
    }

    static void MakePrice(SceneObject panel, UIItemDetailDialog dialog)
    {
        dialog.priceRoot = Card(panel, "Price", "売ると", 96);
        // Value hangs its objects from priceRoot, which has to be set first. The coin's text spans
        // 312 to 492, so the next icon at 520 has 28 to spare.
        dialog.priceValue = Value("coin", 236);
        dialog.expValue = Value("exp", 520);

        Label Value(string icon, float from)
        {
            dialog.priceRoot.Counted(icon, Place.At(0, 0.5f, from, 0, 60, 60), icon);
            return dialog.priceRoot.Text(
                $"{icon}Value", Place.At(0, 0.5f, from + 76, 0, 180, 60), "", Style.Number with { Align = TextAlign.Left });
        }
    }
}
