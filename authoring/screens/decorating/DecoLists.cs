using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;
using Vorneth.CanvasUIExtension.Scroll;

namespace Authoring.Screens;

/// <summary>Lists of decorations: on the shelf below the island, and in the storage.</summary>
static class DecoLists
{
    public const float CellSize = 196, TabHeight = 92, SortWidth = 132;

    static readonly string[] tabNames =
    [
        TextIdSortFilter.Fillter_DisplayAll.Word(), "みどり", "いす", TextIdGame.ProfitPointEntertainment.Word(), "さく", "ゆか",
    ];

    /// <summary>Cells beside each other that scroll sideways, and at their end how they are sorted.</summary>
    public static UIMultipleEditModeShelf_Deco Shelf(SceneObject parent, Place place)
    {
        var shelf = Start<UIMultipleEditModeShelf_Deco>(parent, place, "しまったものが ここに ならびます。");
        var layout = AddList<HorizontalScrollViewLayoutHelper>(shelf, isVertical: false, right: SortWidth);
        shelf.sortFilterListManager = shelf.Owner.SortColumn("Sort", Place.At(1, 0, 0, 4, SortWidth - 8, 236));
        (layout.spacing, layout.m_Anchor) = (new Vector2(16, 0), HorizontalScrollViewLayoutHelper.Anchor.Center);
        return shelf;
    }

    /// <summary>Cells in rows.</summary>
    public static UIDecoShelf Grid(SceneObject parent, Place place, int columns)
    {
        var shelf = Start<UIDecoShelf>(parent, place, "おみせや ごほうびで もらえます。");
        var layout = AddList<GridScrollViewLayoutHelper>(shelf, isVertical: true);
        (layout.spacing, layout.m_Axis, layout.m_ColumnCount) = (new Vector2(16, 16), GridScrollViewLayoutHelper.Axis.Horizontal, columns);
        return shelf;
    }

    static T AddList<T>(UIDecoShelf shelf, bool isVertical, float right = 0f) where T : ScrollViewLayoutHelper, new()
    {
        var view = shelf.Owner.Box("List", Place.Fill(0, 0, right, TabHeight));
        view.Add<TouchArea>();
        view.Add<RectClip>().Softness = isVertical ? new Vector2(0, 32) : new Vector2(32, 0);
        var list = shelf.scrollView = view.Add<ScrollView>();
        (list.Vertical, list.Horizontal) = (isVertical, !isVertical);
        var content = isVertical
            ? new Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), default, default)
            : new Place(Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f), default, default);
        list.Content = view.Box("Content", content).RectTransform;
        var layout = view.Add<T>();
        list.Marked(MarkerName.Deco_ScrollView);
        layout.padding = new(20, 20, 20, 20);
        return layout;
    }

    static T Start<T>(SceneObject parent, Place place, string whatToDo) where T : UIDecoShelf
    {
        var holder = parent.Box("Decorations", place);
        var shelf = holder.Add<T>();
        shelf.tabRoot = holder.Tabs("Kinds", Place.Top(0, TabHeight - 8, 12), tabNames);
        shelf.noticeBadge =
        [
            .. shelf.tabRoot.tabs.Select(static tab => tab.Owner.Picture("New", Place.At(1, 1, -4, 4, 40, 40), Skins.Get("badge")).Owner),
        ];
        shelf.empty = Note(holder, "Empty", "ここには なにも ありません", whatToDo);
        shelf.noMatch = Note(holder, "NoMatch", "あてはまるものが ありません", "しぼりこみを かえてみてね。");
        shelf.cell = MakeCell(holder);
        return shelf;
    }

    /// <summary>Low enough for the shelf.</summary>
    static SceneObject Note(SceneObject holder, string name, string why, string whatToDo)
    {
        var note = holder.Box(name, Place.Fill(0, 0, 0, TabHeight));
        note.Picture("Cat", Place.Center(-330, 0, 170, 170), Icons.Get("cat-asleep"));
        note.Text("Why", Place.Center(90, 30, 620, 60), why, Style.Body);
        note.Text("WhatToDo", Place.Center(90, -32, 620, 50), whatToDo, Style.Small, Style.Faint);
        return note;
    }

    public static SceneObject MakeCell(SceneObject holder)
    {
        var card = holder.Box("Cell", Place.Center(0, 0, CellSize, CellSize));
        card.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        var cell = card.Add<UIParkDecoMenuItem>();
        cell.iconImage = card.ThingIcon<UIThumbnailBase>("Icon", Place.Fill(18, 18, 18, 18));
        cell.uiItemAmount = card.Amount("Amount", Place.Bottom(8, 48, 16));
        cell.motionDecoIcon = card.Picture("Playable", Place.At(0, 1, 8, -8, 52, 52), Icons.Get("paw")).Owner;
        cell.decoBonusIcon = card.Picture("Bonus", Place.At(0, 0, 8, 8, 50, 50), Icons.Get("exp")).Owner;
        var bonus = cell.decoBonusIcon.PopTransition();
        (cell.decoBonusAnimation, bonus.isInitialShow) = (bonus, true);
        cell.newBadge = card.Picture("New", Place.At(1, 1, 8, 8, 48, 48), Skins.Get("badge")).Owner;
        cell.saleFrame = card.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        cell.saleFrame.Transform.SiblingIndex = 1;
        cell.btn = card.Add<Button>().Heard().Calls(cell.OnClick).Marked(ChildMarkerName.DecoListItem_Button);
        cell.quantity = MakeQuantity(card);
        cell.finger = MakeFinger(card);
        card.SetActive(false);
        return card;
    }

    public static CellFinger MakeFinger(SceneObject card)
    {
        var finger = card.Add<CellFinger>();
        finger.buttonHandler = card.Add<ButtonHandler>();
        return finger;
    }

    /// <summary>The two halves of the cell take one off and add one.</summary>
    static UIQuantity MakeQuantity(SceneObject card)
    {
        var quantity = card.Box("Quantity", Place.Fill(-6, -6, -6, -6)).Add<UIQuantity>();
        quantity.minusButton = quantity.Owner.IconButton("Minus", Place.At(0, 0, 0, 0, 100, 96), Style.Calm, Icons.Get("minus"))
            .Sounds(ButtonSE.SEType.RaiseAndLower).Calls(quantity.Minus);
        quantity.plusButton = quantity.Owner.IconButton("Plus", Place.At(1, 0, 0, 0, 100, 96), Style.Calm, Icons.Get("plus"))
            .Sounds(ButtonSE.SEType.RaiseAndLower).Calls(quantity.Plus);
        quantity.countText = quantity.Owner.Plate("Count", Place.At(0.5f, 1, 0, -8, 96, 60), "", Style.Go.Top);
        quantity.Owner.SetActive(false);
        return quantity;
    }
}
