using Engine.UI;

namespace UI.TweenAnimation;

/// <summary>The width or the height of an interface object.</summary>
public sealed class TweenDataRectSize : TweenDataActionBase<TweenRectSizeManeuver>
{
    public enum DirectionType { Width, Height }

    /// <summary>Units, or a factor on the size at the start of the play.</summary>
    public enum ChangeType { RealSize, Rate }

    [field: Saved] public DirectionType TargetDirectionType { get; set; }
    [field: Saved] public ChangeType TargetChangeType { get; set; }
}

public sealed class TweenRectSizeManeuver : TweenActionManeuverBase<TweenDataRectSize, Vector2>
{
    float unit = 1f;

    RectTransform? Rect => target as RectTransform;
    int Side => (int)data.TargetDirectionType;

    protected override Vector2 GetValue() => Rect?.SizeDelta ?? default;

    protected override void SetValue(Vector2 value)
    {
        if (Rect is { } rect)
            rect.SizeDelta = value;
    }

    protected override Vector2 GetStartValue(float value)
    {
        unit = data.TargetChangeType == TweenDataRectSize.ChangeType.Rate && Rect is { } rect ? rect.Size[Side] : 1f;
        return Sized(value);
    }

    protected override void Animate(float value) => SetValue(Sized(value));

    Vector2 Sized(float value)
    {
        if (Rect is not { } rect)
            return default;
        // What the anchors span is there already.
        var (size, spanned) = (rect.SizeDelta, rect.Size - rect.SizeDelta);
        size[Side] = unit * value - spanned[Side];
        return size;
    }
}
