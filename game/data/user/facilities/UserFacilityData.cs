/*
 * Stores the facilities and fishing spots of the player and answers questions about them by area,
 * master id or worker. Saving a record links its master, loads its icons and puts its slots in
 * order before the field and the listeners hear of it. The town queries filter by IsInTown, which
 * reads the linked master, while the lookups by facility id cover all records.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The player's facilities and fishing spots.</summary>
public class UserFacilityData : ServerDataModel<IUserFacility, string>
{
    /// <summary>Facilities that are never part of the town.</summary>
    static readonly int[] RemoveFacilityIds = [9009, 9011, 9012, 9013, 9017];

    public event Action<IUserFacility>? OnSave;
    public event Action? OnCompleteUpdate;

    public IUserFacility[] GetTownFacilities() => Array.FindAll(GetAll(), IsInTown);

    public IUserFacility[] GetFacilityByAreaId(int areaId) =>
        Array.FindAll(GetAll(), facility => facility.AreaId == areaId && IsInTown(facility));

    /// <summary>The facility in which the Mewkin works.</summary>
    public IUserFacility? GetWorkingFacility(string userCharaId)
    {
        // Walks by index and not through GetAll, and the first match in stored order wins.
        for (var index = 0; index < Count; index++)
            if (IsInTown(this[index]) && HasWorker(this[index], userCharaId))
                return this[index];
        return null;
    }

    /// <summary>The slot of the area's town in which the Mewkin works.</summary>
    public IUserFacilitySlot? GetSlot(UserChara chara, int areaId)
    {
        for (var index = 0; index < Count; index++)
            if (this[index].AreaId == areaId && IsInTown(this[index]) && this[index].GetSlot(chara) is { } slot)
                return slot;
        return null;
    }

    public IUserFacility[] GetFacilityById(int facilityId) => Array.FindAll(GetAll(), facility => facility.FacilityId == facilityId);

    public List<IUserFacility> GetAllByFacilityId(int facilityId) => [.. GetFacilityById(facilityId)];

    public IUserFacility? GetByFacilityId(int facilityId) => Find(facility => facility.FacilityId == facilityId);

    /// <summary>
    /// Counts records outside the town too. A building site counts under its own id, not under that
    /// of the facility it will become.
    /// </summary>
    public int GetBuildCount(int facilityId) => GetAllByList().Count(facility => facility.FacilityId == facilityId);

    /// <summary>The building sites that will become this facility.</summary>
    public List<IUserFacility> GetBuildingFacilityById(int facilityId) => [.. GetAllByList().Where(facility =>
        facility.Facility.FacilityType == (int)FacilityType.Building
        && FacilityPlan.GetByFacilityId(facility.FacilityId)?.CreateFacilityId == facilityId)];

    protected override void OnSaveItem(IUserFacility record)
    {
        // Must come first: the icons, the slot count and the town filter all read Facility. The
        // key needs the type as well as the id, because facilities and fishing spots share this
        // store.
        record.Facility = ServerDataManager.I.Facility.Get((record.TypeOfIFacility, record.FacilityId))
            ?? throw new KeyNotFoundException($"No {record.TypeOfIFacility} {record.FacilityId} for the player's {record.UserFacilityId}.");
        record.LoadCreationIcon();
        // A full set only needs sorting, which happens in place in the record's own array. Any
        // other length, or null, is rebuilt by InitSlots.
        if (record.Slots is { } slots && slots.Length == record.Facility.AssignCount)
            Array.Sort(slots, (one, other) => one.FacilitySlotIndex.CompareTo(other.FacilitySlotIndex));
        else
            InitSlots(record);
        // The field gets the record only once its slots are complete, and OnSave listeners come
        // after the field. Without a field this step is skipped.
        ServiceLocator<IFacilityManager>.Instance?.SetData(record);
        OnSave?.Invoke(record);
    }

    protected override void OnUpdated() => OnCompleteUpdate?.Invoke();

    /// <summary>Gives the record one slot for each place, in order: the server sends only those that were ever used.</summary>
    public static void InitSlots(IUserFacility record)
    {
        if (record is UserFacility facility)
        {
            facility.Slots = Arrange(facility.Slots, slot => slot.FacilitySlotIndex, index => new UserFacilitySlot(facility, index));
        }
        else if (record is UserFishing fishing)
        {
            fishing.UserCharaAssignment = Arrange(
                fishing.UserCharaAssignment, slot => slot.SlotIndex, index => new UserCharaAssignment(fishing, index));
        }

        // Puts each slot at the position its own index names and fills the gaps. With an
        // AssignCount of 3 and only slot 2 sent, places 0 and 1 are created and slot 2 is kept as
        // the third.
        T[] Arrange<T>(T[]? slots, Func<T, int> indexOf, Func<int, T> create) where T : class
        {
            var arranged = new T?[record.Facility.AssignCount];
            // Slots with an index outside the range are dropped, and of two with the same index
            // the later one stays.
            foreach (var slot in slots ?? [])
                if (slot is not null && indexOf(slot) is var index && index >= 0 && index < arranged.Length)
                    arranged[index] = slot;
            for (var index = 0; index < arranged.Length; index++)
                arranged[index] ??= create(index);
            return arranged!;
        }
    }

    /// <summary>
    /// Wasteland is left out as well as the listed ids.
    /// </summary>
    static bool IsInTown(IUserFacility facility) =>
        !RemoveFacilityIds.Contains(facility.FacilityId) && !facility.Facility.IsWasteland;

    /// <summary>
    /// Compares ids in the slots alone, so a worker is found even when it is not on the field.
    /// </summary>
    static bool HasWorker(IUserFacility facility, string userCharaId)
    {
        foreach (var slot in facility.Slots ?? [])
            if (slot.IsAssignedMewkin && slot.UserCharaId == userCharaId)
                return true;
        return false;
    }
}
