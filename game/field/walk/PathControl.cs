namespace Mewkin2;

/// <summary>The walk graph of the current area: where characters stand and walk, and what keeps them from it.</summary>
public sealed partial class PathControl(Transform fieldTransform, float curvePointInterval = 0.5f, int minCurvePointCount = 3)
{
    /// <summary>The layer mask value that stands for <see cref="CheckMovePointHitLayer"/>.</summary>
    public const int DefaultLayers = -1;

    const float MapInterval = 0.5f;

    readonly List<MovePoint> movePoints = [];
    PositionMap positionToPointMap = new(default, MapInterval, []);
    float maxMovePointInterval = 1f;

    public Transform CachedTransform => fieldTransform;

    /// <summary>In the order of the asset: a point's id is its index.</summary>
    public List<MovePoint> MovePoints => movePoints;

    /// <summary>While something is being moved about, the paths stay as they were.</summary>
    public bool IsLockPath { get; set; }

    /// <summary>The layers on which things close paths.</summary>
    public int CheckMovePointHitLayer { get; set; } = 1 << LayerDefine.Default;

    public void CreatePath(MovePointAsset asset) => CreatePath(asset.MovePoints, asset.Bounds, asset.MaxInterval);

    public void CreatePath(MovePointData[] data, Bounds bounds, float maxInterval)
    {
        maxMovePointInterval = maxInterval;
        foreach (var record in data)
            movePoints.Add(new MovePoint(record));
        foreach (var point in movePoints)
            for (var i = 0; i < point.ConnectCount; i++)
            {
                var neighbour = point.ConnectPoints[i] = movePoints[point.ConnectPointIds[i]];
                point.ConnectCosts[i] = Vector3.Distance(point.WorldPos, neighbour.WorldPos);
            }
        positionToPointMap = new PositionMap(bounds, MapInterval, movePoints);
        pathFinding = new PathFinding(movePoints);
    }

    /// <summary>
    /// For an area that was left. Characters, scripts and decorations remember points for long: each keeps only its own in
    /// memory then, not all that it led to.
    /// </summary>
    internal void Part() => movePoints.ForEach(static point => point.Part());

    public MovePoint GetPointById(int id) => movePoints[id];

    public List<MovePoint>? Get(Bounds box) => positionToPointMap.Get(box);
}
