using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A lawn of an area with cells on which things stand.</summary>
public sealed partial class ParkControl : Component
{
    /// <summary>The edge of a cell.</summary>
    public const float GridSize = DecoGridControl.DefaultGridSize;

    /// <summary>There is one corner more than squares in a row.</summary>
    const int CrossGridIndexIncremental = 1;

    const string ParkNamePrefix = "park_";

    readonly List<IGridObject> objectList = [];

    public AreaControl Area { get; private set; } = null!;
    public Transform CachedTransform => Transform;

    [field: Saved] public int ParkId { get; set; }

    public string ParkName => $"{ParkNamePrefix}{Area.AreaId}_{ParkId}";

    // In cells, along the park's own X and Z. Things stand on squares of two by two.
    [field: Saved] public int Width { get; set; } = 20;
    [field: Saved] public int Height { get; set; } = 24;

    /// <summary>Corners of those squares around which nothing can stand; none where everything can.</summary>
    [Saved] DisableGrid? disableGridArray;

    /// <summary>What grows together with its neighbours, by its kind and the cell where it begins.</summary>
    public Dictionary<(int DecoId, Vector2Int Point), DecoJoints> Joints { get; } = [];

    public DecoGridControl Grid { get; private set; } = null!;
    public DecoCrossGridControl CrossGrid { get; private set; } = null!;

    /// <summary>The lines between the cells are shown.</summary>
    public bool IsActiveGridLine { get => CrossGrid.IsActiveGridLine; set => CrossGrid.IsActiveGridLine = value; }

    public List<DecoControl> DecoList { get; } = [];
    public List<FacilityControl> FacilityList { get; } = [];

    /// <summary>The park's corner with its first cell.</summary>
    public Vector3 StartPos => -EndPos;

    /// <summary>The corner across.</summary>
    public Vector3 EndPos => new Vector3(Width, 0, Height) * (GridSize / 2f);

    int CrossWidth => Width / 2 + CrossGridIndexIncremental;
    int CrossHeight => Height / 2 + CrossGridIndexIncremental;

    public void Init(AreaControl area) => Area = area;

    void InitParkGrid()
    {
        (Width, Height) = (Math.Max(2, Width - Width % 2), Math.Max(2, Height - Height % 2));
        CrossGrid = new DecoCrossGridControl(CachedTransform, CrossHeight, CrossWidth, StartPos, disableGridArray);
        Grid = new DecoGridControl(CachedTransform, Height, Width, StartPos, CrossGrid);
    }

    public void Execute()
    {
        foreach (var deco in DecoList)
            deco.Execute();
    }

    public void Add(IGridObject placed)
    {
        objectList.Add(placed);
        if (placed is IWasteland)
            return; // The area ticks it, shows it and hides it.
        if (placed is DecoControl deco)
        {
            if (deco.CachedTransform.Parent != CachedTransform)
                deco.CachedTransform.SetParent(CachedTransform);
            DecoList.Add(deco);
        }
        else if (placed is FacilityControl facility)
            FacilityList.Add(facility);
    }

    public void Remove(IGridObject placed)
    {
        objectList.Remove(placed);
        if (placed is DecoControl deco)
            DecoList.Remove(deco);
        else if (placed is FacilityControl facility)
            FacilityList.Remove(facility);
    }

    public IGridObject[] GetObjectAll() => [.. objectList];

    /// <summary>What the server knows of the decorations here.</summary>
    public List<DecoPosition> GetDecoInfoList()
        => [.. DecoList.Where(static deco => deco.PositionInfo is not null)
            .Select(static deco => new DecoPosition { UserDecoId = deco.UserDecoId, PositionInfo = deco.PositionInfo! })];

    public bool IsExistDeco(int decoId) => DecoList.Exists(deco => deco.Id == decoId);

    /// <summary>The middle of a rectangle of cells, in the park's own space.</summary>
    public Vector3 CalculatePosition(Vector2Int start, Vector2Int size)
        => StartPos + new Vector3(start.X + size.X / 2f, 0, start.Y + size.Y / 2f) * GridSize;

    /// <summary>The park whose ground is nearest to a place; of equally near ones the last.</summary>
    public static ParkControl? FindNearest(IReadOnlyList<ParkControl> parks, Vector3 position)
    {
        var (nearest, least) = ((ParkControl?)null, float.MaxValue);
        foreach (var park in parks)
        {
            var local = park.CachedTransform.InverseTransformPoint(position);
            var distance = Vector3.DistanceSquared(local, Vector3.Clamp(local, park.StartPos, park.EndPos));
            if (distance <= least)
                (nearest, least) = (park, distance);
        }
        return nearest;
    }

    public void ShowAllDeco(bool isImmediate, DecoControl? ignore, Action<ObjectBase>? onComplete = null)
    {
        foreach (var deco in DecoList)
            if (deco != ignore)
                deco.Show(isImmediate, onComplete);
    }

    public void HideAllDeco(bool isImmediate, DecoControl? ignore)
    {
        foreach (var deco in DecoList)
            if (deco != ignore)
                deco.Hide(isImmediate);
    }

    public void OpenPath() => Each(static placed => placed.OpenPath(false));
    public void ClosePath() => Each(static placed => placed.ClosePath(false));
    /// <summary>From the last one on, so that one may leave meanwhile.</summary>
    void Each(Action<IGridObject> call)
    {
        for (var i = objectList.Count - 1; i >= 0; i--)
            call(objectList[i]);
    }

    public IGridObject? FindDragStorageObject(SceneObject target)
        => objectList.Find(placed => placed is ObjectBase field && field.HasTapEventReceiver(target));
}
