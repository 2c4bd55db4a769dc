using System.Numerics;

namespace Authoring.Clay;

/// <summary>A fine net with all that is known of its vertices.</summary>
sealed record Surface(Vector3[] Positions, Vector3[] Normals, Vector3[] Colors, float[] Weights, List<int> Triangles)
{
    /// <summary>The net over one lump of a part, without what lies hidden inside the others.</summary>
    public static Surface Over(Part part, int index, float finest)
    {
        var shape = part.Lumps[index];
        var cell = part.Cell > 0f ? part.Cell : CellFor(shape, finest);
        var (positions, triangles) = SurfaceNet.Over(shape, cell);
        var normals = new Vector3[positions.Length];
        var colors = new Vector3[positions.Length];
        var hidden = new bool[positions.Length];
        Parallel.For(0, positions.Length, i =>
        {
            positions[i] = shape.Snap(positions[i]);
            normals[i] = shape.Normal(positions[i]);
            var color = part.Wrapped ? Engine.Color.White : shape.ColorAt(positions[i]);
            colors[i] = new Vector3(color.R, color.G, color.B);
            for (var other = 0; other < part.Lumps.Length; other++)
                hidden[i] |= other != index && part.Lumps[other].Distance(positions[i]) < -1.5f * cell;
        });
        var seen = new List<int>(triangles.Count);
        for (var t = 0; t < triangles.Count; t += 3)
        {
            var (a, b, c) = (triangles[t], triangles[t + 1], triangles[t + 2]);
            if (!(hidden[a] && hidden[b] && hidden[c]))
                seen.AddRange([a, b, c]);
        }
        // The same error shows more on a small thing than on a large wall.
        var size = shape.Extent().Size.Length();
        var weights = new float[positions.Length];
        Array.Fill(weights, Math.Clamp(finest * 250f / size, 1f, 12f));
        return new Surface(positions, normals, colors, weights, seen);
    }

    /// <summary>A lump needs some cells along its longest side and a few across, however thin it is; but none that nobody could see.</summary>
    static float CellFor(Shape shape, float finest)
    {
        var size = shape.Extent().Size;
        var longest = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        return MathF.Max(finest, MathF.Min(longest / 24f, MathF.Max(shape.Girth() / 3.5f, longest / 100f)));
    }

    public static Surface Combine(Surface[] all)
    {
        var triangles = new List<int>(all.Sum(surface => surface.Triangles.Count));
        var first = 0;
        foreach (var surface in all)
        {
            foreach (var vertex in surface.Triangles)
                triangles.Add(vertex + first);
            first += surface.Positions.Length;
        }
        return new Surface([.. all.SelectMany(s => s.Positions)], [.. all.SelectMany(s => s.Normals)], [.. all.SelectMany(s => s.Colors)], [.. all.SelectMany(s => s.Weights)], triangles);
    }

    /// <summary>The longest side of a box around it.</summary>
    public float Size()
    {
        var bounds = Engine.Bounds.Empty;
        foreach (var position in Positions)
            bounds = bounds.With(position);
        return MathF.Max(bounds.Size.X, MathF.Max(bounds.Size.Y, bounds.Size.Z));
    }
}
