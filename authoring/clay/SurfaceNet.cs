namespace Authoring.Clay;

/// <summary>Stretches a net of even squares over a shape: one vertex for each cell that the surface passes through.</summary>
sealed class SurfaceNet
{
    /// <summary>The samples are first tested in cubes of so many cells, since most of them hold no surface.</summary>
    const int Cube = 6;

    readonly List<Vector3> positions = [];
    readonly List<int> triangles = [];

    readonly Shape shape;
    readonly float cell;
    readonly Vector3 origin;
    readonly int nx, ny, nz;
    readonly float[] samples;

    SurfaceNet(Shape shape, float cell)
    {
        (this.shape, this.cell) = (shape, cell);
        // An even number of samples around the middle: what is symmetric gets a symmetric net.
        var extent = shape.Extent();
        var half = extent.Extents / cell + new Vector3(2.4f);
        (nx, ny, nz) = (2 * (int)MathF.Ceiling(half.X), 2 * (int)MathF.Ceiling(half.Y), 2 * (int)MathF.Ceiling(half.Z));
        origin = extent.Center - new Vector3(nx - 1, ny - 1, nz - 1) * (cell / 2f);
        if ((long)nx * ny * nz > 200_000_000)
            throw new InvalidOperationException($"cells of {cell} are too fine for a shape of {extent.Size}");
        samples = new float[nx * ny * nz];
        Parallel.For(0, (nz + Cube - 1) / Cube, SampleLayer);
        Knot();
    }

    /// <summary>
    /// Stretched in the shape's own space, so that a tilted board gets straight
    /// edges, and once for both of two mirrored lumps.
    /// </summary>
    public static (Vector3[] Positions, List<int> Triangles) Over(Shape shape, float cell)
    {
        switch (shape)
        {
            case Dyed dyed:
                return Over(dyed.Inner, cell);
            case Painted painted:
                return Over(painted.Inner, cell);
            case Set set:
                var (inner, triangles) = Over(set.Inner, cell / set.Scale);
                return (Array.ConvertAll(inner, set.Forth), triangles);
            case Limb limb:
                var upright = new Limb(Vector3.Zero, new(0, Vector3.Distance(limb.From, limb.To), 0), limb.FromRadius, limb.ToRadius);
                var along = limb.To - limb.From;
                var aside = MathF.Abs(along.X) < MathF.Abs(along.Y) ? Vector3.UnitX : Vector3.UnitY;
                var turn = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateFromQuaternion(Angles.LookAlong(along, aside));
                var standing = new SurfaceNet(upright, cell);
                return ([.. standing.positions.Select(p => limb.From + Vector3.Transform(p, turn))], standing.triangles);
            case Mirrored mirrored when mirrored.Inner.Extent().Min.X > cell / 2f:
                return Mirror(Over(mirrored.Inner, cell));
            default:
                var net = new SurfaceNet(shape, cell);
                return ([.. net.positions], net.triangles);
        }
    }

    static (Vector3[], List<int>) Mirror((Vector3[] Positions, List<int> Triangles) half)
    {
        var (positions, triangles) = half;
        var both = new List<int>(triangles);
        for (var t = 0; t < triangles.Count; t += 3)
            both.AddRange([triangles[t] + positions.Length, triangles[t + 2] + positions.Length, triangles[t + 1] + positions.Length]);
        return ([.. positions, .. positions.Select(p => p with { X = -p.X })], both);
    }

    Vector3 At(int x, int y, int z) => origin + new Vector3(x, y, z) * cell;

    void SampleLayer(int layer)
    {
        var z0 = layer * Cube;
        for (var y0 = 0; y0 < ny; y0 += Cube)
            for (var x0 = 0; x0 < nx; x0 += Cube)
            {
                var far = FarSide(x0, y0, z0);
                for (var z = z0; z < Math.Min(z0 + Cube, nz); z++)
                    for (var y = y0; y < Math.Min(y0 + Cube, ny); y++)
                        for (var x = x0; x < Math.Min(x0 + Cube, nx); x++)
                            samples[(z * ny + y) * nx + x] = far != 0f ? far : shape.Distance(At(x, y, z));
            }
    }

    /// <summary>A distance with the right sign for a cube without any surface; 0 when there may be some.</summary>
    float FarSide(int x0, int y0, int z0)
    {
        var reach = Cube * cell * 0.9f;
        var middle = shape.Distance(At(x0, y0, z0) + new Vector3(Cube * cell / 2f));
        if (MathF.Abs(middle) < reach)
            return 0f;
        for (var corner = 0; corner < 8; corner++)
        {
            var distance = shape.Distance(At(x0 + (corner & 1) * Cube, y0 + (corner >> 1 & 1) * Cube, z0 + (corner >> 2) * Cube));
            if (distance > 0f != middle > 0f || MathF.Abs(distance) < reach / 4f)
                return 0f;
        }
        return middle;
    }

    void Knot()
    {
        var knots = new int[samples.Length];
        for (var z = 0; z < nz - 1; z++)
            for (var y = 0; y < ny - 1; y++)
                for (var x = 0; x < nx - 1; x++)
                    knots[(z * ny + y) * nx + x] = KnotOf(x, y, z);
        for (var z = 1; z < nz - 1; z++)
            for (var y = 1; y < ny - 1; y++)
                for (var x = 1; x < nx - 1; x++)
                    Weave(knots, (z * ny + y) * nx + x);
    }

    /// <summary>The middle of the places where the surface cuts the cell's edges; -1 when it doesn't.</summary>
    int KnotOf(int x, int y, int z)
    {
        var first = (z * ny + y) * nx + x;
        var inside = samples[first] < 0f;
        var mixed = false;
        for (var corner = 1; corner < 8 && !mixed; corner++)
            mixed = samples[first + (corner & 1) + (corner >> 1 & 1) * nx + (corner >> 2) * nx * ny] < 0f != inside;
        if (!mixed)
            return -1;
        var sum = Vector3.Zero;
        var cuts = 0;
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 0; axis < 3; axis++)
            {
                if ((corner >> axis & 1) != 0)
                    continue;
                var from = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2);
                var a = samples[first + (corner & 1) + (corner >> 1 & 1) * nx + (corner >> 2) * nx * ny];
                var b = samples[first + (corner & 1) + (corner >> 1 & 1) * nx + (corner >> 2) * nx * ny + Stride(axis)];
                if (a < 0f == b < 0f)
                    continue;
                from[axis] += a / (a - b);
                sum += from;
                cuts++;
            }
        positions.Add(At(x, y, z) + sum / cuts * cell);
        return positions.Count - 1;
    }

    int Stride(int axis) => axis == 0 ? 1 : axis == 1 ? nx : nx * ny;

    /// <summary>Each edge that the surface cuts joins the four cells around it.</summary>
    void Weave(int[] knots, int at)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            var inside = samples[at] < 0f;
            if (samples[at + Stride(axis)] < 0f == inside)
                continue;
            var (u, v) = (Stride((axis + 1) % 3), Stride((axis + 2) % 3));
            var a = knots[at - u - v];
            var b = knots[at - v];
            var c = knots[at];
            var d = knots[at - u];
            if (!inside)
                (b, d) = (d, b);
            if (Vector3.DistanceSquared(positions[a], positions[c]) < Vector3.DistanceSquared(positions[b], positions[d]))
                triangles.AddRange([a, b, c, a, c, d]);
            else
                triangles.AddRange([a, b, d, b, c, d]);
        }
    }
}
