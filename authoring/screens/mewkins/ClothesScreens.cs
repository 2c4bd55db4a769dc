using Multilingual;

namespace Authoring.Screens;

/// <summary>The wardrobe on its own, what there is to know about a costume, and who is to wear it.</summary>
sealed class ClothesScreens : IContent
{
    const string CellPath = "UI/ClothesShelf/ClothesShelfCell", MewkinPath = "UI/ClothesShelf/ClothesChangeMewkinCell";

    public void Declare(ContentList list)
    {
        list.BuiltIn(CellPath, static () => Template.From(WardrobeParts.MakeCell()));
        list.BuiltIn(MewkinPath, static () => Template.From(MakeMewkin()));
        list.Screen<UIClothesShelf>(UIClothesShelf.AssetPath, MakeShelf);
        list.Screen<UIClothDetailDialog>(UIClothDetailDialog.AssetPath, MakeDetail);
        list.Screen<UIClothesChangeMewkinDialog>(UIClothesChangeMewkinDialog.AssetPath, MakeChange);
    }

    static void MakeShelf(SceneObject top, UIClothesShelf screen)
    {
        screen.transition = MewkinLists.Arrive(top);
        top.Ground();
        screen.headerFooter = top.Header(TextIdMewkinDetailUI.MewkinDetailCloth.Word());
        var panel = top.Panel("Panel", Place.Column(1040, 32, 300));
        screen.clothesShelfView = WardrobeParts.AddList(panel, CellPath);
        // In the dressing room other buttons lie below it.
        Place.Fill(0, -56, 0, 0).Apply(screen.clothesShelfView.Owner.RectTransform);
        panel.Widens(240, screen.clothesShelfView.scrollView);
    }

    static void MakeDetail(SceneObject top, UIClothDetailDialog dialog)
    {
        (dialog.window, dialog.transition) = top.GrowingDialog(Style.SmallFrame.X, "");
        var panel = dialog.window.Owner;
        var picture = panel.Line("Picture", 300);
        dialog.thumbnail = picture.FramedIcon("Frame", Place.Center(0, 0, 300, 300));
        dialog.rarityIcon = picture.Picture("Rarity", Place.Center(-124, 124, 84, 84), null);
        dialog.nameText = panel.Paragraph("Name", "", Style.Title);
        var marks = panel.Line("Marks", 64);
        dialog.typeInfoRoots =
        [
            .. ((string[])[
                TextIdMewkinDetailUI.MewkinDetailClothHead.Word(),
                TextIdMewkinDetailUI.MewkinDetailClothBody.Word(),
                TextIdMewkinDetailUI.MewkinDetailClothFace.Word(),
            ])
                .Select(text => marks.Plate(text, Place.At(0, 0.5f, 0, 0, 220, 60), text, Style.Leaf).Owner.Transform.Parent!.Owner),
        ];
        marks.Picture("Bag", Place.At(1, 0.5f, -130, 0, 64, 64), Icons.Get("bag"));
        dialog.itemAmount = marks.Amount("Amount", Place.At(1, 0.5f, 0, 0, 124, 64), Style.Number with { Size = 36 });
        dialog.playDescriptionText = panel.Paragraph("Motion", "");
        dialog.wearingCharaInfoObj = panel.Line("Worn", 84);
        dialog.wearingCharaAreaIcon = dialog.wearingCharaInfoObj.ThingIcon<UIThumbnailBase>("Area", Place.At(0, 0.5f, 0, 0, 80, 80));
        dialog.wearingCharaAreaText = dialog.wearingCharaInfoObj.Text("Text", Place.Fill(100, 0, 0, 0), "", Style.Body);
        var way = panel.Line("Way", 128);
        way.Button("Change", Place.Center(0, 0, 460, 120), Style.Go, "きせる", Icons.Get("clothes")).Calls(dialog.OnClickChangeClothes);
        dialog.changeClothesBtnObj = way;
    }

    static SceneObject MakeMewkin()
    {
        var cell = MewkinLists.MakeCell<UIClothesChangeMewkinCell>();
        cell.usedObj = cell.Owner.Plate("Worn", Place.At(0.5f, 0, 0, 66, 196, 52), "きている", Style.Sea).Owner.Transform.Parent!.Owner;
        return cell.Owner;
    }

    static void MakeChange(SceneObject top, UIClothesChangeMewkinDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(Style.LargeFrame, "");
        var panel = dialog.window.Owner;
        var card = panel.Card("Costume", Place.Top(100, 190, 40)).Owner;
        var costume = dialog.clothesInfo = card.Add<UISelectClothesItem>();
        costume.thumbnail = card.ThingIcon<UIThumbnailBase>("Picture", Place.At(0, 0.5f, 30, 0, 150, 150));
        costume.nameText = card.Text("Name", Place.Fill(206, 20, 210, 20), "", Style.Body with { Size = 40 });
        card.Picture("Bag", Place.At(1, 0.5f, -130, 0, 64, 64), Icons.Get("bag"));
        costume.itemAmount = card.Amount("Amount", Place.At(1, 0.5f, -30, 0, 100, 64), Style.Number with { Size = 36 });
        dialog.mewkinView = MewkinLists.MewkinGrid(panel.Box("Who", Place.Fill(-8, 0, -8, 290)), bottom: 120, left: 10, MewkinPath);
    }
}
