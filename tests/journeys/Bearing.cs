using System.Collections;
using System.Reflection;
using Engine.Animation;

namespace Journeys.Tests;

/// <summary>
/// How somebody who has nothing to do, or something that nobody plays with, is at rest: each flag, word and reference of its parts, what is
/// seen of it and what its animators are told. Where it stands and how it breathes don't count.
/// </summary>
sealed class Bearing
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly string[] untold =
    [
        // Who it is.
        ".data.",
        // What it said and did last, kept for the next time.
        ".Words.", ".Meeting.", ".clothesActions", ".beginning", ".Cancellations.unused", ".CharaDirector.player.",
        ".CharaDirector.sequenceContexts",
        // Where it went, how fast, and whom it lets go first from there. Its point may be somebody else's goal by now: once it may act,
        // it takes another.
        ".MoveControl.goal", ".MoveControl.prevPoint", ".MoveControl.sharedPoint", ".Animator.MoveSpeed", ".MovePoint.Chara",
        // Others come to look at a thing whenever they like.
        ".waitMewkins",
        // Pies of sand stand until the wind takes them.
        "/mdl_dec_102202/",
    ];

    static readonly Dictionary<Type, FieldInfo[]> fields = [];

    /// <summary>What each part was ever seen to be.</summary>
    readonly HashSet<(string, string)> usual = [];

    public void Learn(SceneObject who) => usual.UnionWith(Of(who));

    /// <summary>What it never was before.</summary>
    public IEnumerable<string> Traces(SceneObject who)
        => Of(who).Where(look => !usual.Contains(look)).Select(static look => $"{look.Part}: {look.Value}");

    static List<(string Part, string Value)> Of(SceneObject who)
    {
        var looks = new List<(string, string)>();
        Walk(who, "", looks);
        looks.RemoveAll(static look => Array.Exists(untold, look.Item1.Contains));
        return looks;
    }

    static void Walk(SceneObject thing, string path, List<(string, string)> looks)
    {
        // An effect may be there for good; it counts while something flies.
        var isSeen = thing.ActiveSelf && thing.Get<ParticleEffect>() is not { IsPlaying: false };
        looks.Add((path, $"{isSeen} {thing.Layer}"));
        foreach (var part in thing.Components.Where(static part => part is not Transform && part.IsAlive()))
        {
            var name = $"{path}.{part.GetType().Name}";
            looks.Add((name, $"{part.Enabled}"));
            if (part is Animator animator)
                looks.AddRange(
                    animator.Parameters.Select(parameter => ($"{name}.{parameter.Name}", $"{animator.GetFloat(parameter.Name):0.0}")));
            else if (part is AudioObjectBinder sounds)
                looks.Add(($"{name}.sounds", $"{sounds.IsValid}"));
            else if (IsOurs(part.GetType()))
                Read(part, name, looks, isWithin: false);
        }
        foreach (var child in thing.Transform.Children)
            if (child.Owner.IsAlive() && child.Owner.Get<CharaBase>() is null)
                Walk(child.Owner, $"{path}/{child.Owner.Name}", looks);
    }

    static bool IsOurs(Type type) => type.Assembly == typeof(GameManager).Assembly;

    static void Read(object part, string path, List<(string, string)> looks, bool isWithin)
    {
        foreach (var field in FieldsOf(part.GetType()))
        {
            var (value, name) = (field.GetValue(part), $"{path}.{field.Name.Replace("k__BackingField", "").Trim('<', '>')}");
            looks.Add((name, value switch
            {
                null => "none",
                bool or string or Enum => $"{value}",
                IMortal mortal => mortal.IsAlive() ? "there" : "none",
                ICollection all => all.Count > 0 ? "some" : "none",
                _ => "there",
            }));
            if (!isWithin && value is not (null or string or Enum or IMortal or ICollection) && IsOurs(value.GetType()))
                Read(value, name, looks, isWithin: true);
        }
    }

    static FieldInfo[] FieldsOf(Type type)
    {
        if (!fields.TryGetValue(type, out var known))
        {
            var all = new List<FieldInfo>();
            for (var t = type; t is not null && t != typeof(Component) && t != typeof(object); t = t.BaseType)
                all.AddRange(t.GetFields(Own).Where(static field => field.FieldType is var kind
                    && (kind == typeof(bool) || kind.IsEnum || !kind.IsValueType && !typeof(Delegate).IsAssignableFrom(kind))));
            fields[type] = known = [.. all];
        }
        return known;
    }
}
