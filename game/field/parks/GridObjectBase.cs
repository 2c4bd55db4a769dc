using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A field object that stands on the cells of a park.</summary>
public abstract partial class GridObjectBase : ObjectBase, IGridObject
{
    ParkControl? park;

    public PositionInfo? PositionInfo { get; private set; }

    /// <summary>When it was put here for the first time, and when it was last moved. Mewkins are curious about both.</summary>
    public DateTime NewPutTime { get; set; }

    /// <inheritdoc cref="NewPutTime"/>
    public DateTime MovedTime { get; set; }

    public virtual GridObjectEditParam? EditParam => null;
    public virtual bool IsFloor => false;
    public override ParkControl? PlacementPark => park;

    /// <param name="size">In cells, as it looks forward.</param>
    /// <param name="yaw">How its model is turned in the park.</param>
    protected void Stand(ParkControl park, PositionInfo position, ObjectSize? size, float yaw)
    {
        (this.park, PositionInfo) = (park, position);
        var isSideways = position.Direction / 90 % 2 != 0;
        var cells = size is null ? new Vector2Int(2, 2) : isSideways ? new Vector2Int(size.Y, size.X) : new Vector2Int(size.X, size.Y);
        CachedTransform.LocalPosition = park.CalculatePosition(position.Point, cells) + new Vector3(0, OffsetHeight, 0);
        CachedTransform.LocalEuler = new Vector3(0, yaw, 0);
    }

    /// <summary>What never fades for the camera has nobody else to bring it back.</summary>
    protected override void OnShow(bool isImmediate)
    {
        if (!IsVanish && IsApplyVanish)
            EndVanish(isImmediate);
    }

    protected override void OnStock(Action onComplete)
    {
        park?.Remove(this);
        onComplete();
    }
}
