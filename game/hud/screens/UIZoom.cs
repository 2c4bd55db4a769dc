using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Lies over the island while the camera follows somebody; a way back is all there is on it.</summary>
public sealed class UIZoom : AppStackableUIBase<UIZoom.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Whom the camera follows.</summary>
        public CharaBase? Target;
    }

    public const string AssetPath = "UI/Zoom";

    public Button m_CloseButton = null!;
    public UITransitionTweenAnimation m_Transition = null!;

    public override UITransitionBase? GetTransition() => m_Transition;

    protected override void OnCreate() => m_CloseButton.Click.Add(() => OnEscape(null));

    const float Near = 12f, CameraTime = 0.6f;

    CharaBase? target;

    public override IEnumerator? OnOpen(Param? param)
    {
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        target = param?.Target;
        if (target is not null)
            CameraManager.I.Control.MoveLookAtAndDistance(target.CachedTransform.Position, Near, CameraTime, autoXRotation: true);
        return null;
    }

    protected override void OnUpdate()
    {
        if (target.IsAlive() && !CameraManager.I.Control.IsControlStop)
            CameraManager.I.Control.LookAtPosition = target.CachedTransform.Position;
    }

    public override void OnEscape(Action? onComplete)
    {
        CameraManager.I.Control.SetDefaultState();
        base.OnEscape(onComplete);
    }
}
