namespace Mewkin2;

public sealed partial class CharaManager
{
    public bool ShowMode { get; private set; } = true;

    public void ShowAllMewkin(Predicate<MewkinBase>? comparer = null, bool isImmediate = false)
    {
        ShowMode = true;
        foreach (var mewkin in mewkins)
            if (!IsStoreWorker(mewkin) && !IsElsewhere(mewkin) && comparer?.Invoke(mewkin) != false)
                mewkin.Show(isImmediate);
        foreach (var manekin in manekinMewkins)
            if (manekin.IsAlive())
                manekin.Show(isImmediate);
    }

    public void HideAllMewkin(Predicate<MewkinBase>? comparer = null, bool isImmediate = false)
    {
        ShowMode = false;
        foreach (var mewkin in mewkins)
            if (!IsStoreWorker(mewkin) && comparer?.Invoke(mewkin) != false)
                mewkin.Hide(isImmediate);
        foreach (var manekin in manekinMewkins)
            if (manekin.IsAlive() && !manekin.IsPortrayed && manekin.CachedCollider.IsAlive() && comparer?.Invoke(manekin) != false)
                manekin.Hide(isImmediate);
    }

    public void ShowAllPlayerMewkin(Predicate<PlayerMewkin>? comparer = null, bool isImmediate = false)
    {
        foreach (var mewkin in playerMewkins)
            if (comparer?.Invoke(mewkin) != false)
                mewkin.Show(isImmediate);
    }

    public void HideAllPlayerMewkin(Predicate<PlayerMewkin>? comparer = null, bool isImmediate = false)
    {
        // Only some are away; whoever comes back is seen.
        ShowMode = true;
        foreach (var mewkin in playerMewkins)
            if (comparer?.Invoke(mewkin) != false)
                mewkin.Hide(isImmediate);
    }

    /// <summary>The store shows and hides its staff itself.</summary>
    static bool IsStoreWorker(MewkinBase mewkin) => mewkin is UniqueNPC { Id: NPCID.STORE_WORKER };

    static bool IsElsewhere(MewkinBase mewkin) => mewkin is PlayerMewkin player && player.Data.AreaId != CurrentAreaId;
}
