namespace Vorneth.Net;

public class RequestDelayHandler
{
    /// <summary>How long a call waits before it is sent.</summary>
    public virtual float GetSeconds(Api api, ApiRequest request, int level) => Random.Shared.NextSingle() * level;
}
