using System.Numerics;

namespace Engine.UI;

/// <summary>Sets by hand what a layout asks of an object. Lengths below 0 leave the answer to the others.</summary>
public sealed class LayoutElement : Component, ILayoutElement
{
    [Saved] bool ignore;
    [Saved] Vector2 min = new(-1);
    [Saved] Vector2 preferred = new(-1);
    [Saved] Vector2 flexible = new(-1);
    [Saved] int priority = 1;

    /// <summary>The object stays where it is; the layout does as if it weren't there.</summary>
    public bool Ignore { get => ignore; set => Set(ref ignore, value); }

    public Vector2 Min { get => min; set => Set(ref min, value); }
    public Vector2 Preferred { get => preferred; set => Set(ref preferred, value); }

    /// <summary>The share of the room that is left over.</summary>
    public Vector2 Flexible { get => flexible; set => Set(ref flexible, value); }

    public int Priority { get => priority; set => Set(ref priority, value); }

    float ILayoutElement.MinLength(int axis) => min[axis];
    float ILayoutElement.PreferredLength(int axis) => preferred[axis];
    float ILayoutElement.FlexibleLength(int axis) => flexible[axis];
    int ILayoutElement.LayoutPriority => priority;

    protected override void OnEnable() => Layout.MarkDirty(Owner.RectTransform);
    protected override void OnDisable() => Layout.MarkDirty(Owner.RectTransform);

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Layout.MarkDirty(Owner.RectTransform);
    }
}
