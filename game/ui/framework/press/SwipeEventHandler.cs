using Engine.UI;

namespace Mewkin2;

/// <summary>Tells swipes to the side, and taps.</summary>
public sealed class SwipeEventHandler : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Where the next thing lies: the finger moves the other way.</summary>
    public enum Direction { Right, Left }

    /// <summary>How far a swipe may lean, in degrees.</summary>
    public float degreeLR = 30f;

    public SavedEvent<Direction> OnSwipe = new();
    public SavedEvent<Vector3> OnTap = new();

    Vector2? dragStartPosition;

    public void OnPointerDown(PointerEvent e) => dragStartPosition = null;
    public void OnBeginDrag(PointerEvent e) => dragStartPosition = e.Position;
    public void OnDrag(PointerEvent e) { }

    public void OnEndDrag(PointerEvent e)
    {
        if (dragStartPosition is not { } start)
            return;
        var way = e.Position - start;
        var angle = MathF.Abs(MathF.Atan2(way.Y, way.X)) * 180f / MathF.PI;
        if (angle < degreeLR)
            OnSwipe.Invoke(Direction.Left);
        else if (angle > 180f - degreeLR)
            OnSwipe.Invoke(Direction.Right);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (dragStartPosition is null && e.CanClick)
            OnTap.Invoke(new Vector3(e.Position, 0f));
    }
}
