using System.Numerics;
using Engine;

namespace Authoring.Clay;

/// <summary>Stretches a net of even squares over a shape: one vertex for each cell that the surface passes through.</summary>
sealed class SurfaceNet
{
    /// <summary>The samples are first tested in cubes of so many cells, since most of them hold no surface.</summary>
    const int Cube = 6;

    public readonly List<Vector3> Positions = [];
    public readonly List<int> Triangles = [];

    readonly Shape shape;
    readonly float cell;
    readonly Vector3 origin;
    readonly int nx, ny, nz;
    readonly float[] samples;

    public SurfaceNet(Shape shape, float cell)
    {
        (this.shape, this.cell) = (shape, cell);
        var extent = shape.Extent();
        // Off the lattice by an odd part of a cell, so that flat faces at round numbers don't run through the samples.
        origin = extent.Min - new Vector3(1.37f * cell);
        var count = (extent.Size + new Vector3(2.8f * cell)) / cell;
        (nx, ny, nz) = ((int)count.X + 2, (int)count.Y + 2, (int)count.Z + 2);
        if ((long)nx * ny * nz > 200_000_000)
            throw new InvalidOperationException($"cells of {cell} are too fine for a shape of {extent.Size}");
        samples = new float[nx * ny * nz];
        Parallel.For(0, (nz + Cube - 1) / Cube, SampleLayer);
        Knot();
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
        Positions.Add(At(x, y, z) + sum / cuts * cell);
        return Positions.Count - 1;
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
            var (a, b, c, d) = (knots[at - u - v], knots[at - v], knots[at], knots[at - u]);
            if (!inside)
                (b, d) = (d, b);
            if (Vector3.DistanceSquared(Positions[a], Positions[c]) < Vector3.DistanceSquared(Positions[b], Positions[d]))
                Triangles.AddRange([a, b, c, a, c, d]);
            else
                Triangles.AddRange([a, b, d, b, c, d]);
        }
    }
}
