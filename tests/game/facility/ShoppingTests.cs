using Game.Tests.Characters;
using Vorneth;

namespace Game.Tests.Facilities;

public sealed class ShoppingTests
{
    [Fact]
    public void Whoever_goes_home_from_a_shop_finds_the_place_free_that_it_walks_to()
    {
        using var bakery = new Bakery();
        var (customer, shop) = (bakery.Settle("mike"), OpenShop(bakery.House));
        shop.InviteCustomer(customer, isImmediate: true);
        bakery.Step(0.2f);
        var path = FieldManager.I.Path;
        var goal = path.GetNearWalkablePoint(shop.GetLinePosition(0), false, 0f)!;
        customer.StateShopping!.Exit();
        Assert.NotSame(goal, path.GetNearFreePoint(goal.WorldPos, false));
        bakery.Step(2f);
        Assert.True(goal.IsOn(customer) && !customer.IsShopping);
        Assert.Null(goal.ReserveChara);
    }

    [Fact]
    public void Customers_are_seen_in_the_house_that_the_player_looks_into()
    {
        using var bakery = new Bakery();
        var (customer, shop) = (bakery.Settle("mike"), OpenShop(bakery.House));
        customer.Hide(isImmediate: true);
        bakery.House.StartViewMode();
        shop.InviteCustomer(customer, isImmediate: false);
        Assert.True(customer.IsShow);
    }

    [Theory]
    [InlineData(0f, false)]
    [InlineData(4f, false)]
    [InlineData(4f, true)]
    public void Whoever_still_comes_or_queues_when_the_shop_closes_or_is_gone_goes_its_way(float seconds, bool isGone)
    {
        using var bakery = new Bakery();
        var (customer, shop) = (bakery.Settle("mike"), OpenShop(bakery.House));
        shop.InviteCustomer(customer, isImmediate: false);
        bakery.Step(seconds);
        Assert.Equal(seconds > 0, customer.StateShopping is { IsEnableShopping: true });
        if (isGone)
            shop.Owner.DestroyNow();
        else
            shop.ForceEndAll();
        bakery.Step(0.2f);
        Assert.True(customer.IsFree);
        Assert.True(customer.MovePoint?.IsOn(customer));
    }

    [Fact]
    public void Whoever_is_called_away_on_the_way_to_a_shop_makes_room_for_others_and_does_not_go_on_there()
    {
        using var bakery = new Bakery();
        var (customer, shop) = (bakery.Settle("mike"), OpenShop(bakery.House));
        shop.InviteCustomer(customer, isImmediate: false);
        bakery.Step(0.1f);
        customer.ForceFree();
        Assert.Empty(shop.CustomerList);
        bakery.Step(4f);
        Assert.True(customer.MovePoint?.IsOn(customer));
    }

    [Fact]
    public void A_purchase_takes_the_place_of_a_former_one_only_when_nobody_thinks_of_that_any_more()
    {
        using var bakery = new Bakery();
        var (shop, mike, nora) = (OpenShop(bakery.House), bakery.Settle("mike"), bakery.Settle("nora"));
        var first = Begin(mike);
        first.PrepareWork(new Clerk());
        mike.ForceEndShopping();
        // The clerk goes on for a moment.
        first.Sale();
        Assert.Equal((true, true), (first.IsAborted, first.IsDone));
        var second = Begin(nora);
        Assert.NotSame(first, second);
        bakery.Step(11f);
        Assert.Same(first, Begin(mike));
        Assert.Equal((mike, false, false), (first.Customer, first.IsAborted, first.IsDone));
        Assert.False(first.CanTransaction);
        Assert.Same(second, nora.StateShopping!.Transaction);

        WorkTransaction Begin(MewkinBase customer)
        {
            shop.InviteCustomer(customer, isImmediate: true);
            bakery.Step(0.1f);
            return customer.StateShopping!.Transaction;
        }
    }

    [Fact]
    public void What_one_customer_has_carried_home_is_sold_to_the_next_as_new()
    {
        using var bakery = new Bakery();
        var shop = OpenShop(bakery.House);
        var bread = SceneObject.Draft("bread");
        bread.Add<HoldObject>();
        var kind = Template.From(bread);
        ((Shelf)ServiceLocator<IContentLoader>.Instance)["facility/fct_sale_001"] = kind;
        shop.PrepareStartWork().Forget();
        bakery.Step(0.1f);
        var (first, second) = (Begin(bakery.Settle("mike")), Begin(bakery.Settle("nora")));
        first.Sale();
        var sold = first.SaledObjectInstance!;
        sold.Hold(first.Customer, CharaBase.JointType.RightGrip, first.Customer.CachedTransform);
        second.Sale();
        Assert.NotSame(sold, second.SaledObjectInstance);
        first.End();
        Assert.False(sold.IsAlive());

        var third = Begin(second.Customer);
        third.Sale();
        Assert.Same(sold, third.SaledObjectInstance);
        Assert.Equal((true, false, null), (sold.IsAlive(), sold.Owner.ActiveSelf, sold.Holder));
        // Whoever had it before has no part in it any more.
        first.End();
        Assert.True(sold.IsAlive());
        shop.EndWork();
        second.End();
        third.End();
        bakery.Step(0.1f);
        Assert.False(sold.IsAlive());
        Assert.Empty(FacilityManager.I.Owner.FindAll<HoldObject>(inactive: true));

        WorkTransaction Begin(MewkinBase customer)
        {
            var purchase = new WorkTransaction(shop);
            purchase.Start(customer, kind);
            return purchase;
        }
    }

    sealed class Clerk : ITransactionWork
    {
        public void InitializeTransaction(WorkTransaction transaction) { }
        public void BeginTransaction(WorkTransaction transaction) { }
        public void EndTransaction() { }
    }

    static ShopControl OpenShop(FacilityControl house)
    {
        var shop = house.Owner.Add<ShopControl>();
        shop.SetUp(house);
        shop.outLineControl.m_LocatorsRoot = new SceneObject("queue").Transform;
        shop.outLineControl.m_LocatorsRoot.Position = new(2.4f, 0, 2);
        shop.outLineControl.Init();
        return shop;
    }
}
