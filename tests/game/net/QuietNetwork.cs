/*
 * Stands in for the network in tests that need no server: it claims to be authenticated, finishes
 * Init and table loading at once without doing anything, and leaves RequestAwaitable to the
 * derived class.
 */
using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests;

/// <summary>A server that never says anything; tests let it answer what they ask.</summary>
abstract class QuietNetwork : INetworkManager
{
    public ServerSettings Settings { get; } = new();
    public string? ManifestHash => null;
    public bool IsAuthenticated => true;
    public string? AuthToken => null;

    public Task Init(string? hash) => Task.CompletedTask;
    public Task Init(string? hash, string? userToken) => Task.CompletedTask;
    /// <summary>
    /// Drops the call, so its OnSuccess does not run unless a derived class overrides this.
    /// </summary>
    public virtual void Request<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isShield) where TRequest : new() { }
    public abstract IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(
        Api<TRequest, TResponse> api, bool isSheild) where TRequest : new();
    public virtual Task RequestFixeDataApiList(List<FixedDataLoadApi> apiList, bool isShield) => Task.CompletedTask;
}
