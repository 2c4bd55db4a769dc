namespace Mewkin2.Net;

/// <summary>The staff place of a store.</summary>
[Serializable]
public partial class UserStoreSlot
{
    public string UserStoreId;

    /// <summary>Given by the server; empty for a slot that the client added.</summary>
    public string? UserStoreSlotId;

    /// <summary>Empty while nobody serves.</summary>
    public string? UserCharaId;
}
