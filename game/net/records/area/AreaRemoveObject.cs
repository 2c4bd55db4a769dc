/*
 * Removes objects by position, several in one request if need be.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class AreaRemoveObjectRequest
{
    public PositionInfo[]? PositionInfo;
}

[Serializable]
public partial class AreaRemoveObjectResponse : AppResponse;
