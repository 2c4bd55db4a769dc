using Vorneth.Logging;

namespace Vorneth.VisualScripting;

public interface IEventHandler
{
    void Handle(string name);
}

/// <summary>Events of one run, by name. Few listen, and many runs are short.</summary>
public sealed class Events
{
    internal static readonly LogContext Log = LibraryLogs.Context.CreateContext("events", LogForwardMode.Mixed);

    readonly List<(string Name, IEventHandler Handler)> m_Handlers = new(4);

    public void Subscribe(string name, IEventHandler handler) => m_Handlers.Add((name, handler));
    public void Unsubscribe(string name, IEventHandler handler) => m_Handlers.Remove((name, handler));
    public void Clear() => m_Handlers.Clear();

    /// <summary>Who subscribes meanwhile is called too; who follows a handler that leaves meanwhile is passed over this time.</summary>
    public void Emit(string name)
    {
        for (var i = 0; Find(name, i) is { } handler; i++)
            handler.Handle(name);
    }

    IEventHandler? Find(string name, int number)
    {
        foreach (var (wanted, handler) in m_Handlers)
            if (wanted == name && number-- == 0)
                return handler;
        return null;
    }
}
