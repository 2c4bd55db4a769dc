using System.Numerics;

namespace Engine.UI;

/// <summary>
/// The place of an interface object: a rectangle held by anchors in its parent's. The anchors are fractions of the
/// parent's rectangle; the object's own origin is its pivot, a fraction of its own rectangle.
/// </summary>
public sealed class RectTransform : Transform
{
    [Saved] Vector2 anchorMin = new(0.5f);
    [Saved] Vector2 anchorMax = new(0.5f);
    [Saved] Vector2 pivot = new(0.5f);
    [Saved] Vector2 sizeDelta = new(100);

    // The point of the parent's space from which the anchored position counts, as it went into the local position.
    [Saved] Vector2 origin;
    Vector2 size = new(100);

    /// <summary>What lays out this object's children, and the canvas that begins here; kept for quick ways up the tree.</summary>
    internal LayoutGroup? Group;
    internal SizeFitter? Fitter;
    internal Canvas? Canvas;

    /// <summary>Grows when the rectangle itself changes, not when it moves or turns.</summary>
    public uint ShapeVersion { get; private set; } = 1;

    public RectTransform? ParentRect => Parent as RectTransform;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The size beyond what the anchors span; the size itself where they meet in a point.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value)
                return;
            pivot = value;
            Refit(reshaped: true);
        }
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => new(LocalPosition.X - origin.X, LocalPosition.Y - origin.Y);
        set => LocalPosition = new Vector3(origin + value, LocalPosition.Z);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set
        {
            var growth = OffsetMin - value;
            SizeDelta += growth;
            AnchoredPosition -= growth * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var growth = value - OffsetMax;
            SizeDelta += growth;
            AnchoredPosition += growth * pivot;
        }
    }

    /// <summary>The real size. Setting it leaves the anchors alone.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeDelta = value - (size - sizeDelta);
    }

    /// <summary>The rectangle in the object's own space, whose origin is the pivot.</summary>
    public Rect Rect => new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);

    /// <summary>Sets the size along one axis (0 across, 1 up).</summary>
    public void SetSize(int axis, float length)
    {
        var wanted = size;
        wanted[axis] = length;
        Size = wanted;
    }

    /// <summary>Fills the parent, up to margins (left, bottom, right, top).</summary>
    public void Stretch(Vector4 margins = default)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        OffsetMin = new Vector2(margins.X, margins.Y);
        OffsetMax = new Vector2(-margins.Z, -margins.W);
    }

    /// <summary>Anchors and pivot at one point of the parent, the usual way to pin something to a corner.</summary>
    public void Pin(Vector2 point, Vector2 position, Vector2 extent)
    {
        (AnchorMin, AnchorMax, Pivot) = (point, point, point);
        SizeDelta = extent;
        AnchoredPosition = position;
    }

    /// <summary>The corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        ref readonly var toWorld = ref LocalToWorld;
        corners[0] = Vector3.Transform(new Vector3(rect.X, rect.Y, 0), toWorld);
        corners[1] = Vector3.Transform(new Vector3(rect.X, rect.Top, 0), toWorld);
        corners[2] = Vector3.Transform(new Vector3(rect.Right, rect.Top, 0), toWorld);
        corners[3] = Vector3.Transform(new Vector3(rect.Right, rect.Y, 0), toWorld);
    }

    /// <summary>The smallest upright rectangle around this one in the world.</summary>
    public Rect WorldRect
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            GetWorldCorners(corners);
            var (min, max) = (corners[0], corners[0]);
            foreach (var corner in corners)
                (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
            return Rect.FromMinMax(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
        }
    }

    /// <summary>A point of the world's plane in the object's own space.</summary>
    public Vector2 ToLocal(Vector2 world)
    {
        var local = InverseTransformPoint(new Vector3(world, Position.Z));
        return new Vector2(local.X, local.Y);
    }

    protected override void OnCreate() => Refit();
    protected override void OnEnable() => ParentRect?.Group?.MarkDirty();
    protected override void OnDisable() => ParentRect?.Group?.MarkDirty();
    private protected override void OnPlaced() => Refit();

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Refit();
    }

    /// <summary>Computes size and place from the anchors; what hangs below follows only when the rectangle changed.</summary>
    void Refit(bool reshaped = false)
    {
        var outer = ParentRect?.Rect ?? default;
        var span = anchorMax - anchorMin;
        var newOrigin = outer.Min + outer.Size * (anchorMin + span * pivot);
        if (newOrigin != origin)
        {
            var anchored = AnchoredPosition;
            origin = newOrigin;
            AnchoredPosition = anchored;
        }
        var newSize = outer.Size * span + sizeDelta;
        if (newSize == size && !reshaped)
            return;
        size = newSize;
        ShapeVersion++;
        for (var i = 0; i < ChildCount; i++)
            if (Child(i) is RectTransform child)
                child.Refit();
        TellReshaped();
    }

    void TellReshaped()
    {
        Layout.MarkResized(this);
        var components = Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IReshaped listener && components[i].Created)
                Tell(listener);
    }

    static void Tell(IReshaped listener)
    {
        try
        {
            listener.OnReshaped();
        }
        catch (Exception error)
        {
            Faults.Report(error, (Component)listener, nameof(IReshaped.OnReshaped));
        }
    }
}

/// <summary>A component that wants to know when its object's rectangle changed.</summary>
public interface IReshaped
{
    void OnReshaped();
}
