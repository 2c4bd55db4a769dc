using Game.Tests.Data;

namespace Server.Tests;

/// <summary>The game as the player has it, up to its network manager, in front of a server.</summary>
public sealed class GameClient : IDisposable
{
    sealed class Title : ITitleReturn
    {
        public int Returns;
        public void ReturnTitle() => Returns++;
    }

    readonly Title title = new();

    readonly GameData data = new();
    NetworkManager network;

    public ServerDataManager Data => data.Manager;
    public int TitleReturns => title.Returns;
    public string? Token => network.AuthToken;

    public GameClient()
    {
        data.World.TakeThread();
        NetworkManager.Options.Logger = new NetworkLogManager.DummyLogger();
        // On a busy machine an answer may come late.
        NetworkManager.Options.Timeout = TimeSpan.FromMinutes(10);
        ServiceLocator<ITitleReturn>.Bind(title);
        network = NewNetwork();
    }

    static NetworkManager NewNetwork() => new SceneObject("network").Add<NetworkManager>();

    /// <summary>The game is closed and opened again: only what it saved is left.</summary>
    public void Restart()
    {
        network.Owner.DestroyNow();
        data.Restart();
        network = NewNetwork();
    }

    public TResponse Send<TRequest, TResponse>(
        Vorneth.Net.Api<TRequest, TResponse> call, Action<TRequest>? fill = null) where TRequest : new()
    {
        fill?.Invoke(call.Param);
        return Await(network.RequestAsync(call, false));
    }

    /// <summary>What the title does before the island appears.</summary>
    public void LogIn()
    {
        var provision = Send(new GameProvisionApi());
        network.Init(provision.AssetManifestHash);
        Data.Time.SetServerTime(provision.ServerTime);
        if (!network.IsAuthenticated)
            Send(new UserRegisterApi(), request => request.Name = "モチ");
        var tables = Send(new FixedDataCheckVersionApi()).FixedDataSummaries!;
        var saves = new List<Task>();
        var loads = tables.Select(table => new FixedDataLoadApi
        {
            Param = { Hash = table.Hash },
            OnSuccess = loaded => saves.Add(Data.SaveAllFixedData(loaded!.FixedDataList)),
        });
        Await(network.RequestFixeDataApiList([.. loads], false));
        Await(Task.WhenAll(saves));
        Assert.True(Await(Data.LoadAllFixedData()));
        Send(new UserTopApi());
    }

    public T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.Result;
    }

    public void Await(Task task)
    {
        Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    /// <summary>At the pace of the machine: requests and downloads have as much time as in the game.</summary>
    public void Until(Func<bool> condition) => data.World.StepUntil(condition, 1 / 1000f);

    public void Dispose()
    {
        World.End();
        SynchronizationContext.SetSynchronizationContext(null);
        data.Dispose();
    }
}
