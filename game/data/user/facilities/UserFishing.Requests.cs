/*
 * Rejects emptying all slots at once: the call itself throws, before there is a task to await.
 */
namespace Mewkin2.Net;

public partial class UserFishing
{
    public Task RequestEmptySlotAllApi() => throw new NotSupportedException();
}
