/*
 * Steps with which a script adjusts how a Mewkin looks at its work: which way it faces and which
 * motion it loops. WorkAction attaches the accessors for the work and its state, then runs Act
 * once and ends. Each subclass makes a single call on one of the two.
 */
using Engine.Animation;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Work;

/// <summary>Has to do with the work that the Mewkin of the script does in a house.</summary>
public abstract class WorkActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<MewkinWork> MewkinWork = Overridable.Const(BlackboardKey.MewkinWork);
    [ConstSlot] public Overridable<StateWork> StateWork = Overridable.Const(BlackboardKey.StateWork);
}

/// <summary>Done at once, also at a moment of a sequence. Without any work nothing happens.</summary>
public abstract class WorkAction<T> : UniversalAction<T>, ISequenceAction where T : WorkActionParam
{
    BlackboardAccessor<MewkinWork> m_MewkinWork;
    BlackboardAccessor<StateWork> m_StateWork;

    protected MewkinWork? MewkinWork => m_MewkinWork.Get(this);
    protected StateWork? StateWork => m_StateWork.Get(this);

    /// <summary>
    /// An override has to call this one, or MewkinWork and StateWork have no slot to read from.
    /// </summary>
    protected override void OnInitialize()
    {
        m_MewkinWork.Attach(Param.MewkinWork);
        m_StateWork.Attach(Param.StateWork);
    }

    /// <summary>
    /// Goes through the same update as a normal run, so Act behaves alike in both.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        Act();
        Terminate();
    }

    protected abstract void Act();
}

[UniversalAction(PathPrefix.Work + "向きを戻す"), Desc("仕事場の向きに戻します。")]
public sealed class ResetRotation : WorkActionParam
{
    public override IUniversalAction Derive() => new ResetRotationImpl();
}

public sealed class ResetRotationImpl : WorkAction<ResetRotation>
{
    /// <summary>
    /// Either the work or its worker may be missing; the call is then skipped and the step still
    /// ends.
    /// </summary>
    protected override void Act() => MewkinWork?.Worker.OrNull()?.ResetWorkRotation();
}

/// <summary>
/// The new motion outlasts the step, which ends at once and restores nothing. ResetWorkingAnimation
/// is the step that takes it back.
/// </summary>
[UniversalAction(PathPrefix.Work + "仕事モーションの変更"), Desc("仕事中のループモーションを差し替えます。")]
public sealed class ChangeWorkingAnimation : WorkActionParam
{
    [Slot("Clip"), Desc("モーション")] public AnimationClip? Clip;

    public override IUniversalAction Derive() => new ChangeWorkingAnimationImpl();
}

public sealed class ChangeWorkingAnimationImpl : WorkAction<ChangeWorkingAnimation>
{
    ParameterBinding<AnimationClip> m_Clip = "Clip";

    /// <summary>
    /// A clip that resolves to null makes the same call as ResetWorkingAnimation, and so brings
    /// back the usual motion.
    /// </summary>
    protected override void Act() => StateWork?.ChangeWorkingLoopClip(m_Clip.Resolve(this));
}

[UniversalAction(PathPrefix.Work + "仕事モーションを戻す"), Desc("仕事中のループモーションを元に戻します。")]
public sealed class ResetWorkingAnimation : WorkActionParam
{
    public override IUniversalAction Derive() => new ResetWorkingAnimationImpl();
}

public sealed class ResetWorkingAnimationImpl : WorkAction<ResetWorkingAnimation>
{
    /// <summary>
    /// Null stands for no replacement, so the step needn't know which clip was there before.
    /// </summary>
    protected override void Act() => StateWork?.ChangeWorkingLoopClip(null);
}
