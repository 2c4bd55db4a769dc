using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Mewkin2.InGameScene;

namespace Mewkin2;

// The ways that lead to a certain thing there.
public static partial class UIOpen
{
    /// <param name="isForce">Somebody leads the player there who has taken the touches off.</param>
    public static void OpenObjectiveMission(bool isForce)
    {
        if (IsLocked(GameFeature.Mission) || !isForce && IsShielded)
            return;
        if (IsExplainedFirst(FeatureTutorialType.RepairMission))
            return;
        // It would lie between the player and the mayor, after whom the whole main screen comes back.
        if (GameUI.I.Stacker.IsStacked<UIIslandMenuDialog>())
        {
            GameUI.I.Stacker.PopAll().Forget();
            Hud?.ChangeVisible(TransitionAnchor.All);
        }
        Dispatch(Event.StartMissionUI, new MissionUIScene.MissionUIParam { IsOpenObjectiveMission = true });
    }

    public static void OpenCollectionByReserchId(int researchId)
    {
        if (IsShielded)
            return;
        Dispatch(Event.StartCollection, new CollectionUIScene.Parameter { ResearchId = researchId });
        AreaSetup();
    }

    /// <summary>The menu of what can be built, with one facility looked at closely.</summary>
    public static void OpenBuildingMenu(int facilityId)
        => Push<UIFacilityDecoDialog>(UIFacilityDecoDialog.AssetPath, new UIFacilityDecoDialog.Param
        {
            ShowViewType = UIFacilityDecoDialog.ViewType.Facility,
            OpenFacilityId = facilityId,
        });

    /// <summary>To something on the field that needs materials.</summary>
    public static void OpenBuildView(IPlanningControl target)
    {
        if (!IsShielded)
            Dispatch(Event.StartBuildUI, new BuildUIScene.Parameter(target));
    }

    /// <summary>The dressing room of a Mewkin that is on the island.</summary>
    public static void OpenMewkinDetail(UIMewkinDetail.Param param)
    {
        if (IsShielded || IsPickup || ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(param.mewkinData.UniqueCharaId) is null)
            return;
        param.isForegroundTopUI = true;
        Dispatch(InGameScene.FullScreenUIEvent.StartMewkinDetail, new FullScreenUIScene.FullScreenUIParam
        {
            assetPath = UIMewkinDetail.AssetPath, param = param,
        });
        AreaSetup();
    }

    public static void OpenShop(ShopItemCategory? topCategory, int? openDetailId = null, bool isDecoSeries = false)
    {
        if (!IsLocked(GameFeature.ItemShop) && !IsPickup)
            Dispatch(Event.StartShopUI, new ShopUIScene.Parameter
            {
                TopCategory = topCategory,
                OpenDetailId = openDetailId,
                IsDecoSeries = isDecoSeries,
            });
    }

    /// <summary>The prizes of a lottery, above the screen that offers it.</summary>
    public static async Task OpenLoterryDetailDialog(int lotteryId)
    {
        using var hold = CommonUI.KeepTouchesOff();
        var closed = CommonUI.I.Stacker.PopAll();
        if (GameUI.I.Stacker.Peek is not UILotteryTop lottery)
            return;
        await closed;
        lottery.OpenLoterryDetailDialog(0, lotteryId);
    }

    public static void OpenMapView(int? fromMoveAreaFacilityId, bool skipCloud = false)
    {
        if (IsPickup || ServiceLocator<IMapView>.Instance is not { } map)
            return;
        // With a closed menu the main screen would come back, even over the map.
        if (Hud is { IsMenuOpen: true } hud)
            hud.CloseMenu();
        map.StartMapView(fromMoveAreaFacilityId, skipCloud);
    }

    /// <summary>That of the area.</summary>
    public static void OpenStore()
    {
        if (FacilityManager.GetInstance()?.GetStoreControl()?.Data is { } store)
            OpenStore(store.StoreId);
    }

    /// <param name="storeId">Which one.</param>
    /// <param name="isList">The store is one of several on a list.</param>
    public static void OpenStore(int storeId, bool isList = false)
    {
        if (IsLocked(GameFeature.Store) || Tutorials?.IsLockedTapFacility(TutorialManager.LockTapId_Store) == true || IsShielded)
            return;
        Hud?.CloseItemCollecting();
        Push<UIStoreTop>(UIStoreTop.AssetPath, new UIStoreTop.Param { StoreId = storeId, IsFromList = isList, isForegroundTopUI = true });
    }

    public static void OpenPuzzle(PuzzlePass? selectPuzzlePass)
    {
        if (IsPickup)
            return;
        if (SaveData.Load<PuzzleSaveData>(PuzzleSaveData.Key) is { } left)
            Push<UIPuzzleResumeDialog>(UIPuzzleResumeDialog.AssetPath, new UIPuzzleResumeDialog.Param
            {
                enableFader = true,
                PuzzlePass = left.SelectedPass?.PuzzlePass,
                OnResume = OpenPuzzleImpl,
            });
        else
            OpenPuzzleImpl(selectPuzzlePass);
    }

    public static void OpenPuzzleImpl(PuzzlePass? selectPuzzlePass)
    {
        Dispatch(Event.StartPuzzleUI, new PuzzleUIScene.Parameter { SelectPuzzlePass = selectPuzzlePass });
        AreaSetup();
    }

    /// <summary>Ends when the list of rubies is open.</summary>
    /// <param name="onClose">Also called when the list can't open now.</param>
    public static async Task OpenRubyShop(Action? onClose, CancellationToken token = default)
    {
        if (Tutorials is { IsHoldingPlayer: true })
            onClose?.Invoke();
        else if (Push<UIRubyShopTop>(UIRubyShopTop.AssetPath, new UIRubyShopTop.Param
        {
            canHideAnimation = false, enableFader = true, OnClose = onClose,
        }) is { } opening)
            await opening;
    }

    /// <summary>Tells how many rubies are missing, and leads to where they come from.</summary>
    public static void OfferRubies(UIStacker stacker, int cost)
        => stacker.Push<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), new UIItemLackDialog.Param
        {
            ItemCategory = ItemCategory.AnyStarRuby, ButtonType = UIItemLackDialog.ButtonType.Ruby, NeedCount = cost,
            OnClickOK = way => stacker.Pop().ObserveComplete(() => OpenUIFromLackDialog(way)),
        });

    public static void OpenRubyItemShopByCategory(PremiumShopPackageCategory category, Action? onClose)
        => RubyItemShop.Open(category, onClose);

    /// <summary>Tokens can be had for star rubies.</summary>
    public static void OpenRubyItemShopToToken(Action? onClose) => OpenRubyItemShopByCategory(PremiumShopPackageCategory.Token, onClose);

    /// <summary>The shop's legal notice.</summary>
    /// <returns>False when another system screen opens just now.</returns>
    public static bool OpenUnspecifiedCommercialLaw(Action? onClose = null)
    {
        var title = Text(TextIdCommon.CommonDialogTitle);
        var param = new UIDialogWebView.Param(
            WebPageUrls.Merchandising, title, UIDialogWebView.ButtonType.Close) { canHideAnimation = false, OnClose = onClose };
        return CommonUI.I.Stacker.Push<UIDialogWebView>(UIDialogWebView.AssetPath, param) is not null;
    }
}
