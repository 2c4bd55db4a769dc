/*
 * Checks the orders of a store and the line its customers stand in. An order's Index and
 * IsComplete live in the customer data behind IStoreCustomers, for which Customers is a simple
 * version in memory. Adding an order to the store makes it known there, and its state can be
 * written only after that. The constructor binds the customers and saves the one store that the
 * tests use.
 */
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests;

public class StoreOrderTests
{
    readonly PlayerData player = new();
    readonly Customers customers = new();

    public StoreOrderTests()
    {
        ServiceLocator<IStoreCustomers>.Bind(customers);
        player.Data.UserStore.Save([new UserStore { UserStoreId = "stall", StoreId = 1 }]);
    }

    UserStoreData Stores => player.Data.UserStore;
    UserStore Stall => Stores.GetStore(1)!;

    static UserStoreOrder Order(string id) => new() { UserStoreOrderId = id };

    [Fact]
    public void Orders_stand_in_the_customers_line()
    {
        foreach (var id in new[] { "third", "newcomer", "first" })
            Stores.AddOrder(Order(id), 1);
        // The newcomer gets no index and must therefore end up behind the two that have one.
        Stores.GetOrder("third")!.Index = 2;
        Stores.GetOrder("first")!.Index = 0;

        Assert.Equal("first", Stall.GetFirst()!.UserStoreOrderId);
        Assert.Equal(["first", "third", "newcomer"], Stall.Orders!.Select(order => order.UserStoreOrderId));

        // A completed order is passed over, so the next in line becomes the first.
        Stores.GetOrder("first")!.IsComplete = true;
        Assert.Equal("third", Stall.GetFirst()!.UserStoreOrderId);

        // Who only looks at the line changes nothing.
        var line = Stall.Orders;
        // The line was read just before, so building it does not fall into the measured span.
        // GetFirst may then allocate nothing, and the same list must come back afterwards.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Stall.GetFirst();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Same(line, Stall.Orders);
    }

    [Fact]
    public void A_customer_who_leaves_makes_room_for_the_next()
    {
        var order = Order("served");
        var next = new UserStoreOrderReserve { UserStoreOrderReserveId = "next" };
        Stores.AddOrder(order, 1);

        Stores.ChangeOrder(1, order, next);
        // The reserve is given to both calls but may appear only once in the store. The served
        // order must take its customer data along when it goes.
        Stores.AddOrderReserve(next, 1);

        Assert.Empty(Stall.Orders!);
        Assert.Equal([next], Stall.OrderReserves!);
        Assert.Equal(0, customers.OrderDatasCount);
    }

    [Fact]
    public void The_state_of_an_unknown_order_cannot_be_written()
    {
        // This order was never added to a store, so there is no customer data to hold its state:
        // writes are dropped and reads give the defaults.
        var order = Order("unknown");
        order.Index = 4;
        order.IsComplete = true;
        Assert.Equal((0, false), (order.Index, order.IsComplete));

        customers.CreateData("a");
        customers.CreateData("b");
        // Two orders are known by now, so the unknown one sorts behind them at 2 + 1 = 3.
        Assert.Equal(3, order.SortOrder);
    }

    sealed class Customers : IStoreCustomers
    {
        readonly Dictionary<string, StoreCustomerControl.OrderData> datas = [];

        public int OrderDatasCount => datas.Count;
        public StoreCustomerControl.OrderData? GetData(string userStoreOrderId) => datas.GetValueOrDefault(userStoreOrderId);
        /// <summary>
        /// TryAdd keeps the data of an order that is already known, while SaveData below overwrites
        /// it.
        /// </summary>
        public void CreateData(string userStoreOrderId) => datas.TryAdd(userStoreOrderId, new() { UserStoreOrderId = userStoreOrderId });
        public void SaveData(StoreCustomerControl.OrderData data) => datas[data.UserStoreOrderId] = data;
        public void Remove(string userStoreOrderId) => datas.Remove(userStoreOrderId);
        public void ReloadUnOpenOrders() { }
        public void ReloadMaxOrderCount() { }
        public IStoreCustomerMewkin? GetMewkin(string userStoreOrderId) => null;
    }
}
