using System.Numerics;
using Vorneth;

namespace Game.Tests.Foundation;

public class CurveTests
{
    [Fact]
    public void Uniform_speed_covers_half_the_length_in_half_the_time()
    {
        var curve = new BezierCurve([Vector3.Zero, Vector3.Zero, Vector3.Zero, new Vector3(8, 0, 0)]);
        Assert.Equal(1, curve.Evaluate(0.5f).X, 1e-4f);
        Assert.Equal(8, curve.GetDistance(), 1e-3f);
        Assert.Equal(4, curve.EvaluateUniformSpeed(0.5f).X, 0.05f);
        Assert.Equal(8, curve.EvaluateUniformSpeed(1).X, 1e-4f);
    }

    [Fact]
    public void A_hermite_curve_passes_its_points_at_their_times()
    {
        var curve = new HermiteCurve();
        Vector2[] points = [new(0, 0), new(1, 2), new(4, 0)], flat = [new(3, 4), new(3, 4), default];
        Assert.True(curve.SetPoints(points, flat, flat, [0, 1, 2]));
        Assert.False(curve.SetPoints(points, flat, flat, [0, 1]));

        Assert.Equal(points[1], curve.Evaluate(1));
        Assert.Equal(points[2], curve.Evaluate(10));
        // Half way, the first point's unit tangent (0.6, 0.8) pulls with an eighth.
        Assert.Equal(2.5f + 0.6f / 8, curve.Evaluate(1.5f).X, 1e-4f);
    }
}
