/*
 * Presents a piece of wasteland to the planning code: clearing it takes one item entry and coins,
 * but no points.
 */
namespace Mewkin2.Net;

public partial class WastelandInfo : IWastelandData, IPlanningData
{
    public int GetAreaId() => AreaId;
    public string GetAssetName() => AssetName;
    public PositionInfo GetPositionInfo() => PositionInfo!;
    public Vector2Int Position => PositionInfo?.Point ?? default;

    /// <summary>
    /// Built at first read and reused, so replacing RemovalItemAmount later doesn't show here.
    /// </summary>
    public ItemAmount[] PlanningRequireItems => field ??= [RemovalItemAmount];
    public int GetRequireCoin() => RequiredCoin;

    public bool IsRequirePoint => false;
    public string DispName => "小さい障害物";
}
