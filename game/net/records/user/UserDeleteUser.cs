/*
 * An empty request whose answer tells whether the deletion is completed.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserDeleteUserRequest;

[Serializable]
public partial class UserDeleteUserResponse : AppResponse
{
    public bool IsCompleted;
}
