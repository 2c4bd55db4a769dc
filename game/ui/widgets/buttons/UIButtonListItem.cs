/*
 * Shows one of two looks by switching both roots in opposite directions, and reports taps with its
 * index.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>A button with an active and an inactive look.</summary>
public sealed class UIButtonListItem : Component
{
    public SceneObject? activeRoot;
    public SceneObject? inactiveRoot;
    public Button button = null!;

    public void SetButtonActive(bool active)
    {
        activeRoot.SetActiveCheck(active);
        inactiveRoot.SetActiveCheck(!active);
    }

    /// <summary>
    /// Adds a handler without removing earlier ones, so call it once.
    /// </summary>
    public void SetOnClick(int index, Action<int> onClick) => button.Click.Add(() => onClick(index));
}
