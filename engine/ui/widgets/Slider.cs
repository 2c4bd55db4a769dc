using System.Numerics;

namespace Engine.UI;

/// <summary>A value set by dragging a handle, or shown by a gauge that fills.</summary>
public class Slider : Selectable, IBeginDrag, IDrag
{
    [Saved] float min;
    [Saved] float max = 1;
    [Saved] float value;
    [Saved] bool wholeNumbers;

    /// <summary>Stretches from the lower end to the value; its parent is the track.</summary>
    public RectTransform? Fill;

    /// <summary>Stands at the value; its parent is the track.</summary>
    public RectTransform? Handle;

    /// <summary>From the bottom up instead of from left to right.</summary>
    public bool Vertical;

    public SavedEvent<float> Changed = new();

    public float Min { get => min; set => SetRange(value, max); }
    public float Max { get => max; set => SetRange(min, value); }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Value = this.value;
        }
    }

    public float Value { get => value; set => Set(value, tell: true); }

    /// <summary>The value as a part of the range.</summary>
    public float Part
    {
        get => max > min ? (value - min) / (max - min) : 0;
        set => Value = min + (max - min) * value;
    }

    public void SetWithoutEvent(float wanted) => Set(wanted, tell: false);

    void SetRange(float low, float high)
    {
        (min, max) = (low, high);
        Set(value, tell: true);
        Show();
    }

    void Set(float wanted, bool tell)
    {
        wanted = Math.Clamp(wholeNumbers ? MathF.Round(wanted) : wanted, min, Math.Max(min, max));
        if (wanted == value)
            return;
        value = wanted;
        Show();
        if (tell)
            Changed.Invoke(value);
    }

    void Show()
    {
        var axis = Vertical ? 1 : 0;
        if (Fill.IsAlive())
        {
            var end = Fill.AnchorMax;
            end[axis] = Part;
            Fill.AnchorMax = end;
        }
        if (!Handle.IsAlive())
            return;
        var (low, high) = (Handle.AnchorMin, Handle.AnchorMax);
        low[axis] = high[axis] = Part;
        (Handle.AnchorMin, Handle.AnchorMax) = (low, high);
    }

    protected override void OnStart() => Show();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e.Position);
    }

    public void OnBeginDrag(PointerEvent e) { }
    public void OnDrag(PointerEvent e) => Follow(e.Position);

    void Follow(Vector2 screen)
    {
        var track = (Handle ?? Fill)?.ParentRect ?? Owner.RectTransform;
        if (!IsUsable)
            return;
        var axis = Vertical ? 1 : 0;
        var local = track.ToLocal(Canvas.FromScreen(track, screen)) - track.Rect.Min;
        if (track.Size[axis] > 0)
            Part = Math.Clamp(local[axis] / track.Size[axis], 0, 1);
    }
}
