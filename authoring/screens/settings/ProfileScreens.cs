/*
 * Builds the player's card and the window for choosing its picture. Both screens show a scrolling
 * list whose cells come from templates that Declare registers by path and the build methods fetch
 * by the same path. Icon makes the framed portrait for the card and for the cells of the choice
 * alike, so a change there shows in both. Names, values and pictures are left empty for the
 * running screens to fill.
 */
using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>The player's card.</summary>
sealed class ProfileScreens : IContent
{
    const string RecordPath = "UI/Profile/UserRecord", ChoicePath = "UI/Profile/ProfileIcon";

    public void Declare(ContentList list)
    {
        list.Screen<UIUserProfile>(UIUserProfile.AssetPath, MakeProfile);
        list.BuiltIn(RecordPath, static () => Template.From(MakeRecord()));
        list.Screen<UIEditProfileIcon>(UIEditProfileIcon.AssetPath, MakeChoices);
        list.BuiltIn(ChoicePath, static () => Template.From(MakeChoice()));
    }

    static void MakeProfile(SceneObject top, UIUserProfile screen)
    {
        // Made before the window, so it lies behind it and catches touches that miss the window.
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var panel = top.Panel("Window", Place.Center(0, 0, Style.LargeFrame.X, 1420), TextIdMewkinDetailUI.MewkinDetailProfile.Word());
        panel.Add<WideWindowScale>();
        // Panel, unlike Dialog, doesn't hand over a transition, so the transition and the close
        // button are wired here one by one.
        screen.transition = panel.PopTransition();
        panel.CloseButton().Calls(screen.OnClickBack);
        screen.profileIcon = Icon(panel, "Icon", Place.At(0, 1, 56, -108, 230, 230));
        var edit = panel.IconButton("EditIcon", Place.At(0, 1, 208, -262, 120, 116), Style.Calm, Icons.Get("edit"))
            .Calls(screen.OnClickOpenEditProfileIconUI);
        // Lays a touch area over the portrait, as a child of the edit button, so that a touch on
        // the picture counts for the button. The offsets lead back to the icon's place: 208 - 152
        // = 56 and -262 + 154 = -108. When the icon or the button moves, these numbers have to
        // follow.
        edit.Owner.Box("Portrait", Place.At(0, 1, -152, 154, 230, 230)).Add<TouchArea>();
        // Anchored to both upper corners, so the width follows the panel. Starting at 340 and
        // being 396 narrower than the panel leaves 56 free on the right.
        screen.userNameEdit = UserName.Add(
            panel, "Name", new Place(new(0, 1), Vector2.One, new(0, 1), new(340, -108), new(-396, 124)),
            TextIdUserProfile.UserProfileNameEditErrorTitle.Word());
        var id = panel.Box("Id", new Place(new(0, 1), Vector2.One, new(0, 1), new(340, -254), new(-396, 116)));
        id.Text("Label", Place.Fill(8, 60, 0, 0), "ID", Style.Small, Style.Faint);
        // The right inset of 230 keeps a long code clear of the copy button, which is 220 wide.
        screen.userIdText = id.Text("Code", Place.Fill(8, 0, 230, 44), "", Style.Body with { Size = 40, Weight = FontWeight.ExtraBold });
        screen.userIdCopyButton = id.Button("Copy", Place.At(1, 0.5f, 0, 0, 220, 108), Style.Calm, "コピー").Calls(screen.OnClickCopyUserId);
        panel.Divider("Line", Place.Top(404, 8, 56));
        // The inset of 430 starts the records 18 below the divider, which ends at 412.
        screen.recordList = panel.Box("Records", Place.Fill(32, 40, 32, 430)).Add<UIUserRecordList>();
        screen.recordList.scrollView = screen.recordList.Owner.List("List", Place.Fill(), spacing: 12);
        screen.recordList.listItem = ContentBuild.Get<Template>(RecordPath);
    }

    static SceneObject MakeRecord()
    {
        var top = Kit.New("Record", Place.Center(0, 0, 872, 104));
        var row = top.Add<UIUserRecordListItem>();
        top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        // The right inset of 300 is the value's width of 260 plus its margin of 40, so title and
        // value don't run into each other.
        row.title = top.Text("Title", Place.Fill(40, 8, 300, 8), "", Style.Body with { Size = 34 });
        row.value = top.Text("Value", Place.At(1, 0.5f, -40, 0, 260, 80), "", Style.Number with { Align = TextAlign.Right });
        return top;
    }

    /// <summary>
    /// Builds a portrait in layers, from the back: frame, ground, thing, loading sign. Later ones
    /// lie on top, so the order of these steps matters. The frame takes no touches, which leaves
    /// them to whatever the caller puts around it.
    /// </summary>
    static UIProfileIcon Icon(SceneObject parent, string name, Place place)
    {
        var frame = parent.Surface(name, place, "well");
        frame.TouchTarget = false;
        var icon = frame.Owner.Add<UIProfileIcon>();
        // Has to be set before the ground is made, as the ground takes its first sprite from this
        // field.
        icon.defaultBgSprite = Skins.Get("well-ground");
        icon.bgImage = frame.Owner.Picture("Ground", Place.Fill(14, 14, 14, 14), icon.defaultBgSprite);
        icon.bgImageLoader = icon.bgImage.Owner.Add<ImageWithLoading>();
        icon.itemIconRoot = frame.Owner.Box("Thing", Place.Fill(34, 34, 34, 34));
        icon.itemIconImageLoader = icon.itemIconRoot.LoadedPicture("Picture", Place.Fill());
        icon.loadingIcon = frame.Owner.Picture("Loading", Place.Center(0, 0, 90, 90), Icons.Get("paw")).Owner;
        return icon;
    }

    static void MakeChoices(SceneObject top, UIEditProfileIcon screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 1300), "しゃしんを えらぶ");
        var panel = screen.window.Owner;
        // Four cells of 196 with three gaps of 16 take 832, and with 20 on the left 852. The cell
        // size comes from MakeChoice, so change the two together.
        screen.scrollView = panel.GridList("Icons", Place.Fill(32, 210, 32, 96), columns: 4, left: 20, spacing: 16);
        screen.window.FitsList(screen.scrollView);
        screen.listItem = ContentBuild.Get<Template>(ChoicePath);
        // The variable holds the button's icon, not the button, because the sort arrow is what
        // gets exchanged.
        var order = panel.IconButton(
            "Order", Place.At(0, 0, 56, 60, 124, 120), Style.Calm,
            Icons.Get("up")).Calls(screen.OnClickedSortOrder).Owner.FindByName("Icon")!;
        screen.sortAscending = order;
        // Goes up from the icon to the button and puts the second arrow beside the first. The
        // screen holds both and can show the one that fits the order.
        screen.sortDescending = order.Transform.Parent!.Owner.Picture("Down", Place.Center(0, 0, 84, 84), Icons.Get("down")).Owner;
        screen.applyButton = panel.Button("Ok", Place.At(0.5f, 0, 40, 56, 420, 124), Style.Go, "これにする").Calls(screen.window.OnClickOk);
    }

    static SceneObject MakeChoice()
    {
        var top = Kit.New("Choice", Place.Center(0, 0, 196, 196));
        var cell = top.Add<UIEditProfileIconItem>();
        // Made before the icon and 16 larger on all sides, so what shows of it is a rim around the
        // picture.
        cell.selectFrame = top.Surface("Chosen", Place.Fill(-16, -16, -16, -16), "card-chosen").Owner;
        cell.icon = Icon(top, "Icon", Place.Fill());
        top.Add<TouchArea>();
        cell.iconButton = top.Add<Button>().Calls(cell.OnClick).Heard();
        // Plate returns something inside the plate, so the step to its parent is needed: hiding
        // the inner part alone would leave the plate standing.
        cell.unselectable = top.Plate("Now", Place.At(0.5f, 0, 0, 4, 170, 48), "いま これ", Style.Leaf).Owner.Transform.Parent!.Owner;
        return top;
    }
}
