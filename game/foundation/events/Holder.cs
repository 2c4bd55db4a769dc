/*
 * Stores the handlers of one event key as typed delegates and calls them in turn. EventDispatcher
 * picks Holder or Holder<T> from the first handler's parameter, then uses either through IHolder.
 */
using System.Reflection;

namespace Vorneth.SimpleEvent;

/// <summary>The handlers bound under one key, in the order in which they were bound.</summary>
interface IHolder
{
    /// <summary>
    /// Once this is true after an unbind, the dispatcher drops the key, and the next handler bound
    /// settles the parameter type anew.
    /// </summary>
    bool IsEmpty { get; }
    void Invoke(object? parameter);
    void Join(object observer, MethodInfo method);
    void Remove(object observer);
}

sealed class Holder : IHolder
{
    readonly List<Action> m_ActionList = [];

    public bool IsEmpty => m_ActionList.Count == 0;
    /// <summary>
    /// A method whose signature doesn't fit makes CreateDelegate throw before the list changes; the
    /// dispatcher reports it.
    /// </summary>
    public void Join(object observer, MethodInfo method) => m_ActionList.Add(method.CreateDelegate<Action>(observer));
    /// <summary>
    /// Compares by reference, so an equal but different receiver keeps its handlers.
    /// </summary>
    public void Remove(object observer) => m_ActionList.RemoveAll(action => ReferenceEquals(action.Target, observer));

    public void Invoke(object? parameter)
    {
        // A handler may bind further ones; they are called too.
        for (var i = 0; i < m_ActionList.Count; i++)
            m_ActionList[i]();
    }

    public override string ToString() => HolderText.Of(m_ActionList);
}

sealed class Holder<T> : IHolder
{
    readonly List<Action<T>> m_ActionList = [];

    public bool IsEmpty => m_ActionList.Count == 0;
    public void Join(object observer, MethodInfo method) => m_ActionList.Add(method.CreateDelegate<Action<T>>(observer));
    public void Remove(object observer) => m_ActionList.RemoveAll(action => ReferenceEquals(action.Target, observer));

    public void Invoke(object? parameter)
    {
        // Cast ahead of the loop, so a parameter of the wrong type raises before any handler has
        // run.
        var value = (T)parameter!;
        for (var i = 0; i < m_ActionList.Count; i++)
            m_ActionList[i](value);
    }

    public override string ToString() => HolderText.Of(m_ActionList);
}

static class HolderText
{
    public static string Of(IEnumerable<Delegate> actions)
        => string.Concat(actions.Select(static action => $"{action.Target}.{action.Method.Name}{Environment.NewLine}"));
}
