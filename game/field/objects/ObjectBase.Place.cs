using Engine.Physics;

namespace Mewkin2;

// The room that the object takes, and the paths that it closes.
public abstract partial class ObjectBase
{
    // A rectangle around it that stays clear, along its own X and Z.
    public bool isReserveRange;
    public Vector2 reserveOffset, reserveSize;

    List<Collider> boundsTargetColliderList = [];
    Bounds fullBounds = Engine.Bounds.Empty;
    readonly Vector3[] reservePoints = new Vector3[4];
    Vector3 reserveMin, reserveMax;
    bool isPathClosed;

    /// <summary>The boxes around its colliders, a little larger.</summary>
    public Bounds[] Bounds { get; private set; } = [];

    public Vector3 Extents => fullBounds.Extents;

    protected virtual Vector3 BoundsOffset => new(0.2f);

    /// <summary>A smaller half size is taken for a mistake and measured again.</summary>
    protected virtual Vector3 FullBoundsMinThreshold => new Vector3(0.1f) + BoundsOffset;

    /// <summary>Characters walk across it.</summary>
    protected virtual bool IsNeedMovePathClose => true;

    /// <summary>Some characters may walk through it.</summary>
    public virtual bool IsPassThrough => false;

    protected virtual void OnOpenPath() { }
    protected virtual void OnClosePath() { }

    public void UpdateBounds()
    {
        fullBounds = Engine.Bounds.Empty;
        if (Bounds.Length != boundsTargetColliderList.Count)
            Bounds = new Bounds[boundsTargetColliderList.Count];
        for (var i = 0; i < boundsTargetColliderList.Count; i++)
        {
            if (!boundsTargetColliderList[i].IsAlive())
                continue;
            boundsTargetColliderList[i].Enabled = true;
            Bounds[i] = boundsTargetColliderList[i].Bounds.Grown(BoundsOffset);
            fullBounds = fullBounds.With(Bounds[i]);
        }
    }

    public Bounds GetFullBounds()
    {
        var (half, least) = (fullBounds.Extents, FullBoundsMinThreshold);
        if (half.X <= least.X || half.Y <= least.Y || half.Z <= least.Z)
            UpdateBounds();
        return fullBounds;
    }

    public bool IntersectRay(Ray ray, float distance)
    {
        foreach (var box in Bounds)
            if (box.IsMetBy(ray, distance))
                return true;
        return false;
    }

    public bool ContainsPoint(Vector3 point)
    {
        foreach (var box in Bounds)
            if (box.Contains(point))
                return true;
        return false;
    }

    protected void InitReserveRange(bool isForce)
    {
        if (!isForce && !isReserveRange)
            return;
        var (from, to) = (reserveOffset - reserveSize / 2f, reserveOffset + reserveSize / 2f);
        (reservePoints[0], reservePoints[1]) = (new(from.X, 0, from.Y), new(from.X, 0, to.Y));
        (reservePoints[2], reservePoints[3]) = (new(to.X, 0, to.Y), new(to.X, 0, from.Y));
    }

    void CalcReserveAABB()
    {
        var box = Engine.Bounds.Empty;
        foreach (var corner in reservePoints)
            box = box.With(CachedTransform.Position + Vector3.Transform(corner, CachedTransform.LocalRotation));
        (reserveMin, reserveMax) = (box.Min, box.Max);
    }

    /// <summary>Keeps characters from choosing the ground around it as a goal.</summary>
    public void ReserveMovePoint()
    {
        if (!isReserveRange)
            return;
        CalcReserveAABB();
        Path?.ReservePointByRange(reserveMin, reserveMax);
    }

    public void ClosePath(bool isForce)
    {
        if (!isForce && Path?.IsLockPath == true)
            return;
        if (IsNeedMovePathClose)
            Path?.UpdateConnection(this, isForce);
        isPathClosed = true;
        OnClosePath();
    }

    public void OpenPath(bool isForce)
    {
        if (!isForce && Path?.IsLockPath == true || !isPathClosed)
            return;
        if (IsNeedMovePathClose)
            Path?.OpenPath(this, isForce);
        isPathClosed = false;
        OnOpenPath();
    }

    /// <summary>Looks anew at the paths below it.</summary>
    public void UpdatePath(int targetLayer)
    {
        if (IsNeedMovePathClose)
            Path?.UpdateConnection(this, false, targetLayer);
    }
}
