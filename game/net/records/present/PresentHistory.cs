/*
 * Reads past presents page by page; PageCount tells how far to go.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PresentHistoryRequest
{
    public int Page;
}

[Serializable]
public partial class PresentHistoryResponse : AppResponse
{
    public UserPresent[]? UserPresents;
    public int PageCount;
}
