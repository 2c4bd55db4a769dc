using Vorneth.Net;

namespace Mewkin2;

/// <summary>One of the network manager's roads to the server. It sends its calls one after another.</summary>
public sealed class ApiHandler : IDisposable
{
    public ApiHandler(
        SceneObject owner, IApiMessenger messenger, string baseUri, string? accessToken, ApiOptions options,
        string? assetBundleManifest)
    {
        Handler = owner.Add<Vorneth.Net.ApiHandler>().Setup(messenger, new Uri(baseUri), accessToken, options);
        Handler.AssetBundleManifest = assetBundleManifest;
        // With a listener, a missing answer counts as a time-out and not as an unreadable one.
        Handler.OnTimeoutGlobal += static _ => { };
    }

    public Vorneth.Net.ApiHandler Handler { get; }
    public string? AssetBundleManifest => Handler.AssetBundleManifest;
    public string? AccessToken => Handler.AccessToken;
    public bool IsAuthenticated => Handler.IsAuthenticated;
    public bool IsDisposed => !Handler.IsAlive();

    public void Request<TRequestData, TResponseData>(Api<TRequestData, TResponseData> api) where TRequestData : new()
        => Handler.Request(api);

    public void Dispose() => Handler.Destroy();
}
