using Engine.Physics;

namespace Mewkin2;

// Where Mewkins wait for their turn at the object, and who is next.
public abstract partial class ObjectBase
{
    const string ZoneName = "MewkinWaitPointZone";

    /// <summary>How far beyond its zone a Mewkin may wait, where the object itself covers all of that.</summary>
    public const float FarthestWait = 3f;

    const float WaitStep = 0.5f;

    static readonly List<MewkinBase> removeWaitMewkinList = new(16);

    /// <summary>The zones where Mewkins wait, if the object has its own.</summary>
    public Collider[] mewkinWaitPointCollidersDesignate = [];

    readonly List<Collider> mewkinWaitPointColliders = [];
    BoxCollider? waitZone;
    readonly List<MovePoint> mewkinWaitPoints = new(8);
    readonly List<MewkinBase> waitMewkins = new(4);

    protected virtual bool IsUseMewkinWaitPoints => true;

    // The zone around an object that designates none.
    protected virtual Vector3 DefaultGridSizeToUnit => new(2f);
    protected virtual float MewkinWaitPointZoneScale => 1f;
    protected virtual Vector3 MewkinWaitPointZoneOffset => Vector3.Zero;

    /// <summary>Whether somebody who stands there is in nobody's way.</summary>
    protected virtual bool IsRoomToWait(Vector3 position) => true;

    /// <summary>The park in which it stands, if it is in one.</summary>
    public virtual ParkControl? PlacementPark => null;

    public bool IsExistWaitMewkin => waitMewkins.Count > 0;
    public int WaitMewkinCount => waitMewkins.Count;

    public void UpdateMewkinWaitPoints()
    {
        if (!IsUseMewkinWaitPoints || Path is not { } path)
            return;
        if (mewkinWaitPointColliders.Count == 0)
            FindWaitZones();
        var beyond = 0f;
        do
        {
            waitZone?.Size = DefaultGridSizeToUnit * MewkinWaitPointZoneScale + new Vector3(2 * beyond, 0, 2 * beyond);
            FindWaitPoints(path);
            beyond += WaitStep;
        }
        while (mewkinWaitPoints.Count == 0 && waitZone is not null && beyond <= FarthestWait);
        var here = CachedTransform.Position;
        mewkinWaitPoints.Sort((a, b) => Vector3.DistanceSquared(a.WorldPos, here).CompareTo(Vector3.DistanceSquared(b.WorldPos, here)));
    }

    void FindWaitPoints(PathControl path)
    {
        var parks = FieldManager.Here?.GetParkAll() ?? [];
        mewkinWaitPoints.Clear();
        foreach (var point in path.GetInColliderPath(mewkinWaitPointColliders))
            if (point.TotalHitObjectCount == 0 && IsRoomToWait(point.WorldPos)
                && (PlacementPark is not { } park || parks.Length == 0 || ParkControl.FindNearest(parks, point.WorldPos) == park))
                mewkinWaitPoints.Add(point);
    }

    void FindWaitZones()
    {
        if (mewkinWaitPointCollidersDesignate.Length > 0)
        {
            mewkinWaitPointColliders.AddRange(mewkinWaitPointCollidersDesignate);
            return;
        }
        waitZone = new SceneObject(ZoneName, CachedTransform) { Layer = LayerDefine.WaitPointZone }.Add<BoxCollider>();
        waitZone.Center = MewkinWaitPointZoneOffset;
        mewkinWaitPointColliders.Add(waitZone);
    }

    /// <summary>The nearest free one.</summary>
    public MovePoint? GetMewkinWaitPoint()
    {
        foreach (var point in mewkinWaitPoints)
            if (point.IsFree(false))
                return point;
        return null;
    }

    public bool IsMewkinWaitPoint(MovePoint? point) => point is not null && mewkinWaitPoints.Contains(point);

    public void AddWaitMewkin(MewkinBase mewkin)
    {
        waitMewkins.Add(mewkin);
        RemoveNotWaitingMewkins(mewkin);
    }

    public bool IsWaitMewkin(MewkinBase mewkin) => waitMewkins.Contains(mewkin);
    public bool IsFirstWaitMewkin(MewkinBase mewkin) => waitMewkins is [var first, ..] && first == mewkin;

    /// <summary>Takes the first one out of the line.</summary>
    public MewkinBase? GetFirstWaitMewkin()
    {
        if (waitMewkins is not [var first, ..])
            return null;
        waitMewkins.RemoveAt(0);
        return first;
    }

    public void RemoveWaitMewkin(MewkinBase mewkin) => waitMewkins.Remove(mewkin);

    public void RemoveWaitMewkin(Func<MewkinBase, bool> removeFunc)
    {
        // The line stays as it is while it is read.
        removeWaitMewkinList.Clear();
        foreach (var mewkin in waitMewkins)
            if (removeFunc(mewkin))
                removeWaitMewkinList.Add(mewkin);
        foreach (var mewkin in removeWaitMewkinList)
            waitMewkins.Remove(mewkin);
        removeWaitMewkinList.Clear();
    }

    /// <param name="ignoreMewkin">Stays, whatever it does.</param>
    public void RemoveNotWaitingMewkins(MewkinBase? ignoreMewkin)
    {
        for (var i = waitMewkins.Count - 1; i >= 0; i--)
            if (waitMewkins[i] is var mewkin && (!mewkin.IsAlive() || mewkin != ignoreMewkin && RemoveWaitMewkinConditions(mewkin)))
                waitMewkins.RemoveAt(i);
    }

    public void ClearWaitMewkins() => waitMewkins.Clear();

    protected virtual bool RemoveWaitMewkinConditions(MewkinBase mewkin) => (mewkin as IWaitingMewkin)?.WaitsFor != this;
}
