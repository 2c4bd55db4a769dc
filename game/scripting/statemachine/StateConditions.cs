/*
 * Supplies two conditions for ways out of a state: one holds once the state's actions have ended,
 * the other once its inner machine has entered an exit.
 */
using Vorneth.VisualScripting;

namespace Vorneth.StateMachineAssets.Conditions;

[UniversalCondition("ステートマシン/アクション完了"), Desc("全てのアクションの実行を完了するとtrueになります。")]
public sealed class FinishAllActionsConditionParam : UniversalConditionParam
{
    public override IUniversalCondition Derive() => new FinishAllActionsCondition();
}

public sealed class FinishAllActionsCondition : UniversalCondition<FinishAllActionsConditionParam>, IStateReceiver
{
    StateInstance m_State = null!;

    void IStateReceiver.SetState(StateInstance state) => m_State = state;
    /// <summary>
    /// The state sets Finished after checking its ways out, so this first holds in the tick after
    /// the last action ended.
    /// </summary>
    protected override bool GetCondition() => m_State.Finished;
}

[UniversalCondition("ステートマシン/サブステートマシンの完了"), Desc("サブステートマシンが完了するとtrueになります")]
public sealed class FinishSubStateParam : UniversalConditionParam
{
    public override IUniversalCondition Derive() => new FinishSubState();
}

public sealed class FinishSubState : UniversalCondition<FinishSubStateParam>, ISubStateFinishReceiver
{
    bool m_Finished;

    /// <summary>
    /// Cleared on each entry, or a finish from an earlier run would open the way at once.
    /// </summary>
    protected override void OnInitialize() => m_Finished = false;
    void ISubStateFinishReceiver.Finish() => m_Finished = true;
    protected override bool GetCondition() => m_Finished;
}
