using Engine.UI;

namespace Mewkin2;

/// <summary>Moves its object aside in windows wider than high, where what comes from below would cover all there is to see.</summary>
public sealed class WideWindowPlace : FitsWindow
{
    /// <summary>Across the holder, from 0 at the left to 1 at the right; also the point of the object that lies there.</summary>
    public float wideAnchor = 1f;

    public float widePosition;

    /// <summary>How much higher it stands there.</summary>
    public float wideRise;

    /// <summary>How far it reaches down further, into the room that others leave.</summary>
    public float wideGrowth;

    /// <summary>Its size there, where it isn't the same.</summary>
    public float wideScale = 1f;

    /// <summary>Off while there is nothing to make room for: it then stays in its own place in wide windows, too.</summary>
    public bool IsNeeded
    {
        get;
        set
        {
            field = value;
            if (rect is not null)
                Fit();
        }
    } = true;

    /// <summary>None until it is created.</summary>
    RectTransform? rect;
    float anchor, pivot, height;
    Vector2 position, placed;

    protected override void OnCreate()
    {
        var rect = this.rect = Owner.RectTransform;
        anchor = rect.AnchorMin.X;
        pivot = rect.Pivot.X;
        position = rect.AnchoredPosition;
        height = rect.SizeDelta.Y;
        placed = position;
        base.OnCreate();
    }

    protected override void Fit()
    {
        var rect = this.rect!;
        var isAside = Display.IsWide && IsNeeded;
        // What has been moved out of sight stays there.
        var away = rect.AnchoredPosition - placed;
        var at = isAside ? wideAnchor : anchor;
        (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { X = at }, rect.AnchorMax with { X = at });
        rect.Pivot = rect.Pivot with { X = isAside ? wideAnchor : pivot };
        placed = isAside ? new Vector2(widePosition, position.Y + wideRise - wideGrowth * (1 - rect.Pivot.Y)) : position;
        rect.AnchoredPosition = placed + away;
        rect.SizeDelta = rect.SizeDelta with { Y = height + (isAside ? wideGrowth : 0) };
        if (wideScale != 1f)
            rect.LocalScale = new Vector3(isAside ? wideScale : 1f);
    }
}
