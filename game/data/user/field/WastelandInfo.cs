namespace Mewkin2.Net;

/// <summary>A piece of wasteland that can be cleared.</summary>
[Serializable]
public partial class WastelandInfo
{
    public int RemovalObjectId;
    public int AreaId;
    public string AssetName;
    public ItemAmount RemovalItemAmount;
    public int RequiredCoin;
    public PositionInfo? PositionInfo;
}
