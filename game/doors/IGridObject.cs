using Engine.Physics;

namespace Mewkin2;

/// <summary>Whatever stands on the cells of a park, whatever kind it is. The folder of placement adds its side.</summary>
public partial interface IGridObject
{
    Transform CachedTransform { get; }
    Collider[] Colliders { get; }
    GridObjectEditParam? EditParam { get; }

    /// <summary>Others may stand on it.</summary>
    bool IsFloor { get; }

    /// <summary>Characters may walk through it.</summary>
    bool IsPassThrough { get; }

    bool IsEditMode { get; }
    bool IsCanEditApply { get; }
    bool CanStorage { get; }
    bool IsSelectStorage { get; }
    Vector3 Extents { get; }
    float OffsetHeight { get; }

    void SelectStorageObject();
    void UnSelectStorageObject();
    void SetLayer(int layer);
    void SetColor(Color color);
    void UpdateBounds();
    Bounds GetFullBounds();
    bool ContainsPoint(Vector3 point);
    bool IntersectRay(Ray ray, float distance);
    TapEventReceiver? AttachEventReceiver(Collider? collider);
    void EndEditMode(bool isApply, Action? onEndMoveControl = null);
    void Stock(Action? onComplete, bool isForceOpenPath);
    void OnStartStockDirector();
    void OpenPath(bool isForce);
    void ClosePath(bool isForce);
    void UpdatePath(int targetLayer);
    void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type);
    void OnChangeHideMode(bool isHideMode);
    void OnChangeFloorMode(bool isFloorMode);
}

/// <summary>How an object stands on the cells. The folder of placement adds the cells.</summary>
public partial class GridObjectEditParam
{
    /// <summary>The cells below the object can be shown.</summary>
    public bool CreatedGridDisplay { get; protected set; }
}

public static partial class MultipleEditModeUtility
{
    public enum EditModeType
    {
        Storage = 0,
        Remodeling = 1,
        None = 999,
    }
}
