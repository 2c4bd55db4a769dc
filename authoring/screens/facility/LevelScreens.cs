/*
 * Builds the lists of levels for a house, the bridge and the port, and the pieces that tell of the
 * next level. Declare registers the three popups; their builders share AddWindow for the frame and
 * AddGauge for the stars, and each leaves one cell in the popup as a template. AddWay, AddInfo,
 * AddPortInfo and AddBridgeInfo are public, so that other screens can set the same pieces into
 * their own layouts. Builders only make objects and fill fields; the texts left empty here get
 * their words from the components.
 */
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The levels of a house: a row of stars, what the next one brings, and a list of all.</summary>
sealed class LevelScreens : IContent
{
    /// <summary>
    /// Four recipes make a row, and the list of levels has room for twelve, which is three rows.
    /// LineWidth is bound to this: the recipe grid below fills it to the last unit.
    /// </summary>
    const int Levels = 5, RecipesInRow = 4, MostRecipes = 12;
    const float LineWidth = 800;

    public void Declare(ContentList list)
    {
        list.Screen<UIFacilityLevelPopup>(UIFacilityLevelPopup.AssetPath, MakeList);
        list.Screen<UIFishingLevelListDialog>(UIFishingLevelListDialog.AssetPath, MakeBridgeList);
        list.Screen<UIShippingLevelPopup>(UIShippingLevelPopup.AssetPath, MakePortList);
    }

    /// <summary>A star for each level that is reached.</summary>
    public static UIFacilityLevelGauge AddGauge(SceneObject parent, Place place, float size, bool isLastBig = false)
    {
        var owner = parent.Box("Levels", place);
        var gauge = owner.Add<UIFacilityLevelGauge>();
        // The gauge is given the root of the stars and not the single stars, so nothing but stars
        // should be put under it.
        gauge.root = owner.Box("Stars", Place.Fill()).RectTransform;
        gauge.layoutGroup = gauge.root.Owner.Add<HorizontalLayout>();
        (gauge.layoutGroup.Spacing, gauge.layoutGroup.Align) = (2, new Vector2(0.5f));
        (gauge.normalSize, gauge.bigSize, gauge.IsShowLevelBig) = (size, size * 1.3f, isLastBig);
        // Lit is made after Dim and covers it, so a star goes dark by hiding Lit alone. At size 54
        // the row takes 5 × 54 + 4 × 2 = 278, which fits the 306 inside the pill of AddWay.
        for (var i = 0; i < Levels; i++)
        {
            var star = gauge.root.Owner.Box($"Star{i + 1}", Place.Center(0, 0, size, size));
            star.Picture("Dim", Place.Fill(), Icons.Get("star-empty"));
            star.Picture("Lit", Place.Fill(), Icons.Get("star"));
            var flash = star.Add<SimpleTweenSequencePlayer>();
            (flash.list, flash.isPlayOnEnable) = ([Moves.PopIn()], false);
        }
        // Plate returns the label, not the plate around it. The parent is taken so that hiding
        // levelMax hides the ground together with the word; the same step recurs wherever a plate
        // is to be shown or hidden.
        gauge.levelMax = owner.Plate("Highest", Place.Center(0, 0, 220, 54), "さいこうレベル", Style.Go.Bottom).Transform.Parent!.Owner;
        return gauge;
    }

    /// <summary>How far a place has come, and the button that raises it; a tap on the stars tells of all levels.</summary>
    public static (UIFacilityLevelGauge Gauge, Button Up, SceneObject Mark) AddWay(SceneObject root, Action tell, Action raise)
    {
        var paper = root.Surface("Paper", Place.At(0, 0.5f, 0, 0, 330, 76), "pill");
        // The button lies on the pill itself, so a tap anywhere on the stars calls tell, while
        // only the button beside it calls raise.
        paper.Owner.Add<Button>().Heard().Calls(tell).Roomy().Target = paper;
        var gauge = AddGauge(paper.Owner, Place.Fill(12, 6, 12, 6), 54);
        var up = root.Button("LevelUp", Place.At(1, 0.5f, 0, 0, 176, 80), Style.Go, "アップ").Calls(raise)
            .Roomy().Marked(MarkerName.Assign_Button_GradeUp);
        // Again the parent of the label is wanted, here so that the whole badge moves and can be
        // hidden. The shift is added to the place that Badge has chosen and does not replace it.
        var mark = up.Owner.Badge("!").Transform.Parent!.Owner;
        // On so small a button it would lie on the word.
        mark.RectTransform.AnchoredPosition += new Vector2(20, 18);
        return (gauge, up, mark);
    }

    static UIWindow AddWindow(SceneObject top)
    {
        // The touch area is made before the frame and so lies under it, where it catches taps
        // beside the window.
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        return top.Frame(new(Style.LargeFrame.X, 1180), TextIdCollectionUI.Detail_GradeUp_Title.Word());
    }

    static void MakeList(SceneObject top, UIFacilityLevelPopup popup)
    {
        popup.window = AddWindow(top);
        var panel = popup.window.Owner;
        popup.transitionPopup = panel.PopTransition();
        popup.scrollView = panel.List("Levels", Place.Fill(24, 36, 24, 84));
        popup.cell = AddCell(panel);
    }

    static UIFacilityLevelPopupCell AddCell(SceneObject panel)
    {
        var owner = panel.Box("Level", Place.Center(0, 0, 900, 440));
        var cell = owner.Add<UIFacilityLevelPopupCell>();
        // The group lets the whole cell be faded at once, card, stars and texts together.
        cell.group = owner.Add<CanvasGroup>();
        owner.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        // The badge and the plate below stand in the same top right corner. They are handed over
        // as separate roots so that one can be hidden while the other shows.
        cell.completeBadge = owner.Picture("Done", Place.At(1, 1, -16, -12, 84, 84), Icons.Get("done")).Owner;
        cell.lvText = owner.Plate("From", Place.At(1, 1, -14, -20, 212, 56), "", Style.No.Bottom);
        cell.lvRoot = cell.lvText.Transform.Parent!.Owner;
        // Takes the card, the badge and the plate out of the column, which are all the children
        // there are at this point. The loop must stay before AddInfo: the info is the one child
        // that the column has to measure, and if it were ignored too, the cell's height would no
        // longer follow it.
        foreach (var part in owner.Transform.Children)
            part.Owner.Add<LayoutElement>().Ignore = true;
        // Some levels bring much, some little.
        owner.Column(new Vector4(20, 12, 20, 20), 0);
        // The 440 given above is only a start; the fitter sets the height to what the info asks
        // for plus the padding of the column.
        owner.Add<SizeFitter>().Vertical = FitMode.Preferred;
        cell.info = AddInfo(owner, Place.Center(0, 0, 860, 400), MostRecipes);
        cell.info.tellsEachRecipe = true;
        return cell;
    }

    static void MakeBridgeList(SceneObject top, UIFishingLevelListDialog dialog)
    {
        dialog.window = AddWindow(top);
        var panel = dialog.window.Owner;
        dialog.transition = panel.PopTransition();
        dialog.scrollView = panel.List("Levels", Place.Fill(24, 36, 24, 84));
        var owner = panel.Box("Level", Place.Center(0, 0, 900, 196));
        var cell = dialog.cellTemplate = owner.Add<UIFishingLevelListCell>();
        (cell.imageGroup, owner.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget) = (owner.Add<CanvasGroup>(), false);
        // The cell is 196 high: the stars end at 14 + 84 = 98 and the text takes 18 + 64 = 82 from
        // below, which leaves 16 between them.
        cell.levelGauge = AddGauge(owner, Place.Top(14, 84, 40), 66);
        cell.nameText = owner.Text("What", Place.Bottom(18, 64, 40), "", Style.Body.Centered());
        cell.levelText = owner.Plate("From", Place.At(1, 1, -14, -20, 212, 56), "", Style.No.Bottom);
        cell.levelRoot = cell.levelText.Transform.Parent!.Owner;
    }

    static void MakePortList(SceneObject top, UIShippingLevelPopup popup)
    {
        popup.window = AddWindow(top);
        var panel = popup.window.Owner;
        popup.transitionPopup = panel.PopTransition();
        popup.scrollView = panel.List("Levels", Place.Fill(24, 36, 24, 84));
        var owner = panel.Box("Level", Place.Center(0, 0, 900, 256));
        var cell = popup.cellTemplate = owner.Add<UIShippingLevelPopupCell>();
        cell.group = owner.Add<CanvasGroup>();
        owner.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.levelGauge = AddGauge(owner, Place.Top(14, 84, 40), 66);
        // In a cell of 256 the stars take 98 from above and the effects 14 + 136 = 150 from below,
        // so 8 are left between them.
        cell.effects = AddPortEffects(owner, Place.Bottom(14, 136, 50));
        cell.completeBadge = owner.Picture("Done", Place.At(1, 1, -16, -12, 84, 84), Icons.Get("done")).Owner;
        cell.lvText = owner.Plate("From", Place.At(1, 1, -14, -20, 212, 56), "", Style.No.Bottom);
        cell.lvRoot = cell.lvText.Transform.Parent!.Owner;
    }

    /// <summary>What a level of the port brings.</summary>
    public static UIShippingNextLevelInfo AddPortInfo(SceneObject parent, Place place)
    {
        var owner = parent.Box("Info", place);
        var info = owner.Add<UIShippingNextLevelInfo>();
        // The effects start at 130 and are 136 high, so the place passed in must be at least 266
        // high to hold them.
        info.levelGauge = AddGauge(owner, Place.Top(16, 96, 40), 74, isLastBig: true);
        info.effects = AddPortEffects(owner, Place.Top(130, 136, 20));
        return info;
    }

    static UIShippingNextLevelEffectiveBase[] AddPortEffects(SceneObject parent, Place place)
    {
        // Two lines of 62 with 8 between them take 132 of the 136 that both callers give. A third
        // effect would need a higher place in both.
        var owner = parent.Box("Effects", place);
        var room = owner.Box("Hold", Place.Top(0, 62)).Add<UIShippingNextLevelEffectiveAddReserve>();
        (room.label, room.addReserveText) = Line(room.Owner);
        var speed = owner.Box("Speed", Place.Top(70, 62)).Add<UIShippingNextLevelEffectiveSpeedUp>();
        (speed.label, speed.valueText) = Line(speed.Owner);
        return [room, speed];
    }

    /// <summary>What a level of the bridge brings.</summary>
    public static UIFishingNextLevelInfo AddBridgeInfo(SceneObject parent, Place place)
    {
        var owner = parent.Box("Info", place);
        var info = owner.Add<UIFishingNextLevelInfo>();
        info.levelGauge = AddGauge(owner, Place.Top(24, 96, 40), 74, isLastBig: true);
        info.spotNameText = owner.Text("What", Place.Top(150, 80, 40), "", Style.Body.Centered() with { Size = 44 });
        return info;
    }

    /// <summary>
    /// For a single next level one row of recipes is enough; the list of all levels asks for
    /// MostRecipes through the private overload.
    /// </summary>
    public static UIFacilityNextLevelInfo AddInfo(SceneObject parent, Place place) => AddInfo(parent, place, RecipesInRow);

    static UIFacilityNextLevelInfo AddInfo(SceneObject parent, Place place, int recipes)
    {
        var owner = parent.Box("Info", place);
        var info = owner.Add<UIFacilityNextLevelInfo>();
        // The column sets the heights of its children, so a part that is switched off leaves no
        // hole and the rest moves up.
        var column = owner.Add<VerticalLayout>();
        (column.Spacing, column.Align, column.ControlHeight) = (8, new Vector2(0.5f, 1), true);
        // The last star may grow to 74 × 1.3 = 96.2, which is why this box is 96 high.
        info.levelGauge = AddGauge(owner, Place.Center(0, 0, 600, 96), 74, isLastBig: true);
        var reserve = info.effectiveAddReserve = owner.Box(
            "Queue", Place.Center(0, 0, LineWidth, 60)).Add<UIFacilityNextLevelEffectiveAddReserve>();
        (reserve.label, reserve.addReserveText) = Line(reserve.Owner);
        var all = info.effectiveAllRecipe = owner.Box(
            "All", Place.Center(0, 0, LineWidth, 60)).Add<UIFacilityNextLevelEffectiveSpeedUpAll>();
        (all.labelText, all.effectiveText) = Line(all.Owner, 330);
        // These three boxes hold only anchored children and have no height of their own to report,
        // so the column would press them flat. Each is given the height it was made with, 96 or
        // 60; the -1 leaves the width open.
        foreach (var line in (ReadOnlySpan<Component>)[info.levelGauge, reserve, all])
            line.Owner.Add<LayoutElement>().Preferred = new Vector2(-1, line.Owner.RectTransform.SizeDelta.Y);
        info.recipeRoot = owner.Box("Recipes", Place.Center(0, 0, LineWidth, 168));
        info.recipeRoot.Column(default, 4);
        info.recipeRoot.Text("Label", Place.Fill(), TextIdFacilityAndExpedition.Facility_LevelUp_Info_Recipe.Word(), Style.Body);
        // Four cells of 188 with three gaps of 16 are 752 + 48 = 800, just LineWidth. Twelve
        // recipes make three rows: 3 × 112 + 2 × 8 = 352. Change the cell, the gap or the count
        // only together.
        var rows = info.recipeRoot.Box("Rows", Place.Fill()).Add<GridLayout>();
        rows.CellSize = new Vector2(188, 112);
        rows.Spacing = new Vector2(16, 8);
        rows.Align = new Vector2(0.5f);
        rows.Count = RecipesInRow;
        info.effectiveRecipe = [.. Enumerable.Range(0, recipes).Select(i => AddRecipe(rows.Owner, i))];
        return info;
    }

    /// <summary>
    /// The label stops 20 before the value. On a line of 800 the default leaves it 800 - 220 = 580,
    /// and the 330 used for all recipes leaves 450.
    /// </summary>
    static (Label, Label) Line(SceneObject owner, float width = 200) =>
    (
        owner.Text("Label", Place.Fill(0, 0, width + 20, 0), "", Style.Body),
        owner.Text("Value", Place.At(1, 0.5f, 0, 0, width, 60), "", Style.Number with { Size = 46 }, Style.Go.Bottom)
    );

    static UIFacilityNextLevelEffectiveSpeedUpRecipe AddRecipe(SceneObject row, int number)
    {
        // The grid overrides this size with its own cell of 188 by 112, so the parts inside are
        // anchored to the edges and not measured from 196.
        var owner = row.Box($"Recipe{number}", Place.Center(0, 0, 196, 120));
        var recipe = owner.Add<UIFacilityNextLevelEffectiveSpeedUpRecipe>();
        // The well gives up its touches; the thumbnail's own image is what tells the name when it
        // is tapped.
        owner.Surface("Well", Place.At(0, 0.5f, 0, 0, 100, 100), "well").TouchTarget = false;
        recipe.recipeThumbnail = owner.ThingIcon<UIThumbnailBase>("Thing", Place.At(0, 0.5f, 8, 0, 84, 84));
        recipe.recipeThumbnail.TellsItsName(recipe.recipeThumbnail.iconImage);
        recipe.secretImage = owner.Picture("Secret", Place.At(0, 0.5f, 14, 0, 72, 72), Icons.Get("help"), Style.Faint).Owner;
        // Before, arrow and after stand one below the other at the right edge, so the change is
        // read downwards: faint and small first, then large and in colour.
        recipe.beforeText = owner.Text("Before", Place.At(1, 1, 0, -8, 90, 40), "", Style.Number with { Size = 28 }, Style.Faint);
        recipe.arrow = owner.Picture("Arrow", Place.At(1, 0.5f, -30, 4, 36, 36), Icons.Get("down"), Style.Faint).Owner;
        recipe.afterText = owner.Text("After", Place.At(1, 0, 0, 4, 90, 48), "", Style.Number with { Size = 36 }, Style.Go.Bottom);
        return recipe;
    }
}
