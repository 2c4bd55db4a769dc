/*
 * Lets simulated time pass on a small Meadow and checks how its Mewkins and a cart move. One test
 * keeps a crowd strolling between random points for ten minutes, another breaks into a turn with a
 * walk, and the last puts a Mewkin in front of a cart. Nothing moves between calls to meadow.Step,
 * so each assertion sees the state at the end of a step.
 */
using System.Numerics;
using Engine.Physics;

namespace Game.Tests.Characters;

public class WalkTests
{
    readonly Meadow meadow = new(24, 16);

    /// <summary>
    /// The box stands on the ground around x and z and is 2 high, so the test at Y = 1 below
    /// depends on X and Z alone.
    /// </summary>
    static Bounds House(float x, float z, float width, float depth)
        => new(new Vector3(x - width / 2, 0, z - depth / 2), new Vector3(x + width / 2, 2, z + depth / 2));

    [Fact]
    public void Forty_walk_for_ten_minutes_around_houses_without_getting_stuck()
    {
        GlobalRandom.Seed = 7;
        Bounds[] houses = [House(5, 4, 4.6f, 2.6f), House(16, 4, 2.6f, 4.6f), House(10.5f, 10, 3.6f, 2.6f), House(19, 12, 0.6f, 0.6f)];
        foreach (var house in houses)
            meadow.Build(house.Center with { Y = 0 }, house.Size);
        var walkers = new Doll[40];
        var lastArrival = new double[walkers.Length];
        // Speeds repeat every five walkers, from 0.8 to 1.6: walker 7 gets 0.8 + 2 * 0.2 = 1.2.
        for (var i = 0; i < walkers.Length; i++)
            Stroll(walkers[i] = meadow.Put(meadow.Path.GetRandomFreePoint()!, 0.8f + i % 5 * 0.2f), i);

        for (var second = 0; second < 600; second++)
        {
            meadow.Step(1f, 0.1f);
            Assert.All(walkers, (walker, i) =>
            {
                Assert.DoesNotContain(houses, house => house.Contains(walker.CachedTransform.Position with { Y = 1 }));
                Assert.True(
                    Clock.Now - lastArrival[i] < 90,
                    $"walker {i} has not arrived anywhere since {lastArrival[i]:0}, it is at {walker.CachedTransform.Position}");
            });
        }
        // Standing walkers keep one claim each in the first count and none in the second;
        // destroying them must give back the rest.
        foreach (var walker in walkers)
            walker.MoveControl.MoveStop(false);
        Assert.Equal((walkers.Length, 0), meadow.Claims);
        foreach (var walker in walkers)
            walker.Owner.DestroyNow();
        Assert.Equal((0, 0), meadow.Claims);

        void Stroll(Doll walker, int i)
        {
            // Runs at the start and again on each arrival, so the limit of 90 seconds covers the
            // pause of half a second as well as the walk.
            lastArrival[i] = Clock.Now;
            // Not at once: a walk that is complete before it began must not go round in circles.
            walker.CallWaitForSeconds(
                0.5f, () => walker.MoveControl.MoveToPoint(meadow.Path.GetRandomFreePoint(), null, () => Stroll(walker, i)));
        }
    }

    [Fact]
    public void Who_sets_off_while_it_turns_looks_where_it_goes_and_its_body_follows()
    {
        var walker = meadow.Put(meadow[2, 2]);
        var isTurned = false;
        walker.MoveControl.RotationByEulerAngleY(270, 0.5f, new CompleteAction(() => isTurned = true));
        // Only 0.2 of the turn's 0.5 seconds have passed when the walk cuts in. The transform then
        // faces 90 at once while the model lags behind, and the turn's callback must still come.
        meadow.Step(0.2f);
        walker.MoveControl.MoveToPosition(new Vector3(5, 0, 2), static () => { });
        meadow.Step(0.1f);
        Assert.Equal(90, walker.CachedTransform.Euler.Y, 0.5f);
        Assert.NotEqual(90, walker.ModelTransform.Euler.Y, 5f);
        meadow.Step(0.8f);
        Assert.Equal(90, walker.CachedTransform.Euler.Y, 0.5f);
        Assert.Equal(90, walker.ModelTransform.Euler.Y, 0.5f);
        Assert.True(isTurned);
    }

    [Fact]
    public void A_cart_waits_for_the_Mewkin_in_its_way()
    {
        var model = SceneObject.Draft("cart");
        var round = new SceneObject("round", model.Transform).Transform;
        foreach (var x in (float[])[10, 0])
            new SceneObject("stop", round).Transform.LocalPosition = new Vector3(x, 0, 0);
        model.Add<BoxCollider>().IsTrigger = true;
        model.Add<Car>().pathRoot = round;
        var cart = Template.From(model).Instantiate().Transform;
        var mewkin = meadow.Put(meadow[4, 0]);
        meadow.Step(8);
        // The cart has to stop short of the Mewkin at meadow[4, 0], and drive on past that place
        // once it is destroyed.
        Assert.InRange(cart.Position.X, 2.5f, 4);
        mewkin.Owner.DestroyNow();
        meadow.Step(4);
        Assert.InRange(cart.Position.X, 5, 8);
    }
}
