/*
 * The scroll rectangle calls Show from its late update, which stores the rectangle, the axis and
 * the handle's length and places the handle by its anchors. A press or drag goes the other way:
 * Follow turns the pointer's place into a part of the way and hands it to SetNormalized. The
 * handle itself moves only at the next Show.
 */
using System.Numerics;

namespace Engine.UI;

public enum BarVisibility { Always, WhenNeeded, Never }

/// <summary>Shows which part of a scroll rectangle's content is seen, and moves it when dragged.</summary>
public sealed class Scrollbar : Component, IBeginDrag, IDrag, IPointerDown
{
    ScrollRect? scroll;
    int axis;
    float length = 1;

    /// <summary>Its parent is the track.</summary>
    public RectTransform? Handle;

    public BarVisibility Visibility = BarVisibility.WhenNeeded;

    internal void Show(ScrollRect of, int along, float part, float visible)
    {
        (scroll, axis, length) = (of, along, Math.Clamp(visible, 0.05f, 1));
        Owner.SetActive(Visibility == BarVisibility.Always || Visibility == BarVisibility.WhenNeeded && visible < 0.999f);
        if (!Handle.IsAlive())
            return;
        var (min, max) = (Handle.AnchorMin, Handle.AnchorMax);
        min[axis] = Math.Clamp(part, 0, 1) * (1 - length);
        max[axis] = min[axis] + length;
        (Handle.AnchorMin, Handle.AnchorMax) = (min, max);
    }

    public void OnPointerDown(PointerEvent e) => Follow(e.Position);
    public void OnBeginDrag(PointerEvent e) { }
    public void OnDrag(PointerEvent e) => Follow(e.Position);

    void Follow(Vector2 screen)
    {
        // At length 1 the handle fills the track, and the division below would be by zero.
        if (!scroll.IsAlive() || Handle?.ParentRect is not { } track || length >= 1)
            return;
        var local = track.ToLocal(Canvas.FromScreen(track, screen)) - track.Rect.Min;
        // The handle's middle goes to the pointer: at length 0.2, a touch halfway along gives (0.5
        // - 0.1) / 0.8 = 0.5.
        scroll.SetNormalized(axis, Math.Clamp((local[axis] / track.Size[axis] - length / 2) / (1 - length), 0, 1));
    }
}
