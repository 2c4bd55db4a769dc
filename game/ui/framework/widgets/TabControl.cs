/*
 * Holds one entry per tab, with its button and callbacks, found by the enum's number. A click,
 * OnClick and Reset take the same path: the chosen button is disabled, the others enabled, and
 * then the callbacks run. An id that was not added changes nothing.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Makes tabs of ordinary buttons: the pressed one rests until another is pressed.</summary>
public sealed class TabControl<T> where T : struct, Enum
{
    public delegate void OnChangeTab(T id);

    public sealed class Action(int id, Button button)
    {
        public int Id { get; } = id;
        public Button Button { get; } = button;
        public OnChangeTab? OnChanged { get; set; }
    }

    readonly List<Action> m_ActionList = [];

    /// <summary>A second callback for the same tab joins the first.</summary>
    public void Add(T id, Button button, OnChangeTab onChanged)
    {
        // For a known id the button passed in is ignored, so the click handler is attached just
        // once.
        if (Get(id) is not { } action)
        {
            action = new Action(ToInt(id), button);
            button.Click.Add(() => OnClick(id));
            m_ActionList.Add(action);
        }
        action.OnChanged += onChanged;
    }

    public Action? Get(T id) => m_ActionList.Find(action => action.Id == ToInt(id));

    public void OnClick(T id)
    {
        if (Get(id) is not { } pressed)
            return;
        foreach (var action in m_ActionList)
            action.Button.Enabled = action != pressed;
        pressed.OnChanged?.Invoke(id);
    }

    public void Reset(T id) => OnClick(id);

    /// <summary>
    /// Throws an OverflowException for enum values outside the range of int.
    /// </summary>
    static int ToInt(T id) => Convert.ToInt32(id);
}
