using System.Collections;
using System.Numerics;
using System.Reflection;
using Engine.Rendering;

namespace Game.Tests.Characters;

/// <summary>
/// All that can be told about a tree of objects: every value of its components, and of whatever belongs to them alone. Two trees with
/// the same traits behave alike.
/// </summary>
static class Traits
{
    const int Deepest = 12;

    /// <summary>Ends of names: counters, and what the next use overwrites before it reads it.</summary>
    static readonly string[] untold =
    [
        "m_Runs", "nextTickTime", "sharedRootCached", "cachedOwnerMewkin", "performances", "alone[0]", "fancies.latest",
        "<Parameter>k__BackingField",
    ];

    /// <summary>A line for each trait that differs.</summary>
    public static string Changes(SortedDictionary<string, string> before, SortedDictionary<string, string> after)
        => string.Join('\n', before.Keys.Union(after.Keys)
            .Where(key => before.GetValueOrDefault(key) != after.GetValueOrDefault(key))
            .Select(key => $"{key}: {before.GetValueOrDefault(key)} → {after.GetValueOrDefault(key)}"));

    public static SortedDictionary<string, string> Of(SceneObject top)
    {
        var traits = new SortedDictionary<string, string>(StringComparer.Ordinal);
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        Describe(top, top.Name);
        return traits;

        static Vector3 Rough(Vector3 value) => Vector3.Round(value * 10f) / 10f + Vector3.Zero;

        void Describe(SceneObject owner, string path)
        {
            traits[path] = $"{owner.ActiveSelf} {owner.Layer}";
            var place = owner.Transform;
            traits[$"{path} place"] = $"{Rough(place.LocalPosition)} {Rough(place.LocalEuler)} {Rough(place.LocalScale)}";
            foreach (var (i, component) in owner.Components.Where(static part => part.IsAlive() && part is not Transform).Index())
                Look(component, $"{path} {i} {component.GetType().Name}", 0);
            foreach (var (i, child) in owner.Transform.Children.Where(static child => child.Owner.IsAlive()).Index())
                Describe(child.Owner, $"{path}/{i} {child.Owner.Name}");
        }

        void Look(object part, string path, int depth)
        {
            if (depth > Deepest || !seen.Add(part))
                return;
            for (var type = part.GetType(); type is not null && type != typeof(object) && type != typeof(Component); type = type.BaseType)
                foreach (var field in type.GetFields(
                    BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    Note(field.GetValue(part), $"{path}.{field.Name}", depth);
        }

        void Note(object? value, string path, int depth)
        {
            if (untold.Any(path.EndsWith))
                return;
            switch (value)
            {
                // In which place of a list matters to nobody.
                case int place when path.EndsWith(".Place") || path.EndsWith("Slot"):
                    traits[path] = place < 0 ? "in no list" : "in a list";
                    break;
                case null or string or Pointer:
                    traits[path] = $"{value}";
                    break;
                case Delegate call:
                    traits[path] = $"{call.GetInvocationList().Length} calls";
                    break;
                case float or double:
                    traits[path] = $"{value:0.0}";
                    break;
                case CharaMoveControl control:
                    traits[path] = $"{control.IsMove} {control.IsMovePause} {control.MoveSpeed}";
                    break;
                case LookAtFeature look:
                    traits[path] = $"{look.IsAiming} {look.GetCurrentAimTarget()}";
                    break;
                case AimValues:
                    break;
                case Material { IsGone: false } material:
                    traits[path] = $"{material.Color}";
                    break;
                case MovePoint point:
                    traits[path] = $"point {point.Id}";
                    break;
                case SceneObject or Component or Asset or Type or Tween:
                    traits[path] = value.IsAlive() ? value.GetType().Name : "gone";
                    break;
                case IEnumerable many:
                    var count = 0;
                    foreach (var item in many)
                        Note(item, $"{path}[{count++}]", depth + 1);
                    traits[path] = $"{count} of them";
                    break;
                default:
                    if (value.GetType() is { IsPrimitive: true } or { IsEnum: true })
                        traits[path] = $"{value}";
                    else if (value.GetType().IsValueType)
                        foreach (var field in value.GetType().GetFields(
                            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
                            if (field.FieldType != value.GetType())
                                Note(field.GetValue(value), $"{path}.{field.Name}", depth + 1);
                    if (!value.GetType().IsValueType)
                        Look(value, path, depth + 1);
                    break;
            }
        }
    }
}
