namespace Vorneth.Net;

/// <summary>An answer that no server gave.</summary>
public sealed class ApiResponseMock(int statusCode, ApiError? apiError)
{
    public static ApiError DefaultApiError => new() { Message = "Default Mock Message" };

    public int StatusCode { get; } = statusCode;
    public ApiError ApiError { get; } = apiError ?? DefaultApiError;

    public static ApiResponseMock Error(ApiError? apiError = null) => new(HttpStatusCode.UnprocessableEntity, apiError);
    public static ApiResponseMock Exception(ApiError? apiError = null) => new(HttpStatusCode.InternalServerError, apiError);
}

/// <summary>Answers requests itself, in builds for developers, to see how the game takes errors.</summary>
public class RequestInterceptor
{
    public virtual ApiResponseMock? Intercept(ApiRequest request) => null;
}

/// <summary>Answers the next so many requests whose address holds a text.</summary>
public sealed class UrlMatchInterceptor(string? match, ApiResponseMock mock, int times) : RequestInterceptor
{
    int times = times;

    public UrlMatchInterceptor(ApiResponseMock mock, int times) : this(null, mock, times) { }

    public bool IsMatch(Uri uri) => string.IsNullOrEmpty(match) || uri.ToString().Contains(match, StringComparison.Ordinal);

    public override ApiResponseMock? Intercept(ApiRequest request)
    {
        if (times < 1 || !IsMatch(request.Uri))
            return null;
        times--;
        return mock;
    }
}
