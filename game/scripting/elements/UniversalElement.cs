using System.Runtime.CompilerServices;
using Vorneth.Logging;

namespace Vorneth.VisualScripting;

public interface IUniversalElement
{
    void OnInitialize();
    void OnTerminate();
}

/// <summary>Started, updated once a tick until it is terminated, and ended.</summary>
public interface IUniversalAction : IUniversalElement
{
    bool Terminated { get; set; }
    void SetParam(UniversalActionParam param);
    void OnUpdate();
}

/// <summary>Started, asked any number of times, and ended.</summary>
public interface IUniversalCondition : IUniversalElement
{
    void SetParam(UniversalConditionParam param);
    bool GetCondition();
}

/// <summary>Whom it has asked for something may still call it after its end, so the machine it belongs to keeps to one runner.</summary>
public interface ICalledLater;

/// <summary>The running half of a step. It finds all it works on through its settings and the current context.</summary>
public abstract class UniversalElement : IUniversalElement, IParameterUser, IBlackboardKeyDecorator, IRunCounter
{
    readonly string m_BlackboardKeyPrefix = DerivingContext.CurrentPrefix;
    int m_Runs;

    static Context Current => Context.Current ?? throw new InvalidOperationException("no script is running");

    protected static Random Random => Current.Random;
    protected static Events Events => Current.Events;

    public Blackboard Blackboard => Current.Blackboard;
    IParameterHolder IParameterUser.Param => GetParamImpl();
    int IRunCounter.Runs => m_Runs;

    string IBlackboardKeyDecorator.Decorate(string key) => m_BlackboardKeyPrefix.Length == 0 ? key : m_BlackboardKeyPrefix + key;

    void IUniversalElement.OnInitialize()
    {
        m_Runs++;
        OnBeforeInitialize();
        OnInitialize();
    }

    void IUniversalElement.OnTerminate()
    {
        m_Runs++;
        OnTerminate();
    }

    protected abstract IParameterHolder GetParamImpl();
    protected virtual void OnBeforeInitialize() { }
    protected virtual void OnInitialize() { }
    protected virtual void OnTerminate() { }

    /// <summary>For whoever will call back, once: nothing happens then if the step has been ended, or begun anew.</summary>
    protected Action WhileRunning(Action step) => Later.Take(this, step);
}

/// <inheritdoc/>
/// <typeparam name="T">The class of its asset.</typeparam>
public abstract class UniversalElement<T> : UniversalElement where T : UniversalElementParam
{
    public T Param { get; set; } = null!;

    protected sealed override IParameterHolder GetParamImpl() => Param;

    public override string ToString() => $"{GetType().Name} ({Param?.Name})";
}

/// <inheritdoc cref="UniversalActionParam"/>
public abstract class UniversalAction<T> : UniversalElement<T>, IUniversalAction where T : UniversalActionParam
{
    public bool Terminated { get; set; }

    void IUniversalAction.SetParam(UniversalActionParam param)
    {
        Param = (T)param;
        // Most steps are made beside the game, long before the frame in which they first run.
        for (var type = GetType(); type != typeof(UniversalElement); type = type.BaseType!)
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        OnPrepare();
    }

    void IUniversalAction.OnUpdate() => OnUpdate();

    protected sealed override void OnBeforeInitialize() => Terminated = false;

    /// <summary>What the first run would otherwise have to make; on any thread.</summary>
    protected virtual void OnPrepare() { }

    protected abstract void OnUpdate();

    /// <summary>It is done.</summary>
    protected void Terminate() => Terminated = true;
}

/// <inheritdoc cref="UniversalConditionParam"/>
public abstract class UniversalCondition<T> : UniversalElement<T>, IUniversalCondition where T : UniversalConditionParam
{
    ParameterBinding<bool> m_Reverse = "Reverse";

    void IUniversalCondition.SetParam(UniversalConditionParam param) => Param = (T)param;
    bool IUniversalCondition.GetCondition() => GetCondition() ^ m_Reverse.Resolve(this);

    protected abstract bool GetCondition();
}

static class UniversalOperation
{
    internal static readonly LogContext Log = LibraryLogs.Context.CreateContext("universal-operation", LogForwardMode.Mixed);
}
