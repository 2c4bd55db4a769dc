using System.Numerics;

namespace Authoring.Clay;

/// <summary>A fine net with all that is known of its vertices.</summary>
sealed record Surface(Vector3[] Positions, Vector3[] Normals, Vector3[] Colors, List<int> Triangles)
{
    /// <summary>The net over one lump of a part, without what lies hidden inside the others.</summary>
    public static Surface Over(Part part, int index)
    {
        var shape = part.Lumps[index];
        var extent = shape.Extent().Size;
        var cell = part.Cell > 0f ? part.Cell : MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z)) * part.Detail;
        // A lump needs some cells across, however thin it is.
        cell = MathF.Min(cell, MathF.Max(MathF.Min(extent.X, MathF.Min(extent.Y, extent.Z)) / 4f, cell / 5f));
        var net = new SurfaceNet(shape, cell);
        var positions = net.Positions.ToArray();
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
        var seen = new List<int>(net.Triangles.Count);
        for (var t = 0; t < net.Triangles.Count; t += 3)
        {
            var (a, b, c) = (net.Triangles[t], net.Triangles[t + 1], net.Triangles[t + 2]);
            if (!(hidden[a] && hidden[b] && hidden[c]))
                seen.AddRange([a, b, c]);
        }
        return new Surface(positions, normals, colors, seen);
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
        return new Surface([.. all.SelectMany(s => s.Positions)], [.. all.SelectMany(s => s.Normals)], [.. all.SelectMany(s => s.Colors)], triangles);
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
