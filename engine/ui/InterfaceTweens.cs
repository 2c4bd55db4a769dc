using System.Numerics;

namespace Engine.UI;

/// <summary>Tweens of what interface objects have beyond other objects. They end with their target.</summary>
public static class InterfaceTweens
{
    public static Tween AnchoredMoveTo(this RectTransform rect, Vector2 to, float duration)
        => Tweens.To(() => rect.AnchoredPosition, p => rect.AnchoredPosition = p, to, duration).EndWith(rect);

    public static Tween SizeTo(this RectTransform rect, Vector2 to, float duration)
        => Tweens.To(() => rect.SizeDelta, s => rect.SizeDelta = s, to, duration).EndWith(rect);

    public static Tween FadeTo(this CanvasGroup group, float alpha, float duration)
        => Tweens.To(() => group.Alpha, a => group.Alpha = a, alpha, duration).EndWith(group);

    public static Tween ColorTo(this Graphic graphic, Color to, float duration)
        => Tweens.To(() => graphic.Color, c => graphic.Color = c, to, duration).EndWith(graphic);

    public static Tween FadeTo(this Graphic graphic, float alpha, float duration)
        => graphic.ColorTo(graphic.Color.WithAlpha(alpha), duration);

    /// <summary>Leaves the graphic's colour alone.</summary>
    public static Tween TintTo(this Graphic graphic, Color to, float duration)
        => Tweens.To(() => graphic.Tint, c => graphic.Tint = c, to, duration).EndWith(graphic);

    public static Tween FillTo(this Image image, float amount, float duration)
        => Tweens.To(() => image.FillAmount, a => image.FillAmount = a, amount, duration).EndWith(image);
}
