using Engine.UI;

namespace Mewkin2;

/// <summary>A part of the screen that leaves over an edge.</summary>
[Serializable]
public sealed class AnchorTarget
{
    public RectTransform? Rect;

    /// <summary>From the shown place to the hidden one.</summary>
    public Vector3 Offset;

    /// <summary>Counted from the anchors, so that it stays right when the window changes its shape.</summary>
    [NotSaved] Vector2 shown;

    [NotSaved] Vector2 inset;

    /// <summary>1 is fully in, 0 fully out.</summary>
    public float CurrentRate { get; private set; }

    /// <param name="extra">What a notch adds to the way out of sight.</param>
    internal void Initialize(Vector2 extra) => (shown, inset) = (Rect?.AnchoredPosition ?? default, extra);

    internal void Apply(float rate)
    {
        CurrentRate = rate;
        if (Rect is not null)
            Rect.AnchoredPosition = shown + (new Vector2(Offset.X, Offset.Y) + inset) * (1f - Math.Clamp(rate, 0f, 1f));
    }
}

/// <summary>Moves groups in and out together. Those that are where they belong already stay there.</summary>
sealed class AnchorGroups(AnchorTarget left, AnchorTarget leftTop, AnchorTarget right, AnchorTarget top, AnchorTarget bottom)
{
    readonly (TransitionAnchor Anchor, AnchorTarget Target)[] groups =
    [
        (TransitionAnchor.Left, left), (TransitionAnchor.LeftTop, leftTop), (TransitionAnchor.Header, top),
        (TransitionAnchor.Menu, bottom), (TransitionAnchor.Right, right),
    ];

    public void Initialize(Transform place, bool isShown)
    {
        var (screen, safe) = (Display.Size, SafeAreaUtility.GetSafeArea());
        var units = 1f / Canvas.ScaleAt(place);
        var (fromLeft, fromTop) = (-safe.Min.X * units, (screen.Y - safe.Max.Y) * units);
        left.Initialize(new Vector2(fromLeft, 0f));
        leftTop.Initialize(new Vector2(fromLeft, fromTop));
        right.Initialize(new Vector2((screen.X - safe.Max.X) * units, 0f));
        top.Initialize(new Vector2(0f, fromTop));
        bottom.Initialize(new Vector2(0f, -safe.Min.Y * units));
        foreach (var (_, target) in groups)
            target.Apply(isShown ? 1f : 0f);
    }

    /// <param name="visible">The groups that are to be seen at the end.</param>
    /// <param name="value">How far the change has come, from 0 to 1.</param>
    public void Move(TransitionAnchor visible, float value)
    {
        foreach (var (anchor, target) in groups)
            target.Apply((visible & anchor) != 0 ? Math.Max(target.CurrentRate, value) : Math.Min(target.CurrentRate, 1f - value));
    }
}
