using Vorneth.Net;

namespace Mewkin2;

public partial class NetworkManager
{
    public class NetworkException(string? message = null) : Exception(message), IToldFailure;

    /// <summary>The call failed; the data tell how.</summary>
    public class ApiException<T>(T apiData)
        : NetworkException($"{apiData.Response.Request.Uri.AbsolutePath} ended with status {apiData.Response.StatusCode}")
        where T : ApiFailureEventArgs
    {
        public T ApiData { get; } = apiData;
    }

    /// <summary>The server said yes and sent nothing.</summary>
    public class PerserException(string path) : NetworkException($"{path} sent nothing")
    {
        public string Path { get; } = path;
    }

    /// <summary>The player was told; the game goes on where it is.</summary>
    public class NotifyException : NetworkException;
}
