using Vorneth.Net;

namespace Mewkin2;

/// <summary>One call of the game from its first attempt to its last. It listens to the endpoint until it is disposed.</summary>
sealed class ApiCall<TRequestData, TResponseData> : IDisposable where TRequestData : new()
{
    readonly Api<TRequestData, TResponseData> api;
    readonly Action<TResponseData?>? callerOnSuccess;
    TaskCompletionSource<ApiResponse?> completion = new();
    string? idempotencyKey;

    public ApiCall(Api<TRequestData, TResponseData> api)
    {
        this.api = api;
        callerOnSuccess = api.OnSuccess;
        api.OnSuccess = data => Data = data;
        api.OnBeforeSend += SetHeaders;
        api.OnError += Fail;
        api.OnException += Fail;
        api.OnTimeout += Fail;
        api.OnComplete += Complete;
    }

    /// <summary>How often the player had the call sent again.</summary>
    public int Retries { get; set; }

    public TResponseData? Data { get; private set; }
    public NetworkManager.NetworkException? Failure { get; private set; }

    /// <summary>The answer, or none when the handler went away with the call in its queue.</summary>
    public async Task<ApiResponse?> Send(ApiHandler handler)
    {
        (Data, Failure) = (default, null);
        var attempt = completion = new();
        using var closed = handler.Handler.DestroyToken.Register(() => attempt.TrySetResult(null), useSynchronizationContext: true);
        handler.Request(api);
        return await attempt.Task;
    }

    public void Succeed() => callerOnSuccess?.Invoke(Data);

    void SetHeaders(ApiRequestEventArgs args)
    {
        var request = args.Request;
        request.SetHeader("fixed-data-version", FileSaveData.Create(NetworkManager.Key_SaveFixedDataVersion).GetData());
        if (api.Authorize && api.Method == HTTPMethods.Post && ServerDataManager.IsValid && ServerDataManager.I.User is not null)
            request.SetHeader("X-Rxumea", NetworkManager.EncryptHeaderHash(Convert.ToBase64String(request.RawData!)));
        if (api.Method > HTTPMethods.Head)
            request.SetHeader("Idempotency-Key", idempotencyKey ??= request.Headers.GetFirst("Idempotency-Key"));
        if (Retries > 0)
            request.SetHeader("Retry-Count", $"{Retries}");
    }

    void Fail<TArgs>(TArgs args) where TArgs : ApiFailureEventArgs => Failure = new NetworkManager.ApiException<TArgs>(args);

    void Complete(ApiResponseEventArgs args)
    {
        // Whatever the player decides, the next call need not wait for it.
        (args as IApiDequeueableEventArgs)?.DequeueRequest();
        completion.TrySetResult(args.Response);
    }

    public void Dispose()
    {
        api.OnSuccess = callerOnSuccess;
        api.OnBeforeSend -= SetHeaders;
        api.OnError -= Fail;
        api.OnException -= Fail;
        api.OnTimeout -= Fail;
        api.OnComplete -= Complete;
    }
}
