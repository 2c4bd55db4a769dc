namespace Mewkin2;

/// <summary>The scripts of the lottery's drum.</summary>
public sealed class LotteryAIHolder : DataAsset
{
    public const string Path = "event/ai_holder_evn_0010";

    [Saved] DataAsset? conductorAI, mewkinAI;

    public IRootAI? ConductorAI => conductorAI as IRootAI;

    /// <summary>For the one who stands beside the drum.</summary>
    public IRootAI? MewkinAI => mewkinAI as IRootAI;

    public IEnumerable<DataAsset?> Scripts => [conductorAI, mewkinAI];

    public void Set(DataAsset conductor, DataAsset mewkin) => (conductorAI, mewkinAI) = (conductor, mewkin);
}
