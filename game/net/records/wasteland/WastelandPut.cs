/*
 * Sends several positions in one area; the answer's wasteland list may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class WastelandPutRequest
{
    public int AreaId;
    public PositionInfo[]? PositionInfoList;
}

[Serializable]
public partial class WastelandPutResponse : AppResponse
{
    public WastelandInfo[]? WastelandInfoList;
}
