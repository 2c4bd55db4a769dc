/*
 * Takes a call from its owner to the messenger. Request builds the ApiRequest at once and queues a
 * closure that starts SendRequest; the queue runs that closure when the call reaches the head, and
 * again for each retry. SendRequest waits out any delay, sets headers, runs the before-send
 * listeners and passes a mocked or real answer to HandleResponse. The outcome handlers then move
 * the queue on, so a call that never reaches one of them blocks those behind it. The field current
 * ties answers to the request under way.
 */
using System.Collections;

namespace Vorneth.Net;

/// <summary>
/// Sends calls to the server one after another, repeats them while the server is overloaded, and tells each call's
/// owner and its own listeners what came of it.
/// </summary>
public sealed partial class ApiHandler : Component
{
    /// <summary>
    /// The "in" lets a listener written for ApiResponseEventArgs also be attached where a derived
    /// type is raised, such as OnErrorGlobal.
    /// </summary>
    public delegate void EventDelegate<in TArgs>(TArgs args);

    ApiOptions options = null!;
    ApiRequestQueue requestQueue = null!;
    QueryBuilder queryBuilder = null!;
    IDataSynchronizer? dataSynchronizer;

    /// <summary>The request on its way. An answer to any other one comes too late.</summary>
    ApiRequest? current;

    /// <summary>The road to the server.</summary>
    public IApiMessenger Messenger { get; set; } = null!;

    public Uri BaseUri { get; set; } = null!;
    /// <summary>
    /// HandleSuccess replaces it when an answer has an Authorization header. It is read at sending
    /// time, so a waiting call goes out with the newest token.
    /// </summary>
    public string? AccessToken { get; set; }
    public string? AssetBundleManifest { get; set; }
    public bool IsAuthenticated => !string.IsNullOrEmpty(AccessToken);
    public List<RequestInterceptor> RequestInterceptors { get; private set; } = [];

    public event EventDelegate<ApiRequestEventArgs>? OnBeforeSendGlobal;
    public event EventDelegate<ApiResponseEventArgs>? OnResponseGlobal;
    public event EventDelegate<ApiBeforeSuccessEventArgs>? OnBeforeSuccessGlobal;
    public event EventDelegate<ApiTimeoutEventArgs>? OnTimeoutGlobal;
    public event EventDelegate<ApiErrorEventArgs>? OnErrorGlobal;
    public event EventDelegate<ApiExceptionEventArgs>? OnExceptionGlobal;
    public event EventDelegate<ApiResponseEventArgs>? OnCompleteGlobal;

    /// <summary>
    /// Must run before Request, since the queue and the query builder are null until then. Call it
    /// once per handler: with a synchronizer, each call adds another subscription.
    /// </summary>
    public ApiHandler Setup(IApiMessenger messenger, Uri baseUri, string? accessToken, ApiOptions? options = null)
    {
        Messenger = messenger;
        this.options = options ??= new ApiOptions();
        BaseUri = baseUri;
        AccessToken = accessToken;
        requestQueue = new ApiRequestQueue(options.MaxRequests, options.MaxRetryCount);
        queryBuilder = new QueryBuilder(options.Serializer.Context);
        RequestInterceptors = [];
        dataSynchronizer = options.DataSynchronizer;
        // Subscribed during Setup, so before-success listeners added afterwards run when the data
        // is already synchronized.
        if (dataSynchronizer is not null)
            OnBeforeSuccessGlobal += HandleSyncDataBundle;
        return this;
    }

    /// <summary>Queues the call. Its outcome comes through its callbacks and the handler's events.</summary>
    public void Request<TRequestData, TResponseData>(Api<TRequestData, TResponseData> api) where TRequestData : new()
    {
        // The parameters are packed now, so later changes to api.Param do not reach the server.
        // The callbacks are read only when they are due.
        var request = BuildRequest(api);
        requestQueue.Enqueue(() =>
        {
            if (!IsGone)
                StartRoutine(SendRequest(api, request));
        });
    }

    /// <summary>Drops every call without a word to its owner.</summary>
    public void ResetQueue()
    {
        // Cleared first, so that an answer still on its way no longer matches and HandleResponse
        // drops it.
        current = null;
        StopAllRoutines();
        requestQueue.Reset();
    }

    protected override void OnDestroy()
    {
        // The queue is emptied before the messenger is disposed. The handler owns its messenger,
        // so do not share a disposable one between handlers.
        ResetQueue();
        (Messenger as IDisposable)?.Dispose();
    }

    ApiRequest BuildRequest<TRequestData, TResponseData>(Api<TRequestData, TResponseData> api) where TRequestData : new()
    {
        // Methods that come after Head in the enum send the parameters as a body; the others put
        // them in the query.
        bool hasBody = api.Method > HttpMethod.Head;
        // Path replaces any path in BaseUri: a base path of /v1 and a call path of /user/top give
        // /user/top.
        var uri = new UriBuilder(BaseUri) { Path = api.Path, Query = hasBody ? "" : queryBuilder.Build(api.Param!) }.Uri;
        return new ApiRequest(api.Method, uri, hasBody ? options.Serializer.Serialize(api.Param) : null)
        {
            ConnectTimeout = api.ConnectTimeout ?? options.ConnectTimeout,
            Timeout = api.Timeout ?? options.Timeout,
            Proxy = options.Proxy,
        };
    }

    IEnumerator SendRequest<TRequestData, TResponseData>(
        Api<TRequestData, TResponseData> api, ApiRequest request) where TRequestData : new()
    {
        current = request;
        // Retries wait here as well. The wait stands outside the try because C# allows no yield
        // return in a try block that has a catch.
        if (api.RequestDelayLevel is int level)
        {
            float seconds = options.RequestDelayHandler.GetSeconds(api, request, level);
            options.Logger.LogRequestDelay(request, level, seconds);
            yield return new WaitSeconds(seconds);
        }
        try
        {
            HandleBeforeSend(api, request);
            options.Logger.LogRequest(request, options.Serializer);
            if (Intercept(request) is { } mocked)
                HandleResponse(api, mocked);
            else
                Messenger.Send(request, response => HandleResponse(api, response));
        }
        catch (Exception e)
        {
            // A call that cannot even be sent has failed like any other, and the next one gets its turn.
            HandleException(api, ApiResponse.None(request), e);
        }
    }

    void HandleBeforeSend(Api api, ApiRequest request)
    {
        if (api.Authorize)
            ValidateAndSetHeader(request, "Authorization", "Bearer " + AccessToken);
        if (api.CheckAssetBundleManifest)
            ValidateAndSetHeader(request, "AssetBundle-Manifest", AssetBundleManifest);
        // Counts automatic and requested retries alike: the first send has no such header, the
        // third says 2.
        if (requestQueue.RetryCount > 0)
            request.SetHeader("Retry-Count", $"{requestQueue.RetryCount}");
        // An automatic retry is not announced again; a retry chosen by a listener is, unless the
        // request was already repeated automatically.
        if (!request.IsAutoRetrying)
            HandleBeforeSend(api, new ApiRequestEventArgs(request));
    }

    /// <summary>These listeners complete the request: when one fails, it must not go out.</summary>
    void HandleBeforeSend(Api api, ApiRequestEventArgs args)
    {
        api.OnBeforeSend?.Invoke(args);
        if (args.ExecuteGlobal)
            OnBeforeSendGlobal?.Invoke(args);
    }

    /// <summary>
    /// An empty value, such as a manifest not yet set, throws. SendRequest catches that and passes
    /// it to HandleException, so nothing goes out.
    /// </summary>
    static void ValidateAndSetHeader(ApiRequest request, string name, string? value)
    {
        if (string.IsNullOrEmpty(value))
            throw new InvalidOperationException($"{name} cannot be null or empty!");
        request.SetHeader(name, value);
    }

    /// <summary>
    /// The first interceptor that returns a mock wins, and null from all of them lets the request
    /// go to the messenger. The mock's ApiError is packed like a server's, so a mocked 422 reaches
    /// OnError by the usual path.
    /// </summary>
    ApiResponse? Intercept(ApiRequest request)
    {
        if (!AppInfo.IsDebugBuild)
            return null;
        foreach (var interceptor in RequestInterceptors)
        {
            if (interceptor.Intercept(request) is { } mock)
                return new ApiResponse(
                    request, mock.StatusCode, new HttpHeaders(), options.ErrorSerializer.Serialize(mock.ApiError), 0,
                    isMocked: true);
        }
        return null;
    }
}
