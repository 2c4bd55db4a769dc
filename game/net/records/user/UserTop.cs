/*
 * An empty request answered with the server's time, packed as epoch by default.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserTopRequest;

[Serializable]
public partial class UserTopResponse : AppResponse
{
    public DateTime ServerTime;
}
