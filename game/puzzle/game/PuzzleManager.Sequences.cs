namespace Mewkin2.Puzzle;

// What goes on around the moves, and the way to the board for those who don't know it.
public sealed partial class PuzzleManager
{
    static UIManager UI => UIManager.I;

    /// <summary>Starts a helper as soon as the pieces lie there.</summary>
    public async Task BootSkill(SkillType type, Action onSelectFinish, Action<Action?> onComplete, CancellationToken token)
    {
        if (UIManager.BoardView is not { } view)
            return;
        if (!view.IsReady)
            await Wait.Until(() => view.IsReady, token);
        UI.PuzzleBG.StartSkill(type);
        Board.IsSkill = true;
        _puzzleSkill!.Boot(new PuzzleSkill.BootParam
        {
            SkillType = type, PuzzleCells = view.Cells, OnSelectFinish = onSelectFinish, OnComplete = onComplete,
        }, token).Forget();
        UI.SetClickBackgroundAction(PuzzleSkill.OnClickBackground);
    }

    public void EndSkill(bool isCancel)
    {
        Board.IsSkill = false;
        Board.CheckFinish();
        CheckMainAllConnect(isShowConnect: !isCancel).Forget();
        UI.SetClickBackgroundAction(UIManager.BoardView is { } view ? view.SelectDisable : null);
    }

    public Task<bool> CheckMainAllConnect(bool isShowConnect, CancellationToken token = default)
        => UIManager.BoardView is { } view ? view.CheckMainAllConnect(isShowConnect, token) : Task.FromResult(false);

    /// <summary>Shows the player what this ticket is about.</summary>
    public async Task StartPieceAnimation(Action? onComplete, CancellationToken token)
    {
        if (UIManager.BoardView is not { } view)
            return;
        var config = Data.PuzzleConfig;
        await Wait.Seconds(config.StartFixedPieceDelay, token);
        await Wait.Seconds(config.StartMainPieceAnimDelay - config.StartFixedPieceDelay, token);
        var main = view.GetMainPieces();
        foreach (var cell in main)
        {
            cell.PlayTween(CellAnim.StartMainNotice);
            if (_effectManager.PlayOneShotForUI(
                EffectId.Puzzle_Start_MainPiece, cell.FrontSideRoot, Vector3.Zero, isWorld: false) is { } effect)
                effect.Transform.LocalScale = new Vector3(Board.PieceScale);
        }
        if (main is [var first, ..])
        {
            SoundEffects.Play(SE_ID.Puzzle_Start_MainPieceAppeal);
            await Wait.Seconds(first._animation.list[(int)CellAnim.StartMainNotice]?.GetTotalSec() ?? 0, token);
        }
        CheckMainAllConnect(isShowConnect: false, token).Forget();
        onComplete?.Invoke();
    }

    public void StartPieceAnimationEnd()
    {
        if (UIManager.BoardView is { } view)
            UI.SetClickBackgroundAction(view.SelectDisable);
    }

    /// <summary>What is left goes piece by piece, for a point each.</summary>
    public async Task SweepBoard(Action? onComplete, CancellationToken token)
    {
        if (UIManager.BoardView is not { } view)
            return;
        var config = Data.PuzzleConfig;
        await Wait.Seconds(config.SweepStartDelay, token);
        while (view.RandomDelete())
        {
            PuzzleScore.Add(config.SweepPieceScore);
            _header.UpdateScore();
            await Wait.Seconds(_sweepDeleteCount++ < config.SweepHighSpeedChangeCount
                ? config.SweepPieceDeleteDelay
                : config.SweepPieceDeleteHighSpeedDelay, token);
        }
        onComplete?.Invoke();
    }

    public async Task ShowMission(CancellationToken token)
    {
        for (var frame = 0; frame < 4; frame++)
            await Wait.NextFrame(token);
        _header.ShowMission();
    }

    public void StartAutoPlay() => UIManager.BoardView?.StartAutoPlay();
    public void SelectDisable() => UIManager.BoardView?.SelectDisable(isTapBackground: false);

    public void SetFadeBoard(bool enable, bool selectDisable)
    {
        if (enable)
            UIManager.BoardView?.DarkenBoard();
        else
            UIManager.BoardView?.BrightBoard();
        if (selectDisable)
            SelectDisable();
    }

    public void SetActiveRetry() => UIManager.BoardView?.SetActiveRetry();

    public void SetAutoPlayMainByPreference(bool enable)
    {
        if (UIManager.BoardView is { } view)
            view.IsAutoMainByPreference = enable;
    }

    public void SetAutoPlayDeletePoint(CanvasUIPuzzleCellManager.AutoPlayDeletePoint point)
    {
        if (UIManager.BoardView is { } view)
            view.AutoDeletePoint = point;
    }

    public void HiddenAllCells()
    {
        foreach (var cell in GetCells() ?? [])
            cell.SpriteImage.Transform.LocalScale = cell.ItemRoot.Transform.LocalScale = Vector3.Zero;
    }

    public IReadOnlyList<CanvasUIPuzzleCell>? GetCells() => UIManager.BoardView?.Cells;
    public CanvasUIPuzzleCell? GetCellByPosition(BoardPosition position) => UIManager.BoardView?.GetCell(position);
    public List<CanvasUIPuzzleCell> GetCellsByPositions(IEnumerable<BoardPosition> positions)
        => [.. positions.Select(GetCellByPosition).OfType<CanvasUIPuzzleCell>()];
}
