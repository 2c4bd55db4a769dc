/*
 * Lets the player bring stored decorations from the shelf to the island, by tap or by drag. Init
 * has to run first, as it gives the cells their callbacks. A tap puts the thing out at the point
 * the camera looks at, while a lift fills lifted, and from then on OnUpdate moves the icon until
 * the finger goes up or passes selfHeadPos.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The shelf below the island, from which things are taken out of storage.</summary>
public sealed class UIMultipleEditModeShelfTop : Component
{
    const EditModeFlag FromShelf = EditModeFlag.NewPlacement | EditModeFlag.PlacedFromStock | EditModeFlag.PlacedFromShelf;

    public UITransitionBase selfAnimation = null!;
    public UIDecoShelf decoShelf = null!;

    /// <summary>What a finger holds until it has left the shelf.</summary>
    public UIThumbnailBase applyObjectIcon = null!;

    /// <summary>Above it begins the island.</summary>
    public RectTransform selfHeadPos = null!;

    /// <summary>
    /// Set only while the icon is dragged over the shelf; OnUpdate does nothing when it is null.
    /// </summary>
    UserDeco? lifted;

    public void Init()
    {
        applyObjectIcon.Owner.SetActiveCheck(false);
        decoShelf.Setup(owned => new UIParkDecoMenuItem.Data(owned) { OnClick = OnClickForDeco, OnLift = OnLiftDeco });
    }

    public void UpdateShelf() => decoShelf.UpdateShelf();
    public void ShowFloors() => decoShelf.ShowFloors();

    public void Show(bool isShown)
    {
        if (isShown && selfAnimation.CanShow)
            selfAnimation.Show();
        else if (!isShown && selfAnimation.CanHide)
            selfAnimation.Hide();
    }

    /// <summary>A tap lets it appear in the middle of the view.</summary>
    void OnClickForDeco(UIParkDecoMenuItem cell)
        => DecoManager.I.PutOut(cell.CurrentData!.UserDeco, CameraManager.I.Control.LookAtPosition, new EditModeParam(FromShelf | EditModeFlag.ContinuousArrangement)).Forget();

    void OnLiftDeco(UIParkDecoMenuItem cell)
    {
        lifted = cell.CurrentData!.UserDeco;
        // Keeps the list from scrolling under the finger that carries the icon; LetGo turns this
        // back.
        decoShelf.scrollView.IsInvalidDrag = true;
        applyObjectIcon.SetIcon(lifted.Deco);
        applyObjectIcon.Owner.SetActiveCheck(true);
        FollowFinger();
        SoundEffects.Play(SE_ID.UI_FacilityTap);
    }

    protected override void OnUpdate()
    {
        if (lifted is not { } owned)
            return;
        // A finger raised over the shelf only drops the icon, and nothing is put out.
        if (!InputManager.IsTouching)
        {
            LetGo();
            return;
        }
        FollowFinger();
        if (InputManager.GetTouchPosition().Y <= selfHeadPos.Position.Y)
            return;
        // Clears lifted before PutOut begins, so the next frame can't take the same thing out
        // again; owned still holds it.
        LetGo();
        TakeToIsland(owned).Forget();
    }

    /// <summary>From here on the finger holds the thing itself.</summary>
    static async Task TakeToIsland(UserDeco owned)
    {
        var ground = CameraManager.I.Control.LookAtPosition;
        CameraManager.I.Get3DPositionFromScreen(InputManager.GetTouchPosition(), ref ground, 1 << LayerDefine.FieldDragTarget);
        // PutOut takes time, so the drag starts only if something was put out and the finger is
        // still down.
        if (await DecoManager.I.PutOut(owned, ground, new EditModeParam(FromShelf)) is not null && InputManager.IsTouching)
            DecoManager.I.MoveControl.StartDrag();
    }

    void FollowFinger() => applyObjectIcon.Owner.RectTransform.Position = new Vector3(InputManager.GetTouchPosition(), 0);

    void LetGo()
    {
        lifted = null;
        decoShelf.scrollView.IsInvalidDrag = false;
        applyObjectIcon.Owner.SetActiveCheck(false);
    }
}
