/*
 * Finds which triangles of a mesh a ray or a moving body meets. Of hands out one tree for each
 * mesh and builds a new one when the mesh's version has changed. The constructor halves the
 * triangles again and again into a flat list of boxes, and MeetRay and MeetSweep walk that list
 * from front to back without recursion, jumping over what lies under a missed box. Each hit
 * shortens the rest of the search, so the last one found is the nearest.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Rendering;

namespace Engine.Physics;

/// <summary>A mesh's triangles in nested boxes, so that a query looks at few of them. Shared by all who use the mesh.</summary>
sealed class MeshTree
{
    const int LeafSize = 4;

    static readonly ConditionalWeakTable<Mesh, MeshTree> Trees = [];

    /// <summary>
    /// Stored with all below it right after it; <see cref="After"/> is the node to go on
    /// with when its box is missed. Only leaves hold triangles.
    /// </summary>
    record struct Node(Bounds Bounds, int First, int Count, int After);

    readonly List<Node> nodes = [];
    /// <summary>
    /// Three for each triangle, in the order of the tree, so a leaf's First and Count apply
    /// directly. As a copy, it spares queries from asking the mesh for its arrays.
    /// </summary>
    readonly Vector3[] corners;
    readonly int version;

    MeshTree(Mesh mesh)
    {
        version = mesh.Version;
        var order = Enumerable.Range(0, mesh.Triangles.Length / 3).ToArray();
        var centers = Array.ConvertAll(order, t => (Corner(t, 0) + Corner(t, 1) + Corner(t, 2)) / 3);
        // Without triangles there are no nodes, and queries end at once with null.
        if (order.Length > 0)
            Split(0, order.Length);
        // Only now, because Split sorts the order that this follows.
        corners = new Vector3[order.Length * 3];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = Corner(order[i / 3], i % 3);

        Vector3 Corner(int triangle, int corner) => mesh.Positions[mesh.Triangles[triangle * 3 + corner]];

        void Split(int first, int count)
        {
            var (around, spread) = (Bounds.Empty, Bounds.Empty);
            foreach (var triangle in order.AsSpan(first, count))
            {
                around = around.With(Corner(triangle, 0)).With(Corner(triangle, 1)).With(Corner(triangle, 2));
                spread = spread.With(centers[triangle]);
            }
            // The node takes its place before its children, and After is filled in once they are
            // all there. Ten triangles give seven nodes: the root, then 5, 2, 3, 5, 2, 3; the
            // first 5 stands at 1 and its After is 4.
            var place = nodes.Count;
            nodes.Add(new Node(around, first, count <= LeafSize ? count : 0, 0));
            if (count > LeafSize)
            {
                var size = spread.Size;
                var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
                Array.Sort(order, first, count, Comparer<int>.Create((a, b) => centers[a][axis].CompareTo(centers[b][axis])));
                // Halving by count, not by position, ends even when all centers coincide.
                Split(first, count / 2);
                Split(first + count / 2, count - count / 2);
            }
            nodes[place] = nodes[place] with { After = nodes.Count };
        }
    }

    public static MeshTree Of(Mesh mesh)
    {
        // Mesh.Leave does not change the version, so a mesh that is away is not read again for a
        // tree that exists.
        if (Trees.TryGetValue(mesh, out var tree) && tree.version == mesh.Version)
            return tree;
        tree = new MeshTree(mesh);
        Trees.AddOrUpdate(mesh, tree);
        return tree;
    }

    /// <summary>The nearest triangle whose front the ray meets. All in the mesh's space; the direction may have any length.</summary>
    public (float Distance, Vector3 Normal)? MeetRay(Ray ray, float length)
    {
        (float, Vector3)? nearest = null;
        for (var i = 0; i < nodes.Count;)
        {
            var node = nodes[i];
            if (!node.Bounds.IsMetBy(ray, length))
            {
                i = node.After;
                continue;
            }
            for (var t = node.First; t < node.First + node.Count; t++)
            {
                var (a, b, c) = (corners[t * 3], corners[t * 3 + 1], corners[t * 3 + 2]);
                if (MeetTriangle(ray, a, b, c) is not { } distance || distance > length)
                    continue;
                // Boxes and triangles farther than this hit now drop out.
                length = distance;
                nearest = (distance, Vector3.Cross(b - a, c - a));
            }
            // Goes to the first child, or from a leaf to whatever follows; inner nodes have Count
            // 0 and so skipped the loop above.
            i++;
        }
        return nearest;
    }

    /// <summary>For a mesh that is seldom asked: without nested boxes.</summary>
    public static float? Meet(Mesh mesh, Ray ray, float length)
    {
        float? nearest = null;
        var (places, corners) = (mesh.Positions, mesh.Triangles);
        for (var i = 0; i < corners.Length; i += 3)
            if (MeetTriangle(ray, places[corners[i]], places[corners[i + 1]], places[corners[i + 2]]) is { } distance
                && distance <= (nearest ?? length))
                nearest = distance;
        return nearest;
    }

    static float? MeetTriangle(Ray ray, Vector3 a, Vector3 b, Vector3 c)
    {
        var (ab, ac) = (b - a, c - a);
        var across = Vector3.Cross(ray.Direction, ac);
        // Zero when the ray runs along the triangle. Both u and v are scaled by this value, so
        // they are compared with it and only a hit needs the division.
        var facing = Vector3.Dot(ab, across);
        // In front of the triangle the ray runs against its normal.
        if (facing <= 0f)
            return null;
        var from = ray.Origin - a;
        var u = Vector3.Dot(from, across);
        if (u < 0f || u > facing)
            return null;
        var up = Vector3.Cross(from, ab);
        var v = Vector3.Dot(ray.Direction, up);
        if (v < 0f || u + v > facing)
            return null;
        // Counted in lengths of the direction: from 2 above the triangle it is 2 for a direction
        // of length 1, and 1 for one of length 2. Below zero the triangle lies behind the origin.
        var distance = Vector3.Dot(ac, up) / facing;
        return distance >= 0f ? distance : null;
    }

    /// <summary>The first triangle that a body meets in the world.</summary>
    public Contact? MeetSweep(Sweep sweep, in Matrix4x4 place, in Matrix4x4 inverse)
    {
        Contact? nearest = null;
        // Boxes are compared in the mesh's space, but triangles in the world, where the body keeps
        // its shape under uneven scale.
        var way = sweep.Bounds.Transformed(inverse);
        for (var i = 0; i < nodes.Count;)
        {
            var node = nodes[i];
            if (!node.Bounds.Overlaps(way))
            {
                i = node.After;
                continue;
            }
            for (var t = node.First; t < node.First + node.Count; t++)
            {
                var triangle = ConvexShape.Triangle(
                    Vector3.Transform(corners[t * 3], place),
                    Vector3.Transform(corners[t * 3 + 1], place),
                    Vector3.Transform(corners[t * 3 + 2], place));
                if (!triangle.Bounds.Overlaps(sweep.Bounds) || sweep.Meet(triangle) is not { } contact)
                    continue;
                // No comparison is needed, as the sweep was already cut to the last contact's
                // distance. At zero nothing can be nearer.
                nearest = contact;
                if (contact.Distance <= 0f)
                    return nearest;
                sweep = new Sweep(sweep.Shape, sweep.Direction, contact.Distance);
            }
            i++;
        }
        return nearest;
    }
}
