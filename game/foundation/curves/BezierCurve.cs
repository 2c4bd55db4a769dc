/*
 * Evaluates a Bezier curve as a sum of control points weighted by Bernstein polynomials, and
 * measures it along 16 straight chords. GetDistance and EvaluateUniformSpeed both have Measure
 * fill a table of running lengths; the latter searches that table to turn a length back into a
 * parameter.
 */
namespace Vorneth;

/// <summary>A Bezier curve of any degree: one less than it has control points.</summary>
public struct BezierCurve(Vector3[]? controlPoints) : ICurve
{
    const int Chords = 16;

    public Vector3[]? controlPoints = controlPoints;

    public readonly Vector3 Evaluate(float t) => BezierCurveFunction(controlPoints, t);

    public static Vector3 BezierCurveFunction(Vector3[]? points, float t)
    {
        var sum = Vector3.Zero;
        // Null or empty points skip the loop and give zero.
        for (var i = 0; i < points?.Length; i++)
            sum += points[i] * Bernstein(i, points.Length - 1, t);
        return sum;
    }

    /// <summary>
    /// MathF.Pow(0, 0) is 1, so t = 0 and t = 1 give exactly the first and last point.
    /// </summary>
    public static float Bernstein(int i, int n, float t) => Binaminal(i, n) * MathF.Pow(t, i) * MathF.Pow(1 - t, n - i);

    public static float Binaminal(int i, int n) => Factorial(n) / (Factorial(i) * Factorial(n - i));

    /// <summary>
    /// In float, since an int would overflow at 13; the result is finite up to 34.
    /// </summary>
    public static float Factorial(int n)
    {
        var product = 1f;
        for (var i = 2; i <= n; i++)
            product *= i;
        return product;
    }

    public readonly float GetDistance()
    {
        Span<float> lengths = stackalloc float[Chords + 1];
        Measure(lengths);
        return lengths[Chords];
    }

    /// <summary>The point at a fraction of the curve's length rather than of its parameter.</summary>
    public readonly Vector3 EvaluateUniformSpeed(float t)
    {
        Span<float> lengths = stackalloc float[Chords + 1];
        Measure(lengths);
        var wanted = Math.Clamp(t, 0, 1) * lengths[Chords];
        var k = 0;
        // With 16 chords of length 1 and t = 0.5, wanted is 8, k stops at 7 and u is 1, giving (7
        // + 1) / 16 = 0.5.
        while (k < Chords - 1 && lengths[k + 1] < wanted)
            k++;
        var chord = lengths[k + 1] - lengths[k];
        // A chord without length would divide by zero.
        var u = chord > 0 ? (wanted - lengths[k]) / chord : 0;
        return Evaluate((k + u) / Chords);
    }

    /// <summary>The length from the start to each end of a chord.</summary>
    readonly void Measure(Span<float> lengths)
    {
        // Entry 0 isn't written here, so it must arrive as 0.
        var previous = Evaluate(0);
        for (var k = 1; k <= Chords; k++)
        {
            var point = Evaluate((float)k / Chords);
            lengths[k] = lengths[k - 1] + Vector3.Distance(previous, point);
            previous = point;
        }
    }
}
