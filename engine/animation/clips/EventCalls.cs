/*
 * Tell offers a clip's event to each component of an object in turn. Find searches a class for a
 * fitting method and wraps it in a delegate, which Calls keeps by class and method name, so that
 * reflection searches aren't repeated for every event.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Animation;

/// <summary>
/// Carries out the events of clips. Methods are looked up once a class; one that returns steps runs as a routine of its
/// component.
/// </summary>
static class EventCalls
{
    static readonly ConcurrentDictionary<(Type Type, string Method), Action<Component, ClipEvent>?> Calls = new();

    /// <summary>Methods that nobody has, each warned of once.</summary>
    static readonly HashSet<string> Unheard = [];

    public static void Tell(SceneObject owner, ClipEvent told)
    {
        var heard = false;
        for (var i = 0; i < owner.Components.Count; i++)
        {
            var component = owner.Components[i];
            // A class without the method is kept as null, so its miss is remembered too.
            if (component.IsGone
                || Calls.GetOrAdd((component.GetType(), told.Method), static key => Find(key.Type, key.Method)) is not { } call)
                continue;
            heard = true;
            // One component's failure is reported and the others still get the event.
            try
            {
                call(component, told);
            }
            catch (Exception error)
            {
                Faults.Report(error, component, told.Method);
            }
        }
        if (!heard && Unheard.Add(told.Method))
            Faults.Warn($"no component of {owner.Path} has a method '{told.Method}' for a clip's event");
    }

    static Action<Component, ClipEvent>? Find(Type type, string name)
    {
        // Goes from the class up to below Component, one level at a time, because private methods
        // of base classes aren't listed otherwise. Overloads with unsuitable parameters are passed
        // over.
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            foreach (var method in at.GetMethods(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.Name == name && ArgumentFor(method) is { } argument)
                    return (component, told) =>
                    {
                        // Unwrapped, so that Tell reports the method's own exception.
                        if (method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, argument(told), null) is IEnumerator steps)
                            component.StartRoutine(steps);
                    };
        return null;
    }

    /// <summary>
    /// The parameter's type picks the field: an enum is made from Whole. Null means that the method
    /// can't take an event.
    /// </summary>
    static Func<ClipEvent, object?[]>? ArgumentFor(MethodInfo method) => method.GetParameters() switch
    {
        [] => static _ => [],
        [{ ParameterType: var type }] when type == typeof(string) => static e => [e.Text],
        [{ ParameterType: var type }] when type == typeof(int) => static e => [e.Whole],
        [{ ParameterType: { IsEnum: true } type }] => e => [Enum.ToObject(type, e.Whole)],
        [{ ParameterType: var type }] when type == typeof(float) => static e => [e.Number],
        _ => null,
    };
}
