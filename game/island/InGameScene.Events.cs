using Mewkin2.Net;
using Vorneth.SceneManagement;

namespace Mewkin2;

// Each feature opens a scene of its own above the island. Its handler tells which.
public sealed partial class InGameScene
{
    public enum Event
    {
        StartTalk = 0,
        StartFacilityView = 1,
        StartPlacement = 2,
        StartItemStorage = 3,
        StartMewkinList = 4,
        StartExpedition = 5,
        StartParkView = 6,
        StartMissionUI = 7,
        StartPhotoUI = 8,
        StartShopUI = 9,
        StartBuildUI = 10,
        StartPuzzleUI = 11,
        StartMewkinShopUI = 12,
        StartLottery = 13,
        StartShipping = 14,
        StartCollection = 15,
    }

    /// <summary>Features whose screens fill a scene of their own.</summary>
    public enum FullScreenUIEvent
    {
        StartStore = 0,
        StartMewkinDetail = 1,
        StartCollection = 2,
    }

    [SceneEventHandler(Event.StartTalk)]
    public bool StartTalk(object? param)
    {
        if (param is TalkUISceneBase.TalkUIParam { TalkType: TalkType.Conversation })
            Push<TalkUISceneConversation>(param).Forget();
        else if (param is TalkUISceneBase.TalkUIParam { TalkType: TalkType.Chat or TalkType.GiveItem1 or TalkType.GiveItem2 })
            Push<TalkUISceneChat>(param).Forget();
        return true;
    }

    [SceneEventHandler(Event.StartFacilityView)]
    public bool StartFacilityView(object? param)
    {
        Push<FacilityViewScene>(param).Forget();
        return true;
    }

    [SceneEventHandler(Event.StartPlacement)]
    public bool StartPlacement() => Open<PlacementScene>(null);

    [SceneEventHandler(Event.StartItemStorage)]
    public bool StartItemStorage() => Open<ItemStorageUIScene>(null);

    [SceneEventHandler(Event.StartMewkinList)]
    public bool StartMewkinList(object? param) => Open<MewkinListUIScene>(param);

    [SceneEventHandler(Event.StartExpedition)]
    public bool StartExpedition()
    {
        if (FacilityManager.I.CurrentExpeditionControl is { IsRepaired: true })
            Push<ExpeditionScene>(null).Forget();
        return true;
    }

    [SceneEventHandler(Event.StartMissionUI)]
    public bool StartMissionUI(object? param) => Open<MissionUIScene>(param);

    [SceneEventHandler(Event.StartPhotoUI)]
    public bool StartPhotoUI(object? param) => Open<PhotoUIScene>(param);

    [SceneEventHandler(Event.StartShopUI)]
    public bool StartShopUI(object? param) => Open<ShopUIScene>(param);

    [SceneEventHandler(Event.StartBuildUI)]
    public bool StartBuildUI(object? param)
    {
        if (param is BuildUIScene.Parameter && GameManager.IsCurrentScene(typeof(InGameScene), isContainBase: true))
            Push<BuildUIScene>(param).Forget();
        return true;
    }

    [SceneEventHandler(Event.StartPuzzleUI)]
    public bool StartPuzzleUI(object? param) => Open<PuzzleUIScene>(param);

    [SceneEventHandler(Event.StartMewkinShopUI)]
    public bool StartStartMewkinShopUI(object? param) => Open<MewkinShopUIScene>(param);

    [SceneEventHandler(Event.StartLottery)]
    public bool StartStartLotteryUI(object? param) => !UserUnlockedGameFeature.IsLocked(GameFeature.Lottery) && Open<LotteryUIScene>(param);

    [SceneEventHandler(Event.StartShipping)]
    public bool StartShipping(object? param)
    {
        Push<ShippingScene>(param).Forget();
        return true;
    }

    [SceneEventHandler(Event.StartCollection)]
    public bool StartCollection(object? param) => Open<CollectionUIScene>(param);

    [SceneEventHandler(FullScreenUIEvent.StartStore)]
    public bool StartStore(object? param) => Open<StoreUIScene>(param);

    [SceneEventHandler(FullScreenUIEvent.StartMewkinDetail)]
    public bool StartMewkinDetail(object? param) => Open<MewkinDetailUIScene>(param);

    /// <summary>Opens a feature above the island. A second finger opens nothing more.</summary>
    bool Open<T>(object? param) where T : FeatureScene
    {
        if (Manager is AppGameSceneManager scenes && scenes.GetPeekScene() is not T)
            Push<T>(param).Forget();
        return true;
    }
}
