/*
 * Builds one tween sequence for each flight of a collected icon and moves the icon's transform
 * with it. MoveToTarget ends the previous flight, appends an optional bounce and a spin or hop,
 * and then lets Fly carry the icon to its target before onArrive is called. The steps share the
 * starting point and starting scale kept in fields, so these must be set before anything is
 * appended.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>How an icon flies: a bounce if it wants one, a greeting of its kind, and then straight to its target.</summary>
public sealed class UIItemCollectIconAnimation : Component
{
    public enum AnimationType
    {
        Normal = 0,
        /// <summary>Falls to the right first, and bounces.</summary>
        Bound = 1,
        BoundLeft = 2,
    }

    const float DefaultNearDistance = 1f, MoveValueCoef = 0.5f;

    public Vector2 boundsMove = new(200f, 0f);
    public float boundsDuration = 1f, boundsEndDelay = 0.1f, boundsRotateEuler = 360f;

    /// <summary>The height of the bounce over its time.</summary>
    public Curve boundsCurveY = new();

    public float spinDuration = 0.5f, spinRotateEuler = 720f;
    public float moveToTargetDuration = 0.3f;

    /// <summary>Below 0 the icon draws back from the target, to take a run.</summary>
    public Curve moveToTargetAnimationCurve = new();

    public float moveToTargetItemIconScale = 0.6f;

    TweenSequence? flight;
    Vector3 from;
    float startScale;

    public bool IsMoving => flight is { IsActive: true };
    public bool IsNearTarget { get; private set; }

    /// <summary>
    /// Runs before each new flight and also from the icon's Hide, which the arrival itself calls,
    /// so it has to bear a flight that is already over or was never begun.
    /// </summary>
    public void Stop()
    {
        flight?.Kill();
        IsNearTarget = false;
    }

    public void MoveToTarget(UIItemCollectIcon.ShowParam param, UIItemCollectTrail trail, Action onArrive)
    {
        Stop();
        // Turns lengths of the canvas into lengths of the position: at a scale of 0.5 the 200 of
        // boundsMove become 100.
        var unit = Canvas.ScaleAt(Transform);
        (Transform.LocalRotation, from, startScale) = (Quaternion.Identity, Transform.Position, param.StartScale * Transform.LocalScale.X);
        // Multiplies the scale that the icon already has, so that has to be set beforehand: 1.3 on
        // an icon at 0.5 starts at 0.65.
        Transform.LocalScale = new Vector3(startScale);
        flight = new TweenSequence().EndWith(this);
        // Must come before the other steps, because it shifts the point from which they start. A
        // negative way sends the icon to the left.
        if (param.AnimationType != AnimationType.Normal)
            AppendBounce(param.AnimationType == AnimationType.Bound ? unit : -unit, unit);
        if (param.TrailType == UIItemCollectIcon.TrailType.Exp)
        {
            if (EffectManager.IsValid && EffectManager.I.IsLoaded(EffectId.CollectExpAppear))
                EffectManager.I.PlayOneShotForUI(EffectId.CollectExpAppear, Transform.Parent!, from, isWorld: true);
            flight.Append(Transform.SpinTo(new Vector3(0f, spinRotateEuler, 0f), spinDuration));
        }
        else if (param.TrailType == UIItemCollectIcon.TrailType.Coin)
            flight.Append(Transform.JumpTo(from, 60f * unit, 1, 0.4f));
        var target = param.Target;
        // The trail begins only here, so bounce and greeting leave none.
        flight.Call(trail.Begin)
            .Append(Tweens.FromTo(0f, 1f, moveToTargetDuration, share => Fly(target, share)).Ease(moveToTargetAnimationCurve))
            .OnComplete(onArrive);
    }

    void AppendBounce(float way, float unit)
    {
        var start = from;
        // Moves the shared start to where the bounce ends, while the local copy keeps the old
        // point for the tween below. Otherwise the icon would leap back before flying on.
        from += new Vector3(boundsMove.X * way, boundsMove.Y * unit, 0f);
        flight!.Append(Tweens.FromTo(0f, 1f, boundsDuration, share => Transform.Position = start
            + new Vector3(boundsMove.X * way * Math.Clamp(share, 0f, 1f), boundsCurveY.Evaluate(share) * unit, 0f)))
            .Join(Transform.SpinTo(new Vector3(0f, 0f, -MathF.Sign(way) * boundsRotateEuler), boundsDuration))
            .Interval(boundsEndDelay);
    }

    /// <summary>The target may move meanwhile, or be gone.</summary>
    void Fly(RectTransform? target, float share)
    {
        // The icon stays where it is while the tween runs on to its end, so the arrival is still
        // reported.
        if (!target.IsAlive())
            return;
        // Read anew at each step, which lets the flight bend after a target that moves.
        var to = new Vector3(target.WorldRect.Center, 0f);
        // Drawing back goes half as far.
        share = share > 0f ? share : share * MoveValueCoef;
        // With the target 100 away, a share of -0.2 is halved to -0.1 and puts the icon 10 behind
        // its start.
        Transform.Position = from + (to - from) * share;
        // The clamp keeps the icon from growing beyond its starting scale while it draws back.
        Transform.LocalScale = new Vector3(float.Lerp(startScale, moveToTargetItemIconScale, Math.Clamp(share, 0f, 1f)));
        IsNearTarget = Vector3.Distance(Transform.Position, to) < DefaultNearDistance;
    }
}
