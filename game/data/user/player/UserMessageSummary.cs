/*
 * Carries the number of unread messages, on which HasUnreadMessage rests.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserMessageSummary
{
    public int UnreadCount;
}
