using IMover = Mewkin2.CharaMoveControl.IMover;

namespace Mewkin2;

/// <summary>A place of the walk graph where one character can stand, and what is known about it at the moment.</summary>
public sealed class MovePoint
{
    /// <summary>On slopes, points lie closer together.</summary>
    public const float BodyWidth = 0.8f;

    public MovePoint(MovePointData data)
    {
        (Id, WorldPos, ConnectPointIds) = (data.Id, data.WorldPos, [.. data.ConnectPointIds]);
        ConnectPoints = new MovePoint[ConnectPointIds.Length];
        ConnectCosts = new float[ConnectCount];
        ConnectHitCount = new int[ConnectCount];
        ConnectHitPassThroughCount = new int[ConnectCount];
    }

    public int Id { get; }
    public Vector3 WorldPos { get; }

    /// <summary>1 while something solid stands here.</summary>
    public int HitObjectCount { get; internal set; }

    /// <summary>1 while something stands here that some characters walk through.</summary>
    public int HitPassThroughObjectCount { get; internal set; }

    // By connection, in the authored order.
    public int[] ConnectPointIds { get; }
    public MovePoint[] ConnectPoints { get; private set; }
    public float[] ConnectCosts { get; }
    public int[] ConnectHitCount { get; }
    public int[] ConnectHitPassThroughCount { get; }
    public int ConnectCount => ConnectPoints.Length;

    /// <summary>Who stands here or is about to.</summary>
    public IMover? Chara { get; private set; }

    /// <summary>Who has chosen the point as the end of a walk.</summary>
    public IMover? ReserveChara { get; private set; }

    /// <summary>Kept clear for an object or the area: nobody chooses it freely.</summary>
    public bool IsReserve { get; set; }

    public int TotalHitObjectCount => HitObjectCount + HitPassThroughObjectCount;
    public int TotalConnectHitCount(int connection) => ConnectHitCount[connection] + ConnectHitPassThroughCount[connection];

    /// <inheritdoc cref="PathControl.Part"/>
    internal void Part() => ConnectPoints = [];

    public void Lock(IMover mover) => Chara = mover;
    public void Release() => Chara = null;
    public void ReserveGoal(IMover mover) => ReserveChara = mover;

    /// <summary>Somebody else may have chosen the point since.</summary>
    public void ReserveEndGoal(IMover mover)
    {
        if (ReferenceEquals(ReserveChara, mover))
            ReserveChara = null;
    }

    /// <summary>Nothing stands here, whoever may walk about.</summary>
    public bool IsWalk(bool isPassThrough) => ObjectCount(isPassThrough) < 1;

    /// <summary>Free for the taking.</summary>
    public bool IsFree(bool isPassThrough) => IsWalk(isPassThrough) && Chara is null && !IsReserve && ReserveChara is null;

    /// <summary>Free or its own, and no one else is about to stand so close that the two would be in each other.</summary>
    public bool HasRoomFor(IMover mover)
    {
        if (!IsWalk(isPassThrough: false) || IsReserve || IsOther(Chara) || IsOther(ReserveChara))
            return false;
        for (var i = 0; i < ConnectPoints.Length; i++)
            if (ConnectCosts[i] < BodyWidth && (IsOther(ConnectPoints[i].Chara) || IsOther(ConnectPoints[i].ReserveChara)))
                return false;
        return true;

        bool IsOther(IMover? there) => there is not null && there != mover;
    }

    /// <summary>Can be walked across right now.</summary>
    public bool IsPass(bool isPassThrough) => IsWalk(isPassThrough) && (isPassThrough || Chara is null);

    public bool IsOn(IMover mover) => ReferenceEquals(Chara, mover);

    public bool IsEnableConnect(int connection, bool isPassThrough)
        => (isPassThrough ? ConnectHitCount[connection] : TotalConnectHitCount(connection)) < 1;

    public bool IsEnableConnectById(int id, bool isPassThrough)
        => ConnectPointIds.IndexOf(id) is >= 0 and var connection && IsEnableConnect(connection, isPassThrough);

    /// <summary>Whether the point lets a straight walk pass at this distance.</summary>
    public bool CanCross(Vector3 start, Vector3 end, float range, bool isPassThrough)
    {
        if (!IsWalk(isPassThrough) && new CircleXZ(WorldPos, range).IsCollisionTo(new SegmentXZ(start, end)))
            return false;
        foreach (var id in GetCrossConnectIdList(start, end))
            if (!IsEnableConnectById(id, isPassThrough))
                return false;
        return true;
    }

    /// <summary>The neighbours whose connection the way crosses or touches.</summary>
    public List<int> GetCrossConnectIdList(Vector3 start, Vector3 end)
    {
        var crossed = new List<int>(ConnectCount);
        var way = new SegmentXZ(start, end);
        for (var i = 0; i < ConnectCount; i++)
            if (way.IsCross(new SegmentXZ(WorldPos, ConnectPoints[i].WorldPos)))
                crossed.Add(ConnectPointIds[i]);
        return crossed;
    }

    int ObjectCount(bool isPassThrough) => isPassThrough ? HitObjectCount : TotalHitObjectCount;

    public override string ToString() => $"{Id} at {WorldPos}";
}
