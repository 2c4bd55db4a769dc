/*
 * Sends the id of a profile icon; the answer adds no fields here.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserChangeProfileIconRequest
{
    public int ProfileIconId;
}

[Serializable]
public partial class UserChangeProfileIconResponse : AppResponse;
