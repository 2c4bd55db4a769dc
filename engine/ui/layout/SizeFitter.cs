/*
 * Resizes its object to the least or preferred length that Layout reads from the object's own
 * components, one axis at a time and before a group on it arranges its children.
 */
namespace Engine.UI;

public enum FitMode { Free, Min, Preferred }

/// <summary>Gives its object the size that its content asks for.</summary>
public sealed class SizeFitter : Component
{
    [Saved] FitMode horizontal;
    [Saved] FitMode vertical;

    public FitMode Horizontal { get => horizontal; set => Set(ref horizontal, value); }
    public FitMode Vertical { get => vertical; set => Set(ref vertical, value); }

    RectTransform Rect => Owner.RectTransform;

    internal FitMode Mode(int axis) => axis == 0 ? horizontal : vertical;

    internal void Fit(int axis)
    {
        if (Mode(axis) != FitMode.Free)
            Rect.SetSize(axis, Length(axis));
    }

    /// <summary>
    /// Callers check for Free first, since here it would count as Preferred.
    /// </summary>
    internal float Length(int axis) => Mode(axis) == FitMode.Min ? Layout.Min(Rect, axis) : Layout.Preferred(Rect, axis);

    protected override void OnEnable()
    {
        Rect.Fitter = this;
        Layout.MarkDirty(Rect);
    }

    protected override void OnDisable()
    {
        // Marked while Fitter is still set: without a group, an object that has lost its fitter no
        // longer counts as laid out and wouldn't be queued.
        Layout.MarkDirty(Rect);
        Rect.Fitter = null;
    }

    void Set(ref FitMode field, FitMode value)
    {
        field = value;
        Layout.MarkDirty(Rect);
    }
}
