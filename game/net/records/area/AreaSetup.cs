/*
 * Sends positions for one area and gets back the wastelands, either list possibly null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class AreaSetupRequest
{
    public int AreaId;
    public PositionInfo[]? PositionInfoList;
}

[Serializable]
public partial class AreaSetupResponse : AppResponse
{
    public WastelandInfo[]? WastelandInfoList;
}
