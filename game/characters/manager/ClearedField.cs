namespace Mewkin2;

/// <summary>Empties the field for a feature, but for the one resident whom it needs there. Disposing brings everything back.</summary>
public sealed class ClearedField : IDisposable
{
    /// <summary>Empties it only when the screen that covers the gap can open at once.</summary>
    public static async Task<ClearedField> For(string screenPath, int residentId)
    {
        // Until then the buttons of the island are still there, and would open something else on top.
        using (CommonUI.KeepTouchesOff())
            await Assets.LoadAsync<Template>(screenPath);
        return new ClearedField(residentId);
    }

    ClearedField(int residentId)
    {
        if (FieldManager.Here is { } area)
        {
            area.HideAllDeco(isImmediate: false, ignore: null);
            foreach (var facility in area.GetFacilityAll())
                facility.Hide(isImmediate: false);
        }
        Spawns?.HideAll();
        ServiceLocator<ICharaManager>.Instance?.HideAllMewkin(mewkin => (mewkin as UniqueNPC)?.Id != residentId);
    }

    /// <summary>What lies about to be tapped.</summary>
    static FieldSpawnObjectController? Spawns => FieldManager.GetInstance().OrNull()?.SpawnObjectController;

    public void Dispose()
    {
        if (FieldManager.Here is { } area)
        {
            foreach (var facility in area.GetFacilityAll())
                facility.Show(isImmediate: false);
            area.ShowAllDeco(isImmediate: false, ignore: null);
        }
        Spawns?.ShowAll();
        ServiceLocator<ICharaManager>.Instance?.ShowAllMewkin();
    }
}
