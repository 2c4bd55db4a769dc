using System.Collections;

namespace Mewkin2;

/// <summary>All scripts of a place from which trips start.</summary>
public abstract class TripAIHolder : DataAsset
{
    [Saved] DataAsset? conductorAI, uniqueNPCAI, mewkinAI;

    public IRootAI? ConductorAI => conductorAI as IRootAI;

    /// <summary>For whoever looks after the place.</summary>
    public IRootAI? UniqueNPCAI => uniqueNPCAI as IRootAI;

    /// <summary>For those who make the trip. So far all do the same.</summary>
    public IRootAI? GetMewkinAI(CharaBase chara) => mewkinAI as IRootAI;

    public IEnumerable<DataAsset?> Scripts => [conductorAI, uniqueNPCAI, mewkinAI];

    public void Set(DataAsset conductor, DataAsset npc, DataAsset mewkin)
        => (conductorAI, uniqueNPCAI, mewkinAI) = (conductor, npc, mewkin);
}

/// <summary>The places and the vehicle of a trip, and the script that conducts them.</summary>
public abstract class TripPlayable : PlayableHolder
{
    /// <summary>Where somebody stands, and how long it hesitates.</summary>
    [Serializable]
    public sealed class MewkinSlotInfo
    {
        public Transform Anchor = null!;
        public float Delay;
    }

    const string BlackboardKey_StartResult = "StartResult";

    public Transform npcStartAnchor = null!, npcFinishAnchor = null!, hidePositionAnchor = null!, appearPositionAnchor = null!;

    /// <summary>For each who goes along.</summary>
    public Transform[] calledSlotAnchor = [];
    public MewkinSlotInfo[] briefingSlotInfo = [], returnSlotInfo = [];

    public Transform NpcStartAnchor => npcStartAnchor;
    public Transform NpcFinishAnchor => npcFinishAnchor;
    public Transform HidePositionAnchor => hidePositionAnchor;
    public Transform AppearPositionAnchor => appearPositionAnchor;
    [field: NotSaved] public TripControl Place { get; private set; } = null!;
    [field: NotSaved] public TripAIHolder? AIHolder { get; private set; }

    public Transform GetCalledSlotAnchor(int slot) => calledSlotAnchor[slot];
    public Transform GetBriefingSlotAnchor(int slot) => briefingSlotInfo[slot].Anchor;
    public Transform GetReturnSlotAnchor(int slot) => returnSlotInfo[slot].Anchor;
    public float GetBriefingSlotDelay(int slot) => briefingSlotInfo[slot].Delay;
    public float GetReturnSlotDelay(int slot) => returnSlotInfo[slot].Delay;

    protected abstract Task<TripAIHolder> LoadScripts(TripControl place);

    public override IEnumerator Preload(ObjectBase owner)
    {
        Place = (TripControl)owner;
        yield return TaskSteps.Run(async () => AIHolder = await LoadScripts(Place));
        InitConductorAI(AIHolder?.ConductorAI);
    }

    protected override void OnCompleteInitConductorAI() => PublicBlackboard!.Set(BlackboardKey.Facility, Place);
    public override CharaBase? GetCharaBySlot(int slot) => Place.Travellers.ElementAtOrDefault(slot);

    /// <summary>Ends when the script says so.</summary>
    public async Task PlayResultAnimation(CancellationToken token = default)
    {
        PublicBlackboard!.Set(BlackboardKey_StartResult, true);
        await Wait.Until(() => !PublicBlackboard.Get<bool>(BlackboardKey_StartResult), token);
    }
}
