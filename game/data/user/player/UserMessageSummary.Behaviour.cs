/*
 * Derives the unread mark from the count, so that the two can't disagree.
 */
namespace Mewkin2.Net;

public partial class UserMessageSummary
{
    public bool HasUnreadMessage => UnreadCount > 0;
}
