namespace Engine.UI;

/// <summary>The place of an interface object: a rectangle held by anchors in its parent's.</summary>
public sealed class RectTransform : Transform;
