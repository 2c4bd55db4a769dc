namespace Authoring.Clay;

/// <summary>
/// Takes vertices out of a mesh where they are missed least, by the quadric errors of position, normal and colour
/// together: flat felt loses nearly all, a rounded edge or the border of a pattern keeps its own. Remaining vertices
/// don't move, so what was computed for them stays true.
/// </summary>
sealed class Simplifier
{
    /// <summary>How far apart, in units, black and white would lie.</summary>
    const float ColorReach = 0.07f;

    /// <summary>The same for opposite normals, so that light runs over the surface as on the fine net.</summary>
    const float NormalReach = 0.1f;

    /// <summary>How much firmer an open rim holds its line than a surface its shape.</summary>
    const float RimWeight = 50f;

    readonly Surface surface;
    readonly Vector3[] positions;
    readonly int[] triangles;
    readonly double[] points;
    readonly Quadrics errors;
    readonly List<int>[] around;
    readonly int[] stamps;
    readonly int[] marked;
    readonly PriorityQueue<(int From, int To, int Stamp), double> queue = new();
    readonly bool[] dropped;
    int left, marks;

    /// <param name="surface">What to thin out.</param>
    /// <param name="scale">How large it is among its like; turns and colours count accordingly.</param>
    public Simplifier(Surface surface, float scale)
    {
        this.surface = surface;
        (positions, triangles) = (surface.Positions, [.. surface.Triangles]);
        points = new double[positions.Length * Quadrics.N];
        for (var i = 0; i < positions.Length; i++)
        {
            var (normal, color) = (surface.Normals[i] * (NormalReach / 2f * scale), surface.Colors[i] * (ColorReach * scale));
            ReadOnlySpan<double> point =
            [
                positions[i].X, positions[i].Y, positions[i].Z, normal.X, normal.Y, normal.Z, color.X, color.Y, color.Z,
            ];
            point.CopyTo(points.AsSpan(i * Quadrics.N));
        }
        errors = new Quadrics(positions.Length);
        around = new List<int>[positions.Length];
        stamps = new int[positions.Length];
        marked = new int[positions.Length];
        dropped = new bool[triangles.Length / 3];
        left = dropped.Length;
        AddFaces();
        AddRims();
    }

    ReadOnlySpan<double> Point(int vertex) => points.AsSpan(vertex * Quadrics.N, Quadrics.N);
    (int A, int B, int C) Corners(int face) => (triangles[face * 3], triangles[face * 3 + 1], triangles[face * 3 + 2]);

    /// <summary>Leaves at most so many triangles, and fewer as long as the error of one more step is allowed.</summary>
    public List<int> Reduce(int most, double allowed)
    {
        for (var face = 0; face < dropped.Length; face++)
        {
            // Each edge runs the other way in the face beside it, which offers the other direction.
            var (a, b, c) = Corners(face);
            Offer(a, b);
            Offer(b, c);
            Offer(c, a);
        }
        while (queue.TryDequeue(out var step, out var error) && (left > most || error < allowed))
            if (step.Stamp == stamps[step.From] + stamps[step.To] && around[step.From].Count > 0 && Keeps(step.From, step.To))
                Collapse(step.From, step.To);
        var rest = new List<int>(left * 3);
        for (var face = 0; face < dropped.Length; face++)
            if (!dropped[face])
                rest.AddRange(triangles.AsSpan(face * 3, 3));
        return rest;
    }

    void AddFaces()
    {
        for (var face = 0; face < dropped.Length; face++)
        {
            var (a, b, c) = Corners(face);
            errors.AddTriangle(Point(a), Point(b), Point(c), surface.Weights[a], a, b, c);
            (around[a] ??= new List<int>(8)).Add(face);
            (around[b] ??= new List<int>(8)).Add(face);
            (around[c] ??= new List<int>(8)).Add(face);
        }
    }

    /// <summary>An open rim holds its line by steep walls along it.</summary>
    void AddRims()
    {
        var edges = new HashSet<(int, int)>(triangles.Length);
        for (var i = 0; i < triangles.Length; i++)
            edges.Add((triangles[i], triangles[i % 3 == 2 ? i - 2 : i + 1]));
        Span<double> top = stackalloc double[Quadrics.N];
        foreach (var (a, b) in edges)
        {
            if (edges.Contains((b, a)))
                continue;
            var up = surface.Normals[a] * Vector3.Distance(positions[a], positions[b]);
            Point(a).CopyTo(top);
            (top[0], top[1], top[2]) = (top[0] + up.X, top[1] + up.Y, top[2] + up.Z);
            errors.AddTriangle(Point(a), Point(b), top, RimWeight * surface.Weights[a], a, b);
        }
    }

    void Offer(int from, int to)
    {
        // Long edges cost a trace more, so that evenly curved parts keep an even net.
        var error = errors.ErrorOf(from, to, Point(to)) + 1e-6 * Vector3.DistanceSquared(positions[from], positions[to]);
        queue.Enqueue((from, to, stamps[from] + stamps[to]), error);
    }

    /// <summary>Whether every triangle keeps facing the way its surface does, and none is folded onto another.</summary>
    bool Keeps(int from, int to)
    {
        var shared = 0;
        foreach (var triangle in around[from])
        {
            var (a, b, c) = Corners(triangle);
            if (a == to || b == to || c == to)
            {
                shared++;
                continue;
            }
            var (pa, pb, pc) = (positions[a == from ? to : a], positions[b == from ? to : b], positions[c == from ? to : c]);
            var face = Vector3.Cross(pb - pa, pc - pa);
            var size = face.Length();
            var normals = surface.Normals[a == from ? to : a] + surface.Normals[b == from ? to : b] + surface.Normals[c == from ? to : c];
            if (size < 1e-9f || Vector3.Dot(face, normals) < 0.4f * size * normals.Length())
                return false;
        }
        return shared is 1 or 2 && CommonNeighbours(from, to) == shared;
    }

    int CommonNeighbours(int one, int other)
    {
        var common = 0;
        var mark = marks += 2;
        foreach (var face in around[one])
            for (var k = 0; k < 3; k++)
                marked[triangles[face * 3 + k]] = mark;
        marked[one] = marked[other] = 0;
        foreach (var face in around[other])
            for (var k = 0; k < 3; k++)
                if (triangles[face * 3 + k] is var v && marked[v] == mark)
                {
                    marked[v] = mark + 1;
                    common++;
                }
        return common;
    }

    void Collapse(int from, int to)
    {
        foreach (var face in around[from])
        {
            var (a, b, c) = Corners(face);
            if (a == to || b == to || c == to)
            {
                dropped[face] = true;
                left--;
                foreach (var v in (ReadOnlySpan<int>)[a, b, c])
                    if (v != from)
                        around[v].Remove(face);
                continue;
            }
            triangles[face * 3 + (a == from ? 0 : b == from ? 1 : 2)] = to;
            around[to].Add(face);
        }
        around[from].Clear();
        errors.Join(to, from);
        stamps[from]++;
        stamps[to]++;
        foreach (var face in around[to])
        {
            var (a, b, c) = Corners(face);
            var next = a == to ? b : b == to ? c : a;
            Offer(to, next);
            Offer(next, to);
        }
    }
}
