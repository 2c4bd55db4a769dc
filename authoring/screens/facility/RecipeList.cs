/*
 * Builds the row of recipes that is paged sideways. Add makes a clipping window with the moving
 * pages inside it, and around it the arrows and dots, which stay still. AddPage makes the template
 * for one page of four cells, and AddItem one cell with its card, content, lock and button. All
 * taps are passed on: the arrows to the list, a cell to its own item.
 */
using Engine.Text;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>A row of what a house can make, with more rows to the side.</summary>
static class RecipeList
{
    const int PerPage = 4;
    static readonly Vector2 CellSize = new(216, 212);

    public static UICreationList Add(SceneObject parent, Place place)
    {
        var owner = parent.Box("Recipes", place);
        var list = owner.Add<UICreationList>();
        owner.Add<CreateListMarker>().key = MarkerName.Assign_CreateList;
        // The 48 at each side is kept for the arrows. A page needs 4 × 216 = 864, so the place
        // should be at least 960 wide for the four to stand in one row.
        var window = owner.Box("Window", Place.Fill(48, 24, 48, 0));
        list.pageMask = window.Add<RectClip>();
        var pages = window.Box("Pages", Place.Fill());
        // The touch area lets a drag begin in the gaps between the cards as well.
        pages.Add<TouchArea>();
        list.scrollPaging = pages.Add<HorizontalScrollPaging>();
        list.scrollPaging.root = pages.RectTransform;
        // The template is put in the window beside Pages, not into it, so it does not count as one
        // of the pages that scroll.
        list.pageTemplate = AddPage(window);
        // Arrows and dots have a root of their own outside the window, so the clip does not cut
        // them and a single page can do without them all.
        list.pagingRoot = owner.Box("Paging", Place.Fill());
        list.leftButton = Arrow("Left", 0, "back").Calls(list.OnClickLeft);
        list.rightButton = Arrow("Right", 1, "next").Calls(list.OnClickRight);
        list.indicator = list.pagingRoot.PageIndicator("Dots", Place.Bottom(-20, 44));
        return list;

        Button Arrow(string name, float side, string icon)
            => list.pagingRoot.IconButton(name, Place.At(side, 0.5f, 0, 12, 72, 120), Style.Calm, Icons.Get(icon));
    }

    static UICreationListPage AddPage(SceneObject parent)
    {
        var owner = parent.Box("Page", Place.Fill());
        var page = owner.Add<UICreationListPage>();
        page.gridGroup = owner.Add<GridLayout>();
        (page.gridGroup.CellSize, page.gridGroup.Align) = (CellSize, new Vector2(0.5f));
        page.ScaleChangeIconValue = 1.12f;
        page.createItems = [.. Enumerable.Range(0, PerPage).Select(i => AddItem(owner, i))];
        return page;
    }

    static UICreateListItem AddItem(SceneObject page, int number)
    {
        var owner = page.Box($"Recipe{number}", Place.Center(0, 0, CellSize.X, CellSize.Y));
        var item = owner.Add<UICreateListItem>();
        owner.Surface("Card", Place.Center(0, 0, 204, 200), "card").TouchTarget = true;
        // Made after the card and before the content, the chosen frame covers the card but never
        // the thing on it.
        item.selectedRoot = owner.Surface("Chosen", Place.Center(0, 0, 204, 200), "card-chosen").Owner;
        item.selectedRoot.SetActive(false);
        item.contentRoot = owner.Box("Content", Place.Center(0, 0, 172, 172)).RectTransform;
        var content = item.contentRoot.Owner;
        item.itemThumbnail = content.ThingIcon<UIThumbnailBase>("Thing", Place.Fill(6, 6, 6, 6));
        item.amountText = content.Text(
            "Amount", Place.At(1, 0, 0, 0, 110, 52), "",
            (Style.Number with { Size = 44, RichText = true }).Outlined(Color.White));
        item.amountRoot = item.amountText.Owner;
        item.lockRoot = owner.Surface("Locked", Place.Center(0, 0, 188, 184), "well").Owner;
        // At 0.78 the ground of the lock lets the thing beneath shine through faintly.
        item.lockRoot.Get<Image>()!.Color = new Color(1, 1, 1, 0.78f);
        item.lockRoot.Picture("Lock", Place.Center(0, 22, 84, 84), Icons.Get("lock"));
        item.lockRoot.Text(
            "Word", Place.At(0, 0, 30, 18, 90, 44), TextIdCollectionUI.Detail_GradeUp_Title.Word(),
            Style.Small with { Size = 26 });
        item.lockLvText = item.lockRoot.Text(
            "Level", Place.At(0, 0, 118, 20, 60, 44), "", Style.Number with { Size = 36, Align = TextAlign.Left });
        item.storeBadge = owner.StoreBadge("Wanted", Place.At(0, 1, 4, -4, 60, 60));
        // Heard must be called before the next statement, which reads the ButtonSE without a check
        // for null. The white tints further down leave the colours as they are, so neither a press
        // nor a disabled button darkens the card.
        item.btn = owner.Add<Button>().Calls(item.OnTapThumbnail).Heard().Marked(ChildMarkerName.Assign_CreationButton);
        // A recipe has a sound of its own; a locked one only refuses.
        owner.Get<ButtonSE>()!.defaultClickSE = ButtonSE.SEType.None;
        (item.btn.PressedTint, item.btn.DisabledTint) = (Color.White, Color.White);
        (item.SelectedScale, item.SelectedRotationZ) = (1.1f, 8);
        return item;
    }
}
