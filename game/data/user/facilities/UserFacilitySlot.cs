namespace Mewkin2.Net;

/// <summary>A place in a facility where a Mewkin works.</summary>
[Serializable]
public partial class UserFacilitySlot
{
    public string UserFacilityId;

    /// <summary>Given by the server; empty for a slot that the client added.</summary>
    public string? UserFacilitySlotId;

    public int FacilitySlotIndex;

    /// <summary>The ability that the slot favours, a <see cref="CharaParam"/>.</summary>
    public int CharaParamCategory;

    /// <summary>The Mewkin that works here; empty while the slot is free.</summary>
    public string? UserCharaId;

    public bool IsWorking;
}
