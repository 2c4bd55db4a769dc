namespace Mewkin2.Net;

public partial class DecoPosition
{
    /// <summary>A decoration that the player doesn't own: it gets a record of its own, which no store holds.</summary>
    public DecoPosition(int decoId, Vector2Int point, DecoManager.DirectionType direction, int parkId)
        : this(UserDeco.CreateInternalDeco(decoId).UserDecoId, point, direction, parkId) => DecoId = decoId;

    /// <summary>0 as long as the player's record has not arrived.</summary>
    public int DecoId
    {
        get => field != 0 ? field : field = ServerDataManager.I.UserDeco.Get(UserDecoId)?.DecoId ?? 0;
        set;
    }
}
