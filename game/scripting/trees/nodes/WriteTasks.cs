/*
 * Tasks that write one value into a blackboard key and are done in a single step. Each comes as a
 * pair: a param class, which saves the key and the value and derives the task, and a task class
 * that only closes the generic types, as the work is in BlackboardWriteTask.DoTask. The key is
 * read straight from the param, while the value goes through a binding to the slot "Value", so it
 * may come from another key instead.
 */
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;

namespace Vorneth.BT.BlackboardBehaviours;

/// <summary>Writes a value into the blackboard.</summary>
public abstract class BlackboardWriteTaskParam<T> : TaskParam, IBlackboardWriter
{
    [Saved] string m_Target = "";
    [Saved] T? m_Value;

    [Slot("Target"), Desc("書き込み先"), BlackboardKey] public string Target { get => m_Target; set => m_Target = value; }
    /// <summary>
    /// For bool, int and float, T? is the plain type, as T is unconstrained: a value never set is
    /// false or 0, not null.
    /// </summary>
    [Slot("Value"), Desc("値")] public T? Value { get => m_Value; set => m_Value = value; }
}

/// <summary>
/// Asks for the interface rather than the base param class, because WriteObjectTaskParam implements
/// it on its own. Whatever the param, its value slot must be called Value.
/// </summary>
public abstract class BlackboardWriteTask<T, TT> : InstantTask<T> where T : TaskParam, IBlackboardWriter
{
    BlackboardAccessor<TT?> m_Accessor;
    ParameterBinding<TT> m_Value = "Value";

    protected override bool DoTask()
    {
        // Attached on each run and before Set, so that the accessor points to the current Target.
        m_Accessor.Attach(GetParam().Target);
        m_Accessor.Set(this, m_Value.Resolve(this));
        return true;
    }
}

[Behaviour("Blackboard/書き込み/WriteBool"), Desc("BlackboardにBool値を書き込み")]
public sealed class WriteBoolTaskParam : BlackboardWriteTaskParam<bool>
{
    public override BehaviourInstance Derive() => new WriteBoolTask();
}

public sealed class WriteBoolTask : BlackboardWriteTask<WriteBoolTaskParam, bool>;

[Behaviour("Blackboard/書き込み/WriteInt"), Desc("BlackboardにInt値を書き込み")]
public sealed class WriteIntTaskParam : BlackboardWriteTaskParam<int>
{
    public override BehaviourInstance Derive() => new WriteIntTask();
}

public sealed class WriteIntTask : BlackboardWriteTask<WriteIntTaskParam, int>;

[Behaviour("Blackboard/書き込み/WriteFloat"), Desc("BlackboardにFloat値を書き込み")]
public sealed class WriteFloatTaskParam : BlackboardWriteTaskParam<float>
{
    public override BehaviourInstance Derive() => new WriteFloatTask();
}

public sealed class WriteFloatTask : BlackboardWriteTask<WriteFloatTaskParam, float>;

[Behaviour("Blackboard/書き込み/WriteString"), Desc("Blackboardにstring値を書き込み")]
public sealed class WriteStringTaskParam : BlackboardWriteTaskParam<string>
{
    public override BehaviourInstance Derive() => new WriteStringTask();
}

public sealed class WriteStringTask : BlackboardWriteTask<WriteStringTaskParam, string>;

[Behaviour("Blackboard/書き込み/WriteObject"), Desc("Blackboardにobject値を書き込み")]
public sealed class WriteObjectTaskParam : TaskParam, IBlackboardWriter
{
    [Saved] string m_Target = "";
    /// <summary>
    /// The setter casts to Asset, so any other object throws InvalidCastException, while null is
    /// accepted.
    /// </summary>
    [Saved] Asset? m_Value;

    [Slot("Target"), Desc("書き込み先"), BlackboardKey]
    public string Target { get => m_Target; set => m_Target = value; }

    /// <summary>Only an asset can be saved with it; anything else comes from another key.</summary>
    [Slot("Value"), Desc("値")]
    public object? Value { get => m_Value; set => m_Value = (Asset?)value; }

    public override BehaviourInstance Derive() => new WriteObjectTask();
}

public sealed class WriteObjectTask : BlackboardWriteTask<WriteObjectTaskParam, object>;

[Behaviour("Blackboard/書き込み/WriteEngineObject"), Desc("BlackboardにEngineObject値を書き込み")]
public sealed class WriteEngineObjectTaskParam : BlackboardWriteTaskParam<Asset>
{
    public override BehaviourInstance Derive() => new WriteEngineObjectTask();
}

/// <summary>An asset of its own, or any object that another key holds.</summary>
public sealed class WriteEngineObjectTask : BlackboardWriteTask<WriteEngineObjectTaskParam, IMortal>;
