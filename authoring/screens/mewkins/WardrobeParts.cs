/*
 * Supplies the costume list and its cell for any screen that shows the player's clothes. AddList
 * builds tabs, grid, sorting and count on a given panel and looks up the cell by the path it
 * receives. MakeCell returns a plain object, so wrapping it in a template and registering it under
 * that path is left to the caller.
 */
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>The player's costumes, as the dressing room and the wardrobe show them.</summary>
static class WardrobeParts
{
    public static readonly string[] Tabs =
    [
        TextIdSortFilter.Fillter_DisplayAll.Word(),
        TextIdMewkinDetailUI.MewkinDetailClothHead.Word(),
        TextIdMewkinDetailUI.MewkinDetailClothFace.Word(),
        TextIdMewkinDetailUI.MewkinDetailClothBody.Word(),
    ];

    /// <summary>A grid of costumes below its tabs; the footer belongs to the screen.</summary>
    public static UIMewkinDetailClothesList AddList(SceneObject panel, string cell)
    {
        var owner = panel.Box("Wardrobe", Place.Fill());
        var list = owner.Add<UIMewkinDetailClothesList>();
        // The tabs hang with their top 100 above the panel and are 108 high, so they reach 8 into
        // it, 20 above the list.
        list.tabRoot = owner.Tabs("Kinds", Place.At(0.5f, 1, 0, 100, 980, 108), Tabs);
        // One mark per tab, in the order of the tabs, so the tabs must exist first.
        list.badges = [.. list.tabRoot.tabs.Select(static tab => tab.Owner.NewMark())];
        list.scrollView = owner.GridList("List", Place.Fill(20, 220, 20, 28), columns: 4, left: 24, spacing: 14);
        list.listCell = ContentBuild.Get<Template>(cell);
        list.emptyBg = owner.EmptyNote("Empty", Place.Fill(20, 220, 20, 28), "ふくが ありません", "おみせや おねがいで 手に入ります。");
        // Four sprites, as many as there are Tabs; look here as well when a tab is added.
        list.defaultSprites = [Icons.Get("cat"), Icons.Get("cat"), Icons.Get("cat-happy"), Icons.Get("paw")];
        // Ends at 84 + 112 = 196, under the list's bottom margin of 220. The count beside it
        // shares its middle line: 84 + 56 and 108 + 32 are both 140.
        list.sortFilterListManager = owner.SortButton("Sort", Place.At(0, 0, 24, 84, 500, 112));
        list.countText = owner.Plate("Count", Place.At(0, 0, 530, 108, 104, 64), "");
        return list;
    }

    public static SceneObject MakeCell()
    {
        var top = Kit.New("Costume", Place.Center(0, 0, 226, 226));
        var cell = top.Add<UIMewkinDetailClothesListCell>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.selectedFrame = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        cell.thumbnailBase = top.ThingIcon<UIThumbnailBase>("Picture", Place.Center(0, 8, 164, 164));
        cell.removeRoot = top.Plate("Remove", Place.Bottom(12, 52, 30), "はずす", Style.No.Edge).Owner.Transform.Parent!.Owner;
        // Gathers what only a real costume shows, so one switch hides it all. The picture, the
        // removal plate and the notice mark stay outside and are switched separately.
        cell.enableRoot = top.Box("Costume", Place.Fill());
        cell.rarityIcon = cell.enableRoot.Picture("Rarity", Place.At(0, 1, 4, -4, 56, 56), null);
        cell.motionIconObj = cell.enableRoot.Picture("Motion", Place.At(1, 1, -6, -6, 52, 52), Icons.Get("music")).Owner;
        // Shares its corner and size with the WornHere mark, so only one of the two can be read at
        // a time.
        cell.wearingIcon = cell.enableRoot.Picture("Worn", Place.At(0, 0, 6, 6, 64, 64), Icons.Get("cat")).Owner;
        cell.wearingSelfIcon = cell.enableRoot.Picture("WornHere", Place.At(0, 0, 6, 6, 64, 64), Icons.Get("done")).Owner;
        cell.itemAmount = cell.enableRoot.Amount("Amount", Place.At(1, 0, -14, 8, 90, 44));
        cell.itemAmount.isUseAlertColor = false;
        cell.noticeBadge = top.NewMark();
        var button = top.Add<Button>();
        button.Target = card;
        button.Calls(cell.OnPushCell).Heard();
        cell.longTap = top.Add<ButtonLongTap>();
        return top;
    }
}
