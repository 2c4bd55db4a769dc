/*
 * Builds the icon path of a special item and loads its sprite through RecordAssets, which stores
 * it in CachedIcon only when caching is asked for.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class SpecialItem
{
    public Sprite? CachedIcon { get; private set; }

    /// <summary>
    /// The id is padded to eight digits: 42 gives ui/specialitem/icn_spitm_00000042.
    /// </summary>
    public static string GetIconPath(int id) => $"ui/specialitem/icn_spitm_{id:D8}";

    public string GetIconPath() => GetIconPath(SpecialItemId);

    /// <summary>The callback gets none when there is no icon.</summary>
    public void LoadIcon(Action<Sprite?>? callback = null, bool cache = true) => RecordAssets
        .LoadIcon(CachedIcon, GetIconPath(), null, cache ? icon => CachedIcon = icon : null)
        .HandTo(callback, () => callback?.Invoke(null));

    public void IconCacheClear() => CachedIcon = null;
}
