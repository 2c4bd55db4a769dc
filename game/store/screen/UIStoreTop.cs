using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// The store from behind its counter. Whoever stands there tells what they wish for; the player hands it over, and the next
/// one comes forward. Sideways one sees the whole line.
/// </summary>
public sealed partial class UIStoreTop : AppStackableUIBase<UIStoreTop.Param>
{
    public class Param : AppUIStackerDefaultParam
    {
        public int StoreId;

        /// <summary>The store is one of several on a list.</summary>
        public bool IsFromList;

        public Param() => changeBGSibling = true;
    }

    public enum SE
    {
        ItemCatching = 21000,
        ItemGiving = 21001,
        RewardCoin = 21002,
        CoinCount = 21003,
        ExpThrowIn = 8,
        ItemBagIn = 21010,
        RewardTicket = 20019009,
        RewardTicket_In = 40000001,
        RewardToken = 6003,
    }

    public const string AssetPath = "UI/Store/StoreTop";
    const int StoreInBGMId = 90;
    const float MixerTime = 1f, CountUpTime = 1f;
    const string BlackboardKey_IsGetAction = "IsGetAction",
        BlackboardKey_NoCustomerMode = "NoCustomerMode",
        BlackboardKey_NoOrdersVisibleFlag = "NoOrdersVisibleFlag",
        BlackboardKey_TapAction = "TapAction";

    /// <summary>Shadows are only needed at the counter, where they are seen from near.</summary>
    const float ShadowDistance = 10f;
    static readonly Category[] texts = [Category.StoreUI];

    public StoreDirectorSetting setting = null!;
    public UITransitionTweenAnimation transition = null!;
    public UIStoreDropItem dropItem = null!;
    public Template expEffectTemplate = null!;
    public UIStoreInfo storeInfo = null!;
    public UIStoreTopSlide storeSlide = null!;

    /// <summary>Keeps touches off what belongs to this screen.</summary>
    public Graphic storeShield = null!;
    public UIStoreNoCustomer storeNoCustomer = null!;

    /// <summary>What belongs to the counter.</summary>
    public CanvasGroup slideContentsGroup = null!;

    Param param = null!;
    StoreControl storeControl = null!;
    Vector2 coinPos;
    bool isExitView;
    Interlude? music;

    public string Title => Text(TextIdStoreUI.SceneTitle);
    public StoreDirectorSetting Setting => setting;
    public UIStoreDropItem DropItem => dropItem;
    public Vector2 CoinPos => coinPos;

    /// <summary>Somebody's wishes lie on the bar.</summary>
    [field: NotSaved] public bool CompleteStartDirector { get; set; }
    public UniqueNPC? WorkerMewkin => StoreControl?.WorkerMewkin;
    public StoreControl? StoreControl => storeControl.OrNull();

    /// <summary>The player is leaving: whatever happens from now on, happens on the field.</summary>
    public bool IsExitView => isExitView;
    static UIGameTop? Hud => GameUI.IsValid ? GameUI.I.Top.OrNull() : null;
    static ICharaManager? Charas => ServiceLocator<ICharaManager>.Instance;

    /// <summary>What lies about to be tapped on the field.</summary>
    static FieldSpawnObjectController? Spawns => FieldManager.GetInstance().OrNull()?.SpawnObjectController;
    int StoreId => param.StoreId;

    protected override void OnCreate()
    {
        directors = [directorCoin, directorToken, directorPuzzlePass];
        foreach (var director in directors)
            director.Owner = this;
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        ServiceLocator<IActionPopups>.Instance?.SetIgnoreMissionPopup(true, null);
        if (FacilityManager.IsValid)
            FacilityManager.I.CanTouchCollect = false;
        (isExchanging, isExitView, CompleteStartDirector) = (false, false, false);
        storeControl = FacilityManager.I.GetStoreControl()!;
        storeControl.OnOpenUI();
        ReloadData(isFirst: true);
        SoundManager.GetInstance()?.MixerControl.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, MixerTime);
        ChangeCameraState();
        storeNoCustomer.Setup(StoreId);
        ClearField();
        SetEnableStoreShield(false);
        rewardDirectorRoot.SetActive(false);
        coinPos = Hud?.Header.ShowCoinIconPos.ToVector2() ?? default;
        Hud?.ChangeVisible(TransitionAnchor.None, () =>
        {
            if (this.IsAlive() && !isExitView)
                Hud?.UIExp.ChangeAnchor(UIExpController.AnchorPosition.Center);
        });
        // The counter is in view at once, and no button lies over it.
        Hud?.SkipChangeVisible();
        dropItem.SetVisible(false);
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable(texts, static error => Faults.Warn(error.Message)));
        music = isExitView ? null : SoundManager.GetInstance()?.BGM.Bring(StoreInBGMId, AudioBGMController.OneAfterTheOther).EndWith(this);
        storeInfo.Setup(this, reserve.GetReserveItemCount);
        yield return TaskSteps.Run(dropItem.Init);
        foreach (var sound in Enum.GetValues<SE>())
            SoundEffects.Prepare((int)sound);
        expCollectIcon = expEffectTemplate.Instantiate<UIItemCollectIcon>(Transform);
        ShowHeaderFooter(Title);
        if (this.param.IsFromList)
            dropItem.SetVisible(true);
        else
            PlayOpenDirector();
    }

    void ClearField()
    {
        storeControl.BlockStoreArea();
        storeControl.Hide(isImmediate: true);
        Spawns?.HideAll();
        Charas?.HideAllMewkin(
            static mewkin => mewkin is not StoreCustomerMewkin && !mewkin.IsStateStore && !mewkin.IsWorking, isImmediate: true);
        SetOverrideShadowSetting(DestroyToken);
    }

    /// <summary>So close up, shadows needn't reach far, and are the finer for it.</summary>
    static void SetOverrideShadowSetting(CancellationToken token)
    {
        CameraDataOverride.OnApply += Shorten;
        token.Register(static () => CameraDataOverride.OnApply -= Shorten);

        static void Shorten(CameraFrame frame)
        {
            if (CameraManager.IsValid && frame.Camera == CameraManager.I.mainCamera)
                frame.Shadows.Distance = Math.Min(frame.Shadows.Distance, ShadowDistance);
        }
    }

    void PlayOpenDirector()
    {
        dropItem.SetVisible(true);
        if (transition.CanShow)
            transition.Show();
    }

    void ChangeCameraState() => CameraManager.I.Control.StartStore(new CameraControlStateStore.Param
    {
        ExitStoreStartDistanceOffset = setting.ExitStoreStartDistanceOffset, ExitStoreAnimTime = setting.ExitStoreAnimTime,
        ExitStoreEase = setting.ExitStoreEase, StoreControl = storeControl,
        OnCompleteMoveCamera = () =>
        {
            if (!this.IsAlive() || isExitView)
                return;
            UpdateStoreDropPosition();
            storeSlide.Init();
            InitOrderBalloons();
        },
    });

    public override IEnumerator? OnShow()
    {
        MewkinUIManager.GetInstance().OrNull()?.RestoreDefaultRenderTexture();
        SetEnableStoreShield(false);
        isExitView = false;
        return null;
    }

    public void SetEnableStoreShield(bool isEnabled) => storeShield.TouchTarget = isEnabled;

    /// <summary>The bar lies on the counter, wherever that is on the screen.</summary>
    void UpdateStoreDropPosition() => dropItem.SetupStoreDropPosition(storeControl.UICounterWorldPos, storeControl.UICounterEndWorldPos);

    protected override void OnUpdate()
    {
        if (!storeControl.IsAlive() || param is null)
            return;
        DeliverReaction();
        if (WorkerMewkin?.StateStore is { } worker)
            ChangeNoCustomerFlag(worker.GetBoolBlackboard(BlackboardKey_NoOrdersVisibleFlag) && !storeInfo.IsInView);
        storeControl.CheckLine();
        // The window may get another shape at any time.
        if (isExitView)
            return;
        UpdateStoreDropPosition();
        UpdateBalloonPosition();
    }

    public void OnPushReturn() => OnEscape(null);

    public override void OnEscape(Action? onComplete)
    {
        if (isExitView)
        {
            onComplete?.Invoke();
            return;
        }
        isExitView = true;
        if (IsPlayCancelSE)
            PlayCancelSE();
        music?.Dispose();
        SoundManager.GetInstance()?.MixerControl.TransitionToPrev(MixerTime);
        Leave(onComplete).Forget();
    }

    async Task Leave(Action? onComplete)
    {
        try
        {
            SafetyExit();
            Hud?.UIExp.ChangeAnchor(UIExpController.AnchorPosition.Default);
            Hud?.CloseItemCollecting();
            storeControl.OrNull()?.OnCloseUI();
            Hud?.ResetOffset(UIGameTop.Type.LeftTop);
            Hud?.SetVisibleMewkinAmount(true);
            CameraManager.I.Control.SetDefaultState();
            // The picture of this frame would show the house from inside, which is a blank wall.
            CameraManager.I.Control.CurrentTween?.Complete();
            Charas?.ShowAllMewkin(isImmediate: true);
            Spawns?.ShowAll();
            if (Stacker is { } stacker && stacker.Holds(this))
                await stacker.Pop(this);
        }
        finally
        {
            StoreCustomerControl.Current?.CheckAllOrderMewkin();
            if (FacilityManager.IsValid)
                FacilityManager.I.CanTouchCollect = true;
            TellNews();
            onComplete?.Invoke();
        }
    }

    /// <summary>Of wishes that came true at the counter. A new level is celebrated before.</summary>
    static void TellNews()
    {
        if (ServiceLocator<IActionPopups>.Instance is not { } popups)
            return;
        if (ServerDataManager.I.LevelUpPopupDataManager.IsExistLevelUpData(PlayerArea.Id))
            popups.OnCloseLevelUpDialog += () => popups.SetIgnoreMissionPopup(false, null);
        else
            popups.SetIgnoreMissionPopup(false, null);
    }

    /// <summary>The player leads the way to where a missing thing can be had.</summary>
    public void OnTapLackExplanationDialogMove(UIItemLackDialog.TransitionParam way) => GoTo(way).Forget();

    async Task GoTo(UIItemLackDialog.TransitionParam way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        using (CommonUI.KeepTouchesOff())
        {
            await GameUI.I.Stacker.Pop();
            await Wait.For(OnEscape);
            way.ReturnTransitionParam = new UIItemCollecting.ReturnTransitionParam(
                UIItemCollecting.ReturnTransitionParam.TransitionType.Store, StoreId);
            UIOpen.OpenUIFromLackDialog(way);
        }
    }

    /// <summary>All screens may have been taken away at once: the island comes back all the same.</summary>
    public override IEnumerator? OnClose()
    {
        IsPlayCancelSE = false;
        OnEscape(null);
        return null;
    }

    protected override void OnDestroy() => completeDirectorCancellation?.Cancel();
}
