namespace Vorneth.Net;

/// <summary>One call to the server: where it goes, how it travels, and who hears of its outcome.</summary>
public abstract class Api
{
    public HttpMethod Method;
    public string Path = "";

    /// <summary>The call carries the player's token.</summary>
    public bool Authorize;

    /// <summary>The call tells which content the client has.</summary>
    public bool CheckAssetBundleManifest;

    /// <summary>An error status ends the call like any answer.</summary>
    public bool IgnoreError;

    /// <summary>Tells the player of a refusal, in place of the server's own words.</summary>
    public Func<Task>? TellRefusal;

    /// <summary>Without them the handler's own time-outs hold.</summary>
    public TimeSpan? ConnectTimeout, Timeout;

    /// <summary>Holds the call back for up to so many seconds, so that not all players send at once.</summary>
    public int? RequestDelayLevel;

    public ApiHandler.EventDelegate<ApiRequestEventArgs>? OnBeforeSend;
    public ApiHandler.EventDelegate<ApiResponseEventArgs>? OnResponse;
    public ApiHandler.EventDelegate<ApiTimeoutEventArgs>? OnTimeout;
    public ApiHandler.EventDelegate<ApiErrorEventArgs>? OnError;
    public ApiHandler.EventDelegate<ApiExceptionEventArgs>? OnException;
    public ApiHandler.EventDelegate<ApiResponseEventArgs>? OnComplete;

    /// <summary>Calls it when the server has done what it was asked, before its answer changes anything.</summary>
    public void BeforeAnswer(Action then) => OnResponse += answer =>
    {
        if (answer.Response.IsSuccess)
            then();
    };
}

/// <inheritdoc/>
public abstract class Api<TRequestData, TResponseData> : Api where TRequestData : new()
{
    protected Api(HttpMethod method, string path, bool authorize = false, bool checkAssetBundleManifest = false)
    {
        Method = method;
        Path = path;
        Authorize = authorize;
        CheckAssetBundleManifest = checkAssetBundleManifest;
    }

    public TRequestData Param = new();
    public Action<TResponseData?>? OnSuccess;
}
