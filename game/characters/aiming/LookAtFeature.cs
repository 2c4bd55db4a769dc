namespace Mewkin2;

/// <summary>
/// Makes a Mewkin look at things. Many ask for that at once, each with an order of its own: the highest is served, and
/// when it ends, the next one.
/// </summary>
public sealed partial class LookAtFeature
{
    const float SpineWeight = 0.4f;
    const float HeadWeight = 0.8f;
    const int ForcedOrder = 100;
    const string NoTargetMessage = "注視先にnullが指定されているため注視開始を行いませんでした";

    readonly SortedList<int, Data> aimTargets = new(new DescendingComparer<int>());
    readonly RuntimeAimConstraint spineAimConstraint, headAimConstraint;
    Data? activeTargetData;
    Tween? aimTween;
    bool ignoreAim;

    /// <param name="matrix">From the body's space into the world.</param>
    /// <param name="parent">Keeps the point that the joints turn to.</param>
    public LookAtFeature(Func<Matrix4x4> matrix, Transform? parent, SceneObject spineJoint, SceneObject headJoint)
    {
        Matrix = matrix;
        aimVirtualTarget = new SceneObject(AimTransName).Transform;
        aimVirtualTarget.SetParent(parent);
        spineAimConstraint = Constrain(spineJoint);
        headAimConstraint = Constrain(headJoint);
    }

    RuntimeAimConstraint Constrain(SceneObject joint)
    {
        var constraint = joint.AddComponentIfNotExists<RuntimeAimConstraint>()!;
        constraint.SetFowardSource(() => Foward);
        (constraint.Target, constraint.constraintActive) = (aimVirtualTarget, false);
        return constraint;
    }

    public bool IsAiming => spineAimConstraint.constraintActive && activeTargetData?.transform.IsAlive() == true;

    /// <summary>What the highest request asks to look at, whether it is served or not.</summary>
    public Transform? GetCurrentAimTarget() => Highest?.Value.transform;

    KeyValuePair<int, Data>? Highest => aimTargets.Count == 0 ? null : new(aimTargets.GetKeyAtIndex(0), aimTargets.GetValueAtIndex(0));

    public void AimStart(Data data, float duration, int order = 0) => AimStartAsync(data, duration, order).Forget();
    public void ForceAimStart(Data data, float duration) => AimStart(data, duration, ForcedOrder);

    /// <summary>Ends when the aim is reached, or another one has taken its place.</summary>
    public async Task AimStartAsync(Data data, float duration, int order = 0)
    {
        if (!data.transform.IsAlive())
            throw new ArgumentException(NoTargetMessage, nameof(data.transform));
        aimTargets[order] = data;
        if (Highest?.Value != data)
            return;
        // A fade-out that ends here switches the joints off, so they are switched on after it.
        aimTween?.Kill();
        activeTargetData = data;
        Switch(!ignoreAim);
        var manager = ServiceLocator<ICharaManager>.Instance as CharaManager;
        var spine = ValuesFor(data, manager?.SpineAimWeight ?? SpineWeight, data.overrideSpineWeight, spineAimConstraint.Values);
        var head = ValuesFor(data, manager?.HeadAimWeight ?? HeadWeight, data.overrideHeadWeight, headAimConstraint.Values);
        if (duration > 0f)
        {
            await Blend(spine, head, duration);
            return;
        }
        (spineAimConstraint.Values, headAimConstraint.Values) = (spine, head);
        aimVirtualTarget.Position = data.transform.Position;
    }

    static AimValues ValuesFor(Data data, float globalWeight, float overrideWeight, in AimValues now) => new(
        Weight: 1f, data.localWeight, globalWeight,
        OverrideWeightValue: overrideWeight >= 0f ? overrideWeight : now.OverrideWeightValue,
        OverrideWeightRate: overrideWeight >= 0f ? 1f : 0f,
        Pitch: data.axis.HasFlag(Axis.Pitch) ? 1f : 0f,
        Yaw: data.axis.HasFlag(Axis.Yaw) ? 1f : 0f,
        Relative: data.relative ? 1f : 0f);

    Tween Blend(AimValues spine, AimValues head, float duration)
    {
        var (spineBefore, headBefore) = (spineAimConstraint.Values, headAimConstraint.Values);
        return aimTween = Tweens.FromTo(0f, 1f, duration, share =>
        {
            spineAimConstraint.Values = AimValues.Lerp(spineBefore, spine, share);
            headAimConstraint.Values = AimValues.Lerp(headBefore, head, share);
        }).EndWith(aimVirtualTarget);
    }

    public void AimEnd(float duration, int? order = null) => AimEndAsync(duration, order).Forget();
    public void ForceAimEnd(float duration, int? order = null) => AimEnd(duration, order);

    /// <summary>Ends the request of an order, or the one that is served. The next one follows.</summary>
    public async Task AimEndAsync(float duration, int? order = null)
    {
        if (!spineAimConstraint.constraintActive)
            return;
        if (order is { } number)
            aimTargets.Remove(number);
        else
            while (activeTargetData is not null && aimTargets.IndexOfValue(activeTargetData) is >= 0 and var served)
                aimTargets.RemoveAt(served);
        if (!ignoreAim && Highest is { Value: var next, Key: var nextOrder } && next.transform.IsAlive())
        {
            await AimStartAsync(next, duration, nextOrder);
            return;
        }
        activeTargetData = null;
        aimTween?.Kill();
        Switch(true); // an earlier fade-out has just ended
        var (spine, head) = (spineAimConstraint.Values with { Weight = 0f }, headAimConstraint.Values with { Weight = 0f });
        if (duration > 0f)
            await Blend(spine, head, duration);
        else
            (spineAimConstraint.Values, headAimConstraint.Values) = (spine, head);
        Switch(false);
    }

    public void ForceAllAimEnd(float duration)
    {
        aimTargets.Clear();
        AimEnd(duration);
        ignoreAim = false;
    }

    /// <summary>Looks at nothing more. New requests are kept until it obeys again.</summary>
    public void IgnoreAim(float duration)
    {
        ignoreAim = true;
        AimEnd(duration);
    }

    public void ObeyAim(float duration)
    {
        ignoreAim = false;
        if (Highest is { Value: var data, Key: var order } && data.transform.IsAlive())
            AimStart(data, duration, order);
    }

    void Switch(bool on) => (spineAimConstraint.constraintActive, headAimConstraint.constraintActive) = (on, on);
}
