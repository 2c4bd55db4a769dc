/*
 * Loads the scripts for a broken place and keeps them for its builder. Preload remembers the
 * place, fetches the holder asset named after its master data and starts the conductor with it;
 * the place then reads the builder's default AI from AIHolder.
 */
using System.Collections;

namespace Mewkin2;

/// <summary>What goes on around something broken.</summary>
public sealed class FixedAreaFacilityAIHolder : DataAsset
{
    const string PathPrefix = "facility/ai_holder_fxd_fct_";

    [Saved] FacilityConductorRootStateMachine? conductorAI;
    [Saved] DataAsset? defaultAI;

    public FacilityConductorRootStateMachine? ConductorAI { get => conductorAI; set => conductorAI = value; }

    /// <summary>Of whoever mends it.</summary>
    public DataAsset? DefaultAI { get => defaultAI; set => defaultAI = value; }

    public static string GetAssetPath(string name) => PathPrefix + name;
}

/// <summary>The props of something broken, and the script of its builder.</summary>
public sealed class FixedAreaFacilityPlayable : PlayableHolder
{
    [field: NotSaved] public FixedAreaFacilityPlaningBase Planning { get; private set; } = null!;
    [field: NotSaved] public FixedAreaFacilityAIHolder? AIHolder { get; private set; }

    public override IEnumerator Preload(ObjectBase owner)
    {
        // The owner has to be a broken place, as any other object makes the cast fail. Planning is
        // null until this has run, and LoadScripts needs it.
        Planning = (FixedAreaFacilityPlaningBase)owner;
        yield return TaskSteps.Run(LoadScripts);
        InitConductorAI(AIHolder?.ConductorAI);
    }

    async Task LoadScripts()
    {
        // Without master data AIHolder stays null, and both the conductor and the builder get no
        // script from here.
        if (Planning.FixedAreaFacilityData is { } data)
            AIHolder = await ServiceLocator<IContentLoader>.Instance.FindAsync<FixedAreaFacilityAIHolder>(
                FixedAreaFacilityAIHolder.GetAssetPath(data.BeforeAssetName));
    }

    public override CharaBase? GetCharaBySlot(int slot) => null;
}
