/*
 * Wraps a single child and, unless a subclass decides otherwise, ends with the child's result.
 * SetChild derives the running child and links it to this node, so that its end comes back through
 * OnTerminateChild. Root adds nothing but waiting, and lets its child be swapped.
 */
namespace Vorneth.BT;

public interface IDecorator
{
    void SetChild(BehaviourParam? param);
}

/// <summary>A node around another one. By itself it ends as that one does.</summary>
public abstract class Decorator<T> : BehaviourInstance<T>, IDecorator where T : DecoratorParam
{
    protected BehaviourInstance? Child { get; private set; }

    void IDecorator.SetChild(BehaviourParam? param) => Adopt(param?.DeriveAndSetParam());

    private protected void Adopt(BehaviourInstance? child)
    {
        Child = child;
        child?.Parent = this;
    }

    public override IEnumerable<BehaviourInstance> GetChildren() => Child is null ? [] : [Child];

    /// <summary>
    /// An empty place counts as Success, so a decorator without a child still ends.
    /// </summary>
    protected void RunDecoratorChild(bool immediate)
    {
        if (Child is null)
            Terminate(State.Success);
        else
            RunChild(Child, immediate);
    }

    /// <summary>Lets the child do everything.</summary>
    protected void WaitForChild()
    {
        State = State.Initialized;
        Wait();
        RunDecoratorChild(immediate: true);
    }

    protected override void OnTerminateChild(BehaviourInstance child, State reason) => Terminate(reason);

    protected internal override void OnTerminate(State reason)
    {
        // Takes down a child that still runs or is only scheduled. One that has just ended by
        // itself is terminated already, so nothing happens to it twice.
        Child?.ForceTerminate(reason);
        base.OnTerminate(reason);
    }

    protected internal override void Reset()
    {
        Child?.Reset();
        base.Reset();
    }
}

/// <inheritdoc cref="RootParam"/>
public sealed class Root : Decorator<RootParam>
{
    protected internal override void OnInitialize() => WaitForChild();
    public override IConditional? ResolveConditional() => Child?.ResolveConditional();
    public void SwapChild(BehaviourInstance instance) => Adopt(instance);
}
