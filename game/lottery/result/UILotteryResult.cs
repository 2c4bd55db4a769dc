using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A draw from the drum to the open balls. Whatever fails on the way, the prizes are shown.</summary>
public sealed partial class UILotteryResult : UILotteryBase<UILotteryResult.ResultParam>
{
    public const string AssetPath = "UI/Lottery/Result/LotteryResult";

    /// <summary>The most prizes of a draw.</summary>
    public const int ResultCellNum = 11;

    const float RevealDelay = 0.5f;

    /// <summary>A prize that comes alone has the page to itself.</summary>
    const float AlonePrizeScale = 1.7f;

    public sealed class ResultParam : AppUIStackerDefaultParam
    {
        /// <summary>How it was drawn, and can be drawn again.</summary>
        public LotteryHandle LotteryHandle = null!;

        public LotteryDrawResponse DrawResponse = null!;

        /// <summary>Asks how often to draw again.</summary>
        public Func<Task<int>>? OnRetryAction;

        /// <summary>Draws again, and calls back behind the closed curtain. False when nothing came of it.</summary>
        public Func<int, Func<Task>, Task<bool>>? OnExecAction;

        public Action? OnCloseAction;
    }

    public UITransitionTweenAnimation transition = null!;
    public CanvasGroup frameCanvasGroup = null!, backBG = null!;

    /// <summary>A tap anywhere opens the remaining balls at once.</summary>
    public SceneObject skipAreaObject = null!;

    public SceneObject skipButtonObject = null!;
    public UILotteryTapEventDetection uiTapEventDetection = null!;

    /// <summary>Tells what to do with the drum, until it turns.</summary>
    public SceneObject instruction = null!;

    // A shelf for few prizes, for some, and for all that there can be.
    public SceneObject itemLinkIcon5Root = null!, itemLinkIcon6_10Root = null!, itemLinkIcon11Root = null!;

    public float nextAnimationTime = 0.2f;
    public SceneObject executeButtonRoot = null!, finishButtonRoot = null!, restartButtonsRoot = null!;

    ResultParam param = null!;
    UILotteryResultItem[] resultItems = [];
    CancellationTokenSource? reveal;
    bool isRetryConfirming, isLeaving;

    /// <summary>Behind the balls.</summary>
    ParticleEffect? rays;

    /// <summary>The drum is or was there.</summary>
    public bool IsPlayExecDirection { get; private set; }

    /// <summary>Every ball is open.</summary>
    public bool IsAnimationComplete { get; private set; }

    LotteryResultItem[] Prizes => param.DrawResponse.Result!.Items;

    public override IEnumerator? OnOpen(ResultParam? param)
    {
        this.param = param!;
        SetFrameVisible(false);
        UIEffects.Preload(EffectId.Lottery_Exec_Result_BG);
        foreach (var part in (SceneObject[])[executeButtonRoot, finishButtonRoot, skipButtonObject, skipAreaObject, instruction])
            part.SetActive(false);
        DoPlay().Forget();
        return null;
    }

    void SetFrameVisible(bool isVisible)
    {
        foreach (var group in (CanvasGroup[])[frameCanvasGroup, backBG])
            (group.Alpha, group.BlocksTouches) = (isVisible ? 1f : 0f, isVisible);
    }

    async Task DoPlay()
    {
        SetupResult();
        using (CommonUI.KeepTouchesOff())
        {
            await LoadExecDirection();
            await UILotteryLoadingAnimation.OpenAfterMoment();
        }
        Stacker.OrNull()?.Get<UILotteryTop>()?.PlayDrumMusic();
        await PlayDrum();
        await Reveal();
    }

    void SetupResult()
    {
        var shelf = Prizes.Length < 6 ? itemLinkIcon5Root : Prizes.Length < ResultCellNum ? itemLinkIcon6_10Root : itemLinkIcon11Root;
        foreach (var root in (SceneObject[])[itemLinkIcon5Root, itemLinkIcon6_10Root, itemLinkIcon11Root])
            root.SetActive(root == shelf);
        resultItems = [.. shelf.FindAll<UILotteryResultItem>(inactive: true)];
        for (var i = 0; i < resultItems.Length; i++)
        {
            resultItems[i].Owner.SetActive(i < Prizes.Length);
            if (i >= Prizes.Length)
                continue;
            resultItems[i].SetupBall(Prizes[i].AppearanceGroup);
            resultItems[i].Setup(Prizes[i].Item, OnClickItem);
        }
        foreach (var row in shelf.Transform.Children)
            row.Owner.SetActive(resultItems.Take(Prizes.Length).Any(item => item.Transform.IsChildOf(row)));
        shelf.Transform.LocalScale = new Vector3(Prizes.Length == 1 ? AlonePrizeScale : 1f);
        UILotteryExecuteButton[] defaultRestartButtons = [.. restartButtonsRoot.FindAll<UILotteryExecuteButton>(inactive: true)];
        foreach (var button in defaultRestartButtons)
            button.Owner.SetActive(false);
        UILotteryExecuteButton.Take(defaultRestartButtons, param.LotteryHandle, _ => ExecLottery().Forget());
    }

    /// <summary>The balls come into view one by one, and open in the same order.</summary>
    async Task Reveal()
    {
        skipButtonObject.SetActive(false);
        SetFrameVisible(true);
        reveal = new CancellationTokenSource();
        var token = reveal.Token;
        skipAreaObject.SetActive(true);
        try
        {
            transition.Show();
            if (EffectManager.IsValid && EffectManager.I.IsLoaded(EffectId.Lottery_Exec_Result_BG))
                EffectManager.StartEffect(ref rays, EffectId.Lottery_Exec_Result_BG, backBG.Transform);
            await Wait.Until(() => transition.CurrentState == UITransitionState.Show, token);
            await Wait.Seconds(RevealDelay, token);
            await InTurn(static cell => cell.ShowAnimation(), _ => nextAnimationTime, token);
            await Wait.Seconds(RevealDelay, token);
            await InTurn(static cell => cell.PlayAnimation(), static cell => cell.ChoiseAnimationData.NextPlayAnimationTime, token);
        }
        catch (OperationCanceledException)
        {
        }
        if (!this.IsAlive())
            return;
        foreach (var cell in resultItems.Take(Prizes.Length))
            cell.ShowComplete();
        OnAnimationComplete();
    }

    /// <summary>Each begins a moment after the one before it; the last one is seen to its end.</summary>
    async Task InTurn(Func<UILotteryResultItem, Task> play, Func<UILotteryResultItem, float> pause, CancellationToken token)
    {
        for (var i = 0; i < Prizes.Length; i++)
        {
            var playing = play(resultItems[i]);
            if (i == Prizes.Length - 1)
                await Wait.Until(() => playing.IsCompleted, token);
            else
                await Wait.Seconds(pause(resultItems[i]), token);
        }
    }

    void OnAnimationComplete()
    {
        skipAreaObject.SetActive(false);
        finishButtonRoot.SetActive(true);
        var isTicket = param.LotteryHandle.Costs[0].ObjectType == ItemCategory.LotteryTicket;
        if (!isTicket || HasEnoughAmount(param.LotteryHandle))
        {
            executeButtonRoot.SetActive(true);
            ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.Header);
            GameUI.I.Top.Header.ChangeVisible(isTicket ? UIGameTopHeader.ViewType.LotteryTicket : UIGameTopHeader.ViewType.Gold);
        }
        IsAnimationComplete = true;
    }

    /// <summary>First the drum, then the balls.</summary>
    public void OnPressedSkip()
    {
        if (reveal is null)
            lotteryExecDirection.OrNull()?.OnSkip();
        else
            reveal.Cancel();
    }

    void OnClickItem(LotteryItem prize)
    {
        if (IsAnimationComplete && !CommonUI.I.Shield.IsFilled)
            CommonUI.I.OpenItemDetailDialog(
                new Reward(prize.Content.ObjectType, prize.Content.ObjectId, prize.Content.Amount), isShowCaseMode: true);
    }

    /// <summary>The back key waits until everything has been seen.</summary>
    protected override bool TryLeave()
    {
        if (!IsAnimationComplete || isRetryConfirming || isLeaving)
            return false;
        isLeaving = true;
        EndExecDirection();
        param.OnCloseAction?.Invoke();
        return true;
    }

    public void OnPressedClose() => OnEscape(null);

    async Task ExecLottery()
    {
        if (isRetryConfirming || isLeaving || !IsAnimationComplete)
            return;
        isRetryConfirming = true;
        try
        {
            if (await param.OnRetryAction!() is > 0 and var count)
                await param.OnExecAction!(count, Clear);
        }
        finally
        {
            isRetryConfirming = false;
        }
    }

    /// <summary>Makes room for the next draw.</summary>
    async Task Clear()
    {
        isLeaving = true;
        EndExecDirection();
        if (Stacker!.Peek == this)
            await Stacker.Pop();
    }

    protected override void OnDestroy()
    {
        reveal?.Cancel();
        if (rays is not null)
            EffectManager.ReturnEffect(rays);
        EndExecDirection();
    }
}
