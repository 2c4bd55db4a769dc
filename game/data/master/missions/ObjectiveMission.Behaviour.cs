/*
 * Loads and keeps the main and the sub icon of an objective mission. Both pass through the
 * LoadIconAsync that takes isSub, which picks the path and the property that RecordAssets fills
 * through the callback. IconCacheClear drops both.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class ObjectiveMissionAttribute : IIconRecord
{
    public Sprite? CachedIcon { get; private set; }
    public Sprite? CachedSubIcon { get; private set; }

    public bool ExistsSubIcon => !string.IsNullOrEmpty(SubIconName);

    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        LoadIconAsync(isSub: false, cache, cancellation);

    /// <summary>None when there is no such icon.</summary>
    public async Task<Sprite?> LoadIconAsync(bool isSub, bool cache, CancellationToken cancellation = default)
    {
        if (isSub && !ExistsSubIcon)
            return null;
        try
        {
            // The await must stay inside the try: if the task were returned as it is, its failures
            // would slip past the catch.
            return await (isSub
                ? RecordAssets.LoadIcon(CachedSubIcon, SubIconName, null, cache ? icon => CachedSubIcon = icon : null, cancellation)
                : RecordAssets.LoadIcon(CachedIcon, MainIconName, null, cache ? icon => CachedIcon = icon : null, cancellation));
        }
        catch (Exception)
        {
            // A cancelled load ends here too, so callers see null and no exception.
            return null;
        }
    }

    public void LoadSubIcon(Action<Sprite?>? callback = null, bool cache = true) => LoadIconAsync(isSub: true, cache).HandTo(callback);

    public void IconCacheClear() => CachedIcon = CachedSubIcon = null;
}
