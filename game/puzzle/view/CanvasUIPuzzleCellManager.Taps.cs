/*
 * Turns taps on pieces into a selection and then into a move of the model. ClickCell goes to
 * Choose for a new group and to Confirm when the tapped place lies in the remembered one. The
 * group is kept as positions in _connectCells, and ForEachSelected looks up their views anew for
 * each effect or motion.
 */
namespace Mewkin2.Puzzle;

// The first tap shows a group, the second one takes it.
public sealed partial class CanvasUIPuzzleCellManager
{
    CanvasUIPuzzleCell? _selectCell;
    List<BoardPosition>? _connectCells;
    bool _isClickBlock;

    public CanvasUIPuzzleCell? SelectCell => _selectCell;

    void ClickCell(CanvasUIPuzzleCell cell)
    {
        if (_isClickBlock || !IsReady)
            return;
        if (_selectCell is not null && _connectCells is not null && _connectCells.Contains(cell.Position))
            Confirm(cell, _connectCells);
        else
            Choose(cell);
    }

    void Confirm(CanvasUIPuzzleCell cell, List<BoardPosition> group)
    {
        // A group below the minimum still reaches Board.TapCell, but it only plays the touch
        // motion and leaves the board open to taps.
        var isEnough = group.Count >= Data.PuzzleConfig.DeleteMinCount;
        // Items keep their shine until each of them goes.
        if (!_selectCell!.Piece.IsItem || !isEnough)
            SetEffect(false);
        Header.PieceUnselect();
        _isClickBlock = isEnough && !Board.IsFinish;
        if (!isEnough)
            PlayConnectCellTouchTween(isPlayIdle: false);
        // Cleared only after the effects above, which need the positions; the next tap therefore
        // chooses afresh.
        _connectCells = null;
        Board.TapCell(cell);
    }

    void Choose(CanvasUIPuzzleCell cell)
    {
        // The old group must be cleaned up before its positions are overwritten, or its views
        // would keep shining.
        SetEffect(false);
        StopConnectCellTween();
        (_selectCell, _connectCells) = (cell, Board.GetConnectCells(cell));
        SetEffect(true);
        PlayConnectCellTouchTween(isPlayIdle: true);
        Header.PieceSelect(_connectCells.Count, cell.Piece, _rewardInfoList);
        SoundEffects.Play(SE_ID.Puzzle_Piece_Select);
    }

    /// <param name="isTapBackground">The player tapped beside the board: what shines because all is joined goes on.</param>
    public void SelectDisable(bool isTapBackground)
    {
        SetEffect(false);
        StopConnectCellTween();
        if (!isTapBackground)
            StopMainAllConnectEffect();
        (_selectCell, _connectCells) = (null, null);
        Header.PieceUnselect();
    }

    void SetEffect(bool enable) => ForEachSelected(cell => cell.SetEffect(enable, Board.PieceScale));
    void StopConnectCellTween() => ForEachSelected(static cell => cell.StopTween());

    void PlayConnectCellTouchTween(bool isPlayIdle)
        => ForEachSelected(cell => cell.PlayTween(CellAnim.Touch, isPlayIdle ? () => cell.PlayTween(CellAnim.TouchIdle) : null));

    void ForEachSelected(Action<CanvasUIPuzzleCell> act)
    {
        foreach (var position in _connectCells ?? [])
            if (GetCell(position) is { } cell)
                act(cell);
    }

    /// <summary>Shows the player the largest group.</summary>
    void TapLargestGroup()
    {
        if (Board.GetBestPositions() is not [var first, ..] || GetCell(first) is not { } cell)
            return;
        // Without dropping the selection first, a second press would find the group already chosen
        // and confirm it.
        SelectDisable(isTapBackground: true);
        ClickCell(cell);
    }
}
