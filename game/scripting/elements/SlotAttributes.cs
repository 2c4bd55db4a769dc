namespace Vorneth.VisualScripting;

/// <summary>Marks a setting of a step; its running half reads it by this name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class SlotAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>What a step or a slot is for, as authors read it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class DescAttribute(string desc) : Attribute
{
    public string Desc { get; } = desc;
}

/// <summary>The slot always holds its own value.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class DontOverrideAttribute : Attribute;

/// <summary>The slot names a key of the blackboard.</summary>
public sealed class BlackboardKeyAttribute : DontOverrideAttribute;

[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class HideInAutoEditorAttribute : Attribute;

/// <summary>Seldom needed.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AdvancedAttribute : Attribute;

/// <summary>The key or value is fixed by the class.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ConstSlotAttribute : Attribute;
