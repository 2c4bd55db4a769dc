namespace Authoring.Clay;

/// <summary>A fine net with all that is known of its vertices. Weights tell how much an error there would be noticed.</summary>
sealed record Surface(Vector3[] Positions, Vector3[] Normals, Vector3[] Colors, float[] Weights, List<int> Triangles)
{
    /// <summary>The net over one lump of a part, without what lies hidden inside the others.</summary>
    public static Surface Over(Part part, Shape lump, Neighbourhood others, float partSize)
    {
        var cell = part.Cell > 0f ? MathF.Min(part.Cell, MathF.Max(lump.Girth() / 3f, part.Cell / 4f)) : CellFor(lump, partSize / 250f);
        var (positions, triangles) = SurfaceNet.Over(lump, cell);
        var normals = new Vector3[positions.Length];
        var colors = new Vector3[positions.Length];
        var hidden = new bool[positions.Length];
        Parallel.For(0, positions.Length, i =>
        {
            positions[i] = lump.Snap(positions[i]);
            normals[i] = lump.Normal(positions[i]);
            var color = part.Wrapped ? Color.White : lump.ColorAt(positions[i]);
            colors[i] = new Vector3(color.R, color.G, color.B);
            hidden[i] = others.Hides(positions[i], 1.5f * cell, lump);
        });
        var seen = new List<int>(triangles.Count);
        for (var t = 0; t < triangles.Count; t += 3)
        {
            var (a, b, c) = (triangles[t], triangles[t + 1], triangles[t + 2]);
            if (!(hidden[a] && hidden[b] && hidden[c]))
                seen.AddRange([a, b, c]);
        }
        // The same error shows more on a small thing than on a large wall.
        var weights = new float[positions.Length];
        Array.Fill(weights, Math.Clamp(partSize / lump.Extent().Size.Length(), 1f, 12f));
        return new Surface(positions, normals, colors, weights, seen);
    }

    /// <summary>
    /// A lump needs some cells along its longest side and a few across, however thin it is; but none that nobody could see.
    /// </summary>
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
        return new Surface(
            [.. all.SelectMany(s => s.Positions)], [.. all.SelectMany(s => s.Normals)], [.. all.SelectMany(s => s.Colors)],
            [.. all.SelectMany(s => s.Weights)], triangles);
    }
}
