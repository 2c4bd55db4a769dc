/*
 * Steps that change an animator of a placed object: its bool, int, float and trigger parameters, a
 * reset, or its controller. PlayableAnimatorAction resolves the holder and the animator number,
 * calls the subclass's Act once and terminates. PlayableAnimatorValue adds the parameter name for
 * the steps that need one. The holder does the actual work, so these classes never touch an
 * Animator themselves.
 */
using Engine.Animation;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable;

/// <summary>Something with one of the numbered animators of a placed object.</summary>
public abstract class PlayableAnimatorParam : PlayableActionParam
{
    [Slot("AnimatorNo"), Desc("アニメーターの番号")] public int AnimatorNo;
}

/// <summary>Done at once, also at a moment of a sequence. It waits for a holder that isn't there yet.</summary>
public abstract class PlayableAnimatorAction<T> : PlayableAction<T>, ISequenceAction where T : PlayableAnimatorParam
{
    ParameterBinding<int> m_AnimatorNo = "AnimatorNo";

    /// <summary>
    /// When fired by a sequence with no holder present, this one call does nothing.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    /// <summary>
    /// Sealed, so subclasses can't forget to terminate or to wait for the holder; they only fill in
    /// Act.
    /// </summary>
    protected sealed override void OnUpdate()
    {
        // Returning without Terminate keeps the step running, so the next update tries again.
        // InstantPlayableAction does the opposite and ends even without a holder.
        if (Holder is not { } holder)
            return;
        // Terminate follows whatever Act did, so an Act that finds nothing to change still ends
        // the step.
        Act(holder, m_AnimatorNo.Resolve(this));
        Terminate();
    }

    protected abstract void Act(IPlayableHolder holder, int animatorNo);
}

/// <summary>Sets something that the animator's transitions look at.</summary>
public abstract class PlayableAnimatorValueParam : PlayableAnimatorParam
{
    [Slot("ParamName"), Desc("パラメーター名")] public string ParamName = "";

    /// <summary>
    /// Built from the param's own fields and not from resolved bindings, so it shows what was
    /// entered on the step.
    /// </summary>
    public override string GetReadableString() => $"{AnimatorNo}: {ParamName}";
}

public abstract class PlayableAnimatorValue<T> : PlayableAnimatorAction<T> where T : PlayableAnimatorValueParam
{
    ParameterBinding<string> m_ParamName = "ParamName";

    /// <summary>
    /// Resolved at each read, with null turned into an empty string so that the holder always gets
    /// a name.
    /// </summary>
    protected string ParamName => m_ParamName.Resolve(this) ?? "";
}

[UniversalAction(PathPrefix.Playable + "モーション/Boolの設定"), Desc("アニメーターのBoolパラメーターを設定します。")]
public sealed class SetAnimationBool : PlayableAnimatorValueParam
{
    [Slot("Value"), Desc("値")] public bool Value;

    public override IUniversalAction Derive() => new SetAnimationBoolImpl();
}

public sealed class SetAnimationBoolImpl : PlayableAnimatorValue<SetAnimationBool>
{
    ParameterBinding<bool> m_Value = "Value";

    protected override void Act(IPlayableHolder holder, int animatorNo)
        => holder.SetAnimatorBool(animatorNo, ParamName, m_Value.Resolve(this));
}

[UniversalAction(PathPrefix.Playable + "モーション/Intの設定"), Desc("アニメーターのIntパラメーターを設定します。")]
public sealed class SetAnimationInt : PlayableAnimatorValueParam
{
    [Slot("Value"), Desc("値")] public int Value;

    public override IUniversalAction Derive() => new SetAnimationIntImpl();
}

public sealed class SetAnimationIntImpl : PlayableAnimatorValue<SetAnimationInt>
{
    ParameterBinding<int> m_Value = "Value";

    protected override void Act(IPlayableHolder holder, int animatorNo)
        => holder.SetAnimatorInt(animatorNo, ParamName, m_Value.Resolve(this));
}

[UniversalAction(PathPrefix.Playable + "モーション/Floatの設定"), Desc("アニメーターのFloatパラメーターを設定します。")]
public sealed class SetAnimationFloat : PlayableAnimatorValueParam
{
    [Slot("Value"), Desc("値")] public float Value;

    public override IUniversalAction Derive() => new SetAnimationFloatImpl();
}

public sealed class SetAnimationFloatImpl : PlayableAnimatorValue<SetAnimationFloat>
{
    ParameterBinding<float> m_Value = "Value";

    protected override void Act(IPlayableHolder holder, int animatorNo)
        => holder.SetAnimatorFloat(animatorNo, ParamName, m_Value.Resolve(this));
}

[UniversalAction(PathPrefix.Playable + "モーション/Triggerの設定"), Desc("アニメーターのTriggerを引きます。")]
public sealed class SetAnimationTrigger : PlayableAnimatorValueParam
{
    /// <summary>
    /// Only a value above 0 counts as a delay.
    /// </summary>
    [Slot("Delay"), Desc("遅らせる秒数")] public float Delay;

    public override IUniversalAction Derive() => new SetAnimationTriggerImpl();
}

public sealed class SetAnimationTriggerImpl : PlayableAnimatorValue<SetAnimationTrigger>
{
    ParameterBinding<float> m_Delay = "Delay";

    /// <summary>
    /// The step ends right after this call in either case. It hands the delay to the holder and
    /// doesn't wait for the trigger to be pulled.
    /// </summary>
    protected override void Act(IPlayableHolder holder, int animatorNo)
    {
        // With 0.5 the holder gets the delay; with 0 or a negative number the overload without a
        // delay is used.
        if (m_Delay.Resolve(this) is > 0f and var delay)
            holder.SetAnimatorTrigger(animatorNo, ParamName, delay);
        else
            holder.SetAnimatorTrigger(animatorNo, ParamName);
    }
}

[UniversalAction(PathPrefix.Playable + "モーション/停止"), Desc("アニメーターのパラメーターを初期値に戻します。")]
public sealed class StopAnimation : PlayableAnimatorParam
{
    public override IUniversalAction Derive() => new StopAnimationImpl();
}

public sealed class StopAnimationImpl : PlayableAnimatorAction<StopAnimation>
{
    /// <summary>
    /// Needs nothing but the number, so it builds on PlayableAnimatorAction directly and has no
    /// parameter name.
    /// </summary>
    protected override void Act(IPlayableHolder holder, int animatorNo) => holder.StopAnimator(animatorNo);
}

[UniversalAction(PathPrefix.Playable + "モーション/コントローラーの変更"), Desc("アニメーターのコントローラーを変更します。")]
public sealed class ChangeController : PlayableAnimatorParam
{
    /// <summary>
    /// May be left empty, in which case the step changes nothing.
    /// </summary>
    [Slot("Controller"), Desc("コントローラー")] public AnimationController? Controller;

    public override IUniversalAction Derive() => new ChangeControllerImpl();
}

public sealed class ChangeControllerImpl : PlayableAnimatorAction<ChangeController>
{
    ParameterBinding<AnimationController> m_Controller = "Controller";

    protected override void Act(IPlayableHolder holder, int animatorNo)
    {
        // A controller that is null or already gone is passed over and the animator keeps the one
        // it has. The step still terminates.
        if (m_Controller.Resolve(this) is { IsGone: false } controller)
            holder.ChangeController(animatorNo, controller);
    }
}
