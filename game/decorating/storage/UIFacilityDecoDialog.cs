/*
 * Shows the player's decorations and facilities on two tabs and opens a detail dialog for the one
 * that is clicked. From there a thing can be put up, or one that already stands can be looked at.
 * Both ways first close the screens through BackToIsland and only then start editing or move the
 * camera. Escape depends on the decoration list: during a sale it ends the sale and the dialog
 * stays.
 */
using System.Collections;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Everything that the player can put up on the island.</summary>
public sealed class UIFacilityDecoDialog : AppStackableUIBase<UIFacilityDecoDialog.Param>
{
    /// <summary>
    /// The numbers are the tab indices that ChangeTab compares with, so they must follow the order
    /// of the tabs.
    /// </summary>
    public enum ViewType
    {
        Deco = 0,
        Facility = 1,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>
        /// Left unset it is Deco, the same tab that OnOpen takes when there is no Param at all.
        /// </summary>
        public ViewType ShowViewType;

        /// <summary>Tells more about this facility at once.</summary>
        public int? OpenFacilityId;

        public Param() => enableFader = true;
    }

    public const string AssetPath = "UI/FacilityDeco/FacilityDecoDialog";

    const EditModeFlag FromStorage = EditModeFlag.NewPlacement | EditModeFlag.PlacedFromStock | EditModeFlag.ContinuousArrangement;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UITabRoot tabRoot = null!;
    public UIFacilityDeco_Deco decoSale = null!;
    public UIFacilityDeco_Facility facilityShelf = null!;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(null, OnClickCancel);
        facilityShelf.Setup(OpenDetail);
        // ChangeTab is what shows one list and hides the other, so it is attached before the first
        // tab is chosen.
        tabRoot.OnClick.Add(ChangeTab);
        tabRoot.ChangeTab((int)(param?.ShowViewType ?? ViewType.Deco));
        decoSale.Setup(owned => new UIParkDecoMenuItem.Data(owned) { OnClick = OpenDetail });
        // An id that the shelf does not find opens no detail; the player just sees the list.
        if (param?.OpenFacilityId is { } facilityId && facilityShelf.Find(facilityId) is { } entry)
            OpenDetail(entry);
        return null;
    }

    void OnClickCancel() => OnEscape(null);

    /// <summary>The way back from a sale leads to the list.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (decoSale.CurrentViewMode != UIFacilityDeco_Deco.ViewMode.Sale)
        {
            base.OnEscape(onComplete);
            return;
        }
        // The caller is told at once, without waiting for the sale to be cancelled.
        decoSale.OnSaleCancel().Forget();
        onComplete?.Invoke();
    }

    void ChangeTab(int tab)
    {
        decoSale.Owner.SetActiveCheck(tab == (int)ViewType.Deco);
        facilityShelf.Owner.SetActiveCheck(tab == (int)ViewType.Facility);
    }

    void OpenDetail(UIParkDecoMenuItem cell)
    {
        var owned = cell.CurrentData!.UserDeco;
        // The standing decoration is looked up now, not when the player asks to see it. If none
        // stands here, OnClickLook stays null and the detail dialog does not offer it.
        Stacker.OrNull()?.Open<UIDecoDetailDialog>(UIDecoDetailDialog.AssetPath, new UIDecoDetailDialog.Param(owned.Deco!)
        {
            UserDeco = owned, OnClickBuild = owned => OnBuildingDeco(owned).Forget(),
            OnClickLook = FindPlaced(owned) is { } placed ? () => OnLookDeco(placed).Forget() : null,
        }).Forget();
    }

    void OpenDetail(StoredFacility entry)
        => Stacker.OrNull()?.Open<UIFacilityDetailDialog>(UIFacilityDetailDialog.AssetPath, new UIFacilityDetailDialog.Param(entry)
        {
            OnClickBuild = entry => OnBuildingFacility(entry).Forget(), OnClickLook = id => OnLookFacility(id).Forget(),
        }).Forget();

    // Without a place for it the storage stays open: something smaller may still fit.

    async Task OnBuildingDeco(UserDeco owned)
    {
        // The search starts from where the camera looks, and must succeed before any screen is
        // closed.
        if (await DecoManager.I.FindPlace(owned.DecoId, CameraManager.I.Control.LookAtPosition) is not { } place)
            return;
        await BackToIsland(Stacker!);
        place.Park.EditParkDeco(owned.DecoId, owned.UserDecoId, place.Cell, new EditModeParam(FromStorage));
    }

    async Task OnBuildingFacility(StoredFacility entry)
    {
        if (FacilityManager.FindPlace(entry.Facility, CameraManager.I.Control.LookAtPosition) is not { } place)
            return;
        // Editing begins on the island, so the screens have to be gone first.
        await BackToIsland(Stacker!);
        await FacilityManager.I.CreateFacilityAndEditMode(entry.Facility, place, new EditModeParam(FromStorage));
    }

    /// <summary>
    /// Takes the id of one particular building, not the facility id that its kind shares.
    /// </summary>
    async Task OnLookFacility(string userFacilityId)
    {
        await BackToIsland(Stacker!);
        await FacilityManager.I.GoToFacility(userFacilityId);
    }

    async Task OnLookDeco(DecoControl placed)
    {
        await BackToIsland(Stacker!);
        await CameraManager.I.Control.GoTo(placed.CachedTransform.Position);
    }

    /// <summary>The nearest of those that stand in this area.</summary>
    static DecoControl? FindPlaced(UserDeco owned)
        => FieldManager.Here?.GetDecoAll().FindAll(placed => placed.UserDecoId == owned.UserDecoId).MinBy(
            static placed => Vector3.DistanceSquared(placed.CachedTransform.Position, CameraManager.I.Control.LookAtPosition));

    /// <summary>The player goes back to the island, or to the screen on which it is rearranged.</summary>
    internal static async Task BackToIsland(UIStacker stacker)
    {
        var hud = ServiceLocator<IGameHud>.Instance;
        hud?.IsFromMenu = false;
        var way = new UIStacker.PopToParam(isParallel: true, isTargetHide: false);
        // When the storage was opened from the rearranging screen, only what lies above that
        // screen is closed, and the menu is left alone. Otherwise the whole stack goes, and the
        // menu is closed after it.
        if (stacker.IsStacked<UIMultipleEditModeTop>())
        {
            await stacker.PopTo<UIMultipleEditModeTop>(way);
            return;
        }
        await stacker.PopAll(way);
        hud?.CloseMenu();
    }
}
