using System.Text.RegularExpressions;
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class Area : IIconRecord
{
    /// <summary>The number of the park that every area has.</summary>
    public const int ParkId = 9001;

    const int DummyIconId = 9001;

    public Sprite? CachedIcon { get; private set; }
    public Sprite? CachedButtonIcon { get; private set; }

    /// <summary>The name without its reading aids.</summary>
    public string IgnoreRubyTagName => RubyTag().Replace(Name ?? "", "");

    [GeneratedRegex("</?(ruby|r)(=[^>]*)?>")]
    private static partial Regex RubyTag();

    public static string GetIconPath(int number) => $"ui/areaicon/ui_areaicon_{number:D4}";

    public string GetIconPath() => GetIconPath(AreaId);

    public static string GetDummyIconPath() => GetIconPath(DummyIconId);

    /// <summary>The icons of areas are always kept, and a load once begun always ends.</summary>
    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(CachedIcon, GetIconPath(), GetDummyIconPath(), icon => CachedIcon = icon);

    /// <inheritdoc cref="LoadIconAsync"/>
    public Task<Sprite?> LoadButtonIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(CachedButtonIcon, GetIconPath() + "_btn", GetDummyIconPath(), icon => CachedButtonIcon = icon);

    public void LoadButtonIcon(Action<Sprite?>? callback = null, bool cache = true) => LoadButtonIconAsync(cache).HandTo(callback);

    public void IconCacheClear() => CachedIcon = CachedButtonIcon = null;
}
