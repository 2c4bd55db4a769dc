/*
 * Reads presents page by page; PresentReceive later takes ids of those chosen.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PresentListRequest
{
    public int Page;
}

[Serializable]
public partial class PresentListResponse : AppResponse
{
    public UserPresent[]? UserPresents;
    public int PageCount;
}
