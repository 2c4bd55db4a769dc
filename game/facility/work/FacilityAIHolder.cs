using Mewkin2.Net;

namespace Mewkin2;

/// <summary>All scripts of one house: that of the house itself, and one for each place to work at.</summary>
public sealed class FacilityAIHolder : DataAsset
{
    /// <summary>Who works at one place in which way.</summary>
    [Serializable]
    public sealed class WorkTree
    {
        [Saved] DataAsset? defaultAI;
        [Saved] DataAsset[] specialAI = [];

        public DataAsset? DefaultAI { get => defaultAI; set => defaultAI = value; }

        /// <summary>Ways for some only; the first that fits is taken.</summary>
        public DataAsset[] SpecialAI { get => specialAI; set => specialAI = value; }

        public DataAsset? GetAI(UserChara? chara)
        {
            if (chara is not null)
                foreach (var special in specialAI)
                    if (special is IWorkerAI worker && worker.IsUsable(chara))
                        return special;
            return defaultAI;
        }
    }

    public const string PathPrefix = "facility/ai_holder_fct_";

    [Saved] FacilityConductorRootStateMachine? conductorAI;
    [Saved] WorkTree[] workerAIBySlots = [];
    [Saved] DataAsset? customerAI;
    [Saved] PathActionHolder? pathActionHolder;

    public FacilityConductorRootStateMachine? ConductorAI { get => conductorAI; set => conductorAI = value; }
    public WorkTree[] WorkerAIBySlots { get => workerAIBySlots; set => workerAIBySlots = value; }

    /// <summary>What customers of the store do here.</summary>
    public DataAsset? CustomerAI { get => customerAI; set => customerAI = value; }

    public PathActionHolder? PathActionHolder { get => pathActionHolder; set => pathActionHolder = value; }
    public int WorkerSlotsLength => workerAIBySlots.Length;

    public static string GetAssetPath(int facilityId) => $"{PathPrefix}{facilityId:D4}";

    public DataAsset? GetWorkerAI(int slot, UserChara? chara) => workerAIBySlots[slot].GetAI(chara);
}
