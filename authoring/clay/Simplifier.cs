using System.Numerics;

namespace Authoring.Clay;

/// <summary>
/// Takes vertices out of a mesh where they are missed least, by the quadric errors of position, normal and colour together:
/// flat felt loses nearly all, a rounded edge or the border of a pattern keeps its own. Remaining vertices don't move,
/// so what was computed for them stays true.
/// </summary>
sealed class Simplifier
{
    /// <summary>How far apart, in units, black and white would lie.</summary>
    const float ColorReach = 0.12f;

    /// <summary>The same for opposite normals, so that light runs over the surface as on the fine net.</summary>
    const float NormalReach = 0.1f;

    readonly Vector3[] positions;
    readonly Vector3[] normals;
    readonly float[] weights;
    readonly double[][] points;
    readonly Quadric[] errors;
    readonly List<int>[] around;
    readonly int[] stamps;
    readonly List<int> triangles;
    readonly PriorityQueue<(int From, int To, int Stamp), double> queue = new();
    readonly bool[] dropped;
    int left;

    public Simplifier(Surface surface, float scale)
    {
        (positions, normals, weights, triangles) = (surface.Positions, surface.Normals, surface.Weights, surface.Triangles);
        points = new double[positions.Length][];
        for (var i = 0; i < points.Length; i++)
        {
            var (position, normal, color) = (positions[i], normals[i] * (NormalReach / 2f * scale), surface.Colors[i] * (ColorReach * scale));
            points[i] = [position.X, position.Y, position.Z, normal.X, normal.Y, normal.Z, color.X, color.Y, color.Z];
        }
        errors = new Quadric[positions.Length];
        around = new List<int>[positions.Length];
        stamps = new int[positions.Length];
        dropped = new bool[triangles.Count / 3];
        left = dropped.Length;
        for (var i = 0; i < positions.Length; i++)
            (errors[i], around[i]) = (new Quadric(), new List<int>(8));
        AddFaces();
        AddRims();
    }

    /// <summary>Leaves at most so many triangles, and fewer as long as the error of one more step is allowed.</summary>
    public List<int> Reduce(int most, double allowed)
    {
        for (var i = 0; i < positions.Length; i++)
            Offer(i);
        while (queue.TryDequeue(out var step, out var error) && (left > most || error < allowed))
            if (step.Stamp == stamps[step.From] + stamps[step.To] && around[step.From].Count > 0 && Keeps(step.From, step.To))
                Collapse(step.From, step.To);
        var rest = new List<int>(left * 3);
        for (var t = 0; t < dropped.Length; t++)
            if (!dropped[t])
                rest.AddRange([triangles[t * 3], triangles[t * 3 + 1], triangles[t * 3 + 2]]);
        return rest;
    }

    void AddFaces()
    {
        for (var t = 0; t < dropped.Length; t++)
        {
            var (a, b, c) = (triangles[t * 3], triangles[t * 3 + 1], triangles[t * 3 + 2]);
            var face = Quadric.OfTriangle(points[a], points[b], points[c], weights[a]);
            foreach (var v in (ReadOnlySpan<int>)[a, b, c])
            {
                errors[v].Add(face);
                around[v].Add(t);
            }
        }
    }

    /// <summary>An open rim holds its line by steep walls along it.</summary>
    void AddRims()
    {
        var edges = new HashSet<(int, int)>();
        for (var i = 0; i < triangles.Count; i++)
            edges.Add((triangles[i], triangles[i % 3 == 2 ? i - 2 : i + 1]));
        foreach (var (a, b) in edges)
        {
            if (edges.Contains((b, a)))
                continue;
            var up = normals[a] * Vector3.Distance(positions[a], positions[b]);
            double[] top = [.. points[a]];
            for (var i = 0; i < 3; i++)
                top[i] += up[i];
            var wall = Quadric.OfTriangle(points[a], points[b], top, 50f * weights[a]);
            errors[a].Add(wall);
            errors[b].Add(wall);
        }
    }

    void Offer(int v)
    {
        foreach (var t in around[v])
            for (var k = 0; k < 3; k++)
                if (triangles[t * 3 + k] is var other && other != v)
                {
                    Offer(v, other);
                    Offer(other, v);
                }
    }

    void Offer(int from, int to)
    {
        // Long edges cost a trace more, so that evenly curved parts keep an even net.
        var error = Quadric.Between(errors[from], errors[to], points[to]) + 1e-6 * Vector3.DistanceSquared(positions[from], positions[to]);
        queue.Enqueue((from, to, stamps[from] + stamps[to]), error);
    }

    /// <summary>Whether every triangle keeps facing the way its surface does, and none is folded onto another.</summary>
    bool Keeps(int from, int to)
    {
        var shared = 0;
        foreach (var t in around[from])
        {
            var (a, b, c) = (triangles[t * 3], triangles[t * 3 + 1], triangles[t * 3 + 2]);
            if (a == to || b == to || c == to)
            {
                shared++;
                continue;
            }
            var (pa, pb, pc) = (positions[a == from ? to : a], positions[b == from ? to : b], positions[c == from ? to : c]);
            var face = Vector3.Cross(pb - pa, pc - pa);
            var size = face.Length();
            var old = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            if (size < 1e-9f || Vector3.Dot(face, old) < 0.3f * size * old.Length())
                return false;
        }
        return shared is 1 or 2 && CommonNeighbours(from, to) == shared;
    }

    int CommonNeighbours(int a, int b)
    {
        Span<int> seen = stackalloc int[64];
        var count = 0;
        var common = 0;
        foreach (var t in around[a])
            for (var k = 0; k < 3; k++)
                if (triangles[t * 3 + k] is var v && v != a && v != b && !seen[..count].Contains(v) && count < seen.Length)
                    seen[count++] = v;
        foreach (var v in seen[..count])
            foreach (var t in around[b])
                if (triangles[t * 3] == v || triangles[t * 3 + 1] == v || triangles[t * 3 + 2] == v)
                {
                    common++;
                    break;
                }
        return common;
    }

    void Collapse(int from, int to)
    {
        foreach (var t in around[from])
        {
            var (a, b, c) = (triangles[t * 3], triangles[t * 3 + 1], triangles[t * 3 + 2]);
            if (a == to || b == to || c == to)
            {
                dropped[t] = true;
                left--;
                foreach (var v in (ReadOnlySpan<int>)[a, b, c])
                    if (v != from)
                        around[v].Remove(t);
                continue;
            }
            triangles[t * 3 + (a == from ? 0 : b == from ? 1 : 2)] = to;
            around[to].Add(t);
        }
        around[from].Clear();
        errors[to].Add(errors[from]);
        stamps[from]++;
        stamps[to]++;
        Offer(to);
    }
}
