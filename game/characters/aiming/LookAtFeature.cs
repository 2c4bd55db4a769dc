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

    readonly SortedList<int, Data> aimTargets = new(4, new DescendingComparer<int>());
    readonly RuntimeAimConstraint spineAimConstraint, headAimConstraint;
    Data? activeTargetData;
    bool ignoreAim;

    /// <summary>Leads from how strongly the joints obeyed before to how strongly they shall: one for all looks, which are many.</summary>
    readonly Tween aimTween;

    AimValues spineBefore, headBefore, spineGoal, headGoal;
    bool isFadingOut;

    /// <param name="matrix">From the body's space into the world.</param>
    /// <param name="parent">Keeps the point that the joints turn to.</param>
    public LookAtFeature(Func<Matrix4x4> matrix, Transform? parent, SceneObject spineJoint, SceneObject headJoint)
    {
        Matrix = matrix;
        aimVirtualTarget = new SceneObject(AimTransName).Transform;
        aimVirtualTarget.SetParent(parent);
        spineAimConstraint = Constrain(spineJoint);
        headAimConstraint = Constrain(headJoint);
        aimTween = Tweens.FromTo(0f, 1f, 1f, Mix).OnComplete(EndBlend).OnKill(EndBlend).EndWith(aimVirtualTarget);
        aimTween.Kill();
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

    public void AimStart(Data data, float duration, int order = 0)
    {
        if (data.transform.IsAlive())
            Serve(data, duration, order);
        else
            AppLog.Async.Warning("{0}", NoTargetMessage);
    }

    public void ForceAimStart(Data data, float duration) => AimStart(data, duration, ForcedOrder);

    /// <summary>Ends when the aim is reached, or another one has taken its place.</summary>
    public async Task AimStartAsync(Data data, float duration, int order = 0)
    {
        if (!data.transform.IsAlive())
            throw new ArgumentException(NoTargetMessage, nameof(data.transform));
        if (Serve(data, duration, order))
            await aimTween;
    }

    /// <summary>True if that takes time.</summary>
    bool Serve(Data data, float duration, int order)
    {
        aimTargets[order] = data;
        if (Highest?.Value != data)
            return false;
        // A fade-out that ends here switches the joints off, so they are switched on after it.
        aimTween.Kill();
        activeTargetData = data;
        Switch(!ignoreAim);
        var manager = ServiceLocator<ICharaManager>.Instance as CharaManager;
        var spine = ValuesFor(data, manager?.spineAimWeight ?? SpineWeight, data.overrideSpineWeight, spineAimConstraint.Values);
        var head = ValuesFor(data, manager?.headAimWeight ?? HeadWeight, data.overrideHeadWeight, headAimConstraint.Values);
        if (Blend(spine, head, duration))
            return true;
        aimVirtualTarget.Position = data.transform.Position;
        return false;
    }

    static AimValues ValuesFor(Data data, float globalWeight, float overrideWeight, in AimValues now) => new(
        weight: 1f, data.localWeight, globalWeight,
        overrideWeightValue: overrideWeight >= 0f ? overrideWeight : now.overrideWeightValue,
        overrideWeightRate: overrideWeight >= 0f ? 1f : 0f,
        rotationPitch: data.axis.HasFlag(Axis.Pitch) ? 1f : 0f,
        rotationYaw: data.axis.HasFlag(Axis.Yaw) ? 1f : 0f,
        relative: data.relative ? 1f : 0f);

    bool Blend(AimValues spine, AimValues head, float duration)
    {
        if (duration <= 0f)
        {
            (spineAimConstraint.Values, headAimConstraint.Values) = (spine, head);
            return false;
        }
        spineBefore = spineAimConstraint.Values;
        headBefore = headAimConstraint.Values;
        spineGoal = spine;
        headGoal = head;
        aimTween.Restart();
        aimTween.Speed = 1f / duration;
        return true;
    }

    void Mix(float share)
    {
        spineAimConstraint.Values = AimValues.Lerp(spineBefore, spineGoal, share);
        headAimConstraint.Values = AimValues.Lerp(headBefore, headGoal, share);
    }

    void EndBlend()
    {
        if (isFadingOut)
            Switch(false);
        isFadingOut = false;
    }

    public void AimEnd(float duration, int? order = null) => EndRequest(duration, order);
    public void ForceAimEnd(float duration, int? order = null) => AimEnd(duration, order);

    public async Task AimEndAsync(float duration, int? order = null)
    {
        if (EndRequest(duration, order))
            await aimTween;
    }

    /// <summary>Ends the request of an order, or the one that is served. The next one follows. True if that takes time.</summary>
    bool EndRequest(float duration, int? order)
    {
        if (!spineAimConstraint.constraintActive)
            return false;
        if (order is { } number)
            aimTargets.Remove(number);
        else
            while (activeTargetData is { } active && aimTargets.IndexOfValue(active) is >= 0 and var served)
                aimTargets.RemoveAt(served);
        if (!ignoreAim && Highest is { Value: var next, Key: var nextOrder } && next.transform.IsAlive())
            return Serve(next, duration, nextOrder);
        activeTargetData = null;
        aimTween.Kill();
        Switch(true); // an earlier fade-out has just ended
        isFadingOut = Blend(spineAimConstraint.Values with { weight = 0f }, headAimConstraint.Values with { weight = 0f }, duration);
        if (!isFadingOut)
            Switch(false);
        return isFadingOut;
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
