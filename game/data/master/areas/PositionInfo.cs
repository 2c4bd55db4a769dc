namespace Mewkin2.Net;

/// <summary>Where a placed object stands.</summary>
[Serializable]
public partial class PositionInfo
{
    public int PosX;
    public int PosY;
    public int Direction; // degrees about the vertical axis: 0, 90, 180 or 270
    public int ParkId;
    public string? UserAreaPositionId; // the player's placement record, where there is one

    public PositionInfo() { }
}
