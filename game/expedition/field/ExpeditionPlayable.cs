namespace Mewkin2;

/// <summary>The scripts of an expedition site.</summary>
public sealed class ExpeditionAIHolder : TripAIHolder
{
    const string PathPrefix = "facility/ai_holder_fct_";

    public static string GetAssetPath(int facilityId) => $"{PathPrefix}{facilityId:D4}";
}

/// <summary>The places and the balloon of an expedition site.</summary>
public sealed class ExpeditionPlayable : TripPlayable
{
    protected override async Task<TripAIHolder> LoadScripts(TripControl place)
        => await ServiceLocator<IContentLoader>.Instance.LoadAsync<ExpeditionAIHolder>(
            ExpeditionAIHolder.GetAssetPath(((ExpeditionControl)place).AssetPrefixId));
}
