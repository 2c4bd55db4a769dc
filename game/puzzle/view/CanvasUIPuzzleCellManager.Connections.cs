/*
 * Celebrates main pieces that come to lie together. After a delete, MainConnectAppeal works out
 * from the falls and slides which groups are newly joined and plays a short show on them.
 * CheckMainAllConnect then decides whether all main pieces form one group and keeps a lasting glow
 * on them, remembered in allConnectEffectList. The show puts that glow out first, so the check has
 * to follow it to light it again.
 */
namespace Mewkin2.Puzzle;

// The pieces that the ticket is about find together.
public sealed partial class CanvasUIPuzzleCellManager
{
    readonly List<ParticleEffect> allConnectEffectList = [];
    CancellationTokenSource? mainConnectCts;

    /// <summary>Whatever has found together now, nobody can take it any more.</summary>
    bool IsOutOfMoves => PuzzlePass.IsExistStepLimit && _probrem is { CurrentStep: <= 0 };

    /// <summary>Shows where this move has joined main pieces.</summary>
    async Task MainConnectAppeal(DeleteInfo info, CancellationToken token)
    {
        if (IsOutOfMoves || MainPiece is not { } main)
            return;
        var joined = new List<CanvasUIPuzzleCell>();
        // MoveFrom and MoveTo run in parallel: the same index is one piece before and after its
        // fall.
        for (var i = 0; i < info.MoveTo.Count; i++)
            if (Board.Map.Holds(info.MoveTo[i], main.PuzzlePieceId) && GetCell(info.MoveTo[i]) is { } cell
                && HasJoinedByFalling(info, Board.GetConnectCells(cell)))
                joined.Add(cell);
        // Sliding moves whole columns, so new neighbours arise at the seam. Only the target column
        // of the first slide is looked at, for groups that reach further left.
        if (info.MoveX is [var (_, to), ..])
            for (var y = 0; y < Board.Map.Rows(); y++)
                if (Board.Map.Holds(new(to, y), main.PuzzlePieceId) && GetCell(new(to, y)) is { } cell
                    && Board.GetConnectCells(cell).Exists(at => at.x < to))
                    joined.Add(cell);
        // Two joined pieces may belong to the same group, so the fields are made distinct before
        // they are counted against the initial number.
        var cells = joined.SelectMany(Board.GetConnectCells).Distinct().Select(at => GetCell(at)).OfType<CanvasUIPuzzleCell>().ToArray();
        if (cells.Length == 0)
            return;
        StopMainAllConnectEffect();
        ShowJoined(cells, isAll: cells.Length == Board.GetInitialPieceCount(main.PuzzlePieceId));
        await Wait.Seconds(Data.PuzzleConfig.MainPieceAllConnectTime, token);
    }

    /// <summary>Those that fell together were together before.</summary>
    static bool HasJoinedByFalling(DeleteInfo info, List<BoardPosition> group)
    {
        // Collects how far each fallen member dropped. Drops of 2, 2, 2 mean that the group moved
        // as one and isn't new; 2, 2, 3, or a member that didn't fall at all, means that it has
        // just met.
        var falls = group.Select(at => info.MoveTo.IndexOf(at)).Where(static index => index >= 0)
            .Select(index => info.MoveFrom[index].y - info.MoveTo[index].y).ToArray();
        return group.Count > 1 && (falls.Length < group.Count || falls.Distinct().Skip(1).Any());
    }

    void ShowJoined(IEnumerable<CanvasUIPuzzleCell> cells, bool isAll)
    {
        foreach (var cell in cells)
        {
            cell.PlayTween(isAll ? CellAnim.MainNoticeAll : CellAnim.MainNotice);
            Shine(cell, cell.FrontSideRoot, isAll ? EffectId.Puzzle_MainPiece_ConnectAll : EffectId.Puzzle_MainPiece_Connect);
        }
        SoundEffects.Play(isAll ? SE_ID.Puzzle_Piece_MainAllConnect : SE_ID.Puzzle_Piece_MainConnect);
    }

    ParticleEffect? Shine(CanvasUIPuzzleCell cell, Transform under, int effectId)
    {
        var effect = Effects.PlayOneShotForUI(effectId, under, cell.Transform.Position, isWorld: true);
        if (effect is not null)
            effect.Transform.LocalScale = new Vector3(Board.PieceScale);
        return effect;
    }

    /// <summary>True when all main pieces form one group, which then glows.</summary>
    public async Task<bool> CheckMainAllConnect(bool isShowConnect, CancellationToken token = default)
    {
        if (!IsReady || IsOutOfMoves || GetMainPieces() is not [var first, ..] cells)
        {
            StopMainAllConnectEffect();
            return false;
        }
        // The group is measured against the number at the start of the game, not against what is
        // left.
        if (Board.GetConnectCells(first).Count != Board.GetInitialPieceCount(first.Piece.PuzzlePieceId))
        {
            mainConnectCts?.Cancel();
            mainConnectCts = null;
            StopMainAllConnectEffect();
            return false;
        }
        if (isShowConnect)
        {
            mainConnectCts?.Cancel();
            // The show ends early when the caller cancels, the board is destroyed, or a later
            // check takes its place.
            var showing = mainConnectCts = CancellationTokenSource.CreateLinkedTokenSource(token, DestroyToken);
            StopMainAllConnectEffect();
            ShowJoined(cells, isAll: true);
            await Wait.Seconds(Data.PuzzleConfig.MainPieceAllConnectTime, showing.Token);
            mainConnectCts = null;
        }
        // A glow that is already lit stays, so repeated checks don't stack effects on the pieces.
        if (allConnectEffectList.Count == 0)
            foreach (var cell in cells)
                if (Shine(cell, cell.BackSideRoot, EffectId.Puzzle_MainPiece_ConnectAll_Idle) is { } glow)
                    allConnectEffectList.Add(glow);
        return true;
    }

    public void StopMainAllConnectEffect()
    {
        foreach (var glow in allConnectEffectList)
            if (glow.IsAlive())
            {
                // The list may hold effects that have ended by themselves, hence the test for life
                // before each is touched.
                glow.Stop();
                glow.Clean();
            }
        allConnectEffectList.Clear();
    }
}
