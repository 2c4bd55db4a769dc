namespace Mewkin2;

/// <summary>
/// Empties the field behind a feature's screen, but for the one resident whom
/// it needs there. Disposing brings everything back.
/// </summary>
public sealed class ClearedField : IDisposable
{
    bool isCleared, isOver;

    /// <summary>Until the screen is there, the player would see an island without houses.</summary>
    /// <param name="screenPath">Of the screen that opens next.</param>
    /// <param name="residentId">Whom the camera turns to as soon as that screen has a place for it.</param>
    /// <param name="isCovered">The screen leaves nothing of the field in sight once it is open.</param>
    public static async Task<ClearedField> For(string screenPath, int residentId, bool isCovered = false)
    {
        // Until then the buttons of the island are still there, and would open something else on top.
        using (CommonUI.KeepTouchesOff())
            await Assets.LoadAsync<Template>(screenPath);
        var field = new ClearedField();
        field.ClearBehindScreen(residentId, isCovered).Forget();
        return field;
    }

    ClearedField() { }

    async Task ClearBehindScreen(int residentId, bool isCovered)
    {
        var (stacker, below) = (GameUI.I.Stacker, GameUI.I.Stacker.Peek);
        await Wait.Until(() => isOver || stacker.Peek != below && !(isCovered && stacker.IsProcessing), stacker.DestroyToken);
        if (!isOver)
            Clear(residentId);
    }

    void Clear(int residentId)
    {
        isCleared = true;
        if (FieldManager.Here is { } area)
        {
            area.HideAllDeco(isImmediate: true, ignore: null);
            foreach (var facility in area.GetFacilityAll())
                facility.Hide(isImmediate: true);
        }
        Spawns?.HideAll(isImmediate: true);
        var charas = ServiceLocator<ICharaManager>.Instance;
        charas?.HideAllMewkin(mewkin => (mewkin as UniqueNPC)?.Id != residentId, isImmediate: true);
        // Another feature below this one may have sent the resident away.
        charas?.GetUniqueNPCById(residentId)?.Show(isImmediate: true);
    }

    /// <summary>What lies about to be tapped.</summary>
    static FieldSpawnObjectController? Spawns => FieldManager.GetInstance().OrNull()?.SpawnObjectController;

    public void Dispose()
    {
        isOver = true;
        if (!isCleared)
            return;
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
