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

    /// <param name="who">Whom the camera goes along with from now on.</param>
    /// <param name="firstDistance">From how far; 0 leaves that to the camera.</param>
    public static void Follow(CharaBase who, float firstDistance = 0f)
    {
        if (!GameUI.IsValid || GameUI.I.Stacker.Push<UIZoom>(AssetPath) is null)
            return;
        CameraManager.I.Control.StartCharaView(who.Model.MoveJoint, firstDistance: firstDistance);
    }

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

    /// <summary>Somebody else may have closed it.</summary>
    public override IEnumerator? OnClose()
    {
        if (CameraManager.I.Control is { IsCharaViewMode: true } camera)
            camera.SetDefaultState();
        return null;
    }
}
