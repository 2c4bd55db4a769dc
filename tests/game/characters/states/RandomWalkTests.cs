using Engine;
using Mewkin2;
using Xunit;

namespace Game.Tests.Characters;

public sealed class RandomWalkTests
{
    static RandomWalkBase.Param Walk(int steps, Action onComplete) => new() { MoveSpeed = 4f, PathCount = steps, IsFacingMewkinOrientation = true, OnComplete = onComplete };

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
        Assert.Equal((1, place), (ended, doll.CachedTransform.Position));
    }
}
