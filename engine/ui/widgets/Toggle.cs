/*
 * Clicks, IsOn and SetWithoutEvent all end in Set, which stores the state, shows the mark, turns
 * the others of the group off and only then invokes Changed. OnEnable joins the group and
 * OnDisable leaves it, so the group decides among enabled toggles.
 */
namespace Engine.UI;

/// <summary>On or off; a touch changes it. In a group, one goes off when another goes on.</summary>
public class Toggle : Selectable, IPointerClick
{
    [Saved] bool isOn;
    [Saved] ToggleGroup? group;

    /// <summary>Shows only while it is on.</summary>
    public Graphic? Mark;

    public SavedEvent<bool> Changed = new();

    public bool IsOn { get => isOn; set => Set(value, tell: true); }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Leave(this);
            group = value;
            if (Running)
                group?.Join(this);
        }
    }

    public void SetWithoutEvent(bool on) => Set(on, tell: false);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsUsable)
            IsOn = !isOn;
    }

    void Set(bool on, bool tell)
    {
        // Where the group does not allow none, its last lit toggle stays on and no event is sent.
        if (isOn == on || !on && group is { AllowsNone: false } && group.IsLast(this))
            return;
        // Stored before the group acts, so that IsLast finds another member lit and lets the old
        // one go off.
        isOn = on;
        ShowMark();
        if (on)
            group?.TurnOthersOff(this, tell);
        if (tell)
            Changed.Invoke(on);
    }

    void ShowMark()
    {
        if (Mark.IsAlive())
            Mark.Enabled = isOn;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        group?.Join(this);
        ShowMark();
    }

    protected override void OnStart() => ShowMark();

    protected override void OnDisable()
    {
        group?.Leave(this);
        base.OnDisable();
    }
}
