using Engine.UI;
using Vorneth.CanvasUIExtension;
using Ease = Vorneth.CanvasUIExtension.Ease;

namespace Mewkin2;

/// <summary>Slides in from one side and out to it.</summary>
public class UITransitionSlide : UITransitionBase
{
    public enum SlideDirection { Left, Right }

    public RectTransform target = null!;
    public float hideOffset;
    public float showDuration = 0.4f;
    public float hideDuration = 0.25f;
    public Ease.Type showEaseType = Ease.Type.Linear;
    public Ease.Type hideEaseType = Ease.Type.Linear;
    public SlideDirection slideDirection;

    UITransitionState currentState = UITransitionState.Hide;
    ShownPlace initialPosition;
    Vector3 hidden;

    public override UITransitionState CurrentState => currentState;
    public float ShowDuration => showDuration;
    public float HideDuration => hideDuration;

    /// <summary>How far away it is out of sight.</summary>
    protected virtual float Way => hideOffset;

    /// <summary>The first picture may come before the start.</summary>
    protected override void OnCreate() => HideAtFirst();

    /// <summary>A layout may have placed the target meanwhile.</summary>
    protected override void OnStart() => HideAtFirst();

    void HideAtFirst()
    {
        if (target is not null && currentState == UITransitionState.Hide)
            Reach(UITransitionState.Hide, 0f);
    }

    public void SetDirection(SlideDirection direction)
    {
        slideDirection = direction;
        CalculateHidePosition();
    }

    public void ReverseDirection() => SetDirection(slideDirection == SlideDirection.Left ? SlideDirection.Right : SlideDirection.Left);

    public void CalculateHidePosition() => hidden = new Vector3(slideDirection == SlideDirection.Right ? Way : -Way, 0f, 0f);

    public void SetPosition(float value) => initialPosition.Move(target, hidden * (1f - Math.Clamp(value, 0f, 1f)));

    public override void Show(OnCompleteTransotion? onComplete = null)
        => Fade(
            showDuration, 0f, 1f, showEaseType, () => Reach(UITransitionState.Showing, 0f), SetPosition,
            () => End(UITransitionState.Show, 1f, onComplete));

    public override void Hide(OnCompleteTransotion? onComplete = null) => Hide(hideDuration, onComplete);

    /// <summary>Hidden, with its callback told, before the call returns.</summary>
    public void HideImmidiate(OnCompleteTransotion? onComplete = null)
    {
        Kill();
        Hide(0f, onComplete);
    }

    void Hide(float duration, OnCompleteTransotion? onComplete)
        => Fade(
            duration, 1f, 0f, hideEaseType, () => Reach(UITransitionState.Hiding, 1f), SetPosition,
            () => End(UITransitionState.Hide, 0f, onComplete));

    void End(UITransitionState state, float position, OnCompleteTransotion? onComplete)
    {
        Reach(state, position);
        onComplete?.Invoke();
    }

    void Reach(UITransitionState state, float position)
    {
        currentState = state;
        // It may be as wide as the window, which has another size now.
        CalculateHidePosition();
        SetPosition(position);
    }
}

/// <summary>For things as wide as the screen, whatever that is.</summary>
public sealed class UITransitionSlideForStrechWidth : UITransitionSlide
{
    public bool useTargetWidthForHideOffset;

    protected override float Way => hideOffset + (useTargetWidthForHideOffset && IsStretchX(target) ? target.Size.X : 0f);

    public static bool IsStretchX(RectTransform rect) => rect.AnchorMin.X == 0f && rect.AnchorMax.X == 1f;
}
