using Engine.Physics;
using Mewkin2.Net;
using EditModeType = Mewkin2.MultipleEditModeUtility.EditModeType;

namespace Mewkin2;

// The player may move it about like a decoration, but never put it away.
public partial class UniqueNPC : IGridObject
{
    static readonly Color NotStorageColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>In cells.</summary>
    static readonly Vector2Int Size = new(2, 2);

    bool isPathClosed;

    /// <summary>Others walk around it.</summary>
    public bool IsPathClosed => isPathClosed;

    public string name => Owner.Name;
    public SceneObject gameObject => Owner;
    public Collider[] Colliders { get; private set; } = [];
    public Vector3 Extents => GetFullBounds().Extents;
    public float OffsetHeight => 0f;

    /// <summary>Those who stand in a park look at the player.</summary>
    public float ModelYaw => 180f;

    [field: NotSaved] public GridObjectEditParam? EditParam { get; private set; }
    [field: NotSaved] public PositionInfo? PositionInfo { get; private set; }
    [field: NotSaved] public DateTime NewPutTime { get; set; }
    [field: NotSaved] public DateTime MovedTime { get; set; }
    public string DisplayName => Name;

    /// <summary>It has a spot in this area.</summary>
    protected override bool IsEditable
        => !isFreeAction && Data is not null && EditParam is { Park: { IsGone: false } park } && park.Area == FieldManager.Here;

    protected override void OnBeginEditMode(EditModeParam param) => EditParam?.BeginEditMode(param);
    protected override void OnEditCancel() => EditParam?.EditCancel();

    protected override void OnEndEditMode(bool isApply)
    {
        if (isApply)
            MovedTime = DateTime.Now;
        SetMovePoint(FieldManager.I.Path.GetNearPoint(CachedTransform.Position), true);
    }

    /// <returns>False when the server refused it, and it is back where it was.</returns>
    public async Task<bool> SavePosition(PositionInfo place)
    {
        if (PositionInfo is not { } from || place.ParkId == from.ParkId && place.IsEqualCompletely(from))
            return true;
        place.UserAreaPositionId = from.UserAreaPositionId;
        try
        {
            await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new NpcMoveApi { Param = { NpcId = Data!.NpcId, PositionInfo = place, PositionInfoFrom = from } },
                isSheild: true);
        }
        catch (Exception)
        {
            // The player was told.
            if (this.IsAlive())
                EditParam?.Return(from);
            return false;
        }
        PositionInfo = place;
        return true;
    }

    public override void OnChangeMultipleEditModeType(EditModeType type)
    {
        if (!IsEditable)
            base.OnChangeMultipleEditModeType(type);
        else if (FieldManager.I.IsFloorMode)
            return;
        else if (type == EditModeType.Storage)
            SetColor(NotStorageColor);
        else
            SetDefaultColor();
    }

    public override void OnChangeFloorMode(bool isFloorMode)
    {
        if (!IsEditable)
            return;
        CachedColliderEnabled = !isFloorMode;
        if (isFloorMode)
            SetColor(NotStorageColor);
        else
            SetDefaultColor();
    }

    public void Stock(Action? onComplete, bool isForceOpenPath) { }
    public void OnStartStockDirector() { }
    public void UpdateBounds() { }
    public Bounds GetFullBounds() => CachedCollider.OrNull()?.Bounds ?? new Bounds(CachedTransform.Position, CachedTransform.Position);

    public void ClosePath(bool isForce)
    {
        if (!isForce && FieldManager.I.Path.IsLockPath)
            return;
        FieldManager.I.Path.UpdateConnection(this, isForce);
        isPathClosed = true;
        EditParam?.CloseGrid();
    }

    public void OpenPath(bool isForce)
    {
        if (!isPathClosed || !isForce && FieldManager.I.Path.IsLockPath)
            return;
        FieldManager.I.Path.OpenPath(this, isForce);
        isPathClosed = false;
        EditParam?.OpenGrid();
    }

    public void UpdatePath(int targetLayer) => FieldManager.I.Path.UpdateConnection(this, isForce: false, targetLayer);
}
