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

    public void OnPointerDown(PointerEvent e)
    {
        targetObj?.SetActiveCheck(true);
        transition?.Show();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (transition is null)
            targetObj?.SetActiveCheck(false);
        else
            transition.Hide(() => targetObj?.SetActiveCheck(false));
    }
}
