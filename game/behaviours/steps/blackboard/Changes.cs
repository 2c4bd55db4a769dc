/*
 * Watches a blackboard value, either as a condition that tells whether it differs or as a step
 * that waits. The change classes keep an Observation, which takes the first value it is shown as
 * its reference and compares later ones with it. They reset it on initialize and on terminate, so
 * each run starts with a new reference. The step that waits for a given bool needs no memory and
 * compares with its slot instead.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Blackboard;

/// <summary>Knows whether a value still is what it was at the first look.</summary>
struct Observation<T> where T : struct, IEquatable<T>
{
    /// <summary>
    /// Tells a reference that was taken from the default of T. Without it, a flag that is true at
    /// the first look would count as changed from false.
    /// </summary>
    bool startObserve;
    T prevValue;

    /// <summary>
    /// prevValue may keep its old content, since HasChanged overwrites it before reading it again.
    /// </summary>
    public void Reset() => startObserve = false;

    /// <summary>
    /// The reference isn't moved along by later looks. Seeing 3, 3, 5, 3 answers false, false,
    /// true, false: going back to the first value counts as unchanged.
    /// </summary>
    public bool HasChanged(T value)
    {
        if (startObserve)
            return !value.Equals(prevValue);
        (startObserve, prevValue) = (true, value);
        return false;
    }
}

public abstract class ValueChangedParam : UniversalConditionParam
{
    [Slot("Targt"), Desc("見るキー"), BlackboardKey] public string Targt = "";

    public override string GetReadableString() => Targt;
}

public abstract class ValueChanged<TParam, T> : UniversalCondition<TParam> where TParam : ValueChangedParam where T : struct, IEquatable<T>
{
    /// <summary>
    /// Must not become readonly: calls would then work on a copy of the struct, the first look
    /// would be forgotten and no change ever seen.
    /// </summary>
    Observation<T> observation;

    protected sealed override void OnInitialize() => observation.Reset();
    protected sealed override void OnTerminate() => observation.Reset();
    /// <summary>
    /// The reference is taken when the condition is first asked, not when it is initialized, so a
    /// change between the two goes unseen.
    /// </summary>
    protected sealed override bool GetCondition() => observation.HasChanged(Blackboard.Get<T>(Param.Targt));
}

[UniversalCondition(PathPrefix.Blackboard + "変化/Bool"), Desc("値が最初に見た時と違うかどうか")]
public sealed class ValueChangedBool : ValueChangedParam
{
    public override IUniversalCondition Derive() => new ValueChangedBoolImpl();
}

public sealed class ValueChangedBoolImpl : ValueChanged<ValueChangedBool, bool>;

[UniversalCondition(PathPrefix.Blackboard + "変化/Int"), Desc("値が最初に見た時と違うかどうか")]
public sealed class ValueChangedInt : ValueChangedParam
{
    public override IUniversalCondition Derive() => new ValueChangedIntImpl();
}

public sealed class ValueChangedIntImpl : ValueChanged<ValueChangedInt, int>;

public abstract class WaitValueParam : UniversalActionParam
{
    [Slot("Targt"), Desc("見るキー"), BlackboardKey] public string Targt = "";

    public override string GetReadableString() => Targt;
}

public abstract class WaitValueChanged<TParam, T> : UniversalAction<TParam> where TParam : WaitValueParam where T : struct, IEquatable<T>
{
    Observation<T> observation;

    protected sealed override void OnInitialize() => observation.Reset();
    protected sealed override void OnTerminate() => observation.Reset();

    protected sealed override void OnUpdate()
    {
        // The first update only takes the reference, so the step lasts at least until the second.
        // A value that changes and returns between two updates doesn't end the wait.
        if (observation.HasChanged(Blackboard.Get<T>(Param.Targt)))
            Terminate();
    }
}

[UniversalAction(PathPrefix.Blackboard + "変化/Boolの変化を待つ"), Desc("値が変わるまで待ちます。")]
public sealed class WaitValueChangedBool : WaitValueParam
{
    public override IUniversalAction Derive() => new WaitValueChangedBoolImpl();
}

public sealed class WaitValueChangedBoolImpl : WaitValueChanged<WaitValueChangedBool, bool>;

[UniversalAction(PathPrefix.Blackboard + "変化/Intの変化を待つ"), Desc("値が変わるまで待ちます。")]
public sealed class WaitValueChangedInt : WaitValueParam
{
    public override IUniversalAction Derive() => new WaitValueChangedIntImpl();
}

public sealed class WaitValueChangedIntImpl : WaitValueChanged<WaitValueChangedInt, int>;

[UniversalAction(PathPrefix.Blackboard + "変化/Boolの一致を待つ"), Desc("値が指定の値になるまで待ちます。")]
public sealed class WaitValueEqualBool : WaitValueParam
{
    [Slot("CompareBool"), Desc("待つ値")] public bool CompareBool;

    public override IUniversalAction Derive() => new WaitValueEqualBoolImpl();
}

public sealed class WaitValueEqualBoolImpl : UniversalAction<WaitValueEqualBool>
{
    ParameterBinding<bool> m_CompareBool = "CompareBool";

    protected override void OnUpdate()
    {
        // A value that already matches ends the step on its first update. CompareBool is resolved
        // each time, so the awaited value may change during the wait.
        if (Blackboard.Get<bool>(Param.Targt) == m_CompareBool.Resolve(this))
            Terminate();
    }
}
