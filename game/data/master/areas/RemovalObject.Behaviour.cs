/*
 * Gives the wasteland editor one view of removable objects and of their positions, both as
 * NormalWasteland and tied by RemovalObjectId.
 */
namespace Mewkin2.Net;

public partial class RemovalObject : IWastelandEditorObjectData
{
    public int GetWastelandId() => RemovalObjectId;
    public string GetName() => Name;
    public string GetAssetName() => AssetName;
    public WastelandEditor.WastelandType GetWastelandType() => WastelandEditor.WastelandType.NormalWasteland;

    public Vector2Int GetSize()
    {
        // The size class becomes the side of a square: M gives 10 by 10. A number without an arm
        // of its own falls to 36.
        var cells = (FacilitySize)Size switch
        {
            FacilitySize.SS => 4,
            FacilitySize.S => 8,
            FacilitySize.M => 10,
            FacilitySize.L => 12,
            _ => 36,
        };
        return new Vector2Int(cells, cells);
    }
}

public partial class RemovalObjectPosition : IWastelandPosition
{
    public int GetId() => Id;
    public int GetWastelandId() => RemovalObjectId;
    public WastelandEditor.WastelandType GetWastelandType() => WastelandEditor.WastelandType.NormalWasteland;
    public PositionInfo GetPositionInfo() => PositionInfo;
    public bool GetUseUniquePos() => false;
    /// <summary>
    /// Consistent with GetUseUniquePos, which is false: there are no cells of its own to list.
    /// </summary>
    public Vector2Int[]? GetUsePositions() => null;
    public DirectionType GetDirectionType() => DirectionType;
    public AreaPositionObject[]? GetPreviousObjects() => null;
}
