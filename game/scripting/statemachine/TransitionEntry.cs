namespace Vorneth.StateMachine;

/// <summary>Where an event leads from a state.</summary>
public sealed class TransitionEntry(int code, Type? codeType, State from, State to)
{
    Action<object?>? action;
    State? sharedRoot;
    bool sharedRootCached;

    public int Code { get; } = code;

    /// <summary>The kind of event; null stands for every kind with that code.</summary>
    public Type? CodeType { get; } = codeType;

    public State From { get; } = from;
    public State To { get; } = to;

    /// <summary>Called on the way, after the event and before the old state ends.</summary>
    public TransitionEntry Action(Action callback)
    {
        action = _ => callback();
        return this;
    }

    /// <summary>It is told the event's argument, or the default when that is of another kind.</summary>
    public TransitionEntry Action<T>(Action<T?> callback)
    {
        action = argument => callback(argument is T value ? value : default);
        return this;
    }

    internal void InvokeAction(object? argument) => action?.Invoke(argument);

    /// <summary>The state around both ends that stays active; null when none does.</summary>
    internal State? GetSharedRoot()
    {
        if (!sharedRootCached)
            (sharedRoot, sharedRootCached) = (FindSharedRoot(), true);
        return sharedRoot;
    }

    State? FindSharedRoot()
    {
        for (State? around = To; around is not null; around = around.Parent)
            for (var outer = From.Parent; outer is not null; outer = outer.Parent)
                if (outer == around)
                    return around;
        return null;
    }
}
