/*
 * Shows a player's icon by sending its sprite to one of two loaders: the background for the Normal
 * category, the item image otherwise. ChangeIcon cancels both loaders and resets the picture
 * first, so a change during a load starts from the default ground.
 */
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The picture by which a player is known: a portrait, or a thing on plain ground.</summary>
public sealed class UIProfileIcon : Component
{
    public SceneObject loadingIcon = null!;
    public Image bgImage = null!;
    public ImageWithLoading bgImageLoader = null!;
    public Sprite defaultBgSprite = null!;
    public ImageWithLoading itemIconImageLoader = null!;
    public SceneObject itemIconRoot = null!;

    public void ChangeIcon(ProfileIcon? icon, Action? onComplete = null)
    {
        loadingIcon.SetActive(true);
        bgImageLoader.Cancel();
        itemIconImageLoader.Cancel();
        bgImage.Sprite = defaultBgSprite;
        itemIconRoot.SetActive(icon is { Category: ProfileIconCategory.Item });
        if (icon is null)
            return;
        var loader = icon.Category == ProfileIconCategory.Normal ? bgImageLoader : itemIconImageLoader;
        loader.LoadIcon(icon.GetIconPath(), sprite =>
        {
            // A Normal icon without a sprite keeps the loading mark and skips onComplete; an item
            // without one still ends the loading.
            if (sprite is null && icon.Category == ProfileIconCategory.Normal)
                return;
            loadingIcon.SetActive(false);
            onComplete?.Invoke();
        });
    }
}
