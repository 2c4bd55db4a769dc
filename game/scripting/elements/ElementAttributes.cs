namespace Vorneth.VisualScripting;

/// <summary>Registers a class of assets as a step that content may use.</summary>
/// <param name="name">Its place in the catalogue, with "/" between the levels.</param>
public abstract class ElementAttribute(string name) : Attribute
{
    public string Name { get; } = name;
    public string BaseName { get; } = name[(name.LastIndexOf('/') + 1)..];
}

/// <summary>A step for every kind of graph.</summary>
public abstract class UniversalElementAttribute(string name) : ElementAttribute(name);

[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UniversalActionAttribute(string name) : UniversalElementAttribute(name);

[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UniversalConditionAttribute(string name) : UniversalElementAttribute(name);
