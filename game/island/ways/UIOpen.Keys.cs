using Mewkin2.Net;
using static Mewkin2.InGameScene;

namespace Mewkin2;

// The ways that have a key. Each names what it leads to; whether that exists yet is none of its business.
public static partial class UIOpen
{
    public static void OpenItemList()
        => PushWithoutHud(UIItemList.AssetPath, new UIItemList.Param
        {
            enableFader = true,
            title = "アイテムリスト",
            itemList = [.. ServerDataManager.I.UserItem.GetAll().Where(static item => item.Amount > 0)],
        });

    public static void OpenItemStorage() => Dispatch(Event.StartItemStorage);
    public static void OpenItemDialog() => Push<UIItemDialog>(UIItemDialog.AssetPath, new UIItemDialog.Param
    {
        enableFader = true,
        canHideAnimation = false,
        IsFromMenu = Hud is { IsMenuOpen: true },
    });

    public static void OpenDecoBuildingMenu() => OpenStorage(UIFacilityDecoDialog.ViewType.Deco);
    public static void OpenDecoBuildingMenuFromMenu() => OpenStorage(UIFacilityDecoDialog.ViewType.Deco);

    public static void OpenFacilityBuildingMenu()
    {
        if (!IsShielded)
            OpenStorage(UIFacilityDecoDialog.ViewType.Facility);
    }

    /// <summary>What the player is about to put up goes back there first.</summary>
    static void OpenStorage(UIFacilityDecoDialog.ViewType view)
    {
        Hud?.CancelEdit();
        Push<UIFacilityDecoDialog>(UIFacilityDecoDialog.AssetPath, new UIFacilityDecoDialog.Param { ShowViewType = view });
    }

    public static void OpenParkDecoMenu() => Push<UIParkDecoMenu>(UIParkDecoMenu.AssetPath, new UIParkDecoMenu.Param
    {
        parkId = FieldManager.I.CurrentArea?.GetParkAll().FirstOrDefault()?.ParkId ?? 0,
        enableFader = true,
        canHideAnimation = false,
    });
    public static void OpenMulitipleEditModeTop() => MultipleEditModeUtility.StartMultipleEditMode();

    public static void OpenUserProfile()
    {
        if (GameManager.I.IsInGameScene)
            Push(UIUserProfile.AssetPath, enableFader: true);
    }

    public static void OpenPlacement() => GameManager.StartPlacement();

    public static void OpenMewkinList()
    {
        if (!IsPickup && !IsShielded)
            OpenForceMewkinList();
    }

    public static void OpenForceMewkinList() => Dispatch(Event.StartMewkinList);
    public static void OpenMewkinListFromMenu() => Dispatch(Event.StartMewkinList, new MewkinListUIScene.Parameter { isFromMenu = true });
    public static void OpenMewkinClothesList() => UIClothesShelf.Open();

    public static void OpenMewkinShopUI()
    {
        if (!IsPickup)
            Dispatch(Event.StartMewkinShopUI);
    }

    public static void OpenMission()
    {
        if (!IsLocked(GameFeature.Mission) && !IsShielded)
            Dispatch(Event.StartMissionUI);
    }

    public static void OpenObjectiveMission() => OpenObjectiveMission(isForce: false);
    public static void OpenObjectivePhoto() => Dispatch(Event.StartPhotoUI);
    public static void OpenCollection() => OpenCollectionByReserchId(CollectionUIScene.Parameter.NoResearch);
    public static void OpenShop() => OpenShop(null);

    public static void OpenLottery()
    {
        if (!GameManager.IsLotteryScene && !IsExplainedFirst(FeatureTutorialType.Lottery))
            Dispatch(Event.StartLottery);
    }

    public static void OpenMapView() => OpenMapView(null);

    /// <summary>Asks the server what has come up on the island.</summary>
    public static void AreaSetup() => FieldManager.Here?.AreaSetup();

    public static void OpenExpedition()
    {
        if (!IsExplainedFirst(FeatureTutorialType.Expedition))
            Dispatch(Event.StartExpedition);
    }

    public static void OpenAccountRegister()
        => PushWithoutHud(UIAccountRegister.AssetPath, new AppUIStackerDefaultParam { enableFader = true });
    public static void OpenAccountUserID() => Push("UI/Account/AccountUserID");
    public static void OpenPuzzle() => OpenPuzzle(null);

    /// <summary>Who works where, and who is missing.</summary>
    public static void OpenAssignMap()
    {
        if (!IsPickup && !IsShielded)
            Push(UIAssignMap.AssetPath);
    }

    public static void OpenRubyShop() => OpenRubyShop(null).Forget();
    public static void OpenRubyItemShop() => RubyItemShop.Open(PremiumShopPackageCategory.Bundle);

    public static void OpenPresentBox()
    {
        if (!IsPickup)
            Push<UIPresentBox>(UIPresentBox.AssetPath, new UIPresentBox.Param());
    }

    public static void OpenNews() => UINewsTop.Open(isFromMenu: true, "", null, UINewsTop.TabType.News);
    public static void OpenSetting() => Push(UISettingTop.AssetPath);

    /// <summary>Nothing but watching.</summary>
    public static void OpenFocusMode() => Push(UIFocusMode.AssetPath);

    public static void OpenIslandMenu()
    {
        if (!IsPickup)
            UIIslandMenuDialog.Open();
    }

    public static void OpenSubscriptionStoreBonus() => Push("UI/Common/Dialog/Dialog_M_SubscriptionDetail");
    public static void OpenSubscriptionLoginBonus() => Push("UI/Common/Dialog/Dialog_L_SubscriptionDetail_LoginBonus");

    public static void OpenHelpMenuForMain() => OpenHelp(UIHelpMenu.HelpType.Main);
    public static void OpenHelpMenuForStore() => OpenHelp(UIHelpMenu.HelpType.Store);
    public static void OpenHelpMenuForPuzzleSelect() => OpenHelp(UIHelpMenu.HelpType.PuzzleSelect);
    public static void OpenHelpMenuForPuzzle() => OpenHelp(UIHelpMenu.HelpType.Puzzle);
    public static void OpenHelpMenuForLimitPuzzle() => OpenHelp(UIHelpMenu.HelpType.LimitPuzzle);
    public static void OpenHelpMenuForExpedition() => OpenHelp(UIHelpMenu.HelpType.Expedition);

    static void OpenHelp(UIHelpMenu.HelpType type)
        => Push<UIHelpMenu>(UIHelpMenu.AssetPath, new UIHelpMenu.Param { IsDialog = true, Type = type });

    static bool IsPickup => UIPickup.IsPickup;

    static void Dispatch<T>(T feature, object? param = null) where T : struct, Enum => AppGameSceneManager.Dispatch(feature, param);
}
