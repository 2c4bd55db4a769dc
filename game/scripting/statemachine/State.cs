namespace Vorneth.StateMachine;

/// <summary>Something that an owner can be busy with. One state is active at a time.</summary>
public abstract class State
{
    internal readonly List<TransitionEntry> Transitions = [];

    public virtual void Start() { }
    public virtual void Update() { }
    public virtual void LateUpdate() { }
    public virtual void Finish() { }
}

/// <inheritdoc/>
public abstract class State<TOwner> : State where TOwner : class
{
    public StateManager<TOwner> Manager { get; internal set; } = null!;
    public TOwner Owner => Manager.Owner;
}

/// <summary>A state that is told something when it is entered.</summary>
public interface IRequireParameter
{
    void Accept(object? argument);
}

/// <inheritdoc/>
public interface IRequireParameter<T> : IRequireParameter
{
    T? Parameter { get; set; }

    void IRequireParameter.Accept(object? argument) => Parameter = argument is T value ? value : default;
}

/// <summary>Where an event leads from a state.</summary>
public sealed record TransitionEntry(int Code, State From, State To);
