namespace Mewkin2;

// The store and the port, which belong to the area and not to the player's houses.
public sealed partial class FacilityManager
{
    StoreControl? storeControl;

    /// <summary>The ports of this island.</summary>
    public List<ShippingControl> ShippingControls { get; } = [];

    public StoreControl? GetStoreControl() => storeControl.OrNull();
    public void SetStore(StoreControl store) => storeControl = store;

    /// <summary>The store is gone, and so are its customers.</summary>
    public void CleanStore(StoreControl store)
    {
        if (storeControl != store)
            return;
        storeControl = null;
        StoreCustomerControl.Current?.RemoveAll();
    }

    public void ReloadStoreData() => GetStoreControl()?.ReloadStoreData();
    public void OnMovedArea() => GetStoreControl()?.OnMovedArea();
}
