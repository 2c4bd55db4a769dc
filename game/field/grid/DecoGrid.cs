namespace Mewkin2;

/// <summary>A cell of a park, or a corner between cells, and what stands there.</summary>
public sealed class DecoGrid(Vector2Int point, Vector3 localPos, Vector3 worldPos)
{
    IGridObject? useDeco, useDecoFloor;

    public Vector2Int Point => point;
    public Vector3 LocalPos => localPos;
    public Vector3 WorldPos => worldPos;

    /// <summary>Things may stand here at all.</summary>
    public bool IsPlacement { get; set; } = true;

    /// <summary>What stands here; the floor below it has its own place.</summary>
    public IGridObject? UseDeco { get => useDeco.OrNull(); set => useDeco = value; }

    public IGridObject? UseDecoFloor { get => useDecoFloor.OrNull(); set => useDecoFloor = value; }

    public IGridObject? this[bool isFloor]
    {
        get => isFloor ? UseDecoFloor : UseDeco;
        set
        {
            if (isFloor)
                UseDecoFloor = value;
            else
                UseDeco = value;
        }
    }

    /// <summary>There is no room for a floor, or for anything else.</summary>
    public bool IsUsing(bool isFloor) => !IsPlacement || !MakesRoom(this[isFloor]) || isFloor && UseDeco is { CanPutFloor: false };

    static bool MakesRoom(IGridObject? holder) => holder is null or { CanOverride: true, HasCheckOverride: false };
}
