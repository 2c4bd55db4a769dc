/*
 * Sends a name, possibly null, to register the user.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserRegisterRequest
{
    public string? Name;
}

[Serializable]
public partial class UserRegisterResponse : AppResponse;
