/*
 * Builds the profile window of a Mewkin and the small window that tells what came out of a
 * treasure box. Make lays photo and name at the top, three lines of facts in the middle, and the
 * phrase and the meeting button at the foot; the pieces go into the dialog's fields or into those
 * of its name component. Positions are fixed numbers that lean on one another, so moving one part
 * means checking its neighbours. Name also serves the shop's notice.
 */
using Authoring.Art;
using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>The card of a Mewkin.</summary>
sealed class ProfileCard : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UIMewkinDetailDialog>(UIMewkinDetailDialog.AssetPath, Make);
        list.Screen<UIMewkinDetailTreasureBoxDialog>(UIMewkinDetailTreasureBoxDialog.AssetPath, MakeTreasure);
    }

    static void MakeTreasure(SceneObject top, UIMewkinDetailTreasureBoxDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(
            new Vector2(Style.SmallFrame.X, 760), TextIdCommon.CommonDialogTitle.Word(), canClose: false);
        var panel = dialog.window.Owner;
        var cell = ItemLists.MakeCell();
        // The cell is built on its own and then moved in. Its place is applied only after that,
        // because anchors are measured against the parent; it ends at 110 + 250 = 360, 14 above
        // the amount.
        cell.Transform.SetParent(panel.Transform, keepWorld: false);
        Place.At(0.5f, 1, 0, -110, 200, 250).Apply(cell.RectTransform);
        dialog.item = cell.Get<UIItemListItem>()!;
        dialog.amountText = panel.Text("Amount", Place.Top(374, 70, 60), "", Style.Number.Centered());
        // The {0} is a format slot for what was found and has to survive any change of the
        // sentence.
        dialog.itemText = panel.Text("Text", Place.Top(446, 110, 60), "たからばこから\n{0}が でてきたニャ！", Style.Body.Centered());
        // The window is made with canClose: false, which leaves this button as the way on.
        panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 340, 116), Style.Go, "OK").Calls(dialog.OnClickOK);
    }

    static void Make(SceneObject top, UIMewkinDetailDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(
            new Vector2(Style.MediumFrame.X, 1120), TextIdMewkinDetailUI.MewkinDetailProfile.Word());
        var panel = dialog.window.Owner;
        // The four frames lie on the same spot, and their order in the array is the order of the
        // colours, Leaf first and Berry last. The cast gives the list a type that Select can work
        // on.
        dialog.rarityFrames =
        [
            .. ((Color[])[Style.Leaf, Style.Sea, Brush.Violet, Brush.Berry]).Select((color, i) => Frame(panel, $"Frame{i + 1}", color)),
        ];
        dialog.mewkinIcon = Photo(panel);
        // Anchored to both upper corners, so the width follows the window: 428 less than it, which
        // is 372 on the left for the photo and 56 on the right.
        dialog.detailMewkinName = Name(
            panel, new Place(new Vector2(0, 1), Vector2.One, new Vector2(0, 1), new Vector2(372, -100), new Vector2(-428, 116)));
        dialog.rarity = panel.Picture("Rarity", Place.At(0, 1, 372, -228, 84, 84), null);
        dialog.detailMewkinName.heartMax = panel.Picture("Heart", Place.At(0, 1, 470, -228, 84, 84), Icons.Get("heart")).Owner;
        dialog.detailMewkinName.lockToggle = panel.LockToggle("Lock", Place.At(1, 1, -56, -218, 116, 108));
        dialog.detailMewkinName.jobName = panel.Plate("Kind", Place.At(0, 1, 372, -324, 240, 64), "", Style.Sea);
        // Plate returned its label, so the coloured image behind the words is found on the parent.
        dialog.detailMewkinName.paramTag = dialog.detailMewkinName.jobName.Transform.Parent!.Owner.Get<Image>();
        dialog.workingImage = panel.Plate(
            "Working", Place.At(1, 1, -56, -324, 250, 64), TextIdFacilityAndExpedition.IgnoreType_0.Word(),
            Style.Sea).Owner.Transform.Parent!.Owner;
        // The lines begin at 430, 542 and 654, and the last ends at 754. The phrase starts at 1120
        // - 208 - 150 = 762, so a fourth line would not fit without moving something.
        dialog.personality = Line(panel, 0, "cat-happy");
        dialog.favoriteItem = Line(panel, 1, "star");
        dialog.meetAt = Line(panel, 2, "paw");
        dialog.flavorText = panel.Balloon("Phrase", Place.Bottom(208, 150, 56), "", tailAt: null);
        dialog.meetButton = panel.Button("Meet", Place.At(0.5f, 0, 0, 56, 460, 120), Style.Go, "", Icons.Get("heart"))
            .Says(TextIdGame.ItemDetail_Button_Meet).Calls(dialog.OnClickMeet);
    }

    /// <summary>A field for the name with a pencil beside it.</summary>
    internal static UIMewkinDetailName Name(SceneObject parent, Place place)
    {
        var row = parent.Box("Name", place);
        var name = row.Add<UIMewkinDetailName>();
        // The 132 kept free on the right holds the pencil, 120 wide, and a gap of 12.
        name.nameInputField = row.Input("Field", Place.Fill(0, 0, 132, 0), TextIdUserProfile.UserProfileNameEditErrorTitle.Word());
        // The with expression makes a changed copy, so other texts that use the same style keep
        // theirs.
        name.nameInputField.Label!.Style = name.nameInputField.Label.Style with { Size = 46, Weight = FontWeight.ExtraBold, Wrap = false };
        name.editButton = row.IconButton("Edit", Place.At(1, 0.5f, 0, 0, 120, 116), Style.Calm, Icons.Get("edit"));
        return name;
    }

    static Image Frame(SceneObject panel, string name, Color color)
    {
        var frame = panel.Surface(name, Place.At(0, 1, 46, -100, 310, 310), "tag");
        (frame.Color, frame.TouchTarget) = (color, false);
        return frame;
    }

    static Mewkin2DIcon Photo(SceneObject panel)
    {
        // At 56 and 110 with a side of 290, the photo sits 10 inside the 310 frame on every side,
        // which leaves a coloured rim.
        var frame = panel.Surface("Photo", Place.At(0, 1, 56, -110, 290, 290), "well");
        frame.TouchTarget = false;
        var icon = frame.Owner.Add<Mewkin2DIcon>();
        // There is no picture yet, so the image starts disabled; whoever supplies the picture has
        // to enable it too.
        icon.image = frame.Owner.Picture("Picture", Place.Fill(12, 12, 12, 12), null);
        (icon.image.KeepAspect, icon.image.Enabled) = (true, false);
        return icon;
    }

    internal static UIProfileListItem Line(SceneObject panel, int index, string icon, float from = 430)
    {
        var row = panel.Card($"Line{index}", Place.Top(from + index * 112, 100, 56)).Owner;
        var line = row.Add<UIProfileListItem>();
        row.Picture("Icon", Place.At(0, 0.5f, 28, 0, 68, 68), Icons.Get(icon));
        // The title spans the left 45 percent. A width 110 smaller, shifted by 50, starts it at 55
        // + 50 = 105, clear of the icon that ends at 96, and stops it 5 short of the content.
        line.titleText = row.Text(
            "Title",
            new Place(Vector2.Zero, new Vector2(0.45f, 1), new Vector2(0.5f), new Vector2(50, 0), new Vector2(-110, -16)), "",
            Style.Small, Style.Faint);
        line.contentText = row.Text(
            "Content",
            new Place(new Vector2(0.45f, 0), Vector2.One, new Vector2(0.5f), new Vector2(-16, 0), new Vector2(-32, -16)), "",
            Style.Body);
        // Lies within the content's space, starting 24 in from the same 45 percent line, so it and
        // the content text are meant to take turns.
        line.secretImage = row.Picture("Secret", Place.At(0.45f, 0.5f, 24, 0, 64, 64), Icons.Get("help"), Style.Faint);
        return line;
    }
}
