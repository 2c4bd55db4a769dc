using System.Numerics;
using Engine.Input;
using Mewkin2.Puzzle;
using Server;
using Vorneth.CanvasUIExtension;
using VornethNative;
using static Journeys.Tests.PuzzlePlay;
using Board = Mewkin2.Puzzle.UIManager;

namespace Journeys.Tests;

/// <summary>From the island to a ticket, through a game that is left in the middle, and home with what it brought.</summary>
public sealed class PuzzleTests
{
    /// <summary>Any board that is to be solved was solved by the server before.</summary>
    const int Tries = 50_000;

    const int Bakery = 1001, Flour = 10100001, Prize = 10100027, Wheat = 1, EraseAll = 19, FreeRetries = 2;

    [Fact]
    public void A_game_goes_on_where_it_was_left_and_ends_with_its_rewards()
    {
        using var game = PlayedGame.OnIsland("puzzle");
        var before = Held(Flour);
        Visit(game);
        game.TakePicture("tickets");
        Open(game, Wheat);
        game.TakePicture("board");
        LookAndTakeBack(game, SkillType.MainBoost);

        TakeLargest(game, "first-move");
        LookAndTakeBack(game, SkillType.Undo);
        var left = Board.I.Manager.Board.Map.Copy();
        var score = PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score);
        Assert.True(score > 0);

        // The program ends in the middle of it, and the player comes back for flour.
        game.Restart(() => game.Change(static player => new Belongings(player).Give(ItemCategory.PuzzlePass, EraseAll, 1)));
        FirstPlay.AwaitIsland(game, "back");
        UIOpen.OpenUIFromLackDialog(new()
        {
            Type = UIItemLackDialog.ButtonType.Puzzle, ItemCategory = ItemCategory.Item, ItemId = Flour, NeedCount = 99,
        });
        game.Journey.Tap("Dialog_Puzzle_Resume/Window/Buttons/Yes");
        game.Journey.Until(static () => CanPlay, "the game goes on");
        Assert.Equal(UITransitionState.Hide, GameUI.I.Top.ItemCollecting?.TransitionState);
        game.TakePicture("resumed");
        Assert.Equal(left, Board.I.Manager.Board.Map);
        Assert.Equal(score, PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score));
        Rest(game, () =>
        {
            game.Journey.Play(game.Journey.Hand.Strike(Key.Escape));
            game.Journey.Tap("Dialog/Window/Buttons/Yes");
        });
        // Whoever is led elsewhere from the board has said so already.
        Rest(game, () =>
        {
            var isGone = GameManager.I.ForceBackToGameTop();
            game.Journey.Until(() =>
            {
                Assert.IsNotType<UIDialog>(GameUI.I.Stacker.Peek);
                return isGone.IsCompleted;
            }, "all screens are gone");
        });

        game.Journey.Tap("Around/Buttons/Auto");
        CloseResult(game, "result");
        Assert.Equal(1f, Engine.Clock.Scale);
        Assert.True(Held(Flour) > before);
        Assert.Equal(2, ServerDataManager.I.UserPuzzlePass.GetByPuzzlePassId(Wheat)!.Amount);
        SolveProblem(game);
    }

    /// <summary>On the island the ticket of the game that waits counts as used.</summary>
    static void Rest(PlayedGame game, Action leave)
    {
        leave();
        game.Journey.Until(static () => PlayedGame.IsFree, "the island");
        Assert.Equal(2, ServerDataManager.I.UserPuzzlePass.GetByPuzzlePassId(Wheat)!.Amount);
        game.Journey.Tap("Puzzle");
        game.Journey.Tap("Dialog_Puzzle_Resume/Window/Buttons/Yes");
        game.Journey.Until(static () => CanPlay, "the game goes on");
    }

    [Fact]
    public void Whoever_is_quick_takes_what_they_see()
    {
        using var game = PlayedGame.OnIsland("quick-puzzle");
        Visit(game);
        Open(game, Wheat);
        Board.I.Header.Etc.openBtn.Click.Invoke();
        game.Journey.Play(game.Journey.Hand.Wait(2).Strike(Key.Escape));
        game.Journey.Until(
            static () => Board.I is { Header.blockObj.Active: false, _tapBlock.Enabled: false },
            "the menu has hardly opened and is closed again");
        game.Journey.Until(static () =>
        {
            if (Board.I.Manager.Board.IsFinish)
                return true;
            if (Board.I._tapBlock.Enabled
                || View.Cells.FirstOrDefault(
                    static cell => Map.GroupAt(cell.Piece.PuzzlePieceId, cell.Position).Count >= PuzzleRules.SmallestGroup) is not { } cell)
                return false;
            Assert.True(IsAtRest);
            cell.Button.Click.Invoke();
            cell.Button.Click.Invoke();
            return false;
        }, "the board is played");
        game.Journey.Until(static () => IsAtRest, "the last pieces have fallen");
        game.Journey.Until(static () => GameUI.I.Stacker.Peek is UIPuzzleResult { shieldButton.Owner.Active: true }, "the result comes");
        Assert.Equal(1, CountQuestions(((UIPuzzleResult)GameUI.I.Stacker.Peek!).OnTapSkip));
        game.Journey.Until(
            static () => GameUI.I.Stacker.Peek is UIPuzzleResult { bottomRoot.Active: true, shieldButton.Owner.Active: false },
            "the result");
        game.Journey.Tap("PuzzleResult/Buttons/Again");
        game.Journey.Until(static () => !CanPlay, "another board is dealt");
        game.Journey.Until(static () => CanPlay, "another game");
        game.TakePicture("another");
        Assert.Equal(UITransitionState.Show, GameUI.I.Stacker.Get<UIPuzzleBoardPlay>()!.headerTransition.CurrentState);
    }

    [Fact]
    public void Helpers_are_counted_for_the_whole_game_however_often_it_begins_anew()
    {
        using var game = PlayedGame.OnIsland("puzzle-anew");
        Visit(game);
        Open(game, Wheat);
        Board.I.Header.SetSkillUsableCounts([2, 1, 0]);
        // The wheel has turned a piece.
        var boosted = Map.Copy();
        boosted[0, 0] = View.MainPiece!.PuzzlePieceId;
        Board.I.Manager.Board.SetMap(boosted);
        Board.I.Manager.Board.SetInitialMap();
        Board.I.Header.Etc.openBtn.Click.Invoke();
        game.Journey.Until(static () => Board.I.Header.Etc.closeBtn.Interactable, "the menu is open");
        GameUI.I.Stacker.Get<UIPuzzleBoardPlay>()!.OnClickReload();
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
        game.Journey.Until(static () => !CanPlay, "the board is dealt anew");
        // Nobody waits for this tap any more.
        Board.I._tapBlockButton.Click.Invoke();
        Assert.True(Board.I._tapBlock.Enabled);
        game.Journey.Until(static () => CanPlay, "the board is open");
        Assert.Equal([2, 1, 0], Board.I.Header.GetSkillUsableCounts());
        Assert.Equal(boosted, Map);
        Assert.Equal(Utility.FlattenArray(boosted), Board.I.Kept!.MapData);
        Assert.False(Board.I.Header.skill.GetEnable(2));
        // The menu through which it went answers as before.
        game.Journey.Tap("PuzzleBoardPlay/Menu/Open");
        game.Journey.Until(static () => Board.I.Header.Etc.closeBtn.Interactable, "the menu is open again");
        game.Journey.Tap("PuzzleBoardPlay/Menu/List/Overview/Button");
        game.Journey.Until(static () => GameUI.I.Stacker.Peek is UIPuzzlePause, "what the game has brought so far");
    }

    /// <summary>Whoever lacks flour for the bakery plays for it, sees what is still missing, and is led back to its oven.</summary>
    [Fact]
    public void What_is_missing_is_counted_after_a_game_and_leads_back()
    {
        using var game = PlayedGame.OnIsland("gathering");
        var bakery = (FacilityControl)FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
        Visit(game);
        GameUI.I.Top.OpenItemCollecting(
            new(ItemCategory.Item, Flour, 99, new(UIItemCollecting.ReturnTransitionParam.TransitionType.Wasteland, bakery)));
        Open(game, Wheat);
        Assert.Equal(UITransitionState.Hide, GameUI.I.Top.ItemCollecting!.TransitionState);

        game.Journey.Tap("Around/Buttons/Auto");
        game.Journey.Until(static () => Board.I.IsAutoPlay, "the board plays by itself");
        game.Journey.Tap("TapBoard/Touch");
        game.Journey.Until(static () => Engine.Clock.Scale == Data.PuzzleConfig.AutoPlaySpeedScaleHigh, "a tap hurries it");
        game.Journey.Until(
            static () => GameUI.I is { Stacker.Peek: UIPuzzleResult { shieldButton.Owner.Active: false }, Top.ItemCollecting: { TransitionState: UITransitionState.Show, IgnoreUpdate: false } },
            "what is missing is counted");
        game.TakePicture("counted");
        game.Journey.Tap("ItemCollecting");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: null, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the island again");
        game.TakePicture("back");
        Assert.InRange(Vector3.Distance(CameraManager.I.Control.LookAtPosition, bakery.CachedTransform.Position), 0, 2);
    }

    /// <summary>How often a player for whom everything went well is asked for a few kind words.</summary>
    static int CountQuestions(Action hurry)
    {
        var (asked, opener) = (0, SystemBrowser.Opener);
        Environment.SetEnvironmentVariable("MEWKIN_STORE_PAGE", "https://example.com/mewkin");
        SystemBrowser.Opener = _ => asked++;
        try
        {
            StoreReviewUtil.AchieveCondition(StoreReviewUtil.Conditions.ClearProblemPuzzle);
            hurry();
            return asked;
        }
        finally
        {
            SystemBrowser.Opener = opener;
            Environment.SetEnvironmentVariable("MEWKIN_STORE_PAGE", null);
        }
    }

    /// <summary>Who is stuck gets another board of the same kind: twice for nothing, then for a ruby.</summary>
    static void SolveProblem(PlayedGame game)
    {
        game.Luck.FirstBoard = 2;
        Open(game, EraseAll);
        game.TakePicture("problem");
        // Before the first move there is nothing to try again.
        Assert.False(Board.I.Header.btnList[(int)CanvasUIPuzzleHeader.ButtonType.Retry].Interactable);
        var (board, rubies, prizes) = (Map.Copy(), Rubies, Held(Prize));
        for (var free = FreeRetries; free >= 0; free--)
        {
            FindMoves(board, isSolved: false).ForEach(move => Take(game, move));
            game.Journey.Until(
                static () => GameUI.I.Stacker is { Peek: UIPuzzleRetryDialog, IsProcessing: false },
                "the question after a lost board");
            game.TakePicture("lost");
            if (free == 0)
            {
                // The player sees how many there are, and may ask where more come from.
                game.Journey.Tap("Gold/Slide/Pill/Add");
                game.Await<UIRubyShopTop>("more-rubies");
                game.Leave();
            }
            game.Journey.Tap("Dialog_PuzzleRetry/Window/Buttons/Retry");
            if (free == 0)
            {
                game.Journey.Until(
                    static () => CommonUI.I.Stacker is { Peek: UIGoldUseConfirmDialog, IsProcessing: false },
                    "a ruby is spent with care");
                game.TakePicture("ruby");
                // Who would rather not is asked about the lost board again.
                game.Journey.Play(game.Journey.Hand.Strike(Key.Escape));
                game.Journey.Until(
                    static () => CommonUI.I.Stacker.Peek is null && GameUI.I.Stacker is { Peek: UIPuzzleRetryDialog, IsProcessing: false },
                    "the question after a lost board, once more");
                game.Journey.Tap("Dialog_PuzzleRetry/Window/Buttons/Retry");
                game.Journey.Until(
                    static () => CommonUI.I.Stacker is { Peek: UIGoldUseConfirmDialog, IsProcessing: false }, "a second thought");
                game.Journey.Tap("Buttons/Ok");
            }
            game.Journey.Until(
                () => CanPlay && CommonUI.I.Stacker.Peek is null && View.Cells.Count == board.Length && IsAtRest,
                "another board");
            Assert.NotEqual(board, Map);
            board = Map.Copy();
        }
        Assert.Equal(rubies - 1, Rubies);
        game.TakePicture("once-more");

        FindMoves(board, isSolved: true).ForEach(move => Take(game, move));
        CloseResult(game, "solved");
        Assert.Equal(prizes + 3, Held(Prize));
        Assert.Equal("1", Choose(game, EraseAll).bottom.TopInfo.problemCount.Text);
    }

    /// <summary>Plays copies of the board at random until all pieces are gone, or until some are left over.</summary>
    static List<BoardPosition> FindMoves(int[,] board, bool isSolved)
    {
        var chance = new Random(1);
        for (var tries = 0; tries < Tries; tries++)
        {
            var (map, moves) = (board.Copy(), new List<BoardPosition>());
            while (map.Groups().FindAll(static group => group.Count >= PuzzleRules.SmallestGroup) is { Count: > 0 } groups)
            {
                var group = groups[chance.Next(groups.Count)];
                moves.Add(group[0]);
                map.Remove(group);
            }
            if (map.HasGroup(1) != isSolved)
                return moves;
        }
        throw new InvalidOperationException(isSolved ? "the board can't be solved" : "the board can't be lost");
    }

    static int Rubies => ServerDataManager.I.UserGold!.Sum;
    static int Held(int item) => ServerDataManager.I.UserItem.Get(item)?.Amount ?? 0;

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
