namespace Mewkin2.Net;

/// <summary>Where a placed object stands.</summary>
[Serializable]
public class PositionInfo
{
    public int PosX;
    public int PosY;
    public int Direction; // degrees about the vertical axis: 0, 90, 180 or 270
    public int ParkId;
    public string? UserAreaPositionId; // the player's placement record, where there is one

    public PositionInfo() { }

    public PositionInfo(Vector2Int point, DecoManager.DirectionType direction, int parkId)
        : this(point, (int)direction * 90, parkId) { }

    public PositionInfo(Vector2Int point, int degrees, int parkId) => Set(point, degrees, parkId);

    public void Set(Vector2Int point, int degrees, int parkId)
    {
        PosX = point.X;
        PosY = point.Y;
        Direction = degrees;
        ParkId = parkId;
    }

    public Vector2Int Point => new(PosX, PosY);

    public bool IsEqual(PositionInfo other) => Point == other.Point;

    public bool IsEqualCompletely(PositionInfo other) => IsEqual(other) && Direction == other.Direction;

    /// <summary>The yaw of the model, which looks the other way.</summary>
    public float GetRotationY() => Direction + 180;
}
