namespace Mewkin2.Net;

/// <summary>A fishing place and the Mewkin that was given it.</summary>
[Serializable]
public partial class UserCharaAssignment
{
    public string? UserCharaAssignmentId;

    /// <summary>The fishing spot that the place belongs to.</summary>
    public string UserAssignmentObjectId;

    public int SlotIndex;

    /// <summary>Empty while the place is free.</summary>
    public string? UserCharaId;

    public bool IsWorking;
}
