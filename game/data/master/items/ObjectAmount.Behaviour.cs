/*
 * Loads and keeps the icon of an amount's thing. Each load ends in the three-argument
 * LoadIconAsync, which asks Grantable by type and id; the other two methods only fix the size or
 * hand the result to a callback.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class ObjectAmount : IIconRecord
{
    public Sprite? CachedIcon { get; set; }

    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        LoadIconAsync(cache, isLarge: false, cancellation);

    /// <summary>Common icons are always at hand, and coins look different in every area: those are asked for anew.</summary>
    public async Task<Sprite?> LoadIconAsync(bool cache, bool isLarge, CancellationToken cancellation = default)
    {
        if (CachedIcon.IsAlive() && !Grantable.HasCommonIcon(ObjectType))
            return CachedIcon;
        var icon = await Grantable.LoadIconAsync(ObjectType, ObjectId, cache, isLarge, cancellation);
        // Kinds with a common icon are kept even with cache off, so CachedIcon shows the latest
        // one loaded.
        if (cache || Grantable.HasCommonIcon(ObjectType))
            CachedIcon = icon;
        return icon;
    }

    public void LoadLargeIcon(Action<Sprite?>? callback = null, bool cache = true) =>
        LoadIconAsync(cache, isLarge: true).HandTo(callback);
}
