using System.Reflection;

namespace Vorneth.SimpleEvent;

/// <summary>Marks a method that answers an event. The event is named by an enumeration value or a text.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class EventHandlerAttribute : Attribute
{
    public EventHandlerAttribute(string name) => Name = name;

    public EventHandlerAttribute(object source)
    {
        Source = source;
        Name = Resolve(source)!;
    }

    public string Name { get; }
    public object? Source { get; }

    /// <summary>The same value always gives the same key, and no two enumerations share one.</summary>
    public static string? Resolve(object? value) => value switch
    {
        null => null,
        string name => name,
        Enum member => $"{member.GetType().FullName}.{member}",
        _ => throw new ArgumentException($"invalid event name: {value} : {value.GetType()}"),
    };

    public virtual bool CanRespondTo(MethodInfo method, string key, object? parameter)
    {
        if (!string.IsNullOrEmpty(Name) && Name != key)
            return false;
        return method.GetParameters() switch
        {
            [] => true,
            [{ ParameterType: var type }] => parameter is null ? !type.IsValueType : type.IsInstanceOfType(parameter),
            _ => false,
        };
    }
}
