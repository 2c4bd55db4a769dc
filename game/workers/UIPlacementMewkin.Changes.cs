using Mewkin2.Net;

namespace Mewkin2;

// What has changed while the deck was open. Houses tell the server themselves; for the others the deck does it, in the end.
public sealed partial class UIPlacementMewkin
{
    readonly List<IAssignSlotData> changedFacilitySlots = [];

    /// <summary>Workers are being taken out: meanwhile nobody can be brought.</summary>
    [field: NotSaved] public bool IsRemovalAssignMewkinMode { get; set; }

    /// <summary>Of a place that changed several times only its last state counts.</summary>
    public void AddChangedFacilitySlotList(IAssignSlotData? slot)
    {
        if (slot is null)
            return;
        var known = changedFacilitySlots.FindIndex(other => other == slot || other.IsEqual(slot));
        if (known < 0)
            changedFacilitySlots.Add(slot);
        else
            changedFacilitySlots[known] = slot;
    }

    public async Task SendPlacementMewkinData()
    {
        IAssignSlotData[] changed = [.. changedFacilitySlots];
        changedFacilitySlots.Clear();
        if (changed.OfType<UserFacilitySlot>().ToArray() is { Length: > 0 } places)
            await SendFacilityPlacementMewkinData(places);
        if (changed.OfType<UserStoreSlot>().ToArray() is { Length: > 0 } counters)
            await SendStorePlacementMewkinData(counters);
    }

    async Task SendFacilityPlacementMewkinData(UserFacilitySlot[] slots)
    {
        if (House is { CanAssignWorkerWhileWorking: true } house)
            await house.RequestUpdateAssign(slots);
    }

    static async Task SendStorePlacementMewkinData(UserStoreSlot[] slots)
    {
        var response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new StoreAssignApi { Param = { UserStoreSlots = slots } }, isSheild: true);
        ServerDataManager.I.UserStore.Save(response.UserStores);
    }

    /// <summary>The Mewkin has a place here, and is to leave it.</summary>
    public void RemovalMewkin(PlayerMewkin mewkin)
    {
        if (Array.FindIndex(Slots, slot => slot.AssignUserCharaId == mewkin.Data.UserCharaId) is >= 0 and var slot)
            RemovalMewkin(slot);
    }

    /// <summary>A touch of the house itself, or of one of its plots.</summary>
    public void OnClickFacility(Ray ray)
    {
        if (Target is not { } house || CommonUI.I.Shield.IsFilled)
            return;
        var isMet = house is GridManager field ? field.Grids.Any(plot => IsMet(plot.GetFullBounds())) : IsMet(house.GetFullBounds());
        if (isMet)
            param?.OnClickWorkerSelectByTapFacility?.Invoke();

        bool IsMet(Bounds bounds) => bounds.IsMetBy(ray, CameraManager.Laycast3DLength);
    }
}
