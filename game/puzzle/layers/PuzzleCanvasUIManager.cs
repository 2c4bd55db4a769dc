/*
 * Pushes the board through UIManager with the data of the game that begins, and the closing text
 * when the game finishes; Reset does nothing here.
 */
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>Opens the board whenever a game begins.</summary>
public sealed class PuzzleCanvasUIManager : Component, IInGameSeq
{
    void IInGameSeq.Reset() { }

    public void Init(PuzzleScore score, PuzzleBoard board, PuzzleStartResponse data, PuzzlePass puzzlePass)
        => UIManager.I.Push<CanvasUIPuzzleCellManager>(new CanvasUIPuzzleCellManager.Param
        {
            Board = board, Data = data, PuzzlePass = puzzlePass,
        });

    public void Finish(FinishEvent e) => UIManager.I.Push<CanvasUIPuzzleText>(e.IsAllDelete);
}
