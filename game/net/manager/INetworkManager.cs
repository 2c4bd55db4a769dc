using Mewkin2.Net;
using Vorneth.Net;

namespace Mewkin2;

/// <summary>The game's way to its server.</summary>
public interface INetworkManager
{
    ServerSettings Settings { get; }
    string? ManifestHash { get; }
    bool IsAuthenticated { get; }
    string? AuthToken { get; }

    /// <summary>From now on calls tell the server that the client has this content.</summary>
    Task Init(string? hash);

    /// <summary>Changes to another player as well; no token deletes the stored one.</summary>
    Task Init(string? hash, string? userToken);

    /// <summary>
    /// Sends a call whose outcome only its own callbacks hear of. The shield
    /// keeps the player from doing anything meanwhile.
    /// </summary>
    void Request<TRequestData, TResponseData>(Api<TRequestData, TResponseData> api, bool isShield) where TRequestData : new();

    /// <summary>
    /// Succeeds once the response is applied to the game's data. A call that ignores errors always succeeds: without a
    /// response when the server refused it.
    /// </summary>
    IFuture<TResponseData> RequestAwaitable<TRequestData, TResponseData>(
        Api<TRequestData, TResponseData> api, bool isSheild) where TRequestData : new();

    /// <summary>Loads many tables side by side.</summary>
    Task RequestFixeDataApiList(List<FixedDataLoadApi> apiList, bool isShield);
}
