using System.Numerics;
using Engine.Input;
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
    public static bool IsAtRest => View.Cells.Count == Map.Length - Map.Count(PuzzleGrid.Empty)
        && View.Cells.All(static cell => Map.Holds(cell.Position, cell.Piece.PuzzlePieceId));

    /// <summary>From the island to the tickets.</summary>
    public static void Visit(PlayedGame game)
    {
        game.Journey.Tap("Puzzle");
        game.Journey.Until(
            static () => GameUI.I.Stacker.Get<UIPuzzleTop>() is { } top && top.Owner.FindAll<UIPuzzleTopCell>().Any(),
            "the tickets are there");
    }

    public static UIPuzzleTop Choose(PlayedGame game, int passId)
    {
        var top = GameUI.I.Stacker.Get<UIPuzzleTop>()!;
        game.Journey.Until(static () => CommonUI.I.Stacker is { Peek: not UILoadingAnimation, IsProcessing: false }, "the curtain is open");
        top.Owner.FindAll<UIPuzzleTopCell>().First(cell => cell.CurrentData?.Pass.PuzzlePassId == passId).OnPush();
        game.Journey.Until(() => top is { SelectedPass: not null, bottom.playButton.Interactable: true }, "the ticket is chosen");
        game.TakePicture("chosen");
        return top;
    }

    public static void Open(PlayedGame game, int passId)
    {
        Choose(game, passId);
        game.Journey.Tap("Chosen/Sheet/Play");
        game.Journey.Until(static () => CanPlay, "the board is open");
    }

    /// <summary>As soon as the pieces lie still: the first tap shows the group, the second one takes it.</summary>
    public static void Take(PlayedGame game, BoardPosition at)
    {
        var (journey, before) = (game.Journey, Map.Count(PuzzleGrid.Empty));
        journey.Until(
            static () => IsAtRest && Board.I is { _tapBlock.Enabled: false, Header.blockObj.Active: false },
            "the board takes taps");
        game.AwaitStill(View.GetCell(at)!.Owner);
        var place = Hand.CenterOf(View.GetCell(at)!.Owner);
        journey.Play(journey.Hand.Tap(place).Wait(4).Tap(place));
        journey.Until(() => Map.Count(PuzzleGrid.Empty) > before, "the group is taken");
    }

    public static void CloseResult(PlayedGame game, string picture)
    {
        game.Journey.Until(
            static () => GameUI.I.Stacker.Peek is UIPuzzleResult { bottomRoot.Active: true, shieldButton.Owner.Active: false },
            "the result");
        game.TakePicture(picture);
        game.Journey.Tap("PuzzleResult/Buttons/Close");
        game.Journey.Until(static () => GameUI.I.Stacker.Peek is UIPuzzleTop { IsStartPuzzle: false }, "the tickets again");
    }

    /// <summary>The player has a look at what a helper would do, thinks better of it, and plays on at once.</summary>
    public static void LookAndTakeBack(PlayedGame game, SkillType helper)
    {
        var (before, held, places) = (Map.Copy(), Held(helper), View.Cells.ToDictionary(static cell => cell, static cell => cell.Position));
        game.Journey.Tap($"Around/Helpers/Helper{Data.PuzzleSkillConfig.GetUseSkillIndex(helper)}/Button");
        game.Journey.Until(
            static () => Board.I is { Manager: { Board.IsSkill: true, IsSkillCancelBlock: false }, _tapBlock.Enabled: false },
            "the helper waits for the player");
        game.TakePicture($"{helper}");
        // Beside the board, below the helpers.
        var (board, helpers) = (Hand.CenterOf(Hand.Find("BoardPlace")), Hand.CenterOf(Hand.Find("Around/Helpers")));
        var onItsWay = View.Cells.FirstOrDefault(cell => places.TryGetValue(cell, out var place) && place != cell.Position)
            ?? View.Cells[0];
        game.Journey.Play(
            game.Journey.Hand.Tap(helpers + new Vector2(0, (helpers.Y - board.Y) * 0.42f)).Tap(Hand.CenterOf(onItsWay.Owner)));
        game.Journey.Until(
            static () => Board.I is { Manager.Board.IsSkill: false, _tapBlock.Enabled: false, Header.blockObj.Active: false } && IsAtRest,
            "the helper is taken back");
        game.TakePicture($"{helper}-taken-back");
        Assert.Equal(before, Map);
        Assert.Equal(held, Held(helper));
    }

    static int Held(SkillType helper) => ServerDataManager.I.UserPuzzleSkill.GetById((int)helper)!.Amount;
}
