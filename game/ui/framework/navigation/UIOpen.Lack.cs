using Mewkin2.Net;
using static Mewkin2.UIItemCollecting;

namespace Mewkin2;

// The ways to something that the player lacks. Where a way ends at a screen, a small panel there counts what is still missing.
public static partial class UIOpen
{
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
                RubyItemShop.Open(PremiumShopPackageCategory.Token);
                break;
            case UIItemLackDialog.ButtonType.Store:
                OpenStore();
                break;
            case UIItemLackDialog.ButtonType.Shipping or UIItemLackDialog.ButtonType.Fishing or UIItemLackDialog.ButtonType.Expedition:
                TellComingSoon();
                break;
        }
    }

    static void OpenCollecting(UIItemLackDialog.TransitionParam way, PositionAnchor position = PositionAnchor.LeftBottom)
        => GameUI.I.Top.OrNull()?.OpenItemCollecting(new CollectingParam(way.ItemCategory, way.ItemId, way.NeedCount, way.ReturnTransitionParam, position));

    static async Task OpenShopForLack(UIItemLackDialog.TransitionParam way)
    {
        CameraManager.I.Control.TweenSkip();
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
        List<IUserFacility> own = data.GetAllByFacilityId(way.Id) is { Count: > 0 } built ? built : data.GetBuildingFacilityById(way.Id);
        if (own.Count == 0)
        {
            OpenBuildingMenu(way.Id);
            return;
        }
        if (own.Find(static facility => facility.AreaId == FieldManager.I.CurrentArea?.AreaId) is not { } near)
        {
            near = own[0];
            if (GameManager.GetScene<InGameScene>() is not { } island)
                return;
            await island.MoveToAreaImpl(near.AreaId, () => FacilityManager.I.GetFacilityById(near.UserFacilityId)?.CachedTransform.Position ?? default, LackDistance, null);
        }
        if (FacilityManager.I.GetFacilityById(near.UserFacilityId) is { } facility)
            await OpenFacility(facility, way);
    }

    static async Task OpenFacility(FacilityControl facility, UIItemLackDialog.TransitionParam way)
    {
        var camera = CameraManager.I.Control;
        camera.TweenSkip();
        using (CommonUI.KeepTouchesOff())
            await camera.MoveLookAtAndDistance(facility.CachedTransform.Position, LackDistance, LackCameraTime, Ease.InOutQuad, autoXRotation: true);
        if (facility.ReceivableItemCount > 0)
        {
            OpenCollecting(way, PositionAnchor.CenterBottom);
            return;
        }
        GameManager.I.StartFacilityView(facility, openRecipeId: way.ItemId);
        await WaitOpenScene<FacilityViewScene>(() => OpenCollecting(way, PositionAnchor.FacilityAssign));
    }
}
