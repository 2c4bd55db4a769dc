/*
 * Fills one row with a material and compares the player's stock with what a number of lots needs.
 * Setup reads the stock once and keeps it; SetProductionCount then redraws both numbers and the
 * background from the stored values, and can be called again alone when only the number of lots
 * differs.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One material of a recipe: how much of it is needed, and how much there is.</summary>
public sealed class UIRecipeMaterialListItem : Component
{
    static readonly Color EnoughBgColor = Color.White, NotEnoughBgColor = ColorConst.NotEnough;

    public ItemLinkIcon linkIcon = null!;
    public Label itemNameText = null!;
    public Label itemNeedText = null!;
    public Image itemNeedTextBg = null!;
    public Label itemHasTextText = null!;

    int needCountPerOne, hasCount, lotCount = 1;

    /// <summary>-1 while the row holds no material.</summary>
    public int ItemId { get; private set; } = -1;

    public int ItemType { get; private set; } = -1;

    /// <summary>
    /// Fewer than one lot counts as one: at 3 a lot, 0 lots still need 3.
    /// </summary>
    int TotalCount => needCountPerOne * Math.Max(lotCount, 1);
    public bool HasEnoughMaterial => hasCount >= TotalCount;
    public bool HasRemainderMaterial => hasCount > TotalCount;

    public void Setup(RecipeMaterial material) => Setup(ServerDataManager.I.Item.Get(material.ItemId), material.UseCount);

    public void Setup(Item? item, int useCount)
    {
        if (item is null)
        {
            ItemId = -1;
            return;
        }
        (ItemId, ItemType, needCountPerOne) = (item.ItemId, item.ItemType, useCount);
        hasCount = ServerDataManager.I.UserItem.Get(item.ItemId)?.UsableAmount ?? 0;
        itemNameText.Text = item.Name;
        // Comes after the counts are stored, because it draws from them.
        SetProductionCount(1);
        linkIcon.SetItemLink(item);
    }

    public void SetVisible(bool enable)
    {
        Owner.SetActive(enable);
        if (!enable)
            ItemId = -1;
    }

    public void SetProductionCount(int lotCount)
    {
        this.lotCount = lotCount;
        itemNeedText.Text = Utility.FormatNumber(TotalCount);
        itemNeedTextBg.Color = HasEnoughMaterial ? EnoughBgColor : NotEnoughBgColor;
        itemHasTextText.Text = Utility.FormatNumber(hasCount);
    }

    /// <summary>
    /// Whole lots only: 7 in stock at 3 a lot make 2. A need of 0 gives 0 instead of a division by
    /// zero.
    /// </summary>
    public int GetMaxProductionCount() => hasCount < 1 || needCountPerOne < 1 ? 0 : hasCount / needCountPerOne;
}
