/*
 * Holds the common bases of the steps that read, write or test the blackboard a placed object
 * shares. PublicAction finds that blackboard, calls Act with it and ends the step, so a derived
 * step fills in only Act. BlackboardLoad and BlackboardWrite do so in generic form, and
 * BlackboardCondition compares instead. The param classes beside them keep the slots in saved
 * private fields.
 */
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;

namespace Mewkin2.VisualScripting.Playable.PublicBlackboard;

/// <summary>
/// Something with the values that a placed object shares with all who use it, done at once. Without such an object
/// nothing happens.
/// </summary>
public abstract class PublicAction<T> : PlayableAction<T>, ISequenceAction where T : PlayableActionParam
{
    void ISequenceAction.OnFire() => OnUpdate();

    /// <summary>
    /// Sealed, so that a derived step can't leave out the Terminate: the step ends after one pass
    /// whether or not Act was called.
    /// </summary>
    protected sealed override void OnUpdate()
    {
        if (Holder?.PublicBlackboard is { } shared)
            Act(shared);
        Terminate();
    }

    /// <summary>
    /// The parameter type is written in full because a plain Blackboard would be looked up in
    /// Mewkin2.VisualScripting first.
    /// </summary>
    protected abstract void Act(Vorneth.VisualScripting.Blackboard shared);
}

/// <summary>Takes a shared value over.</summary>
public abstract class BlackboardLoadParam<T> : PlayableActionParam
{
    [Saved] string m_Key = "";
    [Saved] string m_Target = "";

    [Slot("Key"), Desc("共有キー"), DontOverride] public string Key { get => m_Key; set => m_Key = value; }
    [Slot("Target"), Desc("書き込むキー"), BlackboardKey] public string Target { get => m_Target; set => m_Target = value; }

    public override string GetReadableString() => $"{m_Target} = {m_Key}";
}

public abstract class BlackboardLoad<T, TT> : PublicAction<T> where T : BlackboardLoadParam<TT>
{
    protected override void Act(Vorneth.VisualScripting.Blackboard shared) => Blackboard.Set(Param.Target, shared.Get<TT>(Param.Key));
}

/// <summary>Shares a value.</summary>
public abstract class BlackboardWriteParam<T> : PlayableActionParam, IBlackboardWriter
{
    [Saved] string m_Target = "";
    [Saved] T? m_Value;

    [Slot("Target"), Desc("共有キー"), DontOverride] public string Target { get => m_Target; set => m_Target = value; }
    [Slot("Value"), Desc("値")] public T? Value { get => m_Value; set => m_Value = value; }

    public override string GetReadableString() => $"{m_Target} = {m_Value}";
}

/// <summary>
/// T is bound to IBlackboardWriter and not to BlackboardWriteParam&lt;TT&gt;, so the slot may have
/// another type than the shared value: WriteEngineObject has a slot for an Asset and shares an
/// IMortal.
/// </summary>
public abstract class BlackboardWrite<T, TT> : PublicAction<T> where T : PlayableActionParam, IBlackboardWriter
{
    ParameterBinding<TT> m_Value = "Value";

    protected override void Act(Vorneth.VisualScripting.Blackboard shared) => shared.Set(Param.Target, m_Value.Resolve(this));
}

/// <summary>Whether a shared value is this one.</summary>
public abstract class BlackboardConditionParam<T> : PlayableConditionParam
{
    [Saved] string m_Key = "";
    [Saved] T? m_Value;

    [Slot("Key"), Desc("共有キー"), DontOverride] public string Key { get => m_Key; set => m_Key = value; }
    [Slot("Value"), Desc("値")] public T? Value { get => m_Value; set => m_Value = value; }

    public override string GetReadableString() => $"{m_Key} == {m_Value}";
}

public abstract class BlackboardCondition<T, TT> : PlayableCondition<T> where T : BlackboardConditionParam<TT>
{
    ParameterBinding<TT> m_Value = "Value";

    /// <summary>
    /// Without a holder the answer is false whatever Value is, so false doesn't prove that the
    /// shared value differs. The default comparer copes with null on either side.
    /// </summary>
    protected override bool GetCondition()
        => Holder?.PublicBlackboard is { } shared && EqualityComparer<TT>.Default.Equals(shared.Get<TT>(Param.Key), m_Value.Resolve(this));
}
