namespace Mewkin2;

/// <summary>The scripts of a port.</summary>
public sealed class ShippingAIHolder : TripAIHolder
{
    public static string GetAssetPath(int shippingId) => $"facility/ai_holder_shp_{shippingId:D4}";
}

/// <summary>The places and the ship of a port.</summary>
public sealed class ShippingPlayable : TripPlayable
{
    protected override async Task<TripAIHolder> LoadScripts(TripControl place)
        => await ServiceLocator<IContentLoader>.Instance.LoadAsync<ShippingAIHolder>(
            ShippingAIHolder.GetAssetPath(((ShippingControl)place).Shipping!.ShippingId));
}
