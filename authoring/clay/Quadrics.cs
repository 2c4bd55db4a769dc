using System.Runtime.InteropServices;

namespace Authoring.Clay;

/// <summary>
/// Sums of squared distances from planes in the nine dimensions of position, normal and colour, one for each vertex.
/// A sum is the upper half of a symmetric matrix, a vector, a number and the area that it stands for.
/// </summary>
sealed class Quadrics(int count)
{
    public const int N = 9;
    const int Linear = N * (N + 1) / 2, Constant = Linear + N, Area = Constant + 1, Stride = Area + 1;

    readonly double[] sums = new double[count * Stride];

    Span<double> Of(int vertex) => sums.AsSpan(vertex * Stride, Stride);

    /// <summary>Adds the plane through three points to each of the vertices, counted by the triangle's area and importance.</summary>
    public void AddTriangle(
        ReadOnlySpan<double> p, ReadOnlySpan<double> q, ReadOnlySpan<double> r, double weight, params ReadOnlySpan<int> vertices)
    {
        Span<double> e1 = stackalloc double[N];
        Span<double> e2 = stackalloc double[N];
        for (var i = 0; i < N; i++)
            (e1[i], e2[i]) = (q[i] - p[i], r[i] - p[i]);
        var length = Normalize(e1);
        var along = Dot(e1, e2);
        for (var i = 0; i < N; i++)
            e2[i] -= along * e1[i];
        var area = length * Normalize(e2) / 2;
        var (p1, p2, important) = (Dot(p, e1), Dot(p, e2), area * weight);

        Span<double> plane = stackalloc double[Stride];
        for (int i = 0, k = 0; i < N; i++)
        {
            for (var j = i; j < N; j++, k++)
                plane[k] = important * ((i == j ? 1 : 0) - e1[i] * e1[j] - e2[i] * e2[j]);
            plane[Linear + i] = important * (p1 * e1[i] + p2 * e2[i] - p[i]);
        }
        plane[Constant] = important * (Dot(p, p) - p1 * p1 - p2 * p2);
        plane[Area] = area;
        foreach (var vertex in vertices)
            Add(Of(vertex), plane);
    }

    public void Join(int into, int from) => Add(Of(into), Of(from));

    /// <summary>What a vertex that took over both surroundings would be off by: the mean of the squared distances.</summary>
    public double ErrorOf(int one, int other, ReadOnlySpan<double> v)
    {
        Span<double> sum = stackalloc double[Stride];
        Of(one).CopyTo(sum);
        Add(sum, Of(other));
        var error = sum[Constant];
        for (int i = 0, k = 0; i < N; i++)
        {
            var row = sum[k++] * v[i] + 2 * sum[Linear + i];
            for (var j = i + 1; j < N; j++)
                row += 2 * sum[k++] * v[j];
            error += row * v[i];
        }
        return Math.Max(error, 0) / Math.Max(sum[Area], 1e-12);
    }

    static void Add(Span<double> into, ReadOnlySpan<double> other)
    {
        var wide = MemoryMarshal.Cast<double, Vector<double>>(into);
        var add = MemoryMarshal.Cast<double, Vector<double>>(other);
        for (var i = 0; i < wide.Length; i++)
            wide[i] += add[i];
        for (var i = wide.Length * Vector<double>.Count; i < into.Length; i++)
            into[i] += other[i];
    }

    static double Dot(ReadOnlySpan<double> x, ReadOnlySpan<double> y)
    {
        var sum = 0.0;
        for (var i = 0; i < N; i++)
            sum += x[i] * y[i];
        return sum;
    }

    static double Normalize(Span<double> x)
    {
        var length = Math.Sqrt(Dot(x, x));
        if (length > 1e-12)
            for (var i = 0; i < N; i++)
                x[i] /= length;
        return length;
    }
}
