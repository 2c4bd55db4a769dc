using System.Numerics;
using Engine;
using Engine.Text;
using Engine.UI;
using Mewkin2;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The levels of a house: a row of stars, what the next one brings, and a list of all.</summary>
sealed class LevelScreens : IContent
{
    const int Levels = 5, Recipes = 4;
    const float LineWidth = 800;

    public void Declare(ContentList list)
    {
        list.Screen<UIFacilityLevelPopup>(UIFacilityLevelPopup.AssetPath, MakeList);
    }

    /// <summary>A star for each level that is reached.</summary>
    public static UIFacilityLevelGauge AddGauge(SceneObject parent, Place place, float size, bool isLastBig = false)
    {
        var owner = parent.Box("Levels", place);
        var gauge = owner.Add<UIFacilityLevelGauge>();
        gauge.root = owner.Box("Stars", Place.Fill()).RectTransform;
        gauge.layoutGroup = gauge.root.Owner.Add<HorizontalLayout>();
        (gauge.layoutGroup.Spacing, gauge.layoutGroup.Align) = (2, new Vector2(0.5f));
        (gauge.normalSize, gauge.bigSize, gauge.IsShowLevelBig) = (size, size * 1.3f, isLastBig);
        for (var i = 0; i < Levels; i++)
        {
            var star = gauge.root.Owner.Box($"Star{i + 1}", Place.Center(0, 0, size, size));
            star.Picture("Dim", Place.Fill(), Icons.Get("star-empty"));
            star.Picture("Lit", Place.Fill(), Icons.Get("star"));
            var flash = star.Add<SimpleTweenSequencePlayer>();
            (flash.list, flash.isPlayOnEnable) = ([Moves.PopIn()], false);
        }
        gauge.levelMax = owner.Plate("Highest", Place.Center(0, 0, 220, 54), "さいこうレベル", Style.Go.Bottom).Transform.Parent!.Owner;
        return gauge;
    }

    static void MakeList(SceneObject top, UIFacilityLevelPopup popup)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        popup.window = top.Frame(new(Style.LargeFrame.X, 1180), "レベル");
        var panel = popup.window.Owner;
        popup.transitionPopup = panel.PopTransition();
        popup.scrollView = panel.List("Levels", Place.Fill(24, 36, 24, 84));
        popup.cell = AddCell(panel);
    }

    static UIFacilityLevelPopupCell AddCell(SceneObject panel)
    {
        var owner = panel.Box("Level", Place.Center(0, 0, 900, 316));
        var cell = owner.Add<UIFacilityLevelPopupCell>();
        owner.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.info = AddInfo(owner, Place.Fill(20, 12, 20, 12));
        cell.completeBadge = owner.Picture("Done", Place.At(1, 1, -16, -12, 84, 84), Icons.Get("done")).Owner;
        cell.lvText = owner.Plate("From", Place.At(1, 1, -20, -20, 250, 56), "", Style.No.Bottom);
        cell.lvRoot = cell.lvText.Transform.Parent!.Owner;
        return cell;
    }

    public static UIFacilityNextLevelInfo AddInfo(SceneObject parent, Place place)
    {
        var owner = parent.Box("Info", place);
        var info = owner.Add<UIFacilityNextLevelInfo>();
        var column = owner.Add<VerticalLayout>();
        (column.Spacing, column.Align) = (8, new Vector2(0.5f, 1));
        info.levelGauge = AddGauge(owner, Place.Center(0, 0, 600, 96), 74, isLastBig: true);
        var reserve = info.effectiveAddReserve = owner.Box("Queue", Place.Center(0, 0, LineWidth, 60)).Add<UIFacilityNextLevelEffectiveAddReserve>();
        (reserve.label, reserve.addReserveText) = Line(reserve.Owner);
        var all = info.effectiveAllRecipe = owner.Box("All", Place.Center(0, 0, LineWidth, 60)).Add<UIFacilityNextLevelEffectiveSpeedUpAll>();
        (all.labelText, all.effectiveText) = Line(all.Owner);
        info.recipeRoot = owner.Box("Recipes", Place.Center(0, 0, LineWidth, 124));
        var recipes = info.recipeRoot.Add<HorizontalLayout>();
        (recipes.Spacing, recipes.Align) = (16, new Vector2(0.5f));
        info.effectiveRecipe = [.. Enumerable.Range(0, Recipes).Select(i => AddRecipe(recipes.Owner, i))];
        return info;
    }

    static (Label, Label) Line(SceneObject owner) =>
    (
        owner.Text("Label", Place.Fill(0, 0, 220, 0), "", Style.Body),
        owner.Text("Value", Place.At(1, 0.5f, 0, 0, 200, 60), "", Style.Number with { Size = 46 }, Style.Go.Bottom)
    );

    static UIFacilityNextLevelEffectiveSpeedUpRecipe AddRecipe(SceneObject row, int number)
    {
        var owner = row.Box($"Recipe{number}", Place.Center(0, 0, 196, 120));
        var recipe = owner.Add<UIFacilityNextLevelEffectiveSpeedUpRecipe>();
        owner.Surface("Well", Place.At(0, 0.5f, 0, 0, 100, 100), "well").TouchTarget = false;
        recipe.recipeThumbnail = owner.ThingIcon<UIThumbnailBase>("Thing", Place.At(0, 0.5f, 8, 0, 84, 84));
        recipe.secretImage = owner.Picture("Secret", Place.At(0, 0.5f, 14, 0, 72, 72), Icons.Get("help"), Style.Faint).Owner;
        recipe.beforeText = owner.Text("Before", Place.At(1, 1, 0, -8, 90, 40), "", Style.Number with { Size = 28 }, Style.Faint);
        recipe.arrow = owner.Picture("Arrow", Place.At(1, 0.5f, -30, 4, 36, 36), Icons.Get("down"), Style.Faint).Owner;
        recipe.afterText = owner.Text("After", Place.At(1, 0, 0, 4, 90, 48), "", Style.Number with { Size = 36 }, Style.Go.Bottom);
        return recipe;
    }
}
