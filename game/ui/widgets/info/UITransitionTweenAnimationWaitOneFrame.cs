/*
 * Opens or closes a panel through its tween. Before the first opening the panel stays transparent
 * and untouchable for one frame; isOpened lets later openings skip that wait and go straight to
 * the tween.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows a panel whose layout needs a frame to settle before it can move.</summary>
public sealed class UITransitionTweenAnimationWaitOneFrame : Component
{
    public UITransitionTweenAnimation? tweenAnimation;
    public CanvasGroup? canvasGroup;

    bool isOpened;

    public void StartTweenAnimation(bool isOpen) => Play(isOpen).Forget();

    async Task Play(bool isOpen)
    {
        if (tweenAnimation is not { } animation || canvasGroup is not { } panel)
            return;
        animation.Owner.SetActive(true);
        if (!isOpen)
        {
            // Switching off waits for the callback, because doing it at once would cut off the
            // closing movement.
            animation.Hide(() => animation.Owner.SetActive(false));
            return;
        }
        if (!isOpened)
        {
            panel.Owner.SetActive(true);
            (panel.Alpha, panel.BlocksTouches) = (0f, false);
            await Wait.NextFrame(DestroyToken);
            isOpened = true;
            (panel.Alpha, panel.BlocksTouches) = (1f, true);
        }
        animation.Show();
    }
}
