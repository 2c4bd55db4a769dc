namespace Vorneth.StateMachine;

/// <summary>
/// Something that an owner can be busy with. It may have states within it: one of them active, and any number side by side.
/// </summary>
public abstract class State
{
    internal State? Child;
    internal readonly List<State> OrthoStates = [];
    internal readonly List<TransitionEntry> Transitions = [];

    public StateManager? Manager { get; internal set; }
    public State? Parent { get; internal set; }
    public State? ActiveChild { get; internal set; }

    /// <summary>Runs beside its siblings for as long as its parent is active.</summary>
    internal bool IsOrtho => this is IOrthoState;

    public virtual void Start() { }
    public virtual void Update() { }
    public virtual void LateUpdate() { }
    public virtual void Finish() { }

    public T? FindActive<T>() where T : class
    {
        if ((this as T ?? ActiveChild?.FindActive<T>()) is { } found)
            return found;
        foreach (var ortho in OrthoStates)
            if (ortho.FindActive<T>() is { } beside)
                return beside;
        return null;
    }

    public IEnumerable<State> GetActiveChildren()
    {
        if (ActiveChild is not null)
            yield return ActiveChild;
        foreach (var ortho in OrthoStates)
            yield return ortho;
    }

    /// <summary>The innermost state that is entered with this one.</summary>
    public State ResolveDefaultState() => Child?.ResolveDefaultState() ?? this;

    public TransitionEntry AddTransition(int code, State to, Type? codeType)
    {
        var entry = new TransitionEntry(code, codeType, this, to);
        Transitions.Add(entry);
        return entry;
    }

    /// <summary>The latest of several for one event counts.</summary>
    internal TransitionEntry? Find(int code, Type type)
    {
        for (var i = Transitions.Count - 1; i >= 0; i--)
            if (Transitions[i].Code == code && (Transitions[i].CodeType is null || Transitions[i].CodeType == type))
                return Transitions[i];
        return null;
    }

    internal void Apply<T>(Action<T> callback) where T : class
    {
        if (this is T match)
            callback(match);
        ActiveChild?.Apply(callback);
        foreach (var ortho in OrthoStates)
            ortho.Apply(callback);
    }
}

/// <inheritdoc/>
public abstract class State<TOwner> : State where TOwner : class
{
    public new StateManager<TOwner> Manager => (StateManager<TOwner>)base.Manager!;
    public new State<TOwner>? Parent => base.Parent as State<TOwner>;
    public TOwner Owner => Manager.Owner;

    public T Add<T>() where T : State<TOwner>, new() => Add(new T());

    /// <summary>The first state added is the one entered with this one.</summary>
    public T Add<T>(T state) where T : State<TOwner>
    {
        Manager.AddWithParent(state, this);
        Child ??= state;
        return state;
    }

    public OrthoState<TOwner> AddOrtho() => AddOrtho<OrthoState<TOwner>>();

    /// <summary>A state that is active whenever this one is, whatever its siblings do.</summary>
    public T AddOrtho<T>() where T : State<TOwner>, IOrthoState, new()
    {
        var state = new T();
        OrthoStates.Add(state);
        Manager.AddWithParent(state, this);
        return state;
    }
}

public interface IOrthoState;

public class OrthoState<TOwner> : State<TOwner>, IOrthoState where TOwner : class;

/// <summary>A state that is told something when it is entered.</summary>
public interface IRequireParameter
{
    void Accept(object? argument);
}

/// <inheritdoc/>
public interface IRequireParameter<T> : IRequireParameter
{
    T? Parameter { get; set; }

    /// <summary>An argument of another kind is none.</summary>
    void IRequireParameter.Accept(object? argument) => Parameter = argument is T value ? value : default;
}
