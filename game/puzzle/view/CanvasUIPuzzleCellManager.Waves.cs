using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// A group goes in waves, from the piece that was tapped outwards.
public sealed partial class CanvasUIPuzzleCellManager
{
    async Task RadialDelete(DeleteInfo info, bool finishDelete, CancellationToken token)
    {
        if (GetCell(info.TapPosition) is not { } tapped)
            return;
        var (piece, isItem, config) = (tapped.Piece, tapped.Piece.IsItem, Data.PuzzleConfig);
        var (interval, slowing, effectId) = PaceOf(tapped);
        var share = new ItemShare(StepsOf(piece)?.GetPieceReward(info.DeleteCount)?.Reward.Amount ?? 0, info.DeleteCount);
        var rating = config.GetLinkRatingIndex(info.DeleteCount);
        var scale = isItem ? BeginItems(info.DeleteCount, rating) : null;
        var (wave, removed, seen, pace) = (new List<CanvasUIPuzzleCell> { tapped }, new List<CanvasUIPuzzleCell>(), new HashSet<CanvasUIPuzzleCell> { tapped }, new StepPace());
        var (isRated, isLastGone) = (false, piece.PuzzlePieceType != PuzzlePieceType.Other);
        var position = Flat(tapped.Transform.Position);
        try
        {
            while (wave.Count > 0)
            {
                var next = new List<CanvasUIPuzzleCell>();
                foreach (var cell in wave)
                {
                    if (effectId != 0)
                        PlayOn(cell, effectId);
                    if (isItem && !PuzzlePass.IsProblem)
                    {
                        Effects.CreateItemRadialEffect(cell, info.DeleteCount, share.Next());
                        Effects.SortCreateItem(_boardData);
                        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
                    }
                    else
                        Effects.WaitClearEffect(token).Forget();
                    if (piece.PuzzlePieceType == PuzzlePieceType.Coin && !PuzzlePass.IsProblem)
                        Effects.PlayCoinDelete(Flat(cell.Transform.Position));
                    next.AddRange(GetConnectQuadrangleCells(cell).Where(seen.Add));
                    cell.SetEffect(false);
                    removed.Add(cell);
                    if (piece.PuzzlePieceType != PuzzlePieceType.Other)
                        cell.Owner.SetActive(false);
                    else if (removed.Count >= info.DeleteCount)
                        cell.PlayTween(CellAnim.DeleteOther, () => isLastGone = true);
                    else
                        cell.PlayTween(CellAnim.DeleteOther);
                }
                if (isItem && !PuzzlePass.IsProblem)
                {
                    Effects.PlayPieceDeleteCount(position, removed.Count, token).Forget();
                    if (!isRated && removed.Count >= config.CreateItemRatingEffectCoef * info.DeleteCount)
                    {
                        isRated = true;
                        Effects.PlayPieceDeleteCountFinish(position, removed.Count, info.DeleteCount, token).Forget();
                        Effects.PlayCreateItemRatingEffect(share.Amount, position);
                        Effects.PlayBoardEdgeEffect(removed.Count);
                    }
                }
                wave = next;
                if (wave.Count > 0 && await pace.Next(interval, token))
                    interval *= slowing;
            }
        }
        finally
        {
            scale?.Release(false);
        }
        if (isItem)
            SoundEffects.Play(SE_ID.Puzzle_Rating[rating]);
        else if (piece.PuzzlePieceType == PuzzlePieceType.Coin)
            await Wait.Seconds(config.CoinDeleteFallWait, token);
        // A piece whose motion somebody stopped tells nothing.
        await Wait.Until(() => isLastGone || removed.TrueForAll(static cell => cell._animation.PlayingSequnece is not { IsActive: true }), token);
        if (finishDelete)
            removed.ForEach(PutAway);
    }

    /// <summary>How long between two waves, how that shortens, and what is seen of each piece.</summary>
    (float Interval, float Slowing, int EffectId) PaceOf(CanvasUIPuzzleCell tapped)
    {
        var config = Data.PuzzleConfig;
        return (PuzzlePass.IsProblem, tapped.Piece.PuzzlePieceType, tapped.Piece.IsItem) switch
        {
            (true, _, var isItem) => (config.DeleteOtherAnimDelay, config.DeleteOtherAnimOffsetCoef, isItem ? EffectId.Puzzle_PieceDelete : PuzzleEffectManager.GetDeleteOtherPiece(tapped)),
            (_, PuzzlePieceType.Coin, _) => (config.CreateCoinAnimDelay, config.CreateCoinAnimOffsetCoef, EffectId.Puzzle_CoinPieceDelete),
            (_, PuzzlePieceType.Other, _) => (config.DeleteOtherAnimDelay, config.DeleteOtherAnimOffsetCoef, PuzzleEffectManager.GetDeleteOtherPiece(tapped)),
            (_, _, true) => (config.CreateItemAnimDelay, config.CreateItemAnimOffsetCoef, 0),
            _ => (config.CreateCoinAnimDelay, config.CreateCoinAnimOffsetCoef, EffectId.Puzzle_PieceDelete),
        };
    }

    /// <summary>The larger the group, the higher a tone climbs while it goes.</summary>
    static AudioHandler? BeginItems(int count, int rating)
    {
        Effects.SetPieceDeletePosRoot(count);
        return rating >= 2 && SoundManager.IsValid ? SoundManager.I.SE.Play(SE_ID.Puzzle_Piece_Delete_Scale[rating - 2], AudioSEController.DefaultOption with { isLoop = true }) : null;
    }

    /// <summary>When a group brings fewer items than it has pieces, they are spread evenly over them.</summary>
    sealed class ItemShare(int amount, int pieces)
    {
        int owed;

        public int Amount => amount;

        public bool Next()
        {
            if (amount >= pieces)
                return true;
            owed += amount;
            if (owed < pieces)
                return false;
            owed -= pieces;
            return true;
        }
    }

    List<CanvasUIPuzzleCell> GetConnectQuadrangleCells(CanvasUIPuzzleCell cell)
    {
        var found = new List<CanvasUIPuzzleCell>(4);
        ConnectCell(found, cell.Piece.PuzzlePieceId, cell.Position + BoardPosition.Right);
        ConnectCell(found, cell.Piece.PuzzlePieceId, cell.Position + BoardPosition.Left);
        ConnectCell(found, cell.Piece.PuzzlePieceId, cell.Position + BoardPosition.Up);
        ConnectCell(found, cell.Piece.PuzzlePieceId, cell.Position + BoardPosition.Down);
        return found;
    }

    bool ConnectCell(List<CanvasUIPuzzleCell> found, int pieceId, BoardPosition position)
    {
        if (GetCell(position) is not { } cell || cell.Piece.PuzzlePieceId != pieceId)
            return false;
        found.Add(cell);
        return true;
    }
}
