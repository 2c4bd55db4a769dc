namespace Mewkin2;

/// <summary>Marks the ground of an area.</summary>
public sealed class AreaGroundControl : Component;
