using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Something that Mewkins are assigned to: a facility, a fishing spot, a store.</summary>
public interface IAssignData
{
    int AssignCount { get; }
    IAssignSlotData[]? AssignSlots { get; }

    /// <summary>The ability that each place favours.</summary>
    Facility.SlotInfo[] GetSlotInfo();

    IAssignSlotData? GetAssignEmptySlotHead();
    bool IsFacilityWorking { get; }
}

/// <summary>A place that a Mewkin can be given.</summary>
public interface IAssignSlotData
{
    string? AssignUserCharaId { get; }
    IPlayerMewkin? Mewkin { get; }
    int AssignSlotIndex { get; }
    void SetUserCharaId(string? userCharaId);
    bool IsEqual(IAssignSlotData? other);
}
