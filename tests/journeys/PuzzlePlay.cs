using Engine.Input;
using Mewkin2;
using Mewkin2.Puzzle;
using Board = Mewkin2.Puzzle.UIManager;

namespace Journeys.Tests;

/// <summary>What a player does at the puzzle.</summary>
static class PuzzlePlay
{
    public static CanvasUIPuzzleCellManager View => Board.BoardView!;
    public static int[,] Map => Board.I.Manager.Board.Map;
    public static bool CanPlay => GameUI.I.Stacker.Get<UIPuzzleBoardPlay>() is { IsEntryWait: false } && View.Cells.Count > 0;

    /// <summary>Every piece lies where the game knows it.</summary>
    public static bool IsAtRest => View.Cells.Count == Map.Length - Map.Count(PuzzleGrid.Empty) && View.Cells.All(static cell => Map.Holds(cell.Position, cell.Piece.PuzzlePieceId));

    /// <summary>From the island to the tickets.</summary>
    public static void Visit(PlayedGame game)
    {
        game.Journey.Tap("Puzzle");
        game.Journey.Until(static () => GameUI.I.Stacker.Get<UIPuzzleTop>() is { } top && top.Owner.FindAll<UIPuzzleTopCell>().Any(), "the tickets are there");
    }

    public static void Open(PlayedGame game, int passId)
    {
        var top = GameUI.I.Stacker.Get<UIPuzzleTop>()!;
        game.Journey.Until(static () => CommonUI.I.Stacker is { Peek: not UILoadingAnimation, IsProcessing: false }, "the curtain is open");
        top.Owner.FindAll<UIPuzzleTopCell>().First(cell => cell.CurrentData?.Pass.PuzzlePassId == passId).OnPush();
        game.Journey.Until(() => top is { SelectedPass: not null, bottom.playButton.Interactable: true }, "the ticket is chosen");
        game.TakePicture("chosen");
        game.Journey.Tap("Chosen/Sheet/Play");
        game.Journey.Until(static () => CanPlay, "the board is open");
    }

    /// <summary>Taps as soon as the pieces lie still, and again until they go.</summary>
    public static void Take(PlayedGame game, BoardPosition at)
    {
        var before = Map.Count(PuzzleGrid.Empty);
        game.Journey.Until(() =>
        {
            if (Map.Count(PuzzleGrid.Empty) > before)
                return true;
            if (IsAtRest)
                View.GetCell(at)?.Button.Click.Invoke();
            return false;
        }, "the group is taken");
    }
}
