using Mewkin2.Puzzle;

namespace Server;

/// <summary>A player's games of the puzzle: one at a time in each area, from the ticket to the rewards.</summary>
public sealed class PuzzleGames(Player player)
{
    const int CoinsPerLevel = 1;

    /// <summary>What every puzzle brings to a player of that level.</summary>
    public static int CoinsAt(int level) => level * CoinsPerLevel;

    GameTables Tables => player.Tables;

    int Here => player.User.CurrentAreaId;

    /// <summary>The game that was begun here and not brought to its end.</summary>
    public PuzzleGame? Current => player.PuzzleGames.FirstOrDefault(game => game.AreaId == Here);

    /// <summary>A game that still waits is given up by this.</summary>
    public PuzzleStartResponse Start(string? ticketId)
    {
        var held = player.PuzzlePasses.Get(ticketId);
        if (held.Amount < 1)
            throw new Refusal("チケットが たりません。");
        held.Amount--;
        if (Current is { } left)
            player.PuzzleGames.Remove(left);
        var pass = Tables.PuzzlePass(held.PuzzlePassId);
        var deal = new PuzzleDealer(Tables, player.Island.Luck).Deal(pass);
        var game = new PuzzleGame
        {
            Id = Belongings.NewId(), AreaId = Here, PassId = pass.PuzzlePassId, Board = deal.Board, BoardNumber = deal.Number,
            Steps = deal.Steps, Retries = pass.Retries,
        };
        player.PuzzleGames.Add(game);
        return new PuzzleBonus(Tables, pass).Promise(game.Id, deal);
    }

    /// <summary>Boards stay on the device where they were begun: whoever comes from another one gets back what they took.</summary>
    public void GiveBack()
    {
        foreach (var game in player.PuzzleGames.ToArray())
        {
            player.PuzzleGames.Remove(game);
            new Belongings(player).AddTicket(game.PassId, 1);
            foreach (var helper in game.Skills)
                player.PuzzleSkills.GetOrAdd(new UserPuzzleSkill { PuzzleSkillId = helper }).Amount++;
        }
    }

    PuzzleGame Get(string? id) => player.PuzzleGames.Get(id);

    /// <summary>The same problem on another board, for a ruby when no free try is left.</summary>
    public PuzzleRetryResponse Retry(string? id, bool usesRubies)
    {
        var (game, pass) = (Get(id), Tables.PuzzlePass(Get(id).PassId));
        if (!pass.IsProblem || usesRubies != game.Retries < 1)
            throw Refusal.NotPossible();
        if (usesRubies)
            new Belongings(player).PayRubies(pass.RubyForRetry);
        else
            game.Retries--;
        (game.Board, game.BoardNumber, game.Steps) = new PuzzleDealer(Tables, player.Island.Luck)
            .DealAgain(pass, game.BoardNumber, game.Steps);
        return new PuzzleRetryResponse { PuzzleBoard = game.Board, RemainRetry = game.Retries };
    }

    public void UseSkill(string? id, int skillId)
    {
        var (game, skill) = (Get(id), Array.Find(Tables.Fixed.PuzzleSkill!, skill => skill.PuzzleSkillId == skillId)
            ?? throw Refusal.NotFound());
        var held = player.PuzzleSkills.Get($"{skillId}");
        if (held.Amount < 1 || Tables.PuzzlePass(game.PassId).IsProblem || !PuzzleRules.Helpers.Contains((SkillType)skillId)
            || game.Skills.Count(used => used == skillId) >= skill.LimitCount)
            throw Refusal.NotPossible();
        held.Amount--;
        game.Skills.Add(skillId);
    }

    /// <summary>What the game brings follows from its moves, whatever the client made of them.</summary>
    public PuzzleFinishResponse Finish(PuzzleFinishRequest request)
    {
        var game = Get(request.UserPuzzleId);
        var pass = Tables.PuzzlePass(game.PassId);
        var played = PuzzleReplay.Of(game, pass.MainPuzzlePieceId, pass.GetScoredPiece(Tables), request.PuzzleProcess ?? []);
        var answer = pass.IsProblem ? RewardProblem(game, pass, played) : RewardGame(pass, played, request.ErasingAll);
        answer.MaxMainPieceCombo = played.LongestMain;
        answer.IsHighScore = Remember(pass, played);
        var belongings = new Belongings(player);
        belongings.Give(answer.GetAllRewards());
        player.PuzzleGames.Remove(game);
        player.MissionBoard.Count(MissionGoal.Puzzle, pass.PuzzlePassId);
        return answer;
    }

    /// <param name="pass">The ticket.</param>
    /// <param name="played">The moves.</param>
    /// <param name="isAll">The player saw no main piece left. Only there it is known how many the wheel had added.</param>
    PuzzleFinishResponse RewardGame(PuzzlePassRow pass, PuzzleReplay played, bool isAll)
    {
        var bonus = new PuzzleBonus(Tables, pass);
        if (player.PuzzlePasses.FirstOrDefault(held => held.PuzzlePassId == pass.PuzzlePassId) is { } held)
            held.ClearCount++;
        var pieces = bonus.For(played.Groups);
        var score = bonus.ForScore().LastOrDefault(step => step.Score <= played.Score)?.AdditionalReward;
        return new PuzzleFinishResponse
        {
            PieceReward = pieces, ScoreRewards = score,
            ErasingAllReward = isAll && played.HasTakenAllAtOnce ? bonus.ForAll(pieces, score) : null,
            LevelBonusCoin = CoinsAt(player.Area(Here).Level),
        };
    }

    PuzzleFinishResponse RewardProblem(PuzzleGame game, PuzzlePassRow pass, PuzzleReplay played)
    {
        var isSolved = played.Moves <= game.Steps
            && (pass.PuzzlePassType == PuzzlePassType.ErasingAllProblem ? played.IsEmpty : played.HasTakenAllAtOnce);
        if (isSolved)
            CountSolved(game.BoardNumber, pass.PuzzlePassType);
        return new PuzzleFinishResponse
        {
            PuzzleProblemReward = new PuzzleProblemReward { Reward = isSolved ? pass.Reward! : pass.FailReward! },
            ClearPuzzleBoardCount = player.SolvedPuzzles.Find(game.BoardNumber)?.Count ?? 0,
        };
    }

    void CountSolved(int boardNumber, PuzzlePassType type)
    {
        player.SolvedPuzzles.GetOrAdd(new SolvedPuzzle { BoardNumber = boardNumber }).Count++;
        var records = player.PuzzleRecords.First();
        if (type == PuzzlePassType.ErasingAllProblem)
            records.ClearErasingAllProblemCount++;
        else
            records.ClearComboProblemCount++;
    }

    bool Remember(PuzzlePassRow pass, PuzzleReplay played)
    {
        var best = player.PuzzleRecords.First();
        if (played.LongestMain > best.MaxCombo)
            (best.MaxCombo, best.MaxComboPuzzlePieceId) = (played.LongestMain, pass.MainPuzzlePieceId);
        if (pass.IsProblem || played.Score <= best.HighScore)
            return false;
        best.HighScore = played.Score;
        return true;
    }

    /// <summary>Makes a ticket better by as many grades as it takes, each paid with tokens.</summary>
    public UserPuzzlePass Upgrade(string? ticketId, int wantedId)
    {
        var held = player.PuzzlePasses.Get(ticketId);
        if (held.Amount < 1)
            throw Refusal.NotPossible();
        var belongings = new Belongings(player);
        for (var pass = Tables.PuzzlePass(held.PuzzlePassId); pass.PuzzlePassId
            != wantedId; pass = Tables.PuzzlePass(pass.UpgradePuzzlePassId))
        {
            if (pass.IsMaxRarity)
                throw Refusal.NotPossible();
            foreach (var cost in pass.UpgradeCosts)
                belongings.PayTokens(cost.ObjectId, cost.Amount);
        }
        held.Amount--;
        return belongings.AddTicket(wantedId, 1);
    }

    /// <summary>Those who never had a ticket find some, and everybody has a place for each helper.</summary>
    public void Welcome()
    {
        foreach (var skill in Tables.Fixed.PuzzleSkill!)
            player.PuzzleSkills.GetOrAdd(new UserPuzzleSkill { PuzzleSkillId = skill.PuzzleSkillId });
        ExchangeHelpers();
        if (player.PuzzleRecords.Count > 0)
            return;
        player.PuzzleRecords.Add(new UserPuzzle { UserId = player.User.Id });
        new Belongings(player).Give(Tables.PuzzleGifts);
    }

    /// <summary>The shop once sold helpers that no game takes. Whoever has some left gets as many that help.</summary>
    void ExchangeHelpers()
    {
        foreach (var (old, now) in ((SkillType, SkillType)[])[
            (SkillType.Magnet, SkillType.AdjacentExchange),
            (SkillType.DeleteColumn, SkillType.Undo),
            (SkillType.DeleteRow, SkillType.MainBoost),
        ])
            if (player.PuzzleSkills.Find((int)old) is { Amount: > 0 } idle)
            {
                player.PuzzleSkills.Find((int)now)!.Amount += idle.Amount;
                idle.Amount = 0;
            }
    }
}
