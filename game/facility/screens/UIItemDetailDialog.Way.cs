using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The way to the facility that makes the item.</summary>
public sealed partial class UIItemDetailDialog
{
    /// <summary>Seconds that the camera needs to leave a facility.</summary>
    const float LeavingTime = 0.5f;

    Item? shownItem;

    public void OnPushSubButton()
    {
        GameUI.I.Top.OrNull()?.Header.OnCloseAssignItemInventory();
        var (id, item, isAboveIsland) = (creatableFacilityId, shownItem, Stacker == CommonUI.I.Stacker);
        OnEscape(() =>
        {
            if (id >= 0 && item is not null)
                GoToFacility(id, item, isAboveIsland).Forget();
        });
    }

    /// <param name="facilityId">Where to.</param>
    /// <param name="item">What is to be made there.</param>
    /// <param name="isAboveIsland">It was shown among the system's screens; otherwise a lesson may wait there for the island.</param>
    static async Task GoToFacility(int facilityId, Item item, bool isAboveIsland)
    {
        var here = GameUI.I.Stacker.GetUppermost<UIAssignBase>();
        if (here?.Target.Data?.FacilityId == facilityId)
            return;
        using var quiet = GameManager.KeepPopupsOff();
        // The bag, the store room and a list of prizes would cover the way.
        if (here is null)
        {
            if (isAboveIsland)
                await CommonUI.I.Stacker.PopAll();
            await GameManager.I.ForceBackToGameTop();
        }
        using var hold = CommonUI.KeepTouchesOff();
        if (here is not null)
        {
            here.Close(null);
            await Wait.Seconds(LeavingTime);
        }
        UIOpen.OpenUIFromLackDialog(
            new UIItemLackDialog.TransitionParam(UIItemLackDialog.ButtonType.Facility, facilityId, item.ItemId, ItemCategory.Item, 0));
    }
}
