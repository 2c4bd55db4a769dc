/*
 * Computes the corners from which slabs such as cat heads, sand pies and leaves are cut. Corners
 * follow the edge in order, and the first is not repeated at the end. Star, Disc and Fish get
 * theirs from At, Heart from a curve, Cat and Leaf by scaling the tables Head and Blade. Star,
 * Disc, Fish and Cat run counter-clockwise, Heart and Leaf clockwise.
 */
namespace Authoring.Models.Decorations;

/// <summary>Outlines in x and y around the origin, to cut slabs from.</summary>
static class Outlines
{
    /// <summary>
    /// Tips and notches take turns, beginning with a tip at the top: five points give a corner
    /// every 36 degrees, at 90, 126, 162 and so on.
    /// </summary>
    public static Vector2[] Star(float radius, float waist = 0.56f, int points = 5)
        => [.. Enumerable.Range(0, points * 2).Select(i => At(90f + i * 180f / points, i % 2 == 0 ? radius : radius * waist))];

    public static Vector2[] Disc(float radius, int corners = 24)
        => [.. Enumerable.Range(0, corners).Select(i => At(i * 360f / corners, radius))];

    /// <summary>
    /// It begins in the notch, 5/16 of the radius above the origin, and halfway round reaches the
    /// lower tip at -17/16.
    /// </summary>
    public static Vector2[] Heart(float radius)
        => [.. Enumerable.Range(0, 28).Select(i => i * MathF.Tau / 28f).Select(t => radius / 16f * new Vector2(
            16f * MathF.Pow(MathF.Sin(t), 3f), 13f * MathF.Cos(t) - 5f * MathF.Cos(2f * t) - 2f * MathF.Cos(3f * t) - MathF.Cos(4f * t)))];

    /// <summary>It swims towards +x.</summary>
    public static Vector2[] Fish(float length)
        => [.. Enumerable.Range(0, 17)
            .Select(i => At(-160f + i * 20f, 1f) * new Vector2(0.36f, 0.23f) * length + new Vector2(0.12f * length, 0)),
            new(-0.48f * length, 0.2f * length), new(-0.4f * length, 0), new(-0.48f * length, -0.2f * length)];

    /// <summary>
    /// One unit wide, from x -0.5 to 0.5, so that Cat can use the width as its factor.
    /// </summary>
    static readonly Vector2[] Head =
        [
            new(0.5f, -0.06f), new(0.46f, 0.2f), new(0.45f, 0.58f), new(0.17f, 0.38f), new(-0.17f, 0.38f), new(-0.45f, 0.58f),
            new(-0.46f, 0.2f), new(-0.5f, -0.06f), new(-0.38f, -0.3f), new(-0.16f, -0.4f), new(0.16f, -0.4f), new(0.38f, -0.3f),
        ];

    static readonly Vector2[] Blade =
    [
        new(0, 0.5f), new(0.22f, 0.32f), new(0.36f, 0.04f), new(0.32f, -0.24f), new(0.14f, -0.42f), new(0, -0.46f),
        new(-0.14f, -0.42f), new(-0.32f, -0.24f), new(-0.36f, 0.04f), new(-0.22f, 0.32f),
    ];

    /// <summary>A head with two ears, as wide as this.</summary>
    public static Vector2[] Cat(float width) => Array.ConvertAll(Head, corner => width * corner);

    /// <summary>Its tip is above.</summary>
    public static Vector2[] Leaf(float length) => Array.ConvertAll(Blade, corner => length * corner);

    static Vector2 At(float degrees, float radius)
        => radius * new Vector2(MathF.Cos(float.DegreesToRadians(degrees)), MathF.Sin(float.DegreesToRadians(degrees)));
}
