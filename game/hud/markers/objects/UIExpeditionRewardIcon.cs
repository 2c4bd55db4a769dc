using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What somebody has brought home. The balloon pops up, and grows while the camera comes near.</summary>
public sealed class UIExpeditionRewardIcon : Component
{
    public RectTransform rootRect = null!;
    public UITransitionBase transition = null!;
    public float zoomScaleMax = 1f, zoomStartValue = 40f;

    public Action? OnClick;

    WorldSpaceUIBase marker = null!;

    protected override void OnCreate() => marker = Owner.FindInParents<WorldSpaceUIBase>(inactive: true)!;

    /// <summary>Hidden, it leaves touches to the clock that hangs in the same place.</summary>
    public void SetVisible(bool isVisible)
    {
        Owner.GetOrAdd<CanvasGroup>().BlocksTouches = isVisible;
        transition.ChangeShowAnimation(isVisible);
    }

    protected override void OnUpdate()
    {
        if (CameraManager.IsValid && transition.CurrentState is UITransitionState.Showing or UITransitionState.Show)
            rootRect.SetTweenScale(MarkerZoom.ScaleOf(marker, zoomStartValue, zoomScaleMax));
    }

    public void OnClickBalloonBotton() => OnClick?.Invoke();
}
