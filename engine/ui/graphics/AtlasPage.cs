/*
 * Packs rectangles into a square texture: each goes to the right end of the least high row that
 * suits it, or opens a new row at top, and no space is given back.
 */
using Engine.Rendering;

namespace Engine.UI;

/// <summary>One shared texture, filled in rows of about equal height.</summary>
sealed class AtlasPage(int size)
{
    record struct Row(int Y, int Height, int Used);

    readonly List<Row> rows = [];
    int top;

    public Texture Texture { get; } = new(size, size) { Name = "sprites", IsPatchwork = true };

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        var best = -1;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Height >= height && rows[i].Height <= height + height / 4 + 4 && rows[i].Used + width <= size
                && (best < 0 || rows[i].Height < rows[best].Height))
                best = i;
        if (best < 0 && top + height <= size && width <= size)
        {
            best = rows.Count;
            rows.Add(new Row(top, height, 0));
            top += height;
        }
        (x, y) = best < 0 ? (0, 0) : (rows[best].Used, rows[best].Y);
        if (best >= 0)
            rows[best] = rows[best] with { Used = x + width };
        return best >= 0;
    }
}
