using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>What one draw call shows, or one foreign drawable or nested canvas.</summary>
struct Batch
{
    public Texture? Texture;
    public Material? Material;
    public int Clip;
    public int FirstIndex, IndexCount;
    public int FirstEntry, LastEntry;
    public Vector2 Min, Max;

    /// <summary>The piece that draws itself, or -1.</summary>
    public int Piece;

    public readonly bool Overlaps(Vector2 min, Vector2 max) => Min.X < max.X && min.X < Max.X && Min.Y < max.Y && min.Y < Max.Y;
}

/// <summary>
/// Gathers the graphics of a canvas into few draw calls. A graphic joins an earlier call with the same texture when
/// nothing drawn since then lies beneath it, so a list of rows needs one call for its panels and one for its texts.
/// </summary>
sealed class CanvasBatches
{
    /// <summary>How many calls back it looks; more finds little.</summary>
    const int Reach = 24;

    record struct Entry(int Piece, int Part, int Next);

    Batch[] batches = new Batch[16];
    Entry[] entries = new Entry[64];
    int[] indices = [];
    int entryCount, indexCount;

    public int Count { get; private set; }
    public bool HasDrawables { get; private set; }
    public ReadOnlySpan<Batch> All => batches.AsSpan(0, Count);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    /// <summary>Grows with every build.</summary>
    public int Version { get; private set; }

    public void Build(ReadOnlySpan<Piece> pieces, CanvasLimits limits)
    {
        (Count, entryCount, HasDrawables) = (0, 0, false);
        var total = 0;
        for (var i = 0; i < pieces.Length; i++)
        {
            ref readonly var piece = ref pieces[i];
            if (piece.Graphic is { Mesh: { IndexCount: > 0 } mesh } graphic)
            {
                var area = limits.Area(piece.Clip);
                if (piece.Min.X >= area.Right || piece.Max.X <= area.X || piece.Min.Y >= area.Top || piece.Max.Y <= area.Y || limits.Alpha(piece.Group) <= 0)
                    continue;
                var material = graphic.UpdateMaterial();
                for (var part = 0; part < mesh.PartCount; part++)
                    Add(piece, i, part, mesh.TextureOf(part), material);
                total += mesh.IndexCount;
            }
            else if (piece.Graphic is null)
                AddForeign(piece, i);
        }
        WriteIndices(pieces, total);
        Version++;
    }

    void AddForeign(in Piece piece, int index)
    {
        // A nested canvas may draw anywhere, a drawable knows its area.
        HasDrawables |= piece.Drawable is not null;
        var area = piece.Drawable?.Area ?? new Rect(-1e9f, -1e9f, 2e9f, 2e9f);
        NewBatch() = new Batch { Piece = index, Clip = piece.Clip, Min = area.Min, Max = area.Max, FirstEntry = -1, LastEntry = -1 };
    }

    void Add(in Piece piece, int index, int part, Texture? texture, Material? material)
    {
        if (entryCount == entries.Length)
            Array.Resize(ref entries, entryCount * 2);
        var entry = entryCount++;
        entries[entry] = new Entry(index, part, -1);
        for (var b = Count - 1; b >= Math.Max(0, Count - Reach); b--)
        {
            ref var batch = ref batches[b];
            if (batch.Piece < 0 && batch.Texture == texture && batch.Clip == piece.Clip && batch.Material == material)
            {
                entries[batch.LastEntry].Next = entry;
                batch.LastEntry = entry;
                (batch.Min, batch.Max) = (Vector2.Min(batch.Min, piece.Min), Vector2.Max(batch.Max, piece.Max));
                return;
            }
            if (batch.Overlaps(piece.Min, piece.Max))
                break;
        }
        NewBatch() = new Batch
        {
            Texture = texture, Material = material, Clip = piece.Clip, Piece = -1,
            FirstEntry = entry, LastEntry = entry, Min = piece.Min, Max = piece.Max,
        };
    }

    ref Batch NewBatch()
    {
        if (Count == batches.Length)
            Array.Resize(ref batches, Count * 2);
        return ref batches[Count++];
    }

    void WriteIndices(ReadOnlySpan<Piece> pieces, int total)
    {
        if (indices.Length < total)
            indices = new int[total + total / 2];
        indexCount = 0;
        for (var b = 0; b < Count; b++)
        {
            ref var batch = ref batches[b];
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
}
