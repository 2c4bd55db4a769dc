namespace Vorneth.Net;

public enum HttpMethod : byte { Get = 0, Head = 1, Post = 2, Put = 3, Delete = 4, Patch = 5 }

/// <summary>The methods as endpoints name them.</summary>
public static class HTTPMethods
{
    public const HttpMethod Get = HttpMethod.Get;
    public const HttpMethod Head = HttpMethod.Head;
    public const HttpMethod Post = HttpMethod.Post;
    public const HttpMethod Put = HttpMethod.Put;
    public const HttpMethod Delete = HttpMethod.Delete;
    public const HttpMethod Patch = HttpMethod.Patch;
}
