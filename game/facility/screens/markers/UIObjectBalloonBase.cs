using System.Collections;
using Engine.UI;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// A balloon with a button over something on the island. It grows while the
/// camera comes near, and goes with what it belongs to.
/// </summary>
public abstract class UIObjectBalloonBase : WorldSpaceUIBase
{
    /// <summary>Something that shrinks to nothing is on its way out.</summary>
    const float SmallestShownScale = 0.5f;

    public RectTransform rootRect = null!;
    public UITransitionBase transition = null!;
    public SimpleTweenSequencePlayer balloonTween = null!;
    public float playShowingTweenWaitSec = 0.4f, showIconOffsetY = -0.5f, zoomScaleMax = 1f, zoomStartValue = 40f;

    float prevScale = -1f;

    /// <summary>What it belongs to.</summary>
    protected abstract ObjectBase? Marked { get; }

    protected virtual Vector3 Anchor => Marked!.Transform.Position;
    protected abstract Vector3 Offset { get; }

    /// <summary>Beside what holds for all of them.</summary>
    protected abstract bool CanVisibleImpl(ObjectBase marked);

    public override bool GivesWay => true;

    public override Rect Room
        => AdjustWorldUIDirectionObject.Add(new Rect(-74f, 0f, 148f, 168f), currentDirection).Scaled(rootRect.LocalScale.X);

    protected override UITransitionBase GetTransition() => transition;
    protected override Vector3 GetWorldPosition()
        => Marked.IsAlive() ? Anchor + Offset + new Vector3(0f, showIconOffsetY, 0f) : Vector3.Zero;

    protected override IEnumerator? OnOpened()
    {
        yield return new WaitSeconds(playShowingTweenWaitSec);
        balloonTween.PlayAll();
    }

    protected override bool CanVisible()
    {
        if (transition.CurrentState == UITransitionState.Hiding)
            return true;
        if (!Marked.IsAlive())
        {
            Close();
            return false;
        }
        return Marked is { IsApplyVanish: false, IsShow: true } && Marked.Transform.LocalScale.X >= SmallestShownScale
            && GameUI.I.Top is not { Menu.IsOpen: true } && CanVisibleImpl(Marked);
    }

    protected override void OnReturned()
    {
        prevScale = -1f;
        rootRect.LocalScale = Vector3.One;
    }

    protected override void OnUpdate() => ReloadIconSize();

    void ReloadIconSize()
    {
        if (!CameraManager.IsValid || MarkerZoom.ScaleOf(this, zoomStartValue, zoomScaleMax) is var scale && scale == prevScale)
            return;
        prevScale = scale;
        rootRect.LocalScale = new Vector3(scale);
    }
}
