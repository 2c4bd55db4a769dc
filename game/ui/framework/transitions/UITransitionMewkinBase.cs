/*
 * Drives each way by a value that Fade moves between 0 and 1 with that direction's duration and
 * ease. Begin sets the passing state, Apply or ApplyHiding turns the value into a look, and Reach
 * fixes the end look and state before the caller is told. The fading subclass hides by alpha alone
 * and ties the canvas group's Interactable to these steps.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension;
using Ease = Vorneth.CanvasUIExtension.Ease;

namespace Mewkin2;

/// <summary>Shows and hides by one value between 0 and 1; subclasses say what it means.</summary>
public abstract class UITransitionMewkinBase : UITransitionBase
{
    public bool isInitialShow;
    public float showDuration = 0.2f;
    public Ease.Type showEaseType = Ease.Type.OutQuart;
    public float hideDuration = 0.2f;
    public Ease.Type hideEaseType = Ease.Type.InOutQuart;

    UITransitionState currentState = UITransitionState.Hide;

    public override UITransitionState CurrentState => currentState;
    public float ShowDuration => showDuration;
    public float HideDuration => hideDuration;

    /// <summary>The first picture may come before the start.</summary>
    protected override void OnCreate() => Reach(isInitialShow ? UITransitionState.Show : UITransitionState.Hide);

    protected abstract void Apply(float value);

    /// <summary>While it hides, where that looks different from the way in.</summary>
    protected virtual void ApplyHiding(float value) => Apply(value);

    protected virtual void OnReached(bool isShown) { }

    public override void Show(OnCompleteTransotion? onComplete = null)
        => Fade(
            showDuration, 0f, 1f, showEaseType, () => Begin(UITransitionState.Showing), Apply,
            () => End(UITransitionState.Show, onComplete));

    public override void Hide(OnCompleteTransotion? onComplete = null)
        => Fade(
            hideDuration, 1f, 0f, hideEaseType, () => Begin(UITransitionState.Hiding), ApplyHiding,
            () => End(UITransitionState.Hide, onComplete));

    void Begin(UITransitionState state)
    {
        currentState = state;
        // Input goes as soon as hiding begins, while a show gives it back only in Reach, at its
        // end.
        if (state == UITransitionState.Hiding)
            OnReached(isShown: false);
    }

    void End(UITransitionState state, OnCompleteTransotion? onComplete)
    {
        // Comes first, so the callback sees the final state and can start another transition
        // without having it overwritten.
        Reach(state);
        onComplete?.Invoke();
    }

    void Reach(UITransitionState state)
    {
        currentState = state;
        var isShown = state == UITransitionState.Show;
        // Sets the end value itself, because OnCreate comes here without any Fade before it.
        if (isShown)
            Apply(1f);
        else
            ApplyHiding(0f);
        OnReached(isShown);
    }
}

/// <summary>Leaves by fading out; what can't be seen can't be pressed.</summary>
public abstract class UITransitionMewkinFadeOutBase : UITransitionMewkinBase
{
    /// <summary>By default the nearest group on the object or above it.</summary>
    public CanvasGroup? canvasGroup;

    protected override void OnCreate()
    {
        // Must precede the base call, which already applies the first look and would find no group
        // to fade.
        canvasGroup ??= Owner.FindInParents<CanvasGroup>(inactive: true);
        base.OnCreate();
    }

    protected void SetAlpha(float alpha)
    {
        if (canvasGroup is not null)
            canvasGroup.Alpha = alpha;
    }

    /// <summary>
    /// Only alpha changes on the way out; a scale or position set by Apply stays as it was until
    /// Apply runs again.
    /// </summary>
    protected override void ApplyHiding(float value) => SetAlpha(value);

    protected override void OnReached(bool isShown)
    {
        if (canvasGroup is not null)
            canvasGroup.Interactable = isShown;
    }
}
