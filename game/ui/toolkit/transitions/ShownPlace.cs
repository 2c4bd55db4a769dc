using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>
/// Where a rectangle belongs while something moves it out of sight and back. It counts from the anchors, so that it stays
/// right when the window changes its shape, and is taken anew when somebody else has placed the rectangle.
/// </summary>
public struct ShownPlace
{
    /// <summary>Positions come back from the anchors a little rounded.</summary>
    const float Rounding = 0.1f;

    Vector3 lastSet;
    bool isKnown;

    public Vector3 Position { get; private set; }

    /// <param name="away">From the shown place.</param>
    public void Move(RectTransform rect, Vector3 away)
    {
        var now = new Vector3(rect.AnchoredPosition, rect.LocalPosition.Z);
        if (!isKnown || Vector3.DistanceSquared(now, lastSet) > Rounding * Rounding)
            (Position, isKnown) = (now, true);
        lastSet = Position + away;
        rect.LocalPosition = rect.LocalPosition with { Z = lastSet.Z };
        rect.AnchoredPosition = new Vector2(lastSet.X, lastSet.Y);
    }
}
