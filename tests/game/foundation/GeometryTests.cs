using System.Numerics;
using Vorneth;

namespace Game.Tests.Foundation;

public class GeometryTests
{
    static readonly CircleXZ unit = CircleXZ.Default;
    static readonly float sin60 = MathF.Sqrt(3) / 2;

    static void AssertNear(Vector3 expected, Vector3 actual)
        => Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"expected {expected}, got {actual}");

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    [InlineData(2.1, 0)]
    [InlineData(0, 0)]
    public void Rims_meet_in_two_points_or_one_or_none(float distance, int points)
        => Assert.Equal(points, unit.CalculateIntersect(new CircleXZ(new Vector2(distance, 0), 1), out _, out _));

    [Fact]
    public void Rims_meet_where_both_radii_reach()
    {
        unit.CalculateIntersect(new CircleXZ(new Vector2(1, 0), 1), out var p1, out var p2);
        AssertNear(new Vector3(0.5f, 0, -sin60), p1);
        AssertNear(new Vector3(0.5f, 0, sin60), p2);
    }

    [Fact]
    public void Tangents_touch_the_rim()
    {
        Assert.Equal(2, unit.CalculateTangent(new Vector3(2, 5, 0), out var s1, out var s2));
        AssertNear(new Vector3(0.5f, 0, sin60), MathXZ.To3D(Vector2.Abs(s1.end)));
        AssertNear(MathXZ.To3D(s1.end), MathXZ.To3D(s2.end with { Y = -s2.end.Y }));
        Assert.Equal(0, unit.CalculateTangent(new Vector3(0.5f, 0, 0), out _, out _));
    }

    [Theory]
    [InlineData(-2, 2, 2, -1)]
    [InlineData(0, 2, 1, 1)]
    [InlineData(-2, 0, 1, -1)]
    [InlineData(-0.5, 0.5, 0, 0)]
    [InlineData(2, 3, 0, 0)]
    public void A_segment_crosses_the_rim_from_its_start_on(float from, float to, int points, float first)
    {
        var segment = new SegmentXZ(new Vector2(from, 0), new Vector2(to, 0));
        Assert.Equal(points, unit.WhereCollideWith(segment, out var p1, out _));
        AssertNear(new Vector3(first, 0, 0), p1);
    }

    [Theory]
    [InlineData(-2, 2, 0.5, true)]
    [InlineData(-2, 2, 1.5, false)]
    [InlineData(1.5, 3, 0, false)]
    [InlineData(-3, -0.5, 0, true)]
    public void A_segment_hits_what_it_reaches_into(float from, float to, float height, bool hits)
        => Assert.Equal(hits, unit.IsCollisionTo(new SegmentXZ(new Vector2(from, height), new Vector2(to, height))));

    [Fact]
    public void Two_circles_of_a_radius_pass_through_two_points()
    {
        var (a, b) = (new Vector3(0, 0, 0), new Vector3(2, 0, 0));
        Assert.Equal(2, CircleXZ.Create(a, b, 2, out var c1, out var c2));
        foreach (var circle in new[] { c1, c2 })
            Assert.Equal(2, Vector3.Distance(circle.center3D, a), 1e-4f);
        Assert.True(Vector2.Distance(c1.center, c2.center) > 1);
        Assert.Equal(0, CircleXZ.Create(a, b, 0.9f, out _, out _));
    }

    [Theory]
    [InlineData(0, 0, 2, 2, 0, 2, 2, 0, true)]
    [InlineData(0, 0, 1, 0, 1, 0, 1, 5, true)]
    [InlineData(0, 0, 1, 0, 2, 0, 3, 0, true)]
    [InlineData(0, 0, 1, 0, 0, 1, 1, 1, false)]
    public void Segments_cross(float ax, float ay, float bx, float by, float cx, float cy, float dx, float dy, bool cross)
        => Assert.Equal(cross, new SegmentXZ(new Vector2(ax, ay), new Vector2(bx, by))
            .IsCross(new SegmentXZ(new Vector2(cx, cy), new Vector2(dx, dy))));

    [Theory]
    [InlineData(30, 20, true)]
    [InlineData(30, 40, false)]
    [InlineData(120, 60, true)]
    [InlineData(120, 150, false)]
    public void A_sector_holds_what_lies_between_its_angles(float halfAngle, float angle, bool holds)
    {
        var sector = new SectorXZ(Vector2.Zero, new Vector2(3, 0), 1, -halfAngle, halfAngle);
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        Assert.Equal(holds, sector.Contains(new Vector2(cos, sin) * 0.9f));
        Assert.Equal(holds, sector.Contains(new Vector2(cos, -sin) * 0.9f));
        Assert.False(sector.Contains(new Vector2(1.1f, 0)));
    }
}
