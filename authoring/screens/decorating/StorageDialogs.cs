/*
 * Builds the interface of the storage and the dialogs that open for one decoration or one
 * building. Declare ties each asset path to a maker, which receives the root object and the
 * dialog, hangs the widgets under the root and stores them in the dialog's fields. The two detail
 * dialogs start from MakeFrame and end with AddWays, and fill the panel in between. Order matters,
 * since later steps read fields and look up objects that earlier ones have set.
 */
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>Everything that the player can put up on the island, and what is to know about it.</summary>
sealed class StorageDialogs : IContent
{
    /// <summary>
    /// UIFacilityDetail_ListItem.Most has to be a multiple of RecipesInLine: the number of lines is
    /// rounded down, so a remainder would index past the last line.
    /// </summary>
    const int RecipesInLine = 6, MostAreas = 3;

    public void Declare(ContentList list)
    {
        list.Screen<UIFacilityDecoDialog>(UIFacilityDecoDialog.AssetPath, MakeStorage);
        list.Screen<UIDecoDetailDialog>(UIDecoDetailDialog.AssetPath, MakeDeco);
        list.Screen<UIFacilityDetailDialog>(UIFacilityDetailDialog.AssetPath, MakeFacility);
        list.Screen<UISaleConfirmDialog>(UISaleConfirmDialog.AssetPath, DecoSale.MakeQuestion);
    }

    static void MakeStorage(SceneObject top, UIFacilityDecoDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(Style.LargeFrame, "そうこ");
        var panel = dialog.window.Owner;
        // The words must stand in the order of ViewType's values, because the tabs are picked by
        // casting that enum to an index, here and in Count.
        dialog.tabRoot = panel.Tabs("Views", Place.Top(96, 100, 48), "かざり", TextIdCollectionUI.Detail_Title_Facility.Word());
        var inside = panel.Surface("Well", Place.Fill(36, 40, 36, 190), "well").Owner;
        // Has to come after the tabs, as it takes the button of the building tab, and before the
        // counts, which are stored in its shelf.
        dialog.decoSale = DecoSale.Make(
            inside.Box("Sale", Place.Fill(12, 12, 12, 16)),
            dialog.tabRoot.tabs[(int)UIFacilityDecoDialog.ViewType.Facility].button);
        dialog.facilityShelf = MakeFacilities(inside);
        dialog.decoSale.shelf.kindCount = Count(UIFacilityDecoDialog.ViewType.Deco);
        dialog.facilityShelf.kindCount = Count(UIFacilityDecoDialog.ViewType.Facility);

        // Each call adds a new plate at the right edge of the tab, so call it once per view.
        Label Count(UIFacilityDecoDialog.ViewType view)
            => dialog.tabRoot.tabs[(int)view].Owner.Plate("Count", Place.At(1, 0.5f, -18, 0, 92, 52), "", Style.Leaf);
    }

    static UIFacilityDeco_Facility MakeFacilities(SceneObject inside)
    {
        var holder = inside.Box("Facilities", Place.Fill(12, 12, 12, 12));
        var shelf = holder.Add<UIFacilityDeco_Facility>();
        shelf.emptyBG = holder.EmptyNote("Empty", Place.Fill(), "たてものが ありません", "レベルが あがると もらえます。");
        var news = holder.Box("Coming", Place.Bottom(0, 104));
        news.Picture("Cat", Place.At(0, 0.5f, 12, 0, 92, 92), Icons.Get("cat"));
        shelf.coming = news.Surface("Words", Place.Fill(124, 8, 12, 8), "card").Owner
            .Text("Text", Place.Fill(24, 0, 24, 0), "", Style.Small.Centered());
        // The 112 left free at the bottom hold the strip of news, 104 high, and a gap of 8.
        shelf.scrollView = holder.List("List", Place.Fill(0, 112, 0, 0), spacing: 16, margin: 20)
            .Marked(MarkerName.BuildingMenu_ScrollView);
        // One cell, hidden at the end so that it doesn't show on top of the list. Its card comes
        // first, to lie beneath the rest, and sticks out by 8 on every side.
        shelf.cell = holder.Box("Cell", Place.Center(0, 0, 840, 176));
        shelf.cell.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        var cell = shelf.cell.Add<UIFacilityShelfItem>();
        AddIcon(cell, Place.At(0, 0.5f, 24, 0, 144, 144));
        cell.buttonHandler = shelf.cell.Add<ButtonHandler>();
        cell.nameText = shelf.cell.Text("Name", Place.Fill(196, 20, 30, 20), "", Style.Body with { Size = 40 });
        // Plate returns the label, so its parent is taken: switching the mark off then hides the
        // plate together with the words.
        cell.placedMark = shelf.cell.Plate(
            "Placed", Place.At(1, 0, -20, 6, 210, 46), "おいてあります", Style.Calm.Bottom).Owner.Transform.Parent!.Owner;
        shelf.cell.Add<Button>().Heard().Calls(cell.OnTap).Marked(ChildMarkerName.BuildingMenu_Button);
        shelf.cell.SetActive(false);
        return shelf;
    }

    /// <summary>With how many there are, and on a building site what will stand there.</summary>
    public static void AddIcon(UIFacilityShelfItem cell, Place place)
    {
        // The mark and the amount are children of the icon, so they move and vanish with it. The
        // cell must already be attached to its object, since Owner is where the icon goes.
        cell.buildingIcon = cell.Owner.ThingIcon<UIThumbnailBase>("Icon", place);
        var icon = cell.buildingIcon.Owner;
        cell.buildingMarkIcon = icon.FramedIcon("Future", Place.At(0, 0, -8, -4, 76, 76));
        cell.buildingMarkRoot = cell.buildingMarkIcon.Owner;
        cell.uiItemAmount = icon.Amount("Amount", Place.At(1, 0, 8, -4, 100, 48));
    }

    static void MakeDeco(SceneObject top, UIDecoDetailDialog dialog)
    {
        var panel = MakeFrame(top, dialog);
        var marks = panel.Line("Marks", 64);
        // The traits have a box of their own, so that the layout lines them up from the left
        // without moving the amount, which sits directly in the line at its right edge.
        var traits = marks.Box("Traits", Place.Fill()).Add<HorizontalLayout>();
        (traits.Spacing, traits.Align) = (12, new Vector2(0, 0.5f));
        dialog.themeNameText = traits.Owner.Plate("Theme", Place.Center(0, 0, 310, 60), "", Style.Leaf);
        dialog.sizeInfo = traits.Owner.SizePlate(Place.Center(0, 0, 150, 60), Style.Sea);
        dialog.playableMark = traits.Owner.Picture("Playable", Place.Center(0, 0, 68, 68), Icons.Get("paw")).Owner;
        dialog.itemAmountRemaining = Amount(marks);
        dialog.playDescriptionText = panel.Paragraph("Words", "");
        // Finds the line by the name that MakeFrame gives it; renaming it there would break this.
        // The button goes into the lower right corner of that line, beside the picture.
        dialog.rewardRateRoot = panel.FindByName("Picture")!
            .MenuButton("Finds", Place.At(1, 0, 0, 0, 196, 188), Icons.Get("present"), DecoChances.Title)
            .Calls(dialog.OnClickRewardRate).Owner;
        dialog.useAreas = [.. Enumerable.Range(0, MostAreas).Select(i => MakeUse(panel.Line($"Use{i}", 64)))];
        AddWays(dialog, panel, dialog.OnClickBuild, dialog.OnClickLook, "かざる", "decorate");
        dialog.buildBtn.Marked(MarkerName.Deco_Button_Confirm_OK);
    }

    static UIDecoDetailUseAreaListItem MakeUse(SceneObject line)
    {
        var use = line.Add<UIDecoDetailUseAreaListItem>();
        use.iconImage = line.ThingIcon<UIThumbnailBase>("Icon", Place.At(0, 0.5f, 0, 0, 72, 72));
        use.areaName = line.Text("Name", Place.Fill(92, 0, 150, 0), "", Style.Small);
        use.useAmountText = line.Text("Amount", Place.At(1, 0.5f, 0, 0, 140, 60), "", Style.Number with { Size = 34 });
        return use;
    }

    static void MakeFacility(SceneObject top, UIFacilityDetailDialog dialog)
    {
        var panel = MakeFrame(top, dialog);
        var marks = panel.Line("Marks", 64);
        dialog.levelText = marks.Plate("Level", Place.Center(0, 0, 190, 60), "", Style.Exp);
        dialog.itemAmountRemaining = Amount(marks.Box("Stock", Place.Center(0, 0, 200, 64)));
        SceneObject[] lines = [.. Enumerable.Range(0, UIFacilityDetail_ListItem.Most / RecipesInLine).Select(i => MakeRecipeLine(panel, i))];
        // Item i goes into line i / RecipesInLine: 0 to 5 into the first, 6 into the second. The
        // lines must therefore exist before the items.
        dialog.recipeItems = [.. Enumerable.Range(0, UIFacilityDetail_ListItem.Most).Select(
            i => CollectionScreens.AddRecipe(lines[i / RecipesInLine], i, 116))];
        AddWays(dialog, panel, dialog.OnClickBuild, dialog.OnClickLook, "たてる", "build");
        dialog.buildBtn.Marked(MarkerName.BuildingMenu_Button_Decide);
    }

    static SceneObject MakeFrame<TParam>(SceneObject top, UIThingDetailDialog<TParam> dialog) where TParam : class
    {
        // Added before the window, so that it lies behind it and covers the whole screen.
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        dialog.window = top.GrowingFrame(Style.SmallFrame.X, "");
        var panel = dialog.window.Owner;
        dialog.transition = panel.PopTransition();
        dialog.thumbnail = panel.Line("Picture", 300).FramedIcon("Frame", Place.Center(0, 0, 300, 300));
        dialog.nameText = panel.Paragraph("Name", "", Style.Title);
        return panel;
    }

    /// <summary>How many are in storage, of how many.</summary>
    static Label Amount(SceneObject line)
    {
        // Measured from the right edge: the count takes the last 124, the bag lies between 130 and
        // 194. Whatever holds them must be at least 194 wide, as the box of 200 for buildings is.
        line.Picture("Bag", Place.At(1, 0.5f, -130, 0, 64, 64), Icons.Get("bag"));
        return line.Text("Amount", Place.At(1, 0.5f, 0, 0, 124, 64), "", Style.Number with { Size = 36 });
    }

    static void AddWays<TParam>(
        UIThingDetailDialog<TParam> dialog, SceneObject panel, Action onBuild, Action onLook, string text,
        string icon) where TParam : class
    {
        // Both buttons get the same place, so only one can show at a time without covering the
        // other.
        var (line, place) = (panel.Line("Way", 128), Place.Center(0, 0, 460, 120));
        dialog.buildBtn = line.Button("Build", place, Style.Go, text, Icons.Get(icon)).Calls(onBuild);
        dialog.lookBtn = line.Button("Look", place, Style.Calm, "見に いく", Icons.Get("search")).Calls(onLook);
    }

    static SceneObject MakeRecipeLine(SceneObject panel, int index)
    {
        var line = panel.Line($"Recipes{index}", 124);
        var row = line.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (12, new Vector2(0.5f));
        return line;
    }
}
