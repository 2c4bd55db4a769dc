namespace Vorneth.Logging;

/// <summary>Which messages a context hands on to its parent.</summary>
public enum LogForwardMode
{
    /// <summary>None.</summary>
    Single = 0,

    /// <summary>Those that its own threshold lets through.</summary>
    Mixed = 1,

    /// <summary>Every one.</summary>
    All = 2,
}
