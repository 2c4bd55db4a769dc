using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

static class LoadedImageExtensions
{
    /// <summary>Shows a picture that has arrived; without one the place stays empty.</summary>
    public static void ShowLoaded(this Image image, Sprite? sprite)
    {
        if (!image.IsAlive() || sprite is null)
            return;
        (image.Sprite, image.Enabled) = (sprite, true);
    }
}
