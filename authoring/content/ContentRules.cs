using System.Collections.Concurrent;
using Authoring.Behaviours;
using Authoring.Code;

namespace Authoring;

/// <summary>What the build checks of an asset, by its kind. Stricter rules are no reason to make what they don't concern.</summary>
static class ContentRules
{
    static readonly Dictionary<string, Action<Asset>> All = new()
    {
        ["screens"] = static asset => TemplateCheck.Run((Template)asset),
        ["behaviours"] = BehaviourCheck.Run,
    };

    static readonly ConcurrentDictionary<string, string> Keys = new();

    public static string? NameFor(Asset asset) => asset is Template ? "screens" : BehaviourCheck.Knows(asset) ? "behaviours" : null;

    public static void Check(string name, Asset asset) => All[name](asset);

    /// <summary>Changes when the rules do.</summary>
    public static string KeyOf(string name)
        => Keys.GetOrAdd(name, static n => All.TryGetValue(n, out var check) ? CodeReach.KeyOf(check) : "gone");
}
