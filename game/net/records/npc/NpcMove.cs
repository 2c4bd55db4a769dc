/*
 * Moves an NPC from one position to another; the answer holds a single position, not a list.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class NpcMoveRequest
{
    public int NpcId;
    public PositionInfo PositionInfo;
    public PositionInfo PositionInfoFrom;
}

[Serializable]
public partial class NpcMoveResponse : AppResponse
{
    public NpcPosition? NpcPositionInfo;
}
