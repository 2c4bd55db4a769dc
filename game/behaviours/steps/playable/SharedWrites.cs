/*
 * Puts values on the blackboard that a placed object shares. The typed steps are pairs: a param
 * class that inherits Target and Value from BlackboardWriteParam, and an empty Impl that closes
 * BlackboardWrite, whose Act resolves Value and stores it. WriteObject instead passes on what the
 * step's own blackboard holds under Key. PublicAction runs Act for both kinds, and without a
 * holder nothing is written.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable.PublicBlackboard;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/書き込み/Bool"), Desc("値を共有します。")]
public sealed class WriteBool : BlackboardWriteParam<bool>
{
    public override IUniversalAction Derive() => new WriteBoolImpl();
}

public sealed class WriteBoolImpl : BlackboardWrite<WriteBool, bool>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/書き込み/Int"), Desc("値を共有します。")]
public sealed class WriteInt : BlackboardWriteParam<int>
{
    public override IUniversalAction Derive() => new WriteIntImpl();
}

public sealed class WriteIntImpl : BlackboardWrite<WriteInt, int>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/書き込み/Float"), Desc("値を共有します。")]
public sealed class WriteFloat : BlackboardWriteParam<float>
{
    public override IUniversalAction Derive() => new WriteFloatImpl();
}

public sealed class WriteFloatImpl : BlackboardWrite<WriteFloat, float>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/書き込み/Vector3"), Desc("値を共有します。")]
public sealed class WriteVector3 : BlackboardWriteParam<Vector3>
{
    public override IUniversalAction Derive() => new WriteVector3Impl();
}

public sealed class WriteVector3Impl : BlackboardWrite<WriteVector3, Vector3>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/書き込み/String"), Desc("値を共有します。")]
public sealed class WriteString : BlackboardWriteParam<string>
{
    public override IUniversalAction Derive() => new WriteStringImpl();
}

public sealed class WriteStringImpl : BlackboardWrite<WriteString, string>;

/// <summary>
/// The slot offers an Asset, but the entry is shared as IMortal, the type that LoadEngineObject
/// asks for; a change of that type concerns both steps.
/// </summary>
[UniversalAction(PathPrefix.Playable + "共有Blackboard/書き込み/EngineObject"), Desc("値を共有します。")]
public sealed class WriteEngineObject : BlackboardWriteParam<Asset>
{
    public override IUniversalAction Derive() => new WriteEngineObjectImpl();
}

/// <summary>An asset of its own, or any object that another key holds.</summary>
public sealed class WriteEngineObjectImpl : BlackboardWrite<WriteEngineObject, IMortal>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/書き込み/Object"), Desc("キーの中身をそのまま共有します。")]
public sealed class WriteObject : PlayableActionParam
{
    [Slot("Target"), Desc("共有キー"), DontOverride] public string Target = "";
    /// <summary>
    /// Names an entry of the step's own blackboard, while Target names the shared one.
    /// </summary>
    [Slot("Key"), Desc("共有するキー")] public string Key = "";

    public override IUniversalAction Derive() => new WriteObjectImpl();
}

/// <summary>Both sides hold the same entry afterwards: a number that one of them changes in place changes for the other.</summary>
public sealed class WriteObjectImpl : PublicAction<WriteObject>
{
    ParameterBinding<string> m_Key = "Key";

    /// <summary>
    /// Reading as object takes the entry whatever its type is. Target comes straight from the
    /// param, while Key goes through its binding, which can give null; that becomes an empty name
    /// before the lookup.
    /// </summary>
    protected override void Act(Vorneth.VisualScripting.Blackboard shared)
        => shared.Set(Param.Target, Blackboard.Get<object>(m_Key.Resolve(this) ?? ""));
}
