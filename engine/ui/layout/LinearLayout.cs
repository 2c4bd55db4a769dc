/*
 * Lines up children in a row or a column, whichever Axis the subclass names. Layout has Measure
 * run for an axis before Arrange, because ArrangeAlong divides the room by the totals that Measure
 * left behind. Those totals are also what this group in turn asks of a layout above it. Both
 * passes put the same question to each child through Ask, so what was added up is what gets
 * placed.
 */
namespace Engine.UI;

/// <summary>Children one after the other.</summary>
public abstract class LinearLayout : LayoutGroup
{
    [Saved] float spacing;
    [Saved] bool controlWidth;
    [Saved] bool controlHeight;
    [Saved] bool expandWidth;
    [Saved] bool expandHeight;
    [Saved] bool reverse;

    public float Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Children get the width that they ask for; otherwise they keep their own.</summary>
    public bool ControlWidth { get => controlWidth; set => Set(ref controlWidth, value); }
    public bool ControlHeight { get => controlHeight; set => Set(ref controlHeight, value); }

    /// <summary>Room that is left over is shared out even among children that don't ask for it.</summary>
    public bool ExpandWidth { get => expandWidth; set => Set(ref expandWidth, value); }
    public bool ExpandHeight { get => expandHeight; set => Set(ref expandHeight, value); }

    /// <summary>The last child comes first.</summary>
    public bool Reverse { get => reverse; set => Set(ref reverse, value); }

    protected abstract int Axis { get; }

    bool Controls(int axis) => axis == 0 ? controlWidth : controlHeight;
    bool Expands(int axis) => axis == 0 ? expandWidth : expandHeight;

    readonly record struct Wish(float Min, float Preferred, float Flexible);

    /// <summary>
    /// A controlled child can give way between its least and its preferred length, and expanding
    /// lifts its flexibility to at least 1: a child that asks for 3 keeps 3. One that isn't
    /// controlled has its own length as both, so it never shrinks, and only expanding gives it a
    /// share.
    /// </summary>
    Wish Ask(RectTransform child, int axis)
    {
        var expand = Expands(axis) ? 1f : 0f;
        if (Controls(axis))
            return new Wish(Layout.Min(child, axis), Layout.Preferred(child, axis), Math.Max(Layout.Flexible(child, axis), expand));
        var length = Length(child, axis);
        return new Wish(length, length, expand);
    }

    public override void Measure(int axis)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        var children = Children(refresh: false);
        foreach (var child in children)
        {
            var wish = Ask(child, axis);
            if (axis == Axis)
                (min, preferred, flexible) = (min + wish.Min, preferred + wish.Preferred, flexible + wish.Flexible);
            else
                (min, preferred, flexible) =
                    (Math.Max(min, wish.Min), Math.Max(preferred, wish.Preferred), Math.Max(flexible, wish.Flexible));
        }
        // Three children have two gaps; Max keeps an empty group from subtracting one.
        var extra = PaddingAlong(axis) + (axis == Axis ? spacing * Math.Max(0, children.Count - 1) : 0);
        MinTotal[axis] = min + extra;
        PreferredTotal[axis] = Math.Max(min, preferred) + extra;
        FlexibleTotal[axis] = flexible;
    }

    protected internal override void Arrange(int axis)
    {
        if (axis == Axis)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    void ArrangeAcross(int axis)
    {
        var room = Rect.Size[axis] - PaddingAlong(axis);
        foreach (var child in Children(refresh: false))
        {
            var wish = Ask(child, axis);
            // With room 100, least 20 and preferred 60 this gives 60, or 100 if the child is
            // flexible; with room 10 it gives 20 and the child sticks out. The inner Max keeps the
            // upper bound from falling below the lower, on which Math.Clamp would throw.
            var length = Math.Clamp(room, wish.Min, Math.Max(wish.Min, wish.Flexible > 0 ? room : wish.Preferred));
            var taken = Controls(axis) ? length : wish.Preferred;
            Place(child, axis, PaddingBefore(axis) + (room - taken) * AlignBefore(axis), Controls(axis) ? length : null);
        }
    }

    void ArrangeAlong(int axis)
    {
        var spare = Rect.Size[axis] - PreferredTotal[axis];
        // Room for each unit of flexibility: 60 to spare among children of 1 and 2 adds 20 and 40.
        var share = spare > 0 && FlexibleTotal[axis] > 0 ? spare / FlexibleTotal[axis] : 0;
        // Between what they need at least and what they would like, all give way alike.
        var range = PreferredTotal[axis] - MinTotal[axis];
        // Two children of 20 to 80 in a size of 100, without padding or spacing: (100 - 40) / 120
        // is 0.5, so each gets 50.
        var ease = spare >= 0 || range <= 0 ? 1 : Math.Clamp((Rect.Size[axis] - MinTotal[axis]) / range, 0, 1);
        // Alignment moves the start only while nobody grows or shrinks; otherwise the children use
        // up the room, or run past its far end.
        var at = PaddingBefore(axis) + (share == 0 && ease == 1 ? spare * AlignBefore(axis) : 0);
        var children = Children(refresh: false);
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[reverse ? children.Count - 1 - i : i];
            var wish = Ask(child, axis);
            var length = wish.Min + (wish.Preferred - wish.Min) * ease + wish.Flexible * share;
            // A child that keeps its size is aligned within its slot: 50 in a slot of 80, centred,
            // starts 15 further on.
            var inset = Controls(axis) ? 0 : (length - wish.Preferred) * AlignBefore(axis);
            Place(child, axis, at + inset, Controls(axis) ? length : null);
            at += length + spacing;
        }
    }
}

public sealed class HorizontalLayout : LinearLayout
{
    protected override int Axis => 0;
}

public sealed class VerticalLayout : LinearLayout
{
    protected override int Axis => 1;
}
