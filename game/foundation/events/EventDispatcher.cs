using System.Reflection;

namespace Vorneth.SimpleEvent;

/// <summary>
/// Forwards events to the marked methods of the receivers bound at the moment. The first handler of an event fixes
/// whether the event has a parameter, and of which type. Main thread only.
/// </summary>
/// <typeparam name="T">The mark that handlers carry.</typeparam>
public sealed class EventDispatcher<T> : IDispatcher where T : EventHandlerAttribute
{
    const BindingFlags AnyInstanceMethod = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Dictionary<Type, (MethodInfo Method, T[] Marks)[]> handlersByClass = [];

    readonly Dictionary<string, IHolder> m_EventCache = [];

    public int CacheCount => m_EventCache.Count;

    public void Clear() => m_EventCache.Clear();

    public void Bind(object receiver)
    {
        foreach (var (method, marks) in HandlersOf(receiver.GetType()))
            foreach (var mark in marks)
                Bind(receiver, method, mark.Name);
    }

    void Bind(object receiver, MethodInfo method, string key)
    {
        try
        {
            if (m_EventCache.TryGetValue(key, out var holder))
            {
                holder.Join(receiver, method);
                return;
            }
            holder = CreateHolder(method);
            holder.Join(receiver, method);
            m_EventCache.Add(key, holder);
        }
        catch (Exception error)
        {
            // One handler that can't be bound must not cost the screen its others.
            Faults.Report($"{error.Message} {receiver.GetType().Name}.{method.Name}[{key}]");
        }
    }

    static (MethodInfo, T[])[] HandlersOf(Type type)
    {
        if (!handlersByClass.TryGetValue(type, out var handlers))
            handlersByClass[type] = handlers = [..
                from method in type.GetMethods(AnyInstanceMethod)
                let marks = method.GetCustomAttributes<T>(inherit: true).ToArray()
                where marks.Length > 0
                select (method, marks)];
        return handlers;
    }

    static IHolder CreateHolder(MethodInfo method)
    {
        if (method.GetParameters() is not [{ ParameterType: var type }, ..])
            return new Holder();
        if (type.IsEnum)
            throw new ArgumentException("Enum型のパラメーターは未サポートです");
        if (type is { IsValueType: true, IsPrimitive: false })
            throw new ArgumentException("Struct型のパラメーターは未サポートです");
        return (IHolder)Activator.CreateInstance(typeof(Holder<>).MakeGenericType(type))!;
    }

    public void Unbind(object receiver)
    {
        foreach (var (key, holder) in m_EventCache)
        {
            holder.Remove(receiver);
            if (holder.IsEmpty)
                m_EventCache.Remove(key);
        }
    }

    /// <param name="eventValue">An enumeration value or a text.</param>
    public void Dispatch(object eventValue, object? parameter = null)
    {
        if (EventHandlerAttribute.Resolve(eventValue) is { } key && m_EventCache.TryGetValue(key, out var holder))
            holder.Invoke(parameter);
    }

    public override string ToString() => string.Concat(
        m_EventCache.Select(static pair => $"{pair.Key}--------------{Environment.NewLine}{pair.Value}{Environment.NewLine}"));
}
