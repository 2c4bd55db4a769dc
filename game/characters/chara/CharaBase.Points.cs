namespace Mewkin2;

// Where it stands on the walk graph.
public abstract partial class CharaBase
{
    static readonly List<MovePoint> frontier = new(8);

    /// <summary>Where it stands, or where its next step leads.</summary>
    public MovePoint? MovePoint { get; private set; }

    /// <summary>Crosses points that others stand on, and objects that one can pass.</summary>
    public bool IsPassThrough { get; set; }

    /// <summary>Leaves its point for another one. Unlocked, others may take that one too.</summary>
    public void SetMovePoint(MovePoint? point, bool isLockNextMovePoint)
    {
        if (MovePoint?.IsOn(this) == true)
            MovePoint.Release();
        MovePoint = point;
        if (isLockNextMovePoint)
            point?.Lock(this);
    }

    public void ApplyPositionByMovePoint()
    {
        if (MovePoint is not null)
            CachedTransform.LocalPosition = MovePoint.WorldPos;
    }

    /// <summary>A free point so many steps away along a straight line of the graph; null when there is none.</summary>
    public MovePoint? SearchPoint(int dMin, int dMax)
    {
        if (dMax < 1 || MovePoint is null)
            return null;
        frontier.Clear();
        frontier.AddRange(MovePoint.ConnectPoints.AsSpan(0, MovePoint.ConnectCount));
        for (var distance = 1; distance <= dMax; distance++)
        {
            foreach (var point in frontier)
                if (distance >= dMin && point.IsFree(IsPassThrough))
                    return point;
            for (var i = 0; i < frontier.Count; i++)
                frontier[i] = NextInLine(frontier[i]) ?? frontier[i];
        }
        return null;
    }

    MovePoint? NextInLine(MovePoint point)
    {
        var line = DirectionOnGround(MovePoint!, point);
        for (var i = 0; i < point.ConnectCount; i++)
            if ((DirectionOnGround(point, point.ConnectPoints[i]) - line).LengthSquared() < 1e-10f)
                return point.ConnectPoints[i];
        return null;
    }

    static Vector2 DirectionOnGround(MovePoint from, MovePoint to)
    {
        var way = new Vector2(to.WorldPos.X - from.WorldPos.X, to.WorldPos.Z - from.WorldPos.Z);
        var length = way.Length();
        return length < 1e-5f ? Vector2.Zero : way / length;
    }
}
