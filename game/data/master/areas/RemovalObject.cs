namespace Mewkin2.Net;

/// <summary>A removable piece of wasteland, for the wasteland editor.</summary>
[Serializable]
public partial class RemovalObject
{
    public int RemovalObjectId;
    public int AreaId;
    public string Name;
    public string AssetName;
    public int Size; // a size class
    public int ItemId;
    public int Amount;
    public int Exp;
    public int Coin;
}

[Serializable]
public partial class RemovalObjectPosition
{
    public int Id;
    public int RemovalObjectId;
    public DirectionType DirectionType;
    public PositionInfo PositionInfo;
}
