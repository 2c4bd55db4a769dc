using System.Numerics;
using Engine.Physics;

namespace Game.Tests.Field;

public sealed class WalkGraphTests
{
    static readonly Vector3 Small = new(0.8f, 1f, 0.8f);

    readonly World world = new();
    readonly Lawn lawn = new(9, 5);

    static IEnumerable<int> Ids(List<TracePoint> route) => route.Select(step => step.MovePoint!.Id);

    [Fact]
    public void Routes_lead_around_what_stands_there_until_it_is_gone()
    {
        // A fence across the lawn with a gap at the far end.
        var fence = Crate.Put(lawn.Path, new Vector3(4, 0, 1.5f), new Vector3(0.6f, 1f, 3.6f));
        var around = lawn.Route(lawn[2, 0], lawn[6, 0])!;
        Assert.Contains(lawn[4, 4].Id, Ids(around));

        lawn.Path.OpenPath(fence, true);
        Assert.Equal([3, 4, 5, 6], Ids(lawn.Route(lawn[2, 0], lawn[6, 0])!));
    }

    [Fact]
    public void What_is_taken_away_leaves_its_neighbours_closed()
    {
        var (left, right) = (Crate.Put(lawn.Path, new Vector3(4, 0, 2), Small), Crate.Put(lawn.Path, new Vector3(5, 0, 2), Small));

        lawn.Path.OpenPath(left, true);

        Assert.True(lawn[4, 2].IsWalk(false));
        Assert.False(lawn[5, 2].IsWalk(false));
        // A thing that was destroyed closes nothing when the ground is looked at the next time.
        right.Owner.DestroyNow();
        lawn.Path.UpdateConnection(left, true);
        Assert.True(lawn[5, 2].IsWalk(false));
    }

    [Fact]
    public void Nobody_cuts_the_corner_of_a_house()
    {
        Crate.Put(lawn.Path, new Vector3(4, 0, 2), new Vector3(1.2f, 1f, 1.2f));
        var links = lawn[3, 2].ConnectPointIds;
        Assert.False(lawn[3, 2].IsEnableConnect(links.IndexOf(lawn[4, 1].Id), false));
        Assert.True(lawn[3, 2].IsEnableConnect(links.IndexOf(lawn[3, 1].Id), false));
    }

    [Fact]
    public void Nobody_walks_through_walls_below_a_high_roof()
    {
        Crate.Put(lawn.Path, new Vector3(4, 0, 2), Small, roof: 3f);
        Assert.False(lawn[4, 2].IsWalk(false));
    }

    [Fact]
    public void Only_what_closes_paths_is_seen()
    {
        var mewkin = new SceneObject("mewkin").Add<BoxCollider>();
        mewkin.Transform.Position = new Vector3(4, 0.5f, 2);
        Crate.Put(lawn.Path, new Vector3(5, 0, 2), Small);

        Assert.True(lawn[4, 2].IsWalk(false));
        Assert.False(lawn[5, 2].IsWalk(false));
    }

    [Fact]
    public void Some_walk_through_what_stops_others()
    {
        Crate.Put(lawn.Path, new Vector3(4, 0, 2), new Vector3(0.6f, 1f, 6f), isLight: true);

        Assert.Null(lawn.Route(lawn[2, 2], lawn[6, 2]));
        Assert.NotNull(lawn.Route(lawn[2, 2], lawn[6, 2], isPassThrough: true));
    }

    [Fact]
    public void While_the_paths_are_locked_nothing_changes()
    {
        var crate = Crate.Put(lawn.Path, new Vector3(4, 0, 2), Small);
        lawn.Path.IsLockPath = true;
        lawn.Path.OpenPath(crate, false);
        Assert.False(lawn[4, 2].IsWalk(false));
        lawn.Path.OpenPath(crate, true);
        Assert.True(lawn[4, 2].IsWalk(false));
    }

    [Fact]
    public void The_first_way_to_a_point_stays()
    {
        // From 0 to 4, the way by 2 is the better one, but 1 is nearer to the start and was opened first.
        Vector3[] places = [new(8, 0, 0), new(4, 0, 3), new(2, 0, 0), new(1, 0, 1), new(0, 0, 0)];
        int[][] links = [[1, 2], [0, 3], [0, 3], [1, 2, 4], [3]];
        var path = new PathControl(new SceneObject("Field").Transform);
        path.CreatePath([.. places.Select((place, id) =>
        {
            var point = new MovePointData(id, place);
            point.ConnectPointIds.AddRange(links[id]);
            return point;
        })], new Bounds(Vector3.Zero, new Vector3(8, 0, 3)), 6f);

        var route = new List<TracePoint>();
        Assert.True(path.GetPath(path.GetPointById(0), path.GetPointById(4), null, route));
        Assert.Equal([1, 3, 4], Ids(route));
    }

    [Fact]
    public void Others_are_obstacles_except_at_the_goal()
    {
        var narrow = new Lawn(5, 1);
        narrow[4, 0].Lock(new Walker());
        Assert.NotNull(narrow.Route(narrow[0, 0], narrow[4, 0]));
        narrow[2, 0].Lock(new Walker());
        Assert.Null(narrow.Route(narrow[0, 0], narrow[4, 0]));
    }

    [Fact]
    public void Free_places_are_neither_taken_nor_kept_nor_covered()
    {
        var few = new Lawn(4, 1);
        few[0, 0].Lock(new Walker());
        few[1, 0].ReserveGoal(new Walker());
        Crate.Put(few.Path, new Vector3(2, 0, 0), Small);
        Assert.Same(few[3, 0], few.Path.GetRandomFreePoint());
        Assert.Same(few[3, 0], few.Path.GetNearFreePoint(Vector3.Zero, false));

        var box = new SceneObject("shop floor").Add<BoxCollider>();
        box.Transform.Position = new Vector3(3, 0, 0);
        few.Path.ReservePointByBoxClider(box, "shop");
        Assert.Null(few.Path.GetRandomFreePoint());
        few.Path.ReleasePointByBoxClider("shop");
        Assert.Same(few[3, 0], few.Path.GetRandomFreePoint());
    }

    [Fact]
    public void Smooth_routes_skip_what_is_in_sight()
    {
        var straight = Enumerable.Range(0, 9).Select(x => lawn[x, 0]).ToList();
        lawn.Path.Smooth(straight, false);
        Assert.Equal([lawn[0, 0], lawn[8, 0]], straight);

        // Beside the crate hardly anything is in sight, and the route leads to its goal all the same.
        Crate.Put(lawn.Path, new Vector3(4, 0, 1), new Vector3(0.8f, 1f, 2.8f));
        var route = lawn.Route(lawn[1, 0], lawn[7, 0])!.ConvertAll(step => step.MovePoint!);
        lawn.Path.Smooth(route, false);
        Assert.Same(lawn[7, 0], route[^1]);
    }

    [Fact]
    public void Corners_are_rounded_and_slow()
    {
        MovePoint[] corner = [lawn[2, 0], lawn[2, 2], lawn[4, 2]];
        var output = new List<TracePoint>();
        Assert.True(CircularInterpolator.CreatePath(corner, maxRadius: 2f, minRadius: 0.1f, 0.5f, 3, output));

        Assert.Equal(corner, output.Where(step => step.HasPoint).Select(step => step.MovePoint));
        Assert.Equal(0.5f, output.Single(step => step.MovePoint == corner[1]).SpeedRate, 3);
        Assert.True(output.Count > 5, "the corner has no arc");
        Assert.All(output, step => Assert.InRange(Vector3.Distance(step.Position, corner[1].WorldPos), 0f, 2f));
    }
}
