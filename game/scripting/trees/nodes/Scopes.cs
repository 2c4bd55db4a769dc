/*
 * Decorators that put their child under a condition or in another blackboard scope. FailIfEvent
 * works at run time: it listens on the evaluator's event bus while the child runs, and the event
 * wakes it to fail. The two blackboard decorators work while the tree is derived: their param
 * pushes a prefix or a resolver onto DerivingContext, derives the nodes below and pops it again,
 * so their runtime nodes only run the child.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT.Decorators;

[Behaviour("基本/デコレータ/イベントを受けると失敗"), Desc("イベントを受けると失敗を返します")]
public sealed class FailIfEventParam : DecoratorParam
{
    [Saved] string m_Event = "";

    [Slot("Event"), Desc("イベント")] public string Event { get => m_Event; set => m_Event = value; }

    public override BehaviourInstance Derive() => new FailIfEvent();
}

/// <summary>The child goes on until somebody calls it off.</summary>
public sealed class FailIfEvent : Decorator<FailIfEventParam>, IEventHandler
{
    ParameterBinding<string> m_Event = "Event";
    Events? m_Bus;
    /// <summary>
    /// The name as it was resolved at subscription. The slot may resolve to another one later, and
    /// Unsubscribe needs the same one.
    /// </summary>
    string m_Subscribed = "";

    protected internal override void OnInitialize()
    {
        State = State.Initialized;
        Wait();
        (m_Bus, m_Subscribed) = (Evaluator.Events, m_Event.Resolve(this) ?? "");
        // Comes before the child runs, so that an event raised in its immediate first run finds
        // this handler.
        m_Bus.Subscribe(m_Subscribed, this);
        RunDecoratorChild(immediate: true);
    }

    void IEventHandler.Handle(string name)
    {
        if (m_Bus is not null && State == State.Continue)
            Resume();
    }

    /// <summary>
    /// Reached after Handle has called Resume; until then Wait keeps the node from updating.
    /// </summary>
    protected internal override void OnUpdate() => Terminate(State.Failure);

    protected internal override void OnTerminate(State reason)
    {
        m_Bus?.Unsubscribe(m_Subscribed, this);
        // Makes a late Handle do nothing, and a second end not unsubscribe again.
        m_Bus = null;
        base.OnTerminate(reason);
    }
}

[Behaviour("基本/デコレータ/Blackboardキープリフィックス"), Desc("子/孫ノードのBlackbaordキー参照にプリフィックスを付ける")]
public sealed class BlackboardKeyPrefixParam : DecoratorParam
{
    [Saved] string m_Prefix = "";

    [Slot("Prefix"), Desc("Blackboardキープリフィックス"), DontOverride] public string Prefix { get => m_Prefix; set => m_Prefix = value; }

    public override BehaviourInstance Derive() => new BlackboardKeyPrefix();

    public override BehaviourInstance DeriveAndSetParam()
    {
        DerivingContext.PushBlackboardPrefix(m_Prefix);
        // A prefix left behind by a failed derivation would be put before the keys of nodes
        // outside this one.
        try
        {
            return base.DeriveAndSetParam();
        }
        finally
        {
            DerivingContext.PopBlackboardPrefix();
        }
    }
}

/// <summary>All nodes below put something before the keys that they read and write.</summary>
public sealed class BlackboardKeyPrefix : Decorator<BlackboardKeyPrefixParam>
{
    protected internal override void OnInitialize() => WaitForChild();
}

[Behaviour("基本/デコレータ/Blackboard差し替え"), Desc("子/孫ノードの参照Blackboardを差し替える")]
public sealed class BlackboardPushChildParam : DecoratorParam
{
    [Saved] string m_Key = "";

    [Slot("Key"), Desc("差し替え先Blackboardが格納されたBlackboardキー"), DontOverride] public string Key { get => m_Key; set => m_Key = value; }

    public override BehaviourInstance Derive() => new BlackboardPushChild();

    public override BehaviourInstance DeriveAndSetParam()
    {
        DerivingContext.PushBlackboardResolver(m_Key);
        try
        {
            return base.DeriveAndSetParam();
        }
        finally
        {
            DerivingContext.PopBlackboardResolver();
        }
    }
}

/// <summary>All nodes below read and write a blackboard that lies in this one.</summary>
public sealed class BlackboardPushChild : Decorator<BlackboardPushChildParam>
{
    protected internal override void OnInitialize() => WaitForChild();
}
