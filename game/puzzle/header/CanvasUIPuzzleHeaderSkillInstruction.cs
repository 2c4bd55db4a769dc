/*
 * Switches on the picture of the given index and runs the transition; Show while shown and Hide
 * while hidden return without calling onComplete.
 */
using Vorneth.CanvasUIExtension;

namespace Mewkin2.Puzzle;

/// <summary>Tells how a helper is used, one picture at a time.</summary>
public sealed class CanvasUIPuzzleHeaderSkillInstruction : CanvasUIBase
{
    public UITransitionBase transition = null!;
    public SceneObject[] rootObjects = [];

    bool isShow;
    int index = -1;

    public void Show(int index, Action? onComplete)
    {
        this.index = index;
        if (isShow)
            return;
        isShow = true;
        rootObjects[index].SetActive(true);
        transition.Show(() => onComplete?.Invoke());
    }

    public void Hide(Action? onComplete)
    {
        if (!isShow)
            return;
        isShow = false;
        // The picture stays on until the transition is over, or there would be nothing left to see
        // leaving.
        transition.Hide(() =>
        {
            rootObjects[index].SetActive(false);
            onComplete?.Invoke();
        });
    }
}
