using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The top strip of the main screen: the counters that the open screen needs, and what is counted there.</summary>
public sealed partial class UIGameTopHeader : GameTopTransitionalUI
{
    [Flags]
    public enum ViewType
    {
        None = 0,
        Coin = 2,
        Gold = 4,
        AreaOpenToken = 8,
        LotteryTicket = 16,
        All = Coin | Gold | AreaOpenToken | LotteryTicket,
        ExceptLotteryTicket = Coin | Gold | AreaOpenToken,
    }

    /// <summary>A counter, with sequence 0 to slide it in and 1 to slide it out.</summary>
    [Serializable]
    public class ViewData
    {
        public ViewType Type;
        public SceneObject Root = null!;
        public UIGameTopCurrency CurrencyUI = null!;
        public SimpleTweenSequencePlayer TweenSequencePlayer = null!;
        public UIUserCurrencyInfo? CurrencyInfo;
    }

    /// <summary>Seconds that the header's own refreshes count.</summary>
    public const float CoinTweenDuration = 1f;

    /// <summary>In their order on the screen.</summary>
    public ViewData[] ViewDatas = [];

    public UICoinIcon coinIcon = null!;
    public HudButton m_ShopButton = null!;
    public HudButton m_PuzzleButton = null!;
    public UIPresentBoxButton presentBoxButton = null!;
    public UIItemInventoryIcon inventoryIcon = null!;

    /// <summary>The player's things at the left edge.</summary>
    public UIAssignItemInventory uiAssignItemInventory = null!;
    public float playItemCollectSEDelayTime = 0.1f, playCoinCollectSEDelayTime = 0.1f;

    Vector3? showCoinPos;

    protected override void OnCreate()
    {
        base.OnCreate();
        ChangeVisible(ViewType.Coin, isImmediate: true);
    }

    protected override void OnStart()
    {
        uiAssignItemInventory.OnPullOut = FillItemInventory;
        InputManager.OnTapDownGlobal += uiAssignItemInventory.OnTapDownScreen;
    }

    protected override void OnDestroy() => InputManager.OnTapDownGlobal -= uiAssignItemInventory.OnTapDownScreen;

    void FillItemInventory() => uiAssignItemInventory.Setup(null, null, show: false);

    /// <summary>The player has more or less of something. A closed list is filled when it is next pulled out.</summary>
    public void UpdateAssignItemInventory()
    {
        if (uiAssignItemInventory.IsShow)
            FillItemInventory();
    }

    public void OnCloseAssignItemInventory() => uiAssignItemInventory.Close();

    public ViewData? GetViewData(ViewType type) => Array.Find(ViewDatas, view => view.Type == type);

    UIGameTopCurrency? Counter(ViewType type) => GetViewData(type)?.CurrencyUI;

    public static ViewType GetViewType(ItemCategory category) => category switch
    {
        ItemCategory.Coin => ViewType.Coin,
        ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby => ViewType.Gold,
        ItemCategory.LotteryTicket => ViewType.LotteryTicket,
        ItemCategory.Token => ViewType.AreaOpenToken,
        _ => ViewType.None,
    };

    public static ViewType GetViewType(ObjectAmount cost) => GetViewType(cost.ObjectType);

    /// <summary>All amounts; until the game has started also the experience.</summary>
    public void UpdateHeader(bool isImmediate)
    {
        foreach (var view in ViewDatas)
            view.CurrencyUI.UpdateAmount(isImmediate, CoinTweenDuration);
        if (!(GameManager.IsValid && GameManager.I.IsGameStart))
            GameUI.I.Top.UIExp.UpdateExp(isImmediate: true);
    }

    void UpdateAmount(ViewType type, bool isImmediate, float duration = CoinTweenDuration, Action? onComplete = null)
        => Counter(type)?.UpdateAmount(isImmediate, duration, onComplete);

    public void UpdateGoldNum(bool isImmidiate) => UpdateAmount(ViewType.Gold, isImmidiate);
    public void UpdateTokenNum(bool isImmidiate) => UpdateAmount(ViewType.AreaOpenToken, isImmidiate);
    public void UpdateLotteryTicketNum(bool isImmidiate) => UpdateAmount(ViewType.LotteryTicket, isImmidiate);
    public void UpdateCoinNum(bool isAnimation, float duration) => UpdateAmount(ViewType.Coin, !isAnimation, duration);
    public void CountUpGoldNum(float duration, Action? onComplete) => UpdateAmount(ViewType.Gold, false, duration, onComplete);

    public void PlayCoinAddAnimation() => Counter(ViewType.Coin)?.PlayAddAnimation();

    public Task CoinUIUpdateAnim(float duration, float delay, CancellationToken token = default, Action? onComplete = null)
        => CurrencyUIUpdateAnim(ViewType.Coin, duration, delay, token, onComplete);

    public Task GoldUIUpdateAnim(float duration, float delay, CancellationToken token = default, Action? onComplete = null)
        => CurrencyUIUpdateAnim(ViewType.Gold, duration, delay, token, onComplete);

    /// <summary>The counter swells while it counts.</summary>
    public Task CurrencyUIUpdateAnim(
        ViewType type, float duration, float delay, CancellationToken token = default, Action? onComplete = null)
        => Counter(type)?.PlayUIUpdateAnim(duration, delay, token, onComplete) ?? Task.CompletedTask;

    public void ResetAllUI()
    {
        foreach (var view in ViewDatas)
            view.CurrencyUI.Reset();
    }

    /// <summary>Colours the counter by whether the player has so much.</summary>
    public bool ChangeCurrencyEnoughState(ViewType type, int requiredAmount, bool isShowBadge)
        => Counter(type)?.ChangeEnoughState(requiredAmount, isShowBadge) ?? false;

    /// <summary>Held still, a counter waits for the icons that fly towards it.</summary>
    public void SetDisableUpdateCurrencyAmount(ViewType type, bool isEnable)
    {
        if (Counter(type) is { } counter)
            counter.IsDisableUpdateAmount = isEnable;
    }

    public bool IsDisableUpdateCurrencyAmount(ViewType type) => Counter(type)?.IsDisableUpdateAmount ?? false;

    public bool IsDisableUpdateCoinAmount
    {
        get => IsDisableUpdateCurrencyAmount(ViewType.Coin);
        set => SetDisableUpdateCurrencyAmount(ViewType.Coin, value);
    }

    public bool IsDisableUpdateGoldAmount
    {
        get => IsDisableUpdateCurrencyAmount(ViewType.Gold);
        set => SetDisableUpdateCurrencyAmount(ViewType.Gold, value);
    }

    public RectTransform CoinRect => Counter(ViewType.Coin)!.IconTransform;
    public RectTransform GoldRect => Counter(ViewType.Gold)!.IconTransform;
    public RectTransform AreaOpenTokenRect => Counter(ViewType.AreaOpenToken)!.IconTransform;
    public RectTransform LotteryTicketRect => Counter(ViewType.LotteryTicket)!.IconTransform;

    /// <summary>A coin flies to its counter, whatever is open.</summary>
    /// <param name="fromPosition">On the island, or on the screen.</param>
    public void ShowCollectCoinIcon(Vector3 fromPosition, bool isScreenPos, Action? onArrive = null)
        => GameUI.I.Top.ItemInventory.Show(new UIItemCollectIcon.ShowParam(ItemCategory.Coin)
        {
            WorldPosition = fromPosition, ScreenPosition = isScreenPos ? new Vector2(fromPosition.X, fromPosition.Y) : null,
            IsFrontLayer = isScreenPos, IsForceShow = true,
            IconSprite = CommonUI.I.CoinSprite, Target = CoinRect, TrailType = UIItemCollectIcon.TrailType.Coin,
            PostAnimCallback = _ => onArrive?.Invoke(),
        });

    /// <summary>Where the coin's icon is while all of the main screen shows, even if it is away now.</summary>
    public Vector3 ShowCoinIconPos => showCoinPos ?? CoinRect.Position;

    public void SaveShowPosition() => showCoinPos = Counter(ViewType.Coin)?.IconTransform.Position;

    public void UpdateCoinIcon() => coinIcon.UpdateIcon();

    /// <summary>The panels that split an amount into what was free and what was paid for.</summary>
    public void SetVisibleUserInfo(bool isVisible, bool isImmidiate)
    {
        foreach (var view in ViewDatas)
            if (view.CurrencyInfo is not { } info)
                continue;
            else if (view.CurrencyUI.IsPaidOnly)
                info.Hide(isImmidiate: true);
            else if (view.Root.Active && isVisible)
                info.Show(isImmidiate);
            else if (view.Root.Active)
                info.Hide(isImmidiate);
    }

    public void OnClickGold() => SwitchInfo(ViewType.Gold);
    public void OnClickToken() => SwitchInfo(ViewType.AreaOpenToken);

    /// <summary>The lottery's screens lie above the island's, and so does the list of its tickets.</summary>
    public void OnClickLotteryTicket()
    {
        if (GetViewData(ViewType.LotteryTicket)?.Root.Get<UIExItemCount>() is not { } tickets
            || ServerDataManager.I.UserLotteryTicket is not [_, ..] owned || CommonUI.I.Stacker.IsProcessing)
            return;
        tickets.OwnerStacker = CommonUI.I.Stacker;
        tickets.UpdateTicket([.. owned], 0, 0f);
        tickets.OnClickButton();
    }

    void SwitchInfo(ViewType type)
    {
        // One that is on its way out would take the open panel along.
        if (View.HasFlag(type) && GetViewData(type) is { CurrencyUI.IsPaidOnly: false } view)
            view.CurrencyInfo?.SwitchShow();
    }

    public void DelayedPlayItemCollectSE() => SoundEffects.Play(SE_ID.UI_ItemMoveToInventory, playItemCollectSEDelayTime);
    public void DelayedPlayCoinCollectSE() => SoundEffects.Play(SE_ID.UI_GetCoin, playCoinCollectSEDelayTime);

    /// <summary>Where things fall into the player's basket.</summary>
    public RectTransform GetCollectTargetRectTransform() => inventoryIcon.target;

    /// <summary>The basket opens for what is on its way.</summary>
    public void StartCollectAnimation() => inventoryIcon.OpenDoor();

    public void PlayCollectAnimation() => inventoryIcon.Shake();

    public void PlayShopCatchTween() => m_ShopButton.PlayCatch();

    public bool IsActiveShopButton
    {
        get => m_ShopButton.Owner.ActiveSelf;
        set => m_ShopButton.Owner.SetActive(value && !UserUnlockedGameFeature.IsLocked(GameFeature.ItemShop));
    }

    public bool IsActivePuzzleButton
    {
        get => m_PuzzleButton.Owner.ActiveSelf;
        set => m_PuzzleButton.Owner.SetActive(value);
    }

    public void SetPresentBoxVisible(bool isVisible) => presentBoxButton.SetVisible(isVisible);
}
