/*
 * Lets an expedition site hold a borrowed icon, and lets an expedition serve as a trip destination
 * that asks for its Level as player level.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class ExpeditionGroup
{
    const int DummyIconId = 9992;

    /// <summary>A site has no icon of its own: screens lend it one.</summary>
    public Sprite? CachedSprite { get; private set; }

    public string GetDummyIconPath(int skinId) => Facility.IconPath(DummyIconId, skinId);

    /// <summary>
    /// A sprite already held wins over the new one; to swap it, call IconCacheClear first.
    /// </summary>
    public void SetCachedSprite(Sprite? sprite) => CachedSprite = CachedSprite.OrNull() ?? sprite;

    public void IconCacheClear() => CachedSprite = null;
}

public partial class Expedition : ITripDestination
{
    string ITripDestination.Name => Name;
    int ITripDestination.NeedUserLevel => Level;

    public string GetIconPath() => $"expedition/icn_lct_{ExpeditionId}";
}
