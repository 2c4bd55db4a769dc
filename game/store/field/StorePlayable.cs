using System.Collections;
using System.Globalization;

namespace Mewkin2;

/// <summary>The store's places and ways: those on the field, and while the player looks in, those inside.</summary>
public sealed class StorePlayable : PlayableHolder
{
    const string Format_NPCPath = "chara/chr_20017_{0:D4}";

    public bool UIMode { get; private set; }
    [field: NotSaved] public StoreControl Store { get; private set; } = null!;
    [field: NotSaved] public StoreAIHolder? AIHolder { get; private set; }
    StoreAreaData? storeAreaData;

    /// <summary>The places that the store's author has set.</summary>
    public StoreAreaData? AreaData => storeAreaData.OrNull();
    public MovePath? EntryPath => AreaData?.EntryMovePath;
    public MovePath? ExitPath => AreaData?.ExitMovePath;

    protected override void OnInit() => storeAreaData = Owner.Find<StoreAreaData>(inactive: true);

    public override IEnumerator Preload(ObjectBase owner)
    {
        Store = (StoreControl)owner;
        yield return TaskSteps.Run(async () => AIHolder = await ServiceLocator<IContentLoader>.Instance.LoadAsync<StoreAIHolder>(
            StoreAIHolder.GetAssetPath(StoreControl.FacilityId)));
        InitConductorAI(AIHolder?.ConductorAI as IRootAI);
    }

    protected override void OnCompleteInitConductorAI() => PublicBlackboard!.Set(BlackboardKey.Facility, Store);
    public override CharaBase? GetCharaBySlot(int slot) => null;
    public override Transform? GetTransform(int index) => UIMode ? AreaData?.GetTransform(index) : GetFieldLinePos(index);
    public override MovePath? GetMovePath(int pathId) => UIMode ? AreaData?.GetMovePath(pathId) : null;
    public Transform? GetFieldLinePos(int index) => AreaData?.GetFieldLinePos(index);

    public void OnOpenUI()
    {
        UIMode = true;
        AreaData?.OnOpenStoreUI();
    }

    public void OnCloseUI()
    {
        UIMode = false;
        AreaData?.OnCloseStoreUI();
    }

    /// <summary>Calls whoever serves in this area's store.</summary>
    public static async Task<UniqueNPC> CreateStoreStaff(int areaId, CancellationToken token)
    {
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(
            string.Format(CultureInfo.InvariantCulture, Format_NPCPath, areaId));
        token.ThrowIfCancellationRequested();
        var staff = template.Instantiate<UniqueNPC>(ServiceLocator<ICharaManager>.Instance.CachedTransform);
        staff.SetUpId(NPCID.STORE_WORKER);
        await Wait.Until(() => staff.IsEndSetup, token);
        return staff;
    }
}
