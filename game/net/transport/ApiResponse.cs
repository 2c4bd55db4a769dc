/*
 * Holds one answer, real or mocked, and sorts its status for ResponseRoutine. A null body becomes
 * an empty array, so readers need no null check.
 */
namespace Vorneth.Net;

public sealed class ApiResponse(
    ApiRequest request, int statusCode, HttpHeaders headers, byte[]? rawData, long elapsedMilliseconds, bool isMocked = false)
{
    public ApiRequest Request { get; } = request;

    /// <summary>0 when no answer came.</summary>
    public int StatusCode { get; } = statusCode;

    public HttpHeaders Headers { get; } = headers;
    public byte[] RawData { get; } = rawData ?? [];
    public long ElapsedMilliseconds { get; } = elapsedMilliseconds;
    public bool IsMocked { get; } = isMocked;

    /// <summary>
    /// 204 and 304 count as success, 302 does not.
    /// </summary>
    public bool IsSuccess => StatusCode is >= 200 and <= 299 or HttpStatusCode.NotModified;
    public bool IsTimeout => StatusCode == HttpStatusCode.ConnectionTimeout;

    /// <summary>
    /// Stands in when sending failed; its status makes IsTimeout true.
    /// </summary>
    public static ApiResponse None(ApiRequest request, long elapsedMilliseconds = 0)
        => new(request, HttpStatusCode.ConnectionTimeout, new HttpHeaders(), null, elapsedMilliseconds);
}
