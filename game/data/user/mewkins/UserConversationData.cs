/*
 * Searches by ConversationId, since the records are keyed by UserConversationId; null when no
 * record matches.
 */
using Mewkin2.Net;

namespace Mewkin2;

public class UserConversationData : ServerDataModel<UserConversation, string>
{
    public UserConversation? GetByConversationId(int conversationId) => Find(record => record.ConversationId == conversationId);
}
