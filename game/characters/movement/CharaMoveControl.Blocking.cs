using Engine.Physics;

namespace Mewkin2;

// Others in the way.
public sealed partial class CharaMoveControl
{
    const float CheckForwardTimeOut = 5f;
    const float CheckForwardDeadLockDot = -0.5f;
    const float OverlapDistance = 0.59f;
    const float BesideDot = 0.75f;
    const int HitArrayMax = 4;

    readonly Hit[] hits = new Hit[HitArrayMax];

    /// <summary>How long somebody has been in the way.</summary>
    float forwardHitTime;
    CharaBase? waitsFor;

    /// <summary>Waits for the one ahead, but not forever: then it takes a step regardless.</summary>
    bool IsBlocked(Vector3 direction, float distance)
    {
        if (isCheckForward && forwardHitTime < CheckForwardTimeOut && CheckForward(direction, distance, out var isHit) && isHit)
        {
            forwardHitTime += Time.deltaTime;
            mover.Animator?.SetBool(APH_IsMove, false);
            return true;
        }
        (forwardHitTime, waitsFor) = (0f, null);
        return false;
    }

    /// <summary>False lets it walk on: those who overlap already, meet head-on or wait for each other must not lock each other.</summary>
    public bool CheckForward(Vector3 direction, float distance, out bool isHit)
    {
        isHit = false;
        if (owner is null)
            return false;
        var count = owner.BoxCastAll(direction, distance, hits);
        for (var i = 0; i < count; i++)
        {
            if (hits[i].Collider.Owner.Get<CharaCollider>()?.Chara is not { } other || other == owner || !other.CachedTransform.IsAlive())
                continue;
            if (Vector3.Dot(AimMath.Direction(other.CachedTransform.Position - Place.Position), direction) < BesideDot)
                continue;
            (isHit, waitsFor) = (true, other);
            if (other.MoveControl.waitsFor == owner
                || Utility.InDistance(Place.Position, other.CachedTransform.Position, OverlapDistance)
                || Vector3.Dot(Place.Forward, other.CachedTransform.Forward) < CheckForwardDeadLockDot)
                return false;
        }
        return true;
    }
}
