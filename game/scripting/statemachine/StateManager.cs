/*
 * Keeps a tree of states with one active branch, plus ortho states beside it, and moves that
 * branch when events arrive. Dispatch queues an event and drains the queue; DispatchOnce looks up
 * the transition, runs its action, finishes the branch being left and enters the new one. Update
 * and LateUpdate walk the active states from the outside in. Failures while dispatching or
 * finishing gather in one field until TellFailure throws.
 */
using System.Text;
using Vorneth.Logging;

namespace Vorneth.StateMachine;

/// <summary>The states of an owner and the events that lead from one to another. The first state added is the first one active.</summary>
public abstract class StateManager
{
    internal static readonly LogContext Log = LibraryLogs.Context.CreateContext("state", LogForwardMode.Mixed);

    /// <summary>
    /// The enum type travels with the number, so values of two enums that are both 1 can be told
    /// apart.
    /// </summary>
    readonly record struct Message(int Code, Type CodeType, object? Argument);

    readonly List<State> states = [];
    readonly Queue<Message> m_Messages = new(4);
    bool m_Dispatching;
    FirstFailure failure;

    public State? ActiveChild { get; private set; }

    /// <summary>Tells of each finished transition.</summary>
    public event Action<TransitionEntry>? OnChanged;

    public State AddWithParent(State state, State? parent)
    {
        (state.Manager, state.Parent) = (this, parent);
        states.Add(state);
        return state;
    }

    /// <summary>Taken for events of any kind with that value. Of several for one event the latest counts.</summary>
    public TransitionEntry Transition<T>(State from, State to, T msg) where T : struct, Enum
        => from.AddTransition(EnumConverter.Convert(msg), to, null);

    public void Start(object? arg = null)
    {
        if (states.Count > 0)
            Enter(states[0], null, arg);
    }

    /// <summary>It is in no state until it starts again.</summary>
    public void End()
    {
        if (ActiveChild is not null)
            DoFinish(ActiveChild);
        TellFailure();
    }

    public void Update()
    {
        if (ActiveChild is not null)
            DoUpdate(ActiveChild);
    }

    public void LateUpdate()
    {
        if (ActiveChild is not null)
            DoLateUpdate(ActiveChild);
    }

    public T? FindActive<T>() where T : class => ActiveChild?.FindActive<T>();

    /// <summary>Calls every active state of that type, the outer ones first.</summary>
    public void Apply<T>(Action<T> callback) where T : class => ActiveChild?.Apply(callback);

    /// <summary>
    /// An event that nothing waits for is dropped; one that arrives during a transition follows it. What fails on the way
    /// reaches the caller when all waiting events are through, so that a failure never leaves the machine stuck.
    /// </summary>
    public void Dispatch<T>(T msg, object? arg = null) where T : struct, Enum
    {
        m_Messages.Enqueue(new Message(EnumConverter.Convert(msg), typeof(T), arg));
        // A call from inside a transition only queues its event; the loop further up the stack
        // takes it once the current transition is through.
        if (m_Dispatching)
            return;
        m_Dispatching = true;
        while (m_Messages.TryDequeue(out var message))
        {
            try
            {
                DispatchOnce(message);
            }
            catch (Exception error)
            {
                failure.Add(error);
            }
        }
        m_Dispatching = false;
        TellFailure();
    }

    void TellFailure()
    {
        var failed = failure;
        // Cleared before the throw, or the next Dispatch or End would report the same failure
        // again.
        failure = new FirstFailure();
        failed.Throw();
    }

    void DispatchOnce(Message message)
    {
        if (ActiveChild is null || Find(ActiveChild, message.Code, message.CodeType) is not { } entry)
            return;
        // Nothing has ended yet, so an action that throws leaves the old state active.
        entry.InvokeAction(message.Argument);
        var root = entry.GetSharedRoot();
        // Only what lies below the shared root ends. From A1 to A2, both inside A, the root is A
        // and just A1 finishes; without a root the whole active branch does.
        if ((root is null ? ActiveChild : root.ActiveChild) is { } left)
            DoFinish(left);
        Enter(entry.To, root, message.Argument);
        OnChanged?.Invoke(entry);
    }

    static TransitionEntry? Find(State state, int code, Type type)
    {
        // A state's own transitions come before those of its active child, and these before the
        // ortho states', so an outer state wins over an inner one.
        if ((state.Find(code, type) ?? (state.ActiveChild is { } child ? Find(child, code, type) : null)) is { } entry)
            return entry;
        foreach (var ortho in state.OrthoStates)
            if (Find(ortho, code, type) is { } beside)
                return beside;
        return null;
    }

    void Enter(State to, State? root, object? argument)
    {
        var top = DoMark(to.ResolveDefaultState(), root);
        DoSetParameter(top, argument);
        DoStart(top);
    }

    /// <summary>
    /// Marks the path from just below the root down to the state and returns its top. With root A
    /// and target C inside B inside A, it sets A's child to B, then B's child to C, and returns B.
    /// </summary>
    State DoMark(State state, State? root)
    {
        var top = state.Parent is { } parent && parent != root ? DoMark(parent, root) : state;
        // An ortho state runs beside the active child, so it must not take that slot.
        if (!state.IsOrtho)
            SetActive(state, state);
        return top;
    }

    void SetActive(State place, State? state)
    {
        if (place.Parent is { } parent)
            parent.ActiveChild = state;
        else
            ActiveChild = state;
    }

    static void DoSetParameter(State state, object? argument)
    {
        (state as IRequireParameter)?.Accept(argument);
        // Where DoMark set no child, below the target for instance, the default one is taken.
        state.ActiveChild ??= state.Child;
        if (state.ActiveChild is not null)
            DoSetParameter(state.ActiveChild, argument);
        foreach (var ortho in state.OrthoStates)
            DoSetParameter(ortho, argument);
    }

    static void DoStart(State state)
    {
        state.Start();
        state.ActiveChild ??= state.Child;
        if (state.ActiveChild is not null)
            DoStart(state.ActiveChild);
        foreach (var ortho in state.OrthoStates)
            DoStart(ortho);
    }

    // A state that fails to end is left all the same.
    void DoFinish(State state)
    {
        // Inner states finish first, while those around them are still active.
        if (state.ActiveChild is not null)
            DoFinish(state.ActiveChild);
        foreach (var ortho in state.OrthoStates)
            DoFinish(ortho);
        try
        {
            state.Finish();
        }
        catch (Exception error)
        {
            // Kept for TellFailure, so the remaining states still finish and the new one is still
            // entered.
            failure.Add(error);
        }
        if (!state.IsOrtho)
            SetActive(state, null);
    }

    static void DoUpdate(State state)
    {
        state.Update();
        // Read after Update, so if an event sent there has changed the child, the new one is
        // updated in this same pass.
        if (state.ActiveChild is not null)
            DoUpdate(state.ActiveChild);
        foreach (var ortho in state.OrthoStates)
            DoUpdate(ortho);
    }

    static void DoLateUpdate(State state)
    {
        state.LateUpdate();
        if (state.ActiveChild is not null)
            DoLateUpdate(state.ActiveChild);
        foreach (var ortho in state.OrthoStates)
            DoLateUpdate(ortho);
    }

    /// <summary>All states as an indented tree.</summary>
    public string Dump()
    {
        var text = new StringBuilder();
        if (states.Count > 0)
            Dump(states[0].Parent, 0, text);
        return text.ToString();
    }

    /// <summary>
    /// Scans the flat list for the children of one parent, in the order they were added. B inside A
    /// appears under it, two spaces further in.
    /// </summary>
    void Dump(State? parent, int depth, StringBuilder text)
    {
        foreach (var state in states)
        {
            if (state.Parent != parent)
                continue;
            text.Append(' ', depth * 2).Append("+ ").Append(state).Append('\n');
            Dump(state, depth + 1, text);
        }
    }
}

/// <inheritdoc/>
public sealed class StateManager<TOwner>(TOwner owner) : StateManager where TOwner : class
{
    public TOwner Owner { get; set; } = owner;
    /// <summary>
    /// Null also when the outermost active state isn't of this owner's state type.
    /// </summary>
    public new State<TOwner>? ActiveChild => base.ActiveChild as State<TOwner>;

    public T Add<T>() where T : State<TOwner>, new() => Add(new T());

    public T Add<T>(T state) where T : State<TOwner> => (T)AddWithParent(state, null);
}
