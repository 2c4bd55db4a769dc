/*
 * Changes one property of a drawn element per call, for graphics, sprite renderers, images and
 * labels. The colour setters read the whole colour, change one channel in a copy and write it
 * back, because the element exposes its colour as one value. Images and labels have helpers that
 * set their content.
 */
using Engine.Rendering;
using Engine.UI;

public static class GraphicExtensions
{
    /// <summary>
    /// Red 0.5 on a white graphic leaves green and blue at 1; the value isn't clamped here.
    /// </summary>
    public static void SetColorR(this Graphic graphic, float value) => graphic.Color = graphic.Color with { R = value };
    public static void SetColorG(this Graphic graphic, float value) => graphic.Color = graphic.Color with { G = value };
    public static void SetColorB(this Graphic graphic, float value) => graphic.Color = graphic.Color with { B = value };
    public static void SetColorA(this Graphic graphic, float value) => graphic.Color = graphic.Color.WithAlpha(value);
}

/// <summary>
/// Repeats the setters of GraphicExtensions, since those accept only a Graphic.
/// </summary>
public static class SpriteRendererExtensions
{
    public static void SetColorR(this SpriteRenderer sprite, float value) => sprite.Color = sprite.Color with { R = value };
    public static void SetColorG(this SpriteRenderer sprite, float value) => sprite.Color = sprite.Color with { G = value };
    public static void SetColorB(this SpriteRenderer sprite, float value) => sprite.Color = sprite.Color with { B = value };
    public static void SetColorA(this SpriteRenderer sprite, float value) => sprite.Color = sprite.Color.WithAlpha(value);
}

public static class ImageExtensions
{
    public static void DrawSprite(this Image image, Sprite? sprite, bool enabled = true, bool needsSetNativeSize = false)
    {
        // Assigned before SetNativeSize, which is to size the image by the new sprite.
        image.Sprite = sprite;
        // Written on each call, so leaving the argument out switches a disabled image on.
        image.Enabled = enabled;
        if (needsSetNativeSize)
            image.SetNativeSize();
    }
}

public static class TextExtensions
{
    /// <summary>A missing or destroyed label is ignored.</summary>
    public static void SetText(this Label? label, string value)
    {
        if (label.IsAlive())
            label.Text = value;
    }

    /// <summary>
    /// Goes through SetText and so shares its check for a missing label.
    /// </summary>
    public static void SetStringEmpty(this Label? label) => label.SetText("");
}
