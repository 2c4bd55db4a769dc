namespace Mewkin2.Net;

public partial class UserStore : IAssignData
{
    public int AreaId => ServerDataManager.I.Store.Get(StoreId)?.AreaId ?? 0;

    public int AssignCount => 1;
    public IAssignSlotData[]? AssignSlots => Slots;
    public bool IsFacilityWorking => false;
    public IAssignSlotData? GetAssignEmptySlotHead() => GetEmptySlotHead();

    public Facility.SlotInfo[] GetSlotInfo() => SlotInfo;

    Facility.SlotInfo[] SlotInfo => field ??= [new Facility.SlotInfo(CharaParam.DESK) { idx = 0 }];

    /// <summary>The free staff place; a store that has none yet gets one.</summary>
    public UserStoreSlot? GetEmptySlotHead()
    {
        if (Slots is { Length: > 0 })
            return Array.Find(Slots, slot => string.IsNullOrEmpty(slot.UserCharaId));
        Slots = [new UserStoreSlot(this)];
        return Slots[0];
    }

    /// <summary>What the customers wish for who are there.</summary>
    public IEnumerable<DeliverItem> Wishes
        => (Orders ?? []).Where(static order => !order.IsToCome).SelectMany(static order => order.DeliverItems ?? []);

    /// <summary>The order at the head of the line.</summary>
    public UserStoreOrder? GetFirst()
    {
        ServerDataManager.I.UserStore.SortOrder(this);
        return Array.Find(Orders ?? [], static order => order is { IsComplete: false, IsToCome: false });
    }
}
