/*
 * Sends a facility's slots to the server, or cancels its work there. Only the cancelling takes the
 * answer into the local records, and it reports through callbacks instead of a task.
 */
namespace Mewkin2.Net;

public partial class UserFacility
{
    public async Task RequestEmptySlotAllApi()
    {
        var api = new FacilityAssignApi
        {
            Param = { AreaId = ServiceLocator<IFieldAreas>.Instance.CurrentAreaId, UserFacilitySlots = Slots },
        };
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
    }

    public void CancelOperation(Action<int>? onSuccess, Action? onError, IUserFacilityCreation? creation)
    {
        // Without a creation the position id is null, and only the facility is named.
        var api = new FacilityCancelOperationApi
        {
            Param = { UserFacilityId = UserFacilityId, UserAreaPositionId = creation?.UserAreaPositionId },
            OnSuccess = answer =>
            {
                // The store is cleared first, then the facility reloads from it, then the notice
                // bar, and the caller comes last and sees the new state. An answer without ids
                // removes nothing.
                ServerDataManager.I.UserFacilityCreation.Removes(answer!.UserFacilityCancel?.UserFacilityCreationIds ?? []);
                ReloadUserCreations();
                ServiceLocator<IGameHud>.Instance?.ReloadNoticeBar();
                onSuccess?.Invoke(answer.CanCancelCount);
            },
            OnError = _ => onError?.Invoke(),
        };
        ServiceLocator<INetworkManager>.Instance.Request(api, isShield: true);
    }
}
