namespace Vorneth.Net;

/// <summary>A call made ready for the wire. Every repetition of the call sends this same request.</summary>
public sealed class ApiRequest
{
    const string MessagePack = "application/msgpack";
    const int IdempotencyKeyLength = 16;

    public ApiRequest(HttpMethod method, Uri uri, byte[]? rawData)
    {
        Method = method;
        Uri = uri;
        RawData = rawData;
        AddHeader("Accept", MessagePack);
        if (method > HttpMethod.Head)
        {
            AddHeader("Content-Type", MessagePack);
            AddHeader("Idempotency-Key", RandomString.Generate(IdempotencyKeyLength));
        }
        AddHeader("User-Agent", UserAgent.Value);
    }

    public HttpMethod Method { get; }
    public Uri Uri { get; }
    public HttpHeaders Headers { get; } = new();
    public byte[]? RawData { get; }
    public Uri? Proxy { get; set; }
    public TimeSpan? ConnectTimeout { get; set; }
    public TimeSpan? Timeout { get; set; }

    /// <summary>The handler repeats the request by itself, without telling anybody.</summary>
    public bool IsAutoRetrying { get; set; }

    public void AddHeader(string name, string value) => Headers.Add(name, value);
    public void SetHeader(string name, string value) => Headers.Set(name, value);
    public bool RemoveHeader(string name) => Headers.Remove(name);
}
