using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Lets Mewkins talk with each other in front of the player.</summary>
public interface IConversations
{
    void Start(Conversation conversation, string? userCharaId, bool shouldSendFinish);
}
