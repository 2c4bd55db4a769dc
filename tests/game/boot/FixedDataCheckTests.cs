using Game.Tests.Data;
using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests.Boot;

public sealed class FixedDataCheckTests : IDisposable
{
    const int Version = 7;

    readonly GameData data = new();
    readonly Server server = new();
    readonly Dictionary<string, FixedDataList> arriving;

    public FixedDataCheckTests()
    {
        ServiceLocator<INetworkManager>.Bind(server);
        arriving = server.Arriving;
    }

    public void Dispose() => data.Dispose();

    [Fact]
    public void What_did_not_arrive_is_asked_for_again_and_only_the_whole_counts_as_current()
    {
        arriving["items"] = new FixedDataList { Items = [new Item { ItemId = 3 }] };
        arriving["areas"] = new FixedDataList();
        Check();
        Assert.Equal(["items", "areas"], server.Asked);
        Assert.Equal("", VersionOnDevice);

        arriving["areas"] = new FixedDataList { Area = [new Area { AreaId = 101 }] };
        Check();
        Assert.Equal(["areas"], server.Asked);
        Assert.Equal($"{Version}", VersionOnDevice);
        Assert.Equal([101], ServerDataManager.LoadFixedData<Area>()!.Select(area => area.AreaId));

        Check();
        Assert.Empty(server.Asked);
    }

    [Fact]
    public void A_load_that_fails_fails_the_check_and_leaves_the_old_version()
    {
        arriving["items"] = new FixedDataList { Items = [new Item { ItemId = 3 }] };
        Assert.Throws<NetworkManager.NotifyException>(Check);
        Assert.Equal("", VersionOnDevice);
    }

    static string VersionOnDevice => FileSaveData.Create(NetworkManager.Key_SaveFixedDataVersion).GetData();

    void Check()
    {
        server.Asked.Clear();
        data.World.TakeThread();
        var check = TitleScene.RequestFixedDataCheckVersion();
        data.World.StepUntil(() => check.IsCompleted);
        check.GetAwaiter().GetResult();
    }

    /// <summary>Has two tables; the tests decide which of them arrive.</summary>
    sealed class Server : QuietNetwork
    {
        static readonly FixedDataSummary[] Tables =
        [
            new() { FixedDataTableId = 1, Hash = "items" },
            new() { FixedDataTableId = 2, Hash = "areas" },
        ];

        public readonly Dictionary<string, FixedDataList> Arriving = [];
        public readonly List<string> Asked = [];

        public override IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
        {
            var answer = new Future<TResponse>();
            answer.Success(
                (TResponse)(object)new FixedDataCheckVersionResponse { FixedDataSummaries = Tables, FixedDataVersion = Version });
            return answer;
        }

        public override Task RequestFixeDataApiList(List<FixedDataLoadApi> apiList, bool isShield)
        {
            Asked.AddRange(apiList.Select(api => api.Param.Hash));
            foreach (var api in apiList)
                api.OnSuccess!(new FixedDataLoadResponse
                {
                    FixedDataList = Arriving.GetValueOrDefault(api.Param.Hash) ?? throw new NetworkManager.NotifyException(),
                });
            return Task.CompletedTask;
        }
    }
}
