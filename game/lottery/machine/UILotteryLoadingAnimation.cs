using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The curtain behind which the drum is rolled in.</summary>
public sealed class UILotteryLoadingAnimation : AppStackableUIBase<UILotteryLoadingAnimation.Param>
{
    public const string AssetPath = "UI/Loading/LotteryLoading";

    public enum CurtainState
    {
        Opening = 0,
        Open = 1,
        Closing = 2,
        Close = 3,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action? OnShowFinish { get; set; }
    }

    /// <summary>Seconds for which it stays closed at least.</summary>
    const float ShortestTime = 0.8f;

    public UITransitionTweenAnimation trasnsition = null!;

    Param param = new();
    double closedTime;

    public CurtainState CurrentCurtainState { get; private set; } = CurtainState.Open;

    public float ClosingTime => CurrentCurtainState == CurtainState.Close ? (float)(Time.time - closedTime) : 0f;

    /// <summary>Ends when nothing behind it is to be seen any more.</summary>
    public static async Task Close()
    {
        if (!CommonUI.I.Stacker.IsStacked<UILotteryLoadingAnimation>())
            await CommonUI.I.Stacker.Open<UILotteryLoadingAnimation>(AssetPath, new Param());
    }

    /// <summary>Lifts it wherever it is: a message may lie above it.</summary>
    public static void Open()
    {
        if (CommonUI.IsValid && CommonUI.I.Stacker.Get<UILotteryLoadingAnimation>() is { } curtain)
            curtain.Leave().Forget();
    }

    /// <summary>The same, as soon as it has been closed for a moment.</summary>
    public static async Task OpenAfterMoment()
    {
        if (CommonUI.I.Stacker.Get<UILotteryLoadingAnimation>() is not { } curtain)
            return;
        await Wait.Until(() => !curtain.IsAlive() || curtain.ClosingTime > ShortestTime);
        Open();
    }

    protected override void OnCreate() => IsPlayCancelSE = false;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        return null;
    }

    public override IEnumerator? OnShow()
    {
        if (CurrentCurtainState != CurtainState.Open)
            yield break;
        CurrentCurtainState = CurtainState.Closing;
        SoundEffects.Play(SE_ID.Puzzle_Curtain_Close);
        yield return trasnsition.ShowAndWait();
        (CurrentCurtainState, closedTime) = (CurtainState.Close, Time.time);
        param.OnShowFinish?.Invoke();
    }

    async Task Leave()
    {
        if (CurrentCurtainState == CurtainState.Opening)
            return;
        CurrentCurtainState = CurtainState.Opening;
        SoundEffects.Play(SE_ID.Puzzle_Curtain_Open);
        await TaskSteps.Await(this, trasnsition.HideAndWait());
        await Wait.Until(() => Stacker!.Peek == this && !Stacker.IsProcessing, DestroyToken);
        await Stacker!.Pop();
    }

    /// <summary>The back key doesn't open it.</summary>
    public override void OnEscape(Action? onComplete) => onComplete?.Invoke();
}
