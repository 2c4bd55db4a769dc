/*
 * Reads and sets the parameters of a character's animator. The setters share one path:
 * AnimatorParameterAction.Act finds the animator and the name, then calls Set, where each subclass
 * resolves its value and makes the call for its type. The condition stands apart and looks up the
 * animator itself. Without an animator the setters do nothing and the condition is false.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalCondition(PathPrefix.Chara + "モーション/Boolパラメーター"), Desc("アニメーターのBoolパラメーターがtrueかどうか")]
public sealed class CompareAnimationBool : CharaConditionParam
{
    [Slot("ParamName"), Desc("パラメーター名")] public string ParamName = "";

    public override IUniversalCondition Derive() => new CompareAnimationBoolImpl();
}

public sealed class CompareAnimationBoolImpl : CharaCondition<CompareAnimationBool>
{
    ParameterBinding<string> m_ParamName = "ParamName";

    /// <summary>
    /// Comparing with true turns null into false, so a missing character, a missing animator and a
    /// lowered flag all give the same answer. A missing name is passed on as an empty one.
    /// </summary>
    protected override bool GetCondition() => Self?.Animator?.GetBool(m_ParamName.Resolve(this) ?? "") == true;
}

/// <summary>Sets something that the animator's transitions look at.</summary>
public abstract class AnimatorParameterParam : CharaActionParam
{
    [Slot("ParamName"), Desc("パラメーター名")] public string ParamName = "";

    public override string GetReadableString() => ParamName;
}

public abstract class AnimatorParameterAction<T> : InstantCharaAction<T> where T : AnimatorParameterParam
{
    ParameterBinding<string> m_ParamName = "ParamName";

    /// <summary>
    /// Sealed so that each setter goes through the check below; subclasses only fill in Set.
    /// </summary>
    protected sealed override void Act(CharaBase self)
    {
        // The length pattern rejects null as well as the empty name, so the animator isn't asked
        // to set a parameter without a name.
        if (self.Animator is { } animator && m_ParamName.Resolve(this) is { Length: > 0 } name)
            Set(animator, name);
    }

    /// <summary>
    /// Called only with an animator that exists and a name that isn't empty, so implementations
    /// needn't test either.
    /// </summary>
    protected abstract void Set(Engine.Animation.Animator animator, string name);
}

[UniversalAction(PathPrefix.Chara + "モーション/Boolの設定"), Desc("アニメーターのBoolパラメーターを設定します。")]
public sealed class SetAnimationBool : AnimatorParameterParam
{
    [Slot("Value"), Desc("値")] public bool Value;

    public override IUniversalAction Derive() => new SetAnimationImpl();
}

/// <summary>
/// Handles the bool parameter only, in spite of its general name; the other types have classes of
/// their own.
/// </summary>
public sealed class SetAnimationImpl : AnimatorParameterAction<SetAnimationBool>
{
    /// <summary>
    /// Resolved within Set, so the value isn't looked up at all when the animator or the name is
    /// missing.
    /// </summary>
    ParameterBinding<bool> m_Value = "Value";

    protected override void Set(Engine.Animation.Animator animator, string name) => animator.SetBool(name, m_Value.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "モーション/Floatの設定"), Desc("アニメーターのFloatパラメーターを設定します。")]
public sealed class SetAnimationFloat : AnimatorParameterParam
{
    [Slot("Value"), Desc("値")] public float Value;

    public override IUniversalAction Derive() => new SetAnimationFloatImpl();
}

public sealed class SetAnimationFloatImpl : AnimatorParameterAction<SetAnimationFloat>
{
    ParameterBinding<float> m_Value = "Value";

    /// <summary>
    /// Sets the value once and at full size. A gradual change needs the step to run again with new
    /// values.
    /// </summary>
    protected override void Set(Engine.Animation.Animator animator, string name) => animator.SetFloat(name, m_Value.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "モーション/Intの設定"), Desc("アニメーターのIntパラメーターを設定します。")]
public sealed class SetAnimationInt : AnimatorParameterParam
{
    [Slot("Value"), Desc("値")] public int Value;

    public override IUniversalAction Derive() => new SetAnimationIntImpl();
}

public sealed class SetAnimationIntImpl : AnimatorParameterAction<SetAnimationInt>
{
    ParameterBinding<int> m_Value = "Value";

    protected override void Set(Engine.Animation.Animator animator, string name) => animator.SetInt(name, m_Value.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "モーション/Triggerの設定"), Desc("アニメーターのTriggerを引きます。")]
public sealed class SetAnimationTrigger : AnimatorParameterParam
{
    public override IUniversalAction Derive() => new SetAnimationTriggerImpl();
}

/// <summary>
/// A trigger carries no value, so there is no slot to resolve besides the inherited name.
/// </summary>
public sealed class SetAnimationTriggerImpl : AnimatorParameterAction<SetAnimationTrigger>
{
    /// <summary>
    /// The trigger is addressed by the hash of its name, while the other setters pass the name
    /// itself. The base class's check on the name has run before it is hashed.
    /// </summary>
    protected override void Set(Engine.Animation.Animator animator, string name)
        => animator.SetTrigger(Engine.Animation.Animator.Hash(name));
}
