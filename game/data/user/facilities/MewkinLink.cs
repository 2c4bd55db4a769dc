namespace Mewkin2.Net;

/// <summary>The Mewkin of a slot, looked for on the field and remembered while it serves there.</summary>
struct MewkinLink
{
    IPlayerMewkin? mewkin;

    public IPlayerMewkin? Get(string? userCharaId)
    {
        if (string.IsNullOrEmpty(userCharaId))
            return null;
        if (!mewkin.IsAlive() || mewkin.Data.UserCharaId != userCharaId)
            mewkin = ServiceLocator<IFieldMewkins>.Instance?.GetPlayerMewkinById(userCharaId);
        return mewkin;
    }

    public void Reset() => mewkin = null;
}
