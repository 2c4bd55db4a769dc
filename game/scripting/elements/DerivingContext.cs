namespace Vorneth.VisualScripting;

/// <summary>What steps take with them when they are made: the prefix of their keys, and the way to their blackboard.</summary>
public static class DerivingContext
{
    static readonly HashSet<object> Entries = new(ReferenceEqualityComparer.Instance);
    static readonly Stack<string> BlackboardPrefixes = [];

    /// <summary>All prefixes around the steps that are being made, the outermost first.</summary>
    public static string CurrentPrefix { get; private set; } = "";

    public static BlackboardResolver? CurrentResolver { get; set; }

    /// <summary>One graph at a time.</summary>
    public static void Begin()
    {
        Entries.Clear();
        BlackboardPrefixes.Clear();
        (CurrentPrefix, CurrentResolver) = ("", null);
    }

    public static void End() => Begin();

    /// <summary>Notes an asset that is being derived, so that it isn't derived within itself.</summary>
    public static void Add(object asset) => Entries.Add(asset);

    public static void Remove(object asset) => Entries.Remove(asset);
    public static bool Contains(object asset) => Entries.Contains(asset);

    public static void PushBlackboardPrefix(string prefix)
    {
        BlackboardPrefixes.Push(prefix);
        CurrentPrefix = string.Concat(BlackboardPrefixes.Reverse());
    }

    public static void PopBlackboardPrefix()
    {
        BlackboardPrefixes.Pop();
        CurrentPrefix = string.Concat(BlackboardPrefixes.Reverse());
    }

    public static void PushBlackboardResolver(string key) => CurrentResolver = new BlackboardResolver(key, CurrentResolver);
    public static void PopBlackboardResolver() => CurrentResolver = CurrentResolver?.Next;
}
