/*
 * Turns an answer into callbacks and then frees or repeats the head of the queue. HandleResponse
 * lets in only an answer to the current request and starts ResponseRoutine, which sorts it into
 * success, automatic retry, ignored error, timeout, refusal or exception. Success and ignored
 * errors end by dequeuing, while the other failures go through HandleFailure, where a listener may
 * hold the queue until it decides. Callbacks run through HandleEventCallbacks, so one that throws
 * is reported and the rest still run.
 */
using System.Collections;

namespace Vorneth.Net;

/// <summary>What becomes of a call once its answer is there.</summary>
public sealed partial class ApiHandler
{
    void HandleResponse<TRequestData, TResponseData>(Api<TRequestData, TResponseData> api, ApiResponse response) where TRequestData : new()
    {
        // Requests are compared by identity. ResetQueue sets current to null, so an answer that
        // arrives after it is dropped here.
        if (IsGone || response.Request != current)
            return;
        options.Logger.LogResponse(response, options.Serializer);
        StartRoutine(ResponseRoutine(api, response));
    }

    /// <summary>
    /// The order of the branches matters: a 502 is repeated even when IgnoreError is set, and its
    /// owner hears of it only once Check refuses another try.
    /// </summary>
    IEnumerator ResponseRoutine<TRequestData, TResponseData>(
        Api<TRequestData, TResponseData> api, ApiResponse response) where TRequestData : new()
    {
        if (response.IsSuccess)
        {
            var unpacker = new DataUnpacker<TResponseData>(options.Serializer, response.RawData);
            yield return unpacker;
            if (unpacker.IsSuccess)
                HandleSuccess(api, response, unpacker.Data);
            else
                HandleException(api, response, unpacker.Exception!);
        }
        else if (options.AutoRetryHandler.Check(api, response, requestQueue))
        {
            yield return options.AutoRetryHandler.Wait(api, response, requestQueue);
            // Makes HandleBeforeSend skip the before-send listeners, as the headers they set are
            // still on this same request.
            response.Request.IsAutoRetrying = true;
            requestQueue.RetryCurrent();
        }
        else if (api.IgnoreError)
            HandleIgnoreError(api, response);
        else if (response.IsTimeout && OnTimeoutGlobal is not null)
            HandleTimeout(api, response);
        else
        {
            // Only 422 reaches OnError. A 500 with a readable body becomes an ApiResponseException
            // for OnException, and an unreadable body goes there with the unpacker's exception. A
            // timeout also comes this way while OnTimeoutGlobal has no listener.
            var unpacker = new DataUnpacker<ApiError>(options.ErrorSerializer, response.RawData);
            yield return unpacker;
            if (!unpacker.IsSuccess)
                HandleException(api, response, unpacker.Exception!);
            else if (response.StatusCode == HttpStatusCode.UnprocessableEntity)
                HandleError(api, response, unpacker.Data ?? ApiError.Empty);
            else
                HandleException(api, response, new ApiResponseException(unpacker.Data ?? ApiError.Empty));
        }
    }

    /// <summary>
    /// The new token is stored first, so listeners and the next call see it. Data is synchronized
    /// in the before-success round, so OnSuccess finds it up to date. Dequeuing comes last because
    /// it sends the next call.
    /// </summary>
    void HandleSuccess<TRequestData, TResponseData>(
        Api<TRequestData, TResponseData> api, ApiResponse response, TResponseData? data) where TRequestData : new()
    {
        if (response.Headers.GetFirstOrNull("Authorization") is { } authorization)
            AccessToken = authorization.Replace("Bearer ", "");
        var args = new ApiResponseEventArgs(response);
        HandleEventCallbacks(api.OnResponse, OnResponseGlobal, args);
        HandleEventCallbacks(null, OnBeforeSuccessGlobal, new ApiBeforeSuccessEventArgs(data));
        HandleEventCallbacks(_ => api.OnSuccess?.Invoke(data), null, args);
        HandleEventCallbacks(api.OnComplete, OnCompleteGlobal, args);
        requestQueue.DequeueCurrent();
    }

    /// <summary>
    /// OnSuccess is not called here, so an owner that ignores errors learns of the end through
    /// OnResponse or OnComplete.
    /// </summary>
    void HandleIgnoreError(Api api, ApiResponse response)
    {
        var args = new ApiResponseEventArgs(response);
        HandleEventCallbacks(api.OnResponse, OnResponseGlobal, args);
        HandleEventCallbacks(api.OnComplete, OnCompleteGlobal, args);
        requestQueue.DequeueCurrent();
    }

    void HandleTimeout(Api api, ApiResponse response)
        => HandleFailure(api, api.OnTimeout, OnTimeoutGlobal, new ApiTimeoutEventArgs(response, requestQueue));

    void HandleError(Api api, ApiResponse response, ApiError error)
        => HandleFailure(api, api.OnError, OnErrorGlobal, new ApiErrorEventArgs(response, error, requestQueue));

    void HandleException(Api api, ApiResponse response, Exception exception)
    {
        // Without a listener the exception would vanish, so it is reported before HandleFailure
        // gives the call up.
        if (api.OnException is null && OnExceptionGlobal is null)
            Faults.Report(exception, this, api.Path);
        HandleFailure(api, api.OnException, OnExceptionGlobal, new ApiExceptionEventArgs(response, exception, requestQueue));
    }

    /// <summary>
    /// A listener decides whether the call is sent again or given up, now or later. Where nobody listens, or the
    /// listener itself fails, the call is given up, or it would hold up all others for ever.
    /// </summary>
    void HandleFailure<TArgs>(
        Api api, EventDelegate<TArgs>? own, EventDelegate<TArgs>? global, TArgs args) where TArgs : ApiFailureEventArgs
    {
        HandleEventCallbacks(api.OnResponse, OnResponseGlobal, args);
        bool isHeard = HandleEventCallbacks(own, global, args);
        // Runs after each reported failure, even when a listener has just asked for a retry, so
        // one call can complete several times.
        HandleEventCallbacks(api.OnComplete, OnCompleteGlobal, args);
        if (!isHeard && args.IsUndecided)
            args.DequeueRequest();
    }

    /// <summary>True when somebody took note. A listener that fails keeps neither the others nor the queue from going on.</summary>
    bool HandleEventCallbacks<TArgs>(EventDelegate<TArgs>? own, EventDelegate<TArgs>? global, TArgs args) where TArgs : ApiEventArgs
    {
        bool isHeard = false;
        foreach (var listener in Delegate.EnumerateInvocationList(own))
            isHeard |= Tell(listener, args);
        if (args.ExecuteGlobal)
        {
            foreach (var listener in Delegate.EnumerateInvocationList(global))
                isHeard |= Tell(listener, args);
        }
        // PreventGlobal holds for one round: without this, stopping OnResponseGlobal would also
        // stop OnCompleteGlobal, which gets the same object.
        args.ResetFlags();
        return isHeard;
    }

    bool Tell<TArgs>(EventDelegate<TArgs> listener, TArgs args)
    {
        try
        {
            listener(args);
            return true;
        }
        catch (Exception error)
        {
            Faults.Report(error, this, typeof(TArgs).Name);
            return false;
        }
    }

    /// <summary>
    /// Setup subscribes this only when there is a synchronizer, so the field is not null here.
    /// </summary>
    void HandleSyncDataBundle(ApiBeforeSuccessEventArgs args)
    {
        if (args.Data is ISyncDataResponse response)
            dataSynchronizer!.Sync(response);
    }
}
