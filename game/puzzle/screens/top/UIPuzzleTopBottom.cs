/*
 * Fills the panel for the selected ticket and runs its upgrade. Init stores the owner's callback
 * and preloads sound and effects; after that UpdateInfo takes each new selection and shows either
 * the challenge texts or, through UpdateGradeUpInfo, the upgrade preview. UpdateGradeUpInfo also
 * works out hasNotEnoughToken, which OnClickGradeUp reads to choose between the upgrade dialog and
 * the hint about missing tokens. The dialog calls back into OnGradeUp, which tells the owner,
 * starts the animation and keeps the play button's animation paused until it has ended.
 */
using Engine.Animation;
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>All about the chosen ticket: what it asks for, and how it can be made better.</summary>
public sealed class UIPuzzleTopBottom : Component
{
    const int GRADE_UP_EFFECT_BACK = 393, GRADE_UP_EFFECT_FRONT = 387;
    const string GRADE_UP_ANIMATION = "gradeup";

    public Button playButton = null!;
    public UIPuzzlePlayButton playButtonAnimation = null!;
    public UIPuzzleTicket puzzleTicket = null!;
    public UIPuzzleTopInfo topInfo = null!;
    public UITransitionBase bottomTransition = null!;

    /// <summary>For ordinary tickets, and for those with a task.</summary>
    public SceneObject[] rootObjs = [];

    public Label challengeTitle = null!;
    public Label challengeInfo = null!;
    public SceneObject challengeBGCombo = null!;
    public SceneObject challengeBGAll = null!;
    public Image challengeTitleIcon = null!;
    public Label tokenAmountText = null!;
    public SceneObject detailGradeUpObj = null!;
    public UIPuzzleTicket beforeGradeUpTicket = null!;
    public UIPuzzleTicket afterGradeUpTicket = null!;
    public Label gradeupNeedAmountText = null!;
    public SceneObject detailRaimbowObj = null!;
    public UIPuzzleTicket raimbowTicket = null!;
    public SceneObject detailTokenObj = null!;
    public SceneObject gradeUpEffectBackParentObj = null!;
    public SceneObject gradeUpEffectFrontParentObj = null!;
    public Animator gradeUpTicketAnimator = null!;
    public UIPuzzleTicketGradeUpAnimationReceiver gradeupAnimationEventReceiver = null!;

    readonly CancellationTokenManager ctm = new();
    readonly LatestIcon challengeIcon = new();
    Action<UserPuzzlePass>? OnTicketGradeUp;
    UserPuzzlePass? selectedPass;
    /// <summary>
    /// Worked out at the end of UpdateGradeUpInfo, where the price is shown too, so the click
    /// follows the same numbers that the player sees.
    /// </summary>
    bool hasNotEnoughToken;

    public UIPuzzleTopInfo TopInfo => topInfo;

    /// <summary>
    /// Counts the free tokens alone and asks the server data at each read, so a new balance shows
    /// as soon as UpdateGradeUpInfo runs again.
    /// </summary>
    static int Tokens => ServerDataManager.I.UserToken.GetTokenCount(TokenType.AreaOpenToken, isPaid: false);

    public void Init(Action<UserPuzzlePass> onTicketGradeUp)
    {
        OnTicketGradeUp = onTicketGradeUp;
        ShowRoot(isChallenge: false);
        SoundEffects.Prepare(SE_ID.Puzzle_Ticket_GradeUp);
        // Without an effect manager the preload is skipped; the callback, the first root and the
        // sound are set up by then.
        if (!EffectManager.IsValid)
            return;
        EffectManager.I.Preload(GRADE_UP_EFFECT_BACK, null);
        EffectManager.I.Preload(GRADE_UP_EFFECT_FRONT, null);
    }

    /// <summary>
    /// Needs two entries in rootObjs: index 0 for ordinary tickets, index 1 for challenges. Exactly
    /// one of them is active afterwards.
    /// </summary>
    void ShowRoot(bool isChallenge)
    {
        rootObjs[0].SetActive(!isChallenge);
        rootObjs[1].SetActive(isChallenge);
    }

    /// <summary>
    /// Accepts null for "nothing selected". The play button needs only a pass, while the panel also
    /// needs the pass to carry its PuzzlePass; without that the panel is hidden and its old texts
    /// stay untouched.
    /// </summary>
    public void UpdateInfo(UserPuzzlePass? selectedPass, bool isGradeUp)
    {
        this.selectedPass = selectedPass;
        playButton.Interactable = selectedPass is not null;
        var isKnown = selectedPass?.PuzzlePass is not null;
        // The group stops blocking touches together with the hide animation, so a panel that is on
        // its way out does not catch taps meant for what lies behind it.
        bottomTransition.Owner.GetOrAdd<CanvasGroup>().BlocksTouches = isKnown;
        bottomTransition.ChangeShowAnimation(isKnown);
        puzzleTicket.Owner.SetActive(isKnown);
        if (selectedPass?.PuzzlePass is { } ticket)
        {
            // While it is made better, the old one stays in view until the right moment.
            if (!isGradeUp)
                puzzleTicket.Setup(ticket);
            ShowRoot(ticket.IsProblem);
            if (ticket.IsProblem)
                ShowChallenge(ticket);
            else
                UpdateGradeUpInfo(selectedPass);
        }
        // Runs for null as well, so that the records go back to their ordinary view when the
        // selection is cleared.
        topInfo.SetRecord(selectedPass);
    }

    void ShowChallenge(PuzzlePass ticket)
    {
        var isCombo = ticket.PuzzlePassType == PuzzlePassType.ComboProblem;
        challengeTitleIcon.Owner.SetActive(isCombo);
        challengeBGCombo.SetActive(isCombo);
        challengeBGAll.SetActive(!isCombo);
        challengeTitle.Text = Text(isCombo ? TextIdPuzzleUI.Top_ComboChallenge_Title : TextIdPuzzleUI.Top_AllChallenge_Title);
        if (!isCombo)
        {
            challengeInfo.Text = Text(TextIdPuzzleUI.Top_AllChallenge_Info);
            return;
        }
        // Switched off before the load starts, or the piece of the ticket chosen before would stay
        // in view until the new picture arrives.
        challengeTitleIcon.Enabled = false;
        challengeIcon.Load(ticket.GetMainPuzzlePiece(), challengeTitleIcon.ShowLoaded);
        challengeInfo.Text = Text(TextIdPuzzleUI.Top_ComboChallenge_Info, ticket.GetMainReward().GetName());
    }

    /// <summary>
    /// Shows one of three details: token reward, highest rarity, or upgrade preview. The token
    /// reward wins over the other two, even at the highest rarity. The pass must have its
    /// PuzzlePass. Apart from UpdateInfo, the shop's callback calls this to refresh the balance.
    /// </summary>
    public void UpdateGradeUpInfo(UserPuzzlePass selectedPass)
    {
        var ticket = selectedPass.PuzzlePass!;
        tokenAmountText.Text = Tokens.ToString();
        var isToken = selectedPass.IsRewardAreaOpenToken;
        detailTokenObj.SetActive(isToken);
        detailRaimbowObj.SetActive(!isToken && ticket.IsMaxRarity);
        detailGradeUpObj.SetActive(!isToken && !ticket.IsMaxRarity);
        if (isToken)
            return;
        if (ticket.IsMaxRarity)
        {
            raimbowTicket.Setup(ticket);
            return;
        }
        beforeGradeUpTicket.Setup(ticket);
        // The preview raises the rarity on a copy, because the player's own ticket must keep its
        // real rarity until the server has raised it.
        var better = ticket.Copy();
        better.Rarity++;
        afterGradeUpTicket.Setup(better);
        gradeupNeedAmountText.Text = selectedPass.GetUpgradeCost().ToString();
        // An exact match is enough: with a cost of 5, a balance of 5 opens the upgrade dialog and
        // a balance of 4 the hint.
        hasNotEnoughToken = Tokens < selectedPass.GetUpgradeCost();
    }

    public void PausePlayButtonAnimation() => playButtonAnimation.Pause();
    public void RestartPlayButtonAnimation() => playButtonAnimation.Restart();

    /// <summary>
    /// Does nothing while the shield is filled or no pass is selected. The pass is held in a local,
    /// so the callbacks below keep working on the ticket that was clicked even if the selection
    /// changes meanwhile.
    /// </summary>
    public void OnClickGradeUp()
    {
        if (CommonUI.I.Shield.IsFilled || selectedPass is not { } pass)
            return;
        var stacker = GameUI.I.Stacker;
        if (!hasNotEnoughToken)
        {
            stacker.Open<UIPuzzleGradeUpDialog>(UIPuzzleGradeUpDialog.AssetPath, new UIPuzzleGradeUpDialog.Param
            {
                IsDialog = true, selectedPass = pass, onGradeUp = OnGradeUp,
            }).Forget();
            return;
        }
        // On OK the hint is popped first and the shop opens only once that has completed; the
        // shop's callback then refreshes the balance and hasNotEnoughToken for the same pass.
        stacker.Open<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), new UIItemLackDialog.Param
        {
            ItemCategory = ItemCategory.Token, ButtonType = UIItemLackDialog.ButtonType.Token,
            ItemId = pass.PuzzlePass!.UpgradeCosts[0].ObjectId, NeedCount = pass.GetUpgradeCost(),
            OnClickOK = _ => stacker.Pop().ObserveComplete(() => UIOpen.OpenRubyItemShopToToken(() => UpdateGradeUpInfo(pass))),
        }).Forget();
    }

    /// <summary>The server has made the ticket better; now the player sees it.</summary>
    public void OnGradeUp(UserPuzzlePass userPuzzlePass)
    {
        // The owner hears of it before the animation starts. If it answers with UpdateInfo, it has
        // to pass isGradeUp as true, or the big ticket would change too early.
        OnTicketGradeUp?.Invoke(userPuzzlePass);
        PausePlayButtonAnimation();
        gradeupAnimationEventReceiver.Setup(userPuzzlePass);
        PuzzleEffectManager.PlayShared(GRADE_UP_EFFECT_BACK, gradeUpEffectBackParentObj.Transform, Vector3.Zero);
        PuzzleEffectManager.PlayShared(GRADE_UP_EFFECT_FRONT, gradeUpEffectFrontParentObj.Transform, Vector3.Zero);
        gradeUpTicketAnimator.Play(GRADE_UP_ANIMATION);
        WaitGradeUp(ctm.CreateToken()).Forget();
    }

    /// <summary>
    /// A normalized time of 1 means that the clip has played through once. The token is cancelled
    /// in OnDestroy, so the wait does not outlive the component and touch a destroyed button.
    /// </summary>
    async Task WaitGradeUp(CancellationToken token)
    {
        await Wait.Until(() => gradeUpTicketAnimator.State().NormalizedTime >= 1f, token);
        RestartPlayButtonAnimation();
    }

    protected override void OnDestroy()
    {
        SoundEffects.Unload(SE_ID.Puzzle_Ticket_GradeUp);
        ctm.Cancel();
    }
}
