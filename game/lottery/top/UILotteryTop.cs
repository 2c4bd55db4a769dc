/*
 * Runs the main lottery screen: tabs for the lotteries, their prizes, the draw buttons and the
 * pages and dialogs around them. OnOpen hides the offer and starts FetchLotteries, which fills
 * lotteryData, builds the tabs and lets ShowLottery present the chosen one. CurrentState guards
 * all this: tabs, details and new draws are accepted only in Top. A button from SetUpButtons leads
 * to ConfirmExecLottery, and after the draw ReturnToTop comes back through ShowLottery.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What there is to be won, and how to draw for it. Its keeper stands beside it.</summary>
public sealed partial class UILotteryTop : UILotteryBase<AppUIStackerDefaultParam>, ICameraControlStateShop
{
    public const string AssetPath = "UI/Lottery/LotteryTop";

    const int TabCount = 4;

    /// <summary>
    /// Prepare lasts while the offer is fetched, and Top is the resting state. PushHandle covers
    /// payment, SuccessExecApi the result, Busy a request for details, and Close follows a granted
    /// leave.
    /// </summary>
    public enum LotteryState
    {
        Prepare = 0,
        Top = 1,
        PushHandle = 2,
        SuccessExecApi = 3,
        Close = 4,
        Busy = 5,
    }

    public UIHeaderFooter uiHeaderFooter = null!;
    public UITransitionTweenAnimation transitionTweenAnimation = null!;
    public UILotteryPickupItemList pickupItemList = null!;

    /// <summary>All that depends on what the server offers.</summary>
    public CanvasGroup lotteryInfoCanvasGroup = null!;

    public ScrollView caseTabScroll = null!;
    public SceneObject caseTabTemplate = null!;

    /// <summary>Of use where lotteries come and go.</summary>
    public SceneObject scheduleButtonRoot = null!;

    public Transform openPopupButtonsRoot = null!;
    public SceneObject emptyNote = null!;

    /// <summary>Where the keeper is to be seen.</summary>
    public RectTransform npcTrans = null!;

    public float currencyUIScaleDuration = 0.3f;
    public float currencyUIStartDelay = 0.5f;

    /// <summary>
    /// By LotteryId. Only answers that arrived are kept, so a failed request is made again at the
    /// next tap.
    /// </summary>
    readonly Dictionary<int, LotteryDetailResponse> detailResponses = [];
    /// <summary>
    /// Built in the order of lotteryData, which lets OnClickCaseTab use a position here as
    /// currentLotteryIndex.
    /// </summary>
    readonly List<UILotteryCaseTabButton.Data> caseDataList = [];
    Lottery[] lotteryData = [];
    int currentLotteryIndex;
    UILotteryExecuteButton[] openPopupButtons = [];

    /// <summary>Lessons wait until there is something to point at.</summary>
    public LotteryState CurrentState { get; private set; }

    /// <summary>
    /// Null while lotteryData is empty, as before the first answer.
    /// </summary>
    public Lottery? CurrentLottery => lotteryData.ElementAtOrDefault(currentLotteryIndex);

    public Vector3 GetNPCScreenPosition => npcTrans.Position;
    public float CameraZoomInStartPosOffsetDistance => 2f;
    public float CameraZoomOutStartPosOffsetDistance => -6f;

    static UIGameTopHeader Header => GameUI.I.Top.Header;

    public override UITransitionBase GetTransition() => transitionTweenAnimation;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        uiHeaderFooter.ChangeTitle(Text(TextIdLotteryUI.Title_Top));
        emptyNote.SetActive(false);
        ShowHeader();
        // Hidden until FetchLotteries knows whether there is anything to show. The fetch isn't
        // awaited, so the screen opens meanwhile.
        lotteryInfoCanvasGroup.Alpha = 0f;
        FetchLotteries().Forget();
        return null;
    }

    void ShowHeader()
    {
        uiHeaderFooter.Show();
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.Header);
        Header.ChangeVisible(UIGameTopHeader.ViewType.Gold | UIGameTopHeader.ViewType.LotteryTicket);
    }

    public override IEnumerator? OnShow()
    {
        pickupItemList.ChangeVisibleManekin(true);
        return null;
    }

    public override IEnumerator? OnHide()
    {
        pickupItemList.ChangeVisibleManekin(false);
        return null;
    }

    /// <summary>What is on offer may have changed since the last time.</summary>
    async Task FetchLotteries()
    {
        CurrentState = LotteryState.Prepare;
        var response = await NetworkManager.Ask(new LotteryTopApi());
        // The player may leave during the request, since TryLeave allows it in Prepare. The state
        // is Close then, and the late answer is dropped instead of reopening Top.
        if (!this.IsAlive() || CurrentState != LotteryState.Prepare)
            return;
        // Read before the list is replaced, because the same lottery may stand elsewhere in the
        // new one.
        var shown = CurrentLottery?.LotteryId;
        lotteryData = response?.Lotteries ?? [];
        // If lottery 7 was shown and the new ids are 3 and 7, the index becomes 1. If 7 is gone,
        // or nothing was shown, FindIndex gives -1 and the first is taken.
        currentLotteryIndex = Math.Max(0, Array.FindIndex(lotteryData, lottery => lottery.LotteryId == shown));
        emptyNote.SetActive(lotteryData.Length == 0);
        lotteryInfoCanvasGroup.Alpha = lotteryData.Length > 0 ? 1f : 0f;
        // Needs the new currentLotteryIndex, from which each tab learns whether it is selected.
        BuildTabs();
        ShowLottery();
    }

    void BuildTabs()
    {
        caseDataList.Clear();
        caseDataList.AddRange(lotteryData.Select((lottery, i) => new UILotteryCaseTabButton.Data
        {
            Lottery = lottery, IsSelect = i == currentLotteryIndex, OnClick = OnClickCaseTab,
        }));
        caseTabScroll.Build(caseDataList, caseTabTemplate, TabCount);
        scheduleButtonRoot.SetActive(lotteryData.Length > 1);
    }

    void OnClickCaseTab(Lottery lottery)
    {
        if (CurrentState != LotteryState.Top)
            return;
        // Every tab is told, not just the tapped one, so that the one chosen before loses its
        // mark.
        foreach (var (i, tab) in caseDataList.Index())
        {
            tab.IsSelect = tab.Lottery == lottery;
            if (tab.IsSelect)
                currentLotteryIndex = i;
            tab.OnUpdateTab?.Invoke();
        }
        ShowLottery();
    }

    void ShowLottery()
    {
        // With an empty offer the state stays Prepare, in which drawing is refused but leaving is
        // still possible.
        if (CurrentLottery is not { } lottery)
            return;
        CurrentState = LotteryState.Top;
        drumMusic?.End(forceTime: 0f);
        // PlayDrumMusic starts music only while this is null, so the next draw depends on the
        // reset.
        drumMusic = null;
        pickupItemList.Setup(lottery.Recommendations);
        SetUpButtons(lottery);
    }

    /// <summary>The buttons stand in the order of the ways to draw.</summary>
    void SetUpButtons(Lottery lottery)
    {
        // Inactive ones are included because the loop below switches them all off; otherwise a
        // second pass would miss those left hidden by the first.
        UILotteryExecuteButton[] defaultOpenPopupButtons = [.. openPopupButtonsRoot.Owner.FindAll<UILotteryExecuteButton>(inactive: true)];
        foreach (var button in defaultOpenPopupButtons)
            button.Owner.SetActive(false);
        var taken = new List<UILotteryExecuteButton>();
        foreach (var handle in lottery.Handles)
        {
            // A way to draw for which no button is found is left out.
            if (UILotteryExecuteButton.Take(defaultOpenPopupButtons, handle, ConfirmExecLottery) is not { } button)
                continue;
            // Only a price in tickets can dim the button; with any other currency it keeps its
            // active colour, whatever the player holds.
            button.SetActiveColor(handle.Costs[0].ObjectType != ItemCategory.LotteryTicket || HasEnoughAmount(handle));
            // Counts the buttons taken, not the handles, so there are no gaps: if the first of
            // three handles gets no button, the other two stand at 0 and 1.
            button.Transform.SiblingIndex = taken.Count;
            taken.Add(button);
        }
        openPopupButtons = [.. taken];
    }

    public void ButtonShadowActive(bool isActive)
    {
        foreach (var button in openPopupButtons)
            button.ShadowActive(isActive);
    }

    public void OnOfferRate() => OpenPage(CurrentLottery?.OfferRateUrl, Text(TextIdLotteryUI.Lottery_WebViewTitle_OfferRate));
    public void OnNews() => OpenPage(CurrentLottery?.WebViewUrl, Text(TextIdLotteryUI.Lottery_WebViewTitle_News));
    public void OnSchedule() => OpenPage(WebPageUrls.LotterySchedule, Text(TextIdLotteryUI.Lottery_WebViewTitle_Schedule));

    // As long as nothing is sold for money, these pages say so.
    public void OnFund() => OpenPage(WebPageUrls.Fund, Text(TextIdSetting.System_Information_Fund));
    public void OnCommercial() => OpenPage(WebPageUrls.Payments, Text(TextIdGame.Dialog_Payments_Title));

    /// <summary>
    /// Does nothing without an address or while the stack is opening or closing a screen.
    /// </summary>
    static void OpenPage(string? url, string? title)
    {
        if (!IsUIStackProcessing && url is not null)
            CommonUI.I.Stacker.Push<UIDialogWebView>(UIDialogWebView.AssetPath, new UIDialogWebView.Param(
                url, title, UIDialogWebView.ButtonType.Close)
            {
                enableFader = true, canHideAnimation = false,
            });
    }

    public void OnClickKeeper() => ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(LotteryUIScene.KeeperId)?.UniqueAI?.Tap();

    public void OnClickOpenLotteryDetailDialog()
    {
        if (CurrentLottery is { } lottery)
            OpenLoterryDetailDialog(0, lottery.LotteryId);
    }

    /// <summary>All the prizes of a lottery, beginning with one colour of balls.</summary>
    public void OpenLoterryDetailDialog(int lotteryGroupId, int lotteryId)
    {
        // The id must belong to the present offer; an unknown one opens nothing.
        if (CurrentState == LotteryState.Top && Array.Find(lotteryData, lottery => lottery.LotteryId == lotteryId) is { } lottery)
            OpenDetail(lotteryGroupId, lottery).Forget();
    }

    async Task OpenDetail(int groupId, Lottery lottery)
    {
        // A lottery looked at before needs no request, and the state stays Top.
        if (!detailResponses.TryGetValue(lottery.LotteryId, out var detail))
        {
            // Keeps the player from changing tabs, drawing or leaving until the answer is there.
            CurrentState = LotteryState.Busy;
            try
            {
                detail = await NetworkManager.Ask(new LotteryDetailApi
                {
                    Param = { LotteryId = lottery.LotteryId, Token = ServerDataManager.I.UserLotteryAttribute.Token },
                });
            }
            finally
            {
                // Also runs when the request throws. Left in Busy, the screen would refuse both
                // draws and leaving.
                CurrentState = LotteryState.Top;
            }
            if (detail is null)
            {
                // The offer may be out of date.
                await FetchLotteries();
                return;
            }
            detailResponses[lottery.LotteryId] = detail;
        }
        // Another screen may have begun to open during the request. The details are stored by
        // then, and the next tap shows them without asking again.
        if (!IsUIStackProcessing)
            await CommonUI.I.Stacker.Open<UILotteryDetailDialog>(UILotteryDetailDialog.AssetPath, new UILotteryDetailDialog.Param
            {
                LotteryDetail = detail, DefaultGroupId = groupId, RateUrl = lottery.OfferRateUrl, enableFader = true,
                canHideAnimation = false,
            });
    }

    /// <summary>Leaves the lottery, whatever lies above it.</summary>
    /// <param name="onComplete">The screen has closed, or stays.</param>
    /// <param name="cameraDistance">From how far the player will look at the island; below 0 as before.</param>
    public void OnCloseUI(Action? onComplete, float cameraDistance) => Leave(onComplete, cameraDistance).Forget();

    async Task Leave(Action? onComplete, float cameraDistance)
    {
        // Screens above are closed first, so that OnEscape works with this one on top.
        if (GameUI.I.Stacker.Peek != this)
            await GameUI.I.Stacker.PopTo<UILotteryTop>();
        if (cameraDistance >= 0f && CameraManager.I.Control.CurrentState is CameraControlStateLotteryView view)
            view.SetFromDistance(cameraDistance);
        OnEscape(onComplete);
    }

    /// <summary>
    /// Not a mere question: a yes also sets Close, which makes StartLottery refuse and
    /// FetchLotteries drop its answer. While paying, showing results or fetching details the answer
    /// is no.
    /// </summary>
    protected override bool TryLeave()
    {
        if (IsUIStackProcessing || CurrentState is not (LotteryState.Prepare or LotteryState.Top))
            return false;
        CurrentState = LotteryState.Close;
        return true;
    }
}
