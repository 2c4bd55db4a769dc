using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Draws all graphics below its object, in the order of the tree, as part of a camera's picture. A root canvas covers
/// that picture and scales a layout made for <see cref="Reference"/> into it.
/// </summary>
public sealed class Canvas : Component
{
    CanvasContent? content;

    [Saved] int order;
    [Saved] bool ownOrder;

    /// <summary>The size for which the layout was made; it always fits in whole, and the longer side gets more room.</summary>
    public Vector2 Reference = new(1080, 1920);

    /// <summary>How much of the reference's height is enough on a picture wider than high, where everything is larger for it.</summary>
    public float WideShare = 1;

    /// <summary>So much height the layout always has. A picture hardly wider than high gives it less room aside, and more above.</summary>
    public float LeastHeight => Picture is var picture && picture.X > picture.Y
        ? Reference.Y * Math.Clamp(WideShare * Reference.Y / Reference.X * picture.Y / picture.X, WideShare, 1)
        : Reference.Y;

    /// <summary>Off, the canvas stays where its transform puts it, for signs that stand in the world.</summary>
    public bool CoversPicture = true;

    /// <summary>The part of the picture that it covers, from 0 to 1; notches may take some away.</summary>
    public Rect Area { get; set; } = new(0, 0, 1, 1);

    /// <summary>Whose picture it belongs to; for nested ones the root's counts. None stands for the camera of the interface.</summary>
    public Camera? Camera;

    /// <summary>Higher ones are drawn later. Nested canvases need <see cref="OwnOrder"/> for it to count.</summary>
    public int Order { get => order; set => Set(ref order, value); }

    /// <summary>A nested canvas leaves its place among its siblings and takes part in the order of all canvases.</summary>
    public bool OwnOrder { get => ownOrder; set => Set(ref ownOrder, value); }

    /// <summary>How much the layout has in the picture as it is now; the canvas follows a new window with its next frame.</summary>
    public Vector2 Room => Picture * Area.Size / PictureScale;

    float PictureScale => Math.Min(Picture.X / Reference.X, Picture.Y / LeastHeight);

    /// <summary>World units a unit of the layout.</summary>
    public float ScaleFactor => Transform.LossyScale.X;

    /// <summary>The canvas around this one.</summary>
    public Canvas? Outer => Transform.Parent is { } parent ? Above(parent) : null;

    public Canvas Root => Outer?.Root ?? this;
    public RectTransform Rect => Owner.RectTransform;

    /// <summary>How often vertices were computed anew; stands still while nothing changes.</summary>
    public int Rebuilds => Content.Rebuilds;

    internal CanvasContent Content => content ??= new CanvasContent(this);

    /// <summary>Drawn by itself, not as a part of the canvas around it. A disabled one takes all below it along.</summary>
    internal bool StandsAlone => (ownOrder || Outer is null) && IsShown;

    Vector2 Picture => Camera is { Target: not null } camera ? camera.PixelSize : Display.Size;

    bool IsShown => ActiveAndEnabled && (Outer?.IsShown ?? true);

    /// <summary>It is drawn onto the finished picture of the world.</summary>
    internal bool LiesOverWorld
        => IsShown && Root.Camera.OrNull() is null or { IsInterface: true, Target: null, ActiveAndEnabled: true, Sleeping: false };

    /// <summary>What a texture shows can't be touched.</summary>
    internal bool IsOnScreen => Root.Camera is not { Target: not null };

    /// <summary>Canvases without a camera come after those of all cameras.</summary>
    internal float CameraOrder { get; private set; } = float.MaxValue;

    internal void NoticeCamera()
    {
        var order = Root.Camera.OrNull()?.Order ?? float.MaxValue;
        if (order == CameraOrder)
            return;
        CameraOrder = order;
        UiWorld.Current.CanvasesUnsorted = true;
    }

    /// <summary>The nearest canvas at or above a place.</summary>
    public static Canvas? Above(Transform at)
    {
        for (var t = at; t is not null; t = t.Parent)
            if (t is RectTransform { Canvas: { } canvas })
                return canvas;
        return null;
    }

    /// <summary>Something to draw came, left or was switched here. Changes among siblings are noticed without it.</summary>
    public static void MarkOrder(Transform at) => Above(at)?.Content.MarkOrder();

    /// <summary>A point of the screen in the plane in which an interface object lies.</summary>
    public static Vector2 FromScreen(Transform at, Vector2 screen)
        => Above(at)?.Root.Camera.OrNull()?.ScreenToPlane(screen, at.Position.Z) ?? screen;

    /// <summary>Where the screen shows a point of an interface object's world.</summary>
    public static Vector2 ToScreen(Transform at, Vector3 world)
    {
        var place = Above(at)?.Root.Camera.OrNull()?.WorldToScreen(world) ?? world;
        return new Vector2(place.X, place.Y);
    }

    /// <summary>The upright area of the screen that lies within a part of an interface object's plane; empty where there is none.</summary>
    internal Rect Inscribed(Transform at, Rect part)
    {
        var camera = Root.Camera.OrNull();
        var a = Corner(part.X, part.Y);
        var b = Corner(part.Right, part.Y);
        var c = Corner(part.Right, part.Top);
        var d = Corner(part.X, part.Top);
        var min = new Vector2(Math.Max(a.X, d.X), Math.Max(a.Y, b.Y));
        return Engine.Rect.FromMinMax(min, Vector2.Max(min, new Vector2(Math.Min(b.X, c.X), Math.Min(c.Y, d.Y))));

        Vector2 Corner(float x, float y)
        {
            var place = at.TransformPoint(new Vector3(x, y, 0));
            if (camera is not null)
                place = camera.WorldToScreen(place);
            return new Vector2(place.X, place.Y);
        }
    }

    /// <summary>World units a unit of the layout at a place, as the root canvas sets it.</summary>
    public static float ScaleAt(Transform at) => Above(at)?.Root.ScaleFactor ?? 1;

    protected override void OnCreate()
    {
        Rect.Canvas = this;
        TellThoseBelow();
    }

    protected override void OnEnable()
    {
        UiWorld.Current.Canvases.Add(this);
        MarkAround();
        Fit();
    }

    protected override void OnDisable()
    {
        UiWorld.Current.Canvases.Remove(this);
        MarkAround();
    }

    protected override void OnParentChanged() => MarkAround();

    protected override void OnDestroy()
    {
        Rect.Canvas = null;
        content?.Dispose();
        TellThoseBelow();
    }

    /// <summary>For them it is as if they had come below another object.</summary>
    void TellThoseBelow()
    {
        for (var i = 0; i < Rect.ChildCount; i++)
            if (!Rect.Child(i).IsGone)
                Rect.Child(i).Owner.TellParentChanged();
    }

    void MarkAround()
    {
        Content.MarkOrder();
        Outer?.Content.MarkOrder();
        UiWorld.Current.CanvasesUnsorted = true;
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkAround();
    }

    /// <summary>Root canvases follow the size of their camera's picture; true when that changed their scale.</summary>
    internal bool Fit()
    {
        if (!CoversPicture || Outer is not null)
            return false;
        var picture = Picture;
        if (Camera.IsAlive())
            InterfaceCamera.Aim(Camera, picture);
        var scale = PictureScale;
        var rescaled = scale != Rect.LocalScale.X;
        (Rect.AnchorMin, Rect.AnchorMax, Rect.Pivot) = (Vector2.Zero, Vector2.Zero, new Vector2(0.5f));
        Rect.SizeDelta = Room;
        Rect.LocalScale = new Vector3(scale);
        Rect.LocalPosition = new Vector3(picture * Area.Center, Rect.LocalPosition.Z);
        return rescaled;
    }
}
