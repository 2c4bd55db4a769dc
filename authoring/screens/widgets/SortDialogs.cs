using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>How lists are put in order and narrowed.</summary>
sealed class SortDialogs : IContent
{
    const int MostSorts = 4;
    const string FilterButtonPath = "UI/Common/Dialog/Dialog_Sort/FilterButton",
        ColorButtonPath = "UI/Common/Dialog/Dialog_Sort/ColorButton",
        CategoryPath = "UI/Common/Dialog/Dialog_Sort/FilterCategory";
    static readonly Vector2 ButtonSize = new(244, 104);

    public void Declare(ContentList list)
    {
        list.Screen<UISortFilterDialog>(UISortFilterDialog.AssetPath, static (top, dialog) => MakeSorts(top, dialog));
        list.Screen<UISortFilterDialog>(UISortFilterDialog.AssetFilterPath, MakeWithFilters);
        list.BuiltIn(
            FilterButtonPath,
            static () => Template.From(MakeChoice(Kit.New("Filter", Place.Center(0, 0, ButtonSize.X, ButtonSize.Y)))));
        list.BuiltIn(ColorButtonPath, static () => Template.From(MakeColor()));
        list.BuiltIn(CategoryPath, static () => Template.From(MakeCategory()));
    }

    static SceneObject MakeSorts(SceneObject top, UISortFilterDialog dialog)
    {
        top.Dim();
        dialog.window = top.GrowingFrame(Style.SmallFrame.X, TextIdSortFilter.SortFilterDialog_SortTitle.Word());
        var panel = dialog.window.Owner;
        dialog.transition = panel.PopTransition();
        var grid = panel.Box("Sorts", Place.Fill()).Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Align) = (new Vector2(368, 112), new Vector2(24), new Vector2(0.5f, 1));
        dialog.sortButtonsRoot = grid.Owner;
        for (var i = 0; i < MostSorts; i++)
            MakeChoice(grid.Owner.Box($"Sort{i}", Place.Fill()));
        return panel;
    }

    static void MakeWithFilters(SceneObject top, UISortFilterDialog dialog)
    {
        var panel = MakeSorts(top, dialog);
        panel.Paragraph("FilterTitle", TextIdSortFilter.SortFilterDialog_FilterTitle.Word(), Style.Title with { Size = 40 });
        dialog.filterText = panel.Paragraph("Chosen", "", Style.Small.Centered(), Style.Faint);
        var view = panel.Line("Filters", 352);
        view.Add<TouchArea>();
        view.Add<RectClip>().Softness = new Vector2(0, 24);
        dialog.scrollRect = view.Add<ScrollRect>();
        dialog.scrollRect.Horizontal = false;
        var content = view.Box("Content", new Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), default, default));
        content.Column(new Vector4(0, 12, 0, 12), 24);
        content.Add<SizeFitter>().Vertical = FitMode.Preferred;
        dialog.scrollRect.Content = content.RectTransform;
        dialog.filterCategoryItem = ContentBuild.Get<Template>(CategoryPath);
        panel.Line("Reset", 116)
            .Button("Reset", Place.Center(0, 0, 440, 112), Style.No, TextIdSortFilter.Filter_Reset.Word(), Icons.Get("undo"))
            .Calls(dialog.OnClickFilterReset);
    }

    /// <summary>Orange while it is chosen.</summary>
    static SceneObject MakeChoice(SceneObject top)
    {
        var choice = top.Add<UISortFilterDialogButton>();
        var rest = top.Surface("Rest", Place.Fill(-8, -8, -8, -8), "card");
        var chosen = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen");
        (choice.inactiveRoot, choice.activeRoot) = (rest.Owner, chosen.Owner);
        choice.inactiveText = rest.Owner.Text(
            "Text", Place.Fill(24, 16, 24, 16), "", Style.Body.Centered() with { Size = 32, Wrap = false }, Style.Faint);
        choice.activeText = chosen.Owner.Text(
            "Text", Place.Fill(24, 16, 24, 16), "",
            Style.Body.Centered() with { Size = 32, Wrap = false, Weight = FontWeight.ExtraBold });
        chosen.Owner.SetActive(false);
        AddButton(top, choice);
        return top;
    }

    static void AddButton(SceneObject top, UISortFilterDialogButtonBase choice)
    {
        top.Add<TouchArea>();
        top.Add<Button>().Calls(choice.OnClick).Heard();
    }

    static SceneObject MakeColor()
    {
        var top = Kit.New("Color", Place.Center(0, 0, 120, 120));
        var choice = top.Add<UISortFilterDialogButtonColor>();
        choice.activeRoot = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        choice.colorImage = top.Picture("Color", Place.Fill(20, 20, 20, 20), Skins.Get("disc"));
        AddButton(top, choice);
        return top;
    }

    static SceneObject MakeCategory()
    {
        var top = Kit.New("Category", Place.Center(0, 0, 760, 300));
        top.Column(default, 16);
        var item = top.Add<UIFilterCategoryListItem>();
        item.headerTextBase = top.Line("Header", 48);
        item.headerText = item.headerTextBase.Text("Text", Place.Fill(), "", Style.Body);
        item.filterButtonsRoot = Grid("Buttons", ButtonSize);
        item.filterColorButtonsRoot = Grid("Colors", new Vector2(120));
        item.filterButton = ContentBuild.Get<Template>(FilterButtonPath);
        item.filterColorButton = ContentBuild.Get<Template>(ColorButtonPath);
        return top;

        SceneObject Grid(string name, Vector2 size)
        {
            var grid = top.Box(name, Place.Fill()).Add<GridLayout>();
            (grid.CellSize, grid.Spacing) = (size, new Vector2(12));
            return grid.Owner;
        }
    }
}
