namespace Authoring.Clay;

/// <summary>The sum of squared distances from a set of planes, in the nine dimensions of position, normal and colour.</summary>
sealed class Quadric
{
    public const int N = 9;

    readonly double[] a = new double[N * (N + 1) / 2];
    readonly double[] b = new double[N];
    double c;
    double area;

    /// <summary>The distance from the plane through three points, weighted by the triangle's area and importance.</summary>
    public static Quadric OfTriangle(double[] p, double[] q, double[] r, double weight)
    {
        Span<double> e1 = stackalloc double[N];
        Span<double> e2 = stackalloc double[N];
        Span<double> e3 = stackalloc double[N];
        for (var i = 0; i < N; i++)
            (e1[i], e2[i]) = (q[i] - p[i], r[i] - p[i]);
        var length = Normalize(e1);
        var along = Dot(e1, e2);
        for (var i = 0; i < N; i++)
            e2[i] -= along * e1[i];
        var height = Normalize(e2);
        var area = length * height / 2;
        for (var i = 0; i < N; i++)
            e3[i] = p[i];
        var (p1, p2, pp) = (Dot(e3, e1), Dot(e3, e2), Dot(e3, e3));

        var quadric = new Quadric { area = area, c = area * weight * (pp - p1 * p1 - p2 * p2) };
        for (int i = 0, k = 0; i < N; i++)
        {
            for (var j = i; j < N; j++, k++)
                quadric.a[k] = area * weight * ((i == j ? 1 : 0) - e1[i] * e1[j] - e2[i] * e2[j]);
            quadric.b[i] = area * weight * (p1 * e1[i] + p2 * e2[i] - p[i]);
        }
        return quadric;
    }

    public void Add(Quadric other)
    {
        for (var i = 0; i < a.Length; i++)
            a[i] += other.a[i];
        for (var i = 0; i < N; i++)
            b[i] += other.b[i];
        c += other.c;
        area += other.area;
    }

    /// <summary>What a vertex that took over both surroundings would be off by: the mean of the squared distances.</summary>
    public static double Between(Quadric one, Quadric other, double[] v) => (one.At(v) + other.At(v)) / Math.Max(one.area + other.area, 1e-12);

    double At(double[] v)
    {
        var sum = c;
        for (int i = 0, k = 0; i < N; i++)
        {
            sum += 2 * b[i] * v[i] + a[k++] * v[i] * v[i];
            for (var j = i + 1; j < N; j++)
                sum += 2 * a[k++] * v[i] * v[j];
        }
        return Math.Max(sum, 0);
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
