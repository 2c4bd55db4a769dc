/*
 * Lets the player choose a cell and then one of its neighbours, and swaps the two. Each tap goes
 * to OnTapAdjacentExchangeCell: a tap on a neighbour of the chosen cell confirms, any other makes
 * a new selection. selectCell, adjacentCells, the glow list and the cancellation source together
 * describe the current selection, so they have to be replaced together, the old animation being
 * cancelled first. After the flight ExchangeCells does the real swap, and
 * AdjacentExchangeCellConfirm clears the selection and ends the waiting for taps.
 */
using Multilingual;
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Mewkin2.Puzzle;

// Two neighbours change places.
public sealed partial class PuzzleSkill
{
    const float NeighbourDelay = 0.1f;

    readonly List<ParticleEffect> adjacentEffectList = [];
    CanvasUIPuzzleCell[] adjacentCells = [];
    CancellationTokenSource? adjacentSelectCts;

    async Task AdjacentExchangeCell(CancellationToken token)
    {
        // Taken before the first tap, so that AddProcess can record the board as it was.
        var prevMap = board.Map.Copy();
        UI.BGFadeOut(color: Config.FadeColor);
        await TakeTaps(OnTapAdjacentExchangeCell, () =>
        {
            CancelAdjacentExchangeCellSelectAnim();
            (selectCell, adjacentCells) = (null, []);
        }, token);
        bootParam.OnComplete(null);
        AddProcess(SkillType.AdjacentExchange, prevMap);
    }

    void OnTapAdjacentExchangeCell(CanvasUIPuzzleCell tapCell, Action onComplete)
    {
        if (selectCell is { } chosen && adjacentCells.Contains(tapCell))
        {
            bootParam.OnSelectFinish();
            Act(AnimationType.SkillAdjacentExchangeConfirm);
            // No more taps from here on: the flight takes time and works on these two cells.
            SetTaps(null);
            // Only the animations stop here; selectCell and adjacentCells stay set until
            // AdjacentExchangeCellConfirm.
            CancelAdjacentExchangeCellSelectAnim();
            PlayAdjacentExchangeCellExchangeAnim(chosen, tapCell, () => AdjacentExchangeCellConfirm(onComplete)).Forget();
            SoundEffects.Play(SE_ID.PuzzleSkill_AdjacentExchange_Confirm);
            return;
        }
        // The message comes with the first selection only. On later ones the old animation is
        // cancelled, and that must happen before the fields change, because the cancelling reads
        // them to know which cells to float out.
        if (selectCell is null)
            header.ShowMewkinMessageBalloon(Text(TextIdPuzzleUI.Mewkin_Message_Skill_AdjacentExchange_Do));
        else
            CancelAdjacentExchangeCellSelectAnim();
        (selectCell, adjacentCells) = (tapCell, GetAdjacentCells(tapCell));
        adjacentSelectCts = new CancellationTokenSource();
        PlayAdjacentExchangeCellSelectAnim(adjacentSelectCts.Token).Forget();
        SoundEffects.Play(SE_ID.PuzzleSkill_AdjacentExchange_Select);
    }

    /// <summary>
    /// At the edge of the board some neighbours have no cell; OfType leaves them out.
    /// </summary>
    CanvasUIPuzzleCell[] GetAdjacentCells(CanvasUIPuzzleCell targetCell)
        => [.. targetCell.Position.Neighbours().Select(CellAt).OfType<CanvasUIPuzzleCell>()];

    /// <summary>
    /// Runs without a break up to the wait, so the glows are in the list before another tap can
    /// cancel them. The chosen cell rises first, its neighbours after NeighbourDelay.
    /// </summary>
    async Task PlayAdjacentExchangeCellSelectAnim(CancellationToken token)
    {
        foreach (var neighbour in adjacentCells)
            if (effectManager.PlayOneShotForUI(
                EffectId.Puzzle_Exchange_BGGlow, neighbour.Transform.Parent, neighbour.Transform.Position,
                isWorld: true) is { } glow)
            {
                Fit(glow);
                glow.Transform.SiblingIndex = 1;
                adjacentEffectList.Add(glow);
            }
        Float(selectCell!);
        await Wait.Seconds(NeighbourDelay, token);
        Array.ForEach(adjacentCells, Float);

        void Float(CanvasUIPuzzleCell cell) => cell.PlayTween(CellAnim.FloatingIn, () =>
        {
            // A cancelled selection must not go on to the idle tween, or it would take over from
            // FloatingOut.
            if (!token.IsCancellationRequested)
                cell.PlayTween(CellAnim.FloatingIdle);
        });
    }

    /// <summary>
    /// Can be called without a selection: the source and the cell may be null and the lists empty.
    /// It leaves selectCell and adjacentCells for the caller to reset.
    /// </summary>
    void CancelAdjacentExchangeCellSelectAnim()
    {
        adjacentSelectCts?.Cancel();
        adjacentSelectCts = null;
        StopNeighbourGlow();
        selectCell.OrNull()?.PlayTween(CellAnim.FloatingOut);
        foreach (var neighbour in adjacentCells)
            neighbour.PlayTween(CellAnim.FloatingOut);
    }

    void StopNeighbourGlow()
    {
        foreach (var glow in adjacentEffectList)
        {
            glow.OrNull()?.Stop();
            glow.OrNull()?.Clean();
        }
        adjacentEffectList.Clear();
    }

    /// <summary>They fly past each other in a bow, above all the others.</summary>
    async Task PlayAdjacentExchangeCellExchangeAnim(CanvasUIPuzzleCell cellA, CanvasUIPuzzleCell cellB, Action onComplete)
    {
        var isUpright = cellA.Position.x == cellB.Position.x;
        var (pieceEffects, trails) = (new List<ParticleEffect>(), new List<ParticleEffect>());
        // Dressed before the cells change parent, so the back effect goes under the board's parent
        // and not under the effect root.
        Dress(cellA);
        Dress(cellB);
        var isOver = false;
        cellA.PlayTween(CellAnim.ExchangeAdjacent, () => isOver = true);
        cellB.PlayTween(CellAnim.ExchangeAdjacent);
        // Places are read while both cells still have their old parent; moving the first would
        // shift the second. One home serves for both.
        var (home, placeA, placeB) = (cellA.Transform.Parent, cellA.Transform.SiblingIndex, cellB.Transform.SiblingIndex);
        cellA.Transform.SetParent(effectManager.PieceRootObj.Transform);
        cellB.Transform.SetParent(effectManager.PieceRootObj.Transform);
        await Wait.Seconds(Config.AdjacentExchangeWaitDelay);
        var (startA, startB) = (cellA.Transform.Position, cellB.Transform.Position);
        var isAFirst = isUpright ? cellA.Position.y < cellB.Position.y : cellA.Position.x < cellB.Position.x;
        // The bow depends on the places, not on which cell was tapped first. For cells side by
        // side the one with the smaller x flies over the top; for cells one above the other the
        // one with the smaller y swings to the left.
        var side = (isUpright ? -Vector3.UnitX : Vector3.UnitY) * (isAFirst ? 1 : -1) * Engine.UI.Canvas.ScaleAt(cellA.Transform);
        await Tweens.FromTo(0f, 1f, Config.AdjacentExchangeTime, Fly).Ease(Ease.Linear).EndWith(cellA);
        cellB.Transform.SetParent(home);
        cellB.Transform.SiblingIndex = placeB;
        cellA.Transform.SetParent(home);
        cellA.Transform.SiblingIndex = placeA;
        // Waits for the tween of cellA and for all front and back effects. An effect that is no
        // longer alive counts as finished, otherwise the wait could hang.
        await Wait.Until(() => isOver && pieceEffects.TrueForAll(static effect => !effect.IsAlive() || !effect.IsPlaying));
        trails.ForEach(static trail => trail.OrNull()?.Stop());
        (cellA.Transform.Position, cellB.Transform.Position) = (startA, startB);
        // The flight moved only the picture. Both cells have just been set back to their own
        // places, and the exchange now swaps the pieces they hold; without the reset the swap
        // would show twice.
        ExchangeCells(cellA, cellB);
        onComplete();

        void Fly(float share)
        {
            // Clamped so that the curve can't carry a piece past its goal. With way at 0.5 both
            // are at the midpoint, and the opposite bows keep them apart.
            var way = Math.Clamp(Config.AdjacentExchangeMoveCurve.Evaluate(share), 0f, 1f);
            var bow = side * Config.AdjacentExchangeParabolicCurve.Evaluate(share);
            cellA.Transform.Position = Vector3.Lerp(startA, startB, way) + bow;
            cellB.Transform.Position = Vector3.Lerp(startB, startA, way) - bow;
        }

        // Adds front, back and trail. Each may fail to play and is then left out. Front and back
        // are waited for at the end, while trails are kept apart because they are stopped by hand.
        void Dress(CanvasUIPuzzleCell cell)
        {
            if (effectManager.PlayOneShotForUI(
                EffectId.Puzzle_Exchange_Piece_Front, cell.FrontSideRoot, Vector3.Zero, isWorld: false) is { } front)
            {
                PuzzleEffectManager.ShowPiece(front.Owner, EffectId.Puzzle_Exchange_Piece_Front, cell.GetIconSprite());
                pieceEffects.Add(front);
            }
            if (effectManager.PlayOneShotForUI(
                EffectId.Puzzle_Exchange_Piece_Back, cell.Transform.Parent, cell.Transform.Position, isWorld: true) is { } back)
            {
                Fit(back);
                back.Transform.SiblingIndex = 3;
                pieceEffects.Add(back);
            }
            if (effectManager.PlayOneShotForUI(
                EffectId.Puzzle_Exchange_Piece_Trail, cell.Transform, Vector3.Zero, isWorld: false) is { } trail)
            {
                Fit(trail);
                // The trail is turned by 90 degrees when the cells lie one above the other, to
                // follow the flight.
                trail.Transform.LocalEuler = new Vector3(0, 0, isUpright ? 90 : 0);
                trail.Transform.SetAsFirstSibling();
                trails.Add(trail);
            }
        }
    }

    /// <summary>
    /// The selection is emptied before onComplete, so a clean-up that follows finds no cells to
    /// float out again.
    /// </summary>
    void AdjacentExchangeCellConfirm(Action onComplete)
    {
        StopNeighbourGlow();
        (selectCell, adjacentCells) = (null, []);
        onComplete();
    }
}
