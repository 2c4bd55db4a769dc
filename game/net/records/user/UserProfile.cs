/*
 * An empty request answered with the player's records, or null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserProfileRequest;

[Serializable]
public partial class UserProfileResponse : AppResponse
{
    public UserRecord[]? UserRecords;
}
