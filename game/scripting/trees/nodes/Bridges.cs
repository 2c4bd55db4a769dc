/*
 * Lets a tree hand its work to script actions, script conditions, a state machine or the log. Each
 * param derives its running node; the universal ones first derive the inner action or condition
 * and pass it to the constructor. The nodes then forward the start, the update or question, and
 * the end to what they wrap. Actions and state machines end the leaf with success once they report
 * that they are finished, while the log task is done within its own start.
 */
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace Vorneth.BT.UniversalOperations
{
    /// <summary>Any step of the scripts as a leaf.</summary>
    public sealed class UniversalActionParam : TaskParam
    {
        [Saved] VisualScripting.UniversalActionParam m_Inner = null!;

        public VisualScripting.UniversalActionParam Inner { get => m_Inner; set => m_Inner = value; }

        /// <summary>
        /// A given name wins; otherwise the name comes from the attribute cached for the inner
        /// type, so an unnamed node needs its inner param set.
        /// </summary>
        public override string DisplayName => IsNamed ? Name : UniversalActionsCache.Get(m_Inner.GetType()).Attr.BaseName;
        public override BehaviourInstance Derive() => new UniversalAction(m_Inner.CallDerive());
    }

    /// <summary>Ends well as soon as the step is done; it is updated once at least.</summary>
    public sealed class UniversalAction : Task<UniversalActionParam>
    {
        readonly IUniversalAction action;

        public UniversalAction(IUniversalAction action)
        {
            this.action = action;
            // Or-ing only ever raises the flag: an action that isn't called later leaves a true
            // set by another node as it is. The evaluator must be reachable during construction
            // already.
            Evaluator.IsForOneRun |= action is ICalledLater;
        }

        protected override void InitializeTask() => action.OnInitialize();

        protected internal override void OnUpdate()
        {
            // The end is looked for after the update, so an action that finishes in this call ends
            // the leaf in the same tick.
            action.OnUpdate();
            if (action.Terminated)
                Terminate(State.Success);
        }

        /// <summary>
        /// The reason is dropped: the action gets the same call whether it finished or was aborted.
        /// </summary>
        protected override void TerminateTask(State reason) => action.OnTerminate();
    }

    /// <summary>Any question of the scripts as a condition.</summary>
    public sealed class UniversalConditionParam : ConditionalParam
    {
        [Saved] VisualScripting.UniversalConditionParam m_Inner = null!;

        public VisualScripting.UniversalConditionParam Inner { get => m_Inner; set => m_Inner = value; }

        public override string DisplayName => IsNamed ? Name : UniversalConditionsCache.Get(m_Inner.GetType()).Attr.BaseName;
        public override BehaviourInstance Derive() => new UniversalCondition(m_Inner.CallDerive());
    }

    public sealed class UniversalCondition(IUniversalCondition condition) : Conditional<UniversalConditionParam>
    {
        protected override void OnInitializeCondition() => condition.OnInitialize();
        protected override void OnTerminateCondition() => condition.OnTerminate();
        /// <summary>
        /// This is the plain answer; Reverse isn't applied here.
        /// </summary>
        protected override bool Condition() => condition.GetCondition();
    }
}

namespace Vorneth.BT.StateMachineBehaviours
{
    [Behaviour("基本/タスク/StateMachine実行"), Desc("StateMachineを最後まで実行します")]
    public sealed class ExecuteStateMachineParam : TaskParam
    {
        [Saved] StateMachineAsset? m_StateMachine;

        [Slot("StateMachine"),
        Desc("実行するStateMachine")] public StateMachineAsset? StateMachine { get => m_StateMachine; set => m_StateMachine = value; }

        /// <summary>
        /// The node's own name comes first, then the asset's, then the general one when no asset is
        /// set.
        /// </summary>
        public override string DisplayName => IsNamed ? Name : m_StateMachine.OrNull()?.Name ?? base.DisplayName;
        public override BehaviourInstance Derive() => new ExecuteStateMachine();
    }

    /// <summary>Runs a state machine until it has finished. It shares everything with the tree.</summary>
    public sealed class ExecuteStateMachine : Task<ExecuteStateMachineParam>
    {
        ParameterBinding<StateMachineAsset> m_StateMachine = "StateMachine";
        /// <summary>
        /// Kept after a run, so that the next start can look whether it may be used again.
        /// </summary>
        StateMachineEvaluator? m_Evaluator;

        protected override void InitializeTask()
        {
            var machine = m_StateMachine.Resolve(this) ?? throw new InvalidOperationException("there is no machine to run");
            // Only a shared evaluator of this very machine is kept. With none yet, an unshared
            // one, or one of another machine, the reserve is asked, and it may give null.
            if (m_Evaluator is not { IsShared: true } || m_Evaluator.StateMachine != machine)
                m_Evaluator = machine.Reserve.Take();
            // A new evaluator gets the tree's context through its constructor, a kept or reserved
            // one through Reuse, so none goes on with the context of an earlier run.
            if (m_Evaluator is null)
                m_Evaluator = new StateMachineEvaluator(machine, Evaluator.Context);
            else
                m_Evaluator.Reuse(Evaluator.Context);
        }

        protected internal override void OnUpdate()
        {
            // InitializeTask has to come first: it leaves an evaluator behind or throws.
            if (m_Evaluator!.Tick())
                Terminate(State.Success);
        }

        /// <summary>
        /// Comes for each reason, so an aborted machine is disposed like a finished one. The null
        /// check covers a task that never got an evaluator.
        /// </summary>
        protected override void TerminateTask(State reason) => m_Evaluator?.Dispose();
    }
}

namespace Vorneth.BT
{
    [Behaviour("ログ/Log"), Desc("ログを出力します")]
    public sealed class LogParam : TaskParam
    {
        [Saved] string m_Message = "";

        [Slot("Message"), Desc("メッセージ")] public string Message { get => m_Message; set => m_Message = value; }

        public override BehaviourInstance Derive() => new LogTask();
    }

    /// <summary>Tells developers something.</summary>
    public sealed class LogTask : InstantTask<LogParam>
    {
        ParameterBinding<string> m_Message = "Message";

        protected override bool DoTask()
        {
            // The message goes in as an argument, so braces in it aren't read as placeholders;
            // null is logged as empty text.
            BehaviourTree.Log.Info("{0}", m_Message.Resolve(this) ?? "");
            return true;
        }
    }
}
