namespace Vorneth.VisualScripting;

/// <summary>What steps take with them when they are made: the prefix of their keys, and the way to their blackboard.</summary>
public static class DerivingContext
{
    // Some steps are made ahead, beside the game.
    [ThreadStatic] static HashSet<object>? s_Entries;
    [ThreadStatic] static Stack<string>? s_BlackboardPrefixes;
    [ThreadStatic] static string? currentPrefix;
    [ThreadStatic] static BlackboardResolver? currentResolver;

    static HashSet<object> Entries => s_Entries ??= new(ReferenceEqualityComparer.Instance);
    static Stack<string> BlackboardPrefixes => s_BlackboardPrefixes ??= [];

    /// <summary>All prefixes around the steps that are being made, the outermost first.</summary>
    public static string CurrentPrefix { get => currentPrefix ?? ""; private set => currentPrefix = value; }

    public static BlackboardResolver? CurrentResolver { get => currentResolver; set => currentResolver = value; }

    /// <summary>One graph at a time on each thread.</summary>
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
