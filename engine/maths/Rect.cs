/*
 * Derives edges, corners and tests from a position and a size, counting the left and bottom edges
 * as inside and the right and top edges as outside.
 */
using System.Numerics;

namespace Engine;

/// <summary>A rectangle with its origin at the bottom left.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect FromMinMax(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public Rect Moved(Vector2 by) => this with { X = X + by.X, Y = Y + by.Y };

    /// <summary>Larger or smaller, as seen from the origin.</summary>
    public Rect Scaled(float by) => new(X * by, Y * by, Width * by, Height * by);

    public bool Contains(Vector2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;
    /// <summary>
    /// Strict comparisons, so rectangles that only share an edge don't overlap.
    /// </summary>
    public bool Overlaps(Rect o) => X < o.Right && o.X < Right && Y < o.Top && o.Y < Top;

    public Rect Intersect(Rect o)
    {
        // The lower corner is also the least the upper one may be, so separate rectangles give an
        // empty result: spans 0 to 2 and 5 to 8 give 5 to 5, width 0.
        var min = Vector2.Max(Min, o.Min);
        return FromMinMax(min, Vector2.Max(min, Vector2.Min(Max, o.Max)));
    }
}
