using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The shelf below the island, from which things are taken out of storage.</summary>
public sealed class UIMultipleEditModeShelfTop : Component
{
    public enum ViewType
    {
        Facility = 0,
        Deco = 1,
    }

    /// <summary>Puts a thing up near a place of the island.</summary>
    /// <returns>Whether it is in the player's hand now.</returns>
    delegate Task<bool> PutOut(Vector3 near, EditModeParam param);

    const EditModeFlag FromShelf = EditModeFlag.NewPlacement | EditModeFlag.PlacedFromStock | EditModeFlag.PlacedFromShelf
        | EditModeFlag.ContinuousArrangement;

    public UITransitionBase selfAnimation = null!;

    /// <summary>Folds the shelf away, for whoever wants to see more of the island.</summary>
    public UITransitionBase rootAnimation = null!;

    /// <summary>On the handle: what it does next.</summary>
    public SceneObject handleShowIcon = null!, handleHideIcon = null!;

    /// <summary>One for each <see cref="ViewType"/>.</summary>
    public UITabRoot tabRoot = null!;

    public UIMultipleEditModeShelf_Facility facilityShelf = null!;
    public UIMultipleEditModeShelf_Deco decoShelf = null!;

    /// <summary>Among the decorations is something new: on their tab, and on the way to the storage.</summary>
    public SceneObject[] newDecoBadge = [];

    /// <summary>What a finger holds until it has left the shelf.</summary>
    public UIApplyObjectIcon applyObjectIcon = null!;

    /// <summary>Tells which house that is.</summary>
    public UIBuildingMenuInfo info = null!;

    /// <summary>Above it begins the island.</summary>
    public RectTransform selfHeadPos = null!;

    PutOut? lifted;

    public void Init()
    {
        applyObjectIcon.Setup(new UIApplyObjectIcon.Param(OnDragApplyObjectIcon, OnCancelApplyObjectIcon));
        info.Owner.SetActiveCheck(false);
        facilityShelf.OnLift = OnLongPointerDownForFacility;
        facilityShelf.Setup(static entry => PutUp(ApplyFacility(entry)));
        tabRoot.OnClick.Add(ChangeShelf);
        tabRoot.ChangeTab((int)(facilityShelf.IsEmpty ? ViewType.Deco : ViewType.Facility));
        decoShelf.Setup(owned => new UIParkDecoMenuItem.Data(owned)
        {
            OnClick = _ => PutUp(ApplyDeco(owned)),
            OnLift = _ => Lift(owned.Deco!, ApplyDeco(owned)),
        });
        ShowHandle(isFolded: false);
    }

    void ChangeShelf(int view)
    {
        // The player has looked at them.
        DecoUtil.ClearTempBadgeList();
        facilityShelf.Owner.SetActiveCheck(view == (int)ViewType.Facility);
        decoShelf.Owner.SetActiveCheck(view == (int)ViewType.Deco);
        UpdateBadge();
    }

    public void UpdateShelf()
    {
        facilityShelf.UpdateShelf();
        decoShelf.UpdateShelf();
        UpdateBadge();
    }

    void UpdateBadge()
    {
        foreach (var badge in newDecoBadge)
            badge.SetActiveCheck(DecoUtil.NeedNoticeTabBadge(DecoTab.All));
    }

    public void OnStartFloorMode()
    {
        tabRoot.ChangeTab((int)ViewType.Deco);
        decoShelf.ClickFloorTab();
    }

    /// <summary>The player is busy with one thing, or was until just now.</summary>
    public bool IsAway => selfAnimation.CurrentState is UITransitionState.Hiding or UITransitionState.Hide or UITransitionState.Showing;

    public void ChangeShow(bool isShown) => selfAnimation.ChangeShowAnimation(isShown);

    public void OnClickHandle() => Fold(rootAnimation.CanHide);

    public void Fold(bool isFolded)
    {
        if (isFolded ? rootAnimation.CanHide : rootAnimation.CanShow)
            SoundEffects.Play(SE_ID.UI_MultipleEditInventory_Move);
        rootAnimation.ChangeShowAnimation(!isFolded);
        decoShelf.PlayDecoBonusAnimation(!isFolded);
        ShowHandle(isFolded);
    }

    void ShowHandle(bool isFolded)
    {
        handleShowIcon.SetActiveCheck(isFolded);
        handleHideIcon.SetActiveCheck(!isFolded);
    }

    static PutOut ApplyDeco(UserDeco owned) => async (near, param) => await DecoManager.I.PutOut(owned, near, param) is not null;
    static PutOut ApplyFacility(StoredFacility entry)
        => async (near, param) => await FacilityManager.I.PutOut(entry.Facility.FacilityId, near, param) is not null;

    /// <summary>A tap lets it appear in the middle of the view.</summary>
    static void PutUp(PutOut thing) => thing(CameraManager.I.Control.LookAtPosition, new EditModeParam(FromShelf)).Forget();

    void OnLongPointerDownForFacility(UIFacilityShelfItem cell)
    {
        Lift(cell.Stored!.Facility, ApplyFacility(cell.Stored));
        info.Show(cell);
    }

    void Lift(IIconRecord picture, PutOut thing)
    {
        lifted = thing;
        HoldLists(true);
        applyObjectIcon.Show(picture);
        SoundEffects.Play(SE_ID.UI_FacilityTap);
    }

    void OnDragApplyObjectIcon(Vector2 finger)
    {
        if (finger.Y <= selfHeadPos.Position.Y)
            return;
        var thing = lifted!;
        OnCancelApplyObjectIcon();
        TakeToIsland(thing).Forget();
    }

    /// <summary>From here on the finger holds the thing itself.</summary>
    static async Task TakeToIsland(PutOut thing)
    {
        if (await thing(ConvertWorldPos(InputManager.GetTouchPosition()), new EditModeParam(FromShelf)) && InputManager.IsTouching)
            DecoManager.I.MoveControl.StartDrag();
    }

    /// <summary>The ground below a place of the screen; beside the island, the middle of the view.</summary>
    static Vector3 ConvertWorldPos(Vector2 screen)
    {
        var ground = CameraManager.I.Control.LookAtPosition;
        CameraManager.I.Get3DPositionFromScreen(screen, ref ground, 1 << LayerDefine.FieldDragTarget);
        return ground;
    }

    void OnCancelApplyObjectIcon()
    {
        lifted = null;
        HoldLists(false);
        info.Hide();
        applyObjectIcon.Hide();
    }

    /// <summary>They keep still while a finger carries something.</summary>
    void HoldLists(bool isHeld) => decoShelf.scrollView.IsInvalidDrag = facilityShelf.scrollView.IsInvalidDrag = isHeld;
}
