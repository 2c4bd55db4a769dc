/*
 * Works out from a recorded move which cells have shifted and which were deleted, and animates
 * them back. The constructor matches present cells to recorded places by unique id and builds
 * hidden cells for the deleted ones. Show comes first; after it either Confirm, which leaves the
 * cells where Show brought them, or TakeBack, which runs the two directions in reverse order and
 * deletes the rebuilt cells. Each step puts its tasks into running, and Rest waits for them before
 * the next step begins.
 */
namespace Mewkin2.Puzzle;

/// <summary>Shows a move backwards: columns part, pieces rise, and what was gone is there again. The board itself keeps still.</summary>
sealed class Rewind
{
    readonly PuzzleEffectManager effectManager = UIManager.I.EffectManager;
    readonly CanvasUIPuzzleCellManager view;
    readonly List<CanvasUIPuzzleCell> revived = [];
    /// <summary>
    /// Start is the place after the move, Goal the one before it.
    /// </summary>
    readonly (CanvasUIPuzzleCell Cell, BoardPosition Start, BoardPosition Goal)[] moved;
    readonly List<ParticleEffect> undoEffects = [];
    readonly List<Task> running = [];

    static PuzzleSkillConfig Config => Data.PuzzleSkillConfig;

    /// <summary>
    /// Judged by the first revived cell alone; false when nothing was revived.
    /// </summary>
    public bool HasMainPiece => revived is [var first, ..] && first.Piece.PuzzlePieceId == view.MainPiece?.PuzzlePieceId;

    public Rewind(CanvasUIPuzzleCellManager view, PuzzleLocalProcess move)
    {
        this.view = view;
        var map = UIManager.I.Manager.Board.Map;
        // The record is flat, so the present board's columns and rows give it its shape. Both must
        // have the same size.
        var before = Utility.UnflattenArray(move.MapData, map.Columns(), map.Rows());
        var ids = Utility.UnflattenArray(move.PieceUniqueIds, map.Columns(), map.Rows());
        // Ids below 0 are passed over, and if an id comes twice its first place counts.
        var places = new Dictionary<int, BoardPosition>();
        for (var x = 0; x < map.Columns(); x++)
            for (var y = 0; y < map.Rows(); y++)
                if (ids[x, y] >= 0)
                    places.TryAdd(ids[x, y], new(x, y));
        // A cell now at (2, 0) whose id lay at (4, 3) gets that pair as Start and Goal. Cells that
        // did not move, or are not in the record, are left out. The array is filled at once, so
        // Start outlasts the changes Move makes to Position.
        moved = [.. view.Cells.Where(cell => places.TryGetValue(cell.UniqueId, out var goal) && goal != cell.Position)
            .Select(cell => (cell, cell.Position, places[cell.UniqueId]))];
        foreach (var at in move.DeleteCells ?? [])
        {
            var cell = view.CreateCell(before[at.x, at.y], at.x, at.y);
            // The old id comes back too, since a later Rewind matches cells by it.
            cell.UniqueId = ids[at.x, at.y];
            cell.Transform.SetParent(effectManager.PieceRootObj.Transform);
            cell.Owner.SetActive(false);
            revived.Add(cell);
        }
    }

    public async Task Show()
    {
        foreach (var (cell, _, _) in moved)
            Shine(cell);
        Move(Config.UndoSlideDelay, isUpright: false, CellAnim.UndoMoveX, isBack: false);
        // Both directions slide the same AnchoredPosition. Without this rest the second slide
        // would start halfway and fight the first.
        await Rest();
        Move(Config.UndoFallRiseDelay, isUpright: true, CellAnim.UndoMoveY, isBack: false);
        foreach (var cell in revived)
        {
            cell.Owner.SetActive(true);
            running.Add(Revive(cell));
            Shine(cell);
        }
        await Rest();
    }

    async Task Revive(CanvasUIPuzzleCell cell)
    {
        await cell.PlayTweenAsync(CellAnim.UndoRevival);
        // While it revives, the cell hangs under the effect manager's root; only now does it join
        // the other cells.
        cell.Transform.SetParent(view._cellRoot);
        Idle(cell);
    }

    void Shine(CanvasUIPuzzleCell cell)
    {
        if (effectManager.PlayUndoTargetPiece(cell) is { } effect)
            undoEffects.Add(effect);
    }

    static void Idle(CanvasUIPuzzleCell cell) => cell.PlayTweenWithRandomTo(CellAnim.UndoIdle, Config.UndoIdleTweenRandomDelay);

    async Task Rest()
    {
        await Task.WhenAll(running);
        running.Clear();
    }

    /// <summary>Along one direction only; those that are there already keep still.</summary>
    void Move(float duration, bool isUpright, CellAnim motion, bool isBack)
    {
        foreach (var (cell, start, goal) in moved)
        {
            var to = isBack ? start : goal;
            // A cell going from (2, 0) to (4, 3) passes (4, 0). One that is already in the right
            // column skips the sideways part.
            if (isUpright ? cell.Position.y == to.y : cell.Position.x == to.x)
                continue;
            // Position takes the new value before the slide starts, because the slide's end is
            // worked out from it.
            cell.Position = isUpright ? cell.Position with { y = to.y } : cell.Position with { x = to.x };
            cell.StopTravel();
            running.Add(Slide(cell, view.CellPosition(cell.Position), duration));
            running.Add(Bend(cell, motion, isBack));
        }
    }

    static async Task Slide(CanvasUIPuzzleCell cell, Vector2 to, float duration)
        => await Tweens.FromTo(cell.Rect.AnchoredPosition, to, duration, place => cell.Rect.AnchoredPosition = place)
            .Ease(Ease.InCubic).EndWith(cell);

    static async Task Bend(CanvasUIPuzzleCell cell, CellAnim motion, bool isBack)
    {
        await cell.PlayTweenAsync(motion);
        // On the way back no idle motion follows, as the next step or the end of TakeBack takes
        // over.
        if (!isBack)
            Idle(cell);
    }

    /// <summary>
    /// Changes looks only; Undo sets the map afterwards.
    /// </summary>
    public void Confirm()
    {
        ReturnEffects();
        foreach (var cell in revived.Concat(moved.Select(static move => move.Cell)))
        {
            cell.PlayTween(CellAnim.UndoConfirm);
            effectManager.PlayUndoConfirmPiece(cell);
        }
    }

    /// <summary>The player has thought better of it.</summary>
    public async Task TakeBack()
    {
        foreach (var cell in revived)
        {
            cell.Transform.SetParent(effectManager.PieceRootObj.Transform);
            cell.PlayTween(CellAnim.UndoCancelRevival);
        }
        Move(Config.UndoFallRiseDelay, isUpright: true, CellAnim.UndoCancelMoveY, isBack: true);
        await Rest();
        Move(Config.UndoSlideDelay, isUpright: false, CellAnim.UndoCancelMoveX, isBack: true);
        await Rest();
        // Deleted only after both directions are done, so the revived cells can play their leaving
        // motion meanwhile.
        foreach (var cell in revived)
        {
            cell.Transform.SetParent(view._cellRoot);
            view.DeleteCell(cell);
            cell.Owner.SetActive(false);
        }
        foreach (var (cell, _, _) in moved)
            cell.InitTween();
        ReturnEffects();
    }

    void ReturnEffects()
    {
        foreach (var effect in undoEffects)
            if (effect.IsAlive())
            {
                effect.Clean();
                effectManager.Return(effect, isChangeParent: true);
            }
        // Emptied so that no effect is returned twice.
        undoEffects.Clear();
    }
}
