/*
 * Works out where the parts of a sprite fall on a rectangle and appends the matching vertices and
 * triangles to a CanvasMesh. Slice and Tile both start from Split, which takes the border widths
 * from GetAdjustedBorders, and then walk the nine cells between four places per axis. FillStraight
 * and FillRound ignore borders and cut rectangle and uv by the same fractions. No state is kept
 * between calls, and none of the methods calls mesh.Use, so the caller chooses the texture first.
 * RawImage also borrows Fit, and Mask uses Split to find the sprite's pixel under a touch.
 */
using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>The geometry of the ways in which an image can show its sprite.</summary>
static class ImageShapes
{
    public static Rect UvOf(Sprite? sprite)
    {
        // Without a sprite the uv spans the whole texture, so callers need no case of their own.
        if (sprite is null)
            return new Rect(0, 0, 1, 1);
        var size = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        return Rect.FromMinMax(sprite.Area.Min / size, sprite.Area.Max / size);
    }

    /// <summary>The largest place in the middle of the rectangle that has the proportions of the picture.</summary>
    public static Rect Fit(Vector2 picture, Rect rect)
    {
        if (rect.IsEmpty)
            return rect;
        // The smaller scale wins, so neither side overflows: a 200 by 100 picture in a 100 by 100
        // rectangle gets min(0.5, 1) and becomes 100 by 50.
        var size = picture * Math.Min(rect.Width / picture.X, rect.Height / picture.Y);
        return new Rect(rect.Center.X - size.X / 2, rect.Center.Y - size.Y / 2, size.X, size.Y);
    }

    /// <summary>
    /// The borders in units; where the rectangle has no room for them, all shrink alike, so that round corners stay round.
    /// </summary>
    public static Vector4 GetAdjustedBorders(Rect rect, Sprite sprite)
    {
        var b = sprite.Border / sprite.PixelsPerUnit;
        // X and Z are left and right, Y and W bottom and top. Borders of 30 and 30 on a width of
        // 40 give 40 / 60, so each becomes 20 and the inner width 0.
        var across = b.X + b.Z > rect.Width ? rect.Width / (b.X + b.Z) : 1;
        var up = b.Y + b.W > rect.Height ? rect.Height / (b.Y + b.W) : 1;
        return b * MathF.Min(across, up);
    }

    /// <summary>What lies between the borders, of the rectangle and of the texture.</summary>
    public static (Rect Inner, Rect InnerUv) Split(Rect rect, Sprite sprite, Rect uv)
    {
        var b = GetAdjustedBorders(rect, sprite);
        var inner = Rect.FromMinMax(rect.Min + new Vector2(b.X, b.Y), rect.Max - new Vector2(b.Z, b.W));
        // Uv per sprite pixel. The uv borders use the unshrunk pixel widths, so a border squeezed
        // on the rectangle still shows its whole picture.
        var texel = uv.Size / sprite.Area.Size;
        var innerUv = Rect.FromMinMax(
            uv.Min + new Vector2(sprite.Border.X, sprite.Border.Y) * texel,
            uv.Max - new Vector2(sprite.Border.Z, sprite.Border.W) * texel);
        return (inner, innerUv);
    }

    public static void Slice(CanvasMesh mesh, Rect rect, Sprite sprite, Rect uv, uint color, bool hollow)
    {
        var (inner, innerUv) = Split(rect, sprite, uv);
        Span<Vector2> places = [rect.Min, inner.Min, inner.Max, rect.Max];
        Span<Vector2> uvs = [uv.Min, innerUv.Min, innerUv.Max, uv.Max];
        // Taken before the 16 shared vertices go in, as the mesh may already hold others; the
        // indices below count from here, four to a row.
        var first = mesh.VertexCount;
        for (var y = 0; y < 4; y++)
            for (var x = 0; x < 4; x++)
                mesh.Add(new Vector2(places[x].X, places[y].Y), new Vector2(uvs[x].X, uvs[y].Y), color);
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
            {
                // Skips the middle when hollow, and cells without width or height, as arise where
                // a border is 0.
                if (hollow && x == 1 && y == 1 || places[x].X >= places[x + 1].X || places[y].Y >= places[y + 1].Y)
                    continue;
                var corner = first + y * 4 + x;
                mesh.AddTriangle(corner, corner + 4, corner + 5);
                mesh.AddTriangle(corner + 5, corner + 1, corner);
            }
    }

    public static void Tile(CanvasMesh mesh, Rect rect, Sprite sprite, Rect uv, uint color, bool hollow)
    {
        var (inner, innerUv) = Split(rect, sprite, uv);
        Span<Vector2> places = [rect.Min, inner.Min, inner.Max, rect.Max];
        Span<Vector2> uvs = [uv.Min, innerUv.Min, innerUv.Max, uv.Max];
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
            {
                if (hollow && x == 1 && y == 1)
                    continue;
                var part = Rect.FromMinMax(new Vector2(uvs[x].X, uvs[y].Y), new Vector2(uvs[x + 1].X, uvs[y + 1].Y));
                var area = Rect.FromMinMax(new Vector2(places[x].X, places[y].Y), new Vector2(places[x + 1].X, places[y + 1].Y));
                // The tile is the cell's share of the sprite's size: a middle with 0.6 of the uv
                // width of a sprite 100 wide repeats every 60.
                TileArea(mesh, area, part, part.Size / uv.Size * sprite.Size, color);
            }
    }

    /// <summary>Repeats a part of the sprite at its own size; the last ones are cut.</summary>
    static void TileArea(CanvasMesh mesh, Rect area, Rect uv, Vector2 tile, uint color)
    {
        // The loops step by the tile, so one of size 0 would never end.
        if (area.IsEmpty || tile.X <= 0.01f || tile.Y <= 0.01f)
            return;
        // The small tolerance keeps rounding from adding a sliver after the last full tile.
        for (var y = area.Y; y < area.Top - 0.001f; y += tile.Y)
            for (var x = area.X; x < area.Right - 0.001f; x += tile.X)
            {
                // Position and uv are cut alike: tiles of 40 on a width of 100 come out as 40, 40
                // and 20, the last with half the uv.
                var size = Vector2.Min(tile, area.Max - new Vector2(x, y));
                mesh.AddQuad(new Vector2(x, y), new Vector2(x, y) + size, uv.Min, uv.Min + uv.Size * size / tile, color);
            }
    }

    public static void FillStraight(CanvasMesh mesh, Rect rect, Rect uv, uint color, float fill, FillWay way)
    {
        if (fill <= 0)
            return;
        // The way is the direction of growth: Left at 0.25 covers 0.75 to 1, the right quarter.
        var (min, max) = way switch
        {
            FillWay.Right => (Vector2.Zero, new Vector2(fill, 1)),
            FillWay.Left => (new Vector2(1 - fill, 0), Vector2.One),
            FillWay.Up => (Vector2.Zero, new Vector2(1, fill)),
            _ => (new Vector2(0, 1 - fill), Vector2.One),
        };
        mesh.AddQuad(rect.Min + rect.Size * min, rect.Min + rect.Size * max, uv.Min + uv.Size * min, uv.Min + uv.Size * max, color);
    }

    /// <summary>A fan around the centre from the top; its rim follows the rectangle.</summary>
    public static void FillRound(CanvasMesh mesh, Rect rect, Rect uv, uint color, float fill, bool clockwise)
    {
        if (fill <= 0)
            return;
        var center = Add(new Vector2(0.5f));
        var last = Add(OnRim(0));
        // The corners stand at an eighth of a turn and every quarter from there.
        for (var corner = 0.125f; corner < fill; corner += 0.25f)
            Next(corner);
        Next(fill);

        void Next(float turn)
        {
            var next = Add(OnRim(turn));
            // Going the other way round swaps two vertices, so that the triangles keep the same
            // winding.
            if (clockwise)
                mesh.AddTriangle(center, last, next);
            else
                mesh.AddTriangle(center, next, last);
            last = next;
        }

        int Add(Vector2 part) => mesh.Add(rect.Min + rect.Size * part, uv.Min + uv.Size * part, color);

        Vector2 OnRim(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var direction = new Vector2(clockwise ? sin : -sin, cos);
            // Dividing by twice the larger component moves the point from the circle to the edge
            // of the unit square: an eighth of a turn clockwise lands on (1, 1). As these are
            // fractions, corners match at any proportions.
            return new Vector2(0.5f) + direction / (2 * Math.Max(Math.Abs(direction.X), Math.Abs(direction.Y)));
        }
    }
}
