/*
 * Projects meshes along the axes onto a shared texture and later colours that texture from shapes.
 * The constructor does the whole unwrapping: Cut groups the faces of each mesh into patches, Lay
 * packs these at one common scale, and Split rewrites the meshes in place with the resulting
 * texture coordinates. Paint reads those coordinates back to find which point of the model each
 * pixel shows, so it depends on the meshes staying as Split left them. Patch carries faces, bounds
 * and place from one step to the next.
 */
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>
/// Lays the surfaces of several parts out flat on one common texture and paints such textures, so that one picture
/// dresses them all. The surface is cut where it turns from one of the six sides to the next.
/// </summary>
public sealed class Wrapping
{
    /// <summary>
    /// Pixels left free on each side of a patch, so neighbours lie at least 6 apart; also how far
    /// Paint looks beyond a triangle's bounding box.
    /// </summary>
    const int Margin = 3;

    readonly FiredPart[] parts;
    readonly int size;

    public Wrapping(FiredPart[] parts, int size)
    {
        (this.parts, this.size) = (parts, size);
        // ToArray runs the lazy Cut to its end before Split changes any mesh, and gives Lay the
        // same patches to place anew at each try.
        var patches = parts.SelectMany(Cut).OrderByDescending(patch => patch.Size.Y).ToArray();
        // Here the patches' bounding boxes would cover 1.44 times the texture (1.2 squared), so
        // the search starts too large and stops at the first scale that Lay accepts.
        var scale = size * 1.2f / MathF.Sqrt(patches.Sum(patch => patch.Size.X * patch.Size.Y));
        while (!Lay(patches, scale))
            scale *= 0.97f;
        foreach (var part in parts)
            Split(part.Mesh, [.. patches.Where(patch => patch.Mesh == part.Mesh)], scale);
    }

    /// <summary>A texture for the wrapped parts, coloured as each shape is; one shape for each part, in their order.</summary>
    public Texture Paint(params Shape[] coats)
    {
        var pixels = new byte[size * size * 4];
        var depth = new float[size * size];
        Array.Fill(depth, -1f);
        const int band = 32;
        // Each band writes only its own rows of both arrays, so no locks are needed, but the coats
        // are asked from several threads at once. With a size of 1000 there are 32 bands, the last
        // one from row 992 to 999.
        Parallel.For(0, (size + band - 1) / band, row =>
        {
            for (var i = 0; i < parts.Length; i++)
                Paint(parts[i], coats[i], pixels, depth, row * band, Math.Min(size, (row + 1) * band) - 1);
        });
        // The cast views the same bytes as one uint per pixel, without a copy. Pixels that no face
        // reached are still zero in all four bytes; painted ones have alpha 255.
        Painter.Bleed(MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()), size, kept: ~0u);
        return new Texture(size, size, pixels) { Mipmaps = true };
    }

    sealed class Patch(Mesh mesh, int side)
    {
        public readonly Mesh Mesh = mesh;
        public readonly List<int> Faces = [];
        public Vector2 Min = new(float.MaxValue), Max = new(float.MinValue);
        public Vector2 Place;

        public Vector2 Size => Max - Min;

        /// <summary>
        /// Drops the axis that the side looks along. Opposite sides share a case, so one of them
        /// comes out mirrored, and code that uses these points has to cope with either winding.
        /// </summary>
        public Vector2 Flat(Vector3 p) => (side / 2) switch
        {
            0 => new Vector2(p.Z, p.Y),
            1 => new Vector2(p.X, p.Z),
            _ => new Vector2(p.X, p.Y),
        };

        /// <summary>Whether the face would come to lie on one that is there already, as an arm does on a flank.</summary>
        public bool Covers(int face)
        {
            var corners = Corners(face);
            foreach (var other in Faces)
                if (Corners(other) is var there && !Apart(corners, there) && !Apart(there, corners))
                    return true;
            return false;
        }

        Vector2[] Corners(int face) => [.. Mesh.Triangles[(face * 3)..(face * 3 + 3)].Select(vertex => Flat(Mesh.Positions[vertex]))];

        /// <summary>Whether one edge of the first triangle has all of the second one beyond it.</summary>
        static bool Apart(Vector2[] a, Vector2[] b)
        {
            // The sign makes the inside of the triangle positive for either winding. Triangles
            // that merely share an edge give a largest value of 0 and so count as apart, without
            // which no neighbour could join a patch.
            var turn = MathF.Sign(Cross(a[1] - a[0], a[2] - a[0]));
            for (var i = 0; i < 3; i++)
            {
                var (from, edge) = (a[i], a[(i + 1) % 3] - a[i]);
                var closest = b.Max(p => turn * Cross(edge, p - from));
                if (closest <= 1e-6f)
                    return true;
            }
            return false;
        }

        public void Add(int face)
        {
            Faces.Add(face);
            for (var k = 0; k < 3; k++)
            {
                var flat = Flat(Mesh.Positions[Mesh.Triangles[face * 3 + k]]);
                (Min, Max) = (Vector2.Min(Min, flat), Vector2.Max(Max, flat));
            }
        }
    }

    static IEnumerable<Patch> Cut(FiredPart part)
    {
        var mesh = part.Mesh;
        var sides = new int[mesh.Triangles.Length / 3];
        for (var face = 0; face < sides.Length; face++)
            sides[face] = Enumerable.Range(0, 6).MaxBy(side => Facing(mesh, face, side));
        var neighbours = Neighbours(mesh);
        // Smooth changes the sides in place, so each round builds on the last and a change can
        // spread further.
        for (var round = 0; round < 6; round++)
            Smooth(mesh, sides, neighbours);

        var done = new bool[sides.Length];
        for (var first = 0; first < sides.Length; first++)
        {
            if (done[first])
                continue;
            var patch = new Patch(mesh, sides[first]);
            var open = new Stack<int>([first]);
            done[first] = true;
            while (open.TryPop(out var face))
            {
                patch.Add(face);
                // A face refused for overlapping stays undone and begins or joins a later patch.
                // Marking faces when they are pushed, not when popped, keeps one from entering
                // twice.
                foreach (var next in neighbours[face])
                    if (!done[next] && sides[next] == sides[first] && !patch.Covers(next))
                    {
                        done[next] = true;
                        open.Push(next);
                    }
            }
            yield return patch;
        }
    }

    /// <summary>How squarely the face looks towards one of the sides +x, -x, +y, -y, +z, -z; 1 is fully.</summary>
    static float Facing(Mesh mesh, int face, int side)
    {
        var (a, b, c) = (mesh.Triangles[face * 3], mesh.Triangles[face * 3 + 1], mesh.Triangles[face * 3 + 2]);
        var normal = Vector3.Normalize(Vector3.Cross(mesh.Positions[b] - mesh.Positions[a], mesh.Positions[c] - mesh.Positions[a]));
        // Side 3 is -y: 3 / 2 picks axis 1 and the odd number flips the sign, so a normal of (0,
        // -1, 0) gives 1.
        return side % 2 == 0 ? normal[side / 2] : -normal[side / 2];
    }

    static List<int>[] Neighbours(Mesh mesh)
    {
        // Keyed by directed edge: faces wound alike run along a shared edge in opposite
        // directions, as (0, 1, 2) and (2, 1, 3) do with 1-2 and 2-1. Faces that share only
        // positions, not vertex numbers, are no neighbours.
        var edges = new Dictionary<(int, int), int>();
        var neighbours = new List<int>[mesh.Triangles.Length / 3];
        for (var face = 0; face < neighbours.Length; face++)
        {
            neighbours[face] = [];
            for (var k = 0; k < 3; k++)
                edges[(mesh.Triangles[face * 3 + k], mesh.Triangles[face * 3 + (k + 1) % 3])] = face;
        }
        foreach (var ((a, b), face) in edges)
            if (edges.TryGetValue((b, a), out var other))
                neighbours[face].Add(other);
        return neighbours;
    }

    /// <summary>Faces that stick into another side's patch go over to it, unless they would lie on edge there.</summary>
    static void Smooth(Mesh mesh, int[] sides, List<int>[] neighbours)
    {
        for (var face = 0; face < sides.Length; face++)
        {
            if (neighbours[face].Count(other => sides[other] == sides[face]) > 1)
                continue;
            // Null when the face has no neighbours. The limit of 0.35 allows about 70 degrees of
            // tilt; beyond it, the face would keep less than 35% of its area when flattened.
            var common = neighbours[face].Select(other => sides[other]).GroupBy(side => side).MaxBy(group => group.Count());
            if (common is not null && common.Count() >= 2 && Facing(mesh, face, common.Key) > 0.35f)
                sides[face] = common.Key;
        }
    }

    /// <summary>Rows of patches, the tallest first; false when they don't fit at this scale.</summary>
    bool Lay(Patch[] patches, float scale)
    {
        var (x, y, row) = (0f, 0f, 0f);
        foreach (var patch in patches)
        {
            // The margin is in pixels and doesn't shrink with the scale.
            var room = patch.Size * scale + new Vector2(2 * Margin);
            if (x + room.X > size)
                (x, y, row) = (0f, y + row, 0f);
            if (y + room.Y > size || room.X > size)
                return false;
            patch.Place = new Vector2(x + Margin, y + Margin);
            x += room.X;
            row = MathF.Max(row, room.Y);
        }
        return true;
    }

    /// <summary>Gives each patch vertices of its own, since one on a cut lies in two places of the texture.</summary>
    void Split(Mesh mesh, Patch[] patches, float scale)
    {
        var sources = new List<int>();
        var uvs = new List<Vector2>();
        var triangles = new int[mesh.Triangles.Length];
        foreach (var patch in patches)
        {
            // Starts empty for each patch, so corners are shared within a patch but doubled across
            // a cut.
            var places = new Dictionary<int, int>();
            foreach (var face in patch.Faces)
                for (var k = 0; k < 3; k++)
                {
                    var source = mesh.Triangles[face * 3 + k];
                    if (!places.TryGetValue(source, out var vertex))
                    {
                        places[source] = vertex = sources.Count;
                        sources.Add(source);
                        // With Place (3, 3), Min (0, 0), a scale of 100 and a size of 256, the
                        // flat point (0.5, 1) lands on pixel (53, 103), which is (0.207, 0.402).
                        uvs.Add((patch.Place + (patch.Flat(mesh.Positions[source]) - patch.Min) * scale) / size);
                    }
                    triangles[face * 3 + k] = vertex;
                }
        }
        // Each new list is read from the old array by old vertex number, and vertices that no face
        // uses drop out.
        mesh.Positions = [.. sources.Select(v => mesh.Positions[v])];
        mesh.Normals = [.. sources.Select(v => mesh.Normals[v])];
        mesh.Colors = [.. sources.Select(v => mesh.Colors[v])];
        if (mesh.IsSkinned)
            mesh.Weights = [.. sources.Select(v => mesh.Weights[v])];
        (mesh.Uvs, mesh.Triangles) = ([.. uvs], Mesh.Pack(triangles));
        mesh.Changed();
    }

    /// <summary>Paints the rows from <paramref name="lowest"/> to <paramref name="highest"/>.</summary>
    void Paint(FiredPart part, Shape coat, byte[] pixels, float[] depth, int lowest, int highest)
    {
        var mesh = part.Mesh;
        for (var t = 0; t < mesh.Triangles.Length; t += 3)
        {
            var (i, j, k) = (mesh.Triangles[t], mesh.Triangles[t + 1], mesh.Triangles[t + 2]);
            var (a, b, c) = (mesh.Uvs[i] * size, mesh.Uvs[j] * size, mesh.Uvs[k] * size);
            var area = Cross(b - a, c - a);
            if (MathF.Abs(area) < 1e-6f)
                continue;
            var (min, max) = (Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
            for (var y = Math.Max(lowest, (int)min.Y - Margin); y <= Math.Min(highest, (int)max.Y + Margin); y++)
                for (var x = Math.Max(0, (int)min.X - Margin); x <= Math.Min(size - 1, (int)max.X + Margin); x++)
                {
                    var p = new Vector2(x + 0.5f, y + 0.5f);
                    // Dividing by the signed area makes the weights positive inside for mirrored
                    // patches too.
                    var (wa, wb) = (Cross(b - p, c - p) / area, Cross(c - p, a - p) / area);
                    var wc = 1f - wa - wb;
                    // Around the rim the colours run on a little, so that filtering finds no gap; true insides win.
                    var inside = MathF.Min(0f, MathF.Min(wa, MathF.Min(wb, wc)) * MathF.Sqrt(MathF.Abs(area)));
                    // Rows are stored top down: y = 0 goes to the last row of the array.
                    var at = (size - 1 - y) * size + x;
                    // The first face to hold a pixel's centre stores 0 and keeps it; on the rim
                    // the nearest face wins. One pixel outside a right triangle with legs of 10,
                    // inside is -1 and the depth -1/7. The lowest depth is -6/7, which stays clear
                    // of the -1 for untouched pixels.
                    if (inside < -2f * Margin || depth[at] >= 0f || depth[at] > -1f && depth[at] >= inside / (2f * Margin + 1f))
                        continue;
                    depth[at] = inside / (2f * Margin + 1f);
                    // Adding the pivot moves the point from the part's space to the model's, where
                    // the coat is asked. On the rim the weights run on past the edge in the face's
                    // plane.
                    var point = mesh.Positions[i] * wa + mesh.Positions[j] * wb + mesh.Positions[k] * wc + part.Part.Pivot;
                    var color = coat.ColorAt(coat.Snap(point, 2)).Packed();
                    pixels[at * 4] = (byte)color;
                    pixels[at * 4 + 1] = (byte)(color >> 8);
                    pixels[at * 4 + 2] = (byte)(color >> 16);
                    pixels[at * 4 + 3] = 255;
                }
        }
    }

    /// <summary>
    /// Twice the signed area of the triangle between a and b, positive when b lies counterclockwise
    /// from a.
    /// </summary>
    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
