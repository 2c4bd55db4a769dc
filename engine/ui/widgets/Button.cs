namespace Engine.UI;

public class Button : Selectable, IPointerClick
{
    /// <summary>What a click does. Another button may take over the very event.</summary>
    public SavedEvent Click = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!TapLog.Refuses(!IsUsable))
            Click.Invoke();
    }
}
