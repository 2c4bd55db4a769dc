using System.Numerics;
using Game.Tests.Field;

namespace Game.Tests.Characters;

public sealed class RandomWalkTests
{
    static RandomWalkBase.Param Walk(int steps, Action onComplete)
        => new() { MoveSpeed = 4f, PathCount = steps, IsFacingMewkinOrientation = true, OnComplete = onComplete };

    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 5)]
    [InlineData(11, 7)] // the end of the lane at 9, and two steps back
    public void A_walk_goes_straight_on_and_turns_back_at_the_end(int steps, int ends)
    {
        var meadow = new Meadow(10, 1);
        var (doll, ended) = (meadow.Put(meadow[0, 0]), 0);
        doll.MoveControl.RotationByEulerAngleY(90);
        doll.StartRandomWalk(Walk(steps, () => ended++));
        meadow.Step(6f);
        Assert.Equal((1, false), (ended, doll.IsRandomWalk));
        Assert.Equal(meadow[ends, 0], doll.MovePoint);
    }

    [Fact]
    public void A_stopped_walk_is_over_once()
    {
        var meadow = new Meadow(10, 1);
        var (doll, ended) = (meadow.Put(meadow[0, 0]), 0);
        doll.StartRandomWalk(Walk(9, () => ended++));
        meadow.Step(0.4f);
        doll.StopRandomWalk();
        var place = doll.CachedTransform.Position;
        meadow.Step(1f);
        Assert.Equal((1, false), (ended, doll.IsRandomWalk));
        // The last step leads onto the point at hand.
        Assert.InRange(Vector3.Distance(place, doll.CachedTransform.Position), 0f, 0.5f);
    }

    [Fact]
    public void Nobody_stops_in_somebody_else()
    {
        var meadow = new Meadow(6, 1, spacing: 0.5f);
        var (doll, _) = (meadow.Put(meadow[0, 0]), meadow.Put(meadow[3, 0]));
        doll.MoveControl.RotationByEulerAngleY(90);
        doll.StartRandomWalk(Walk(2, static () => { }));
        meadow.Step(2f);
        Assert.Equal(meadow[0, 0], doll.MovePoint);
    }

    [Fact]
    public void A_vehicle_carries_its_Mewkin_along_but_climbs_no_steps()
    {
        var meadow = new Meadow(6, 1, height: static column => column < 4 ? 0f : 0.4f);
        var (doll, cart, ended) = (meadow.Put(meadow[0, 0]), new Walker(meadow[1, 0]), 0);
        cart.CachedTransform.Position = meadow[1, 0].WorldPos;
        cart.MoveControl.MoveSpeed = 4f;
        doll.MoveControl.RotationByEulerAngleY(90);
        doll.StartVehicleRandomWalk(
            new RandomWalkBase.Param { PathCount = 2, IsFacingMewkinOrientation = true, OnComplete = () => ended++ }, cart);
        for (var i = 0; i < 60; i++)
        {
            meadow.Step(1 / 30f);
            cart.MoveControl.Update();
        }
        Assert.Equal((1, false, meadow[3, 0], meadow[0, 0]), (ended, doll.IsRandomWalk, cart.MovePoint, doll.MovePoint));
        doll.StartVehicleRandomWalk(new RandomWalkBase.Param { PathCount = 1, IsFacingMewkinOrientation = true }, cart);
        Assert.Equal(meadow[2, 0], cart.MovePoint);
    }
}
