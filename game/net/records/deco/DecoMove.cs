/*
 * Moves a decoration, identified by its old and new positions, and returns decoration positions.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class DecoMoveRequest
{
    public PositionInfo PositionInfo;
    public PositionInfo PositionInfoFrom;
}

[Serializable]
public partial class DecoMoveResponse : AppResponse
{
    public DecoPosition[]? DecoPositionInfo;
}
