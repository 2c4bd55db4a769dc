/*
 * Switches targetObj on at pointer down and off at pointer up, by way of the target's transition
 * if it has one.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows something for as long as it is held.</summary>
public sealed class PressedVisibleObjectButton : Component, IPointerDown, IPointerUp
{
    public SceneObject? targetObj;

    UITransitionBase? transition;

    protected override void OnCreate()
    {
        transition = targetObj?.Get<UITransitionBase>();
        targetObj?.SetActive(false);
    }

    void TrySetActiveTarget(bool active) => targetObj?.SetActiveCheck(active);

    public void OnPointerDown(PointerEvent e)
    {
        TrySetActiveTarget(true);
        transition?.Show();
    }

    public void OnPointerUp(PointerEvent e)
    {
        // With a transition the object goes inactive only once hiding is complete, or the way out
        // would be cut off.
        if (transition is null)
            TrySetActiveTarget(false);
        else
            transition.Hide(() => TrySetActiveTarget(false));
    }
}
