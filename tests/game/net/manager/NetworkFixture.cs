/*
 * Sets up what a network test needs: game data, a loopback server, a title screen that counts
 * returns, and a NetworkManager that trusts the server's authority. Errors reach Decide, which
 * records them in Dialogs and answers from Decisions. Tests start calls and then step the world
 * through StepUntil or Await until they end.
 */
using Game.Tests.Data;
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Net;

/// <summary>A game with its network and data managers, a server, and a player who answers the error dialogs.</summary>
public abstract class NetworkFixture : IDisposable
{
    protected sealed class Title : ITitleReturn
    {
        public int Returns;
        public void ReturnTitle() => Returns++;
    }

    readonly GameData data = new();

    protected readonly LoopbackServer Server = new();
    protected readonly Title TitleScreen = new();
    protected readonly List<(ErrorType Type, string? Message, int Code)> Dialogs = [];
    protected readonly Queue<bool> Decisions = new();
    protected NetworkManager Network;

    protected NetworkFixture()
    {
        data.World.TakeThread();
        ServerHosts.Use(Server.Host, LoopbackServer.Authority);
        ServiceLocator<ITitleReturn>.Bind(TitleScreen);
        NetworkManager.OnError += Decide;
        Network = NewNetwork();
    }

    static NetworkManager NewNetwork() => new SceneObject("network").Add<NetworkManager>();

    /// <summary>What a return to the title does: everything in memory is made anew.</summary>
    protected void Restart()
    {
        // Server, TitleScreen, Dialogs and Decisions stay, so their counts run on across a
        // restart.
        Network.Owner.DestroyNow();
        data.Restart();
        Network = NewNetwork();
    }

    Task<bool> Decide(ErrorType type, string? message, int code)
    {
        Dialogs.Add((type, message, code));
        // With no decision queued the player declines to try again.
        return type == ErrorType.Notification
            ? throw new NetworkManager.NotifyException()
            : Task.FromResult(Decisions.TryDequeue(out bool again) && again);
    }

    protected void StepUntil(Func<bool> condition) => data.World.StepUntil(condition);

    protected T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.Result;
    }

    protected void Await(Task task)
    {
        // Steps the world instead of blocking, since the task may need those steps to finish.
        // GetResult then throws the task's own exception, not an AggregateException.
        StepUntil(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        World.End();
        SynchronizationContext.SetSynchronizationContext(null);
        Server.Dispose();
        data.Dispose();
        GC.SuppressFinalize(this);
    }
}
