using System.Numerics;

namespace Game.Tests.Characters;

public class RouteTests
{
    readonly Meadow meadow = new(8, 8);
    int arrivals;

    void Arrive() => arrivals++;

    static void IsAt(Vector3 place, Doll doll)
        => Assert.True(Vector3.Distance(place, doll.CachedTransform.Position) <= 0.05f, $"{doll.CachedTransform.Position}");

    [Fact]
    public void Points_are_taken_and_left_along_the_way()
    {
        var doll = meadow.Put(meadow[0, 0]);
        doll.MoveControl.MoveToPoint(meadow[2, 0], null, Arrive);
        Assert.False(meadow[0, 0].IsOn(doll));
        Assert.True(meadow[1, 0].IsOn(doll));
        Assert.Equal(doll, meadow[2, 0].ReserveChara);

        meadow.Step(1.2f);
        Assert.False(meadow[1, 0].IsOn(doll));
        Assert.True(meadow[2, 0].IsOn(doll));
        Assert.Equal(0, arrivals);

        meadow.Step(1f);
        Assert.Equal(1, arrivals);
        Assert.Equal((1, 0), meadow.Claims);
        IsAt(meadow[2, 0].WorldPos, doll);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void A_walk_leaves_no_claims_however_it_ends(bool complete, int expected)
    {
        var doll = meadow.Put(meadow[0, 0]);
        doll.MoveControl.MoveToPoint(meadow[5, 5], null, Arrive);
        meadow.Step(1.5f);
        doll.MoveControl.MoveStop(complete);
        Assert.Equal((1, 0), meadow.Claims);
        Assert.Equal(expected, arrivals);

        doll.MoveControl.MoveToPoint(meadow[5, 5], null, Arrive);
        meadow.Step(0.5f);
        doll.Owner.DestroyNow();
        Assert.Equal((0, 0), meadow.Claims);
        Assert.Equal(expected, arrivals);
    }

    [Fact]
    public void Whoever_chose_the_goal_last_keeps_it()
    {
        var (first, second) = (meadow.Put(meadow[0, 0]), meadow.Put(meadow[7, 0]));
        first.MoveControl.MoveToPoint(meadow[4, 4], null, Arrive);
        second.MoveControl.MoveToPoint(meadow[4, 4], null, Arrive);
        first.MoveControl.MoveStop(false);
        Assert.Equal(second, meadow[4, 4].ReserveChara);
    }

    /// <summary>A wall goes up across the whole meadow.</summary>
    [Theory]
    [InlineData(true, 6)]
    [InlineData(false, 1)]
    public void Without_a_way_it_warps_if_it_may(bool canWarp, int expectedColumn)
    {
        meadow.Build(new Vector3(3.5f, 0, 3.5f), new Vector3(1.2f, 2f, 9f));
        var doll = meadow.Put(meadow[1, 1]);
        doll.MoveControl.CanWarp = canWarp;
        doll.MoveControl.MoveToPoint(meadow[6, 1], null, Arrive);
        meadow.Step(0.5f);
        Assert.Equal(1, arrivals);
        Assert.Equal(expectedColumn, doll.CachedTransform.Position.X);
        Assert.Equal((1, 0), meadow.Claims);
    }

    [Fact]
    public void A_house_that_is_put_in_the_way_is_walked_around()
    {
        var doll = meadow.Put(meadow[0, 3]);
        doll.MoveControl.MoveToPoint(meadow[7, 3], null, Arrive);
        meadow.Step(1.5f);
        var house = meadow.Build(new Vector3(4, 0, 3), new Vector3(1.6f, 2f, 2.6f));
        for (var frame = 0; frame < 400 && arrivals == 0; frame++)
        {
            meadow.Step(1 / 30f);
            Assert.DoesNotContain(house.Bounds, box => box.Contains(doll.CachedTransform.Position with { Y = 1 }));
        }
        Assert.Equal(1, arrivals);
    }

    [Fact]
    public void The_way_may_end_beside_its_last_point()
    {
        var doll = meadow.Put(meadow[2, 2]);
        var place = new Vector3(2.4f, 0, 2.3f);
        doll.MoveControl.MoveToPoint(meadow[2, 2], place, Arrive);
        Assert.Equal(0, arrivals);
        // With free time ahead it then steps back onto the point.
        for (var frame = 0; frame < 30 && arrivals == 0; frame++)
            meadow.Step(1 / 30f);
        Assert.Equal(1, arrivals);
        IsAt(place, doll);
    }

    [Fact]
    public void After_a_pause_it_goes_on_from_where_it_is()
    {
        var doll = meadow.Put(meadow[0, 0]);
        doll.MoveControl.MoveToPoint(meadow[3, 0], null, Arrive);
        meadow.Step(0.5f);
        doll.MoveControl.MovePause();
        var place = doll.CachedTransform.Position;
        meadow.Step(1f);
        Assert.Equal(place, doll.CachedTransform.Position);
        doll.MoveControl.MoveResume();
        meadow.Step(3f);
        Assert.Equal(1, arrivals);
        IsAt(meadow[3, 0].WorldPos, doll);
    }

    [Fact]
    public void A_jump_rises_and_lands_on_its_point()
    {
        var doll = meadow.Put(meadow[0, 0], speed: 3f);
        doll.MoveControl.MoveByJump(1f, meadow[2, 0], new CompleteAction(Arrive));
        var highest = 0f;
        for (var frame = 0; frame < 60 && arrivals == 0; frame++)
        {
            meadow.Step(1 / 30f);
            highest = Math.Max(highest, doll.CachedTransform.Position.Y);
        }
        Assert.InRange(highest, 0.8f, 1.2f);
        Assert.Equal((1, 0f), (arrivals, doll.CachedTransform.Position.Y));
        Assert.False(doll.MoveControl.IgnoreMoveAnimation);
    }

    [Fact]
    public void The_eight_directions_are_yaws_of_the_map()
    {
        float[] yaws = [0, 45, 90, 135, -180, -135, -90, -45];
        for (var i = 0; i < yaws.Length; i++)
            Assert.Equal(
                yaws[i],
                CharaMoveControl.GetAngleByNormVec(CharaMoveControl.GetDirection((CharaMoveControl.Direction)(i / 2), i % 2 == 1)));
    }
}
