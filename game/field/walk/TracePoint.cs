namespace Mewkin2;

/// <summary>One step of a walk: a point of the graph, or a free position between two of them.</summary>
public readonly struct TracePoint
{
    readonly MovePoint? point;
    readonly Vector3 position;
    readonly float speedRate;

    public TracePoint(MovePoint point, float speedRate) => (this.point, this.speedRate) = (point, speedRate);
    public TracePoint(Vector3 position, float speedRate) => (this.position, this.speedRate) = (position, speedRate);

    public Vector3 Position => point?.WorldPos ?? position;
    public bool HasPoint => point is not null;
    public MovePoint? MovePoint => point;

    /// <summary>How much of one's speed the way to here allows.</summary>
    public float SpeedRate => Math.Clamp(speedRate, 0.05f, 1f);
}
