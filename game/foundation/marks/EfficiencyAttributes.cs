/*
 * Declares attributes as a tree of abstract families: conditions, decorations and drawing, with
 * rewrites, expansions and methods below drawing. A reader can ask for a family, such as
 * ExpansionAttribute, and get whichever concrete marks derive from it. Constructors with empty
 * bodies drop their arguments, so these can be read from the metadata through CustomAttributeData
 * but not from an instance. No AttributeUsage narrows the marks, so the language lets each stand
 * on any kind of target, but just once per target.
 */
namespace EfficiencyAttributes;

// Marks for whoever shows a component's fields in a tool. The game itself never reads them, so they keep nothing.

public abstract class EfficiencyAttribute : Attribute;

public abstract class ConditionerAttribute : EfficiencyAttribute;
public abstract class DecoratorAttribute : EfficiencyAttribute;
public abstract class DrawAttribute : EfficiencyAttribute;

public abstract class RewriteAttribute : DrawAttribute;
public abstract class ContentRewriteAttribute : RewriteAttribute;
public abstract class FrontAccessoryAttribute : RewriteAttribute;
public abstract class PrefixRewriteAttribute : RewriteAttribute;
public abstract class MethodAttribute : DrawAttribute;

/// <summary>
/// The side belongs to the class and not to the single use: a subclass has to override the getter,
/// and the ones here return a constant.
/// </summary>
public abstract class ExpansionAttribute : DrawAttribute
{
    public abstract TargetExpansionType TargetExpansionType { get; }
}

public enum TargetExpansionType { Top = 0, Bottom = 1 }

public enum PresentationType { Message = 0, Warning = 1, Error = 2 }

/// <summary>
/// Compiled uses store the number and not the name, so renumbering would change what marks in
/// already built assemblies say. Equal has to stay 0, since the conditions take default when no
/// comparison is given.
/// </summary>
public enum ConditionerCompareType
{
    Equal = 0,
    NotEqual = 1,
    GreaterThan = 2,
    GreaterThanOrEqual = 3,
    LessThan = 4,
    LessThanOrEqual = 5,
}

public sealed class ConditionalFieldAttribute : ConditionerAttribute
{
    /// <summary>
    /// An attribute argument must be a constant, a typeof or an array of these, which limits value
    /// although it is declared as object. The property is a plain string: the compiler doesn't
    /// notice when the member is renamed, unless nameof is used.
    /// </summary>
    public ConditionalFieldAttribute(string property, object value, ConditionerCompareType type = default, string description = "") { }
}

public sealed class ConditionalMethodAttribute : ConditionerAttribute
{
    public ConditionalMethodAttribute(string property, object value, ConditionerCompareType type = default, string description = "") { }
}

public sealed class ConditionalFieldActiveAttribute : DecoratorAttribute
{
    public ConditionalFieldActiveAttribute(string property, object value, ConditionerCompareType type = default) { }
}

public sealed class ColorAreaAttribute : DecoratorAttribute
{
    public ColorAreaAttribute(int defaultColor = 0) { }
    public ColorAreaAttribute(float r, float g, float b, float a = 1) { }
    /// <summary>
    /// Whole numbers bind here and not to the float overload: (1, 0, 0) means 1 of 255 for red with
    /// alpha 255, while (1f, 0, 0) takes the overload whose alpha defaults to 1.
    /// </summary>
    public ColorAreaAttribute(int r, int g, int b, int a = 255) { }
    public ColorAreaAttribute(string html) { }
}

public sealed class ColorfulArrayAttribute : DecoratorAttribute;

public sealed class ReadOnlyAttribute : DecoratorAttribute;

public sealed class AssetBundleStringAttribute : ContentRewriteAttribute;

public sealed class DropdownAttribute : ContentRewriteAttribute
{
    public DropdownAttribute(string valuesFieldName) { }
}

public sealed class EnumArrayAttribute : PrefixRewriteAttribute
{
    public EnumArrayAttribute(Type enumType, bool allowEmpty = false, bool reorderable = false) { }
    public EnumArrayAttribute(string methodName, bool allowEmpty = false, bool reorderable = false) { }
}

public sealed class LabelAttribute : PrefixRewriteAttribute
{
    public LabelAttribute(string label, bool showFieldName = false) { }
}

/// <summary>
/// Unlike the marks with empty constructors, this one keeps its arguments on the instance. The type
/// is required; the init properties are set by name in the attribute, and the texts left out read
/// as empty, not null.
/// </summary>
public sealed class ObjectSelectAttribute(Type type) : PrefixRewriteAttribute
{
    public Type Type { get; } = type;
    public bool AllowSceneObject { get; init; }
    public string Filter { get; init; } = "";
    public string SelectorButtonText { get; init; } = "";
    public string OnSelectMethodName { get; init; } = "";
}

public sealed class ReorderableArrayAttribute : PrefixRewriteAttribute;

public sealed class AssetPreviewAttribute : ExpansionAttribute
{
    public AssetPreviewAttribute(float previewHeight = 0) { }
    public override TargetExpansionType TargetExpansionType => TargetExpansionType.Bottom;
}

public sealed class InfoBoxAttribute : ExpansionAttribute
{
    public InfoBoxAttribute(string message, PresentationType type = default) { }
    public override TargetExpansionType TargetExpansionType => TargetExpansionType.Top;
}

public sealed class RequiredAttribute : ExpansionAttribute
{
    public RequiredAttribute(string message = "", PresentationType type = default) { }
    public override TargetExpansionType TargetExpansionType => TargetExpansionType.Top;
}

public sealed class MethodButtonAttribute : MethodAttribute
{
    public MethodButtonAttribute(string buttonName = "") { }
}

public sealed class OnInspectorGUIAttribute : MethodAttribute
{
    public OnInspectorGUIAttribute(string description = "") { }
}
