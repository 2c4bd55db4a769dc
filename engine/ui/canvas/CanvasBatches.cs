using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

enum BatchKind { Images, Models, Drawable, Canvas }

/// <summary>What is drawn at once: images with one texture, live models, one foreign drawable or one nested canvas.</summary>
struct Batch
{
    public BatchKind Kind;
    public Texture? Texture;
    public Material? Material;
    public int Clip;
    public int FirstIndex, IndexCount;
    public int FirstEntry, LastEntry;
    public Vector2 Min, Max;

    /// <summary>
    /// The interface object that holds the last model. Parts of one model share
    /// their depth; two models may not where they overlap.
    /// </summary>
    public Transform? Holder;

    /// <summary>How opaque its models are together; images bring their own alpha.</summary>
    public float Alpha;

    public readonly bool LooksLike(in Batch other)
        => Kind == other.Kind && Texture == other.Texture && Clip == other.Clip && Material == other.Material && Alpha == other.Alpha;
}

/// <summary>
/// Gathers the pieces of a canvas into few draw calls. A piece joins the earliest batch of its kind since which nothing
/// was drawn that lies beneath it, so a list of rows needs one call for its panels and one for its texts.
/// </summary>
sealed class CanvasBatches
{
    /// <summary>How many batches back it looks; more finds little.</summary>
    const int Reach = 24;

    static readonly Vector2 Far = new(1e9f);

    record struct Entry(int Piece, int Part, int Next);

    readonly CoveredAreas areas = new();
    Batch[] batches = new Batch[16];
    Entry[] entries = new Entry[64];
    int[] indices = [];
    int entryCount, indexCount;

    public int Count { get; private set; }

    /// <summary>Whether something in it moves without telling.</summary>
    public bool HasLife { get; private set; }

    public ReadOnlySpan<Batch> All => batches.AsSpan(0, Count);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    /// <summary>Grows with every build.</summary>
    public int Version { get; private set; }

    public void Build(ReadOnlySpan<Piece> pieces, CanvasLimits limits)
    {
        (Count, entryCount, HasLife) = (0, 0, false);
        var total = 0;
        for (var i = 0; i < pieces.Length; i++)
        {
            ref readonly var piece = ref pieces[i];
            if (piece.Graphic is not null)
                total += AddGraphic(piece, i, limits);
            else if (piece.Nested is not null)
                Add(new Batch { Kind = BatchKind.Canvas, Min = -Far, Max = Far }, i, 0, joins: false);
            else if (piece.Drawable is not null)
                AddLife(piece.Drawable.Area, pieces, i..(i + 1), limits);
            else
                i = AddModel(pieces, i, limits);
        }
        WriteIndices(pieces, total);
        Version++;
    }

    int AddGraphic(in Piece piece, int index, CanvasLimits limits)
    {
        if (piece.Graphic!.Mesh is not { IndexCount: > 0 } mesh || IsHidden(piece.Min, piece.Max, piece, limits))
            return 0;
        var material = piece.Graphic.UpdateMaterial();
        for (var part = 0; part < mesh.PartCount; part++)
            Add(
                new Batch { Texture = mesh.TextureOf(part), Material = material, Clip = piece.Clip, Min = piece.Min, Max = piece.Max },
                index, part);
        return mesh.IndexCount;
    }

    /// <summary>
    /// Models beside each other are drawn together. Where they overlap, the later one comes out on top. The parts of one stay
    /// together, even if only some of them stand before an image.
    /// </summary>
    /// <returns>The last of its parts.</returns>
    int AddModel(ReadOnlySpan<Piece> pieces, int first, CanvasLimits limits)
    {
        var (holder, area, end) = (HolderOf(pieces[first].Model), FlatBoxOf(pieces[first].Model!), first + 1);
        for (; end < pieces.Length && BelongTogether(pieces[first], pieces[end]) && HolderOf(pieces[end].Model) == holder; end++)
        {
            var part = FlatBoxOf(pieces[end].Model!);
            area = Rect.FromMinMax(Vector2.Min(area.Min, part.Min), Vector2.Max(area.Max, part.Max));
        }
        AddLife(area, pieces, first..end, limits, holder);
        return end - 1;
    }

    static bool BelongTogether(in Piece part, in Piece next)
        => next.Model is not null && next.Group == part.Group && next.Clip == part.Clip;

    void AddLife(Rect area, ReadOnlySpan<Piece> pieces, Range parts, CanvasLimits limits, Transform? holder = null)
    {
        HasLife = true;
        ref readonly var piece = ref pieces[parts.Start.Value];
        if (IsHidden(area.Min, area.Max, piece, limits))
            return;
        var wanted = new Batch
        {
            Kind = piece.Model is null ? BatchKind.Drawable : BatchKind.Models, Clip = piece.Clip, Min = area.Min, Max = area.Max,
            Holder = holder, Alpha = limits.Alpha(piece.Group),
        };
        for (var i = parts.Start.Value; i < parts.End.Value; i++)
            Add(wanted, i, 0, joins: piece.Model is not null);
    }

    static Transform? HolderOf(Renderer? model)
    {
        var at = model?.Transform;
        while (at is not (null or RectTransform))
            at = at.Parent;
        return at;
    }

    static Rect FlatBoxOf(Renderer model)
    {
        var box = model.Bounds;
        // The box of a skinned mesh has room for wild poses; neighbours in a list would seem to overlap.
        var half = box.Extents * (model is SkinnedMeshRenderer ? 0.75f : 1);
        return new Rect(box.Center.X - half.X, box.Center.Y - half.Y, 2 * half.X, 2 * half.Y);
    }

    static bool IsHidden(Vector2 min, Vector2 max, in Piece piece, CanvasLimits limits)
    {
        var area = limits.Area(piece.Clip);
        return min.X >= area.Right || max.X <= area.X || min.Y >= area.Top || max.Y <= area.Y || limits.Alpha(piece.Group) <= 0;
    }

    /// <summary>Puts one part of a piece into a batch that looks like the given one.</summary>
    void Add(in Batch wanted, int piece, int part, bool joins = true)
    {
        if (entryCount == entries.Length)
            Array.Resize(ref entries, entryCount * 2);
        var entry = entryCount++;
        entries[entry] = new Entry(piece, part, -1);
        var at = joins ? FindBatch(wanted) : -1;
        if (at < 0)
        {
            if (Count == batches.Length)
                Array.Resize(ref batches, Count * 2);
            areas.Begin(Count, wanted.Min, wanted.Max);
            batches[Count++] = wanted with { FirstEntry = entry, LastEntry = entry };
            return;
        }
        ref var batch = ref batches[at];
        entries[batch.LastEntry].Next = entry;
        (batch.LastEntry, batch.Holder) = (entry, wanted.Holder);
        (batch.Min, batch.Max) = (Vector2.Min(batch.Min, wanted.Min), Vector2.Max(batch.Max, wanted.Max));
        areas.Add(at, wanted.Min, wanted.Max);
    }

    int FindBatch(in Batch wanted)
    {
        var found = -1;
        for (var b = Count - 1; b >= Math.Max(0, Count - Reach); b--)
        {
            var fits = batches[b].LooksLike(wanted);
            if (fits && wanted.Kind == BatchKind.Models && batches[b].Holder == wanted.Holder)
                return b;
            if (areas.Overlap(b, wanted.Min, wanted.Max))
                return fits && wanted.Kind == BatchKind.Images ? b : found;
            if (fits)
                found = b;
        }
        return found;
    }

    void WriteIndices(ReadOnlySpan<Piece> pieces, int total)
    {
        if (indices.Length < total)
            indices = new int[total + total / 2];
        indexCount = 0;
        for (var b = 0; b < Count; b++)
        {
            ref var batch = ref batches[b];
            if (batch.Kind != BatchKind.Images)
                continue;
            batch.FirstIndex = indexCount;
            for (var e = batch.FirstEntry; e >= 0; e = entries[e].Next)
            {
                ref readonly var piece = ref pieces[entries[e].Piece];
                var source = piece.Graphic!.Mesh!.IndicesOf(entries[e].Part);
                var target = indices.AsSpan(indexCount, source.Length);
                for (var i = 0; i < source.Length; i++)
                    target[i] = source[i] + piece.FirstVertex;
                indexCount += source.Length;
            }
            batch.IndexCount = indexCount - batch.FirstIndex;
        }
    }

    /// <summary>The piece of a batch that has only one.</summary>
    public int PieceOf(in Batch batch) => entries[batch.FirstEntry].Piece;

    public void GetPieces(in Batch batch, List<int> into)
    {
        into.Clear();
        for (var e = batch.FirstEntry; e >= 0; e = entries[e].Next)
            into.Add(entries[e].Piece);
    }
}
