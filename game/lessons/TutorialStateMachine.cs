/*
 * Limits a lesson's state machine to the tutorial steps, the debug log and the condition that
 * actions have finished.
 */
using Mewkin2.VisualScripting;
using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;

namespace Mewkin2;

public sealed class TutorialStateMachine : StateMachineAsset
{
    public override bool Include(Type element)
        => StepKinds.IsTutorial(element) || element == typeof(DebugLog) || element == typeof(FinishAllActionsConditionParam);
}
