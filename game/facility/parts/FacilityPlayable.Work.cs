using System.Collections;

namespace Mewkin2;

// Who works here, and by which scripts.
public sealed partial class FacilityPlayable
{
    readonly Dictionary<int, PlayerMewkin> workers = [];

    [field: NotSaved] public FacilityControl Facility { get; private set; } = null!;
    [field: NotSaved] public FacilityAIHolder? AIHolder { get; private set; }

    public override IEnumerator Preload(ObjectBase owner)
    {
        Facility = (FacilityControl)owner;
        var loading = ServiceLocator<IContentLoader>.Instance.LoadAsync<FacilityAIHolder>(FacilityAIHolder.GetAssetPath(Facility.Data!.AssetPrefixId));
        yield return new WaitUntil(() => loading.Completed);
        AIHolder = loading.Value;
        InitConductorAI(AIHolder?.ConductorAI);
    }

    protected override void OnCompleteInitConductorAI() => PublicBlackboard!.Set(BlackboardKey.Facility, Facility);

    public void SetWorker(int slot, PlayerMewkin worker) => workers[slot] = worker;
    public override CharaBase? GetCharaBySlot(int slot) => workers.GetValueOrDefault(slot).OrNull();
}
