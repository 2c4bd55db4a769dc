/*
 * Finds and loads the icon of a work ability by CharaParamId, and keeps it in CachedIcon until
 * IconCacheClear.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class CharaParamSetting : IIconRecord
{
    /// <summary>The points that make one step of an ability's gauge.</summary>
    public const int OneLevelPoint = 20;

    public Sprite? CachedIcon { get; private set; }

    public string GetIconPath() => GetIconPath(CharaParamId);

    /// <summary>
    /// The id is padded to three digits: 4 gives ui/param/mewkinparam_ability004. Static, so an id
    /// is enough without a record.
    /// </summary>
    public static string GetIconPath(int charaParamId) => $"ui/param/mewkinparam_ability{charaParamId:D3}";

    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(CachedIcon, GetIconPath(), null, cache ? icon => CachedIcon = icon : null, cancellation);

    public void IconCacheClear() => CachedIcon = null;
}
