/*
 * Decorators that run their child again until it has ended often enough or a result stops them.
 * Each end of the child arrives in OnTerminateChild, which counts it, then checks the count and
 * only then asks the subclass, through its two ReturnOn properties, whether this result ends the
 * loop.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT.FoundationBehaviours;

public abstract class RepeatBaseParam : DecoratorParam
{
    [Saved] int m_Count;

    /// <summary>0 for no end.</summary>
    [Slot("Count"), Desc("回数")] public int Count { get => m_Count; set => m_Count = value; }
}

[Behaviour("基本/デコレータ/繰り返し"), Desc("子ノードを指定回数実行するか、失敗するまで実行します")]
public sealed class RepeatParam : RepeatBaseParam
{
    public override BehaviourInstance Derive() => new Repeat();
}

[Behaviour("基本/デコレータ/成功するまで繰り返し"), Desc("子ノードを指定回数実行するか、成功するまで実行します")]
public sealed class RepeatUntilSuccessParam : RepeatBaseParam
{
    public override BehaviourInstance Derive() => new RepeatUntilSuccess();
}

/// <summary>Again and again, once a tick at most. Whoever has done it often enough has succeeded.</summary>
public abstract class RepeatBase<T> : Decorator<T> where T : RepeatBaseParam
{
    ParameterBinding<int> m_Count = "Count";
    int m_Current;

    protected abstract bool ReturnOnSuccess { get; }
    protected abstract bool ReturnOnFailure { get; }

    protected internal override void OnInitialize()
    {
        m_Current = 0;
        WaitForChild();
    }

    protected override void OnTerminateChild(BehaviourInstance child, State reason)
    {
        m_Current++;
        // The count comes before the result: with Count 3, a Repeat whose child fails in the third
        // run ends in Success, but a failure in the second ends in Failure. A negative count ends
        // the loop after the first run, since 1 >= -1.
        if (m_Count.Resolve(this) is not 0 and var count && m_Current >= count)
            Terminate(State.Success);
        else if (reason == State.Failure ? ReturnOnFailure : ReturnOnSuccess)
            Terminate(reason);
        else
            RunDecoratorChild(immediate: false);
    }

    protected internal override void Reset()
    {
        base.Reset();
        m_Current = 0;
    }
}

public sealed class Repeat : RepeatBase<RepeatParam>
{
    protected override bool ReturnOnSuccess => false;
    protected override bool ReturnOnFailure => true;
}

public sealed class RepeatUntilSuccess : RepeatBase<RepeatUntilSuccessParam>
{
    protected override bool ReturnOnSuccess => true;
    protected override bool ReturnOnFailure => false;
}
