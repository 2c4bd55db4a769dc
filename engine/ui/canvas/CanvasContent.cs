using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>One thing in a canvas's order of drawing: a graphic, a part of a live model, a foreign drawable or a nested canvas.</summary>
struct Piece
{
    public Graphic? Graphic;
    public Renderer? Model;
    public ICanvasDrawable? Drawable;
    public Canvas? Nested;
    public int Group, Clip;
    public uint SeenPlace;
    public int SeenMesh;
    public float SeenAlpha;
    public bool Stale;
    public int FirstVertex, Room;
    public Vector2 Min, Max;
}

/// <summary>
/// What a canvas draws, flat and in order. The tree is walked again only when something came, left or changed places;
/// vertices are computed again only for what moved or changed.
/// </summary>
sealed class CanvasContent(Canvas canvas) : IDisposable
{
    const int MostChanges = 64;

    /// <summary>A canvas that changes soon has room for all the speech and signs of a full island.</summary>
    const int Lively = 8192;

    List<Piece> pieces = [], former = [];
    readonly List<(Transform Node, uint Children)> branches = [];
    readonly CanvasLimits limits = new();
    readonly CanvasBatches batches = new();
    readonly BlurredGraphics blurred = new();
    readonly List<Range> changes = [];
    CanvasVertex[] vertices = [];
    int vertexCount;
    bool orderStale = true, collected;
    CanvasPainter? painter;

    public int Rebuilds { get; private set; }

    /// <summary>The vertices that were written since they were uploaded.</summary>
    public List<Range> Changes => changes;

    public ReadOnlySpan<Piece> Pieces => CollectionsMarshal.AsSpan(pieces);
    public ReadOnlySpan<CanvasVertex> Vertices => vertices.AsSpan(0, vertexCount);
    public CanvasLimits Limits => limits;
    public CanvasBatches Batches => batches;
    public CanvasPainter PainterFor(GraphicsDevice device) => painter ??= new CanvasPainter(device, this);

    public void MarkOrder() => orderStale = true;

    /// <summary>Brings everything up to date before the cameras draw.</summary>
    /// <param name="pagesStale">Glyphs and sprites have to be fetched again from their pages.</param>
    public void Update(bool pagesStale)
    {
        Refresh();
        blurred.Update();
        var span = CollectionsMarshal.AsSpan(pieces);
        var (stale, crowded) = (false, collected);
        for (var i = 0; i < span.Length; i++)
        {
            Soon.Needed(span[Math.Min(i + 6, span.Length - 1)].Graphic, lines: 3);
            ref var piece = ref span[i];
            if (piece.Graphic is not { } graphic)
                continue;
            if (pagesStale)
                BlurredGraphics.Redraw(graphic, 0);
            var mesh = graphic.UpdateMesh();
            if (piece.SeenMesh != graphic.MeshVersion)
            {
                (piece.SeenMesh, piece.Stale) = (graphic.MeshVersion, true);
                crowded |= mesh.VertexCount > piece.Room;
            }
            piece.Stale |= graphic.MaterialStale | graphic.TintStale | piece.SeenPlace != graphic.Transform.Version
                | limits.Alpha(piece.Group) != piece.SeenAlpha;
            stale |= piece.Stale && !IsUnseen(piece);
        }
        if (crowded)
            stale |= MakeRoom(span);
        if (stale)
            Rebuild(span);
        if (stale || collected || limits.Changed || batches.HasLife)
            batches.Build(span, limits);
        collected = false;
        limits.Settle();
    }

    void Rebuild(Span<Piece> span)
    {
        Rebuilds++;
        foreach (ref var piece in span)
            if (piece.Stale && !IsUnseen(piece))
                Place(ref piece);
    }

    /// <summary>It may move and change as it likes: nothing of it is needed until it shows again.</summary>
    bool IsUnseen(in Piece piece) => piece.SeenAlpha <= 0f && limits.Alpha(piece.Group) <= 0f;

    void Place(ref Piece piece)
    {
        var graphic = piece.Graphic!;
        piece.Stale = false;
        graphic.TintStale = false;
        graphic.UpdateMaterial();
        Vector4 tint = graphic.ShownTint;
        tint.W *= piece.SeenAlpha = limits.Alpha(piece.Group);
        var source = graphic.UpdateMesh().Vertices;
        var target = vertices.AsSpan(piece.FirstVertex, source.Length);
        ref readonly var m = ref graphic.Transform.LocalToWorld;
        piece.SeenPlace = graphic.Transform.Version;
        var (x, y, z) = (new Vector3(m.M11, m.M12, m.M13), new Vector3(m.M21, m.M22, m.M23), new Vector3(m.M31, m.M32, m.M33));
        var origin = m.Translation;
        blurred.Check(graphic, x.Length());
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < source.Length; i++)
        {
            ref readonly var from = ref source[i];
            ref var to = ref target[i];
            var position = origin + x * from.Position.X + y * from.Position.Y + z * from.Position.Z;
            (min, max) = (Vector3.Min(min, position), Vector3.Max(max, position));
            (to.Position, to.Uv, to.Color) = (position, from.Uv, from.Color);
        }
        if (tint != Vector4.One)
            foreach (ref var vertex in target)
                vertex.Color = Multiply(vertex.Color, tint);
        NoteChange(piece.FirstVertex, source.Length);
        (piece.Min, piece.Max) = (new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
    }

    void NoteChange(int first, int count)
    {
        if (changes is [.., var last] && last.End.Value == first)
        {
            changes[^1] = last.Start..(first + count);
            return;
        }
        // So many are as much work as all together, and a canvas that nobody draws would note them forever.
        if (changes.Count == MostChanges)
        {
            changes.Clear();
            changes.Add(..vertexCount);
        }
        changes.Add(first..(first + count));
    }

    static uint Multiply(uint color, Vector4 tint)
        => (uint)((color & 255) * tint.X + 0.5f) | (uint)((color >> 8 & 255) * tint.Y + 0.5f) << 8
            | (uint)((color >> 16 & 255) * tint.Z + 0.5f) << 16 | (uint)((color >> 24) * tint.W + 0.5f) << 24;

    /// <summary>
    /// What came or grew gets new room at the end; once half of it all is empty, everything moves together. True when something moved.
    /// </summary>
    bool MakeRoom(Span<Piece> span)
    {
        var (used, missing) = (0, 0);
        foreach (ref readonly var piece in span)
        {
            var count = piece.Graphic?.Mesh!.VertexCount ?? 0;
            used += count;
            missing += count > piece.Room ? count : 0;
        }
        var anew = vertexCount + missing > 2 * used;
        if (anew)
        {
            vertexCount = 0;
            changes.Clear();
        }
        foreach (ref var piece in span)
        {
            var count = piece.Graphic?.Mesh!.VertexCount ?? 0;
            if (!anew && count <= piece.Room)
                continue;
            (piece.FirstVertex, piece.Room, piece.Stale) = (vertexCount, count, piece.Graphic is not null);
            vertexCount += count;
        }
        if (vertexCount > vertices.Length)
            Array.Resize(
                ref vertices,
                vertices.Length == 0 ? vertexCount + vertexCount / 2 : Math.Max(Lively, Math.Max(vertexCount, 2 * used) + used));
        return anew || missing > 0;
    }

    /// <summary>Walks the tree again if it has changed, and reads what limits the pieces.</summary>
    public void Refresh()
    {
        if (orderStale || HasNewOrder())
        {
            (orderStale, collected) = (false, true);
            (pieces, former) = (former, pieces);
            branches.Clear();
            var (group, clip) = limits.Begin(canvas);
            CollectChildren(canvas.Transform, Collect(canvas.Transform, group, clip));
            former.Clear();
        }
        limits.Update();
    }

    bool HasNewOrder()
    {
        foreach (var (node, children) in CollectionsMarshal.AsSpan(branches))
            if (node.ChildrenVersion != children)
                return true;
        return false;
    }

    void CollectChildren(Transform at, (int Group, int Clip) within)
    {
        if (at.ChildCount == 0)
            return;
        branches.Add((at, at.ChildrenVersion));
        for (var i = 0; i < at.ChildCount; i++)
        {
            var child = at.Child(i);
            if (!child.Owner.Active || child.IsGone)
                continue;
            if (child is RectTransform { Canvas: { } nested })
            {
                if (!nested.OwnOrder && nested.ActiveAndEnabled)
                    Add(new Piece { Nested = nested });
                continue;
            }
            CollectChildren(child, Collect(child, within.Group, within.Clip));
        }
    }

    /// <summary>
    /// The first time there is room for all that may ever show: the lists are
    /// large, and others appear in the middle of play.
    /// </summary>
    void Add(in Piece piece)
    {
        if (pieces.Count == pieces.Capacity)
        {
            pieces.EnsureCapacity(Math.Max(2 * pieces.Count, CountAll(canvas.Transform)));
            former.EnsureCapacity(pieces.Capacity);
        }
        pieces.Add(piece);
    }

    static int CountAll(Transform at)
    {
        var count = 1;
        for (var i = 0; i < at.ChildCount; i++)
            count += at.Child(i) is RectTransform { Canvas: not null } ? 1 : CountAll(at.Child(i));
        return count;
    }

    /// <summary>Adds what stands on one object, and tells what holds for everything below it.</summary>
    (int Group, int Clip) Collect(Transform at, int group, int clip)
    {
        var components = at.Owner.Components;
        (group, var inner) = limits.AddFrom(at, group, clip);
        for (var i = 1; i < components.Count; i++)
        {
            if (!components[i].ActiveAndEnabled)
                continue;
            if (components[i] is Graphic graphic)
                Add(Known(graphic) with { Group = group, Clip = limits.AddHoles(graphic, clip) });
            else if (components[i] is ICanvasDrawable drawable)
                Add(new Piece { Drawable = drawable, Group = group, Clip = clip });
            else if (components[i] is Renderer model)
                Add(new Piece { Model = model, Group = group, Clip = clip });
        }
        return (group, inner);
    }

    /// <summary>What only changed places keeps its vertices.</summary>
    Piece Known(Graphic graphic)
    {
        var before = graphic.Piece;
        graphic.Piece = pieces.Count;
        return before < former.Count && former[before].Graphic == graphic ? former[before] : new Piece { Graphic = graphic };
    }

    /// <summary>Whether something in it shows what lies behind.</summary>
    public bool LooksBehind
    {
        get
        {
            foreach (ref readonly var batch in batches.All)
                if (batch.Material is { IsGone: false } material && Backdrop.IsWanted(material))
                    return true;
            return false;
        }
    }

    /// <summary>The largest area of the display, larger than the given one, that an image of it hides; empty when there is none.</summary>
    public Rect FindCover(float size)
    {
        var largest = default(Rect);
        foreach (ref readonly var piece in Pieces)
        {
            var around = piece.Max - piece.Min;
            if (around.X * around.Y <= size || piece.Clip != 0 || piece.SeenAlpha < 1 || piece.Graphic is not Image image)
                continue;
            var cover = canvas.Inscribed(image.Rect, image.SolidPart);
            if (cover.Width * cover.Height > size)
                (largest, size) = (cover, cover.Width * cover.Height);
        }
        return largest;
    }

    public void Dispose() => painter?.Dispose();
}
