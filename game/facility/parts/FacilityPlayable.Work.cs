using System.Collections;

namespace Mewkin2;

// Who works here, and by which scripts.
public sealed partial class FacilityPlayable
{
    readonly List<IPlayableObjectViewModeEvent> playableObjectViewModeEvents = [];

    [field: NotSaved] public FacilityControl Facility { get; private set; } = null!;

    /// <summary>None in a house whose scripts can't be had: its workers stand at their places.</summary>
    [field: NotSaved] public FacilityAIHolder? AIHolder { get; private set; }

    protected override void OnInit() => playableObjectViewModeEvents.AddRange(PlayableObjects.OfType<IPlayableObjectViewModeEvent>());

    public override IEnumerator Preload(ObjectBase owner)
    {
        Facility = (FacilityControl)owner;
        yield return TaskSteps.Run(LoadScripts);
        InitConductorAI(AIHolder?.ConductorAI);
    }

    /// <summary>A house without scripts is quiet inside.</summary>
    async Task LoadScripts()
        => AIHolder = await ServiceLocator<IContentLoader>.Instance.FindAsync<FacilityAIHolder>(
            FacilityAIHolder.GetAssetPath(Facility.AssetPrefixId));

    protected override void OnCompleteInitConductorAI() => PublicBlackboard!.Set(BlackboardKey.Facility, Facility);

    public override CharaBase? GetCharaBySlot(int slot)
        => slot >= 0 && slot < Facility.MewkinWorks.Length ? Facility.MewkinWorks[slot]?.Worker.OrNull() : null;

    /// <summary>-1 when this Mewkin doesn't work here.</summary>
    public int GetSlotByChara(string userCharaId)
    {
        for (var slot = 0; slot < Facility.MewkinWorks.Length; slot++)
            if (Facility.MewkinWorks[slot] is { Worker.IsGone: false } work && work.Worker.Data.UserCharaId == userCharaId)
                return slot;
        return -1;
    }

    /// <summary>The player looks inside.</summary>
    public void StartViewMode()
    {
        foreach (var prop in playableObjectViewModeEvents)
            prop.OnStartViewMode();
    }

    public void EndViewMode()
    {
        foreach (var prop in playableObjectViewModeEvents)
            prop.OnEndViewMode();
    }
}
