namespace Mewkin2;

public partial class NetworkManager
{
    public class NetworkException : Exception;

    /// <summary>The call failed; the data tell how.</summary>
    public class ApiException<T>(T apiData) : NetworkException
    {
        public T ApiData { get; } = apiData;
    }

    /// <summary>The server said yes and sent nothing.</summary>
    public class PerserException(string path) : NetworkException
    {
        public string Path { get; } = path;
    }

    /// <summary>The player was told; the game goes on where it is.</summary>
    public class NotifyException : NetworkException;
}
