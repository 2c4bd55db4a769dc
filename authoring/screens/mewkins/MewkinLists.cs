/*
 * Builds the two screens on which Mewkins stand four to a row, and the cell they share. Declare
 * hands the builders to the content list; each builder creates objects, stores them in the fields
 * of a screen component and wires the buttons to that component's handlers. A grid holds no cell
 * of its own: MewkinGrid looks the template up by path, so the path it is given has to be
 * registered. MewkinPictures borrows Arrive and Number for its own lists.
 */
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>Shelves on which the player's Mewkins stand.</summary>
sealed class MewkinLists : IContent
{
    /// <summary>
    /// Registers the cell and is also MewkinGrid's default, so both ends of the lookup change
    /// together.
    /// </summary>
    const string CellPath = "UI/WorkerList/MewkinManekinListItem";

    public void Declare(ContentList list)
    {
        list.BuiltIn(CellPath, static () => Template.From(MakeCell<UIMewkinManekinListItem>().Owner));
        list.Screen<UIMewkinManekinList>(UIMewkinManekinList.AssetPath, MakeShelf);
        list.Screen<UISelectMewkin>(UISelectMewkin.AssetPath, MakeChoice);
    }

    static void MakeShelf(SceneObject top, UIMewkinManekinList screen)
    {
        screen.transition = Arrive(top);
        // The ground goes on a box of its own, not on the top object as in MakeChoice, so that
        // screen.bg can be handled apart from the rest.
        screen.bg = top.Box("Back", Place.Fill());
        screen.bg.Ground();
        screen.headerFooter = top.Header("");
        var panel = top.Panel("Panel", Place.Column(1040, 32, 196));
        // The shelf component sits on the panel and keeps a link back to the screen. It answers
        // both farewell buttons, while the clothes and list buttons go to the screen.
        var shelf = screen.mewkinShelf = panel.Add<UIMewkinManekinList_MewkinShelf>();
        (shelf.owner, shelf.grid) = (screen, MewkinGrid(panel, bottom: 172));
        // 238 is one cell with its gap, 226 + 12, so it has to follow the cell's width and the
        // grid's spacing.
        panel.Widens(238, shelf.grid.m_ScrollView);
        shelf.farewellModeButton = panel.Button("FarewellMode", Place.At(1, 0, -32, 36, 290, 112), Style.No, "おわかれ")
            .Calls(shelf.OnFarewellMode);
        // Offsets run leftwards from the right edge. The farewell mode button ends at 32 + 290 =
        // 322, so 336 leaves a gap of 14; 336 + 240 + 14 gives 590 for the next one.
        var clothes = panel.Button(
            "Clothes", Place.At(1, 0, -336, 36, 240, 112), Style.Calm, TextIdMewkinDetailUI.MewkinDetailCloth.Word(),
            Icons.Get("clothes")).Calls(screen.OnClickClothes);
        screen.clothesBadge = clothes.Owner.NewMark();
        var list = panel.IconButton("List", Place.At(1, 0, -590, 36, 120, 112), Style.Calm, Icons.Get("sort")).Calls(screen.OnClickList);
        shelf.ways = [clothes.Owner, list.Owner];
        // Reaches from 32 to 492, over the mode button and into the clothes button, which starts
        // at 336, so it cannot be shown together with them. The ways array gives the shelf hold of
        // the two neighbours.
        shelf.farewellButton = panel.Button("Farewell", Place.At(1, 0, -32, 36, 460, 112), Style.Go, "おわかれする").Calls(shelf.OnClickFarewell);
    }

    static void MakeChoice(SceneObject top, UISelectMewkin screen)
    {
        screen.transition = Arrive(top);
        top.Ground();
        screen.headerFooter = top.Header("");
        var panel = top.Panel("Panel", Place.Column(1040, 32, 196));
        screen.grid = MewkinGrid(panel, bottom: 120);
        panel.Widens(238, screen.grid.m_ScrollView);
    }

    public static UITransitionBase Arrive(SceneObject top)
        => top.Transition(
            Moves.Of("in", new TweenDataFade { Curve = Curve.Linear(0, 0, 0.16f, 1) }),
            Moves.Of("out", new TweenDataFade { Curve = Curve.Linear(0, 1, 0.12f, 0) }));

    public static T MakeCell<T>() where T : UIMewkinManekinListItem, new()
    {
        var top = Kit.New("Mewkin", Place.Center(0, 0, 226, 300));
        var cell = top.Add<T>();
        // Negative margins push the card out by 8 on each side: 226 by 300 becomes 242 by 316. The
        // chosen frame has the same margins, so the two coincide.
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.selectedFrame = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        cell.mewkinManekin = top.Mewkin("Mewkin", Place.At(0.5f, 0, 0, 62, 206, 206));
        cell.nameText = top.Text("Name", Place.Bottom(10, 46, 12), "", (Style.Small with { Size = 30, Wrap = false }).Centered());
        // This veil covers the whole cell at 0.66 opacity, so it must refuse touches or it would
        // stand between the finger and the button.
        var gray = top.Surface("Gray", Place.Fill(), "well");
        (gray.Color, gray.TouchTarget) = (new Color(1, 1, 1, 0.66f), false);
        cell.grayImage = gray.Owner;
        cell.assignBalloon = MakeBalloon(top);
        cell.button = top.Add<Button>();
        cell.button.Target = card;
        cell.button.Calls(cell.OnClick).Heard();
        cell.longTap = top.Add<ButtonLongTap>();
        return cell;
    }

    /// <summary>At the upper corner: the house in which it works, a compass, or a ship.</summary>
    static UISelectCharaAssignBalloon MakeBalloon(SceneObject cell)
    {
        // The component goes on this outer box and only root below it is switched off, so the
        // component's own object stays active. House, ship and compass fill the same square of 96
        // - 2 * 14 = 68 and are meant to take turns.
        var owner = cell.Box("Busy", Place.At(1, 1, 10, 12, 96, 96));
        var balloon = owner.Add<UISelectCharaAssignBalloon>();
        balloon.root = owner.Surface("Root", Place.Fill(), "balloon").Owner;
        balloon.facilityBalloon = balloon.root.Box("House", Place.Fill(14, 14, 14, 14));
        balloon.icon = balloon.facilityBalloon.ThingIcon<UIThumbnailBase>("Icon", Place.Fill());
        balloon.shippingBalloon = balloon.root.Picture("Voyage", Place.Fill(14, 14, 14, 14), Icons.Get("ship")).Owner;
        balloon.expeditionBalloon = balloon.root.Picture("Expedition", Place.Fill(14, 14, 14, 14), Icons.Get("journey")).Owner;
        balloon.root.SetActive(false);
        return balloon;
    }

    /// <summary>Four in a line, with their number at the foot.</summary>
    public static UIMewkinManekinGrid MewkinGrid(SceneObject panel, float bottom, int left = 30, string cell = CellPath)
    {
        var owner = panel.Box("Mewkins", Place.Fill());
        var grid = owner.Add<UIMewkinManekinGrid>();
        // Four cells and three gaps take 4 * 226 + 3 * 12 = 940. In a panel of 1040 the list is
        // 1000 wide, so left 30 leaves 30 on the right as well.
        grid.m_ScrollView = owner.GridList("List", Place.Fill(20, bottom, 20, 28), columns: 4, left, spacing: 12);
        grid.listCell = ContentBuild.Get<Template>(cell);
        grid.emptyBg = owner.EmptyNote("Empty", Place.Fill(20, bottom, 20, 28), "だれも いません", "レベルが あがると なかまが ふえます。");
        grid.countText = Number(owner);
        return grid;
    }

    /// <summary>How many there are, at the foot of their list.</summary>
    public static Label Number(SceneObject list)
    {
        // Only the label is returned. MewkinPictures hides icon and number together by climbing
        // one parent from it, so the label must stay a direct child of this box.
        var count = list.Box("Count", Place.At(0, 0, 44, 40, 240, 84));
        count.Picture("Icon", Place.At(0, 0.5f, 0, 0, 80, 80), Icons.Get("friends"));
        return count.Text("Text", Place.Fill(96, 4, 0, 4), "", Style.Number with { Align = Engine.Text.TextAlign.Left });
    }
}
