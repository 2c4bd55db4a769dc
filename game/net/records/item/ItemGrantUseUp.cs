namespace Mewkin2.Net;

[Serializable]
public partial class ItemGrantUseUpRequest
{
    /// <summary>The item that the player ran out of and that the server grants.</summary>
    public int ItemId;
}

[Serializable]
public partial class ItemGrantUseUpResponse : AppResponse;
