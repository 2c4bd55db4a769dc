/*
 * Both requests throw at the call itself, before any task or callback exists.
 */
namespace Mewkin2.Net;

public partial class UserFacility
{
    public Task RequestEmptySlotAllApi() => throw new NotSupportedException();

    public void CancelOperation(Action? onSuccess, Action? onError, IUserFacilityCreation? creation) =>
        throw new NotSupportedException();
}
