namespace Mewkin2;

// Questions of the rest of the game. None of them changes anything.
public sealed partial class CharaManager
{
    public ReadOnlySpan<MewkinBase> Mewkins => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(mewkins);

    public PlayerMewkin[] GetAllPlayerMewkin() => [.. playerMewkins];
    public NPCMewkin[] GetAllNPCMewkin() => [.. npcMewkins];
    public int NPCMewkinCount => npcMewkins.Count;
    public ManekinMewkin[] GetAllManekins() => [.. manekinMewkins];
    public UniqueNPC[] GetAllUniqueNPCMewkin() => [.. uniqueNPCDic.Values];
    public IMewkinData[] GetAllPlayerMewkinData() => [.. playerMewkins.Select(static mewkin => mewkin.Data)];
    public NPCMewkin[] GetAllNPCMewkinByState(NPCMewkin.State state) => [.. npcMewkins.Where(mewkin => mewkin.CurrentState == state)];

    public PlayerMewkin? GetPlayerMewkinById(string id) => playerMewkins.Find(mewkin => mewkin.Data.UserCharaId == id);
    IPlayerMewkin? IFieldMewkins.GetPlayerMewkinById(string userCharaId) => GetPlayerMewkinById(userCharaId);

    public UniqueNPC? GetUniqueNPCById(int id, bool needError = false) => uniqueNPCDic.GetValueOrDefault(id);

    public MewkinBase? GetMewkinByData(IMewkinData mewkinData) => mewkinData.CharaFlag switch
    {
        CharaFlag.Manekin => manekinMewkins.Find(manekin => manekin.CharaData?.Name == mewkinData.CharaName),
        CharaFlag.UniqueNPC => GetUniqueNPCById(mewkinData.CharaMasterId),
        CharaFlag.PlayerMewkin => GetPlayerMewkinById(mewkinData.UniqueCharaId),
        _ => null,
    };

    /// <summary>
    /// Whoever stands still for a talk or a picture isn't free for anything else, nor whoever hangs in the player's hand.
    /// </summary>
    /// <param name="searchFlag">Which kinds.</param>
    /// <param name="isFlagMatch">Exactly this kind; otherwise whoever has one of the flags.</param>
    public MewkinBase[] GetAllFreeMewkin(CharaFlag searchFlag, bool isFlagMatch = false)
        => [.. mewkins.Where(
            mewkin => (mewkin.Flag & searchFlag) != 0 && mewkin.IsAvailable && (!isFlagMatch || mewkin.Flag == searchFlag))];

    static bool IsFree(MewkinBase mewkin, CharaFlag kinds) => (mewkin.Flag & kinds) != 0 && mewkin is { IsFree: true, IsUpdate: true };

    public MewkinBase[] GetAllWorkableMewkin() => [.. mewkins.Where(static mewkin => mewkin.IsWorkable)];
    public int GetAllWorkableMewkinCount() => mewkins.Count(static mewkin => mewkin.IsWorkable);
    public int GetMewkinAmountCount() => mewkins.Count(static mewkin => mewkin.CanAddAmount);

    public PlayerMewkin[] GetAllExplorableMewkin()
        => [.. playerMewkins.Where(mewkin => mewkin.IsExplorable && mewkin.Data.AreaId == CurrentAreaId)];

    public MewkinBase? GetRandomFreeMewkin(CharaFlag searchFlag, bool isFlagMatch = false)
        => GetAllFreeMewkin(searchFlag, isFlagMatch) is { Length: > 0 } free ? free[GlobalRandom.Range(0, free.Length)] : null;

    public MewkinBase? GetFreeMewkinByPosition(Vector3 start, CharaFlag searchFlag, bool isFlagMatch = false)
        => Nearest(start, GetAllFreeMewkin(searchFlag, isFlagMatch));

    public MewkinBase? GetWorkableMewkinByPosition(Vector3 start) => Nearest(start, GetAllWorkableMewkin());

    /// <summary>Visitors who wait for nothing yet, and haven't just been served.</summary>
    public MewkinBase? GetShoppingableMewkin(Vector3 start, List<MewkinBase>? igoreList = null)
    {
        var (best, nearest) = (float.PositiveInfinity, (MewkinBase?)null);
        foreach (var mewkin in mewkins)
            if (IsFree(mewkin, CharaFlag.NPCMewkin) && !mewkin.IsExistLocator && !mewkin.IsShoppingInterval
                && igoreList?.Contains(mewkin) != true
                && Vector3.DistanceSquared(start, mewkin.CachedTransform.LocalPosition) is var distance && distance <= best)
                (best, nearest) = (distance, mewkin);
        return nearest;
    }

    /// <summary>Of two at the same distance the later one.</summary>
    static MewkinBase? Nearest(Vector3 start, IEnumerable<MewkinBase> candidates)
    {
        var (best, nearest) = (float.PositiveInfinity, (MewkinBase?)null);
        foreach (var mewkin in candidates)
            if (Vector3.DistanceSquared(start, mewkin.CachedTransform.LocalPosition) is var distance && distance <= best)
                (best, nearest) = (distance, mewkin);
        return nearest;
    }

    static int CurrentAreaId => FieldManager.GetInstance()?.CurrentArea?.AreaId ?? 0;
}
