/*
 * Finds the static methods marked with PerfSnapshotAttribute in this assembly and groups them by
 * category, once, when the class is first used. Take then calls the methods of a category anew
 * each time and hands every result to the recorder, between BeginCategory and EndCategory. A
 * marked method therefore runs on the thread that calls Take.
 */
using System.Reflection;

namespace Vorneth;

/// <summary>Publishes a counter: goes on a static method without parameters that returns its value.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PerfSnapshotAttribute(string category, string identifier, string displayName) : Attribute
{
    /// <summary>
    /// The identifier doubles as the name to show.
    /// </summary>
    public PerfSnapshotAttribute(string category, string identifier) : this(category, identifier, identifier) { }

    public string Category { get; } = category;
    public string Identifier { get; } = identifier;
    public string DisplayName { get; } = displayName;
}

public interface ISnapshotRecorder
{
    void BeginCategory(string category);
    void EndCategory();
    void RecordInt(string identifier, string displayName, int value);
    void RecordLong(string identifier, string displayName, long value);
    void RecordFloat(string identifier, string displayName, float value);
    void RecordDouble(string identifier, string displayName, double value);
    void RecordString(string identifier, string displayName, string value);
}

/// <summary>Reads the published counters, category by category.</summary>
public static class PerfSnapshot
{
    static readonly SortedDictionary<string, List<Action<ISnapshotRecorder>>> categories = Collect();

    public static IEnumerable<string> GetCategories() => categories.Keys;

    public static void Take(ISnapshotRecorder recorder)
    {
        foreach (var category in categories.Keys)
            Take(category, recorder);
    }

    public static void Take(string category, ISnapshotRecorder recorder)
    {
        // Looked up before the recorder hears anything: an unknown category throws
        // KeyNotFoundException without leaving a category open.
        var sources = categories[category];
        recorder.BeginCategory(category);
        foreach (var record in sources)
            record(recorder);
        recorder.EndCategory();
    }

    static SortedDictionary<string, List<Action<ISnapshotRecorder>>> Collect()
    {
        // Ordinal order doesn't depend on the device's language; capitals come first, so "Zone"
        // precedes "audio".
        var found = new SortedDictionary<string, List<Action<ISnapshotRecorder>>>(StringComparer.Ordinal);
        const BindingFlags anyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        // Without FlattenHierarchy, inherited static methods aren't listed, so a marked method is
        // found only on the type that declares it and isn't recorded twice.
        foreach (var method in typeof(PerfSnapshot).Assembly.GetTypes().SelectMany(static type => type.GetMethods(anyStatic)))
        {
            if (method.GetCustomAttribute<PerfSnapshotAttribute>() is not { } mark)
                continue;
            if (!found.TryGetValue(mark.Category, out var sources))
                found.Add(mark.Category, sources = []);
            // Only the call is stored here, and nothing is measured yet. The two nulls stand for
            // no instance and no arguments, and what the method throws arrives wrapped in a
            // TargetInvocationException.
            sources.Add(recorder => Record(recorder, mark, method.Invoke(null, null)));
        }
        return found;
    }

    static void Record(ISnapshotRecorder recorder, PerfSnapshotAttribute source, object? value)
    {
        var (identifier, displayName) = (source.Identifier, source.DisplayName);
        // The boxed value's exact type chooses the call, without numeric conversion: an int goes
        // to RecordInt, while a short, a bool or null matches no case and records nothing.
        switch (value)
        {
            case int number: recorder.RecordInt(identifier, displayName, number); break;
            case long number: recorder.RecordLong(identifier, displayName, number); break;
            case float number: recorder.RecordFloat(identifier, displayName, number); break;
            case double number: recorder.RecordDouble(identifier, displayName, number); break;
            case string text: recorder.RecordString(identifier, displayName, text); break;
        }
    }
}
