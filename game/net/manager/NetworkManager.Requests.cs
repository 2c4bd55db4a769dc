/*
 * Carries a call to its outcome. The public entries lead to the private RequestAsync, which sends
 * over a handler, has IsSettled judge the response and loops until the call is settled or fails.
 * IsSettled has AskForRetry turn a failure into another try or an exception, and hands the token's
 * state to TakeNoteOfToken. Init may dispose the handlers between two tries, so the loop checks
 * its handler before each one.
 */
using System.Diagnostics;
using Mewkin2.Net;
using Vorneth.Net;

namespace Mewkin2;

/// <summary>A call's way from the feature that makes it to the response that it gets.</summary>
public partial class NetworkManager
{
    /// <summary>
    /// Each running RequestAsync takes one hold; AwaitAnswers waits until none is left.
    /// </summary>
    readonly Holds underway = new();

    protected override void OnEnable() => AppLife.Leaving += AwaitAnswers;
    protected override void OnDisable() => AppLife.Leaving -= AwaitAnswers;

    /// <summary>Whatever the player has just done reaches the server before the program ends.</summary>
    async Task AwaitAnswers()
    {
        // Some of it sets out only in the next frame.
        await Wait.NextFrame(DestroyToken);
        await Wait.Until(() => !underway.Any, DestroyToken);
    }

    /// <returns>Null when the server refused it; the player was told why.</returns>
    public static async Task<TResponse?> Ask<TRequest, TResponse>(Api<TRequest, TResponse> api) where TRequest : new()
        where TResponse : class
    {
        try
        {
            // Only NotifyException becomes null; other failures reach the caller.
            return await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
        }
        catch (NetworkManager.NotifyException)
        {
            return null;
        }
    }

    public void Request<TRequestData, TResponseData>(Api<TRequestData, TResponseData> api, bool isShield) where TRequestData : new()
        => RequestAsync(api, isShield).Forget();

    public async IFuture<TResponseData> RequestAwaitable<TRequestData, TResponseData>(Api<TRequestData, TResponseData> api, bool isSheild)
        where TRequestData : new()
        => await RequestAsync(api, isSheild);

    public Task<TResponseData> RequestAsync<TRequestData, TResponseData>(Api<TRequestData, TResponseData> api, bool isShield)
        where TRequestData : new()
        => RequestAsync(api, isShield, HandlerFor(api));

    async Task<TResponseData> RequestAsync<TRequestData, TResponseData>(
        Api<TRequestData, TResponseData> api, bool isShield, ApiHandler handler)
        where TRequestData : new()
    {
        // Taken before the first await, after which the stack no longer shows who made the call.
        var caller = new StackTrace(skipFrames: 1);
        // The three are disposed in reverse order, so this hold goes last, after the end of
        // loading was announced.
        using var way = underway.Take();
        using var scope = new LoadingScope(api.IgnoreError, isShield);
        using var call = new ApiCall<TRequestData, TResponseData>(api);
        while (true)
        {
            // SuccessorFor throws when the replacement is disposed too. That happens outside the
            // try, so a cancelled call is neither reported nor sends the player to the title
            // again.
            if (handler.IsDisposed)
                handler = SuccessorFor(api);
            var response = await call.Send(handler);
            // Without a response there is nothing to judge: the handler is checked again, and
            // Retries stays as it is.
            if (response is null)
                continue;
            try
            {
                if (await IsSettled(call, api, response, handler))
                    return call.Data!;
            }
            catch (NetworkException failure) when (failure is not NotifyException)
            {
                Faults.Report($"{api.Path} failed with status {response.StatusCode}: {Explain(failure).Message}\n{Callers.Tell(caller)}");
                // Other calls on this handler find it disposed and look for a successor; unless
                // Init has made a live one, they are cancelled.
                handler.Dispose();
                ServiceLocator<ITitleReturn>.Instance?.ReturnTitle();
                throw;
            }
            call.Retries++;
        }
    }

    /// <summary>The handlers are made anew whenever the token or the content changes.</summary>
    ApiHandler SuccessorFor(Api api)
        => HandlerFor(api) is { IsDisposed: false } successor
            ? successor
            : throw new OperationCanceledException($"{api.Path}: the game returns to the title");

    /// <summary>False when the call is to be sent again.</summary>
    async Task<bool> IsSettled<TRequestData, TResponseData>(
        ApiCall<TRequestData, TResponseData> call, Api api, ApiResponse response, ApiHandler handler) where TRequestData : new()
    {
        try
        {
            // A refusal of this type counts as settled, but neither Apply nor Succeed runs for it.
            if (call.Failure is ApiException<ApiErrorEventArgs> { ApiData.Error.Type: (int)ErrorType.IgnoreError })
                return true;
            // A wish to retry gives false, which makes RequestAsync send again; otherwise the
            // failure is thrown and ends the call.
            if (call.Failure is { } failure)
                return await AskForRetry(failure, api.TellRefusal) ? false : throw failure;
            if (api.IgnoreError && !response.IsSuccess)
                return true;
            if (call.Data is null)
                throw new PerserException(api.Path);
            // Comes before Succeed, so whoever hears of the success finds the game's data up to
            // date.
            if (call.Data is AppResponse appResponse)
                Apply(appResponse);
            call.Succeed();
            return true;
        }
        finally
        {
            // In the finally, so that an Unauthorized response is noted even when the call throws,
            // and a new token is in place before another try.
            await TakeNoteOfToken(api, response, handler);
        }
    }

    static async Task<bool> AskForRetry(NetworkException failure, Func<Task>? tellRefusal)
    {
        // A Notification goes to the call's own tellRefusal if it has one, and NotifyException
        // then spares the player the title. Without one it goes to OnError like other types. With
        // no subscriber the answer is false, so the failure stands.
        var (type, message, code) = Explain(failure);
        if (type == ErrorType.Notification && tellRefusal is not null)
        {
            await tellRefusal();
            throw new NotifyException();
        }
        return OnError is { } ask && await ask(type, message, code);
    }

    /// <summary>
    /// A type from the server that the enum doesn't name passes through as its number. Failures
    /// matching none of the first three cases count as Retryable.
    /// </summary>
    static (ErrorType Type, string? Message, int Code) Explain(NetworkException failure) => failure switch
    {
        ApiException<ApiErrorEventArgs> { ApiData.Error: var error } => ((ErrorType)error.Type, error.Message, error.Code),
        ApiException<ApiExceptionEventArgs> { ApiData.Exception: var exception } => (ErrorType.Default, exception.Message, 0),
        PerserException => (ErrorType.Default, "the response is empty", 0),
        _ => (ErrorType.Retryable, null, 0),
    };

    /// <summary>A new player's token comes with the answer to the registration.</summary>
    async Task TakeNoteOfToken(Api api, ApiResponse response, ApiHandler handler)
    {
        if (response.StatusCode == HttpStatusCode.Unauthorized)
            UserAuth.OnRefused();
        else if (response.IsSuccess && api.Authorize)
            UserAuth.OnAccepted();

        // Only a client without a token takes one over here. Init stores it and makes the handlers
        // anew with it, keeping the content's manifest.
        if (response.IsSuccess && response.Headers.Contains("Authorization") && string.IsNullOrEmpty(UserAuth.AuthToken))
            await Init(handler.AssetBundleManifest, handler.AccessToken);
    }
}
