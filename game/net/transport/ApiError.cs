/*
 * Carries the server's error body to listeners: as plain data for status 422, and wrapped in
 * ApiResponseException for other error statuses.
 */
namespace Vorneth.Net;

/// <summary>Why the server refused a call.</summary>
[Serializable]
public class ApiError
{
    public string Message = "";
    public int Code;
    public int Type;
    public string File = "";
    public int Line;
    public string Trace = "";

    public static ApiError Empty => new();
}

public sealed class ApiResponseException(ApiError error) : Exception(error.Message)
{
    public ApiError Error { get; } = error;
}
