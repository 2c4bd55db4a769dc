using System.Numerics;

namespace Engine;

/// <summary>A cell, a size or a step on a grid.</summary>
public record struct Vector2Int(int X, int Y)
{
    public static Vector2Int operator +(Vector2Int a, Vector2Int b) => new(a.X + b.X, a.Y + b.Y);
    public static Vector2Int operator -(Vector2Int a, Vector2Int b) => new(a.X - b.X, a.Y - b.Y);
    public static Vector2Int operator *(Vector2Int a, int scale) => new(a.X * scale, a.Y * scale);
    public static implicit operator Vector2(Vector2Int v) => new(v.X, v.Y);
}
