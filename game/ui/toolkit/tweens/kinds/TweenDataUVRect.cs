/*
 * Animates one number of a raw image's texture rectangle. OnInit looks up the image once, and
 * GetValue and SetValue then read and write the component that the data's TargetType names. Both
 * have their own switch over that type, so a new one needs an arm in each; None reads as 0 and
 * leaves the rectangle as it was.
 */
using Engine.UI;

namespace UI.TweenAnimation;

/// <summary>The part of its texture that a raw image shows.</summary>
public sealed class TweenDataUVRect : TweenDataActionBase<TweenUVRectManeuver>
{
    public enum Type { None, X, Y, W, H }

    [field: Saved] public Type TargetType { get; set; }
}

public sealed class TweenUVRectManeuver : TweenActionManeuverFloat<TweenDataUVRect>
{
    RawImage? image;

    protected override void OnInit()
    {
        image = target.Get<RawImage>();
        if (image is null)
            Faults.Report($"{target.Owner.Name}にRawImageがありません");
    }

    protected override float GetValue() => image is null ? 0f : data.TargetType switch
    {
        TweenDataUVRect.Type.X => image.UvRect.X,
        TweenDataUVRect.Type.Y => image.UvRect.Y,
        TweenDataUVRect.Type.W => image.UvRect.Width,
        TweenDataUVRect.Type.H => image.UvRect.Height,
        _ => 0f,
    };

    protected override void SetValue(float value)
    {
        if (image is null)
            return;
        // The rectangle is replaced by a copy with one component changed: with Y and 0.5, (0, 0,
        // 1, 1) becomes (0, 0.5, 1, 1).
        image.UvRect = data.TargetType switch
        {
            TweenDataUVRect.Type.X => image.UvRect with { X = value },
            TweenDataUVRect.Type.Y => image.UvRect with { Y = value },
            TweenDataUVRect.Type.W => image.UvRect with { Width = value },
            TweenDataUVRect.Type.H => image.UvRect with { Height = value },
            _ => image.UvRect,
        };
    }
}
