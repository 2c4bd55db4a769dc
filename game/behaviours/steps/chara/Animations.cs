/*
 * Changes what a character's animator plays: its controller, its idle clip or its current state.
 * The steps that swap or reset something pass one call on to the character and keep no state.
 * Playing a state and waiting for one can last over several updates, so these two keep fields that
 * OnInitialize prepares for each run. The first waits by the clock, the second by asking the
 * character on each update.
 */
using Engine.Animation;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "モーション/コントローラーの変更"), Desc("アニメーターのコントローラーを差し替えます。")]
public sealed class ChangeController : CharaActionParam
{
    [Slot("Controller"), Desc("コントローラー")] public AnimationController? Controller;

    public override IUniversalAction Derive() => new ChangeControllerImpl();
}

public sealed class ChangeControllerImpl : InstantCharaAction<ChangeController>
{
    ParameterBinding<AnimationController> m_Controller = "Controller";

    protected override void Act(CharaBase self) => self.ChangeAnimationController(m_Controller.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "モーション/コントローラーを戻す"), Desc("コントローラーを最初の状態に戻します。")]
public sealed class ResetController : CharaActionParam
{
    [Slot("IsNull"), Desc("コントローラーを外して動きを止める")] public bool IsNull;

    public override IUniversalAction Derive() => new ResetControllerImpl();
}

public sealed class ResetControllerImpl : InstantMewkinAction<ResetController>
{
    ParameterBinding<bool> m_IsNull = "IsNull";

    /// <summary>
    /// Works on a MewkinBase, where the other steps here take a CharaBase. Exactly one of the two
    /// calls is made.
    /// </summary>
    protected override void Act(MewkinBase mewkin)
    {
        if (m_IsNull.Resolve(this))
            mewkin.StopAnimationController();
        else
            mewkin.ResetAnimatorController();
    }
}

[UniversalAction(PathPrefix.Chara + "モーション/待機モーションの変更"), Desc("待機モーションを差し替えます。")]
public sealed class ChangeLoopAnimation : CharaActionParam
{
    [Slot("Clip"), Desc("モーション")] public AnimationClip? Clip;

    public override IUniversalAction Derive() => new ChangeLoopAnimationImpl();
}

public sealed class ChangeLoopAnimationImpl : InstantCharaAction<ChangeLoopAnimation>
{
    ParameterBinding<AnimationClip> m_Clip = "Clip";

    protected override void Act(CharaBase self) => self.ChangeIdleClip(m_Clip.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "モーション/待機モーションを戻す"), Desc("待機モーションを元に戻します。")]
public sealed class ResetLoopAnimation : CharaActionParam
{
    public override IUniversalAction Derive() => new ResetLoopAnimationImpl();
}

public sealed class ResetLoopAnimationImpl : InstantCharaAction<ResetLoopAnimation>
{
    protected override void Act(CharaBase self) => self.ResetIdleClip();
}

[UniversalAction(PathPrefix.Chara + "モーション/ステートの再生"), Desc("アニメーターのステートを再生します。")]
public sealed class PlayAnimation : CharaActionParam
{
    [Slot("StateName"), Desc("ステート名")] public string StateName = "";
    [Slot("Wait"), Desc("再生が終わるまで待つ")] public bool Wait;
    [Slot("ApplyMove"), Desc("モーションの移動を反映する"), Advanced] public bool ApplyMove;

    public override string GetReadableString() => StateName;
    public override IUniversalAction Derive() => new PlayAnimationImpl();
}

public sealed class PlayAnimationImpl : CharaAction<PlayAnimation>
{
    ParameterBinding<string> m_StateName = "StateName";
    ParameterBinding<bool> m_Wait = "Wait";
    ParameterBinding<bool> m_ApplyMove = "ApplyMove";
    bool isInvoked;
    /// <summary>
    /// The time at which waiting is over. It needs no reset, because it is read only after
    /// isInvoked is set, and both are set together.
    /// </summary>
    double endAt;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Lets the same instance play again on its next run; otherwise it would only look at the
        // old end time.
        isInvoked = false;
    }

    protected override void OnUpdate()
    {
        // The flag keeps later updates from starting the state over and pushing the end time
        // further away.
        if (!isInvoked && Self is { IsGone: false } self)
        {
            self.PlayAnimation(m_StateName.Resolve(this) ?? "", 0f, m_ApplyMove.Resolve(this));
            // The length is asked for after the play call. Starting at 10 with a length of 1.5,
            // the step ends on the first update at 11.5 or later. A missing animator counts as
            // length 0. Without Wait the end lies before any time, so the step ends in this very
            // update.
            endAt = m_Wait.Resolve(this) ? Time.time + (self.Animator?.State(self.BaseLayerIndex).Length ?? 0f) : double.NegativeInfinity;
            isInvoked = true;
        }
        // If nothing was started, there was no usable character, and the step ends instead of
        // waiting for one. Once started, only the clock decides, even if the character goes.
        if (!isInvoked || endAt <= Time.time)
            Terminate();
    }
}

[UniversalAction(PathPrefix.Chara + "モーション/ステートを待つ"), Desc("指定のステートになるまで待ちます。")]
public sealed class WaitAnimationStateName : CharaActionParam
{
    [Slot("StateName"), Desc("ステート名")] public string StateName = "";
    [Slot("ApplyMove"), Desc("モーションの移動を反映する"), Advanced] public bool ApplyMove;

    public override string GetReadableString() => StateName;
    public override IUniversalAction Derive() => new WaitAnimationStateNameImpl();
}

public sealed class WaitAnimationStateNameImpl : CharaAction<WaitAnimationStateName>
{
    ParameterBinding<string> m_StateName = "StateName";
    ParameterBinding<bool> m_ApplyMove = "ApplyMove";
    /// <summary>
    /// Resolved once for each run, so a slot value that changes during the wait doesn't change the
    /// awaited state.
    /// </summary>
    string? stateName;

    protected override void OnInitialize()
    {
        // Has to come first: Self is read below and works through the accessor that the base call
        // attaches.
        base.OnInitialize();
        stateName = m_StateName.Resolve(this);
        if (string.IsNullOrEmpty(stateName))
            Terminate();
        else if (m_ApplyMove.Resolve(this))
            Self?.SetApplyMoveToTargetStateName(stateName);
    }

    protected override void OnUpdate()
    {
        // The name is tested again so that IsPlayAnimation is never asked about an empty one. A
        // character that is missing or gone ends the wait too, as it could no longer reach the
        // state.
        if (string.IsNullOrEmpty(stateName) || Self is not { IsGone: false } self || self.IsPlayAnimation(stateName))
            Terminate();
    }
}
