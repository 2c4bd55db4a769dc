/*
 * Shows one tab as either its active or its inactive picture and reports a press, with the tab's
 * group type, to the callback from Setup; the press itself doesn't switch the picture, which
 * changes only through SetSelected.
 */
using Engine.UI;

namespace Mewkin2;

public sealed class UIMissionTabButton : Component
{
    public RectTransform buttonActive = null!, buttonInactive = null!;
    public UIMissionList.GroupType type;
    public Button tabButton = null!;
    public Image[] iconImage = [];

    Action<UIMissionList.GroupType, int>? onPush;

    public UIMissionList.GroupType Type => type;

    protected override void OnCreate() => tabButton.Click.Add(OnPushButton);

    public void Setup(Action<UIMissionList.GroupType, int> onPush, bool isSelected)
    {
        this.onPush = onPush;
        SetSelected(isSelected);
    }

    public void SetSelected(bool isSelected)
    {
        buttonActive.Owner.SetActive(isSelected);
        buttonInactive.Owner.SetActive(!isSelected);
    }

    void OnPushButton()
    {
        // Before Setup there is no callback, and a press only makes the sound.
        onPush?.Invoke(type, -1);
        SoundEffects.Play(SE_ID.UI_TabSwitching);
    }
}
