/*
 * Builds rounded bodies as meshes. A sphere of directions is walked ring by ring, each direction
 * is stretched towards a box as far as asked, and the points go to a builder. The builder joins
 * them by their order alone, so they must be added row by row before the grid is laid, and the
 * grid before the mesh is built.
 */
using System.Numerics;
using Engine.Rendering;

namespace App.Shows;

/// <summary>Simple bodies that stand in for models.</summary>
static class Shapes
{
    /// <summary>A ball, or a box with round edges the more "squareness" nears 1.</summary>
    public static Mesh Blob(Vector3 size, Color color, float squareness = 0f, int rings = 14)
    {
        var around = rings * 2;
        var builder = new MeshBuilder();
        for (var r = 0; r <= rings; r++)
            for (var a = 0; a <= around; a++)
            {
                var (pitch, yaw) = (MathF.PI * r / rings, MathF.Tau * a / around);
                var way = new Vector3(MathF.Sin(pitch) * MathF.Cos(yaw), MathF.Cos(pitch), MathF.Sin(pitch) * MathF.Sin(yaw));
                // Power 2 leaves a ball. Squareness 1 gives power 10: the direction (0.71, 0.71,
                // 0) gets length 1.32 and ends at 0.93 of the half size on both axes, close to the
                // corner.
                var power = 2f + squareness * 8f;
                var length = MathF.Pow(
                    MathF.Pow(MathF.Abs(way.X), power) + MathF.Pow(MathF.Abs(way.Y), power) + MathF.Pow(MathF.Abs(way.Z), power),
                    -1f / power);
                builder.Add(way * length * size / 2, color);
            }
        builder.Grid(around + 1, rings + 1);
        return builder.Build("Blob");
    }

    /// <summary>A grid of points by rows; normals follow from the triangles.</summary>
    public sealed class MeshBuilder
    {
        readonly List<Vector3> positions = [];
        readonly List<uint> colors = [];
        readonly List<Vector2> uvs = [];
        readonly List<int> triangles = [];

        public void Add(Vector3 position, Color color, Vector2 uv = default)
        {
            positions.Add(position);
            colors.Add(color.Packed());
            uvs.Add(uv);
        }

        /// <summary>
        /// Needs columns × rows points, counted from the first one added. With 3 columns the first
        /// square becomes the triangles 0, 1, 3 and 1, 4, 3, both turning the same way.
        /// </summary>
        public void Grid(int columns, int rows)
        {
            for (var r = 0; r < rows - 1; r++)
                for (var c = 0; c < columns - 1; c++)
                {
                    var i = r * columns + c;
                    triangles.AddRange([i, i + 1, i + columns, i + 1, i + columns + 1, i + columns]);
                }
        }

        public Mesh Build(string name)
        {
            var mesh = new Mesh
            {
                Name = name, Positions = [.. positions], Colors = [.. colors], Uvs = [.. uvs], Triangles = Mesh.Pack(triangles),
                Normals = Normals(),
            };
            mesh.Changed();
            return mesh;
        }

        /// <summary>Points at the same place share their normal, so that seams don't show.</summary>
        Vector3[] Normals()
        {
            var sums = new Dictionary<(int, int, int), Vector3>();
            (int, int, int) Key(Vector3 p) => ((int)MathF.Round(p.X * 2000), (int)MathF.Round(p.Y * 2000), (int)MathF.Round(p.Z * 2000));
            for (var i = 0; i < triangles.Count; i += 3)
            {
                var (a, b, c) = (positions[triangles[i]], positions[triangles[i + 1]], positions[triangles[i + 2]]);
                // Left at its full length, so larger triangles weigh more. The flat ones at the
                // poles add next to nothing.
                var normal = Vector3.Cross(b - a, c - a);
                foreach (var p in (ReadOnlySpan<Vector3>)[a, b, c])
                    sums[Key(p)] = sums.GetValueOrDefault(Key(p)) + normal;
            }
            // A point without a triangle, or whose normals cancel out, points straight up instead
            // of dividing by zero.
            return [.. positions.Select(
                p => sums.GetValueOrDefault(Key(p)) is { } n && n.LengthSquared() > 0 ? Vector3.Normalize(n) : Vector3.UnitY)];
        }
    }
}
