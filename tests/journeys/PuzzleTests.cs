using Engine.Input;
using Mewkin2;
using Mewkin2.Puzzle;
using Xunit;
using static Journeys.Tests.PuzzlePlay;
using Board = Mewkin2.Puzzle.UIManager;

namespace Journeys.Tests;

/// <summary>From the island to a ticket, through a game that is left in the middle, and home with what it brought.</summary>
public sealed class PuzzleTests
{
    const int Flour = 10100001, Wheat = 1, EraseAll = 19;

    [Fact]
    public void A_game_goes_on_where_it_was_left_and_ends_with_its_rewards()
    {
        using var game = PlayedGame.OnIsland("puzzle");
        var before = Held();
        Visit(game);
        game.TakePicture("tickets");
        Open(game, Wheat);
        game.TakePicture("board");

        TakeLargest(game, "first-move");
        var left = Board.I.Manager.Board.Map.Copy();
        var score = PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score);
        Assert.True(score > 0);

        // The program ends in the middle of it.
        game.Restart();
        FirstPlay.AwaitIsland(game, "back");
        game.Tap("Puzzle", "waiting");
        game.Journey.Tap("Dialog_Puzzle_Resume/Window/Buttons/Yes");
        game.Journey.Until(static () => CanPlay, "the game goes on");
        game.TakePicture("resumed");
        Assert.Equal(left, Board.I.Manager.Board.Map);
        Assert.Equal(score, PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score));

        game.Journey.Tap("Around/Buttons/Auto");
        game.Journey.Until(static () => GameUI.I.Stacker.Peek is UIPuzzleResult { bottomRoot.Active: true, shieldButton.Owner.Active: false }, "the result");
        game.TakePicture("result");
        Assert.Equal(1f, Engine.Clock.Scale);
        game.Journey.Tap("PuzzleResult/Buttons/Close");
        game.Journey.Until(static () => GameUI.I.Stacker.Peek is UIPuzzleTop { IsStartPuzzle: false }, "the tickets again");
        Assert.True(Held() > before);
        Assert.Equal(2, ServerDataManager.I.UserPuzzlePass.GetByPuzzlePassId(1)!.Amount);
        LoseProblem(game);
    }

    /// <summary>Who is stuck gets the same board once more.</summary>
    static void LoseProblem(PlayedGame game)
    {
        Open(game, EraseAll);
        game.TakePicture("problem");
        var board = Board.I.Manager.Board.Map.Copy();
        GetStuck(board).ForEach(move => Take(game, move));
        game.Journey.Until(static () => GameUI.I.Stacker.Peek is UIPuzzleRetryDialog && !GameUI.I.Stacker.IsProcessing, "the question after a lost board");
        game.TakePicture("lost");
        game.Journey.Tap("Dialog_PuzzleRetry/Window/Buttons/Retry");
        game.Journey.Until(() => CanPlay && View.Cells.Count == board.Length, "the same board again");
        Assert.Equal(board, Board.I.Manager.Board.Map);
    }

    /// <summary>Plays copies of the board at random until pieces are left over.</summary>
    static List<BoardPosition> GetStuck(int[,] board)
    {
        var chance = new Random(1);
        while (true)
        {
            var (map, moves) = (board.Copy(), new List<BoardPosition>());
            while (map.Groups().FindAll(static group => group.Count >= PuzzleRules.SmallestGroup) is { Count: > 0 } groups)
            {
                var group = groups[chance.Next(groups.Count)];
                moves.Add(group[0]);
                map.Remove(group);
            }
            if (map.HasGroup(1))
                return moves;
        }
    }

    static int Held() => ServerDataManager.I.UserItem.Get(Flour)?.Amount ?? 0;

    /// <summary>The first tap chooses the group, the second takes it.</summary>
    static void TakeLargest(PlayedGame game, string picture)
    {
        var before = View.Cells.Count;
        ButtonEvent.Broadcast(ButtonEventKey.Find);
        game.TakePicture(picture);
        View.SelectCell!.Button.Click.Invoke();
        game.Journey.Until(() => View.Cells.Count < before && !Board.I.Header.blockObj.Active, "the pieces have fallen");
    }
}
