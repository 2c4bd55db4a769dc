/*
 * Holds the saved scripts of a store and hands out those of workers and customers as IRootAI, or
 * null where an asset is missing or of another kind.
 */
namespace Mewkin2;

/// <summary>All scripts of the store: its own, those who serve, and the customers in the line and inside.</summary>
public sealed class StoreAIHolder : DataAsset
{
    [Serializable]
    public sealed class AIData
    {
        public DataAsset? aiData;
    }

    public const string PathPrefix = "facility/ai_holder_fct_";

    [Saved] DataAsset? conductorAI;
    [Saved] AIData[] workerAiData = [];
    [Saved] DataAsset? inStoreAiData;
    [Saved] DataAsset? fieldLineAiData;
    [Saved] PathActionHolder? pathActionHolder;

    public DataAsset? ConductorAI { get => conductorAI; set => conductorAI = value; }

    /// <summary>By place.</summary>
    public AIData[] WorkerAiData { get => workerAiData; set => workerAiData = value; }
    public DataAsset? InStoreAiData { get => inStoreAiData; set => inStoreAiData = value; }
    public DataAsset? FieldLineAiData { get => fieldLineAiData; set => fieldLineAiData = value; }
    public PathActionHolder? PathActionHolder { get => pathActionHolder; set => pathActionHolder = value; }

    /// <summary>
    /// The id is padded to four digits: 12 gives facility/ai_holder_fct_0012.
    /// </summary>
    public static string GetAssetPath(int facilityId) => $"{PathPrefix}{facilityId:D4}";
    /// <summary>
    /// A slot outside the array, an empty entry and an asset that is no IRootAI all give null, so
    /// callers needn't know how many workers have a script.
    /// </summary>
    public IRootAI? GetWorkerAIData(int slot) => workerAiData.ElementAtOrDefault(slot)?.aiData as IRootAI;
    public IRootAI? GetInStoreAIData() => inStoreAiData as IRootAI;
    public IRootAI? GetFieldLineAIData() => fieldLineAiData as IRootAI;
}
