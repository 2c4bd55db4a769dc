using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Lies over the island while the camera follows somebody; a way back is all there is on it.</summary>
public sealed class UIZoom : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Zoom";

    public Button m_CloseButton = null!;
    public UITransitionTweenAnimation m_Transition = null!;

    public override UITransitionBase? GetTransition() => m_Transition;

    protected override void OnCreate() => m_CloseButton.Click.Add(() => OnEscape(null));

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        return null;
    }

    public override void OnEscape(Action? onComplete)
    {
        CameraManager.I.Control.SetDefaultState();
        base.OnEscape(onComplete);
    }
}
