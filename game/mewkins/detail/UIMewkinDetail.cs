using System.Collections;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One of the player's Mewkins in its dressing room. There is a page for its clothes, and one for its coat.</summary>
public sealed partial class UIMewkinDetail : AppStackableUIBase<UIMewkinDetail.Param>, IFullScreenUI
{
    public const string AssetPath = "UI/WorkerDetail/MewkinDetail/MewkinDetail";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public IMewkinData mewkinData = null!;

        /// <summary>Tried on at once.</summary>
        public UserCharaModel? userCharaModel;

        /// <summary>Where that copy is worn; 0 for nowhere.</summary>
        public int wearAreaId;

        /// <summary>By whom, of those who live here.</summary>
        public string? wearerId;

        /// <summary>The player has left the room.</summary>
        public Action? OnClose;
    }

    static readonly Category[] texts = [Category.MewkinDetailUI];

    public UITransitionBase transition = null!;
    public UIHeaderFooter headerFooter = null!;
    public UIMewkinDetailClothes mewkinDetailClothes = null!;
    public UIMewkinDetailSkin mewkinDetailSkin = null!;

    readonly HiddenHud hud = new();
    UIGameTopHeader.ViewType prevHeaderViewType;
    UIMewkinDetailPage? currentUI;
    bool isLeaving;

    public Param CurrentParam { get; private set; } = new();

    /// <summary>The one on the field.</summary>
    public PlayerMewkin PlayerMewkin { get; private set; } = null!;

    public UserChara UserChara => PlayerMewkin.Data;

    public string Title => "着がえ";
    public override bool UseHeader => false;

    public override UITransitionBase? GetTransition() => transition;

    /// <summary>What it says of itself; who is out exploring has no time for more.</summary>
    internal static string PhraseOf(IMewkinData mewkin)
        => mewkin is not UserChara own ? ""
            : ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(mewkin.UniqueCharaId) is { IsExpedition: true }
            ? Text(TextIdMewkinDetailUI.MewkinDetailExpeditioningComment)
            : own.Phrase ?? "";

    internal static string DialogTitle => Text(TextIdCommon.CommonDialogTitle);
    internal static string ReturnLabel => Text(TextIdCommon.Return);

    static UIGameTopHeader Header => GameUI.I.Top.Header;

    public override IEnumerator? OnOpen(Param? param)
    {
        CurrentParam = param ?? CurrentParam;
        hud.Hide(except: TransitionAnchor.Header);
        prevHeaderViewType = Header.NextView;
        Header.ChangeVisible(UIGameTopHeader.ViewType.None, isImmediate: true);
        mewkinDetailClothes.Owner.SetActive(false);
        mewkinDetailSkin.Owner.SetActive(false);
        return TaskSteps.Run(Prepare);
    }

    async Task Prepare()
    {
        PlayerMewkin = ServiceLocator<ICharaManager>.Instance.GetPlayerMewkinById(CurrentParam.mewkinData.UniqueCharaId)
            ?? throw new InvalidOperationException($"{CurrentParam.mewkinData.CharaName} isn't on this island");
        await TextHolder.I.LoadAwaitable(texts);
        SoundEffects.Prepare(SE_ID.Change_Model_SE_ID);
        await SetMewkin(PlayerMewkin);
        await SetupClothes();
        // Whoever comes for a costume is seen in it from the first moment on.
        await dressing;
    }

    public Task SetupClothes() => ChangePage(mewkinDetailClothes, Text(TextIdMewkinDetailUI.MewkinDetailClothesTitle));
    public Task SetupSkin() => ChangePage(mewkinDetailSkin, Text(TextIdMewkinDetailUI.MewkinDetailSkinTitle));

    async Task ChangePage(UIMewkinDetailPage page, string title)
    {
        currentUI?.Owner.SetActive(false);
        currentUI = page;
        page.Owner.SetActive(true);
        headerFooter.ChangeTitleImmidiate(title);
        headerFooter.Show();
        await page.Setup();
    }

    /// <summary>It comes back from below another screen, or opens.</summary>
    public override IEnumerator? OnShow()
    {
        LookInside(true);
        return null;
    }

    public override IEnumerator? OnHide()
    {
        LookInside(false);
        return null;
    }

    static void LookInside(bool isInside)
    {
        if (isInside)
            InRoomUIManager.I.Activate();
        else if (InRoomUIManager.IsValid)
            InRoomUIManager.I.Deactivate();
        if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
            effects.DOFWeight = isInside ? 0f : 1f;
        if (!CameraManager.IsValid)
            return;
        CameraManager.I.MainEnabled = !isInside;
        CameraManager.I.GamePostEffect?.MewkinDetailSceneWeight = isInside ? 1f : 0f;
    }

    public override IEnumerator? OnClose()
    {
        RemoveManekin();
        // Whoever goes out from among the coats may still be short of coins for one.
        Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, 0, isShowBadge: false);
        Header.ChangeVisible(prevHeaderViewType, isImmediate: true);
        hud.Restore(isImmediate: false);
        TextHolder.I.Unload(texts);
        CurrentParam.OnClose?.Invoke();
        return null;
    }

    /// <summary>The page may have something to ask first.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (isLeaving || currentUI is null)
        {
            base.OnEscape(onComplete);
            return;
        }
        currentUI.OnClickReturn();
        onComplete?.Invoke();
    }

    /// <summary>For the pages, when all is said.</summary>
    public void Leave()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        OnEscape(null);
    }

    public void OnClickProfile() => UIMewkinDetailDialog.Open(Stacker!, UserChara);

    public void OnClickMeet() => currentUI?.OnClickMeet();

    public Task GoToSee()
    {
        isLeaving = true;
        return GoToSee(PlayerMewkin);
    }

    /// <summary>Out to the island, where the Mewkin is.</summary>
    internal static async Task GoToSee(PlayerMewkin? mewkin)
    {
        using var quiet = GameManager.KeepPopupsOff();
        using (CommonUI.KeepTouchesOff())
        {
            await GameManager.I.ForceBackToGameTop();
            // It may still be on its way out of a house.
            await CameraManager.I.Control.ComeBack();
        }
        if (mewkin.IsAlive())
            ServiceLocator<ICharaManager>.Instance.GoToSeeAndReaction(mewkin);
    }
}
