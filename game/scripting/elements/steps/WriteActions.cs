/*
 * Steps that put one typed value under a blackboard key and end in the same update. A param keeps
 * the key and the value, and its Derive makes the matching action. The shared OnUpdate does the
 * work; the concrete pairs choose only the types and the catalogue entry.
 */
namespace Vorneth.VisualScripting.UniversalActions;

/// <summary>Names the key that a step writes.</summary>
public interface IBlackboardWriter
{
    string Target { get; }
}

/// <summary>Writes a value into the blackboard.</summary>
public abstract class BlackboardWriteActionParam<T> : UniversalActionParam, IBlackboardWriter
{
    [Saved] string m_Target = "";
    /// <summary>
    /// For bool, float and int, T? is plain T here, so an unset value is false or 0; for string and
    /// Asset it is null.
    /// </summary>
    [Saved] T? m_Value;

    [Slot("Target"), BlackboardKey] public string Target { get => m_Target; set => m_Target = value; }
    [Slot("Value")] public T? Value { get => m_Value; set => m_Value = value; }

    public override string GetReadableString() => $"{m_Target} = {m_Value}";
}

/// <summary>
/// TParam is tied to IBlackboardWriter and not to the param class of the same T, because the two
/// types may differ: the engine object step has an Asset in its param but an IMortal here.
/// </summary>
public abstract class BlackboardWriteAction<TParam, T> : UniversalAction<TParam> where TParam : UniversalActionParam, IBlackboardWriter
{
    BlackboardAccessor<T?> m_Accessor;
    /// <summary>
    /// The text is the slot name on the param, so the two must change together.
    /// </summary>
    ParameterBinding<T> m_Value = "Value";

    protected override void OnUpdate()
    {
        // Attached at each run and before Set, so that the write goes to the key that the param
        // names at that time.
        m_Accessor.Attach(Param.Target);
        m_Accessor.Set(this, m_Value.Resolve(this));
        Terminate();
    }
}

[UniversalAction("Blackboard/書き込み/WriteBool"), Desc("BlackboardにBool値を書き込み")]
public sealed class WriteBoolActionParam : BlackboardWriteActionParam<bool>
{
    public override IUniversalAction Derive() => new WriteBoolAction();
}

public sealed class WriteBoolAction : BlackboardWriteAction<WriteBoolActionParam, bool>;

[UniversalAction("Blackboard/書き込み/WriteFloat"), Desc("BlackboardにFloat値を書き込み")]
public sealed class WriteFloatActionParam : BlackboardWriteActionParam<float>
{
    public override IUniversalAction Derive() => new WriteFloatAction();
}

public sealed class WriteFloatAction : BlackboardWriteAction<WriteFloatActionParam, float>;

[UniversalAction("Blackboard/書き込み/WriteInt"), Desc("BlackboardにInt値を書き込み")]
public sealed class WriteIntActionParam : BlackboardWriteActionParam<int>
{
    public override IUniversalAction Derive() => new WriteIntAction();
}

public sealed class WriteIntAction : BlackboardWriteAction<WriteIntActionParam, int>;

[UniversalAction("Blackboard/書き込み/WriteString"), Desc("Blackboardにstring値を書き込み")]
public sealed class WriteStringActionParam : BlackboardWriteActionParam<string>
{
    public override IUniversalAction Derive() => new WriteStringAction();
}

public sealed class WriteStringAction : BlackboardWriteAction<WriteStringActionParam, string>;

[UniversalAction("Blackboard/書き込み/WriteEngineObject"), Desc("BlackboardにEngineObject値を書き込み")]
public sealed class WriteEngineObjectActionParam : BlackboardWriteActionParam<Asset>
{
    public override IUniversalAction Derive() => new WriteEngineObjectAction();
}

/// <summary>An asset of its own, or any object that another key holds.</summary>
public sealed class WriteEngineObjectAction : BlackboardWriteAction<WriteEngineObjectActionParam, IMortal>;
