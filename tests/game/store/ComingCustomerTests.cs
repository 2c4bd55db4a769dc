using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests;

public sealed class ComingCustomerTests : IDisposable
{
    const string Tama = "tama", Mike = "mike";

    readonly PlayerData player = new();

    public ComingCustomerTests() => World.Current.TakeThread();

    public void Dispose() => SynchronizationContext.SetSynchronizationContext(null);

    /// <summary>A new level brings all records of the store anew, whoever is just coming in.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.2f)]
    public void Nobody_is_let_in_twice(float levelUpAfter)
    {
        var server = new Server();
        ServiceLocator<INetworkManager>.Bind(server);
        var customers = new StoreCustomerControl(TestContext.Current.CancellationToken);
        void Tell()
        {
            player.Data.UserStore.Save([new UserStore
            {
                UserStoreId = "store",
                OrderReserves = [new() { UserStoreId = "store", UserStoreOrderReserveId = Tama, StartAt = player.GetUtcNow().UtcDateTime }],
            }]);
            customers.ReloadUnOpenOrders();
        }

        Tell();
        Step(customers, levelUpAfter);
        Tell();
        Step(customers, 4);
        Assert.Equal([Tama], server.Asked);
        Assert.Equal(0, player.Data.UserStore.GetOrder(Tama)!.Index);
    }

    /// <summary>The server lets in who follows closely together with the first. The store is empty all the same until they come.</summary>
    [Fact]
    public void Whoever_is_let_in_early_is_not_there_before_their_time()
    {
        ServiceLocator<INetworkManager>.Bind(new Server());
        var customers = new StoreCustomerControl(TestContext.Current.CancellationToken);
        var now = player.GetUtcNow().UtcDateTime;
        player.Data.UserStore.Save([new UserStore
        {
            UserStoreId = "store",
            OrderReserves = [.. new[] { (Tama, 0), (Mike, 25) }.Select(coming => new UserStoreOrderReserve
            {
                UserStoreId = "store", UserStoreOrderReserveId = coming.Item1, StartAt = now.AddSeconds(coming.Item2),
            })],
        }]);
        customers.ReloadUnOpenOrders();
        Step(customers, 3);
        var store = player.Data.UserStore.GetStore(0)!;
        Assert.Equal([Tama, Mike], store.Orders!.Select(static order => order.UserStoreOrderId).Order().Reverse());
        Assert.Equal(Tama, store.GetFirst()!.UserStoreOrderId);

        player.Data.UserStore.RemoveOrder(store.GetFirst()!, 0);
        Assert.Null(store.GetFirst());
        Assert.Equal(now.AddSeconds(25), customers.GetNext(0)!.StartAt);

        player.Pass(26);
        Step(customers, 1);
        Assert.Equal((Mike, 0), (store.GetFirst()!.UserStoreOrderId, store.GetFirst()!.Index));
        Assert.Null(customers.GetNext(0));
    }

    [Fact]
    public void Whoever_was_let_in_early_comes_behind_the_others_also_after_a_restart()
    {
        var customers = new StoreCustomerControl(TestContext.Current.CancellationToken);
        player.Data.UserStore.Save([new UserStore
        {
            UserStoreId = "store",
            Orders =
            [
                new() { UserStoreOrderId = Tama },
                new() { UserStoreOrderId = Mike, ComesAt = player.GetUtcNow().UtcDateTime.AddSeconds(20) },
            ],
        }]);
        // Nobody has to be seen here.
        customers.CreateData(Tama);
        customers.GetData(Tama)!.IsCreateMewkin = true;
        customers.InitField(TestContext.Current.CancellationToken).Forget();
        Assert.Equal([0, -1], Places());
        customers.GetData(Mike)!.IsCreateMewkin = true;
        player.Pass(21);
        Step(customers, 1);
        Assert.Equal([0, 1], Places());

        IEnumerable<int> Places() => player.Data.UserStore.GetStoreOrders(0)!.Select(static order => order.Index);
    }

    static void Step(StoreCustomerControl customers, float seconds)
    {
        for (; seconds > 0; seconds -= 0.1f)
        {
            customers.Update();
            customers.LateUpdate();
            World.Current.Step(0.1f);
        }
    }

    /// <summary>Takes half a second for each answer.</summary>
    sealed class Server : QuietNetwork
    {
        public List<string> Asked { get; } = [];

        public override async IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
        {
            var ids = ((StoreAddOrdersRequest)(object)api.Param!).UserStoreOrderReserveIds!;
            var coming = ServerDataManager.I.UserStore.GetStore(0)!.OrderReserves!;
            Asked.AddRange(ids!);
            await Wait.Seconds(0.5f);
            return (TResponse)(object)new StoreAddOrdersResponse { UserStoreOrders = [.. ids.Select(id =>
            {
                // Nobody has to be seen here.
                StoreCustomerControl.Current!.CreateData(id!);
                StoreCustomerControl.Current.GetData(id!)!.IsCreateMewkin = true;
                return new UserStoreOrder
                {
                    UserStoreOrderId = id!, ComesAt = Array.Find(coming, coming => coming.UserStoreOrderReserveId == id)!.StartAt,
                };
            })] };
        }
    }
}
