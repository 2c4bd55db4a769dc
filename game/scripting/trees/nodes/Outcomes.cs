/*
 * Nodes that end in a state fixed beforehand. FixedOutcome starts its child through WaitForChild
 * and, once the child reports its end, terminates with the state passed to its constructor, so its
 * subclasses only pick that state and name their param class. Abort has no child and terminates
 * with State.Abort as soon as it is initialized. The param classes hold no data of their own and
 * create the matching node in Derive.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT
{
    /// <summary>Ends in the same way, whatever comes of the child.</summary>
    public abstract class FixedOutcome<T>(State outcome) : Decorator<T> where T : DecoratorParam
    {
        protected internal override void OnInitialize() => WaitForChild();
        /// <summary>
        /// The child's reason isn't read: under ForceFailure, a child that ends in Success still
        /// gives Failure.
        /// </summary>
        protected override void OnTerminateChild(BehaviourInstance child, State reason) => Terminate(outcome);
    }
}

namespace Vorneth.BT.FoundationBehaviours
{
    [Behaviour("基本/失敗を無視", hidden: true), Desc("子ノードを実行します。子ノードの成功/失敗にかかわらず成功を返します。")]
    public sealed class SuppressFailureParam : DecoratorParam
    {
        public override BehaviourInstance Derive() => new SuppressFailure();
    }

    public sealed class SuppressFailure() : FixedOutcome<SuppressFailureParam>(State.Success);

    [Behaviour("基本/タスク/異常終了")]
    public sealed class AbortParam : BehaviourParam
    {
        public override BehaviourInstance Derive() => new Abort();
    }

    /// <summary>Stops the whole tree.</summary>
    public sealed class Abort : BehaviourInstance<AbortParam>
    {
        protected internal override void OnInitialize()
        {
            base.OnInitialize();
            Terminate(State.Abort);
        }
    }
}

namespace Vorneth.BT.Decorators
{
    [Behaviour("基本/デコレータ/成功"), Desc("子が失敗を返しても成功を返します")]
    public sealed class ForceSuccessParam : DecoratorParam
    {
        public override BehaviourInstance Derive() => new ForceSuccess();
    }

    public sealed class ForceSuccess() : FixedOutcome<ForceSuccessParam>(State.Success);

    [Behaviour("基本/デコレータ/失敗"), Desc("子が成功を返しても失敗を返します")]
    public sealed class ForceFailureParam : DecoratorParam
    {
        public override BehaviourInstance Derive() => new ForceFailure();
    }

    public sealed class ForceFailure() : FixedOutcome<ForceFailureParam>(State.Failure);
}
