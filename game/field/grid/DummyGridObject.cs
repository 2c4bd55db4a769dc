using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Looks for a place for something that isn't there yet.</summary>
public class DummyGridObject : IGridObject
{
    readonly IGridObject? like;

    /// <param name="like">Has the ways of the thing: a floor, a fence. Without it, it is like a house.</param>
    public DummyGridObject(ParkControl park, Vector2Int size, DecoManager.DirectionType direction, IGridObject? like = null)
    {
        this.like = like;
        EditParam = new GridObjectEditParam(size);
        EditParam.SetUpDummy(park, direction);
    }

    public GridObjectEditParam EditParam { get; }

    /// <summary>What it looks for a place for, if that has a mind of its own.</summary>
    public IGridObject? TargetObject { get; init; }

    public string name => "Dummy";
    public bool IsFloor => like?.IsFloor ?? false;
    public bool CanPutFloor => like?.CanPutFloor ?? true;
    public bool IsFence => like?.IsFence ?? false;
    public bool IsPassThrough => true;
    public virtual bool CanOverride => SettingUtil.EditModeEnable(SettingUtil.EditModeType.OverWrite);
    public virtual bool HasCheckOverride => false;
    public bool IsCanMove(Vector2Int point) => TargetObject is not { } target || target.IsCanMove(point);

    // It is nowhere to be seen or touched.
    public SceneObject? gameObject => null;
    public Transform CachedTransform => EditParam.Park.CachedTransform;
    public Collider[] Colliders => [];
    public Vector3 Extents => default;
    public float OffsetHeight => 0f;
    public PositionInfo? PositionInfo => null;
    public DateTime NewPutTime { get; set; }
    public DateTime MovedTime { get; set; }
    public bool IsEditMode => false;
    public bool IsCanEditApply => false;
    public bool CanStorage => false;
    public bool IsSelectStorage => false;
    public void EndEditMode(bool isApply, Action? onEndMoveControl = null) { }
    public void SelectStorageObject() { }
    public void UnSelectStorageObject() { }
    public void Stock(Action? onComplete, bool isForceOpenPath) { }
    public void OnStartStockDirector() { }
    public void OpenPath(bool isForce) { }
    public void ClosePath(bool isForce) { }
    public void UpdatePath(int targetLayer) { }
    public void SetLayer(int layer) { }
    public void SetColor(Color color) { }
    public void UpdateBounds() { }
    public Bounds GetFullBounds() => Bounds.Empty;
    public bool ContainsPoint(Vector3 point) => false;
    public bool IntersectRay(Ray ray, float distance) => false;
    public TapEventReceiver? AttachEventReceiver(Collider? collider) => null;
    public void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type) { }
    public void OnChangeHideMode(bool isHideMode) { }
    public void OnChangeFloorMode(bool isFloorMode) { }
}
