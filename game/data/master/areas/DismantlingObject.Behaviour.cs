/*
 * Lets a dismantling object and its positions stand where the planning, wasteland and editor
 * interfaces are expected, mostly by passing on the fields of the records. GetWastelandId gives
 * DismantlingObjectId on both classes, so a position can be matched with its object. Both turn
 * UsePositionInfos into plain grid points, and a null list becomes an empty array.
 */
namespace Mewkin2.Net;

public partial class DismantlingObject : IPlanningData, IWastelandData, IWastelandEditorObjectData
{
    static readonly Vector2Int EditorSize = new(2, 2);

    public string DispName => Name;

    /// <summary>The grid points it covers.</summary>
    public Vector2Int[] UsePositions => Array.ConvertAll(UsePositionInfos ?? [], position => position.Point);

    public ItemAmount[] PlanningRequireItems => RequiredItemAmounts;
    public int GetRequireCoin() => RequiredCoin;

    public int GetAreaId() => AreaId;
    public string GetAssetName() => AssetName;
    public PositionInfo GetPositionInfo() => PositionInfo;
    public Vector2Int Position => PositionInfo.Point;

    public int GetWastelandId() => DismantlingObjectId;
    public string GetName() => Name;
    public Vector2Int GetSize() => EditorSize;
    public WastelandEditor.WastelandType GetWastelandType() => WastelandEditor.WastelandType.DismantlingObject;
}

public partial class DismantlingObjectPosition : IWastelandPosition
{
    /// <summary>
    /// Built on the first read and then kept: a later change of UsePositionInfos is not seen, and
    /// GetUsePositions hands the same array to each caller.
    /// </summary>
    Vector2Int[] UsePositions => field ??= Array.ConvertAll(UsePositionInfos ?? [], position => position.Point);

    public int GetId() => Id;
    public int GetWastelandId() => DismantlingObjectId;
    public WastelandEditor.WastelandType GetWastelandType() => WastelandEditor.WastelandType.DismantlingObject;
    public PositionInfo GetPositionInfo() => PositionInfo;
    public bool GetUseUniquePos() => UseUniquePos;
    public Vector2Int[] GetUsePositions() => UsePositions;
    public DirectionType GetDirectionType() => DirectionType.Specify;
    public AreaPositionObject[]? GetPreviousObjects() => PreviousObjects;
}
