namespace Mewkin2.Net;

[Serializable]
public partial class TalkHeardRequest
{
    /// <summary>Who chatted; nobody after a story between several.</summary>
    public string? UserCharaId;

    /// <summary>It had called the player, and not the other way round.</summary>
    public bool HasCalled;

    public int ConversationId;
}

[Serializable]
public partial class TalkHeardResponse : AppResponse;
