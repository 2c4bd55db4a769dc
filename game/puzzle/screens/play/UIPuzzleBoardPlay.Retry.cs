using Mewkin2.Net;
using Multilingual;
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Mewkin2;

// A problem can be tried again: a few times for nothing, then for rubies.
public sealed partial class UIPuzzleBoardPlay
{
    const float RetryDialogDelay = 1f;

    PuzzleProblem Problem => param.Data.ForProblem!;
    static int Rubies => ServerDataManager.I.UserGold?.Sum ?? 0;

    public void OnClickRetry() => TryRetry(fromFailure: false);

    /// <summary>The problem isn't solved: try again, or let it be.</summary>
    async Task OpenRetryDialog(bool isImmediate)
    {
        Board.Header.PlayMewkinAnimation(AnimationType.ProblemCount_0, isLoop: false, changeLoop: true, AnimationType.ProblemCount_0_loop);
        if (!isImmediate)
        {
            using var hold = CommonUI.KeepTouchesOff();
            await Wait.Seconds(RetryDialogDelay, DestroyToken);
        }
        SoundEffects.Play(SE_ID.Puzzle_Problem_Failure);
        var stacker = GameUI.I.Stacker;
        await stacker.Open<UIPuzzleRetryDialog>(UIPuzzleRetryDialog.AssetPath, new UIPuzzleRetryDialog.Param
        {
            IsDialog = true, Data = param.Data,
            OnRetry = () => stacker.Pop().ObserveComplete(() => TryRetry(fromFailure: true)),
            OnCancel = () => CallFinishApi(isSuccess: false).Forget(),
        });
    }

    void TryRetry(bool fromFailure)
    {
        // Whoever came from a lost board has nothing to go back to but the question.
        Action askAgain = fromFailure ? () => OpenRetryDialog(isImmediate: true).Forget() : static () => { };
        if (Problem.RetryCount > 0)
            RequestRetry(askAgain).Forget();
        else if (Rubies < Problem.RubyForRetry)
            OpenRubyLackDialog(askAgain);
        else
            PayForRetry(askAgain).Forget();
    }

    async Task PayForRetry(Action askAgain)
    {
        if (await CommonUI.I.AskForRubies(new UIGoldUseConfirmDialog.Param
            {
                Amount = Problem.RubyForRetry, Name = Text(TextIdPuzzleUI.PaidConfirm_Retry),
                NameSuffix = Text(TextIdPuzzleUI.PaidConfirm_RetrySuffix),
            }))
            await RequestRetry(askAgain);
        else
            askAgain();
    }

    void OpenRubyLackDialog(Action onClose)
    {
        var isLeaving = false;
        var stacker = GameUI.I.Stacker;
        stacker.Open<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), new UIItemLackDialog.Param
        {
            ItemCategory = ItemCategory.AnyStarRuby, NeedCount = Problem.RubyForRetry, ButtonType = UIItemLackDialog.ButtonType.Ruby,
            OnClickOK = way =>
            {
                isLeaving = true;
                way.OnCloseRubyShop = onClose;
                stacker.Pop().ObserveComplete(() => UIOpen.OpenUIFromLackDialog(way));
            },
            OnClose = () =>
            {
                if (!isLeaving)
                    onClose();
            },
        }).Forget();
    }

    /// <summary>The server deals the same problem on another board.</summary>
    async Task RequestRetry(Action onRefused)
    {
        using var hold = CommonUI.KeepTouchesOff();
        await PuzzleCurtain.Close(param.Data.PuzzlePass, UILoadingAnimation.Type.Start, param.PuzzleBgs);
        var api = new PuzzleRetryApi
        {
            Param = { UserPuzzleId = param.UserPuzzleId, UseRuby = Problem.RetryCount < 1, BeforeAmount = Rubies },
        };
        PuzzleRetryResponse answer;
        try
        {
            answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
        }
        catch (Exception) when (this.IsAlive())
        {
            await PuzzleCurtain.Open();
            onRefused();
            return;
        }
        param.Data.RetryProblem(answer);
        PlayAgain(param, isInitSave: false);
        Board.SaveRetry(answer.RemainRetry, Problem.Step);
    }
}
