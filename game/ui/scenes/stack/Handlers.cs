/*
 * Finds the method of a scene that answers an event. Read collects the marked methods of a class
 * by reflection, Of caches them per class, and Find picks the first that fits for Dispatch to
 * invoke.
 */
using System.Reflection;

namespace Vorneth.SceneManagement;

/// <summary>Which methods of a scene class answer events, the class's own before those of its bases.</summary>
public static class Handlers
{
    /// <summary>
    /// One mark on one method, so a method with two marks has two entries. A void method returns
    /// null here, which counts as not keeping the event.
    /// </summary>
    public readonly record struct Entry(MethodInfo Method, SceneEventHandlerAttribute Attribute, ParameterInfo[] Parameters)
    {
        /// <summary>True when the scene keeps the event.</summary>
        public bool Invoke(GameScene scene, object? parameter)
            => Method.Invoke(scene, BindingFlags.DoNotWrapExceptions, null, Parameters.Length == 0 ? null : [parameter], null) is true;
    }

    static readonly Dictionary<Type, Entry[]> tables = [];

    public static Entry[] Of(Type sceneClass)
    {
        if (!tables.TryGetValue(sceneClass, out var table))
            tables[sceneClass] = table = [.. Read(sceneClass)];
        return table;
    }

    /// <summary>
    /// Only the first match is returned: if it doesn't keep the event, Dispatch goes on to the next
    /// scene, not to another method of this one.
    /// </summary>
    public static Entry? Find(GameScene scene, string eventName, object? parameter)
    {
        foreach (var entry in Of(scene.GetType()))
            if (entry.Attribute.CanRespondTo(entry.Method, eventName, parameter))
                return entry;
        return null;
    }

    static IEnumerable<Entry> Read(Type sceneClass)
    {
        var seen = new HashSet<MethodInfo>();
        for (var type = sceneClass; type is not null && type != typeof(GameScene); type = type.BaseType)
        {
            var own = type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly);
            foreach (var method in own.OrderBy(static m => m.MetadataToken))
            {
                // An override shares its base definition with the method it overrides. The derived
                // class is read first, so the base version is skipped and no event reaches the
                // method twice.
                if (!seen.Add(method.GetBaseDefinition()))
                    continue;
                foreach (var mark in method.GetCustomAttributes<SceneEventHandlerAttribute>(inherit: true))
                    yield return new Entry(method, mark, method.GetParameters());
            }
        }
    }
}
