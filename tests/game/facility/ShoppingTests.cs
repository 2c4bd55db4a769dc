using Engine;
using Mewkin2;
using Xunit;

namespace Game.Tests.Facilities;

public sealed class ShoppingTests
{
    [Fact]
    public void Whoever_goes_home_from_a_shop_finds_the_place_free_that_it_walks_to()
    {
        using var bakery = new Bakery();
        var (customer, shop, queue) = (bakery.Settle("mike"), bakery.House.Owner.Add<ShopControl>(), new SceneObject("queue").Transform);
        queue.Position = new(2.4f, 0, 2);
        shop.SetUp(bakery.House);
        shop.outLineControl.m_LocatorsRoot = queue;
        shop.outLineControl.Init();
        shop.InviteCustomer(customer, isImmediate: true);
        bakery.Step(0.2f);
        var path = FieldManager.I.Path;
        var goal = path.GetNearWalkablePoint(queue.Position, false, 0f)!;
        customer.StateShopping!.Exit();
        Assert.NotSame(goal, path.GetNearFreePoint(goal.WorldPos, false));
        bakery.Step(2f);
        Assert.True(goal.IsOn(customer) && !customer.IsShopping);
        Assert.Null(goal.ReserveChara);
    }
}
