namespace Vorneth.StateMachine;

/// <summary>The states of an owner and the events that lead from one to another. The first state added is the first one active.</summary>
public sealed class StateManager<TOwner>(TOwner owner) where TOwner : class
{
    readonly Queue<(int Code, object? Argument)> waiting = new();
    State? first;
    bool dispatching;

    public TOwner Owner { get; } = owner;
    public State? ActiveChild { get; private set; }

    /// <summary>Tells of each finished transition.</summary>
    public event Action<TransitionEntry>? OnChanged;

    public T Add<T>(T state) where T : State<TOwner>
    {
        state.Manager = this;
        first ??= state;
        return state;
    }

    /// <summary>Of several transitions for one event the latest counts.</summary>
    public TransitionEntry Transition<TEvent>(State from, State to, TEvent message) where TEvent : struct, Enum
    {
        var entry = new TransitionEntry(CodeOf(message), from, to);
        from.Transitions.Insert(0, entry);
        return entry;
    }

    public void Start(object? argument = null)
    {
        if (first is not null)
            Enter(first, argument);
    }

    public void Update() => ActiveChild?.Update();
    public void LateUpdate() => ActiveChild?.LateUpdate();

    /// <summary>An event that nothing waits for is dropped; one that arrives during a transition follows it.</summary>
    public void Dispatch<TEvent>(TEvent message, object? argument = null) where TEvent : struct, Enum
    {
        waiting.Enqueue((CodeOf(message), argument));
        if (dispatching)
            return;
        dispatching = true;
        try
        {
            while (waiting.TryDequeue(out var next))
                Follow(next.Code, next.Argument);
        }
        finally
        {
            dispatching = false;
        }
    }

    void Follow(int code, object? argument)
    {
        if (ActiveChild?.Transitions.Find(entry => entry.Code == code) is not { } transition)
            return;
        ActiveChild.Finish();
        Enter(transition.To, argument);
        OnChanged?.Invoke(transition);
    }

    void Enter(State state, object? argument)
    {
        ActiveChild = state;
        if (state is IRequireParameter needy)
            needy.Accept(argument);
        state.Start();
    }

    static int CodeOf<TEvent>(TEvent message) where TEvent : struct, Enum => System.Runtime.CompilerServices.Unsafe.BitCast<TEvent, int>(message);
}
