/*
 * Checks the rules for customers of the first store: when they may be let in, what they wish for,
 * and what a delivery or a dismissal changes. State lives in the player of one island per test,
 * and the rule object is built anew for each call. A customer starts as a reserve in the store,
 * becomes an order with the same id once let in, and leaves by Deliver or SendAway, both of which
 * return the next reserve. Tests therefore move the clock first, then let in, then settle.
 */
namespace Server.Tests;

public sealed class CustomersTests : IDisposable
{
    readonly Settled island = new();

    /// <summary>
    /// Built anew at each use, so nothing may be remembered in it: whatever has to last from one
    /// call to the next must be found in the player.
    /// </summary>
    Customers Customers => new(island.Player);
    UserStore Store => island.Player.Stores.Single();

    UserStoreOrder[] LetAllIn()
    {
        // Reserves have a time before which they are refused; 200 seconds is enough here for all
        // that are waiting, including those that have just replaced others.
        island.Wait(200);
        return Customers.LetIn(Store.UserStoreId, [.. Store.OrderReserves!.Select(coming => coming.UserStoreOrderReserveId)]);
    }

    void Stock(UserStoreOrder order)
    {
        // Gives the wished amounts on top of what is held, so the order can be delivered whatever
        // the stock was before.
        foreach (var wish in order.DeliverItems!)
            island.Give(ItemCategory.Item, wish.Id, wish.Amount);
    }

    [Fact]
    public void Whoever_comes_wishes_for_something_that_the_player_can_make()
    {
        foreach (var facility in (int[])[1002, 1005])
        {
            island.Give(ItemCategory.Facility, facility, 1);
            new Construction(island.Player).Build(facility, 101, island.RoomFor(facility));
        }
        island.Give(ItemCategory.UserExp, 0, 100);
        var asked = new HashSet<int>();
        // Sending everybody away makes room for new wishes, so sixty rounds sample many. The
        // comparison at the end fails on a foreign wish, but also if one of the five expected
        // things is never asked for.
        for (var i = 0; i < 60; i++)
            foreach (var order in LetAllIn())
            {
                asked.UnionWith(order.DeliverItems!.Select(wish => wish.Id));
                // No order may name the same thing twice.
                Assert.Equal(order.DeliverItems!.Length, order.DeliverItems.Select(wish => wish.Id).Distinct().Count());
                Customers.SendAway(Store.UserStoreId, order.UserStoreOrderId);
            }
        // Neither fish, since there is no fishing hut, nor what only later levels can make.
        Assert.Equal([10100001, 10100002, 10100004, 10100006, 10100013], asked.Order());
    }

    [Fact]
    public void Goods_change_hands_once_and_somebody_else_sets_out()
    {
        var order = LetAllIn()[0];
        // With all stocks at zero the first delivery must fail for lack of goods. The refusal must
        // also leave the order in place, since the same order is delivered below.
        foreach (var held in island.Player.Items)
            held.Amount = 0;
        island.Refuses(() => Customers.Deliver(Store.UserStoreId, order.UserStoreOrderId));
        Stock(order);
        // Read after stocking and before delivering. With a wish for 3, the stock is 3 here and
        // must be 0 afterwards.
        var (coins, before) = (island.Area.Coin, island.Holds(order.DeliverItems![0].Id));
        var next = Customers.Deliver(Store.UserStoreId, order.UserStoreOrderId);

        Assert.Equal(coins + order.OriginRewardCoin, island.Area.Coin);
        Assert.Equal(before - order.DeliverItems[0].Amount, island.Holds(order.DeliverItems[0].Id));
        // The delivered order leaves Orders and the new reserve joins OrderReserves, so the sum
        // stays at the maximum.
        Assert.Equal(Store.MaxOrderCount, Store.Orders!.Length + Store.OrderReserves!.Length);
        Assert.Contains(next, Store.OrderReserves);
        island.Refuses(() => Customers.Deliver(Store.UserStoreId, order.UserStoreOrderId));
    }

    [Fact]
    public void The_first_customers_do_not_all_want_the_flour_that_the_player_came_with()
    {
        for (var i = 0; i < 10; i++)
        {
            var line = LetAllIn();
            // The player has just baked it.
            Assert.True(line[0].DeliverItems is [{ Id: 10100002, Amount: 1 }]);
            // Single also demands that both have just one wish. As the first in line asks for
            // 10100002, the second has to ask for 10100001.
            Assert.Equal([10100001, 10100002], line[..2].Select(static order => order.DeliverItems!.Single().Id).Order());
            foreach (var order in line)
                Customers.SendAway(Store.UserStoreId, order.UserStoreOrderId);
        }
    }

    [Fact]
    public void Nobody_is_let_in_long_before_their_time_and_whoever_asks_again_hears_the_same()
    {
        var first = LetAllIn()[0];
        var again = Customers.LetIn(Store.UserStoreId, [first.UserStoreOrderId])[0];
        // Compares references, not contents: asking again must hand out the wishes already
        // settled, not equal ones made anew.
        Assert.Same(first.DeliverItems, again.DeliverItems);

        var next = Customers.SendAway(Store.UserStoreId, first.UserStoreOrderId);
        island.Refuses(() => Customers.LetIn(Store.UserStoreId, [next.UserStoreOrderReserveId]));
        // Goes to 30 seconds before the start, which is early enough to be let in. If the start is
        // 120 seconds after creation, this waits 90.
        island.Wait((next.StartAt - next.CreatedAt).TotalSeconds - 30);
        Assert.Equal(next.UserStoreOrderReserveId, Customers.LetIn(Store.UserStoreId, [next.UserStoreOrderReserveId])[0].UserStoreOrderId);
    }

    /// <summary>Whoever was let in early doesn't count as company.</summary>
    [Fact]
    public void A_store_that_is_left_empty_soon_has_somebody_again()
    {
        var first = LetAllIn()[0];
        // The others are let in but arrive only in 25 seconds, so after this delivery nobody is
        // really there and the next one must come within 3 to 8 seconds.
        foreach (var other in Store.Orders![1..])
            other.ComesAt = island.Player.Clock.Second.AddSeconds(25);
        Stock(first);
        var next = Customers.Deliver(Store.UserStoreId, first.UserStoreOrderId);
        Assert.InRange((next.StartAt - next.CreatedAt).TotalSeconds, 3, 8);
    }

    [Fact]
    public void Higher_levels_bring_more_customers_and_the_client_hears_of_them()
    {
        // A save reports the store only if it has changed, so the first one must not mention it
        // and the one after the rise must.
        Assert.Null(island.Save().UserStorage?.UserStore);
        island.RiseTo(11);
        var store = island.Save().UserStorage!.UserStore!.Single();
        Assert.Equal(8, store.OrderReserves!.Length);
    }

    public void Dispose() => island.Dispose();
}
