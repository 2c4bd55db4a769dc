using System.Numerics;

namespace Engine.UI;

/// <summary>
/// What each batch of a canvas covers, as a few boxes: one for each cell of a grid, rather than one around them all that
/// would seem to lie beneath everything between them.
/// </summary>
sealed class CoveredAreas
{
    const int BoxesEach = 32;

    /// <summary>Boxes are joined when little is covered that neither covers alone.</summary>
    const float Waste = 1.25f;

    Vector4[] boxes = new Vector4[16 * BoxesEach];
    int[] counts = new int[16];

    public void Begin(int batch, Vector2 min, Vector2 max)
    {
        if (batch >= counts.Length)
        {
            Array.Resize(ref counts, counts.Length * 2);
            Array.Resize(ref boxes, counts.Length * BoxesEach);
        }
        counts[batch] = 0;
        Add(batch, min, max);
    }

    public void Add(int batch, Vector2 min, Vector2 max)
    {
        var first = batch * BoxesEach;
        ref var count = ref counts[batch];
        var added = new Vector4(min, max.X, max.Y);
        if (count > 0)
        {
            ref var last = ref boxes[first + count - 1];
            var joined = Join(last, added);
            if (count == BoxesEach || Size(joined) <= Waste * (Size(last) + Size(added)))
            {
                last = joined;
                return;
            }
        }
        boxes[first + count++] = added;
    }

    public bool Overlap(int batch, Vector2 min, Vector2 max)
    {
        foreach (ref readonly var box in boxes.AsSpan(batch * BoxesEach, counts[batch]))
            if (box.X < max.X && min.X < box.Z && box.Y < max.Y && min.Y < box.W)
                return true;
        return false;
    }

    static Vector4 Join(Vector4 a, Vector4 b)
    {
        var (min, max) = (Vector4.Min(a, b), Vector4.Max(a, b));
        return new Vector4(min.X, min.Y, max.Z, max.W);
    }

    static float Size(Vector4 box) => (box.Z - box.X) * (box.W - box.Y);
}
