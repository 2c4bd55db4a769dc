namespace Mewkin2;

/// <summary>A row of buttons, of which one is the active one.</summary>
public sealed class UIButtonList : Component
{
    public UIButtonListItem[] items = [];
    public int firstActiveIndex;

    /// <summary>Tells the index of the button that was tapped.</summary>
    public SavedEvent<int> onClick = new();

    int activeButtonIndex;

    UIButtonListItem? activeButton => items.ElementAtOrDefault(activeButtonIndex);

    protected override void OnCreate()
    {
        for (var i = 0; i < items.Length; i++)
        {
            items[i].SetButtonActive(false);
            items[i].SetOnClick(i, OnClickItem);
        }
        Activate(firstActiveIndex);
    }

    void Activate(int index)
    {
        activeButton?.SetButtonActive(false);
        activeButtonIndex = Math.Clamp(index, 0, Math.Max(0, items.Length - 1));
        activeButton?.SetButtonActive(true);
    }

    void OnClickItem(int index)
    {
        Activate(index);
        onClick.Invoke(index);
    }

    /// <returns>False when there is no such button.</returns>
    public bool SelectButton(int index, bool doOnClick)
    {
        if ((uint)index >= (uint)items.Length)
            return false;
        if (doOnClick)
            OnClickItem(index);
        else
            Activate(index);
        return true;
    }
}
