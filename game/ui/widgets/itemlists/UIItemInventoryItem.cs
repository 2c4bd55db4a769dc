/*
 * Adds two looks to the plain list cell, one for items in stock and one for items used up.
 * UpdateData lets the base class fill the shared fields first, then looks for the item among the
 * recipe materials of the list around it, and at last picks root and thumbnail by amount and kind.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>An item of the bag: pale when nothing is left of it, marked when a recipe needs it.</summary>
public sealed class UIItemInventoryItem : UIItemListItem
{
    public SceneObject enableRoot = null!;
    public UIThumbnailBase enableItemThumbnail = null!;
    public UIThumbnailBase? enableTreasureThumbnail;
    public SceneObject disableRoot = null!;
    public UIThumbnailBase disableItemThumbnail = null!;
    public UIThumbnailBase? disableTreasureThumbnail;
    public Image? selectedBg;

    public override bool UpdateData(Data? data)
    {
        base.UpdateData(data);
        if (data is null)
            return false;
        // The base has just set the mark from the chosen item and shown the amount with 0 needed;
        // a matching material overrides both, so this must come after it.
        foreach (var material in Parent?.RecipeMaterials ?? [])
            if (material.ItemId == ItemId)
            {
                IsSelected = true;
                ShowAmount(material.UseCount);
            }
        enableRoot.SetActive(Amount >= 1);
        disableRoot.SetActive(Amount < 1);
        var isTreasure = data.Item.Item is { ItemType: (int)ItemType.ExpeditionTreasure };
        // An item in stock gets its icon on either thumbnail, but a used-up treasure keeps the
        // picture that its thumbnail already has.
        if (Amount >= 1)
            ShowOne(enableItemThumbnail, enableTreasureThumbnail, isTreasure)?.SetIconByItemID(ItemId);
        else if (ShowOne(disableItemThumbnail, disableTreasureThumbnail, isTreasure) is { } thumbnail && !isTreasure)
            thumbnail.SetIconByItemID(ItemId);
        return false;
    }

    static UIThumbnailBase? ShowOne(UIThumbnailBase item, UIThumbnailBase? treasure, bool isTreasure)
    {
        item.Owner.SetActive(!isTreasure);
        treasure?.Owner.SetActive(isTreasure);
        return isTreasure ? treasure : item;
    }

    protected override void OnSelectedValueChange(bool isSelected)
    {
        base.OnSelectedValueChange(isSelected);
        if (selectedBg is not null)
            selectedBg.Enabled = isSelected;
    }
}
