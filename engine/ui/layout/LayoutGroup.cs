using System.Numerics;

namespace Engine.UI;

/// <summary>Places the children of its object. They are anchored to its upper left corner.</summary>
public abstract class LayoutGroup : Component, ILayoutElement
{
    readonly List<RectTransform> children = [];
    uint seenChildren;

    [Saved] Vector4 padding;
    [Saved] Vector2 align = new(0, 1);

    protected Vector2 MinTotal, PreferredTotal, FlexibleTotal;

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Padding { get => padding; set => Set(ref padding, value); }

    /// <summary>Where the children stand when room is left: 0 is left and bottom, 1 right and top.</summary>
    public Vector2 Align { get => align; set => Set(ref align, value); }

    protected RectTransform Rect => Owner.RectTransform;
    protected float PaddingAlong(int axis) => axis == 0 ? padding.X + padding.Z : padding.Y + padding.W;
    protected float PaddingBefore(int axis) => axis == 0 ? padding.X : padding.W;

    /// <summary>The share of free room before the first child, seen from the left or from the top.</summary>
    protected float AlignBefore(int axis) => axis == 0 ? align.X : 1 - align.Y;

    public void MarkDirty() => Layout.MarkDirty(Rect);

    public abstract void Measure(int axis);
    internal protected abstract void Arrange(int axis);

    float ILayoutElement.MinLength(int axis) => MinTotal[axis];
    float ILayoutElement.PreferredLength(int axis) => PreferredTotal[axis];
    float ILayoutElement.FlexibleLength(int axis) => FlexibleTotal[axis];

    /// <summary>The active children that take part.</summary>
    internal List<RectTransform> Children(bool refresh)
    {
        if (!refresh)
            return children;
        children.Clear();
        for (var i = 0; i < Rect.ChildCount; i++)
            if (Rect.Child(i) is RectTransform { Owner.ActiveSelf: true, IsGone: false } child
                && child.Owner.Get<LayoutElement>() is not { Ignore: true, Enabled: true })
                children.Add(child);
        return children;
    }

    internal void NoticeChildren()
    {
        if (seenChildren == Rect.ChildrenVersion)
            return;
        seenChildren = Rect.ChildrenVersion;
        MarkDirty();
    }

    protected static void Place(RectTransform child, int axis, float start, float? length)
    {
        var (min, max) = (child.AnchorMin, child.AnchorMax);
        min[axis] = max[axis] = axis;
        // The size is kept while the anchors come together.
        var size = length ?? Length(child, axis);
        (child.AnchorMin, child.AnchorMax) = (min, max);
        child.SetSize(axis, size);
        var position = child.AnchoredPosition;
        position[axis] = axis == 0 ? start + size * child.Pivot.X : -start - size * (1 - child.Pivot.Y);
        child.AnchoredPosition = position;
    }

    /// <summary>A child's own length, with what its fitter is about to make of it.</summary>
    protected static float Length(RectTransform child, int axis)
        => child.Fitter is { } fitter && fitter.Mode(axis) != FitMode.Free ? fitter.Length(axis) : child.Size[axis];

    protected override void OnEnable()
    {
        Rect.Group = this;
        UiWorld.Current.LayoutGroups.Add(this);
        MarkDirty();
    }

    protected override void OnDisable()
    {
        MarkDirty();
        if (Rect.Group == this)
            Rect.Group = null;
        UiWorld.Current.LayoutGroups.Remove(this);
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkDirty();
    }
}
