using System.Security.Cryptography;
using System.Text;
using Mewkin2.Net;
using Vorneth.Net;

namespace Mewkin2;

/// <summary>
/// Sends every call of the game: signs it, asks the player what to do when it fails, applies its response to the game's
/// data and keeps the player's token.
/// </summary>
public sealed partial class NetworkManager : Component, INetworkManager
{
    public static readonly string Key_SaveFixedDataVersion = "SaveFixedDataVersion";
    public static readonly string Key_SaveFixedSummaryDataPrefix = "SaveFixedSummaryData_";

    static readonly Lazy<ApiOptions> options = new(() => new ApiOptions { Logger = new NetworkLogManager() });
    static readonly Lazy<ApiOptions> debugErrorSendOptions = new(() => new ApiOptions { Logger = new NetworkLogManager.DummyLogger() });

    ApiHandler? handler, handlerWithOutCertificate, handlerForFixedDataLoadApi, handlerForDebugErrorReport;

    static NetworkManager() => World.Ended += static () => OnError = null;

    public static ApiOptions Options => options.Value;
    public static ApiOptions DebugErrorSendOptions => debugErrorSendOptions.Value;

    /// <summary>Tells the player of a failed call. True sends it again; of several subscribers the last one decides.</summary>
    public static event Func<ErrorType, string?, int, Task<bool>>? OnError;

    public ServerSettings Settings { get; private set; } = null!;
    public UserAuth UserAuth { get; private set; } = null!;
    public string? ManifestHash => handler?.AssetBundleManifest;
    public bool IsAuthenticated => handler is { IsAuthenticated: true };
    public string? AuthToken => IsAuthenticated ? UserAuth.AuthToken : null;

    protected override void OnCreate()
    {
        ServiceLocator<INetworkManager>.Provide(this);
        Init(null);
    }

    public Task Init(string? hash) => Init(hash, false, null);
    public Task Init(string? hash, string? userToken) => Init(hash, true, userToken);
    public Task ResetSettings() => Init(null);

    /// <summary>Calls that are still waiting move to the new handlers.</summary>
    Task Init(string? hash, bool overrideUserToken, string? userToken)
    {
        Settings = new ServerSettings();
        UserAuth = new UserAuth();
        if (overrideUserToken)
            UserAuth.AuthToken = userToken;

        handler?.Dispose();
        handlerWithOutCertificate?.Dispose();
        handlerForFixedDataLoadApi?.Dispose();
        handlerForDebugErrorReport?.Dispose();

        handler = MakeHandler(new CustomCertificateHandler(), Settings.ApiBaseUri, Options, hash);
        handlerWithOutCertificate = MakeHandler(null, Settings.ApiBaseUri, Options, hash);
        handlerForFixedDataLoadApi = MakeHandler(null, Settings.FixedDataBaseUri, Options, null);
        handlerForDebugErrorReport = MakeHandler(null, Settings.FixedDataBaseUri, DebugErrorSendOptions, null);
        return Task.CompletedTask;
    }

    ApiHandler MakeHandler(CertificateHandler? certificates, string baseUri, ApiOptions options, string? manifestHash)
        => new(Owner, new WebRequestMessenger(certificates), baseUri, UserAuth.AuthToken, options, manifestHash);

    public void ResetHost(ServerSettings.HostType hostType)
    {
        Settings.SetHost(hostType, null);
        Init(null);
    }

    ApiHandler HandlerFor(Api api) => api switch
    {
        FixedDataLoadApi => handlerForFixedDataLoadApi!,
        GameProvisionApi => handlerWithOutCertificate!,
        _ => handler!,
    };

    /// <summary>
    /// Ties a request's body to the player and to the access that the server last told of. It holds no secret: the
    /// server can tell a mixed-up request by it, not a forged one.
    /// </summary>
    public static string EncryptHeaderHash(string base64Param) => EncryptHeaderHash(base64Param, ServerDataManager.I.User!);

    public static string EncryptHeaderHash(string base64Param, User user)
    {
        int lastAccess = unchecked((int)ServerTime.ToUnixTime(user.LastAccessAt));
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{base64Param}_{user.Id}_{lastAccess}")));
    }

    public void ThrowClientError(string message, string trace, int code, string tag) { }
}
