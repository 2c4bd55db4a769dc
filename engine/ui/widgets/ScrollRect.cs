using System.Numerics;

namespace Engine.UI;

public enum ScrollLimit
{
    /// <summary>Goes on for ever.</summary>
    Unrestricted,
    /// <summary>Gives way beyond the ends and springs back.</summary>
    Elastic,
    /// <summary>Stops at the ends.</summary>
    Clamped,
}

/// <summary>Lets the player move a content that is larger than its viewport.</summary>
public class ScrollRect : Component, IBeginDrag, IDrag, IEndDrag, IPointerDown, IWheel
{
    PointerEvent? finger;
    Vector2 pointerStart;
    Vector2 lastPosition;

    public RectTransform? Content;

    /// <summary>What the content is seen through; the own object by default.</summary>
    public RectTransform? Viewport;

    public bool Horizontal = true;
    public bool Vertical = true;
    public ScrollLimit Limit = ScrollLimit.Elastic;

    /// <summary>About how many seconds the way back from beyond an end takes.</summary>
    public float Elasticity = 0.1f;

    /// <summary>How readily the content follows a finger beyond an end.</summary>
    public float RubberStrength = 0.55f;

    /// <summary>It glides on when the finger lets go.</summary>
    public bool Inertia = true;

    /// <summary>What a second leaves of the speed.</summary>
    public float DecelerationRate = 0.135f;

    /// <summary>Layout units a notch of the wheel.</summary>
    public float WheelStep = 120;

    public Scrollbar? HorizontalBar;
    public Scrollbar? VerticalBar;

    /// <summary>Tells the normalised position whenever the content has moved.</summary>
    public SavedEvent<Vector2> Moved = new();

    /// <summary>In units of the viewport a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Where several fingers drag, the last one leads.</summary>
    public bool IsDragging => finger is not null;

    /// <summary>
    /// Where the content stood when the drag began. Shift it along when the content is moved or resized under the finger.
    /// </summary>
    public Vector2 DragStartPosition { get; set; }

    RectTransform View => Viewport.OrNull() ?? Owner.RectTransform;

    public void StopMovement() => Velocity = Vector2.Zero;

    /// <summary>0 is left and bottom, 1 right and top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (view, content) = (View.Rect, ContentArea());
            return new Vector2(Normalize(view, content, 0), Normalize(view, content, 1));
        }
        set
        {
            SetNormalized(0, value.X);
            SetNormalized(1, value.Y);
        }
    }

    static float Normalize(Rect view, Rect content, int axis)
    {
        var hidden = content.Size[axis] - view.Size[axis];
        var passed = view.Min[axis] - content.Min[axis];
        return hidden > 0.01f ? passed / hidden : passed > 0 ? 1 : 0;
    }

    public void SetNormalized(int axis, float part)
    {
        if (!Content.IsAlive())
            return;
        var (view, content) = (View.Rect, ContentArea());
        var shift = view.Min[axis] - part * (content.Size[axis] - view.Size[axis]) - content.Min[axis];
        if (Math.Abs(shift) < 0.01f)
            return;
        var position = Content.AnchoredPosition;
        position[axis] += shift;
        Content.AnchoredPosition = position;
        var velocity = Velocity;
        velocity[axis] = 0;
        Velocity = velocity;
    }

    /// <summary>The content in the viewport's space; one that is smaller counts as large as the viewport, held at its pivot.</summary>
    Rect ContentArea()
    {
        if (!Content.IsAlive())
            return default;
        var toView = Content.LocalToWorld * View.WorldToLocal;
        var rect = Content.Rect;
        var a = Vector2.Transform(rect.Min, toView);
        var b = Vector2.Transform(rect.Max, toView);
        var (min, max) = (Vector2.Min(a, b), Vector2.Max(a, b));
        var missing = Vector2.Max(View.Size - (max - min), Vector2.Zero);
        return Rect.FromMinMax(min - missing * Content.Pivot, max + missing * (Vector2.One - Content.Pivot));
    }

    /// <summary>How far the content would have to move back after a move, so that no end shows.</summary>
    protected Vector2 Excess(Vector2 move)
    {
        if (Limit == ScrollLimit.Unrestricted)
            return Vector2.Zero;
        var (view, content) = (View.Rect, ContentArea());
        var excess = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis))
                continue;
            var atStart = view.Min[axis] - content.Min[axis] - move[axis];
            var atEnd = view.Max[axis] - content.Max[axis] - move[axis];
            excess[axis] = atStart < -0.001f ? atStart : atEnd > 0.001f ? atEnd : 0;
        }
        return excess;
    }

    bool Moves(int axis) => axis == 0 ? Horizontal : Vertical;

    /// <summary>Whether there is more to see the way that a finger goes.</summary>
    public bool CanFollow(Vector2 way)
    {
        var axis = Math.Abs(way.X) > Math.Abs(way.Y) ? 0 : 1;
        return Moves(axis) && (Limit == ScrollLimit.Unrestricted || ContentArea().Size[axis] > View.Size[axis] + 1);
    }

    public void OnPointerDown(PointerEvent e) => Velocity = Vector2.Zero;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (!Content.IsAlive())
            return;
        pointerStart = ToView(e.Position);
        DragStartPosition = Content.AnchoredPosition;
        finger = e;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (finger != e || !Content.IsAlive())
            return;
        var wanted = DragStartPosition + ToView(e.Position) - pointerStart;
        var excess = Excess(wanted - Content.AnchoredPosition);
        wanted += excess;
        if (Limit == ScrollLimit.Elastic)
            wanted -= new Vector2(GiveWay(excess.X, View.Size.X), GiveWay(excess.Y, View.Size.Y));
        MoveTo(wanted);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (finger == e)
            finger = null;
    }

    public virtual void OnWheel(PointerEvent e)
    {
        if (!Content.IsAlive())
            return;
        var notches = Vertical ? new Vector2(e.Wheel.X, -e.Wheel.Y) : new Vector2(-e.Wheel.Y - e.Wheel.X, 0);
        var wanted = Content.AnchoredPosition + notches * WheelStep;
        MoveTo(wanted + Excess(wanted - Content.AnchoredPosition));
    }

    Vector2 ToView(Vector2 screen) => View.ToLocal(Canvas.FromScreen(View, screen));

    /// <summary>Beyond an end the content follows ever less, and never further than a viewport.</summary>
    float GiveWay(float excess, float size)
        => size <= 0 ? 0 : (1 - 1 / (Math.Abs(excess) * RubberStrength / size + 1)) * size * Math.Sign(excess);

    void MoveTo(Vector2 position)
    {
        var now = Content!.AnchoredPosition;
        Content.AnchoredPosition = new Vector2(Horizontal ? position.X : now.X, Vertical ? position.Y : now.Y);
    }

    protected override void OnDisable()
    {
        finger = null;
        Velocity = Vector2.Zero;
    }

    protected override void OnLateUpdate()
    {
        if (!Content.IsAlive())
            return;
        var seconds = Clock.UnscaledDelta;
        if (IsDragging)
            Measure(seconds);
        else
            Glide(seconds);
        if (Content.AnchoredPosition != lastPosition)
        {
            lastPosition = Content.AnchoredPosition;
            Moved.Invoke(NormalizedPosition);
            // Who listens may have moved it on.
            lastPosition = Content.AnchoredPosition;
        }
        ShowBars();
    }

    void Measure(float seconds)
    {
        if (!Inertia || seconds <= 0)
            return;
        var speed = (Content!.AnchoredPosition - lastPosition) / seconds;
        Velocity = Vector2.Lerp(Velocity, speed, Math.Min(1, seconds * 10));
    }

    void Glide(float seconds)
    {
        var excess = Excess(Vector2.Zero);
        if (excess == Vector2.Zero && Velocity == Vector2.Zero || seconds <= 0)
            return;
        var (position, velocity) = (Content!.AnchoredPosition, Velocity);
        for (var axis = 0; axis < 2; axis++)
        {
            if (Limit == ScrollLimit.Elastic && excess[axis] != 0)
            {
                var speed = velocity[axis];
                position[axis] = Spring.Follow(position[axis], position[axis] + excess[axis], ref speed, Elasticity, seconds);
                velocity[axis] = Math.Abs(speed) < 1 ? 0 : speed;
            }
            else if (Inertia)
            {
                velocity[axis] *= MathF.Pow(DecelerationRate, seconds);
                if (Math.Abs(velocity[axis]) < 1)
                    velocity[axis] = 0;
                position[axis] += velocity[axis] * seconds;
            }
            else
                velocity[axis] = 0;
        }
        if (Limit == ScrollLimit.Clamped)
            position += Excess(position - Content.AnchoredPosition);
        Velocity = velocity;
        MoveTo(position);
    }

    void ShowBars()
    {
        if (HorizontalBar is null && VerticalBar is null)
            return;
        var (view, content, part) = (View.Rect, ContentArea(), NormalizedPosition);
        HorizontalBar?.Show(this, 0, part.X, view.Width / Math.Max(1, content.Width));
        VerticalBar?.Show(this, 1, part.Y, view.Height / Math.Max(1, content.Height));
    }
}
