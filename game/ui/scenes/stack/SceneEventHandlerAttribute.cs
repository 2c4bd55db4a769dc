using Vorneth.SimpleEvent;

namespace Vorneth.SceneManagement;

/// <summary>
/// Marks a public method of a scene that answers a scene event; without a name it answers every event. A method that
/// returns true keeps the event from the scenes below.
/// </summary>
public sealed class SceneEventHandlerAttribute : EventHandlerAttribute
{
    public SceneEventHandlerAttribute(string name) : base(name) { }
    public SceneEventHandlerAttribute(object source) : base(source) { }
}

/// <summary>On a saved text that names a scene event, for tools that offer a choice.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SceneEventIdentifierAttribute : Attribute;
