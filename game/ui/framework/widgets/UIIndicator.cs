/*
 * Builds one toggle per page from a template and reports the index of a dot that is switched on.
 * SetCount comes first, as it makes the dots that SetActiveIndex then sets by their order.
 */
using Engine.UI;

/// <summary>A dot for each page; the one of the present page stands out, and a tap on another leads there.</summary>
public sealed class UIIndicator : Component
{
    /// <summary>Copied for every page.</summary>
    public Toggle cell = null!;

    public ToggleGroup toggleGroup = null!;

    bool isChangeCount;

    public delegate void OnChangeIndexEventHandler(int index);

    public event OnChangeIndexEventHandler? ChangeIndexEvent;

    public void SetCount(int count)
    {
        // Toggles may change while the dots are rebuilt; the flag keeps such changes from being
        // reported as taps.
        isChangeCount = true;
        // Goes through a copy, because destroying a dot alters the list of children.
        foreach (var old in toggleGroup.Transform.Children.ToArray())
            if (old != cell.Transform)
                old.Owner.DestroyNow();
        cell.Owner.SetActive(false);
        for (var i = 0; i < count; i++)
            Add(i);
        isChangeCount = false;
    }

    void Add(int index)
    {
        var copy = cell.Owner.Copy(toggleGroup.Transform).Get<Toggle>()!;
        copy.Owner.SetActive(true);
        copy.Group = toggleGroup;
        copy.Changed.Add(isOn =>
        {
            if (isOn)
                OnClickCell(index);
        });
    }

    /// <summary>Tells nobody.</summary>
    public void SetActiveIndex(int index)
    {
        // The template is left out, so indices count pages only. An index beyond the dots switches
        // them all off.
        var dots = toggleGroup.Transform.Children.Where(dot => dot != cell.Transform).Select(static dot => dot.Owner.Get<Toggle>()!);
        foreach (var (i, dot) in dots.Index())
            dot.SetWithoutEvent(i == index);
    }

    public void OnClickCell(int index)
    {
        if (!isChangeCount)
            ChangeIndexEvent?.Invoke(index);
    }
}
