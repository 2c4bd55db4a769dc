using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Whatever stands on the cells of a park, whatever kind it is.</summary>
public interface IGridObject
{
    string name { get; }

    /// <summary>None for what only looks for a place.</summary>
    SceneObject? gameObject { get; }

    Transform CachedTransform { get; }
    Collider[] Colliders { get; }
    Vector3 Extents { get; }

    /// <summary>How high above the cells it stands.</summary>
    float OffsetHeight { get; }

    /// <summary>Where its model looks when it faces forward.</summary>
    float ModelYaw => 0f;

    /// <summary>None before it stands in a park.</summary>
    GridObjectEditParam? EditParam { get; }

    /// <summary>As the server knows it; none before it was stored.</summary>
    PositionInfo? PositionInfo { get; }

    /// <summary>When it was put here for the first time, and when it was last moved. Mewkins are curious about both.</summary>
    DateTime NewPutTime { get; set; }

    /// <inheritdoc cref="NewPutTime"/>
    DateTime MovedTime { get; set; }

    // What it does to others on the same cells.

    /// <summary>Lies below others, in a layer of its own.</summary>
    bool IsFloor => false;

    /// <summary>A floor may lie below it.</summary>
    bool CanPutFloor => true;

    /// <summary>It makes room when something else is put on its cells.</summary>
    bool CanOverride => false;

    /// <summary>The player is asked before it makes room.</summary>
    bool HasCheckOverride => false;

    /// <summary>Characters may walk through it.</summary>
    bool IsPassThrough { get; }

    bool IsFence => false;
    bool IsFenceConnector => false;

    /// <summary>Stands on the corners between the cells.</summary>
    bool IsCrossGrid => false;

    /// <summary>Marks ground where nothing can be put.</summary>
    bool IsNonInstallableAreaDeco => false;

    /// <summary>It is moved by so many cells at a time.</summary>
    int GridMoveValue => 2;

    /// <summary>It may begin at this cell.</summary>
    bool IsCanMove(Vector2Int point) => true;

    // Being moved about.
    bool IsEditMode { get; }
    bool IsCanEditApply { get; }

    /// <summary>It is held above the cells that begin here.</summary>
    void MoveTo(DecoGrid cell) { }

    void OnMovePos(Vector3 position) { }

    /// <summary>Turns it by a quarter.</summary>
    void AddRotation() => EditParam?.AddRotation();

    void EndEditMode(bool isApply, Action? onEndMoveControl = null);

    /// <summary>Tells the server where it stands now.</summary>
    /// <returns>False when the server refused it, and it is gone or back where it was.</returns>
    Task<bool> SavePosition(PositionInfo place) => Task.FromResult(true);

    /// <summary>How many more of the same are in storage.</summary>
    int UsableAmount => 0;

    /// <summary>The next copy is taken from storage and put beside it.</summary>
    /// <param name="side">Where it is wished, as a step; none for anywhere.</param>
    /// <param name="onNoGrid">There is no room for it.</param>
    /// <returns>Where it is.</returns>
    Vector2Int PlaceNextCopy(Vector2Int side, EditModeParam param, Action onNoGrid)
    {
        onNoGrid();
        return default;
    }

    // Being put away.

    /// <summary>As the player calls it.</summary>
    string DisplayName => "";

    /// <summary>Gives its icon.</summary>
    IIconRecord? IconRecord => null;

    /// <summary>Whoever works there has to be asked.</summary>
    /// <returns>False when it stays.</returns>
    Task<bool> AskBeforeStorage() => Task.FromResult(true);

    bool CanStorage { get; }
    bool IsSelectStorage { get; }
    void SelectStorageObject();
    void UnSelectStorageObject();
    void Stock(Action? onComplete, bool isForceOpenPath);
    void OnStartStockDirector();

    // The cells and paths below it.
    void OpenGrid() => EditParam?.OpenGrid();
    void CloseGrid() => EditParam?.CloseGrid();
    void OpenPath(bool isForce);
    void ClosePath(bool isForce);
    void UpdatePath(int targetLayer);

    void SetLayer(int layer);
    void SetColor(Color color);
    void UpdateBounds();
    Bounds GetFullBounds();
    bool ContainsPoint(Vector3 point);
    bool IntersectRay(Ray ray, float distance);
    TapEventReceiver? AttachEventReceiver(Collider? collider);

    void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type);
    void OnChangeHideMode(bool isHideMode);
    void OnChangeFloorMode(bool isFloorMode);
}
