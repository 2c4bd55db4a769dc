using System.Collections.Concurrent;

namespace Vorneth.VisualScripting;

public enum NameKind
{
    /// <summary>A key of a blackboard.</summary>
    Key = 0,

    /// <summary>An event that code emits or waits for.</summary>
    Event = 1,
}

/// <summary>On a class: its text constants are names that code and scripts share.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ScriptNamesAttribute(NameKind kind) : Attribute
{
    public NameKind Kind { get; } = kind;
}

/// <summary>All names that code and scripts share. The table is written when the program is built.</summary>
public static class ScriptNames
{
    static readonly ConcurrentDictionary<(NameKind, string), bool> Known = new();

    public static void Add(NameKind kind, string name) => Known[(kind, name)] = true;
    public static bool Has(NameKind kind, string name) => Known.ContainsKey((kind, name));
}
