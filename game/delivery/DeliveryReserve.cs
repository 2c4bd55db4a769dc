using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// What the player has set aside for a delivery, and what of it has arrived. Of each material the whole amount is set aside
/// at once, as far as there is so much; the server hears of it only when nothing is missing.
/// </summary>
public sealed class DeliveryReserve(Func<IPlanningData?> plan)
{
    readonly Dictionary<int, int> reserveItemCountDict = new(4), arrivedItemCountDict = new(4);

    ItemAmount[] Required => plan()?.PlanningRequireItems ?? [];

    public bool IsAllReserved => Array.TrueForAll(Required, item => GetReserved(item.ItemId) >= item.Amount);
    public bool IsAllArrived => Array.TrueForAll(Required, item => GetReserveItemCount(item.ItemId) >= item.Amount);

    public bool IsRequired(int itemId) => Array.Exists(Required, item => item.ItemId == itemId);
    public int GetReserved(int itemId) => reserveItemCountDict.GetValueOrDefault(itemId);
    public int GetReserveItemCount(int itemId) => arrivedItemCountDict.GetValueOrDefault(itemId);

    /// <summary>How much is still to be set aside.</summary>
    public int GetNeedDeliverCount(int itemId) => (plan()?.GetAmount(itemId) ?? 0) - GetReserved(itemId);

    /// <summary>How much can still fly there.</summary>
    public int GetNeedCount(int itemId)
        => IsRequired(itemId)
            ? Math.Min(Math.Max(GetOwned(itemId), GetReserved(itemId)), plan()!.GetAmount(itemId)) - GetReserveItemCount(itemId)
            : 0;

    /// <returns>False when enough of it is set aside already.</returns>
    public bool CanReserve(int itemId) => !IsRequired(itemId) || GetNeedDeliverCount(itemId) > 0;

    /// <summary>Sets aside what is there, up to the required amount.</summary>
    public int Reserve(int itemId)
    {
        var amount = Math.Min(plan()?.GetAmount(itemId) ?? 0, GetOwned(itemId));
        reserveItemCountDict[itemId] = amount;
        if (ServerDataManager.I.UserItem.Get(itemId) is { } item)
        {
            item.ResetUseReserveAmount();
            item.AddUseReserveAmount(amount);
            item.NeedAmount = GetNeedDeliverCount(itemId);
        }
        return amount;
    }

    /// <summary>Whatever was set aside of it is there.</summary>
    public void Arrive(int itemId) => arrivedItemCountDict[itemId] = GetReserved(itemId);

    /// <summary>The player has everything back.</summary>
    public void Reset()
    {
        foreach (var item in Required)
            ServerDataManager.I.UserItem.Get(item.ItemId)?.ResetUseReserveAmount();
        reserveItemCountDict.Clear();
        arrivedItemCountDict.Clear();
    }

    static int GetOwned(int itemId) => ServerDataManager.I.UserItem.Get(itemId)?.Amount ?? 0;

    /// <summary>An entry for each material, also for those that the player has never had.</summary>
    public IDroppableItem[] GetDropItems(IEnumerable<int> itemIds)
    {
        var items = new List<IDroppableItem>();
        foreach (var id in itemIds)
            if (UserItem.GetIfNoExistCreate(id) is { } item)
            {
                item.NeedAmount = GetNeedDeliverCount(id);
                items.Add(item);
            }
        return [.. items];
    }
}
