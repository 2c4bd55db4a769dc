using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Authoring.Screens;

/// <summary>The decorations that wait to be put up, and the question before one is made.</summary>
sealed class DecoMenus : IContent
{
    const int Columns = 4;

    static readonly (string Text, DecoSize Size)[] sizes =
    [
        (TextIdSortFilter.Fillter_DisplayAll.Word(), 0),
        ("とくだい", DecoSize.ExtraLarge),
        ("大きい", DecoSize.Large),
        ("ふつう", DecoSize.Medium),
        ("小さい", DecoSize.Small),
    ];

    /// <summary>The first button leaves nothing out.</summary>
    static readonly (string Name, DecoCategory Category)[] categories =
    [
        (TextIdSortFilter.Fillter_DisplayAll.Word(), DecoCategory.Others),
        ("いす", DecoCategory.Chair),
        ("つくえ", DecoCategory.Desk),
        ("さく", DecoCategory.Fence),
        ("花", DecoCategory.Flower),
        ("木", DecoCategory.Tree),
        ("ゆか", DecoCategory.Floor),
        (TextIdGame.ProfitPointEntertainment.Word(), DecoCategory.Toy),
        ("ほか", DecoCategory.Others),
    ];

    public void Declare(ContentList list)
    {
        list.Screen<UIParkDecoMenu>(UIParkDecoMenu.AssetPath, MakeMenu);
        list.Screen<UIParkDecoBuildingCheck>(UIParkDecoBuildingCheck.AssetPath, MakeCheck);
    }

    static void MakeMenu(SceneObject top, UIParkDecoMenu menu)
    {
        (menu.window, menu.transition) = top.Dialog(Style.LargeFrame, "かざり");
        var panel = menu.window.Owner;
        menu.filter = panel.Add<UIParkDecoMenuFilter>();
        AddSizes(menu, menu.sizeTabRoot = panel.Tabs("Sizes", Place.Top(96, 100, 40), [.. sizes.Select(static size => size.Text)]));
        var inside = panel.Surface("Well", Place.Fill(36, 176, 36, 190), "well").Owner;
        AddCategories(menu, inside.Box("Kinds", Place.Top(16, 92, 12)));
        menu.empty = inside.EmptyNote("Empty", Place.Fill(), "ここには なにも ありません", "ほかの 大きさや しゅるいも 見てみてね。");
        menu.scrollView = inside.GridList("List", Place.Fill(12, 12, 12, 116), Columns, 12);
        menu.cell = DecoLists.MakeCell(inside);
        menu.sortButton = FullScreenFrame.MakeSort(panel.Box("Order", Place.At(0.5f, 0, 0, 36, 484, 116)));
        menu.info = MakeInfo(top);
    }

    static void AddSizes(UIParkDecoMenu menu, UITabRoot tabs)
    {
        var linker = menu.filter.sizeLinker = tabs.Owner.Add<DecoSizeLinker>();
        linker.categoryItems = [.. tabs.tabs.Select(static (tab, i) =>
        {
            var item = tab.Owner.Add<DecoSizeLinkerItem>();
            item.@enum = sizes[i].Size;
            return item;
        })];
        menu.filter.allSizeLinkerItem = linker.categoryItems[0];
    }

    static void AddCategories(UIParkDecoMenu menu, SceneObject row)
    {
        var linker = menu.filter.categoryLinker = row.Add<DecoCategoryLinker>();
        linker.categoryItems = [.. categories.Select((kind, i) => MakeCategory(row, i, kind.Name, kind.Category))];
        menu.filter.allCategoryLinkerItem = linker.categoryItems[0];
        var buttons = menu.filter.categoryButtonList = row.Add<UIButtonList>();
        buttons.items = [.. linker.categoryItems.Select(static item => item.Get<UIButtonListItem>()!)];
        buttons.onClick.Bind(menu.OnClickCategoryButton);
    }

    static DecoCategoryLinkerItem MakeCategory(SceneObject row, int index, string name, DecoCategory category)
    {
        // Each is as wide as its name wants.
        static float Width(IEnumerable<(string Name, DecoCategory)> kinds) => kinds.Sum(static kind => kind.Name.Length + 1.2f);
        var (left, right) = (Width(categories.Take(index)) / Width(categories), Width(categories.Take(index + 1)) / Width(categories));
        var owner = row.Box(
            $"Kind{index}",
            new Place(new Vector2(left, 0), new Vector2(right, 1), new Vector2(0.5f), default, new Vector2(-8, 0)));
        var button = owner.Add<UIButtonListItem>();
        button.inactiveRoot = owner.Surface("Rest", Place.Fill(-8, -8, -8, -8), "card").Owner;
        button.activeRoot = owner.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        owner.Text("Name", Place.Fill(), name, Style.Small.Centered());
        button.button = owner.Add<Button>().Heard();
        var item = owner.Add<DecoCategoryLinkerItem>();
        item.@enum = category;
        return item;
    }

    static UIParkDecoInfo MakeInfo(SceneObject top)
    {
        var owner = top.Box("Info", Place.Center(0, 0, 460, 190));
        var info = owner.Add<UIParkDecoInfo>();
        info.offsetY = 190f;
        info.nameText = owner.Balloon("Paper", Place.Fill(), "");
        info.nameText.Rect.OffsetMin = new Vector2(28, 82);
        info.transAnimation = owner.PopTransition();
        var size = info.objectSizeInfo = owner.Box("Size", Place.Bottom(40, 48, 60)).Add<UIObjectSizeInfo>();
        size.xLabel = Number(size.Owner, "X", -48);
        size.Owner.Text("Times", Place.Center(0, 0, 40, 44), "×", Style.Small.Centered(), Style.Faint);
        size.yLabel = Number(size.Owner, "Y", 48);
        return info;
    }

    static Label Number(SceneObject owner, string name, float x)
        => owner.Text(name, Place.Center(x, 0, 60, 44), "", (Style.Number with { Size = 34 }).Centered());

    static void MakeCheck(SceneObject top, UIParkDecoBuildingCheck dialog)
    {
        (dialog.window, dialog.transition) = top.GrowingDialog(Style.SmallFrame.X, "");
        var panel = dialog.window.Owner;
        dialog.image = panel.FramedPicture(300);
        dialog.nameLabel = panel.Paragraph("Name", "", Style.Title);
        panel.Line("Way", 128).Button("Ok", Place.Center(0, 0, 460, 120), Style.Go, "かざる", Icons.Get("decorate"))
            .Calls(dialog.window.OnClickOk);
    }
}
