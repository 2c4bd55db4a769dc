/*
 * Removes a tapped group in rings, as a breadth-first search over neighbouring views with the same
 * piece id. RadialDelete builds a LeavingGroup, which holds the state of one deletion, and Leave
 * alternates between removing a wave and waiting for the next. PaceOf sets the rhythm and effect,
 * while ItemShare decides which pieces bring an item. The views stay in _cells until the end, and
 * are put away only when finishDelete is set.
 */
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// A group goes in waves, from the piece that was tapped outwards.
public sealed partial class CanvasUIPuzzleCellManager
{
    async Task RadialDelete(DeleteInfo info, bool finishDelete, CancellationToken token)
    {
        if (GetCell(info.TapPosition) is not { } tapped)
            return;
        var group = new LeavingGroup(this, info, tapped, token);
        await group.Leave();
        if (finishDelete)
            group.Removed.ForEach(PutAway);
    }

    sealed class LeavingGroup(CanvasUIPuzzleCellManager board, DeleteInfo info, CanvasUIPuzzleCell tapped, CancellationToken token)
    {
        readonly PuzzlePieceType type = tapped.Piece.PuzzlePieceType;
        readonly bool isItem = tapped.Piece.IsItem, bringsItems = tapped.Piece.IsItem && !board.PuzzlePass.IsProblem;
        readonly (float Interval, float Slowing, int EffectId) pace = board.PaceOf(tapped);
        /// <summary>
        /// The amount is zero when no reward is found for this count, and then Next refuses each
        /// piece.
        /// </summary>
        readonly ItemShare share = new(
            board.StepsOf(tapped.Piece)?.GetPieceReward(info.DeleteCount)?.Reward.Amount ?? 0, info.DeleteCount);
        readonly Vector2 position = Flat(tapped.Transform.Position);
        bool isRated;

        /// <summary>Pieces that are neither items nor coins shrink, and the last of them is waited for.</summary>
        bool isLastGone = tapped.Piece.PuzzlePieceType != PuzzlePieceType.Other;

        public List<CanvasUIPuzzleCell> Removed { get; } = [];

        public async Task Leave()
        {
            var rating = Data.PuzzleConfig.GetLinkRatingIndex(info.DeleteCount);
            var scale = isItem ? BeginItems(info.DeleteCount, rating) : null;
            try
            {
                // The tapped view is marked as seen from the start. In a row of five tapped in the
                // middle, the waves hold 1, 2 and 2 pieces.
                var (seen, steps, interval) = (new HashSet<CanvasUIPuzzleCell> { tapped }, new StepPace(), pace.Interval);
                List<CanvasUIPuzzleCell> wave = [tapped];
                while (wave.Count > 0)
                {
                    wave.ForEach(Remove);
                    if (bringsItems)
                        ShowCount();
                    // Add returns false for a view already seen, so a neighbour shared by two
                    // pieces joins the wave once and the search comes to an end.
                    wave = [.. wave.SelectMany(board.GetConnectQuadrangleCells).Where(seen.Add)];
                    // The interval changes only after a real wait, not for steps gathered in one
                    // frame. With 0.1 and a factor of 0.9 the waits are 0.1, 0.09 and 0.081. After
                    // the last wave there is no wait.
                    if (wave.Count > 0 && await steps.Next(interval, token))
                        interval *= pace.Slowing;
                }
            }
            finally
            {
                // The tone loops, so it has to be released here even when a cancelled wait leaves
                // the loop by an exception.
                scale?.Release(false);
            }
            if (isItem)
                SoundEffects.Play(SE_ID.Puzzle_Rating[rating]);
            else if (type == PuzzlePieceType.Coin)
                await Wait.Seconds(Data.PuzzleConfig.CoinDeleteFallWait, token);
            // A piece whose motion somebody stopped tells nothing.
            await Wait.Until(
                () => isLastGone || Removed.TrueForAll(static cell => cell._animation.PlayingSequnece is not { IsActive: true }), token);
        }

        void Remove(CanvasUIPuzzleCell cell)
        {
            if (pace.EffectId != 0)
                board.PlayOn(cell, pace.EffectId);
            if (bringsItems)
            {
                Effects.CreateItemRadialEffect(cell, info.DeleteCount, share.Next());
                Effects.SortCreateItem(board._boardData);
                VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
            }
            else
                Effects.WaitClearEffect(token).Forget();
            if (type == PuzzlePieceType.Coin && !board.PuzzlePass.IsProblem)
                Effects.PlayCoinDelete(Flat(cell.Transform.Position));
            cell.SetEffect(false);
            Removed.Add(cell);
            // A piece of type Other must stay active to be seen shrinking; the rest vanish at
            // once. The view is already in Removed, so the count reaches DeleteCount on the last
            // piece, and that one gets the callback.
            if (type == PuzzlePieceType.Other)
                cell.PlayTween(CellAnim.DeleteOther, Removed.Count >= info.DeleteCount ? () => isLastGone = true : null);
            else
                cell.Owner.SetActive(false);
        }

        void ShowCount()
        {
            Effects.PlayPieceDeleteCount(position, Removed.Count, token).Forget();
            // Runs once per wave, but the closing effects come only once, on the first wave that
            // reaches the share: with 0.5 and 9 pieces, at 5 or more.
            if (isRated || Removed.Count < Data.PuzzleConfig.CreateItemRatingEffectCoef * info.DeleteCount)
                return;
            isRated = true;
            Effects.PlayPieceDeleteCountFinish(position, Removed.Count, info.DeleteCount, token).Forget();
            Effects.PlayCreateItemRatingEffect(share.Amount, position);
            Effects.PlayBoardEdgeEffect(Removed.Count);
        }
    }

    /// <summary>How long between two waves, how that shortens, and what is seen of each piece.</summary>
    (float Interval, float Slowing, int EffectId) PaceOf(CanvasUIPuzzleCell tapped)
    {
        var config = Data.PuzzleConfig;
        // The first matching arm wins: a problem overrides the piece type, and Coin and Other are
        // settled before the item flag is looked at. The effect id 0 tells Remove to play none.
        return (PuzzlePass.IsProblem, tapped.Piece.PuzzlePieceType, tapped.Piece.IsItem) switch
        {
            (true, _, var isItem) => (
                config.DeleteOtherAnimDelay, config.DeleteOtherAnimOffsetCoef,
                isItem ? EffectId.Puzzle_PieceDelete : PuzzleEffectManager.GetDeleteOtherPiece(tapped)),
            (_, PuzzlePieceType.Coin, _) => (config.CreateCoinAnimDelay, config.CreateCoinAnimOffsetCoef, EffectId.Puzzle_CoinPieceDelete),
            (_, PuzzlePieceType.Other, _) => (
                config.DeleteOtherAnimDelay, config.DeleteOtherAnimOffsetCoef, PuzzleEffectManager.GetDeleteOtherPiece(tapped)),
            (_, _, true) => (config.CreateItemAnimDelay, config.CreateItemAnimOffsetCoef, 0),
            _ => (config.CreateCoinAnimDelay, config.CreateCoinAnimOffsetCoef, EffectId.Puzzle_PieceDelete),
        };
    }

    /// <summary>The larger the group, the higher a tone climbs while it goes.</summary>
    static AudioHandler? BeginItems(int count, int rating)
    {
        Effects.SetPieceDeletePosRoot(count);
        // The scale sounds begin at rating 2, which takes index 0; lower ratings return null. The
        // caller owns the handle and must release it.
        return rating >= 2 && SoundManager.IsValid
            ? SoundManager.I.SE.Play(SE_ID.Puzzle_Piece_Delete_Scale[rating - 2], AudioSEController.DefaultOption with { isLoop = true })
            : null;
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
            // Each piece adds the amount, and an item is due when the sum reaches the piece count.
            // With 2 items for 5 pieces the sum runs 2, 4, 6, 3, 5, so the third and fifth bring
            // one. What is left over always stays below the piece count.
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
        foreach (var position in cell.Position.Neighbours())
            ConnectCell(found, cell.Piece.PuzzlePieceId, position);
        return found;
    }

    bool ConnectCell(List<CanvasUIPuzzleCell> found, int pieceId, BoardPosition position)
    {
        // Compares the id and not the type, so two different pieces of one type don't join. A
        // place without a view, such as one beyond the edge, fails here too.
        if (GetCell(position) is not { } cell || cell.Piece.PuzzlePieceId != pieceId)
            return false;
        found.Add(cell);
        return true;
    }
}
