namespace Mewkin2.Net;

public partial class UserItem : ISortableData, IDroppableItem
{
    /// <summary>Linked when the record is stored.</summary>
    public Item? Item { get; set; }

    /// <summary>The amount that a screen asks for.</summary>
    public int NeedAmount { get; set; }

    /// <summary>Held back for a use that the server has not confirmed yet.</summary>
    public int UseReserveAmount { get; private set; }

    public int UsableAmount => Amount - UseReserveAmount;

    /// <summary>The part of the amount that the server has yet to hear of.</summary>
    int Ahead { get; set; }

    int IDroppableItem.DropItemId => ItemId;
    int IDroppableItem.DroppableAmount => UsableAmount;
    ItemCategory IDroppableItem.ItemCategory => ItemCategory.Item;

    public int SortId => ItemId;
    public string SortName => Item?.Name ?? "";
    public int SortNum => UsableAmount;
    public DateTime SortDate => DateTime.MinValue;
    public int SortRarity => 0;
    public int SortParamTotal => Item?.ItemType ?? 0;
    public int SortParam(int id) => 0;

    /// <summary>
    /// Counts what the player has just gained or used. Whatever the server tells meanwhile lacks it, until the server has heard of
    /// it or refused it: then it is taken back with the opposite amount.
    /// </summary>
    public void ChangeAhead(int amount) => (Amount, Ahead) = (Amount + amount, Ahead + amount);

    public void TakeAmount(int told) => Amount = told + Ahead;

    /// <summary>Reserves more, unless that would pass what the player holds.</summary>
    public void AddUseReserveAmount(int amount)
    {
        if (UseReserveAmount + amount > Amount)
        {
            Faults.Report("使おうとしているアイテムの数が所持数をオーバーします。： "
                + $"Amount : {Amount} / UseReserveAmount : {UseReserveAmount} / useAmount : {amount}");
            return;
        }
        UseReserveAmount += amount;
    }

    public void ResetUseReserveAmount() => UseReserveAmount = 0;

    public static UserItem? GetIfNoExistCreate(int itemId) => ServerDataManager.I.UserItem.Get(itemId) ?? Create(itemId);

    /// <summary>A record with nothing in it, which is not stored; null for an unknown item or, when asked, one of another area.</summary>
    public static UserItem? Create(int itemId, bool onlyCurrentArea = false)
    {
        var item = ServerDataManager.I.Item.Get(itemId);
        if (item is null || onlyCurrentArea && item.IsOtherAreaItem)
            return null;
        return new UserItem { ItemId = itemId, Item = item };
    }
}
