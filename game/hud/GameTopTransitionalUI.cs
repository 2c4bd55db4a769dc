using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A part of the main screen that slides in and out by itself. It counts as shown while it takes touches.</summary>
public abstract class GameTopTransitionalUI : Component
{
    UITransitionTweenAnimation? transitionTweenAnim;
    CanvasGroup? canvasGroup;

    public RectTransform Rect => Owner.RectTransform;
    public UITransitionState TransitionState => transitionTweenAnim?.CurrentState ?? UITransitionState.None;
    public bool IsMoving => TransitionState is UITransitionState.Showing or UITransitionState.Hiding;

    protected CanvasGroup? Group => canvasGroup;

    protected override void OnCreate()
    {
        (transitionTweenAnim, canvasGroup) = (Get<UITransitionTweenAnimation>(), Get<CanvasGroup>());
        transitionTweenAnim?.AddStartShowEvent(OnStartShow);
        transitionTweenAnim?.AddStartHideEvent(OnStartHide);
        transitionTweenAnim?.AddCompleteShowEvent(OnCompleteShow);
        transitionTweenAnim?.AddCompleteHideEvent(OnCompleteHide);
    }

    protected virtual void OnStartShow() { }
    protected virtual void OnStartHide() { }
    protected virtual void OnCompleteShow() { }
    protected virtual void OnCompleteHide() { }

    public void Show(bool isSkip = false) => Move(true, isSkip);
    public void Hide(bool isSkip = false) => Move(false, isSkip);

    void Move(bool isShow, bool isSkip)
    {
        if (canvasGroup is null)
            return;
        if (canvasGroup.BlocksTouches != isShow)
        {
            if (isShow)
                transitionTweenAnim?.Show();
            else
                transitionTweenAnim?.Hide();
            if (isSkip)
                transitionTweenAnim?.Skip();
        }
        canvasGroup.BlocksTouches = isShow;
    }

    public void SetEnableBlockRaycasts(bool enable)
    {
        if (canvasGroup is not null)
            canvasGroup.BlocksTouches = enable;
    }

    public void SkipTransition()
    {
        if (IsMoving)
            transitionTweenAnim!.Skip();
    }
}
