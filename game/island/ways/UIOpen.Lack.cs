using Mewkin2.Net;
using static Mewkin2.UIItemCollecting;

namespace Mewkin2;

// The ways to something that the player lacks. Where a way ends at a screen, a small panel there counts what is still missing.
public static partial class UIOpen
{
    const float LackDistance = 20, LackCameraTime = 0.3f, ProductsShare = 0.65f;

    /// <summary>The same from any screen: all of them close first.</summary>
    public static async Task LeaveForLack(UIItemLackDialog.TransitionParam way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        using (CommonUI.KeepTouchesOff())
            await GameManager.I.ForceBackToGameTop();
        OpenUIFromLackDialog(way);
    }

    public static void OpenUIFromLackDialog(UIItemLackDialog.TransitionParam way) => Follow(way).Forget();

    /// <summary>What comes up by itself waits until the player is there.</summary>
    static async Task Follow(UIItemLackDialog.TransitionParam way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        switch (way.Type)
        {
            case UIItemLackDialog.ButtonType.Shop:
                await OpenShopForLack(way);
                break;
            case UIItemLackDialog.ButtonType.Puzzle:
                await OpenPuzzleForLack(way);
                break;
            case UIItemLackDialog.ButtonType.Facility:
                await GoToFacility(way);
                break;
            case UIItemLackDialog.ButtonType.Ruby:
                await OpenRubyShop(way.OnCloseRubyShop);
                break;
            case UIItemLackDialog.ButtonType.ObjectiveMission:
                OpenObjectiveMission(isForce: true);
                break;
            case UIItemLackDialog.ButtonType.Token:
                OpenRubyItemShopToToken(null);
                break;
            case UIItemLackDialog.ButtonType.Store:
                await OpenStoreForLack(way);
                break;
            case UIItemLackDialog.ButtonType.Shipping:
                await GoToFixedFacility(
                    FixedAreaFacilityType.Shipping, static () => FacilityManager.I.ShippingControls.FirstOrDefault(), way);
                break;
            case UIItemLackDialog.ButtonType.Fishing:
                await GoToFixedFacility(FixedAreaFacilityType.Fishing, static () => FacilityManager.I.CurrentFishingControl, way);
                break;
            case UIItemLackDialog.ButtonType.Expedition:
                await GoToFixedFacility(FixedAreaFacilityType.Expedition, static () => FacilityManager.I.CurrentExpeditionControl, way);
                break;
        }
    }

    static void OpenCollecting(UIItemLackDialog.TransitionParam way, PositionAnchor position = PositionAnchor.LeftBottom)
        => GameUI.I.Top.OrNull()?.OpenItemCollecting(
            new CollectingParam(way.ItemCategory, way.ItemId, way.NeedCount, way.ReturnTransitionParam, position));

    static async Task OpenShopForLack(UIItemLackDialog.TransitionParam way)
    {
        await AwaitCamera();
        if (way.ItemCategory == ItemCategory.Chara)
            OpenShop(ShopItemCategory.Chara);
        else if (way.Id > 0)
            OpenShop(ShopItemCategory.Facility, way.Id);
        else
        {
            OpenShop(ShopItemCategory.Material, way.ItemId);
            await WaitOpenUI<UIShopTop>(_ => OpenCollecting(way, BesideDialogs));
        }
    }

    static async Task OpenPuzzleForLack(UIItemLackDialog.TransitionParam way)
    {
        if (PuzzlePass.GetPuzzlePassByMainReward(way.ItemCategory, way.ItemId, checkUserItem: true) is not { } pass)
            return;
        OpenPuzzle(pass);
        // A game that was left comes first. Whoever goes on with it sees the panel at its end.
        if (SaveData.HasData(PuzzleSaveData.Key))
            await WaitOpenUI<UIPuzzleResumeDialog>(
                dialog => dialog.onClickOKAction = () => WaitOpenUI<UIPuzzleTop>(_ => CollectLater(way)).Forget());
        else
            await WaitOpenUI<UIPuzzleTop>(_ => OpenCollecting(way));
    }

    static void CollectLater(UIItemLackDialog.TransitionParam way)
    {
        OpenCollecting(way);
        GameUI.I.Top.ItemCollecting?.ChangeVisible(isShow: false, isImmediate: true);
    }

    static async Task OpenStoreForLack(UIItemLackDialog.TransitionParam way)
    {
        await AwaitCamera();
        // What sends the player there is still closing, and the store opens for nobody meanwhile.
        await Wait.Until(static () => !IsShielded);
        OpenStore();
        await WaitOpenUI<UIStoreTop>(_ => OpenCollecting(way));
    }

    /// <summary>To the player's own house, to what becomes one when it is repaired, or to where one can be built.</summary>
    static async Task GoToFacility(UIItemLackDialog.TransitionParam way)
    {
        var data = ServerDataManager.I.UserFacility;
        List<IUserFacility> own = data.GetAllByFacilityId(way.Id) is { Count: > 0 } built ? built : data.GetBuildingFacilityById(way.Id);
        if (own.Count > 0)
        {
            var nearest = own.Find(static facility => facility.AreaId == FieldManager.I.CurrentArea?.AreaId) ?? own[0];
            await GoThere(nearest.AreaId, () => FacilityManager.I.GetFacilityById(nearest.UserFacilityId), way);
        }
        else if (FixedAreaFacility.GetByAfterObjectId(way.Id) is { } broken)
            await GoThere(broken.AreaId, () => FacilityManager.I.GetFixedAreaFacilityPlanning(broken.FixedAreaFacilityId), way);
        else
            OpenBuildingMenu(way.Id);
    }

    /// <summary>Travels to another island first, if need be.</summary>
    /// <param name="areaId">Where the house is.</param>
    /// <param name="find">Finds it, once the player is there.</param>
    /// <param name="way">What for.</param>
    static async Task GoThere(int areaId, Func<FacilityControlBase?> find, UIItemLackDialog.TransitionParam way)
    {
        if (areaId != FieldManager.I.CurrentArea?.AreaId)
        {
            if (!CanLand(areaId) || GameManager.GetScene<InGameScene>() is not { } island)
                return;
            await island.MoveToAreaImpl(areaId, () => find()?.CachedTransform.Position ?? default, LackDistance, null);
        }
        if (find() is { } facility)
            await OpenUIFromLackDialog_Facility(facility, way);
    }

    /// <summary>To a place of the island itself. As long as it is broken, the way leads to whoever could mend it.</summary>
    static async Task GoToFixedFacility(
        FixedAreaFacilityType type, Func<FacilityControlBase?> repaired, UIItemLackDialog.TransitionParam way)
    {
        if (FixedAreaFacility.GetNearestByType(type) is { Record: { } record } place)
            await GoThere(
                place.AreaId,
                () => record.IsRepaired ? repaired() : FacilityManager.I.GetFixedAreaFacilityPlanning(place.FixedAreaFacilityId),
                way);
    }

    /// <summary>Looks at it, and opens what the player can do there.</summary>
    static async Task OpenUIFromLackDialog_Facility(FacilityControlBase facility, UIItemLackDialog.TransitionParam way)
    {
        if (facility is FacilityProductionControl production)
        {
            await OpenProduction(production, way);
            return;
        }
        // On its way out of the store it still looks the other way.
        await AwaitCamera();
        await LookAt(facility switch
        {
            FacilityControl { ReceivableItemCount: > 0 } full => PlaceBehind(full),
            TripControl trip => trip.CameraCenterObject.Position,
            _ => facility.CachedTransform.Position,
        });
        if (facility is FixedAreaFacilityPlaningBase broken)
            broken.TapFacility(isPlaySE: true);
        else if (facility is FacilityBuilding site)
            site.OpenBuildingView();
        else if (facility is FacilityControl house)
            await OpenHouse(house, way);
    }

    /// <summary>
    /// What is finished floats above the roof. With the eyes behind the house, all of it stands lower in the picture. The camera
    /// may still stand as it did in the store: what counts is where it will look.
    /// </summary>
    static Vector3 PlaceBehind(FacilityControl house)
        => house.CachedTransform.Position + Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, CameraManager.I.Control.RotationEulerY, 0))
            * (house.GetFacilityBoundSizeY() * ProductsShare);

    /// <summary>
    /// To a crop that is ripe already, or else to a plot, an animal or a fishing spot that is free. Where there is none, the player
    /// sees what is on its way.
    /// </summary>
    static async Task OpenProduction(FacilityProductionControl place, UIItemLackDialog.TransitionParam way)
    {
        // Animals and anglers hand over what is ready as soon as somebody looks in.
        var ripe = place is GridManager
            ? place.ProductionCells.FirstOrDefault(cell => cell.IsHervest && cell.Creation?.GetItem()?.ItemId == way.ItemId) : null;
        var cell = ripe ?? place.GetBlankCell() ?? place.ProductionCells.FirstOrDefault();
        await LookAt((cell?.Transform ?? place.CachedTransform).Position);
        if (ripe is not null && !IsBehindHouse(ripe) || !place.OpenBlankOrShortestCell(isPlaySE: true)
            || !await (place is FishingControl ? WaitOpenUI<UIFishingTop>(Collect) : WaitOpenUI<UIAssign_Grid>(Collect)))
            Collect(place);

        // The seeds and lures are there to be taken.
        void Collect(object at) => OpenCollecting(way, at is UITrayScreen tray ? tray.GatheringPlace : PositionAnchor.CenterBottom);
    }

    /// <summary>Then the field's own screen shows more: no houses are to be seen there.</summary>
    static bool IsBehindHouse(FacilityProductionCellBase cell)
        => InputManager.I.ThingAt(cell.ScreenPos)?.FindInParents<FacilityControlBase>() is not (null or FacilityGrid);

    /// <summary>Out of a house it first goes back to where it was. What is opened next leads back to there, too.</summary>
    static async Task AwaitCamera()
    {
        var camera = CameraManager.I.Control;
        camera.TweenSkip();
        using var hold = CommonUI.KeepTouchesOff();
        await camera.ComeBack();
    }

    static async Task LookAt(Vector3 place)
    {
        using var hold = CommonUI.KeepTouchesOff();
        await AwaitCamera();
        await CameraManager.I.Control.MoveLookAtAndDistance(place, LackDistance, LackCameraTime, Ease.InOutQuad, autoXRotation: true);
    }

    static async Task OpenHouse(FacilityControl facility, UIItemLackDialog.TransitionParam way)
    {
        if (facility.ReceivableItemCount > 0)
        {
            OpenCollecting(way, PositionAnchor.CenterBottom);
            return;
        }
        StartFacilityView(facility, way.ItemId);
        await WaitOpenScene<FacilityViewScene>(() => OpenCollecting(way, PositionAnchor.FacilityAssign));
    }

    /// <summary>What the player came for is chosen, if the house can make it by now.</summary>
    static void StartFacilityView(FacilityControl facility, int itemId)
    {
        var recipe = ServerDataManager.I.Recipe.Find(
            recipe => recipe.FacilityId == facility.Data?.FacilityId && recipe.CreateItemId == itemId && recipe.IsLevelEnoughMake);
        GameManager.I.StartFacilityView(facility, openRecipeId: recipe?.RecipeId);
    }
}
