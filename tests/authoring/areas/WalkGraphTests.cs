/*
 * Lays the walking graph of the first island around one pond, and checks that its ways keep to the
 * ground, avoid the pond and lead to all points. xUnit makes a new instance for each test, so each
 * lays its own graph from the shared plan.
 */
using System.Numerics;
using Authoring.Areas;
using Authoring.Models.Islands;
using Engine;
using Mewkin2;
using Xunit;

namespace Authoring.Tests.Areas;

public class WalkGraphTests
{
    static readonly Island Plan = Island.First;
    static readonly WalkGraph.Obstacle Pond = new(Plan.Place(0, -3f), 30f, Bounds.Around(Vector3.Zero, new Vector3(2f, 1f, 3f)));

    readonly MovePointData[] points = new WalkGraph(Plan, [Pond]).Lay().MovePoints;

    /// <summary>
    /// Ids are used as indexes into the array, so a point's id has to be its place there.
    /// </summary>
    IEnumerable<(Vector3 From, Vector3 To)> Ways
        => points.SelectMany(point => point.ConnectPointIds.Select(id => (point.WorldPos, points[id].WorldPos)));

    [Fact]
    public void Feet_stay_on_the_ground_and_out_of_what_grows_there()
    {
        foreach (var (from, to) in Ways)
            for (var t = 0f; t <= 1f; t += 0.125f)
            {
                // Nine places on each way, both ends among them: steps of an eighth add up to
                // exactly 1.
                var at = Vector3.Lerp(from, to, t);
                Assert.Equal(Plan.Height(new Vector2(at.X, at.Z)), at.Y, WalkGraph.MostHollow + 0.01f);
                Assert.True(Pond.Distance(new Vector2(at.X, at.Z)) > 0.2f, $"a way leads into the pond at {at}");
            }
    }

    [Fact]
    public void Every_park_can_be_reached_from_everywhere()
    {
        var reached = new HashSet<int> { 0 };
        var open = new Queue<int>([0]);
        while (open.TryDequeue(out var at))
            foreach (var next in points[at].ConnectPointIds)
                if (reached.Add(next))
                    open.Enqueue(next);
        Assert.Equal(points.Length, reached.Count);
        // Below zero is inside the park: one of 4 by 3 needs at least twelve points within it.
        Assert.All(Plan.Parks, park => Assert.True(
            points.Count(point => park.Distance(new Vector2(point.WorldPos.X, point.WorldPos.Z)) < 0f) >= park.Size.X * park.Size.Y));
    }
}
