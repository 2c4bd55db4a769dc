namespace Vorneth.Sequences;

/// <summary>Under which kind of part a behaviour may stand.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ParentBehaviourAttribute(Type behaviourType) : Attribute
{
    public Type BehaviourType { get; } = behaviourType;
}

/// <summary>A kind of clip or key that a track takes.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ChildBehaviourAttribute(Type behaviourType) : Attribute
{
    public Type BehaviourType { get; } = behaviourType;
}

/// <summary>What authors call a behaviour.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>What a binding leads to.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BindingAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class ConvertAttribute : Attribute;
