namespace Engine.UI;

/// <summary>
/// Keeps laid-out objects in place. Whatever changes what a layout depends on marks it; once a frame, before the
/// cameras draw, the marked ones are measured from below and arranged from above, widths first.
/// </summary>
public static class Layout
{
    /// <summary>Layouts that keep changing each other give up for this frame.</summary>
    const int MostRounds = 10;

    static UiWorld Ui => UiWorld.Current;

    /// <summary>What this object asks for changed, or what it contains.</summary>
    public static void MarkDirty(RectTransform rect)
    {
        var root = rect;
        while (root.ParentRect is { Group: not null } parent)
            root = parent;
        if (IsLaidOut(root) && !Ui.DirtyLayouts.Contains(root))
            Ui.DirtyLayouts.Add(root);
    }

    /// <summary>Brings this object's layout and those below it up to date at once.</summary>
    public static void RebuildNow(RectTransform rect)
    {
        Arrange(rect);
        for (var round = 0; round < MostRounds; round++)
        {
            var found = false;
            for (var i = 0; i < Ui.DirtyLayouts.Count; i++)
            {
                var dirty = Ui.DirtyLayouts[i];
                if (dirty.IsAlive() && !dirty.IsChildOf(rect))
                    continue;
                Ui.DirtyLayouts.RemoveAt(i--);
                found = true;
                if (dirty != rect && dirty.IsAlive())
                    Arrange(dirty);
            }
            if (!found)
                return;
        }
    }

    /// <summary>The frame's pass.</summary>
    internal static void RunPending()
    {
        var groups = Ui.LayoutGroups;
        for (var i = 0; i < groups.Count; i++)
            groups[i].NoticeChildren();
        var dirty = Ui.DirtyLayouts;
        for (var round = 0; round < MostRounds && dirty.Count > 0; round++)
        {
            // What is marked during this round, such as a layout inside a resized panel, has its turn in the next.
            var count = dirty.Count;
            for (var i = 0; i < count; i++)
                if (dirty[i].IsAlive() && dirty[i].Owner.Active)
                    Arrange(dirty[i]);
            dirty.RemoveRange(0, count);
        }
        dirty.Clear();
    }

    /// <summary>The rectangle changed, by hand or by a layout above.</summary>
    internal static void MarkResized(RectTransform rect)
    {
        // While a layout is arranged, it goes on to whatever it resized directly.
        if (Ui.Arranging > 0 && rect.ParentRect?.Group is not null)
            return;
        if (rect.Group is not null && rect != Ui.ArrangedRoot)
            MarkDirty(rect);
        else if (Ui.Arranging == 0 && rect.ParentRect?.Group is { } group)
            group.MarkDirty();
    }

    static void Arrange(RectTransform root)
    {
        var outer = Ui.ArrangedRoot;
        (Ui.ArrangedRoot, Ui.Arranging) = (root, Ui.Arranging + 1);
        try
        {
            for (var axis = 0; axis < 2; axis++)
            {
                Measure(root, axis);
                Arrange(root, axis);
            }
        }
        catch (Exception error)
        {
            Faults.Report(error, root, "layout");
        }
        finally
        {
            (Ui.ArrangedRoot, Ui.Arranging) = (outer, Ui.Arranging - 1);
        }
    }

    static void Measure(RectTransform rect, int axis)
    {
        if (rect.Group is { } group)
            foreach (var child in group.Children(refresh: true))
                Measure(child, axis);
        var components = rect.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ILayoutElement element && components[i].ActiveAndEnabled)
                element.Measure(axis);
    }

    static void Arrange(RectTransform rect, int axis)
    {
        rect.Fitter?.Fit(axis);
        if (rect.Group is not { } group)
            return;
        group.Arrange(axis);
        foreach (var child in group.Children(refresh: false))
            Arrange(child, axis);
    }

    static bool IsLaidOut(RectTransform rect) => rect.Group is not null || rect.Fitter is not null;

    public static float Min(RectTransform rect, int axis) => Ask(rect, axis, static (e, a) => e.MinLength(a));
    public static float Preferred(RectTransform rect, int axis)
        => Math.Max(Min(rect, axis), Ask(rect, axis, static (e, a) => e.PreferredLength(a)));
    public static float Flexible(RectTransform rect, int axis) => Ask(rect, axis, static (e, a) => e.FlexibleLength(a));

    static float Ask(RectTransform rect, int axis, Func<ILayoutElement, int, float> question)
    {
        var (best, priority) = (0f, int.MinValue);
        var components = rect.Owner.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].ActiveAndEnabled || element.LayoutPriority < priority)
                continue;
            var length = question(element, axis);
            if (length < 0)
                continue;
            best = element.LayoutPriority > priority ? length : Math.Max(best, length);
            priority = element.LayoutPriority;
        }
        return best;
    }
}
