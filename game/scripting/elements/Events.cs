namespace Vorneth.VisualScripting;

public interface IEventHandler
{
    void Handle(string name);
}

/// <summary>Events of one run, by name.</summary>
public sealed class Events
{
    readonly Dictionary<string, List<IEventHandler>> m_Handlers = new(StringComparer.Ordinal);

    public void Subscribe(string name, IEventHandler handler)
    {
        if (!m_Handlers.TryGetValue(name, out var handlers))
            m_Handlers.Add(name, handlers = []);
        handlers.Add(handler);
    }

    public void Unsubscribe(string name, IEventHandler handler)
    {
        if (m_Handlers.TryGetValue(name, out var handlers))
            handlers.Remove(handler);
    }

    /// <summary>Who subscribes meanwhile is called too; who follows a handler that leaves meanwhile is passed over this time.</summary>
    public void Emit(string name)
    {
        if (!m_Handlers.TryGetValue(name, out var handlers))
            return;
        for (var i = 0; i < handlers.Count; i++)
            handlers[i].Handle(name);
    }
}
