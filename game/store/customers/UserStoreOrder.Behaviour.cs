/*
 * Joins an order from the server with what the field remembers about it, such as its place in the
 * line and whether it is complete. The properties read that state from the OrderData record that
 * IStoreCustomers keeps under the order's id, and set it through Write, which also saves. Without
 * the service or the record, reads give defaults and writes are dropped. The rest answers
 * questions about the items asked for and the rewards.
 */
namespace Mewkin2.Net;

public partial class UserStoreOrder : ISortableData, IStoreOrderData, IPlanningData
{
    static IStoreCustomers? Customers => ServiceLocator<IStoreCustomers>.Instance;

    StoreCustomerControl.OrderData? Data => Customers?.GetData(UserStoreOrderId);

    public bool IsComplete
    {
        get => Data?.IsComplete ?? false;
        set => Write(static (data, isComplete) => data.IsComplete = isComplete, value);
    }

    /// <summary>The customer's place in the line; 0 is at the counter.</summary>
    public int Index
    {
        get => Data?.Index ?? 0;
        set => Write(static (data, index) => data.Index = index, value);
    }

    public bool IsCreateMewkin
    {
        get => Data?.IsCreateMewkin ?? false;
        set => Write(static (data, isCreated) => data.IsCreateMewkin = isCreated, value);
    }

    public DateTime? StartAt
    {
        get => Data?.StartAt;
        set => Write(static (data, start) => data.StartAt = start, value);
    }

    /// <summary>Reading it gives an order that is new to the field its place behind the others.</summary>
    public int SortOrder
    {
        get
        {
            // The record must exist before the place is written, as Write drops values without
            // one. The count is read after the creation, not before.
            if (Customers is { } customers && Data is null)
            {
                customers.CreateData(UserStoreOrderId);
                SortOrder = customers.OrderDatasCount;
            }
            return Data?.SortOrder ?? 0;
        }
        set => Write(static (data, place) => data.SortOrder = place, value);
    }

    public int SortId => SortOrder;
    public string SortName => "";
    public int SortNum => Count;
    public DateTime SortDate => ServerDataManager.I.Time.Now;
    public int SortRarity => 0;
    public int SortParamTotal => 0;
    public int SortParam(int id) => 0;

    public bool IsVip => NpcType == NpcType.Vip;

    public IStoreCustomerMewkin? Mewkin
    {
        // The remembered customer is used only while it lives and still carries this order's id;
        // otherwise it is looked up again and remembered.
        get => field.IsAlive() && field.UserStoreOrderId == UserStoreOrderId ? field : field = Customers?.GetMewkin(UserStoreOrderId);
        set;
    }

    public string GetUserStoreOrderId() => UserStoreOrderId;

    ItemAmount[] IPlanningData.PlanningRequireItems
        => Array.ConvertAll(DeliverItems ?? [], static item => new ItemAmount { ItemId = item.Id, Amount = item.Amount });
    int IPlanningData.GetRequireCoin() => 0;

    /// <summary>How much of the item the customer asks for.</summary>
    public int GetAmount(int itemId) => Array.Find(DeliverItems ?? [], item => item.Id == itemId)?.Amount ?? 0;

    /// <summary>
    /// Takes the first reward of that kind and adds nothing up; no such reward, or no list, gives
    /// 0.
    /// </summary>
    public int GetRewardAmount(ItemCategory kind) => Array.Find(Rewards ?? [], reward => reward.Type == kind)?.Amount ?? 0;

    /// <summary>Frees what was reserved of the order's items.</summary>
    public void ClearAllReserveCount()
    {
        foreach (var item in DeliverItems ?? [])
            ServerDataManager.I.UserItem.Get(item.Id)?.ResetUseReserveAmount();
    }

    public UserStore? GetStore() => ServerDataManager.I.UserStore.GetStoreByUserStoreOrderId(UserStoreOrderId);

    /// <summary>
    /// No list and an empty list both count as coins, so GetReward reaches for the first extra
    /// reward only when there is one.
    /// </summary>
    public ItemCategory GetRewardItemCategory() => ExtraRewards is [var first, ..] ? first.Type : ItemCategory.Coin;

    /// <summary>The extra reward in place of the coins, where there is one.</summary>
    public Reward GetReward() => GetRewardItemCategory() == ItemCategory.Coin
        ? new Reward(ItemCategory.Coin, 0, OriginRewardCoin)
        : ExtraRewards![0];

    void Write<T>(Action<StoreCustomerControl.OrderData, T> change, T value)
    {
        if (Data is not { } data)
            return;
        change(data, value);
        // Customers can't be null here, since the record was found through it.
        Customers!.SaveData(data);
    }
}
