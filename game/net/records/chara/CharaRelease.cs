/*
 * Releases several Mewkins in one request, each by its own id.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class CharaReleaseRequest
{
    public string[]? UserCharaIds;
}

[Serializable]
public partial class CharaReleaseResponse : AppResponse;
