using Mewkin2.Puzzle;

namespace Server;

/// <summary>Goes through a player's moves on the board that was dealt, as far as they are possible there.</summary>
public sealed class PuzzleReplay
{
    /// <summary>More boards than this are not followed one by one.</summary>
    const int MostBoards = 4000;

    readonly List<(int PieceId, int Count)> groups = [];
    readonly int mainId;
    readonly int initialMain;
    readonly Dictionary<int, int> left;

    /// <summary>All that the board may look like: who exchanges two pieces doesn't tell which.</summary>
    List<int[,]> boards;

    /// <summary>Pieces have moved about in a way that only the player saw. What counts then is how many there are.</summary>
    bool isOnlyCounted;

    int boosted, skillMoves, breaks;

    /// <summary>So many more main pieces went than were dealt. Nobody said which others the wheel had turned into them.</summary>
    int turned;

    public IReadOnlyList<(int PieceId, int Count)> Groups => groups;
    public int Score { get; private set; }
    public int Moves { get; private set; }
    public int LongestMain { get; private set; }

    /// <summary>The first group of main pieces was all of them.</summary>
    public bool HasTakenAllAtOnce => initialMain > 0 && groups.FirstOrDefault(group => group.PieceId == mainId).Count >= initialMain;

    public bool IsEmpty => left.Values.Sum() == 0;

    PuzzleReplay(PuzzleGame game, int mainId)
    {
        var map = PuzzleGenerate.MakeMapData(game.Board);
        (this.mainId, boards, initialMain) = (mainId, [map], map.Count(mainId));
        left = game.Board.PiecePositions.GroupBy(static piece => piece.PieceId)
            .ToDictionary(static kind => kind.Key, static kind => kind.Count());
        var skills = game.Skills.ToLookup(static skill => (SkillType)skill);
        isOnlyCounted = skills.Contains(SkillType.MainBoost) || skills.Contains(SkillType.Magnet);
        boosted = skills[SkillType.MainBoost].Count() * PuzzleRules.MostBoosted;
        skillMoves = skills[SkillType.AdjacentExchange].Count() + skills[SkillType.MainBoost].Count();
        breaks = skills[SkillType.DeleteColumn].Count() * map.Rows() + skills[SkillType.DeleteRow].Count() * map.Columns();
    }

    /// <param name="game">With the board and the helpers that were paid for.</param>
    /// <param name="mainId">What the ticket is about.</param>
    /// <param name="scored">The piece that is worth more points; none when the ticket is about coins.</param>
    /// <param name="moves">The log of the client.</param>
    public static PuzzleReplay Of(PuzzleGame game, int mainId, int? scored, PuzzleProcess?[] moves)
    {
        var replay = new PuzzleReplay(game, mainId);
        foreach (var move in moves)
            if (move is null || !replay.Follow(move, scored))
                break;
        return replay;
    }

    bool Follow(PuzzleProcess move, int? scored)
    {
        if (move is { PuzzlePieceId: 0, DeleteAmount: 0 })
            return skillMoves-- > 0 && Exchange();
        var at = new BoardPosition(move.XPos, move.YPos);
        if (move.DeleteAmount == 0)
            return breaks-- > 0 && Take(move.PuzzlePieceId, 1, board => board.Holds(at, move.PuzzlePieceId) ? [at] : []);
        if (move.DeleteAmount < PuzzleRules.SmallestGroup
            || !Take(move.PuzzlePieceId, move.DeleteAmount, board => board.GroupAt(move.PuzzlePieceId, at)))
            return false;
        groups.Add((move.PuzzlePieceId, move.DeleteAmount));
        Score += PuzzleRules.Score(move.DeleteAmount, move.PuzzlePieceId == scored ? PuzzleRules.MainPieceCoeff : 1);
        Moves++;
        if (move.PuzzlePieceId == mainId)
            LongestMain = Math.Max(LongestMain, move.DeleteAmount);
        return true;
    }

    bool Take(int pieceId, int count, Func<int[,], List<BoardPosition>> cellsIn)
    {
        if (!left.TryGetValue(pieceId, out var there))
            return false;
        if (isOnlyCounted)
        {
            var more = Math.Max(0, count - there);
            if (more > (pieceId == mainId ? boosted : 0) || count > left.Values.Sum() - turned)
                return false;
            (boosted, turned, left[pieceId]) = (boosted - more, turned + more, there + more);
        }
        else
        {
            var fitting = boards.Select(board => (Board: board, Cells: cellsIn(board)))
                .Where(found => found.Cells.Count == count).ToArray();
            if (fitting.Length == 0)
                return false;
            foreach (var (board, cells) in fitting)
                board.Remove(cells);
            boards = [.. fitting.Select(static found => found.Board)];
        }
        left[pieceId] -= count;
        return true;
    }

    /// <summary>Any two neighbours may have changed places.</summary>
    bool Exchange()
    {
        if (isOnlyCounted)
            return true;
        var all = new List<int[,]>();
        foreach (var board in boards)
            for (var x = 0; x < board.Columns(); x++)
                for (var y = 0; y < board.Rows(); y++)
                {
                    AddExchanged(board, x, y, x + 1, y);
                    AddExchanged(board, x, y, x, y + 1);
                }
        // Most ways lead to a board that another one leads to as well.
        boards = [.. all.DistinctBy(Describe)];
        isOnlyCounted = boards.Count > MostBoards;
        return all.Count > 0;

        static string Describe(int[,] board) => new([.. board.Cast<int>().Select(static piece => (char)piece)]);

        void AddExchanged(int[,] board, int x, int y, int otherX, int otherY)
        {
            if (otherX >= board.Columns() || otherY >= board.Rows() || board[x, y] == PuzzleGrid.Empty
                || board[otherX, otherY] == PuzzleGrid.Empty)
                return;
            var exchanged = board.Copy();
            (exchanged[x, y], exchanged[otherX, otherY]) = (exchanged[otherX, otherY], exchanged[x, y]);
            all.Add(exchanged);
        }
    }
}
