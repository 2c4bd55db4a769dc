namespace Mewkin2;

/// <summary>Shows one object while a toggle is on, and another while it is off.</summary>
public sealed class ToggleObjectSwitcher : Component
{
    public SceneObject? activeObject;
    public SceneObject? inactiveObject;

    /// <summary>What the toggle calls.</summary>
    public void OnValueChangedToggleObjectSwitcher(bool active)
    {
        activeObject?.SetActiveCheck(active);
        inactiveObject?.SetActiveCheck(!active);
    }
}
