/*
 * Leads from the dialog about a lacking item to a place where it can be had. OpenUIFromLackDialog
 * picks the way by button type and starts the longer ones without waiting for them. Those move the
 * camera through LookAt or open a screen, wait until it is there, and then call OpenCollecting for
 * the panel. A way that finds its target missing ends silently, and so does one whose screen
 * doesn't come in time.
 */
using Mewkin2.Net;
using static Mewkin2.UIItemCollecting;

namespace Mewkin2;

// The ways to something that the player lacks. Where a way ends at a screen, a small panel there counts what is still missing.
public static partial class UIOpen
{
    /// <summary>
    /// The distance serves both the camera moves on this island and the arrival on another one.
    /// </summary>
    const float LackDistance = 20, LackCameraTime = 0.3f;

    public static void OpenUIFromLackDialog(UIItemLackDialog.TransitionParam way)
    {
        switch (way.Type)
        {
            case UIItemLackDialog.ButtonType.Shop:
                OpenShopForLack(way).Forget();
                break;
            case UIItemLackDialog.ButtonType.Puzzle:
                OpenPuzzleForLack(way).Forget();
                break;
            case UIItemLackDialog.ButtonType.Facility:
                GoToFacility(way).Forget();
                break;
            case UIItemLackDialog.ButtonType.Ruby:
                OpenRubyShop(way.OnCloseRubyShop).Forget();
                break;
            case UIItemLackDialog.ButtonType.ObjectiveMission:
                OpenObjectiveMission(isForce: true);
                break;
            case UIItemLackDialog.ButtonType.Token:
                OpenRubyItemShopToToken(null);
                break;
            case UIItemLackDialog.ButtonType.Store:
                OpenStore();
                break;
            case UIItemLackDialog.ButtonType.Shipping:
                GoToFixedFacility(FixedAreaFacilityType.Shipping, FacilityManager.I.ShippingControls.FirstOrDefault(), way).Forget();
                break;
            case UIItemLackDialog.ButtonType.Fishing:
                GoToFixedFacility(FixedAreaFacilityType.Fishing, FacilityManager.I.CurrentFishingControl, way).Forget();
                break;
            case UIItemLackDialog.ButtonType.Expedition:
                GoToFixedFacility(FixedAreaFacilityType.Expedition, FacilityManager.I.CurrentExpeditionControl, way).Forget();
                break;
        }
    }

    /// <summary>
    /// Without a top screen no panel is opened, and the caller isn't told.
    /// </summary>
    static void OpenCollecting(UIItemLackDialog.TransitionParam way, PositionAnchor position = PositionAnchor.LeftBottom)
        => GameUI.I.Top.OrNull()?.OpenItemCollecting(new CollectingParam(way.ItemCategory, way.ItemId, way.NeedCount, way.ReturnTransitionParam, position));

    static async Task OpenShopForLack(UIItemLackDialog.TransitionParam way)
    {
        CameraManager.I.Control.TweenSkip();
        // The order decides: characters go to their own category whatever the Id, a positive Id
        // goes to that facility, and the rest are materials. Only materials get the counting
        // panel.
        if (way.ItemCategory == ItemCategory.Chara)
            OpenShop(ShopItemCategory.Chara);
        else if (way.Id > 0)
            OpenShop(ShopItemCategory.Facility, way.Id);
        else
        {
            OpenShop(ShopItemCategory.Material, way.ItemId);
            await WaitOpenUI<UIShopTop>(_ => OpenCollecting(way));
        }
    }

    static async Task OpenPuzzleForLack(UIItemLackDialog.TransitionParam way)
    {
        // Without a puzzle pass that has the item as its main reward, the button leads nowhere.
        if (PuzzlePass.GetPuzzlePassByMainReward(way.ItemCategory, way.ItemId, checkUserItem: true) is not { } pass)
            return;
        OpenPuzzle(pass);
        // A game that was left comes first; the panel waits until that one is decided.
        if (!SaveData.HasData(PuzzleSaveData.Key))
            await WaitOpenUI<UIPuzzleTop>(_ => OpenCollecting(way));
    }

    /// <summary>To the player's own facility, on another island if need be, or to where one can be built.</summary>
    static async Task GoToFacility(UIItemLackDialog.TransitionParam way)
    {
        var data = ServerDataManager.I.UserFacility;
        // Finished facilities come first; those still being built count only when there is no
        // finished one. With neither, the building menu opens at this facility.
        List<IUserFacility> own = data.GetAllByFacilityId(way.Id) is { Count: > 0 } built ? built : data.GetBuildingFacilityById(way.Id);
        if (own.Count == 0)
        {
            OpenBuildingMenu(way.Id);
            return;
        }
        // One on the current island is preferred. Otherwise the first of the list is taken, and
        // the player is moved to its island before the facility is looked up.
        if (own.Find(static facility => facility.AreaId == FieldManager.I.CurrentArea?.AreaId) is not { } near)
        {
            near = own[0];
            if (GameManager.GetScene<InGameScene>() is not { } island)
                return;
            // The position is passed as a function, so it is looked up only when the move asks for
            // it; a facility that can't be found then gives the default position.
            await island.MoveToAreaImpl(near.AreaId, () => FacilityManager.I.GetFacilityById(near.UserFacilityId)?.CachedTransform.Position ?? default, LackDistance, null);
        }
        // Looked up anew by the player's own facility id, after any move. If the manager has no
        // such facility, the way ends here.
        if (FacilityManager.I.GetFacilityById(near.UserFacilityId) is { } facility)
            await OpenFacility(facility, way);
    }

    /// <summary>To a place of the island itself. As long as it is broken, the way leads to whoever could mend it.</summary>
    static async Task GoToFixedFacility(FixedAreaFacilityType type, FacilityControlBase? repaired, UIItemLackDialog.TransitionParam way)
    {
        // Both the definition of the place and the player's record of it are needed before
        // anything moves.
        if (FixedAreaFacility.GetByType(type) is not { FixedAreaFacilityId: var id } || ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(id) is not { } record)
            return;
        // The record decides, not the control that was passed in: an unrepaired place is shown and
        // then tapped for the player. Of the repaired ones, only the fishing place goes on to a
        // panel; the others are just looked at.
        if (!record.IsRepaired)
        {
            if (FacilityManager.I.GetFixedAreaFacilityPlanning(id) is not { } planning)
                return;
            await LookAt(planning.CachedTransform.Position);
            planning.TapFacility(isPlaySE: true);
        }
        else if (repaired is FishingControl bridge)
            await OpenBridge(bridge, way);
        else if (repaired is not null)
            await LookAt(repaired.CachedTransform.Position);
    }

    /// <summary>To a free spot, if there is one.</summary>
    static async Task OpenBridge(FishingControl bridge, UIItemLackDialog.TransitionParam way)
    {
        // Null when no cell is free. The camera then turns to the bridge as a whole, and the panel
        // opens at once, as no fishing screen will come to wait for.
        var free = bridge.GetBlankCell();
        await LookAt((free?.Transform ?? bridge.CachedTransform).Position);
        if (free is null)
            OpenCollecting(way, PositionAnchor.CenterBottom);
        else if (bridge.OpenBlankOrShortestCell(isPlaySE: true))
            await WaitOpenUI<UIFishingTop>(_ => OpenCollecting(way, PositionAnchor.CenterBottom));
    }

    static async Task LookAt(Vector3 place)
    {
        var camera = CameraManager.I.Control;
        // Ends a camera move that is still running before the new one starts.
        camera.TweenSkip();
        // Touches are kept off only while the camera travels; the hold is gone before the caller
        // opens anything.
        using (CommonUI.KeepTouchesOff())
            await camera.MoveLookAtAndDistance(place, LackDistance, LackCameraTime, Ease.InOutQuad, autoXRotation: true);
    }

    static async Task OpenFacility(FacilityControl facility, UIItemLackDialog.TransitionParam way)
    {
        await LookAt(facility.CachedTransform.Position);
        // While something is ready to be received, the player stays on the island with the panel,
        // and the facility's own view isn't opened.
        if (facility.ReceivableItemCount > 0)
        {
            OpenCollecting(way, PositionAnchor.CenterBottom);
            return;
        }
        GameManager.I.StartFacilityView(facility, openRecipeId: way.ItemId);
        // The panel waits until the scene exists and the scene manager is no longer busy.
        await WaitOpenScene<FacilityViewScene>(() => OpenCollecting(way, PositionAnchor.FacilityAssign));
    }
}
