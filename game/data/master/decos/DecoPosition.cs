/*
 * Ties a player's decoration, by UserDecoId, to its place on the island.
 */
namespace Mewkin2.Net;

/// <summary>A decoration as it stands on the island.</summary>
[Serializable]
public partial class DecoPosition
{
    public string UserDecoId;
    public PositionInfo PositionInfo;

    public DecoPosition() { }

    public DecoPosition(string userDecoId, Vector2Int point, DecoManager.DirectionType direction, int parkId)
    {
        UserDecoId = userDecoId;
        // The quarter turn is stored as degrees: Right, 1, becomes 90.
        PositionInfo = new PositionInfo(point, direction, parkId);
    }
}
