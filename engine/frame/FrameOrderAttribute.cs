namespace Engine;

/// <summary>A component's place within update and late update: lower numbers first, 0 where nothing is said.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;

    /// <summary>Another place within late update.</summary>
    public int Late { get; init; } = order;
}
