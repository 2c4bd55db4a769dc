namespace Mewkin2;

// The store belongs to the area, too.
public sealed partial class FacilityManager
{
    StoreControl? storeControl;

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
