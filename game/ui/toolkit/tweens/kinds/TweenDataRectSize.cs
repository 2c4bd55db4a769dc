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

    protected override Vector2 GetValue() => Rect?.SizeDelta ?? default;

    protected override void SetValue(Vector2 value)
    {
        if (Rect is { } rect)
            rect.SizeDelta = value;
    }

    protected override Vector2 GetStartValue(float value)
    {
        unit = data.TargetChangeType == TweenDataRectSize.ChangeType.Rate ? GetValue()[(int)data.TargetDirectionType] : 1f;
        return Sized(value);
    }

    protected override void Animate(float value) => SetValue(Sized(value));

    Vector2 Sized(float value)
    {
        var size = GetValue();
        size[(int)data.TargetDirectionType] = unit * value;
        return size;
    }
}
