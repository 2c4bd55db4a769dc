using System.Numerics;

namespace Authoring.Clay;

/// <summary>
/// Takes vertices out of a mesh where they are missed least, by the quadric errors of position and colour together:
/// flat felt loses nearly all, a rounded edge or the border of a pattern keeps its own. Remaining vertices don't move,
/// so what was computed for them stays true.
/// </summary>
sealed class Simplifier
{
    /// <summary>How far apart, in units, black and white would lie.</summary>
    const float ColorReach = 0.12f;

    readonly Vector3[] positions;
    readonly Vector3[] normals;
    readonly double[][] points;
    readonly Quadric[] errors;
    readonly List<int>[] around;
    readonly int[] stamps;
    readonly List<int> triangles;
    readonly PriorityQueue<(int From, int To, int Stamp), double> queue = new();
    readonly bool[] dropped;
    int left;

    public Simplifier(Vector3[] positions, Vector3[] normals, Vector3[] colors, List<int> triangles, float scale)
    {
        (this.positions, this.normals, this.triangles) = (positions, normals, triangles);
        var reach = ColorReach * scale;
        points = new double[positions.Length][];
        for (var i = 0; i < points.Length; i++)
            points[i] = [positions[i].X, positions[i].Y, positions[i].Z, colors[i].X * reach, colors[i].Y * reach, colors[i].Z * reach];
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

    public List<int> Reduce(int target, double allowed)
    {
        for (var i = 0; i < positions.Length; i++)
            Offer(i);
        while (left > target && queue.TryDequeue(out var step, out var error) && error < allowed)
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
            var face = Quadric.OfTriangle(points[a], points[b], points[c]);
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
            var wall = Quadric.OfTriangle(points[a], points[b], top);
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
        var error = errors[from].At(points[to]) + errors[to].At(points[to]) + 1e-9 * Vector3.DistanceSquared(positions[from], positions[to]);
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
