namespace Mewkin2.Net;

/// <summary>A conversation that the player has had.</summary>
[Serializable]
public partial class UserConversation : IServerData<string>
{
    public string UserConversationId;
    public int ConversationId;

    public string GetKey() => UserConversationId;
}
