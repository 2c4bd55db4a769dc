using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The name of somebody who works here, over their head. It goes when the camera leaves.</summary>
public sealed class UIAssignMewkinInfo : WorldSpaceUIBase
{
    public sealed record Param(PlayerMewkin Mewkin, int AssignSlotId = -1);

    public SceneObject root = null!;
    public Label nameText = null!;
    public UITransitionBase transition = null!;
    public Vector3 worldOffset = new(0f, 0.75f, 0f);

    /// <summary>How much further than at first the camera may be.</summary>
    public float disappearCameraDistanceDiff = 3f;

    float defaultDistance = 20f;

    new Param? Given => base.Given as Param;
    public PlayerMewkin? Mewkin => Given?.Mewkin.OrNull();

    protected override UITransitionBase GetTransition() => transition;
    protected override Vector3 GetWorldPosition() => Mewkin!.Model.HeadJoint.Position + worldOffset;
    protected override bool CanUpdatePosition() => Mewkin is { Model.HeadJoint: not null };

    protected override IEnumerator? OnOpen(object? param)
    {
        nameText.Text = Mewkin?.Data.Name ?? "";
        Visible();
        if (CameraManager.IsValid)
            defaultDistance = CameraManager.I.Control.Distance;
        return null;
    }

    public void Visible() => root.SetActive(true);
    public void Invisible() => root.SetActive(false);

    bool IsVisibleDistance => CameraManager.IsValid && CameraManager.I.Control.Distance > defaultDistance + disappearCameraDistanceDiff;

    protected override bool CanVisible()
        => Mewkin is not null
            && !(GameManager.IsFacilityView && IsVisibleDistance)
            && Manager is { IsVisibleBySystemGUI: true, IsVisibleByFullScreenUI: true }
            && GameUI.I.Top is not { Menu.IsOpen: true };
}
