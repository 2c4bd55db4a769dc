/*
 * Shapes a round island from one wavy outline: a ground mesh, the texture painted for it and the
 * sea around it. Heights and colours both start from how far inland a point lies, which is 1 in
 * the middle, 0 on the shore and negative beyond it, and blend their steps with Smooth. Ground and
 * Paint share the factor 2.6 between place and texture, so a change to it must reach both. Only
 * the radius is kept, so the methods can be called in any order.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace App.Shows;

/// <summary>A round island in gentle steps, with a sandy rim, and the sea around it.</summary>
sealed class Terrain(float radius)
{
    static readonly Color Grass = Color.Hex("#A5D66B"), Meadow = Color.Hex("#B7DF78"), Sand = Color.Hex("#F6E2B3"), Path = Color.Hex("#EFD3A0"), WetSand = Color.Hex("#E3CDA0");

    /// <summary>How far the shore is from the middle in a direction.</summary>
    public float Shore(float angle) => radius * (1 + 0.06f * MathF.Sin(angle * 2 + 0.6f) + 0.035f * MathF.Sin(angle * 3 - 1f) + 0.015f * MathF.Sin(angle * 7));

    public float HeightAt(Vector2 p)
    {
        var inland = 1 - p.Length() / Shore(MathF.Atan2(p.Y, p.X));
        // Rises from -0.35 under water to 0.35, passing the sea's height of 0 at inland 0.03, a
        // little inside the shore. The bank then lifts the meadow to 0.73.
        var beach = Smooth(-0.06f, 0.12f, inland) * 0.7f - 0.35f;
        var bank = Smooth(0.15f, 0.22f, inland) * 0.38f;
        var hill = Smooth(1f, 0.35f, Vector2.Distance(p, new Vector2(-radius * 0.12f, radius * 0.42f)) / (radius * 0.42f)) * 0.9f;
        return beach + bank + hill;
    }

    /// <summary>
    /// Eases from 0 to 1 without a kink at either end. The limits may run backwards for a falling
    /// step: Smooth(1, 0.35, x) gives 0 at 1 and 1 at 0.35. They must differ, as their difference
    /// divides.
    /// </summary>
    public static float Smooth(float from, float to, float x)
    {
        var t = Math.Clamp((x - from) / (to - from), 0f, 1f);
        return t * t * (3 - 2 * t);
    }

    public Mesh Ground()
    {
        const int around = 160, rings = 70;
        var builder = new Shapes.MeshBuilder();
        for (var r = 0; r <= rings; r++)
            for (var a = 0; a <= around; a++)
            {
                var angle = MathF.Tau * a / around;
                // The square root sets the rings closer together outwards. The rim lies at 1.14
                // shores, where the ground is under water, and at most 1.27 radii out, so it stays
                // within the texture's 1.3.
                var p = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Shore(angle) * (1.14f * MathF.Sqrt((float)r / rings));
                builder.Add(new Vector3(p.X, HeightAt(p), p.Y), Color.White, p / (radius * 2.6f) + new Vector2(0.5f));
            }
        builder.Grid(around + 1, rings + 1);
        return builder.Build("Ground");
    }

    /// <summary>The ground's colours from above, finer than its vertices.</summary>
    public Texture Paint()
    {
        const int size = 512;
        var pixels = new byte[size * size * 4];
        Parallel.For(0, size, row =>
        {
            for (var column = 0; column < size; column++)
            {
                // Undoes Ground's texture coordinates for the middle of a pixel; row 0 holds the
                // largest Y.
                var place = (new Vector2(column + 0.5f, size - row - 0.5f) / size - new Vector2(0.5f)) * radius * 2.6f;
                BitConverter.TryWriteBytes(pixels.AsSpan((row * size + column) * 4), ColorAt(place).Packed());
            }
        });
        return new Texture(size, size, pixels) { Name = "Ground" };
    }

    Color ColorAt(Vector2 p)
    {
        var inland = 1 - p.Length() / Shore(MathF.Atan2(p.Y, p.X));
        var patch = MathF.Sin(p.X * 0.9f + 1) * MathF.Sin(p.Y * 0.7f + p.X * 0.3f);
        var green = Color.Lerp(Grass, Meadow, Smooth(-0.3f, 0.6f, patch));
        // Distance from a winding line less the half width, so it is negative on the path.
        var path = MathF.Abs(p.X - 0.9f * MathF.Sin(p.Y * 0.45f)) - 0.62f;
        green = Color.Lerp(green, Path, Smooth(0.16f, -0.1f, path) * Smooth(radius * 0.32f, radius * 0.2f, p.Y));
        var ground = Color.Lerp(Sand, green, Smooth(0.14f, 0.19f, inland));
        return Color.Lerp(WetSand, ground, Smooth(0.035f, 0.07f, inland));
    }

    /// <summary>Rings that begin beneath the beach and grow wider outwards.</summary>
    public Mesh Sea()
    {
        const int around = 96, rings = 40;
        var builder = new Shapes.MeshBuilder();
        for (var r = 0; r <= rings; r++)
            for (var a = 0; a <= around; a++)
            {
                var angle = MathF.Tau * a / around;
                var shore = Shore(angle);
                // Even steps of 0.22 near the shore, then the fifth power takes over: -1.2 at ring
                // 0, 8.5 at ring 20, 177.6 at ring 40.
                var distance = -1.2f + 0.22f * r + 170f * MathF.Pow((float)r / rings, 5);
                builder.Add(new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * (shore + distance), Color.White, new Vector2(distance, angle * shore));
            }
        builder.Grid(around + 1, rings + 1);
        return builder.Build("Sea");
    }
}
