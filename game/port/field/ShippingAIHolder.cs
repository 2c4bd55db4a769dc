namespace Mewkin2;

/// <summary>All scripts of a port.</summary>
public sealed class ShippingAIHolder : DataAsset
{
    [Saved] DataAsset? conductorAI, uniqueNPCAI;
    [Saved] AdventureTree mewkinAI = new();

    public IRootAI? ConductorAI => conductorAI as IRootAI;

    /// <summary>For whoever looks after the port.</summary>
    public IRootAI? UniqueNPCAI => uniqueNPCAI as IRootAI;

    /// <summary>For whoever makes the trip.</summary>
    public AdventureTree MewkinAI => mewkinAI;

    public static string GetAssetPath(int shippingId) => $"facility/ai_holder_shp_{shippingId:D4}";

    public void Set(DataAsset conductor, DataAsset npc, DataAsset mewkin) => (conductorAI, uniqueNPCAI, mewkinAI.adventureAI) = (conductor, npc, mewkin);
}

/// <summary>What somebody does on a trip. So far all do the same.</summary>
[Serializable]
public sealed class AdventureTree
{
    public DataAsset? adventureAI;

    public IRootAI? GetAI(CharaBase chara) => adventureAI as IRootAI;
}
