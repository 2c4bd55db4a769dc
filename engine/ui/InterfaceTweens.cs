namespace Engine.UI;

/// <summary>Tweens of what interface objects have beyond other objects. They end with their target.</summary>
public static class InterfaceTweens
{
    public static Tween FadeTo(this CanvasGroup group, float alpha, float duration)
        => Tweens.To(() => group.Alpha, a => group.Alpha = a, alpha, duration).EndWith(group);

    public static Tween ColorTo(this Graphic graphic, Color to, float duration)
        => Tweens.To(() => graphic.Color, c => graphic.Color = c, to, duration).EndWith(graphic);

    public static Tween FadeTo(this Graphic graphic, float alpha, float duration)
        => graphic.ColorTo(graphic.Color.WithAlpha(alpha), duration);
}
