/*
 * Checks the puzzle from the ticket to the reward: dealing a board, replaying the moves a client
 * reports, paying out, and the helpers, retries and upgrades around it. Most tests start a game
 * through PuzzleGames, let PuzzleMoves.Play choose the moves and hand them to Finish; others place
 * a small handmade board in the player's games or give it straight to PuzzleReplay. Games,
 * tickets, helpers and records are kept in the player, so each step sees what the one before it
 * left. Some tests measure the balance of rewards over many games instead of a single rule.
 */
using Mewkin2.Puzzle;
using PuzzleBoard = Mewkin2.Net.PuzzleBoard;

namespace Server.Tests;

public sealed class PuzzleTests(ITestOutputHelper output) : IDisposable
{
    readonly Settled island = new();

    PuzzleGames Games => new(island.Player);
    UserPuzzlePass Ticket(int id) => island.Player.PuzzlePasses.First(held => held.PuzzlePassId == id);

    /// <summary>
    /// Gives a ticket only if none is left, so a test can start as many games as it likes, while a
    /// ticket already held is really spent.
    /// </summary>
    PuzzleStartResponse Start(int passId)
    {
        if (!island.Player.PuzzlePasses.Any(held => held.PuzzlePassId == passId && held.Amount > 0))
            island.Give(ItemCategory.PuzzlePass, passId, 1);
        return Games.Start(Ticket(passId).UserPuzzlePassId);
    }

    /// <summary>
    /// Claims the highest score, a clear and a full sweep whatever the moves are, so the tests show
    /// that the answer comes from replaying the moves and not from these claims.
    /// </summary>
    PuzzleFinishResponse Finish(PuzzleStartResponse game, PuzzleProcess[] moves) => Games.Finish(new PuzzleFinishRequest
    {
        UserPuzzleId = game.UserPuzzleId, PuzzleProcess = moves, Score = int.MaxValue, IsClear = true, ErasingAll = true,
    });

    [Fact]
    public void A_game_takes_a_ticket_and_brings_what_its_moves_are_worth()
    {
        var before = Ticket(1).Amount;
        var game = Start(1);
        Assert.Equal(before - 1, Ticket(1).Amount);
        var main = island.Tables.PuzzlePass(1).MainPuzzlePieceId;
        // The function rates each group, and the best rated is played next. With -1 the main
        // pieces come after all others, which lets them gather into larger groups.
        var moves = PuzzleMoves.Play(game.PuzzleBoard, (id, group) => id == main ? -1 : group.Count);
        var answer = Finish(game, moves);

        var steps = game.PuzzlePieceRewardInfo!.First(steps => steps.PuzzlePieceId == main);
        // A group too small for a step has no reward and counts as 0.
        var promised = moves.Where(move => move.PuzzlePieceId == main).Sum(move => steps.GetReward(move.DeleteAmount)?.Amount ?? 0);
        Assert.Equal(promised, answer.PieceReward!.First(reward => reward.PuzzlePieceId == main).Reward.Amount);
        // The 10 are what the island held before the game.
        Assert.Equal(answer.GetAllRewards().First(reward => reward.Id == 10100001).Amount + 10, island.Holds(10100001));
        // A finished game is gone, so the same moves cannot be paid twice.
        island.Refuses(() => Finish(game, moves));
    }

    [Fact]
    public void A_higher_score_always_brings_more()
        => Assert.All(island.Tables.Fixed.PuzzlePass!, pass =>
        {
            var steps = new PuzzleBonus(island.Tables, island.Tables.PuzzlePass(pass.PuzzlePassId)).ForScore();
            // Pairs each step with the next one; both score and amount must rise strictly, so
            // equal neighbours fail too.
            Assert.All(steps.Zip(steps.Skip(1)), static pair => Assert.True(
                pair.First.AdditionalReward[0].Amount < pair.Second.AdditionalReward[0].Amount && pair.First.Score < pair.Second.Score));
        });

    /// <summary>The list of the game's rewards says so.</summary>
    [Fact]
    public void Whoever_takes_all_coins_at_once_has_a_fifth_more()
    {
        const int coins = 14;
        var main = island.Tables.PuzzlePass(coins).MainPuzzlePieceId;
        var answer = new PuzzleFinishResponse();
        // Not every board lets all main pieces go at once, so up to 50 games are tried until one
        // does.
        for (var i = 0; i < 50 && answer.ErasingAllReward is null; i++)
        {
            var game = Start(coins);
            answer = Finish(game, PuzzleMoves.Play(game.PuzzleBoard, (id, group) => id == main ? -1 : group.Count));
        }
        // Amounts are whole numbers, so the ratio may miss 1.2 slightly; 1.18 to 1.22 is accepted.
        Assert.Equal(1.2f, answer.ErasingAllRewardRatio(), 0.02f);
    }

    [Fact]
    public void A_game_that_was_left_waits_in_its_area()
    {
        var left = Start(1);
        var home = island.Player.User.CurrentAreaId;
        island.Player.User.CurrentAreaId = home + 1;
        Assert.Null(Games.Current);
        var other = Start(1);
        island.Player.User.CurrentAreaId = home;
        Assert.Equal(left.UserPuzzleId, Games.Current!.Id);
        // Both games are finished from the home area, so finishing goes by the game's id and not
        // by where the player is.
        Finish(left, []);
        Finish(other, []);
        Assert.Empty(island.Player.PuzzleGames);
    }

    /// <summary>On the highest level, for somebody who keeps the best group for the end: nobody plays to buy the next ticket.</summary>
    [Fact]
    public void A_ticket_costs_what_its_game_is_worth()
    {
        const int games = 30;
        var tables = island.Tables;
        island.RiseTo(20);
        foreach (var good in tables.Goods.Where(static good => good is { Type: ItemCategory.PuzzlePass, Coins: > 0 }))
        {
            var main = tables.PuzzlePass(good.ContentId).MainPuzzlePieceId;
            var worth = 0;
            for (var i = 0; i < games; i++)
            {
                var game = Start(good.ContentId);
                // Adds up all rewards in coins; the average over 30 games may not exceed the price
                // of the ticket.
                worth += Finish(game, PuzzleMoves.Play(game.PuzzleBoard, (id, group) => id == main ? -1 : group.Count))
                    .GetAllRewards().Sum(reward => reward.Amount * CoinsFor(reward));
            }
            Assert.InRange(worth / games, 0, good.Coins);
        }

        // Coins count as themselves and other rewards at their price in the store, so 3 items at
        // 10 coins are worth 30. What the store does not sell counts as 0.
        int CoinsFor(Reward reward)
            => reward.Type == ItemCategory.Coin ? 1 : Array.Find(tables.Fixed.StoreItem!, offer => offer.ItemId == reward.Id)?.Coin ?? 0;
    }

    [Fact]
    public void Moves_that_are_not_possible_bring_nothing()
    {
        var game = Start(1);
        var main = island.Tables.PuzzlePass(1).MainPuzzlePieceId;
        // The first move claims more pieces than the group there has, the second names a place
        // outside the board. Neither may count, so the high score stays 0 although Finish claims
        // the largest possible one.
        var answer = Finish(game, [
            new PuzzleProcess { PuzzlePieceId = main, XPos = 0, YPos = 0, DeleteAmount = 40 },
            new PuzzleProcess { PuzzlePieceId = 77, XPos = -3, YPos = 900, DeleteAmount = 2 },
        ]);
        Assert.Empty(answer.PieceReward!);
        Assert.Null(answer.ErasingAllReward);
        Assert.Equal(0, island.Player.PuzzleRecords.First().HighScore);
    }

    [Theory]
    [InlineData(SkillType.AdjacentExchange, 3)]
    [InlineData(SkillType.MainBoost, 1)]
    public void A_helper_is_paid_for_and_helps_so_often_in_a_game(SkillType skill, int limit)
    {
        var game = Start(1);
        // Five are more than either limit, so the last call is refused because of the limit and
        // not because the helpers ran out.
        island.Give(ItemCategory.PuzzleSkill, (int)skill, 5);
        var before = island.Player.PuzzleSkills.Find((int)skill)!.Amount;
        for (var i = 0; i < limit; i++)
            Games.UseSkill(game.UserPuzzleId, (int)skill);
        Assert.Equal(before - limit, island.Player.PuzzleSkills.Find((int)skill)!.Amount);
        island.Refuses(() => Games.UseSkill(game.UserPuzzleId, (int)skill));
    }

    [Fact]
    public void Moves_after_an_exchange_count_although_nobody_said_what_was_exchanged()
    {
        // Two pairs that only an exchange brings together.
        var game = new PuzzleGame { Board = Board("ab", "ba"), Skills = [(int)SkillType.AdjacentExchange] };
        // The empty move marks where the helper was used, without saying which pieces changed
        // places. Exchanging the two pieces of the second column gives "ab", "ab": the a's lie
        // side by side, and once they are gone the b's fall to the bottom and can be taken there.
        // Without the skill in the game, the same moves bring no group.
        PuzzleProcess[] moves = [new(), Move('a', 0, 0, 2), Move('b', 0, 0, 2)];
        Assert.True(PuzzleReplay.Of(game, 'a', 'a', moves).IsEmpty);
        game.Skills.Clear();
        Assert.Empty(PuzzleReplay.Of(game, 'a', 'a', moves).Groups);
    }

    [Fact]
    public void What_the_wheel_has_left_can_be_taken_whichever_pieces_it_turned()
    {
        // It turned two d into a, though there are more of b.
        var game = new PuzzleGame { Board = Board("aabbbb", "cccddd"), Skills = [(int)SkillType.MainBoost] };
        // Two a's lay there, so a group of four needs two more. All four b's and three c's are
        // still claimed, so the two must have been d's; one d is left, and the claimed three are
        // not counted.
        PuzzleProcess[] moves = [new(), Move('a', 0, 0, 4), Move('b', 0, 0, 4), Move('c', 0, 0, 3), Move('d', 0, 0, 3)];
        Assert.Equal([('a', 4), ('b', 4), ('c', 3)], PuzzleReplay.Of(game, 'a', 'a', moves).Groups);
    }

    /// <summary>Four lay there, and the wheel added some.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void All_at_once_are_also_those_that_the_wheel_has_added(bool isAll)
    {
        var main = island.Tables.PuzzlePass(1).MainPuzzlePieceId;
        // Added directly to the player's games, so that the board is known and the helper already
        // counts as used.
        island.Player.PuzzleGames.Add(new PuzzleGame
        {
            Id = "four", AreaId = 101, PassId = 1, Board = Board(new string((char)main, 4), "abcd"),
            Skills = [(int)SkillType.MainBoost],
        });
        // Taking four main pieces could be all of them or not, as the moves do not tell what the
        // wheel added. Here the request's ErasingAll decides, unlike in a game without the helper,
        // where the claim alone brings nothing.
        var answer = Games.Finish(new PuzzleFinishRequest
        {
            UserPuzzleId = "four",
            PuzzleProcess = [new(), Move(main, 0, 0, 4)],
            ErasingAll = isAll,
        });
        Assert.Equal(isAll, answer.ErasingAllReward is not null);
    }

    [Fact]
    public void Two_exchanges_bring_no_more_together_than_they_can()
    {
        var game = new PuzzleGame
        {
            Board = Board("abcdeab", "cdeabcd", "eabcdea", "bcdeabc", "deabcde", "abcdeab"),
            Skills = [(int)SkillType.AdjacentExchange, (int)SkillType.AdjacentExchange],
        };
        // Nine a's lie scattered over the board, too many for two exchanges to join into one
        // group, so the move that claims them all must be dropped.
        var all = game.Board.PiecePositions.Count(static piece => piece.PieceId == 'a');
        Assert.Empty(PuzzleReplay.Of(game, 'a', 'a', [new(), new(), Move('a', 0, 0, all)]).Groups);
    }

    /// <summary>
    /// Positions count from 0 at the bottom left, and the amount is the group size the client
    /// claims. Tests pass letters as piece ids, since a char converts to int.
    /// </summary>
    static PuzzleProcess Move(int id, int x, int y, int count) => new() { PuzzlePieceId = id, XPos = x, YPos = y, DeleteAmount = count };

    /// <summary>Columns from the bottom up.</summary>
    static PuzzleBoard Board(params string[] columns) => new()
    {
        ColumnNum = columns.Length, RowNum = columns[0].Length,
        PiecePositions = [.. columns.SelectMany(
            static (column, x) => column.Select((piece, y) => new PuzzlePiecePosition { XPos = x, YPos = y, PieceId = piece }))],
    };

    [Theory]
    [InlineData(17)]
    [InlineData(18)]
    [InlineData(19)]
    [InlineData(20)]
    public void Every_problem_can_be_solved_and_each_retry_brings_another_board(int passId)
    {
        var pass = island.Tables.PuzzlePass(passId);
        var dealer = new PuzzleDealer(island.Tables, new Random(1));
        for (var i = 0; i < 5; i++)
        {
            // Gives each pass its own range of numbers, such as 17000 to 17004 for pass 17.
            var number = passId * 1000 + i;
            // One dealer deals both, and its Random is not reset in between, so equal boards show
            // that a problem depends on its number alone.
            var (first, again) = (dealer.DealProblem(pass, number), dealer.DealProblem(pass, number));
            Assert.Equal(PuzzleGenerate.MakeMapData(first.Board), PuzzleGenerate.MakeMapData(again.Board));
            Assert.InRange(first.Steps, 1, pass.Columns * pass.Rows * 2);
        }
        var game = Start(passId);
        var board = game.PuzzleBoard;
        // Uses up the free retries: with a RetryCount of 3 the answers must say 2, 1 and 0. Only
        // then is the free retry refused and the one for rubies tried.
        for (var free = game.ForProblem!.RetryCount; free > 0; free--)
            Assert.Equal(free - 1, Retry(usesRubies: false).RemainRetry);
        island.Refuses(() => Games.Retry(game.UserPuzzleId, usesRubies: false));
        var rubies = island.Player.Gold.Sum;
        Retry(usesRubies: true);
        Assert.Equal(rubies - game.ForProblem.RubyForRetry, island.Player.Gold.Sum);

        PuzzleRetryResponse Retry(bool usesRubies)
        {
            var answer = Games.Retry(game.UserPuzzleId, usesRubies);
            // Compares with the board of the previous try, which is why board is replaced after
            // each retry.
            Assert.NotEqual(PuzzleGenerate.MakeMapData(board), PuzzleGenerate.MakeMapData(answer.PuzzleBoard));
            board = answer.PuzzleBoard;
            // The client was told the number of moves once, at the beginning.
            if (pass.IsExistStepLimit)
                Assert.Equal(game.ForProblem.Step, Games.Current!.Steps);
            return answer;
        }
    }

    [Fact]
    public void Problems_are_solved_without_helpers()
    {
        var game = Start(17);
        island.Refuses(() => Games.UseSkill(game.UserPuzzleId, (int)SkillType.MainBoost));
    }

    [Fact]
    public void Helpers_that_no_game_takes_become_others()
    {
        var held = island.Player.PuzzleSkills;
        var before = held.Find((int)SkillType.AdjacentExchange)!.Amount;
        // The stock is set by hand; Welcome must then turn all 3 into exchanges, one for one, and
        // leave none behind.
        held.Find((int)SkillType.Magnet)!.Amount = 3;
        Games.Welcome();
        Assert.Equal((0, before + 3), (held.Find((int)SkillType.Magnet)!.Amount, held.Find((int)SkillType.AdjacentExchange)!.Amount));
    }

    [Theory]
    [InlineData(17, 1, 0)]
    [InlineData(19, 0, 1)]
    public void Solved_problems_are_counted_by_their_kind(int passId, int combos, int cleared)
    {
        var main = island.Tables.PuzzlePass(passId).MainPuzzlePieceId;
        // A single column of two main pieces with one step allowed, so one move solves it.
        island.Player.PuzzleGames.Add(new PuzzleGame
        {
            Id = "two", AreaId = 101, PassId = passId, Board = Board(new string((char)main, 2)), Steps = 1,
        });
        // Sends neither a score nor IsClear, so the count can only come from the replayed move.
        // Pass 17 raises the count of combo problems, pass 19 that of cleared boards.
        Games.Finish(new PuzzleFinishRequest { UserPuzzleId = "two", PuzzleProcess = [Move(main, 0, 0, 2)] });
        var records = island.Player.PuzzleRecords.First();
        Assert.Equal((combos, cleared), (records.ClearComboProblemCount, records.ClearErasingAllProblemCount));
    }

    [Fact]
    public void A_ticket_becomes_better_for_tokens()
    {
        island.Refuses(() => Games.Upgrade(Ticket(1).UserPuzzlePassId, 3));
        island.Give(ItemCategory.Token, 1, 10);
        // Going from 1 to 3 passes through 2, so the costs of both steps are added.
        var cost = island.Tables.PuzzlePass(1).UpgradeCosts[0].Amount + island.Tables.PuzzlePass(2).UpgradeCosts[0].Amount;
        Assert.Equal(3, Games.Upgrade(Ticket(1).UserPuzzlePassId, 3).PuzzlePassId);
        Assert.Equal(10 - cost, island.Player.Tokens.Find(1)!.Amount);
        // A ticket cannot be turned back into a lower one.
        island.Refuses(() => Games.Upgrade(Ticket(3).UserPuzzlePassId, 1));
    }

    /// <summary>A thousand boards, played by somebody who saves the main pieces up and by somebody who taps whatever is largest.</summary>
    [Fact]
    public void Whoever_thinks_ahead_scores_more()
    {
        var bonus = new PuzzleBonus(island.Tables, island.Tables.PuzzlePass(2));
        var (careful, hasty) = (new List<int>(), new List<int>());
        var pass = island.Tables.PuzzlePass(2);
        for (var seed = 0; seed < 1000; seed++)
        {
            // The seed makes each board repeatable. Both players get the same game object, so
            // playing and replaying must leave its board unchanged, or the second player would
            // start with what the first one left.
            var game = new PuzzleGame { Board = new PuzzleDealer(island.Tables, new Random(seed)).Deal(pass).Board };
            // Subtracting 1000 puts main groups behind all others but keeps their order: a main
            // group of 5 rates -995, ahead of one of 3 at -997.
            careful.Add(ScoreOf(game, (id, group) => id == pass.MainPuzzlePieceId ? group.Count - 1000 : group.Count));
            hasty.Add(ScoreOf(game, static (_, group) => group.Count));
        }
        careful.Sort();
        hasty.Sort();
        var steps = bonus.ForScore().Select(static step => step.Score).ToArray();
        output.WriteLine($"careful: {Spread(careful)}; hasty: {Spread(hasty)}; bonus from {string.Join(", ", steps)}");
        // Index 500 of 1000 sorted scores is the median. Written without fractions, this asks for
        // more than one and a half times the hasty score: 1000 against 600 passes, as 2000 > 1800.
        Assert.True(2 * careful[500] > 3 * hasty[500]);
        Assert.True(
            hasty[100] < steps[1] && careful[500] > steps[1] && careful[500] < steps[^1],
            "the steps of the score lie within reach, and the last ones beyond luck");

        int ScoreOf(PuzzleGame game, Func<int, List<BoardPosition>, int> liking)
        {
            var moves = PuzzleMoves.Play(game.Board, liking);
            var played = PuzzleReplay.Of(game, pass.MainPuzzlePieceId, pass.MainPuzzlePieceId, moves);
            // Play may only choose moves that the replay accepts; a dropped one would lower the
            // score unnoticed.
            Assert.Equal(moves.Length, played.Moves);
            return played.Score;
        }
    }

    /// <summary>
    /// Lowest, quarter, median, three quarters and highest; the list must be sorted and hold more
    /// than 750 scores.
    /// </summary>
    static string Spread(List<int> scores) => $"{scores[0]} / {scores[250]} / {scores[500]} / {scores[750]} / {scores[^1]}";

    public void Dispose() => island.Dispose();
}
