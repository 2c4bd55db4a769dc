/*
 * Copies one shared value of a placed object to the step's own blackboard, with a pair of classes
 * for each value type. The param class brings the menu path and Derive and inherits its Key and
 * Target slots from BlackboardLoadParam; the empty Impl only closes BlackboardLoad, whose Act does
 * the copy. A further type needs another such pair, and the constraint on BlackboardLoad makes the
 * compiler reject a pair whose value types differ.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable.PublicBlackboard;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/読み込み/Bool"), Desc("共有の値を読み込みます。")]
public sealed class LoadBool : BlackboardLoadParam<bool>
{
    public override IUniversalAction Derive() => new LoadBoolImpl();
}

public sealed class LoadBoolImpl : BlackboardLoad<LoadBool, bool>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/読み込み/Int"), Desc("共有の値を読み込みます。")]
public sealed class LoadInt : BlackboardLoadParam<int>
{
    public override IUniversalAction Derive() => new LoadIntImpl();
}

public sealed class LoadIntImpl : BlackboardLoad<LoadInt, int>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/読み込み/Float"), Desc("共有の値を読み込みます。")]
public sealed class LoadFloat : BlackboardLoadParam<float>
{
    public override IUniversalAction Derive() => new LoadFloatImpl();
}

public sealed class LoadFloatImpl : BlackboardLoad<LoadFloat, float>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/読み込み/Vector3"), Desc("共有の値を読み込みます。")]
public sealed class LoadVector3 : BlackboardLoadParam<Vector3>
{
    public override IUniversalAction Derive() => new LoadVector3Impl();
}

public sealed class LoadVector3Impl : BlackboardLoad<LoadVector3, Vector3>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/読み込み/String"), Desc("共有の値を読み込みます。")]
public sealed class LoadString : BlackboardLoadParam<string>
{
    public override IUniversalAction Derive() => new LoadStringImpl();
}

public sealed class LoadStringImpl : BlackboardLoad<LoadString, string>;

/// <summary>
/// Reads the entry as a plain object, so the step isn't tied to one value type, just as WriteObject
/// isn't on the writing side.
/// </summary>
[UniversalAction(PathPrefix.Playable + "共有Blackboard/読み込み/Object"), Desc("共有の値を読み込みます。")]
public sealed class LoadObject : BlackboardLoadParam<object>
{
    public override IUniversalAction Derive() => new LoadObjectImpl();
}

public sealed class LoadObjectImpl : BlackboardLoad<LoadObject, object>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/読み込み/EngineObject"), Desc("共有の値を読み込みます。")]
public sealed class LoadEngineObject : BlackboardLoadParam<IMortal>
{
    public override IUniversalAction Derive() => new LoadEngineObjectImpl();
}

/// <summary>
/// WriteEngineObjectImpl shares its value as IMortal too, so both sides use the same type for the
/// entry.
/// </summary>
public sealed class LoadEngineObjectImpl : BlackboardLoad<LoadEngineObject, IMortal>;
