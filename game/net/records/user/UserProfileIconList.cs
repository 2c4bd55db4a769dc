/*
 * An empty request answered with profile icon ids, or null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserProfileIconListRequest;

[Serializable]
public partial class UserProfileIconListResponse : AppResponse
{
    public int[]? ProfileIconIds;
}
