namespace Mewkin2.Net;

/// <summary>The Mewkin of a slot, looked for on the field and remembered while it serves there. The slot outlives the field.</summary>
struct MewkinLink
{
    WeakReference<IPlayerMewkin>? known;

    public IPlayerMewkin? Get(string? userCharaId)
    {
        if (string.IsNullOrEmpty(userCharaId))
            return null;
        if (known?.TryGetTarget(out var mewkin) == true && mewkin.IsAlive() && mewkin.Data.UserCharaId == userCharaId)
            return mewkin;
        mewkin = ServiceLocator<IFieldMewkins>.Instance?.GetPlayerMewkinById(userCharaId);
        known = mewkin is null ? null : new WeakReference<IPlayerMewkin>(mewkin);
        return mewkin;
    }

    public void Reset() => known = null;
}
