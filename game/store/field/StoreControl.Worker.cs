namespace Mewkin2;

// Whoever serves. They stand behind the counter, and have time to talk while nobody comes.
public sealed partial class StoreControl
{
    UniqueNPC? workerMewkin;
    StateStore? stateWorker;

    public UniqueNPC? WorkerMewkin => workerMewkin.OrNull();

    async Task SetUpWorker(CancellationToken token)
    {
        try
        {
            await Wait.Until(() =>
            {
                if (Data is null)
                    ReloadStoreData();
                return Data is not null && ServiceLocator<ICharaManager>.Instance?.Resource is not null && Playable?.AIHolder is not null;
            }, token);
            workerMewkin = await StorePlayable.CreateStoreStaff(Data!.AreaId, token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        WorkerStartStore();
    }

    StateStore.Param GetStoreStateParam() => new()
    {
        Type = StateStore.Type.MainStaff,
        StoreControl = this,
        WorkerPosition = workerNormalPos,
        RootAI = Playable?.AIHolder?.GetWorkerAIData(0),
    };

    void WorkerStartStore()
    {
        workerMewkin!.StartStore(GetStoreStateParam());
        workerMewkin.Show(isImmediate: true);
    }

    public void RegistWorkerState(StateStore state) => stateWorker = state;

    void ChangeWorkerMode(bool isInterior)
    {
        if (WorkerMewkin is not { StateStore: { } state } worker)
            return;
        if (isInterior)
            worker.Model.StartIndoorMode();
        else
            worker.Model.EndIndoorMode();
        var param = GetStoreStateParam();
        (param.WorkerPosition, param.WorkerNoCustomerPosition) = (isInterior ? workerUIPos : workerNormalPos, workerNoCustomerPos);
        state.ChangeParam(param);
        state.SetBoolBlackboard(Key_Blackboard_Worker_OpenUI, isInterior);
        worker.Show(isImmediate: true);
    }
}
