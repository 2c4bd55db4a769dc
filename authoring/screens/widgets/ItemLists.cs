using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>The player's items: to look at, to look through, and to choose from.</summary>
sealed class ItemLists : IContent
{
    const int Columns = 4;
    static readonly Vector2 CellSize = new(196, 240);

    /// <summary>Shared by all lists of items.</summary>
    public const string CellPath = "UI/ItemList/ItemListItem";

    public void Declare(ContentList list)
    {
        list.BuiltIn(CellPath, static () => Template.From(MakeCell()));
        list.Screen<UIItemList>(UIItemList.AssetPath, MakeList);
        list.Screen<UIItemStorage>(UIItemStorage.AssetPath, MakeStorage);
        list.Screen<UIItemDialog>(UIItemDialog.AssetPath, MakeBag);
    }

    internal static SceneObject MakeCell()
    {
        var top = Kit.New("Item", Place.Center(0, 0, CellSize.X, CellSize.Y));
        var cell = top.Add<UIItemListItem>();
        cell.contentsRoot = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").Owner;
        cell.selected = cell.contentsRoot.Surface("Chosen", Place.Fill(), "card-chosen");
        (cell.selected.Enabled, cell.selected.TouchTarget) = (false, false);
        cell.image = cell.contentsRoot.ThingIcon<UIThumbnailBase>(
            "Thing",
            new Place(new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0, -20), new Vector2(136, 136)));
        cell.nameText = cell.contentsRoot.Text(
            "Name", Place.Bottom(18, 64, 12), "",
            Style.Small.Centered() with { Size = 27, LineHeight = 1.15f, Weight = FontWeight.Bold });
        cell.uiItemAmount = cell.contentsRoot.Amount("Amount", Place.Bottom(80, 44, 20));
        top.Add<Button>().Calls(cell.OnClick).Heard().Target = cell.contentsRoot.Get<Image>();
        return top;
    }

    static UIItemListContent AddContent(SceneObject panel, float below, bool canSearch)
    {
        var content = panel.Box("Items", Place.Fill(36, below, 36, 84)).Add<UIItemListContent>();
        var owner = content.Owner;
        var head = canSearch ? 140 : 0;
        if (canSearch)
        {
            (content.searchInput, var clear) = owner.SearchField(
                "Search",
                new Place(new Vector2(0, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(-6, -8), new Vector2(-12, 112)));
            content.searchInput.Ended.Bind(content.OnEndEdit);
            clear.Calls(content.OnClickDelete);
            content.sortFilterListManager = owner.SortButton(
                "Sort",
                new Place(new Vector2(0.5f, 1), Vector2.One, new Vector2(0.5f, 1), new Vector2(6, -8), new Vector2(-12, 112)));
            content.needSort = true;
        }
        content.scrollView = owner.GridList("List", Place.Fill(0, 0, 0, head), Columns, left: 20);
        content.itemTemplate = ContentBuild.Get<Template>(CellPath);
        content.emptyObject = owner.EmptyNote("Empty", Place.Fill(0, 0, 0, head), "アイテムが ありません", "たてもので なにか つくってみよう。");
        return content;
    }

    static void MakeList(SceneObject top, UIItemList screen)
    {
        (screen.window, screen.transition) = top.Dialog(Style.LargeFrame, "");
        var panel = screen.window.Owner;
        screen.listContent = AddContent(panel, below: 150, canSearch: true);
        screen.okButton = panel.Button("Ok", Place.At(0.5f, 0, 0, 24, 480, 116), Style.Go, "これにする").Calls(screen.window.OnClickOk);
        screen.window.buttonText = screen.okButton.Owner.FindByName("Text")!.Get<Label>();
    }

    static void MakeStorage(SceneObject top, UIItemStorage screen)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        screen.window = top.Frame(Style.LargeFrame, "");
        screen.listContent = AddContent(screen.window.Owner, below: 36, canSearch: true);
    }

    static void MakeBag(SceneObject top, UIItemDialog screen)
    {
        (screen.window, screen.transition) = top.Dialog(Style.LargeFrame, TextIdMewkinDetailUI.MewkinDetailItem.Word());
        var panel = screen.window.Owner;
        var owner = panel.Box("Body", Place.Fill(36, 36, 36, 84));
        var body = screen.body = owner.Add<UIItemDialog_Body>();
        body.canvasGroup = owner.Add<CanvasGroup>();
        owner.Picture("Bag", Place.At(0, 1, 16, -16, 96, 96), Icons.Get("bag"));
        body.amountText = owner.Text(
            "Kinds", Place.At(0, 1, 120, -16, 100, 96), "", Style.Number with { Align = TextAlign.Right, Size = 48 });
        owner.Text("KindsName", Place.At(0, 1, 232, -16, 160, 96), TextIdSortFilter.FilterCategoryName_ItemType.Word(), Style.Body);
        body.sortFilterListManager = owner.SortButton("Sort", Place.At(1, 1, -8, -8, 460, 112));
        (body.searchInput, var clear) = owner.SearchField("Search", Place.Top(152, 100, 8));
        body.searchInput.Ended.Bind(body.Search);
        clear.Calls(body.OnClickDelete);
        body.scrollView = owner.GridList("List", Place.Fill(0, 0, 0, 264), Columns, left: 20);
        body.listItem = ContentBuild.Get<Template>(CellPath);
        body.notFound = owner.EmptyNote("NotFound", Place.Fill(0, 0, 0, 264), "みつかりません", "ちがう なまえで さがしてみよう。");
        body.notFound.SetActive(false);
        body.empty = owner.EmptyNote("Empty", Place.Fill(0, 0, 0, 264), "まだ なにも ありません", "たてもので なにか つくってみよう。");
    }
}
