using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What the present board can bring.</summary>
public sealed class UIPuzzleRecipeList : AppStackableUIBase<UIPuzzleRecipeList.Param>
{
    public const string AssetPath = "UI/Puzzle/Recipe/PuzzleRecipeList";
    const string Text_Problem_Bonus_Combo_Suceess = "詰めつなぎせいこう", Text_Problem_Bonus_Combo_Fail = "詰めつなぎしっぱい";
    const string Text_Problem_Bonus_All_Suceess = "全消しせいこう", Text_Problem_Bonus_All_Fail = "全消ししっぱい";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public PuzzleStartResponse Data = null!;
        public Action? OnClosed;
    }

    public UIWindow window = null!;
    public ScrollRect scrollView = null!;
    public UITransitionBase transition = null!;
    public UIPuzzleRecipeListCellChain chainCell = null!;
    public UIPuzzleRecipeListCellScore scoreCell = null!;
    public UIPuzzleRecipeListCellErase eraseCell = null!;
    public UIPuzzleRecipeListCellLabel labelCell = null!;

    Param param = null!;

    public override bool UseHeader => false;
    public override UITransitionBase? GetTransition() => transition;

    PuzzleStartResponse Game => param.Data;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(null, OnPushClose);
        if (Game.PuzzlePass is { IsProblem: true } problem)
            AddProblem(problem);
        else
            AddRewards();
        return null;
    }

    T Add<T>(T template) where T : Component
    {
        var row = template.Owner.Copy(scrollView.Content);
        row.SetActive(true);
        return row.Get<T>()!;
    }

    void AddRewards()
    {
        var board = Puzzle.UIManager.I.Manager.Board;
        foreach (var steps in Game.PuzzlePieceRewardInfo ?? [])
            if (ServerDataManager.I.PuzzlePiece.Get(steps.PuzzlePieceId) is { } piece
                && (piece.PuzzlePieceType != PuzzlePieceType.Coin || piece.PuzzlePieceId == Game.PuzzlePass?.MainPuzzlePieceId))
                Add(chainCell).Setup(new UIPuzzleRecipeListCellChain.Param
                {
                    RewardInfo = steps,
                    PieceCount = board.GetInitialPieceCount(piece.PuzzlePieceId),
                });
        Add(scoreCell).Setup(new UIPuzzleRecipeListCellScore.Param { ScoreInfos = Game.PuzzleScoreInfo ?? [] });
        if (Game.EraseAllReward is { } all)
            Add(eraseCell).Setup(new UIPuzzleRecipeListCellErase.Param
            {
                Reward = all,
                LabelText = Text(TextIdPuzzleUI.RewardList_Erase_Text),
            });
    }

    void AddProblem(PuzzlePass ticket)
    {
        var isAll = ticket.PuzzlePassType == PuzzlePassType.ErasingAllProblem;
        Add(labelCell).Setup(new UIPuzzleRecipeListCellLabel.Param
        {
            Icon = isAll ? null : ticket.GetMainPuzzlePiece()?.CachedIcon, Text = isAll
                ? CanvasUIPuzzleHeaderReward.Text_Problem_Quota_AllEraseProblem
                : CanvasUIPuzzleHeaderReward.Text_Problem_Quota_ComboProblem,
        });
        Add(eraseCell).Setup(new UIPuzzleRecipeListCellErase.Param
        {
            Reward = Game.ForProblem!.Reward,
            LabelText = isAll ? Text_Problem_Bonus_All_Suceess : Text_Problem_Bonus_Combo_Suceess,
        });
        Add(eraseCell).Setup(new UIPuzzleRecipeListCellErase.Param
        {
            Reward = Game.ForProblem.FailReward,
            LabelText = isAll ? Text_Problem_Bonus_All_Fail : Text_Problem_Bonus_Combo_Fail,
        });
    }

    public void OnPushClose() => OnEscape(null);

    public override void OnEscape(Action? onComplete)
    {
        param.OnClosed?.Invoke();
        param.OnClosed = null;
        base.OnEscape(onComplete);
    }
}
