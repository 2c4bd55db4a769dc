/*
 * Builds the lists that show Mewkins as small pictures, the windows around them and the panels
 * that go with them. Declare registers cells and panels as templates and screens as builders;
 * MakeWorkers and MakeSelect each serve two asset paths through a flag. Grid joins a
 * UIMewkinManekinGrid to a cell template found by path, whereas MakeSelect gives its screen a
 * plain scroll view and the template. Window supplies the frame for three of the screens, while
 * MakeList lays its panel straight on the screen.
 */
using Engine.Text;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>Lists of Mewkins in small pictures: to look through, to say goodbye to several, or to choose somebody for something.</summary>
sealed class MewkinPictures : IContent
{
    /// <summary>
    /// CellPath is Grid's default, SelectPath is the same cell with a mark for choosing several,
    /// and ChoicePath is the cell of MakeSelect. Each constant both registers a template and looks
    /// it up.
    /// </summary>
    const string CellPath = "UI/WorkerList/MewkinListItem",
        SelectPath = "UI/WorkerList/SelectCharaListItem",
        ChoicePath = "UI/Common/SelectChara/SelectCharaItem";
    const int Columns = 5, Stars = 5;
    /// <summary>
    /// Shared by the ability panel, the best panel and the room MakeSelect keeps for panels, so
    /// that the three stay equally tall.
    /// </summary>
    const float PanelsHeight = 330;

    public void Declare(ContentList list)
    {
        list.BuiltIn(CellPath, static () => Template.From(MakeCell<UIMewkinListItem>().Owner));
        list.BuiltIn(SelectPath, static () => Template.From(MakeSelectable()));
        list.BuiltIn(ChoicePath, static () => Template.From(MakeChoice()));
        list.BuiltIn(UISelectCharaParam.AssetPath, static () => Template.From(MakeAbilities()));
        list.BuiltIn(UISelectCharaCurriculum.AssetPath, static () => Template.From(MakeBest()));
        list.BuiltIn(UIDeleteCharasDialogContent.AssetPath, static () => Template.From(MakeFarewell()));
        list.Screen<UIMewkinList>(UIMewkinList.AssetPath, MakeList);
        list.Screen<UISelectMultipleChara>(UISelectMultipleChara.AssetPath, MakeMultiple);
        // One component is registered under two paths and the flag decides the layout. Static
        // lambdas capture nothing, so the flag is written out in each.
        list.Screen<UIWorkerList>(UIWorkerList.AssetPath, static (top, screen) => MakeWorkers(top, screen, hasParam: false));
        list.Screen<UIWorkerList>(UIWorkerList.AssetPath_ParamSkill, static (top, screen) => MakeWorkers(top, screen, hasParam: true));
        list.Screen<UISelectChara>(UISelectChara.PathWithPanels, static (top, screen) => MakeSelect(top, screen, hasPanels: true));
        list.Screen<UISelectChara>(UISelectChara.PathWithoutPanels, static (top, screen) => MakeSelect(top, screen, hasPanels: false));
    }

    static void MakeList(SceneObject top, UIMewkinList screen)
    {
        screen.transition = MewkinLists.Arrive(top);
        top.Ground();
        screen.headerFooter = top.Header("");
        var panel = top.Panel("Panel", Place.Column(1040, 32, 196));
        // The wider left margin centres the cells. Of 1040 the list keeps 970; left 20 and 5 * 172
        // + 4 * 10 = 900 leave 50 on its right, so with the margins both sides come to 70.
        screen.grid = Grid(panel, Place.Fill(50, 172, 20, 28));
        // 182 is one cell with its gap, 172 + 10.
        panel.Widens(182, screen.grid.m_ScrollView);
        screen.sortButton = FullScreenFrame.MakeSort(panel.Box("Sort", Place.At(1, 0, -336, 36, 470, 112)));
        panel.Button("Farewell", Place.At(1, 0, -32, 36, 290, 112), Style.No, "おわかれ").Calls(screen.OnClickDelete);
    }

    /// <summary>With their number at the foot.</summary>
    static UIMewkinManekinGrid Grid(SceneObject panel, Place place, string cell = CellPath)
    {
        // The component sits on the box, and list, note and count are built below it. The list and
        // the empty note get the same place, so the note stands where the cells would be.
        var grid = panel.Box("Mewkins", Place.Fill()).Add<UIMewkinManekinGrid>();
        grid.m_ScrollView = grid.Owner.GridList("List", place, Columns, left: 20, spacing: 10);
        grid.listCell = ContentBuild.Get<Template>(cell);
        grid.emptyBg = grid.Owner.EmptyNote("Empty", place, "だれも いません", "レベルが あがると なかまが ふえます。");
        grid.countText = MewkinLists.Number(grid.Owner);
        return grid;
    }

    static void MakeMultiple(SceneObject top, UISelectMultipleChara screen)
    {
        var panel = Window(top, out screen.window, out screen.transition);
        screen.descriptionLabel = panel.Text("Description", Place.Top(84, 80, 56), "", Style.Body.Centered());
        screen.grid = Grid(panel, Place.Fill(24, 330, 24, 176), SelectPath);
        // The label's parent is the box made by MewkinLists.Number, so icon and number disappear
        // together, while countText still points to a label that the grid can write to.
        screen.grid.countText.Transform.Parent!.Owner.SetActive(false);
        screen.selectCountLabel = panel.Text("Chosen", Place.At(0, 0, 56, 222, 400, 80), "", Style.Body);
        screen.sortButton = FullScreenFrame.MakeSort(panel.Box("Sort", Place.At(1, 0, -56, 204, 500, 112)));
        (screen.decideButtonOK, screen.decideBtnOKLabel) = Decide("Ok", Style.Go);
        (screen.decideButtonAlert, screen.decideBtnAlertLabel) = Decide("Alert", Style.No);

        (Button, Label) Decide(string name, ButtonKind kind)
        {
            // Both buttons take the same spot and the same handler and differ in name and style.
            // The screen receives each with its label, so it can choose between them and change
            // their words.
            var button = panel.Button(name, Place.At(0.5f, 0, 0, 56, 460, 124), kind, "けってい").Calls(screen.OnClickDecide);
            return (button, TextOf(button));
        }
    }

    /// <summary>
    /// Relies on the button's label being a child named "Text". If there is no such child, this
    /// throws while the screen is being built; if the child has no Label, the null is passed on to
    /// the caller.
    /// </summary>
    static Label TextOf(Button button) => button.Owner.FindByName("Text")!.Get<Label>()!;

    static SceneObject Window(SceneObject top, out UIWindow window, out UITransitionBase transition)
    {
        // Fills the whole screen and is made before the frame, so that touches beside the window
        // land here and not on what lies below.
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        window = top.Frame(new Vector2(Style.LargeFrame.X, 1560), "みゅーきん");
        transition = window.Owner.PopTransition();
        return window.Owner;
    }

    static void MakeWorkers(SceneObject top, UIWorkerList screen, bool hasParam)
    {
        var panel = Window(top, out screen.window, out screen.m_Transition);
        // With the wanted ability on top, which ends at 100 + 104 = 204, the list begins at 236.
        // Without it the list moves up to 100 and paramItem is not set.
        screen.grid = Grid(panel, Place.Fill(24, 210, 24, hasParam ? 236 : 100));
        screen.grid.countText.Transform.Parent!.Owner.SetActive(false);
        if (hasParam)
            screen.paramItem = MewkinCard.MakeAbility(panel, "Wanted", Place.Top(100, 104, 40));
        screen.deleteButton = panel.Button("Farewell", Place.At(0, 0, 48, 56, 470, 116), Style.Calm, "").Calls(screen.OnClickDelete);
        // The button is made without words, so the screen needs the label to supply them.
        screen.deleteButtonText = TextOf(screen.deleteButton);
        screen.decideButton = panel.Button("Decide", Place.At(1, 0, -48, 56, 380, 116), Style.Go, "けってい").Calls(screen.OnClickDecide);
    }

    static void MakeSelect(SceneObject top, UISelectChara screen, bool hasPanels)
    {
        var panel = Window(top, out screen.window, out screen.transition);
        // With panels the list begins at 330 + 110 = 440, just below their end at 96 + 330 = 426.
        // Without them it begins at 100 and leftMenuRoot is not set, so code using that field must
        // not take it for granted.
        screen.scrollView = panel.GridList(
            "List", Place.Fill(24, 210, 24, hasPanels ? PanelsHeight + 110 : 100), Columns, left: 16, spacing: 10);
        screen.cellTemplate = ContentBuild.Get<Template>(ChoicePath);
        if (hasPanels)
        {
            // Only an empty row is made here. The ability and best panels, 600 and 270 wide, would
            // take 886 side by side with the gap of 16.
            screen.leftMenuRoot = panel.Box("Panels", Place.Top(96, PanelsHeight, 40)).RectTransform;
            screen.leftMenuRoot.Owner.Add<HorizontalLayout>().Spacing = 16;
        }
        screen.sortButton = FullScreenFrame.MakeSort(panel.Box("Sort", Place.At(0, 0, 56, 60, 480, 112)));
        screen.okButton = panel.Button("Ok", Place.At(1, 0, -56, 56, 380, 124), Style.Go, "けってい").Calls(screen.OnOKButton);
    }

    static SceneObject MakeSelectable()
    {
        // The type argument matters: selectedIcon belongs to this component and is not among the
        // fields that MakeCell fills.
        var cell = MakeCell<UISelectCharaListItem>();
        cell.selectedIcon = cell.Owner.Picture("Mark", Place.At(0, 1, -4, 4, 60, 60), Icons.Get("done")).Owner;
        return cell.Owner;
    }

    static T MakeCell<T>() where T : UIMewkinListItem, new()
    {
        var top = Kit.New("Mewkin", Place.Center(0, 0, 172, 212));
        var cell = top.Add<T>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.selectedFrame = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        // The icon brings its own name label. The cell points to that same label instead of adding
        // a second one, so a change through either field shows in both.
        var icon = top.MewkinIcon("Icon", Place.Fill(8, 4, 8, 8));
        (cell.icon, cell.nameText) = (icon, icon.nameText!);
        cell.captionText = top.Plate("Busy", Place.At(0.5f, 0, 0, 56, 152, 44), "", Style.Sea);
        // Plate returns the label inside it; its parent is the plate, so captionObj switches text
        // and background as one.
        cell.captionObj = cell.captionText.Transform.Parent!.Owner;
        cell.LockIcon = top.Picture("Lock", Place.At(1, 1, 4, 4, 56, 56), Icons.Get("lock"));
        cell.grayImage = Gray(top);
        cell.button = top.Add<Button>().Calls(cell.OnClick).Heard();
        cell.button.Target = card;
        cell.longTap = top.Add<ButtonLongTap>();
        return cell;
    }

    /// <summary>
    /// Lays white at 0.66 over the cell and lets touches through to the button. It returns the
    /// object, not the surface, because grayImage in both kinds of cell takes an object.
    /// </summary>
    static SceneObject Gray(SceneObject cell)
    {
        var gray = cell.Surface("Gray", Place.Fill(), "well");
        (gray.Color, gray.TouchTarget) = (new Color(1, 1, 1, 0.66f), false);
        return gray.Owner;
    }

    static SceneObject MakeChoice()
    {
        var top = Kit.New("Choice", Place.Center(0, 0, 170, 212));
        var cell = top.Add<UISelectCharaItem>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.selectedFrame = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        cell.mewkinIcon = top.MewkinIcon<Mewkin2DIconWithSkillIcon>("Icon", Place.Fill(8, 4, 8, 8));
        // Stands for choosing nobody. Cross and words hang on one box, so they come and go
        // together, in the same space the icon uses.
        cell.removeCellImage = top.Box("Nobody", Place.Fill());
        cell.removeCellImage.Picture("Cross", Place.Center(0, 22, 96, 96), Icons.Get("cross"), Style.Faint);
        cell.removeCellImage.Text("Text", Place.Bottom(12, 44, 8), "なし", Style.Small.Centered());
        cell.grayImage = Gray(top);
        cell.ignoreTypeText = top.Text("Why", Place.Fill(8, 60, 8, 8), "", (Style.Small with { Weight = FontWeight.ExtraBold }).Centered());
        cell.cellBotton = top.Add<Button>().Heard();
        cell.cellBotton.Target = card;
        cell.longTap = top.Add<ButtonLongTap>();
        return top;
    }

    /// <summary>All six, in two columns.</summary>
    static SceneObject MakeAbilities()
    {
        var top = Kit.New("Abilities", Place.Center(0, 0, 600, PanelsHeight));
        top.Surface("Well", Place.Fill(), "well").TouchTarget = false;
        var panel = top.Add<UISelectCharaParam>();
        // The remainder picks the column and the whole-number division the row: i = 3 gives x = 16
        // + 290 = 306 and y = -16 - 102 = -118. Three rows of 94 with gaps of 8 end at 16 + 282 +
        // 16 = 314, inside the panel's 330.
        panel.paramItems =
        [
            .. Enumerable.Range(0, 6).Select(i => MakeStars(top, Place.At(0, 1, 16 + i % 2 * 290, -16 - i / 2 * 102, 280, 94))),
        ];
        return top;
    }

    static UISelectCharaParamItem MakeStars(SceneObject parent, Place place)
    {
        var row = parent.Box("Ability", place);
        var item = row.Add<UISelectCharaParamItem>();
        item.frame = row.Surface("Frame", Place.Fill(), "tag");
        item.frame.TouchTarget = false;
        item.textParam = row.Text("Name", Place.Top(4, 42, 12), "", Style.Small.Centered());
        item.gauges = [.. Enumerable.Range(0, Stars).Select(i => Star(row, i))];
        return item;
    }

    static Image Star(SceneObject row, int index)
    {
        // Places count from the middle: (index - 2) * 44 gives -88, -44, 0, 44 and 88, so stars 40
        // wide stand 4 apart. Dividing by 2f keeps the half that an even number of stars would
        // need to stay centred.
        var place = row.Box("Star", Place.At(0.5f, 0, (index - (Stars - 1) / 2f) * 44, 6, 40, 40));
        place.Picture("Empty", Place.Fill(), Icons.Get("star-empty"));
        // Only the full star is returned. Being of the filled kind it can be shown in part, and
        // the empty star in the same place shows through where it is not filled.
        var full = place.Picture("Full", Place.Fill(), Icons.Get("star"));
        full.Kind = ImageKind.Filled;
        return full;
    }

    static SceneObject MakeBest()
    {
        var top = Kit.New("Best", Place.Center(0, 0, 270, PanelsHeight));
        top.Surface("Well", Place.Fill(), "well").TouchTarget = false;
        var panel = top.Add<UISelectCharaCurriculum>();
        top.Text("Title", Place.Top(24, 56, 12), TextIdMewkinDetailUI.MewkinDetailDataParam.Word(), Style.Small.Centered(), Style.Faint);
        panel.textCurrentCarriculum = top.Text("Best", Place.Top(96, 80, 12), "", Style.Title.Centered());
        panel.textCurrentSkill = top.Text("Level", Place.Top(190, 80, 12), "", Style.Number.Centered());
        return top;
    }

    static SceneObject MakeFarewell()
    {
        // This is the inside of a dialog, so it brings no frame, transition or buttons. The body
        // takes the upper 110 and the balloon reaches from 20 to 190 above the foot, which leaves
        // 30 between them.
        var top = Kit.New("Farewell", Place.Center(0, 0, 760, 330));
        var content = top.Add<UIDeleteCharasDialogContent>();
        content.dialogBodyText = top.Text("Body", Place.Top(0, 110), "", Style.Body.Centered());
        content.messageText = top.Balloon("Message", Place.Bottom(20, 170, 40), "", tailAt: null);
        return top;
    }
}
