using Engine.UI;
using Vorneth.CanvasUIExtension;
using Ease = Vorneth.CanvasUIExtension.Ease;

namespace Mewkin2;

/// <summary>A part of the screen that leaves over an edge.</summary>
[Serializable]
public sealed class AnchorTarget
{
    public RectTransform? Rect;

    /// <summary>From the shown place to the hidden one.</summary>
    public Vector3 Offset;

    [NotSaved] ShownPlace place;

    /// <summary>What a notch adds to the way out of sight.</summary>
    [NotSaved] internal Vector3 Inset;

    /// <summary>1 is fully in, 0 fully out.</summary>
    public float CurrentRate { get; private set; }

    /// <summary>Never further out than it is.</summary>
    internal void MoveIn(float rate) => Apply(Math.Max(CurrentRate, rate));

    /// <summary>Never further in than it is.</summary>
    internal void MoveOut(float rate) => Apply(Math.Min(CurrentRate, rate));

    internal void Apply(float rate)
    {
        CurrentRate = rate;
        if (Rect is not null)
            place.Move(Rect, (Offset + Inset) * (1f - Math.Clamp(rate, 0f, 1f)));
    }
}

/// <summary>Moves groups in and out together. Those that are where they belong already stay there.</summary>
sealed class AnchorGroups(AnchorTarget left, AnchorTarget leftTop, AnchorTarget right, AnchorTarget top, AnchorTarget bottom)
{
    readonly (TransitionAnchor Anchor, AnchorTarget Target)[] groups =
    [
        (TransitionAnchor.Left, left),
        (TransitionAnchor.LeftTop, leftTop),
        (TransitionAnchor.Header, top),
        (TransitionAnchor.Menu, bottom),
        (TransitionAnchor.Right, right),
    ];

    /// <summary>The first look; at any time before the first change.</summary>
    public void Initialize(Transform place, bool isShown)
    {
        Measure(place);
        foreach (var (_, target) in groups)
            target.Apply(isShown ? 1f : 0f);
    }

    void Measure(Transform place)
    {
        var (screen, safe) = (Display.Size, SafeAreaUtility.GetSafeArea());
        var units = 1f / Canvas.ScaleAt(place);
        var (fromLeft, fromTop) = (-safe.Min.X * units, (screen.Y - safe.Max.Y) * units);
        left.Inset = new Vector3(fromLeft, 0f, 0f);
        leftTop.Inset = new Vector3(fromLeft, fromTop, 0f);
        right.Inset = new Vector3((screen.X - safe.Max.X) * units, 0f, 0f);
        top.Inset = new Vector3(0f, fromTop, 0f);
        bottom.Inset = new Vector3(0f, -safe.Min.Y * units, 0f);
    }

    /// <summary>The groups at these edges, as far as there are any.</summary>
    public AnchorTarget[] GetList(TransitionAnchor anchors)
        => [.. groups.Where(group => (anchors & group.Anchor) != 0 && group.Target.Rect is not null).Select(static group => group.Target)];

    /// <summary>Moves in what is named and out what isn't, along one curve.</summary>
    public void Change(UITransitionBase owner, TransitionAnchor visible, float duration, Ease.Type ease,
        UITransitionBase.OnStartTransotion? onStart, UITransitionBase.OnCompleteTransotion? onComplete)
        => owner.Fade(duration, 0f, 1f, ease, () =>
        {
            Measure(owner.Transform);
            onStart?.Invoke();
        }, value => Move(visible, value), onComplete);

    /// <param name="visible">The groups that are to be seen at the end.</param>
    /// <param name="value">How far the change has come, from 0 to 1.</param>
    public void Move(TransitionAnchor visible, float value)
    {
        foreach (var (anchor, target) in groups)
        {
            if ((visible & anchor) != 0)
                target.MoveIn(value);
            else
                target.MoveOut(1f - value);
        }
    }

    public static void MoveIn(AnchorTarget[] targets, float value) => Array.ForEach(targets, target => target.MoveIn(value));
    public static void MoveOut(AnchorTarget[] targets, float value) => Array.ForEach(targets, target => target.MoveOut(value));
}
