using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests;

public sealed class ComingCustomerTests : IDisposable
{
    const string Tama = "tama";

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
        void Step(float seconds)
        {
            for (; seconds > 0; seconds -= 0.1f)
            {
                customers.Update();
                customers.LateUpdate();
                World.Current.Step(0.1f);
            }
        }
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
        Step(levelUpAfter);
        Tell();
        Step(4);
        Assert.Equal([Tama], server.Asked);
        Assert.Equal(0, player.Data.UserStore.GetOrder(Tama)!.Index);
    }

    /// <summary>Takes half a second for each answer.</summary>
    sealed class Server : QuietNetwork
    {
        public List<string> Asked { get; } = [];

        public override async IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
        {
            Asked.AddRange(((StoreAddOrdersRequest)(object)api.Param!).UserStoreOrderReserveIds!);
            await Wait.Seconds(0.5f);
            // Nobody has to be seen here.
            StoreCustomerControl.Current!.CreateData(Tama);
            StoreCustomerControl.Current.GetData(Tama)!.IsCreateMewkin = true;
            return (TResponse)(object)new StoreAddOrdersResponse { UserStoreOrders = [new UserStoreOrder { UserStoreOrderId = Tama }] };
        }
    }
}
