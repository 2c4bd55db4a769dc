using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>Shows the current area's own version of an image, where it has one.</summary>
public sealed class AreaImageResourceAdjuster : Component
{
    /// <summary>What all areas show that have no version of their own; its name is theirs, too.</summary>
    Sprite? common;

    protected override void OnStart() => Attach().Forget();

    /// <summary>To be called again when the area has changed.</summary>
    public async Task Attach()
    {
        var pictures = await AreaImageResourceHolder.WaitForCurrent(DestroyToken);
        if (Get<Image>() is { Sprite: { } shown } target)
            target.Sprite = pictures.GetSprite((common ??= shown).Name) ?? common;
    }
}
