namespace Vorneth.Logging;

/// <summary>
/// Where one library or one area of the game logs. Contexts form a tree; a message travels from its context towards
/// the root, past every handler that wants it.
/// </summary>
public sealed partial class LogContext : IHasTag
{
    readonly LogContext root;
    readonly List<ILogHandler> handlers = [];
    readonly Params captured = new();
    LogLevel level;

    public LogContext(LogContext? parent, string tag, LogLevel level, LogForwardMode forwardMode)
    {
        Parent = parent;
        root = parent?.root ?? this;
        Tag = tag;
        this.level = level;
        ForwardMode = forwardMode;
    }

    public LogContext? Parent { get; }
    public string Tag { get; }
    public LogForwardMode ForwardMode { get; set; }
    public Dictionary<string, object?> Params { get; } = [];
    public Dictionary<string, object?> TempParams { get; } = [];

    public LogLevel Level
    {
        get => level;
        set
        {
            lock (root)
                level = value;
        }
    }

    public LogContext CreateContext(string tag, LogForwardMode forwardMode)
        => new(this, tag, LogLevel.All, forwardMode);

    public void AddHandler(ILogHandler handler)
    {
        lock (root)
            handlers.Add(handler);
    }

    public void RemoveHandler(ILogHandler handler)
    {
        lock (root)
            handlers.Remove(handler);
    }

    public void ClearHandlers()
    {
        lock (root)
            handlers.Clear();
    }

    /// <summary>Delivers one message that starts here. Messages of all threads are handled one at a time.</summary>
    public void ProcessLog(LogLevel messageLevel, LogArgs message)
    {
        lock (root)
        {
            for (var context = this; context is not null; context = context.Parent)
            {
                var passes = context.level >= messageLevel;
                if (passes)
                    context.Handle(this, messageLevel, message);
                context.TempParams.Clear();
                if (context.ForwardMode == LogForwardMode.Single
                    || (!passes && context.ForwardMode != LogForwardMode.All))
                    break;
            }
        }
    }

    void Handle(LogContext start, LogLevel messageLevel, LogArgs message)
    {
        var isCaptured = false;
        foreach (var handler in handlers)
        {
            if (handler.Level < messageLevel)
                continue;
            if (!isCaptured)
                start.captured.Capture(this);
            isCaptured = true;
            handler.HandleLog(this, start.Tag, messageLevel, message.ToString(), start.captured);
        }
    }
}
