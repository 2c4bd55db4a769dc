using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A piece of wasteland in an area.</summary>
public interface IWastelandData
{
    int GetAreaId();
    string GetAssetName();
    PositionInfo GetPositionInfo();
    Vector2Int Position { get; }
}

/// <summary>A piece of wasteland as the wasteland editor lists it.</summary>
public interface IWastelandEditorObjectData
{
    int GetWastelandId();
    string GetName();
    string GetAssetName();
    Vector2Int GetSize();
    WastelandEditor.WastelandType GetWastelandType();
}

/// <summary>A place of wasteland in the wasteland editor.</summary>
public interface IWastelandPosition
{
    int GetId();
    int GetWastelandId();
    WastelandEditor.WastelandType GetWastelandType();
    PositionInfo GetPositionInfo();
    bool GetUseUniquePos();
    Vector2Int[]? GetUsePositions();
    DirectionType GetDirectionType();
    AreaPositionObject[]? GetPreviousObjects();
}

public partial class WastelandEditor
{
    public enum WastelandType
    {
        NormalWasteland = 0,
        DismantlingObject = 1,
    }
}
