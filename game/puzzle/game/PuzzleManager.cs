/*
 * Runs one game by joining board, score, skill, header and log. Init must come first, because
 * Reset reads the response it keeps; Reset then builds a fresh board, score and skill and hooks
 * them together, so that a deletion on the board reaches the log, the score and the header in
 * turn. Retry, Undo and NextStage arrive through ButtonEvent, NextStage also through EventMonitor.
 * They do nothing while no BoardView is open. Score, stage and board size live in the shared
 * PuzzleValue store, not here.
 */
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>One game: its board, its score, its skills, and the log of its moves.</summary>
public sealed partial class PuzzleManager : Component, IInGameSeq
{
    public PuzzleCanvasUIManager _ugui = null!;
    public CanvasUIPuzzleHeader _header = null!;
    public PuzzleEffectManager _effectManager = null!;

    /// <summary>
    /// Entry i here and entry i in the local list stand for the same move, so both must grow and
    /// shrink together.
    /// </summary>
    readonly List<PuzzleProcess> _processList = [];
    readonly List<PuzzleLocalProcess> _localProcessList = [];
    PuzzleScore _puzzleScore = null!;
    PuzzleSkill? _puzzleSkill;
    PuzzleStartResponse _puzzleData = null!;
    int _pattern = PuzzleConstant.DefaultPattern;
    bool _isPatternChange;
    int _sweepDeleteCount;

    /// <summary>
    /// Reset puts a new instance here, so a reference kept from before it points to the old board.
    /// </summary>
    public PuzzleBoard Board { get; private set; } = new();
    public CanvasUIPuzzleHeader Header => _header;
    public PuzzleEffectManager PuzzleEffectManager => _effectManager;
    public PuzzlePass PuzzlePass { get; private set; } = null!;
    public PuzzlePassRarity PuzzleRarity => PuzzlePass.Rarity;
    public PuzzleProblem? ForProblem => _puzzleData.ForProblem;
    public int Pattern => _pattern;
    public PuzzleSkill? Skill => _puzzleSkill;

    public bool IsSkillCancelBlock => _puzzleSkill?.IsCancelBlock ?? false;

    /// <summary>The moves as the server gets them.</summary>
    public IReadOnlyList<PuzzleProcess> ProcessList => _processList;

    /// <summary>The same moves, as they can be taken back.</summary>
    public IReadOnlyList<PuzzleLocalProcess> LocalProcessList => _localProcessList;

    public void Init(PuzzleStartResponse response, PuzzlePass pass)
    {
        (_puzzleData, PuzzlePass) = (response, pass);
        // The running count is set in the response itself, the same object that the header reads
        // its steps from.
        if (ForProblem is { } problem)
            problem.CurrentStep = problem.Step;
    }

    public void Reset()
    {
        (Board, _puzzleScore, _puzzleSkill) = (new PuzzleBoard(), new PuzzleScore(), new PuzzleSkill());
        _processList.Clear();
        _localProcessList.Clear();
        var dealt = _puzzleData.PuzzleBoard;
        // NextStage sets the flag, and from then on the current pattern decides the size rather
        // than the dealt board.
        var size = _isPatternChange ? PuzzleConstant.PatternSet[_pattern] : new BoardPosition(dealt.ColumnNum, dealt.RowNum);
        _sweepDeleteCount = 0;
        SetSize(size);
        PuzzleValue<PuzzleKey>.Set(PuzzleKey.Stage, 0, int.MaxValue);
        UIManager.I.SetBoardFitScaleByPieceCount(size.x, size.y);
        Board.CreateMap(dealt);
        // The order counts: the log keeps the score from before the move, and the view comes last.
        Board.DeleteAction += DeleteCells;
        Board.DeleteAction += _puzzleScore.DeleteCells;
        Board.DeleteAction += _header.DeleteCells;
        Board.Deleted += CheckProblemClear;
        _puzzleSkill.Init(dealt, Board, _effectManager, _header);
        _ugui.Init(_puzzleScore, Board, _puzzleData, PuzzlePass);
        // Runs at once as far as the mascot's loading, so the header already holds the response
        // here; the rest isn't waited for.
        _header.Init(_puzzleData).Forget();
        _header.SetMissionCompleteAction(MissionComplete);
        ButtonEvent.Add(ButtonEventKey.Retry, Retry);
        ButtonEvent.Add(ButtonEventKey.Undo, Undo);
        ButtonEvent.Add(ButtonEventKey.Next, () => NextStage(new NextStageEvent()));
        UIManager.I.SaveInitialMapData(Board.InitialMap);
        EventMonitor<NextStageEvent>.Add(NextStage);
        EventMonitor<CombinationEvent>.Add(OnCombination);
    }

    static void SetSize(BoardPosition size)
    {
        PuzzleValue<PuzzleKey>.Set(PuzzleKey.MapX, size.x, int.MaxValue);
        PuzzleValue<PuzzleKey>.Set(PuzzleKey.MapY, size.y, int.MaxValue);
    }

    /// <summary>A group is gone: its coins count now, while items first fly to the header.</summary>
    void OnCombination(CombinationEvent e)
    {
        // Takes only the first entry; a null or empty list ends here, before anything is counted.
        if (UIManager.BoardView is null || e.DataList is not [var reward, ..])
            return;
        if (reward.RewardItemType is not (ItemCategory.Item or ItemCategory.Token))
            _header.AddRewardCount(reward);
        // With a limit of 10, a group of 9 gets the coin effect and one of 10 doesn't.
        if (reward.RewardItemType == ItemCategory.Coin && e.DeleteInfo.DeleteCount < Data.PuzzleConfig.CreateCoinEffectChangeCount)
            _effectManager.PlayCoinDelete(
                e.DeleteInfo.DeleteCount, reward.GetRewardCount(), UIManager.BoardView.WorldPositionOf(e.DeleteInfo.TapPosition));
    }

    /// <summary>The same board once more. The log goes on.</summary>
    public void Retry()
    {
        if (UIManager.BoardView is not { } view)
            return;
        Board.Retry();
        view.Regenerate(Board, initEffect: true);
        _puzzleScore.Reset();
    }

    /// <summary>Takes the last move out of score, rewards and log. The skill puts the board back.</summary>
    public void Undo()
    {
        // Binds the newest entry; an empty log leaves nothing to take back.
        if (UIManager.BoardView is null || _localProcessList is not [.., var last])
            return;
        // The entry holds the score from before its move: 500 points and a move worth 120 give
        // 620, and this writes 500 again.
        _puzzleScore.Set(last.Score);
        if (last.Reward?.Reward is { } reward)
            _header.AddRewardCount(reward.Id, -reward.Amount);
        _localProcessList.RemoveAt(_localProcessList.Count - 1);
        _processList.RemoveAt(_processList.Count - 1);
        // Saved last, when neither log holds the move any more.
        UIManager.I.Save();
    }

    public void Redo() { }

    public void NextStage(NextStageEvent e)
    {
        if (UIManager.BoardView is not { } view)
            return;
        _puzzleScore.Reset();
        _header.ResetHeader();
        _header.ReloadRecommendRecipe();
        // Goes round the patterns: with three of them, 2 is followed by (2 + 1) % 3 = 0.
        _pattern = (_pattern + 1) % PuzzleConstant.PatternSet.Length;
        _isPatternChange = true;
        SetSize(PuzzleConstant.PatternSet[_pattern]);
        PuzzleValue<PuzzleKey>.Add(PuzzleKey.Stage, 1, int.MaxValue);
        Board.CreateMap(_puzzleData.PuzzleBoard);
        view.Regenerate(Board, initEffect: true);
    }

    public void ChangeBoard(int[] counts) => ChangeBoard(() => Board.CreateMap(counts, _puzzleData.PuzzleBoard));
    public void ChangeBoardTilt(int[] tilts) => ChangeBoard(() => Board.ChangeMapTilt(tilts, _puzzleData.PuzzleBoard));

    /// <summary>
    /// The change comes as a delegate, so that the view is checked before it runs and redrawn after
    /// it.
    /// </summary>
    void ChangeBoard(Action change)
    {
        if (UIManager.BoardView is not { } view)
            return;
        change();
        view.Regenerate(Board, initEffect: true);
    }

    public void MissionComplete() { }
}
