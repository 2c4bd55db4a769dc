/*
 * Centres a short row by narrowing its viewport equally from both sides. Setup stores the
 * viewport's offsets and width, and has to run before the rest, which reckons from them. Centering
 * then compares the row with the room and either narrows the viewport or puts the stored offsets
 * back.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>A row that is shorter than its list stands in the middle.</summary>
public sealed class ScrollViewCenteringHorizontal : Component
{
    public RectTransform viewport = null!;
    public float viewportMargin, itemWidth, itemSpace;

    Vector2 defaultViewportOffsetMin, defaultViewportOffsetMax;
    float defaultViewportWidth;
    Tween? running;

    public bool IsSetuped { get; private set; }

    float Room => defaultViewportWidth - viewportMargin;

    public void Setup()
    {
        defaultViewportOffsetMin = viewport.OffsetMin;
        defaultViewportOffsetMax = viewport.OffsetMax;
        defaultViewportWidth = viewport.Rect.Width;
        IsSetuped = true;
    }

    public void SetViewportMargin(float margin) => viewportMargin = margin;

    float WidthOf(int count) => itemWidth * count + itemSpace * (count - 1);

    public bool IsNeedCentering(int count) => Room >= WidthOf(count);

    /// <returns>Whether the row is shorter than the list.</returns>
    public bool Centering(int count, float duration = 0f)
    {
        if (!IsSetuped)
            return false;
        if (!IsNeedCentering(count))
        {
            Reset();
            return false;
        }
        // With a width of 600, a margin of 20 and three items of 100 spaced by 10, Room is 580 and
        // the row 320. The inset is 130, which leaves a viewport of 340: the row and its margin.
        Move((Room - WidthOf(count)) / 2, duration);
        return true;
    }

    void Move(float inset, float duration)
    {
        running?.Kill();
        // Starts from the present inset, so a tween that was cut short goes on without a jump.
        var from = viewport.OffsetMin.X - defaultViewportOffsetMin.X;
        if (duration > 0f)
            running = Tweens.FromTo(from, inset, duration, Narrow).EndWith(Transform);
        else
            Narrow(inset);
    }

    void Narrow(float inset)
        => (viewport.OffsetMin, viewport.OffsetMax) =
            (defaultViewportOffsetMin + new Vector2(inset, 0), defaultViewportOffsetMax - new Vector2(inset, 0));

    public void Reset() => Move(0f, 0f);
}
