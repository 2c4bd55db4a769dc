using Engine.Physics;

namespace Mewkin2;

/// <summary>Points that are kept clear: of a rectangle for good, of a box until its key is given back.</summary>
public sealed partial class PathControl
{
    readonly Dictionary<string, List<MovePoint>> reserveByBoxCliderDict = [];

    /// <summary>Heights don't count.</summary>
    public void ReservePointByRange(Vector3 start, Vector3 end)
    {
        foreach (var point in movePoints)
            if (point.WorldPos is var p && start.X <= p.X && p.X <= end.X && start.Z <= p.Z && p.Z <= end.Z)
                point.IsReserve = true;
    }

    /// <summary>Whoever stands in the box, or is on the way there, is sent elsewhere. The collider is off afterwards.</summary>
    public void ReservePointByBoxClider(BoxCollider box, string key)
    {
        ReleasePointByBoxClider(key);
        box.Enabled = true;
        var (inside, toLocal) = (Bounds.Around(box.Center, box.Size), box.Transform.WorldToLocal);
        var reserved = reserveByBoxCliderDict[key] = [];
        foreach (var point in movePoints)
        {
            if (!inside.Contains(Vector3.Transform(point.WorldPos, toLocal)))
                continue;
            point.IsReserve = true;
            reserved.Add(point);
        }
        box.Enabled = false;
        // Only now, so that nobody is sent to another point of the box.
        foreach (var point in reserved)
            if ((point.ReserveChara ?? point.Chara)?.MoveControl is { } moveControl && GetRandomFreePoint() is { } elsewhere)
                moveControl.Warp(elsewhere, false, false);
    }

    public void ReleasePointByBoxClider(string key)
    {
        if (!reserveByBoxCliderDict.Remove(key, out var reserved))
            return;
        foreach (var point in reserved)
        {
            point.Release();
            point.IsReserve = false;
        }
    }
}
